/*
 * Ignites the player once per enabling. OnFrame keeps looking until a player exists, and
 * m_hasTriggered then stops it from lighting the fire again.
 */
namespace Vornhale.Game;

/// <summary>The player starts in flames.</summary>
public sealed class Modifier_Ignition : Modifier
{
    public FlamePowerup.Level ignitionLevel = FlamePowerup.Level.Yellow;

    bool m_hasTriggered;

    protected override void OnEnabled() => m_hasTriggered = false;

    protected override void OnDisabled() { }

    protected override void OnFrame()
    {
        if (m_hasTriggered || Player.Instance is not { } player) return;
        player.Ignite(ignitionLevel);
        m_hasTriggered = true;
    }
}
