/*
 * Measures a grind from contact to contact and pays for it when it ends. OnCollided starts it on a
 * known kind of line, SlideTo adds up the distance, and Finish reports the score and clears the
 * state. Leaving the ground, touching other ground or changing the body ends the grind with pay,
 * while being caught by the threat drops it unpaid.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Grinding along rails pays by the metre.</summary>
public sealed class Stunt_RailSlide : Stunt
{
    public sealed class PlayerDescriptor
    {
        public string playerCategory = "";
        public string description = "Grind!";
        public int baseScore = 100;
        public int scorePerMetre = 20;
    }

    public sealed class LineDescriptor
    {
        public string lineCategory = "";
        public PlayerDescriptor[] playerDescriptors = [];
    }

    public LineDescriptor[] lineDescriptors = [];

    Vector2 m_lastPosition;
    float m_distance;
    LineDescriptor? m_line;
    /// <summary>
    /// Null if nobody grinds or if this body has no entry for the line; then nothing is measured or
    /// paid. It is set only after m_line and cleared with it, so m_line is not null wherever this
    /// is not.
    /// </summary>
    PlayerDescriptor? m_player;

    protected override void OnEnabled()
    {
        Player.Collided += OnCollided;
        Player.LeftGround += OnLeftGround;
        Player.DamageTaken += OnBodyChanged;
        Player.Mounted += OnMounted;
        Player.Dismounted += OnBodyChanged;
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDisabled()
    {
        Player.Collided -= OnCollided;
        Player.LeftGround -= OnLeftGround;
        Player.DamageTaken -= OnBodyChanged;
        Player.Mounted -= OnMounted;
        Player.Dismounted -= OnBodyChanged;
        Location.OriginChanged -= OnOriginChanged;
    }

    // The world was shifted back: without this, one grind would be ten kilometres long.
    void OnOriginChanged(Vector3 offset) => m_lastPosition += new Vector2(offset.X, offset.Y);

    void OnLeftGround(Player player) => Finish();

    void OnBodyChanged(Player previous, Player player) => Finish();

    void OnMounted(Player previous, Player mounted, Actor? source, bool wasDamageDone) => Finish();

    void OnCollided(Player player, Actor.ContactInfo contact)
    {
        // Contacts from the side or from below neither start nor end a grind.
        if (contact.normal.Y <= 0) return;
        if (contact.collisionHandler.OrNull() is not { } handler)
        {
            Finish();
        }
        else if (m_line is not null && m_line.lineCategory == handler.category)
        {
            // The category is compared, not the object, so adjoining rails of one kind make a
            // single grind.
            SlideTo(contact.position);
        }
        else
        {
            // The old grind has to be paid first, as Finish still reads the m_distance that is
            // cleared below.
            Finish();
            m_lastPosition = contact.position;
            m_distance = 0;
            m_line = Find(lineDescriptors, handler.category, static d => d.lineCategory);
            if (m_line is not null) m_player = Find(m_line.playerDescriptors, player.Category, static d => d.playerCategory);
        }
    }

    // On a long rail, a new contact is reported only where the body hops, so the distance in between is counted here.
    protected override void OnFixedStep()
    {
        if (WasCaught) OnReset();
        if (m_player is not null && Player.Instance?.Actor is { LastGroundContactCollisionHandler: { } handler } actor
            && handler.category == m_line!.lineCategory)
            SlideTo(actor.LastGroundContactPosition);
    }

    void SlideTo(Vector2 position)
    {
        if (m_player is null) return;
        // A contact already counted adds 0, so collisions and fixed steps can both report the same
        // point.
        m_distance += Vector2.Distance(m_lastPosition, position);
        m_lastPosition = position;
    }

    public override void OnReset()
    {
        m_line = null;
        m_player = null;
    }

    void Finish()
    {
        var finished = m_player;
        // Clears the line and the player but leaves m_distance for the score. With the default
        // values, 12.3 m round up to 13 and pay 100 + 20 * 13 = 360.
        OnReset();
        if (finished is not null) Report(finished.baseScore + finished.scorePerMetre * (int)MathF.Ceiling(m_distance), finished.description);
    }
}
