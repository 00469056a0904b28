namespace Vornhale.Game;

/// <summary>Statistics for a server of the publisher's own. There is none, so nothing is sent.</summary>
public sealed class AnalyticsManager_Countly : AnalyticsManager_None
{
    public string appHost = "", appKey = "";
    public int updateInterval = 60, eventSendThreshold = 10, queueLimit = 1024;
    public bool queueUsesStorage = true;
}
