namespace Vornhale.Game;

/// <summary>The game's own record of what happens. The latest events stay in memory; the kinds that would send them send nothing.</summary>
public abstract class AnalyticsManager : Singleton<AnalyticsManager>
{
    public sealed record Event(string Name, object?[] KeyValueParams);

    const int MaxEvents = 100;

    static readonly List<Event> s_events = [];

    /// <summary>The oldest first.</summary>
    public static IReadOnlyList<Event> RecentEvents => s_events;

    /// <summary>Whether values are made coarse before they are told.</summary>
    public virtual bool RequiresBucketing => true;

    protected override void OnStarted() => SendEvent("app_start", "build", AppInfo.Build);

    /// <param name="eventName">What happened.</param>
    /// <param name="keyValueParams">Key, value, key, value.</param>
    public static void SendEvent(string eventName, params object?[] keyValueParams)
    {
        if (Instance is not { } instance) return;
        Remember(eventName, keyValueParams);
        instance.DoSendEvent(eventName, keyValueParams);
    }

    /// <summary>Passes it on to somebody else's statistics.</summary>
    protected virtual void DoSendEvent(string eventName, object?[] keyValueParams) { }

    internal static void Remember(string eventName, params object?[] keyValueParams)
    {
        if (s_events.Count == MaxEvents) s_events.RemoveAt(0);
        s_events.Add(new Event(eventName, keyValueParams));
    }

    /// <summary>"none" for nothing, "&lt;100" for little, else a round number.</summary>
    public static string GetBucketValue(float value, int bucketSize)
    {
        if (Instance is not { RequiresBucketing: true }) return value.ToString();
        if (value <= float.Epsilon) return "none";
        return value < bucketSize ? "<" + bucketSize : ((long)MathF.Floor(value / bucketSize) * bucketSize).ToString();
    }
}
