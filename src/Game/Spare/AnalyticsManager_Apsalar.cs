namespace Vornhale.Game;

/// <summary>Statistics that are not on board.</summary>
public sealed class AnalyticsManager_Apsalar : AnalyticsManager;
