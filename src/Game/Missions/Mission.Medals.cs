namespace Vornhale.Game;

// The scores that earn stars.
public abstract partial class Mission
{
    public List<MissionMedal> medals = [];

    /// <summary>The best of those reached.</summary>
    public MissionMedal? GetBestAchievedMedal() => null;

    public MissionMedal? GetNextTargetMedal() => null;
}
