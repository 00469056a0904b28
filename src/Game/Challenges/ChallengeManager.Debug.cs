/*
 * Completes goals of the current mission on demand: enough for the next rank, the whole mission,
 * or just the next goal. The three ways in all hand their goals to DebugComplete, then finalise
 * the starting mounts if asked and end in DebugRefresh. Without a mission the first two leave
 * before any refresh, while DebugCompleteNextChallenge still refreshes.
 */
namespace Vornhale.Game;

// For testing what comes late in the game: completes goals without riding.
public sealed partial class ChallengeManager
{
    /// <summary>Completes one goal for each star that is still missing for the next rank.</summary>
    public void DebugCompleteCurrentLevel(bool finalise)
    {
        if (RankManager.Instance is not { CurrentRankDescriptor: { } rank } ranks || Mission.Instance is not { } mission) return;
        var goals = new Queue<Challenge>();
        // The gap is worked out once, before any goal is completed: 5 stars needed and 3 held
        // gives two rounds.
        for (var missing = rank.starsToComplete - ranks.StarsForCurrentRank; missing > 0; missing--)
        {
            // A used-up list is generated again, and if the new one is empty too, the loop ends
            // early.
            if (goals.Count == 0) goals = new(mission.GenerateChallengeList());
            if (!goals.TryDequeue(out var goal)) break;
            DebugComplete(goal, finalise);
        }
        if (finalise) FinaliseStartingMounts();
        DebugRefresh();
    }

    public void DebugCompleteCurrentMission(bool finalise, bool bothDirections)
    {
        if (Mission.Instance is not { } mission) return;
        foreach (var goal in mission.challenges)
            if (bothDirections || goal.mirrorMode == mission.MirrorMode) DebugComplete(goal, finalise);
        if (finalise) FinaliseStartingMounts();
        DebugRefresh();
    }

    public void DebugCompleteNextChallenge(bool finalise)
    {
        if (Mission.Instance?.GenerateChallengeList() is [var goal, ..])
        {
            DebugComplete(goal, finalise);
            if (finalise) FinaliseStartingMounts();
        }
        DebugRefresh();
    }

    static void DebugComplete(Challenge goal, bool finalise)
    {
        if (!goal.IsComplete) goal.Complete();
        // Goals that were complete beforehand are finalised too.
        if (finalise) goal.IsFinalised = true;
    }

    public void DebugRefresh()
    {
        RankManager.Instance?.Load();
        ItemManager.Instance?.Load(true);
        ItemManager.Instance?.RefreshCurrentCosts();
        MissionManager.Instance?.Load();
        Screens.Insist(this, () => Screens.Current.GoTo(Station.Front));
    }
}
