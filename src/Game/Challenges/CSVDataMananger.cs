namespace Vornhale.Game;

/// <summary>Which goals exist where and from when on, and when new places are announced.</summary>
public sealed class CSVDataMananger
{
    const string MissionPath = "Mission_Main_";

    static readonly string[] s_categories =
        ["FrostPeaks", "FossilValley", "StormCanyon", "BeastMountain", "NorthPole", "Moon", "equipment", "costume", "vehicle"];

    static CSVDataMananger? s_instance;

    // In the order of the file, which decides between goals of one name.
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

    /// <summary>The place or kind of item that a name contains, or null. A new place is called as its mission says.</summary>
    public static string? GetChalType(string id) =>
        Array.Find(s_categories, c => id.Contains(c, StringComparison.Ordinal))
            ?? (id.StartsWith(MissionPath, StringComparison.Ordinal) ? id[MissionPath.Length..] : null);

    /// <summary>A row of the category first; any other row of this name otherwise.</summary>
    public CSVData.ChallengeData? GetChallengeData(string challengeName, string? category) =>
        m_challenges.Find(c => c.name == challengeName && c.key == category) ?? m_challenges.Find(c => c.name == challengeName);

    /// <summary>The main missions for which the latest unlocked mission brings new goals.</summary>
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

    /// <summary>The main mission whose place the last stars have brought into reach, or null.</summary>
    public Mission? GetPushMap(int beforeTotalCurrentStars, int totalCurrentStars)
    {
        foreach (var push in m_mapPushes)
            if (beforeTotalCurrentStars < push.unlockLevel && push.unlockLevel <= totalCurrentStars)
                return MissionManager.Instance?.GetMissionByMissionName(MissionPath + push.name);
        return null;
    }
}
