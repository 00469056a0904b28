namespace Vornhale.Game;

/// <summary>All missions, and which of them comes next.</summary>
public sealed class MissionManager : Singleton<MissionManager>
{
    public List<Mission> mainMissions = [], eventMissions = [];
    public Mission? creditsMission;
    public int offlineEventExpiryHours = 24;

    public Mission? CurrentMainMission { get; private set; }

    public bool IsLoadingMission => false;

    public List<OnlineEvent> Events { get; set; } = [];

    /// <summary>The events as known, and how the request went.</summary>
    public event Action<List<OnlineEvent>, OnlineClient.Result>? EventsLoaded;

    public void Load() { }

    /// <summary>Makes sure that the save game knows every mission.</summary>
    public void InitMissionData() { }

    public Mission? GetMissionByMissionName(string missionName) => ListUtils.FindByName(mainMissions, missionName);

    public void ResetMainMission() { }

    public void SelectMainMission(Mission mission) { }
}
