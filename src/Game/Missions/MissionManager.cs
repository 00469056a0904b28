using System.Collections;
using System.Globalization;
using System.Text;

namespace Vornhale.Game;

/// <summary>Owns every mission template, remembers the chosen one, and brings one of them to life.</summary>
public sealed class MissionManager : Singleton<MissionManager>
{
    const string CurrentMissionKey = "current_mission";
    const string EventsFile = "events.dat";
    const string DateFormat = "yyyy-MM-ddTHH:mm:ss";

    /// <summary>The main missions in the order of the table of prices; the first one is the fallback.</summary>
    public List<Mission> mainMissions = [];
    public List<Mission> eventMissions = [];
    public List<Mission> multiplayerMissions = [];
    public Mission? creditsMission;
    public int offlineEventExpiryHours = 24;

    public event Action<List<OnlineEvent>, OnlineClient.Result>? EventsLoaded;

    /// <summary>Raised when <see cref="LoadMission"/> has loaded a mission, while the cover still hides it.</summary>
    public static event Action? MissionLoaded;

    Mission? m_currentMainMission;
    string m_loadingMissionName = "";

    public Mission? CurrentMainMission => m_currentMainMission;

    public bool IsLoadingMission => m_loadingMissionName.Length > 0;

    public List<OnlineEvent> Events { get; set; } = [];

    protected override void OnCreated()
    {
        base.OnCreated();
        mainMissions = [.. mainMissions.OrderBy(mission => mission.valueData?.m_sort ?? int.MaxValue)];
    }

    protected override void OnStarted() => InitMissionData();

    /// <summary>Adds the missions and medals that the save game and the leaderboards do not have yet. Can be called again at any time.</summary>
    public void InitMissionData()
    {
        foreach (var mission in mainMissions) Init(mission);
        foreach (var mission in eventMissions) Init(mission);
        foreach (var mission in multiplayerMissions) Init(mission);
        if (creditsMission is not null) Init(creditsMission);

        static void Init(Mission mission)
        {
            var id = mission.MissionId;
            SaveGameManager.CreateMission(id, mission.Units, mission.Sorting);
            foreach (var medal in mission.medals) SaveGameManager.CreateMedal(id, medal.Name);
            if (mission.HasLeaderboard) LeaderboardManager.Instance?.AddLeaderboardGroup(id, mission);
            if (mission.IsMultiplayer) return;
            foreach (var challenge in mission.challenges) challenge.SetChalType(id);
        }
    }

    public void Load()
    {
        InitMissionData();
        RefreshCurrentCosts();
        m_currentMainMission = GetMissionByMissionName(SaveGameManager.GetProfileString(CurrentMissionKey));
        if (m_currentMainMission is not { Unlocked: true }) ResetMainMission();
        if (m_currentMainMission is not { } mission) return;
        CreateMissionInstance(mission);
        mission.IsNew = false;
    }

    public void ResetMainMission() => SetMainMission(mainMissions.Count > 0 ? mainMissions[0] : null);

    void SetMainMission(Mission? mission, bool isChosen = false)
    {
        m_currentMainMission = mission;
        if (mission is not null) SaveGameManager.SetProfileString(CurrentMissionKey, mission.Name, isChosen);
    }

    public void SelectMainMission(Mission mission, bool startAutomatically)
    {
        if (!mainMissions.Contains(mission)) return;
        AnalyticsManager.SendEvent("select_location", "name", mission.MissionId);
        SetMainMission(mission, isChosen: true);
        LoadMission(mission, startAutomatically, false);
    }

    public void StartTemporaryMission(Mission mission) => LoadMission(mission, true, true);

    public bool StartMultiplayerMission(string missionName)
    {
        if (multiplayerMissions.Find(candidate => candidate.Name == missionName) is not { } mission) return false;
        Title.Hide();
        LoadMission(mission, true, true);
        return true;
    }

    /// <summary>Loads a mission behind a cover. Calls during another load are ignored.</summary>
    public void LoadMission(Mission mission, bool startAutomatically, bool isTemporary)
    {
        if (IsLoadingMission) return;
        m_loadingMissionName = mission.Name;
        Screens.Current.Cover(() => StartRoutine(Arrive()), mission.transitionName);

        IEnumerator Arrive()
        {
            // Builds the place in the background, so that the cover keeps moving. If this fails, it fails again below, where the error is handled.
            var building = Location.Prepare(mission.locationName);
            while (!building.IsCompleted) yield return null;

            var isWanted = CreateMissionInstance(mission);
            m_loadingMissionName = "";
            MissionLoaded?.Invoke();
            if (isWanted && startAutomatically && Mission.Instance is { } live)
            {
                live.IsTemporary = isTemporary;
                live.Begin();
            }
            else
            {
                Screens.Insist(this, () => Screens.Current.GoTo(Station.Front));
            }
        }
    }

