namespace Vornhale.Game;

// The scores that earn stars, and what the stars of a mission add up to.
public abstract partial class Mission
{
    public List<MissionMedal> medals = [];

    public override int MaxStars => base.MaxStars + medals.Sum(static medal => medal.rewardStars);

    public override int CurrentStars => base.CurrentStars + medals.Sum(static medal => medal.IsFinalised ? medal.rewardStars : 0);

    /// <summary>A medal counts as one until it is counted before the player's eyes.</summary>
    public override int PendingStars => base.PendingStars + medals.Count(static medal => medal is { IsComplete: true, IsFinalised: false });

    public override void GetAllUnfinalisedObjectives(List<IObjective> objectives)
    {
        base.GetAllUnfinalisedObjectives(objectives);
        objectives.AddRange(medals.Where(static medal => medal is { IsComplete: true, IsFinalised: false }));
        objectives.AddRange(startingMounts.Where(static mount => mount is { IsComplete: true, IsFinalised: false }));
    }

    /// <summary>The best of those reached.</summary>
    public MissionMedal? GetBestAchievedMedal()
    {
        MissionMedal? best = null;
        foreach (var medal in medals)
            if (medal.IsComplete && (best is null || IsBetter(medal.score, best.score))) best = medal;
        return best;
    }

    public MissionMedal? GetNextTargetMedal() => medals.Find(static medal => medal is { IsComplete: false, IsFinalised: false });

    /// <summary>This run has reached one, and its star has lit up. It counts once the run has ended, and not for whoever gives it up.</summary>
    public bool HasNewMedal => Sorting == LeaderboardSorting.Descending && GetNextTargetMedal()?.score < Score;
}
