namespace Vornhale.Game;

/// <summary>
/// What the host remembers about a player, and tells nobody. It is kept when the player leaves, so that nobody who spoils a match gains anything by leaving and
/// coming back. The player's own game keeps count as well, and knows beforehand what the host would refuse.
/// </summary>
sealed class Acquaintance
{
    /// <summary>If somebody else ends a player's pause, the player has to wait for this many real seconds before pausing again.</summary>
    const float PauseBetweenPauses = 20;

    const int MostStoppedCountdowns = 3;

    /// <summary>
    /// How often the player may say something. A line can go to everybody, and each device confirms it, so a player who never stops talking would flood the
    /// match.
    /// </summary>
    public readonly Allowance lines = new(14, 1);

    /// <summary>How often the player may report having found a hat: more often than riders usually find one.</summary>
    public readonly Allowance hats = new(12, 2);

    /// <summary>
    /// How often the player may report having found a parcel. Parcels are at least 420 metres apart, but a fast rider finds two of them within seconds.
    /// </summary>
    public readonly Allowance parcels = new(1.5f, 1 / 8f);

    /// <summary>The secret that the player's game sent when they first joined; null before that, empty if that game has none.</summary>
    public string? secret;

    float m_nextPause, m_lastRide;
    int m_stoppedCountdowns;

    public bool MayPause => Time.RealNow >= m_nextPause;

    /// <summary>Called when somebody else has ended the player's pause.</summary>
    public void HasBeenInterrupted() => m_nextPause = Time.RealNow + PauseBetweenPauses;

    /// <param name="lastRide">When the last ride began. Once another one has begun, the player may stop countdowns again.</param>
    public bool MayStopCountdown(float lastRide) => m_lastRide != lastRide || m_stoppedCountdowns < MostStoppedCountdowns;

    public void HasStoppedCountdown(float lastRide)
    {
        if (m_lastRide != lastRide) (m_lastRide, m_stoppedCountdowns) = (lastRide, 0);
        m_stoppedCountdowns++;
    }
}
