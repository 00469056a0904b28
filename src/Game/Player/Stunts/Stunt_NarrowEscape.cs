/*
 * Measures the distance from the player to the threat in each fixed step and times how long he
 * rides close to it. The time is judged only when he reaches escapeDistance, and is then cleared,
 * paid or not.
 */
namespace Vornhale.Game;

/// <summary>The player rode right in front of the threat for a moment, and got away.</summary>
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
    /// <summary>
    /// Remembers a catch seen while there was no active rider or no threat, until the next escape
    /// distance or reset.
    /// </summary>
    bool m_wasCaught;

    protected override void OnEnabled() { }

    protected override void OnDisabled() { }

    public override void OnReset() => m_wasCaught = false;

    protected override void OnFixedStep()
    {
        if (Player.Instance is not { } player || player is Player_Sleeping or Player_Dead || Threat.Instance is not { } threat)
        {
            m_rideTimer = 0;
            m_wasCaught |= WasCaught;
            return;
        }
        var distance = threat.GetDistanceToPoint(player.Object.Position);
        if (distance < 0)
        {
            m_rideTimer = 0;
        }
        else if (distance <= rideDistance)
        {
            // Between the two distances the timer is held: with 10 and 15, a rider at 12 neither
            // gains nor loses time.
            m_rideTimer += Time.FixedDelta;
        }
        else if (distance >= escapeDistance)
        {
            // A rider who was rescued did not get away by himself.
            if (m_rideTimer >= minRideDuration && !m_wasCaught) Escape(player, threat);
            m_rideTimer = 0;
            m_wasCaught = false;
        }
    }

    void Escape(Player player, Threat threat)
    {
        if (Find(threatDescriptors, threat.category, static d => d.threatCategory) is { } match) Report(match.score, match.description);
        // Listeners hear of the escape even if no entry pays for this threat.
        RideAvalanche?.Invoke(player);
    }
}
