namespace Vornhale.Game;

/// <summary>The player rode in the very face of the threat, and got away.</summary>
public sealed class Stunt_NarrowEscape : Stunt
{
    public sealed class ThreatDescriptor
    {
        public string threatCategory = "avalanche";
        public string description = "STUNT_NARROWESCAPE_AVALANCHE";
        public int score = 400;
    }

    public float rideDistance = 10, escapeDistance = 10;
    public float minRideDuration = 0.5f;
    public ThreatDescriptor[] threatDescriptors = [];

    public static event Action<Player>? RideAvalanche;

    float m_rideTimer;

    protected override void OnEnabled() { }

    protected override void OnDisabled() { }

    protected override void OnFixedStep()
    {
        if (Player.Instance is not { } player || player is Player_Sleeping or Player_Dead || Threat.Instance is not { } threat)
        {
            m_rideTimer = 0;
            return;
        }
        var distance = threat.GetDistanceToPoint(player.Object.Position);
        if (distance < 0)
        {
            m_rideTimer = 0;
        }
        else if (distance <= rideDistance)
        {
            m_rideTimer += Time.FixedDelta;
        }
        else if (distance >= escapeDistance)
        {
            if (m_rideTimer >= minRideDuration) Escape(player, threat);
            m_rideTimer = 0;
        }
    }

    void Escape(Player player, Threat threat)
    {
        if (Find(threatDescriptors, threat.category, static d => d.threatCategory) is { } match) Report(match.score, match.description);
        RideAvalanche?.Invoke(player);
    }
}
