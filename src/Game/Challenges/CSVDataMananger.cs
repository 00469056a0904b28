namespace Vornhale.Game;

/// <summary>Knows how many places must be unlocked before each goal is offered, and at how many stars each new place is announced.</summary>
public sealed class CSVDataMananger
{
    const string MissionPath = "Mission_Main_";

    static readonly string[] s_categories =
        ["FrostPeaks", "FossilValley", "StormCanyon", "BeastMountain", "NorthPole", "Moon", "equipment", "costume", "vehicle"];

    static CSVDataMananger? s_instance;

    // In the order of the file, which decides between goals of the same name.
    readonly List<CSVData.ChallengeData> m_challenges = [];
    readonly List<CSVData.MapPushData> m_mapPushes = [];

    CSVDataMananger()
    {
        for (var file = Open("Config/map_push.txt"); file.NextRow();)
            if (file.ReadString() is { Length: > 0 } name) m_mapPushes.Add(new() { name = name, unlockLevel = file.ReadInt() });

        for (var file = Open("Config/item_achievements.txt"); file.NextRow();)
        {
            if (file.ReadString() is not { Length: > 0 } name) continue;
            var row = new CSVData.ChallengeData { name = name, key = file.ReadString() };
            file.ReadString();
            row.unlockLevel = file.ReadInt();
            row.count = file.ReadInt();
            row.type = file.ReadEnum(CSVData.CHALTYPE.SINGLE);
            m_challenges.Add(row);
        }
    }

    // These tables have two lines of headings.
    static CSVReader Open(string fileName)
    {
        var file = new CSVReader(fileName);
        file.NextRow();
        return file;
    }

    public static CSVDataMananger Instance => s_instance ??= new CSVDataMananger();

    /// <summary>
    /// The place or kind of item that an id contains, or null. A place that is not among the known categories is still found if the id is that of its main
    /// mission.
    /// </summary>
    public static string? GetChalType(string id) =>
        Array.Find(s_categories, c => id.Contains(c, StringComparison.Ordinal))
            ?? (id.StartsWith(MissionPath, StringComparison.Ordinal) ? id[MissionPath.Length..] : null);

    /// <summary>The goal's row in this category; otherwise any other row with its name.</summary>
    public CSVData.ChallengeData? GetChallengeData(string challengeName, string? category) =>
        m_challenges.Find(c => c.name == challengeName && c.key == category) ?? m_challenges.Find(c => c.name == challengeName);

    /// <summary>The main missions that have new goals now that one more main mission is unlocked.</summary>
    public List<Mission> GetUnlockMission()
    {
        var missions = new List<Mission>();
        if (MissionManager.Instance is not { } manager) return missions;
        var unlocked = manager.mainMissions.FindAll(m => m.Unlocked);
        foreach (var mission in unlocked)
        {
            var category = GetChalType(mission.MissionId);
            if (category is null || !m_challenges.Exists(c => c.key == category && c.unlockLevel + 1 == unlocked.Count)) continue;
            if (manager.GetMissionByMissionName(MissionPath + category) is { } found) missions.Add(found);
        }
        return missions;
    }

    /// <summary>The main mission whose place is to be announced, as the player has just won enough stars for it; or null.</summary>
    public Mission? GetPushMap(int beforeTotalCurrentStars, int totalCurrentStars)
    {
        foreach (var push in m_mapPushes)
            if (beforeTotalCurrentStars < push.unlockLevel && push.unlockLevel <= totalCurrentStars)
                return MissionManager.Instance?.GetMissionByMissionName(MissionPath + push.name);
        return null;
    }
}
