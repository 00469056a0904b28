/*
 * Defines what a way to play is made of: its place, prices, medals, boosters and music as data,
 * its rules as properties to override, and hooks that a mode fills in. The states None, Running
 * and Stopped live in m_stateMachine, from which IsRunning, IsStopped and IsRunningOrStopped are
 * read. Static events tell the rest of the game of spawns, deaths, starts and ends, so listeners
 * need no reference to the live mission. Coins and tokens of a run are counted as pending, apart
 * from their commit.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A way to play. One live copy exists at a time: the mission that is played or comes next.</summary>
public abstract partial class Mission : Item
{
    public enum MissionState { None = 0, Running = 1, Stopped = 2 }

    public enum StopMissionResult { Abort = 0, Restart = 1, Finish = 2 }

    public sealed class DummyScore
    {
        public string displayName = "";
        public int score;
        public string iconName = "";
    }

    static Mission? s_instance;

    public string locationName = "location_frost_peaks";
    public string mapCameraNode = "frost_peaks";
    public string imageName = "";
    public string transitionName = "gui_transition_avalanche";
    public int tokensToPlay;
    public int maxScoreForTokenFreeRestart;
    public int badScoreThreshold;
    public Sound? startSound;
    public Sound[] finishStings = [];
    public DummyScore[] dummyScores = [];
    public List<MissionMedal> medals = [];
    public List<MissionStartingMount> startingMounts = [];
    public List<MusicTrack> musicTracks = [];
    public List<Item_Booster> startingBoosters = [], secondChanceBoosters = [];
    public List<CollectableChain> collectableChains = [], collectableChainsTrickShots = [], collectableChainsPowerups = [];
    public Vector2 initialCameraOffset;

    readonly SimpleStateMachine<MissionState> m_stateMachine = new();

    /// <summary>
    /// Static, so handlers outlive the mission that raised the event; a subscriber with a shorter
    /// life has to take its handler off again.
    /// </summary>
    public static event Action<Player>? PlayerSpawned;

    /// <summary>Caught, and all second chances are over.</summary>
    public static event Action? PlayerKilled;

    public static event Action? Stopped;

    public static event Action<Mission>? Finished;

    public static event Action<Mission>? MissionStarted;

    public static event Action<int>? CoinsCommitted;

    public static event Action? MusicTrackLoaded;

    public static Mission? Instance => s_instance.OrNull();

    /// <summary>The run began on the football board.</summary>
    public static bool m_equipedFootball { get; private set; }

    /// <summary>
    /// Read from the save game at each call, under one key for all missions together.
    /// </summary>
    public static int OverallRunCount => SaveGameManager.GetProperty("mission_run_count");

    /// <summary>
    /// The item's name doubles as its identity, and MissionManager finds missions by name too, so
    /// renaming one breaks lookups by the old name.
    /// </summary>
    public string MissionId => Name;

    public bool IsRunning => m_stateMachine.State == MissionState.Running;

    public bool IsStopped => m_stateMachine.State == MissionState.Stopped;

    /// <summary>
    /// Anything but None, so a state added to the enum would count here without a change.
    /// </summary>
    public bool IsRunningOrStopped => m_stateMachine.State != MissionState.None;

    /// <summary>
    /// Asks the pause screen and not the state machine, so IsRunning can be true at the same time.
    /// If there is no such screen, the pattern does not match and the result is false.
    /// </summary>
    public bool IsPaused => GUIScreen.Get<GUIScreen_GamePause>() is { IsOpen: true };

    /// <summary>The run begins as soon as the title's cover allows it.</summary>
    public bool StartAutomatically { get; set; }

    /// <summary>Loaded for one run only.</summary>
    public bool IsTemporary { get; set; }

    public Vector3 StartPos { get; private set; }

    /// <summary>Whole metres from the start.</summary>
    public int CurrentDistance { get; private set; }

    public int PendingCoinCount { get; set; }

    public int PendingTokenCount { get; private set; }

    // ---- what each mode decides ----

    public virtual bool HasLeaderboard => true;

    public virtual int TokensToRestart => 0;

    public abstract bool IsMultiplayer { get; }

    public abstract bool EnablePowerups { get; }

    public abstract bool ShowDistanceSigns { get; }

    public abstract bool ShowBestDistanceSign { get; }

    public virtual int Score => 0;

    public virtual LeaderboardUnits Units => LeaderboardUnits.Point;

    /// <summary>
    /// Fits a score where more is better; a mode in which less is better has to override this, and
    /// Units if it does not count points.
    /// </summary>
    public virtual LeaderboardSorting Sorting => LeaderboardSorting.Descending;

    public virtual bool AllowRestart => true;

    public virtual bool AllowPhotos => true;

    public virtual bool AllowSecondChanceItem => false;

    public virtual bool AllowItemChallenges => false;

    /// <summary>
    /// Each concrete mode has to write the abstract hooks, while the virtual ones beside them do
    /// nothing by default and may be left out.
    /// </summary>
    protected abstract void OnStartMission();

    protected virtual void OnStopMission(StopMissionResult result) { }

    protected abstract void OnUpdateMission();

    protected abstract void OnPauseMission();

    protected abstract void OnResumeMission();

    protected abstract void OnGameLoaded();

    protected abstract void OnPlayerSpawned();

    protected abstract void OnPlayerKilled();

    protected virtual void InvokeSpawnPlayer() { }

    protected virtual void OnReadyToRestart() { }

    protected virtual void OnChallengeComplete(Challenge challenge) { }

    protected virtual void OnChallengeIncrement(Challenge challenge) { }

    protected virtual void OnIncrementCoinCount(int count) { }

    /// <summary>The challenges that screens show for this mission.</summary>
    public virtual List<Challenge> GenerateChallengeList() => [];

    // ---- the run ----

    public void Begin() { }

    public void Abort() { }

    public void Restart() { }

    public void Finish() { }

    /// <summary>
    /// Hands over to the mode's hook and leaves m_stateMachine as it is; what pausing means is up
    /// to the mode.
    /// </summary>
    public void Pause() => OnPauseMission();

    public void Resume() => OnResumeMission();

    public void SelectStartingBooster(Item_Booster booster) { }

    public void AddCoins(int count) { }

    public void AddTokens(int count) { }

    public void CommitCoinsAndTokens() { }

    public int GetSecondchanceCost() => 0;

    public void OnTokenChanceUsed(Item_Booster booster) { }

    public void OnAdvertReviceUsed(Item_Booster booster) { }

    public void OnDeadScreenFinished() { }

    // ---- what the player chose ----

    public StartingMount? GetCurrentStartingMount() => null;

    public SceneObject? CurrentStartingMountNPC => null;

    public void SelectStartingMount(MissionStartingMount startingMount) { }

    public bool MirrorMode { get; set; }

    public Player? GetDefaultPlayerPrefab() => null;

    public Attachment? GetPlayerAttachment() => null;
}
