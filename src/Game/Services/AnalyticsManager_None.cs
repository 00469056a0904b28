namespace Vornhale.Game;

/// <summary>Statistics that are sent nowhere.</summary>
public class AnalyticsManager_None : AnalyticsManager;
