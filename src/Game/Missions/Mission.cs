using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A mode of play, and the run that it drives: begin, ride, caught or finished, stopped. One mission lives at a time; see its other
/// parts for configuration, rewards and screens.
/// </summary>
public abstract partial class Mission : Item
{
    public enum MissionState { None = 0, Running = 1, Stopped = 2 }

    public enum StopMissionResult { Abort = 0, Restart = 1, Finish = 2 }

    public const int MaxFriendsInSummaryBoard = 20;
    public const string PersonalBestText = "PERSONAL_BEST";

    public static event Action<Player>? PlayerSpawned;

    /// <summary>The catch is over.</summary>
    public static event Action? PlayerKilled;
    public static event Action? Stopped;
    public static event Action<Mission>? Finished, MissionStarted;

    /// <summary>Seconds in which a rider to whom nothing is offered any more is seen to fall before the run ends.</summary>
    public float lastFallDuration;

    static Mission? s_instance;

    readonly SimpleStateMachine<MissionState> m_stateMachine = new();
    Vector3 m_startPos;
    LeaderboardGroup? m_leaderboardGroup;
    int m_personalBestScore;
    float m_currentTime;
    int m_currentDistance;
    readonly List<int> m_screenshotIds = [];

    public static Mission? Instance => s_instance.OrNull();

    public string MissionId => Name;

    /// <summary>The run starts as soon as the title-load screen can start it.</summary>
    public bool StartAutomatically { get; set; }

    /// <summary>Loaded for one run only.</summary>
    public bool IsTemporary { get; set; }

    public Vector3 StartPos => m_startPos;

    /// <summary>Whole metres from the start.</summary>
    public int CurrentDistance => m_currentDistance;

    public float CurrentTime => m_currentTime;

    public List<int> ScreenshotIds => m_screenshotIds;

    public bool IsRunning => m_stateMachine.State == MissionState.Running;

    public bool IsStopped => m_stateMachine.State == MissionState.Stopped;

    public bool IsRunningOrStopped => m_stateMachine.State != MissionState.None;

    public bool IsPaused => Screens.Current.IsAt(Station.Paused);

    /// <summary>How the last run ended, for the screen that tells of it.</summary>
    public RunResult? Result { get; private set; }

