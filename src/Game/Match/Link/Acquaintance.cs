namespace Vornhale.Game;

/// <summary>
/// What the host remembers of a player and tells nobody. It outlasts his seat: whoever spoils a match gains nothing by leaving and coming back. The player's
/// own game counts along, and knows beforehand what would be refused.
/// </summary>
sealed class Acquaintance
{
    /// <summary>Real seconds without a pause for somebody whose last one others have ended.</summary>
    const float PauseBetweenPauses = 20;

    const int MostStoppedCountdowns = 3;

    /// <summary>Each line goes to everybody, and everybody answers it: one who talks without end would flood the match.</summary>
    public readonly Allowance lines = new(14, 1);

    /// <summary>More than hang on any way.</summary>
    public readonly Allowance hats = new(12, 2);

    /// <summary>They lie 420 metres apart at least, and whoever is fast finds two of them within seconds.</summary>
    public readonly Allowance parcels = new(1.5f, 1 / 8f);

    /// <summary>What he has told of himself when he first came in; null before that, empty if his game has none.</summary>
    public string? secret;

    float m_nextPause, m_lastRide;
    int m_stoppedCountdowns;

    public bool MayPause => Time.RealNow >= m_nextPause;

    /// <summary>Somebody else has ended his pause.</summary>
    public void HasBeenInterrupted() => m_nextPause = Time.RealNow + PauseBetweenPauses;

    /// <param name="lastRide">When it began. With the next one he may stop countdowns again.</param>
    public bool MayStopCountdown(float lastRide) => m_lastRide != lastRide || m_stoppedCountdowns < MostStoppedCountdowns;

    public void HasStoppedCountdown(float lastRide)
    {
        if (m_lastRide != lastRide) (m_lastRide, m_stoppedCountdowns) = (lastRide, 0);
        m_stoppedCountdowns++;
    }
}
