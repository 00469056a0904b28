namespace Vornhale.Game;

/// <summary>Scores as the player reads them.</summary>
public static class LeaderboardUnitsExtensions
{
    /// <summary>Times are kept in milliseconds.</summary>
    public static string FormatScore(this LeaderboardUnits units, int value) =>
        units == LeaderboardUnits.Second ? (value / 1000f).ToString("N2", Localisation.NumberFormat) : value.ToString("N0", Localisation.NumberFormat);
}
