namespace Vornhale.Game;

/// <summary>Hangs a chain along the way that is not there otherwise.</summary>
public sealed class Modifier_CollectableChain : Modifier
{
    public CollectableChain? chain;

    /// <summary>No other chain hangs the same things meanwhile.</summary>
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
