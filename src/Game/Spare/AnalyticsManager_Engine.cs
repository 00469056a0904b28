namespace Vornhale.Game;

/// <summary>Statistics that are not on board, and would want exact values.</summary>
public sealed class AnalyticsManager_Engine : AnalyticsManager
{
    public override bool RequiresBucketing => false;
}