    /// <summary>
    /// Makes sure that this mission is the live one. Returns false if it cannot be played. The chosen main mission is then created instead; if that is the one
    /// that has failed, the first main mission is chosen.
    /// </summary>
    public bool CreateMissionInstance(Mission mission)
    {
        var old = Mission.Instance;
        if (old?.Name == mission.Name) return true;
        try
        {
            // The old mission only disappears at the end of the frame, when the new one is there. So assets that both need are never unloaded in between.
            old?.Object.Destroy();
            var live = mission.Object.Copy(Object).Get<Mission>()!;
            live.OnInstantiated();
            if (live.HasLocation)
            {
                // Remembers the place of the main mission, not that of an event: the title screen shows it, so the game builds it first at the next start.
                if (mission == m_currentMainMission) Preferences.SetText(Location.LastLocationKey, mission.locationName);
                return true;
            }
        }
        catch (Exception e)
        {
            Log.Exception(e);
        }
        if (m_currentMainMission == mission) ResetMainMission();
        if (m_currentMainMission is { } other && other != mission) CreateMissionInstance(other);
        return false;
    }

    public Mission? GetMissionByMissionName(string missionName) => mainMissions.Find(mission => mission.Name == missionName);

    public Mission? GetDefaultLockMission() => mainMissions.Find(mission => !mission.Unlocked);

    public Mission? NextDiscountedOrNewMission =>
        mainMissions.Find(static mission => mission is { Unlocked: false, IsDiscounted: true })
            ?? mainMissions.Find(static mission => mission is { Unlocked: false, IsNew: true });

    public void RefreshCurrentCosts()
    {
        foreach (var mission in mainMissions) mission.RefreshCurrentCost();
    }

    public void SetConfig(List<OnlineItemConfig> itemConfigList)
    {
        foreach (var config in itemConfigList) GetMissionByMissionName(config.itemName)?.SetConfig(config);
        RefreshCurrentCosts();
    }

    public int GetMedalCount(string medalName) =>
        eventMissions.Concat(mainMissions).Count(mission => SaveGameManager.GetMedalIsFinalised(mission.Name, medalName));

    // ---- events of the game server ----

    public void LoadEvents()
    {
        if (OnlineManager.Instance is not { } online || online.FindTask<OnlineTask_LoadEvents>() is not null) return;
        online.AddTask(new OnlineTask_LoadEvents(), OnEventsTaskFinished);
    }

    void OnEventsTaskFinished(OnlineTask task)
    {
        var result = task.LastResult;
        try
        {
            if (result == OnlineClient.Result.OK && task.ResultObj is List<object?> rows)
            {
                var stored = Encoding.UTF8.GetBytes(Json.Write(new Dictionary<string, object?>
                {
                    ["date"] = DateTime.UtcNow.ToString(DateFormat,
                    CultureInfo.InvariantCulture), ["events"] = rows
                }));
                DataFolder.WriteLater(EventsFile, () => stored);
                SetEvents(rows);
            }
            else if (result is OnlineClient.Result.DNSError or OnlineClient.Result.CouldNotConnect || Events.Count == 0)
            {
                LoadStoredEvents();
            }
        }
        catch (FormatException e)
        {
            Log.Warning("The list of events could not be read: " + e.Message);
        }

        // Uses the game's own events if no others could be loaded, so that players have some to ride.
        if (result != OnlineClient.Result.OK && Events.Count == 0) SetEvents(AlmanacOfTheGame.Events);
        EventsLoaded?.Invoke(Events, result);
    }

    void LoadStoredEvents()
    {
        // A file that cannot be read at the moment is skipped, as the player is waiting.
        if (DataFolder.IsOutOfReach(EventsFile)) return;
        if (DataFolder.Read(EventsFile) is not { } bytes || Json.Parse(Encoding.UTF8.GetString(bytes)) is not Dictionary<string, object?> stored) return;
        var text = (stored.GetValueOrDefault("date") as string ?? "").Split('.')[0];
        var isDated = DateTime.TryParseExact(text, DateFormat, CultureInfo.InvariantCulture, DateTimeStyles.AssumeUniversal | DateTimeStyles.AdjustToUniversal,
            out var date);
        Events.Clear();
        if (!isDated || (DateTime.UtcNow - date).Duration().TotalHours > offlineEventExpiryHours
            || stored.GetValueOrDefault("events") is not List<object?> rows) return;
        SetEvents(rows);
    }

    void SetEvents(List<object?> rows)
    {
        Events.Clear();
        foreach (var row in rows)
        {
            if (row is not Dictionary<string, object?> table) continue;
            var known = new OnlineEvent();
            known.FromHashtable(table);
            known.Mission = eventMissions.Find(mission => mission.Name == known.Id);
            if (known.Mission is not null) Events.Add(known);
        }
    }
}
