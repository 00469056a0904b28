/*
 * Counts seconds towards a goal, for things such as staying airborne, tumbling or riding a mount.
 * The base class holds the running and best times and does the saving. Subclasses call Increment
 * from OnFrame with the frame's time, and ResetTime where a break has to start the count again.
 * Whether earlier runs count is decided on loading, by persistentMode.
 */
namespace Vornhale.Game;

/// <summary>Do something for a certain time.</summary>
public abstract class Challenge_Time : Challenge
{
    public enum PersistentMode { SingleRun = 0, MultipleRuns = 1 }

    public sealed class TimeRequirements
    {
        public int time = 10;
        public PersistentMode persistentMode;
    }

    public TimeRequirements timeRequirements = new();

    float m_currentTime, m_bestTime;
    string? m_restName;

    /// <summary>Key for the milliseconds beyond the whole seconds that are saved. They are kept so that many short times add up.</summary>
    string RestName => m_restName ??= Name + "_rest";

    public override bool AddsUp => timeRequirements.persistentMode == PersistentMode.MultipleRuns;

    public override string Description => DescriptionWith(timeRequirements.time);

    public override float CompletionRatio => m_currentTime / timeRequirements.time;

    public override float BestCompletionRatio => m_bestTime / timeRequirements.time;

    public override (int SoFar, int Target) Tally => AddsUp ? (Math.Min(SavedValue, timeRequirements.time), timeRequirements.time) : default;

    public override bool IsComplete => SavedValue >= timeRequirements.time;

    protected override void OnComplete() => m_currentTime = timeRequirements.time;

    protected override void OnLoad()
    {
        m_bestTime = SavedValue;
        if (AddsUp) m_bestTime += SaveGameManager.GetProperty(RestName) / 1000f;
        // SingleRun starts from 0 and keeps the old result only as the best; MultipleRuns goes on
        // from the saved seconds and milliseconds.
        m_currentTime = AddsUp ? m_bestTime : 0;
    }

    protected override void OnSave()
    {
        var time = MathF.Max(m_currentTime, m_bestTime);
        SavedValue = (int)time;
        // 12.75 seconds are stored as 12 and 750, and OnLoad puts them together again.
        if (AddsUp) SaveGameManager.SetProperty(RestName, (int)(time % 1 * 1000));
    }

    /// <summary>
    /// Leaves m_bestTime alone. After 6 seconds, a reset and 4 more, the best is still 6 and a
    /// target of 10 isn't reached.
    /// </summary>
    protected void ResetTime() => m_currentTime = 0;

    protected void Increment(float seconds)
    {
        m_currentTime += seconds;
        if (m_currentTime >= timeRequirements.time)
        {
            m_bestTime = timeRequirements.time;
            Complete();
            return;
        }
        m_bestTime = MathF.Max(m_bestTime, m_currentTime);
        Save();
    }
}

/// <summary>Stay in the air for a certain time, without coming down in between.</summary>
public sealed class Challenge_AirTime : Challenge_Time
{
    protected override void OnFrame()
    {
        base.OnFrame();
        // A missing player or Actor fails the pattern as well and resets the time.
        if (Player.Instance is { Actor.InAir: true }) Increment(Time.Delta);
        else ResetTime();
    }
}

/// <summary>Tumble for a certain time in total.</summary>
public sealed class Challenge_TumbleTime : Challenge_Time
{
    protected override void OnFrame()
    {
        base.OnFrame();
        // There is no reset, so the time only pauses between tumbles.
        if (Player.Instance is Player_Tumble { IsTumbling: true }) Increment(Time.Delta);
    }
}

/// <summary>Stay on your own feet for a certain time.</summary>
public sealed class Challenge_AvoidMounts : Challenge_Time
{
    public string desiredCategory = "skier";

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Player.Instance?.Category == desiredCategory) Increment(Time.Delta);
        else ResetTime();
    }
}

/// <summary>Ride a certain mount for a certain time, on fire if that is required.</summary>
public sealed class Challenge_TravelTime : Challenge_Time
{
    public string playerCategory = "";
    public bool resetOnCategoryMismatch = true;
    public FlamePowerup.Level minIgnitionLevel;

    protected override void OnFrame()
    {
        base.OnFrame();
        // The category must match exactly here, without CheckPlayerCategory. A flame below
        // minIgnitionLevel is treated like the wrong mount: the time resets or, with
        // resetOnCategoryMismatch off, just pauses.
        if (Player.Instance is { } player && player.Category == playerCategory && player.IgnitionLevel >= minIgnitionLevel) Increment(Time.Delta);
        else if (resetOnCategoryMismatch) ResetTime();
    }
}

/// <summary>Go without hitting certain hazards for a certain time.</summary>
public sealed class Challenge_AvoidHazards : Challenge_Time
{
    public List<string> hazardCategories = [];
    public bool requireDamageDone;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        Player.HitHazard += OnHitHazard;
    }

    protected override void OnDisabled() => Player.HitHazard -= OnHitHazard;

    void OnHitHazard(Player player, Hazard hazard, Player.HitHazardInfo info)
    {
        // Hits on unlisted hazards, or harmless ones when requireDamageDone is set, let the time
        // run on.
        if (hazardCategories.Contains(hazard.category) && (!requireDamageDone || info.wasDamageDone)) ResetTime();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        Increment(Time.Delta);
    }
}
