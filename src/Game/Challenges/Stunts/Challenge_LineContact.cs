/*
 * Counts rides along lines of the wanted category. OnContact notes the line in
 * m_lastCollisionHandler when a ride begins, and EndRide counts it when the rider takes off, if
 * that is allowed, or touches something that makes no ride. With resetOnLand, such a touch drops
 * the ride uncounted, which leaves takeoff as the way to score.
 */
namespace Vornhale.Game;

/// <summary>Slide along a number of lines, such as ropes or roofs.</summary>
public sealed class Challenge_LineContact : Challenge_Count
{
    public sealed class LineContactRequirements
    {
        public string lineColliderCategory = "", playerCategory = "";
        public bool allowTakeoff = true;
        public bool resetOnLand;
        public bool insideCave;
        public FlamePowerup.Level ignitionLevel;
    }

    public LineContactRequirements lineContactRequirements = new();

    CollisionHandler? m_lastCollisionHandler;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.Collided += OnContact;
        Player.LeftGround += OnTakeoff;
    }

    protected override void OnDisabled()
    {
        Player.Collided -= OnContact;
        Player.LeftGround -= OnTakeoff;
    }

    void OnContact(Player player, Actor.ContactInfo contact)
    {
        var line = contact.collisionHandler;
        if (line is not null && line != m_lastCollisionHandler && IsRide(player, contact, line))
        {
            m_lastCollisionHandler = line;
            return;
        }
        // Further contact with the same line carries on the ride, even if it no longer meets the
        // requirements.
        if (line is not null && line == m_lastCollisionHandler) return;
        if (lineContactRequirements.resetOnLand)
        {
            // A count that adds up over several runs survives the touch; then only the ride is
            // lost.
            if (countRequirements.persistentMode == PersistentMode.SingleRun) ResetCount();
            m_lastCollisionHandler = null;
        }
        else
        {
            EndRide(true);
        }
    }

    bool IsRide(Player player, Actor.ContactInfo contact, CollisionHandler line)
    {
        var wanted = lineContactRequirements;
        // The normal must point upwards, so touching a line from the side or from below is no
        // ride.
        if (line.category != wanted.lineColliderCategory || contact.normal.Y <= 0 || player.IgnitionLevel < wanted.ignitionLevel) return false;
        if (player is Player_Tumble && wanted.playerCategory != "tumble") return false;
        return CheckPlayerCategory(player, wanted.playerCategory) && (!wanted.insideCave || PhysicsManager.Instance?.IsPointInCave(contact.position) == true);
    }

    void OnTakeoff(Player player) => EndRide(lineContactRequirements.allowTakeoff && CheckPlayerCategory(player, lineContactRequirements.playerCategory));

    void EndRide(bool counts)
    {
        // Noted before the field is cleared, so that a touch or takeoff without a ride counts
        // nothing.
        var wasRiding = m_lastCollisionHandler is not null;
        m_lastCollisionHandler = null;
        if (wasRiding && counts) IncrementCount(1);
    }
}
