namespace Vornhale.Game;

/// <summary>A ghost appears, and the player burns with fright.</summary>
public sealed class Modifier_PlayerSpawnGhostIgnite : Modifier_PlayerBase
{
    public FlamePowerup.Level minLevel = FlamePowerup.Level.Blue;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        GhostBehaviour.GhostSpawned += OnGhostSpawned;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        GhostBehaviour.GhostSpawned -= OnGhostSpawned;
    }

    void OnGhostSpawned(GhostBehaviour ghost)
    {
        if (Player.Instance is { } player && ShouldModifyPlayer(player)) player.Ignite(minLevel);
    }
}
