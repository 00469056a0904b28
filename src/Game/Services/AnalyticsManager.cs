namespace Vornhale.Game;

/// <summary>The game's own record of what happens. It stays in memory.</summary>
public class AnalyticsManager : Singleton<AnalyticsManager>
{
    /// <summary>Whether values are made coarse before they are told.</summary>
    public virtual bool RequiresBucketing => true;

    /// <param name="eventName">What happened.</param>
    /// <param name="keyValueParams">Key, value, key, value.</param>
    public static void SendEvent(string eventName, params object?[] keyValueParams) { }

    public static string GetBucketValue(float value, int bucketSize) => "";
}
