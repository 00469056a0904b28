/*
 * Listens to Player.AbortedCollision from when a matching body is changed until one is removed,
 * and ignites the player whom the event names.
 */
namespace Vornhale.Game;

/// <summary>Flying through something lights the flames.</summary>
public sealed class Modifier_PlayerAbortCollisionIgnite : Modifier_PlayerBase
{
    public string collisionCategory = "cloud";
    public FlamePowerup.Level minLevel = FlamePowerup.Level.Yellow;

    protected override void ApplyToPlayer(Player player) => Player.AbortedCollision += OnAbortedCollision;

    protected override void RemoveFromPlayer(Player player) => Player.AbortedCollision -= OnAbortedCollision;

    void OnAbortedCollision(Player player, CollisionHandler handler)
    {
        // The match is exact, case included, and other categories are ignored.
        if (handler.category == collisionCategory) player.Ignite(minLevel);
    }
}
