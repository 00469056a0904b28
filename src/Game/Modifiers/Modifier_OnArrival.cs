namespace Vornhale.Game;

/// <summary>Acts once in every run, a frame after the rider has appeared, so that the hunter is there, too.</summary>
public abstract class Modifier_OnArrival : Modifier
{
    protected abstract void Act(Player player);

    protected override void OnEnabled()
    {
        Mission.PlayerSpawned += OnPlayerSpawned;

        // If the modifier is put on in the middle of a run, it acts at once instead of waiting for the next one.
        if (Player.Instance is { } player) Act(player);
    }

    protected override void OnDisabled()
    {
        Mission.PlayerSpawned -= OnPlayerSpawned;
        CancelCall(ActNow);
    }

    void OnPlayerSpawned(Player player) => CallLater(ActNow, 0);

    void ActNow()
    {
        if (Player.Instance is { } player) Act(player);
    }
}