    public static int OverallRunCount => SaveGameManager.GetProperty("mission_run_count");

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateUpdated += OnStateUpdated;
    }

    public void Begin()
    {
        SaveGameManager.PlayGameCount++;
        StartMission();
        OrvikSDKManager.EventWithSwitchScreenAndType("GAME_START", OrvikSDKManager.EventKind.NONE, "");
        OrvikDataAnalytics.TrackCustomEvent("GAME_START");
        OrvikDataAnalytics.TrackCustomEvent("GAME_COUNT", new Dictionary<string, string> { ["current_count"] = SaveGameManager.PlayGameCount.ToString() });
        if (OrvikTutorialManager.Instance is { } tutorial && tutorial.ifShowOrvikTutorial() && OrvikTutorialManager.Step == OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Jump)
            CallLater(StartGuidedTutorial, 3);
        SaveGameManager.CurrentMissionTotalCoins = 0;
        SaveGameManager.CurrentMissionTotalTokens = 0;
    }

    void StartGuidedTutorial()
    {
        OrvikTutorialManager.Step = OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Rotate;
        OrvikTutorialManager.Instance?.ShowTutorialMessage("TUTORIAL_CLICK_TO_JUMP", 3, false);
    }

    void StartMission()
    {
        if (Location.Instance is null)
        {
            StartAutomatically = true;
            return;
        }
        if (!Screens.Current.CanBeginRun)
        {
            StartAutomatically = true;
            GoTo(Station.Front);
            return;
        }
        secondChanceCount = 0;
        StartAutomatically = false;
        if (m_stateMachine.State == MissionState.None) StartFreshRun();
        else if (IsStopped) GoThroughRestartScreen(true);

        RewardVideo = true;
        ratio_Score = CalculateScoreRatio();
        suit_ratio_Coin = CalculateCoinRatio();
    }

    void GoThroughRestartScreen(bool startAutomatically)
    {
        if (startAutomatically) StartAutomatically = true;
        GoTo(Station.Clearing);
    }

    void StartFreshRun()
    {
        OrvikSDKManager.EventWithJson(IsMultiplayer ? "PVP" : "GAME_COUNT", "begin");
        SubscribePickups();
        m_screenshotIds.Clear();
        SoundManager.Instance?.PlaySound(startSound, SoundGroup.UI);
        ItemManager.Instance?.MarkEquippedItemsUsed();
        m_equipedFootball = ItemManager.Instance?.GetItemSet("equipment")?.EquippedItem?.valueData?.Name == "Item_Equipment_Snowboard_Football";
        LinkLeaderboard();
        m_currentDistance = 0;
        m_currentTime = 0;
        ResetGains();
        GoTo(Station.Loading);
        CommentManager.Instance?.SyncComments();
        CommentManager.Instance?.LoadComments(comments);
        QueueBestDistanceSign();
        m_startingBooster = null;
        m_hasUsedSecondChance = HasUsedAdvertRevice = false;
        MainCamera.Instance?.SnapFlipHorizontal(MirrorMode);
        HasBeenUsed = true;
        m_stateMachine.SetState(MissionState.Running, false);
        OnStartMission();
        MissionStarted?.Invoke(this);
    }

    void QueueBestDistanceSign()
    {
        if (!ShowBestDistanceSign || Location.Instance?.spawnSettings.bestDistanceSign is not { } sign) return;
        var best = SaveGameManager.GetBestDistance(MissionId);
        if (best > 0) SpawnManager.GetInstance(SpawnLayer.Game)?.QueueSpawn(sign, SpawnManager.SpawnFlags.None, best);
    }

    void LinkLeaderboard()
    {
        UnlinkLeaderboard();
        m_leaderboardGroup = LeaderboardManager.Instance?.GetLeaderboardGroup(MissionId);
        if (m_leaderboardGroup is null) return;
        m_personalBestScore = m_leaderboardGroup.PersonalBestScore;
        m_leaderboardGroup.FriendsLeaderboardLoaded += OnFriendsLeaderboardLoaded;
        m_leaderboardGroup.LoadLeaderboard(LeaderboardScope.Friends);
    }

    void UnlinkLeaderboard()
    {
        if (m_leaderboardGroup is not null) m_leaderboardGroup.FriendsLeaderboardLoaded -= OnFriendsLeaderboardLoaded;
        m_leaderboardGroup = null;
    }

    // Friends come with the online services; until then there is nobody to beat but oneself.
    void OnFriendsLeaderboardLoaded(ILeaderboard? leaderboard, ILeaderboardEntry? personalBest, OnlineClient.Result result) { }

    protected override void OnFrame()
    {
        m_stateMachine.UpdateState();
        UpdateMusicTrack();
        UpdateWay();
    }

    void OnStateUpdated(MissionState state, float realTime, float gameTime)
    {
        if (state != MissionState.Running) return;
        if (Player.Instance is { } player)
        {
            var origin = Location.Instance?.AccumulatedOriginOffset.X ?? 0;
            m_currentDistance = (int)MathF.Floor(player.Object.Position.X - m_startPos.X - origin);
            m_currentTime += Time.Delta;
            if (player.CanDieByAvalanche() && !Screens.Current.IsAt(Station.Caught) && !Screens.Current.IsBlocked
                && Threat.Instance is { } threat && threat.Contains(player.Object.Position)) Catch(player);
        }
        if (IsRunning) OnUpdateMission();
    }

    void Catch(Player player)
    {
        if (Location.Instance?.GetDeadPlayerPrefab() is not { } deadPlayer)
        {
            PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
            OnDeadScreenFinished();
            return;
        }
        var rider = player.Dismount(false, false, false);
        PlayerManager.ReplacePlayer(rider, deadPlayer, rider.Object.Position, rider.Object.Rotation, rider.Actor?.Velocity ?? Vector2.Zero, FlamePowerup.Level.None);
        if (AllowSecondChanceItem)
        {
            StuntManager.Instance?.BreakCombo();
            if (TrickShotManager.Instance is { CurrentState: TrickShotManager.State.Photographing }) return;
            if (Screens.Current.OfferSecondChance()) return;
        }
        if (lastFallDuration > 0) CallLater(EndLastFall, lastFallDuration);
        else OnDeadScreenFinished();
    }

    void EndLastFall()
    {
        // The run may have been left from the pause meanwhile.
        if (IsRunning && Player.Instance is Player_Dead) OnDeadScreenFinished();
    }

    public void OnDeadScreenFinished()
    {
        PlayerKilled?.Invoke();
        OnPlayerKilled();
    }

    public void Abort() => StopMission(StopMissionResult.Abort);

    public void Restart() => StopMission(StopMissionResult.Restart);

    public void Finish()
    {
        OrvikSDKManager.EventWithSwitchScreenAndType("GAME_END", OrvikSDKManager.EventKind.NONE, "");
        StopMission(StopMissionResult.Finish);
    }

    public void Pause() => OnPauseMission();

    public void Resume() => OnResumeMission();

    void StopMission(StopMissionResult result)
    {
        OrvikSDKManager.EventWithJson(IsMultiplayer ? "PVP" : "GAME_COUNT", "end");
        SaveGameManager.SetProperty("mission_run_count", OverallRunCount + 1);
        UnsubscribePickups();
        if (IsStopped)
        {
            if (result == StopMissionResult.Restart) GoThroughRestartScreen(true);
            return;
        }
        if (!IsRunning) return;

        UnlinkLeaderboard();
        if (finishStings.Length > 0) SoundManager.Instance?.PlaySting(finishStings[Rng.Range(0, finishStings.Length)], false);
        SoundManager.Instance?.StopAllSFX();
        CommitCoinsAndTokens();
        CommentManager.Instance?.UnloadComments(comments);
        SaveGameManager.UpdateBestDistance(MissionId, m_currentDistance);
        m_stateMachine.SetState(MissionState.Stopped, false);
        Stopped?.Invoke();
        OnStopMission(result);
    }

    protected virtual void OnStopMission(StopMissionResult result)
    {
        var difficulty = RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown;
        AnalyticsManager.SendEvent("mission_stopped", "id", MissionId, "result", result, "difficulty", difficulty.ToString(), "mirror", MirrorMode ? "True" : "False");
        AnalyticsManager.SendEvent("mission_stopped_extra", "coins", AnalyticsManager.GetBucketValue(m_recentCoinsGained, 50), "duration", AnalyticsManager.GetBucketValue(m_currentTime, 30));
        OrvikDataAnalytics.TrackCustomEvent("GAME_OVER");
        if (result == StopMissionResult.Finish)
        {
            Finished?.Invoke(this);
            ShowGameOver(Score);
        }
        else
        {
            GoThroughRestartScreen(result == StopMissionResult.Restart);
        }
    }

    protected void ShowGameOver(int score)
    {
        if (SaveGameManager.LocalPlayerName.Length == 0) GameManager.Instance?.SetNickName("");
        var difficulty = RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown;
        var extraData = SaveGameManager.GenerateScoreExtraData(score, m_currentDistance, m_currentTime, m_recentCoinsGained, m_screenshotIds.Count, m_hasUsedSecondChance,
            m_currentStartingMountIndex, StuntManager.Instance?.MaxCombo ?? 0, (int)difficulty);
        var entry = SaveGameManager.GenerateLeaderboardEntry(SaveGameManager.LocalPlayerAvatar?.IconName ?? "", SaveGameManager.LocalPlayerName, score, difficulty, extraData);
        if (IsBetter(score, m_personalBestScore)) m_personalBestScore = score;
        Result = new RunResult { Score = score, Distance = m_currentDistance, CoinsGained = m_recentCoinsGained, LeaderboardEntry = entry };
        GoTo(Station.Result);
    }

    protected void ShowGameOverFail(string reason)
    {
        Result = new RunResult { FailReason = reason };
        GoTo(Station.Result);
    }

    protected bool IsBetter(int score, int other) => Sorting == LeaderboardSorting.Descending ? score > other : score < other;

    public virtual int TokensToRestart => maxScoreForTokenFreeRestart == 0 || IsBetter(Score, maxScoreForTokenFreeRestart) ? tokensToPlay : 0;

    protected void PrepareToRestartMission() => m_stateMachine.SetState(MissionState.None, false);

    protected virtual void OnReadyToRestart()
    {
        if (!IsStopped) return;
        PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
        if ((!StartAutomatically && IsTemporary) || ResetToFirstMainMission()) MissionManager.Instance?.Load();
        else Location.Instance?.Reload();
        GoTo(Station.Front);
        PrepareToRestartMission();
    }

    bool ResetToFirstMainMission()
    {
        if (Unlocked) return false;
        MissionManager.Instance?.ResetMainMission();
        return true;
    }

    // A window that is closed in the middle of a run must cost the player nothing.
    protected override void OnQuitting()
    {
        if (!IsRunning) return;
        CommitCoinsAndTokens();
        SaveGameManager.UpdateBestDistance(MissionId, m_currentDistance);
        SaveGameManager.Save();
    }
}
