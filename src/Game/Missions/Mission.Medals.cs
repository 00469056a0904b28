namespace Vornhale.Game;

// The scores that earn stars, and what the stars of a mission add up to.
public abstract partial class Mission
{
    public List<MissionMedal> medals = [];

    public override int MaxStars => base.MaxStars + medals.Sum(static medal => medal.rewardStars);

    public override int CurrentStars => base.CurrentStars + medals.Sum(static medal => medal.IsFinalised ? medal.rewardStars : 0);

    /// <summary>Also includes one star for each medal that has been reached, but not counted on screen yet.</summary>
    public override int PendingStars => base.PendingStars + medals.Count(static medal => medal is { IsComplete: true, IsFinalised: false });

    public override void GetAllUnfinalisedObjectives(List<IObjective> objectives)
    {
        base.GetAllUnfinalisedObjectives(objectives);
        objectives.AddRange(medals.Where(static medal => medal is { IsComplete: true, IsFinalised: false }));
        objectives.AddRange(startingMounts.Where(static mount => mount is { IsComplete: true, IsFinalised: false }));
    }

    /// <summary>The best medal that the player has reached, or null.</summary>
    public MissionMedal? GetBestAchievedMedal()
    {
        MissionMedal? best = null;
        foreach (var medal in medals)
            if (medal.IsComplete && (best is null || IsBetter(medal.score, best.score))) best = medal;
        return best;
    }

    public MissionMedal? GetNextTargetMedal() => medals.Find(static medal => medal is { IsComplete: false, IsFinalised: false });

    /// <summary>
    /// Whether this run has reached a new medal. Its star may be lit on screen already, but the medal only counts once the run has ended: players who give up
    /// lose it.
    /// </summary>
    public bool HasNewMedal => Sorting == LeaderboardSorting.Descending && GetNextTargetMedal()?.score < Score;
}
