/*
 * Listens to GhostBehaviour.GhostSpawned while enabled and ignites the current player, with a
 * pause after each success.
 */
namespace Vornhale.Game;

/// <summary>A ghost appears, and the player burns with fright.</summary>
public sealed class Modifier_PlayerSpawnGhostIgnite : Modifier_PlayerBase
{
    public FlamePowerup.Level minLevel = FlamePowerup.Level.Blue;

    /// <summary>Seconds in which further ghosts frighten nobody.</summary>
    public float timeBetweenIgnitions;

    float m_nextTime;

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
        // Ignite is tried last and the pause starts only if it returns true. With a pause of 5,
        // success at 12 makes ghosts before 17 count for nothing.
        if (Time.Now >= m_nextTime && Player.Instance is { } player && ShouldModifyPlayer(player) && player.Ignite(minLevel))
            m_nextTime = Time.Now + timeBetweenIgnitions;
    }
}
