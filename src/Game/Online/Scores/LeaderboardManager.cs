namespace Vornhale.Game;

/// <summary>Knows the lists of scores of every mission, except for matches, which have none.</summary>
public sealed class LeaderboardManager : Singleton<LeaderboardManager>
{
    /// <summary>The terms for a unit of scores, singular and plural, such as "metre" and "metres".</summary>
    public sealed class UnitsString
    {
        public LeaderboardUnits units;
        public string singularString = "";
        public string pluralString = "";
    }

    public List<UnitsString> unitsStrings = [];

    public List<LeaderboardGroup> LeaderboardGroups { get; } = [];

    public LeaderboardGroup? GetLeaderboardGroup(string leaderboardId)
    {
        foreach (var group in LeaderboardGroups)
            if (group.MissionId == leaderboardId) return group;
        return null;
    }

    public void AddLeaderboardGroup(string missionId, Mission missionTemplate)
    {
        if (GetLeaderboardGroup(missionId) is null) LeaderboardGroups.Add(new LeaderboardGroup(missionId, missionTemplate));
    }

    public string GetUnitsString(LeaderboardUnits units, int value)
    {
        foreach (var row in unitsStrings)
            if (row.units == units) return Terms.Translate(value == 1 ? row.singularString : row.pluralString);
        return "";
    }

    /// <summary>A score as text. Times are given to the thousandth of a second.</summary>
    public static string GetScoreString(LeaderboardUnits units, int value) =>
        units == LeaderboardUnits.Second ? (value / 1000f).ToString("N3", Localisation.NumberFormat) : value.ToString("N0", Localisation.NumberFormat);

    public void ClearCachedData()
    {
        foreach (var group in LeaderboardGroups) group.ClearCachedData();
    }
}
