namespace Vornhale.Game;

/// <summary>Adds a chain of things to collect that the course does not have otherwise.</summary>
public sealed class Modifier_CollectableChain : Modifier
{
    public CollectableChain? chain;

    /// <summary>If set, no other chain of the same things appears meanwhile.</summary>
    public bool isOnlyOne;

    protected override void OnEnabled()
    {
        if (chain is null || CollectableManager.Instance is not { } manager) return;
        manager.AddChainPrefabs([chain]);
        if (isOnlyOne) Keep(manager, true);
    }

    protected override void OnDisabled()
    {
        if (chain is null || CollectableManager.Instance is not { } manager) return;
        manager.RemoveChainPrefab(chain);
        if (isOnlyOne) Keep(manager, false);
    }

    void Keep(CollectableManager manager, bool isAlone)
    {
        if (isAlone) manager.KeepOnly(chain!);
        else manager.RefreshCanSpawnStates();
        if (Mission.Instance is { } mission) mission.hasHungChains = !isAlone;
    }
}
