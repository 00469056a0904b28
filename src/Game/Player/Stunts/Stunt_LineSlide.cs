namespace Vornhale.Game;

/// <summary>Riding along something, such as a wire or a roof, and leaving it fast enough.</summary>
public sealed class Stunt_LineSlide : Stunt
{
    public sealed class MountDescriptor
    {
        public string modelCategory = "";
        public string description = "Slide!";
        public int score = 50;
    }

    public sealed class LineDescriptor
    {
        public string colliderCategory = "";
        public float minSpeed = 20;

        /// <summary>
        /// Whether the stunt also counts if the player leaves the line into the air, and not only if he rides from it straight onto something else.
        /// </summary>
        public bool allowTakeoff = true;
        public MountDescriptor[] mountDescriptors = [];
        public MountDescriptor defaultDescriptor = new();
    }

    public LineDescriptor[] lineDescriptors = [];

    public static event Action<Player, CollisionHandler>? OnLineSlide;

    CollisionHandler? m_line;

    protected override void OnEnabled()
    {
        Player.Collided += OnCollided;
        Player.LeftGround += OnLeftGround;
    }

    protected override void OnDisabled()
    {
        Player.Collided -= OnCollided;
        Player.LeftGround -= OnLeftGround;
    }

    public override void OnReset() => m_line = null;

    protected override void OnFixedStep()
    {
        if (WasCaught) OnReset();
    }

    void OnCollided(Player player, Actor.ContactInfo contact)
    {
        var handler = contact.collisionHandler.OrNull();
        if (ReferenceEquals(handler, m_line)) return;
        if (handler is not null && player is not Player_Tumble && contact.normal.Y > 0) m_line = handler;
        else if (m_line is not null) Leave(player, isTakeoff: false);
    }

    void OnLeftGround(Player player)
    {
        if (m_line is not null) Leave(player, isTakeoff: true);
    }

    void Leave(Player player, bool isTakeoff)
    {
        var line = m_line!;
        m_line = null;
        if (FindLine(line.category, player.Actor?.Velocity.Length() ?? 0) is not { } match || (isTakeoff && !match.allowTakeoff)) return;
        var descriptor = Find(match.mountDescriptors, player.ModelCategory, static d => d.modelCategory) ?? match.defaultDescriptor;
        OnLineSlide?.Invoke(player, line);
        Report(descriptor.score, descriptor.description);
    }

    /// <summary>
    /// Finds the first entry for this kind of line whose speed the player has reached, as one kind may pay different amounts at different speeds.
    /// </summary>
    LineDescriptor? FindLine(string category, float speed)
    {
        foreach (var line in lineDescriptors)
            if (line.colliderCategory == category && line.minSpeed <= speed) return line;
        return null;
    }
}
