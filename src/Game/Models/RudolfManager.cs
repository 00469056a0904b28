namespace Vornhale.Game;

/// <summary>
/// Gives one reindeer at a time the red nose. If it is replaced by another reindeer, as happens when it is harnessed, the new one gets the nose.
/// </summary>
public sealed class RudolfManager : Singleton<RudolfManager>
{
    public string reindeerCategory = "reindeer";
    public string rudolfVariant = "rudolf";

    /// <summary>If at least this many follow the leader, the next reindeer gets the nose at once.</summary>
    public int minFollowerCountForRudolf = 2;
    public FloatRange randomRudolfDelay = new(20, 40);

    ModelMakeup? m_rudolf, m_nextPotentialRudolf;
    bool m_isLookingForRudolf;
    float m_timeUntilNextRandomRudolf;

    /// <summary>Number of reindeer that have appeared in this frame, minus those that have disappeared.</summary>
    int m_reindeersCreatedThisFrame;

    protected override void OnEnabled()
    {
        m_isLookingForRudolf = false;
        m_reindeersCreatedThisFrame = 0;
        Wait();
        ModelMakeup.MakeupEnabled += OnMakeupEnabled;
        ModelMakeup.MakeupDisabled += OnMakeupDisabled;
        Location.Loaded += Wait;
    }

    protected override void OnDisabled()
    {
        ModelMakeup.MakeupEnabled -= OnMakeupEnabled;
        ModelMakeup.MakeupDisabled -= OnMakeupDisabled;
        Location.Loaded -= Wait;
    }

    void Wait() => m_timeUntilNextRandomRudolf = randomRudolfDelay.GetRandomValue();

    void OnMakeupEnabled(ModelMakeup makeup)
    {
        if (makeup.category != reindeerCategory) return;
        m_reindeersCreatedThisFrame++;
        m_nextPotentialRudolf ??= makeup;
    }

    void OnMakeupDisabled(ModelMakeup makeup)
    {
        if (makeup.category != reindeerCategory) return;
        m_reindeersCreatedThisFrame--;
        if (ReferenceEquals(m_nextPotentialRudolf, makeup)) m_nextPotentialRudolf = null;
        if (!ReferenceEquals(m_rudolf, makeup)) return;
        m_rudolf = null;
        m_isLookingForRudolf = true;
        Wait();
    }

    protected override void OnAfterFrame()
    {
        if (Mission.Instance is { IsRunningOrStopped: true }) Choose();
        m_isLookingForRudolf = false;
        m_nextPotentialRudolf = null;
        m_reindeersCreatedThisFrame = 0;
    }

    void Choose()
    {
        if (m_timeUntilNextRandomRudolf > 0) m_timeUntilNextRandomRudolf -= Time.Delta;
        if (m_nextPotentialRudolf.OrNull() is not { } next) return;
        if (m_isLookingForRudolf)
        {
            Crown(next);
        }
        else if (m_rudolf is null && m_reindeersCreatedThisFrame > 0
            && (m_timeUntilNextRandomRudolf <= 0 || Player.Instance?.Followers.Count >= minFollowerCountForRudolf))
        {
            Crown(next);
            m_timeUntilNextRandomRudolf = 0;
        }
    }

    void Crown(ModelMakeup reindeer)
    {
        m_rudolf = reindeer;
        reindeer.SetVariant(rudolfVariant);
    }
}
