namespace Vornhale.Game;

/// <summary>
/// Plays its own music for as long as its object is there. Only use it on bodies, as things on slopes exist long before they are seen, and would be heard too
/// early.
/// </summary>
public sealed class StingPlayer : Component
{
    public List<Sound> stings = [];

    Sound? m_sting;

    static bool IsInRun => Mission.Instance is { IsRunningOrStopped: true };

    protected override void OnEnabled()
    {
        m_sting = null;
        if (stings.Count == 0 || !IsInRun) return;
        m_sting = stings[Random.Shared.Next(stings.Count)];
        SoundManager.Instance?.PlaySting(m_sting, true);
    }

    protected override void OnDisabled()
    {
        if (m_sting is not null && IsInRun) SoundManager.Instance?.StopSting(m_sting);
    }
}
