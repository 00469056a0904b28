/*
 * Unlocks at loading if a listed mission has been used before, and otherwise when one starts.
 */
namespace Vornhale.Game;

/// <summary>An achievement for riding any of these missions.</summary>
public sealed class OnlineAchievement_PlayMission : OnlineAchievement
{
    public List<Mission> missions = [];

    protected override void DoLoad()
    {
        Mission.MissionStarted += OnMissionStarted;
        if (missions.Exists(static mission => mission.HasBeenUsed)) HandleUnlocked();
    }

    protected override void DoUnload() => Mission.MissionStarted -= OnMissionStarted;

    void OnMissionStarted(Mission mission)
    {
        // Names are compared, so another object for the same mission counts too.
        if (missions.Exists(one => one.Name == mission.Name)) HandleUnlocked();
    }
}
