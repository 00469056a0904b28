namespace Vornhale.Game;

/// <summary>Does its work once in every run, a frame after the rider has appeared: before that neither he nor the hunter is there.</summary>
public abstract class Modifier_OnArrival : Modifier
{
    protected abstract void Act(Player player);

    protected override void OnEnabled()
    {
        Mission.PlayerSpawned += OnPlayerSpawned;

        // Put on in the middle of a run, it does not wait for the next one.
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
