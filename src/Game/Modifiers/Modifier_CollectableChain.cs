namespace Vornhale.Game;

/// <summary>Hangs a chain along the way that is not there otherwise.</summary>
public sealed class Modifier_CollectableChain : Modifier
{
    public CollectableChain? chain;

    protected override void OnEnabled()
    {
        if (chain is not null) CollectableManager.Instance?.AddChainPrefabs([chain]);
    }

    protected override void OnDisabled()
    {
        if (chain is not null) CollectableManager.Instance?.RemoveChainPrefab(chain);
    }
}
