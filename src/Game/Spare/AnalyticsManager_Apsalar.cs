namespace Vornhale.Game;

/// <summary>Statistics for the service of this name. The game does not contain it, so nothing is sent.</summary>
public sealed class AnalyticsManager_Apsalar : AnalyticsManager;
