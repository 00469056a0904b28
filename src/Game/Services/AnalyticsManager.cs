namespace Vornhale.Game;

/// <summary>The game's own record of what happens. The latest events stay in memory; nothing sends them anywhere.</summary>
public abstract class AnalyticsManager : Singleton<AnalyticsManager>
{
    public sealed record Event(string Name, object?[] KeyValueParams);

    const int MaxEvents = 100;

    static readonly List<Event> s_events = [];

    /// <summary>The latest events, the oldest of them first.</summary>
    public static IReadOnlyList<Event> RecentEvents => s_events;

    /// <summary>Whether <see cref="GetBucketValue"/> makes values less exact. If not, it returns them as they are.</summary>
    public virtual bool RequiresBucketing => true;

    protected override void OnStarted() => SendEvent("app_start", "build", AppInfo.Build);

    /// <param name="eventName">What happened.</param>
    /// <param name="keyValueParams">Details of the event: a key, its value, the next key, and so on.</param>
    public static void SendEvent(string eventName, params object?[] keyValueParams)
    {
        if (Instance is not { } instance) return;
        Remember(eventName, keyValueParams);
        instance.DoSendEvent(eventName, keyValueParams);
    }

    /// <summary>Override this to pass events on to an outside service.</summary>
    protected virtual void DoSendEvent(string eventName, object?[] keyValueParams) { }

    internal static void Remember(string eventName, params object?[] keyValueParams)
    {
        if (s_events.Count == MaxEvents) s_events.RemoveAt(0);
        s_events.Add(new Event(eventName, keyValueParams));
    }

    /// <summary>Makes a value less exact. With a bucket size of 100, the result is "none" for 0, "&lt;100", or a multiple of 100.</summary>
    public static string GetBucketValue(float value, int bucketSize)
    {
        if (Instance is not { RequiresBucketing: true }) return value.ToString();
        if (value <= float.Epsilon) return "none";
        return value < bucketSize ? "<" + bucketSize : ((long)MathF.Floor(value / bucketSize) * bucketSize).ToString();
    }
}
