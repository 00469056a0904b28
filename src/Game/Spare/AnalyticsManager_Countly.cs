namespace Vornhale.Game;

/// <summary>Statistics on a host of one's own. They are not on board, and nothing reads where they would go.</summary>
public sealed class AnalyticsManager_Countly : AnalyticsManager_None
{
    public string appHost = "", appKey = "";
    public int updateInterval = 60, eventSendThreshold = 10, queueLimit = 1024;
    public bool queueUsesStorage = true;
}
