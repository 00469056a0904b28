namespace Vornhale.Game;

/// <summary>Passes nothing on.</summary>
public class AnalyticsManager_None : AnalyticsManager;
