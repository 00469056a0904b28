/*
 * Notes in m_isSliding that something of collisionCategory was touched, and ignites the player
 * when the ground is next left.
 */
namespace Vornhale.Game;

/// <summary>Sliding over something before taking off lights the flames.</summary>
public sealed class Modifier_PlayerSlideIgnite : Modifier_PlayerBase
{
    public string collisionCategory = "rock";
    public FlamePowerup.Level minLevel = FlamePowerup.Level.Yellow;

    bool m_isSliding;

    protected override void ApplyToPlayer(Player player)
    {
        // A touch by an earlier body must not light the flames of this one.
        m_isSliding = false;
        Player.Collided += OnCollided;
        Player.LeftGround += OnLeftGround;
    }

    protected override void RemoveFromPlayer(Player player)
    {
        Player.Collided -= OnCollided;
        Player.LeftGround -= OnLeftGround;
    }

    void OnCollided(Player player, Actor.ContactInfo contact)
    {
        // Other collisions don't clear the flag, so rock, then snow, then taking off still
        // ignites.
        if (contact.collisionHandler.OrNull()?.category == collisionCategory) m_isSliding = true;
    }

    void OnLeftGround(Player player)
    {
        if (!m_isSliding) return;
        // Used up here, so that the next take-off needs a new touch.
        m_isSliding = false;
        player.Ignite(minLevel);
    }
}
