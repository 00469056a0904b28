namespace Vornhale.Game;

/// <summary>Statistics for a service that wants exact values. The game does not contain it, so nothing is sent.</summary>
public sealed class AnalyticsManager_Engine : AnalyticsManager
{
    public override bool RequiresBucketing => false;
}
