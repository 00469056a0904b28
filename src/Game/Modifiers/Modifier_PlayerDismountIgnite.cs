/*
 * Handles Player.Dismounted while enabled: leaving a mount of a listed category ignites the body
 * that follows and can give it a push.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Getting off certain mounts lights the flames.</summary>
public sealed class Modifier_PlayerDismountIgnite : Modifier_PlayerBase
{
    public string[] dismountPlayerCategory = [];
    public FlamePowerup.Level ignitionLevel = FlamePowerup.Level.Blue;
    public Vector2 extraKickVelocity;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Dismounted += OnDismounted;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Player.Dismounted -= OnDismounted;
    }

    void OnDismounted(Player previous, Player player)
    {
        // The array is matched against the mount just left, playerCategories against the new body.
        // An empty array matches no mount, whereas empty playerCategories admit all bodies.
        if (Array.IndexOf(dismountPlayerCategory, previous.Category) < 0 || !ShouldModifyPlayer(player)) return;
        player.Ignite(ignitionLevel);
        if (extraKickVelocity != Vector2.Zero && player.Actor is { } actor) actor.Velocity += extraKickVelocity;
    }
}
