/*
 * Sums up progress over items and missions and lists what the player has not yet seen counted.
 * CountStars must run for the totals to be up to date, as the star properties only read the two
 * stored sums, whereas the list of objectives is gathered afresh on each call. Where a manager has
 * no instance, its share is simply left out.
 */
namespace Vornhale.Game;

/// <summary>Counts the stars of all items and mountains.</summary>
public sealed partial class ChallengeManager : Singleton<ChallengeManager>
{
    const string DontAutoShowKey = "dont_auto_show_challenges";

    /// <summary>What is said in a match by the first player to do a dare.</summary>
    public SpeechBag? speechOnFirstToComplete;

    int m_totalMaxStars, m_totalCurrentStars;

    public static bool AutoShowChallenges
    {
        // The stored value is the negative of the property: 0 means show, 1 means don't.
        get => Preferences.GetInt(DontAutoShowKey) == 0;
        set => Preferences.SetInt(DontAutoShowKey, value ? 0 : 1, isChosen: true);
    }

    public int TotalMaxStars => m_totalMaxStars;

    public int TotalCurrentStars => m_totalCurrentStars;

    /// <summary>
    /// Also true for 0 of 0, as before the first CountStars.
    /// </summary>
    public bool HasAllStars => m_totalCurrentStars >= m_totalMaxStars;

    static IEnumerable<Item> AllItems => ItemManager.Instance?.itemSets.SelectMany(set => set.itemsList) ?? [];

    public void CountStars()
    {
        m_totalMaxStars = m_totalCurrentStars = 0;
        // Event missions are left out here, though GetAllUnfinalisedObjectives does include them.
        foreach (var item in AllItems.Concat(MissionManager.Instance?.mainMissions ?? []))
        {
            m_totalMaxStars += item.MaxStars;
            m_totalCurrentStars += item.CurrentStars;
        }
    }

    public bool HasUncountedObjectives => GetAllUnfinalisedObjectives().Count > 0;

    /// <summary>Everything that the player has achieved, but has not seen counted on screen yet.</summary>
    public List<IObjective> GetAllUnfinalisedObjectives()
    {
        var objectives = new List<IObjective>();
        foreach (var item in AllItems) item.GetAllUnfinalisedObjectives(objectives);
        if (MissionManager.Instance is not { } missions) return objectives;
        foreach (var mission in missions.mainMissions.Concat(missions.eventMissions)) mission.GetAllUnfinalisedObjectives(objectives);
        return objectives;
    }

    public void FinaliseStartingMounts()
    {
        if (Mission.Instance is not { } mission) return;
        foreach (var mount in mission.startingMounts)
            if (mount is { IsComplete: true, IsFinalised: false }) mount.IsFinalised = true;
    }
}
