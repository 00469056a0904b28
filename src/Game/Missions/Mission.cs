namespace Vornhale.Game;

/// <summary>
/// A mode of play, which leads a run through its stages: begin, ride, caught or finished, stopped. There is only one live mission at a time. Each of the other
/// files of this class covers one subject.
/// </summary>
public abstract partial class Mission : Item
{
    public enum MissionState { None = 0, Running = 1, Stopped = 2 }

    public enum StopMissionResult { Abort = 0, Restart = 1, Finish = 2 }

    public static event Action? Stopped;
    public static event Action<Mission>? Finished, MissionStarted;

    public string mapCameraNode = "frost_peaks";
    public string imageName = "";
    public Sound? startSound;
    public Sound[] finishStings = [];

    static Mission? s_instance;

    readonly SimpleStateMachine<MissionState> m_stateMachine = new();
    float m_currentTime;
    int m_currentDistance;

    public static Mission? Instance => s_instance.OrNull();

    bool IsLive => Instance?.Name == Name;

    public string MissionId => Name;

    /// <summary>Whole metres from the start.</summary>
    public int CurrentDistance => m_currentDistance;

    public bool IsRunning => m_stateMachine.State == MissionState.Running;

    public bool IsStopped => m_stateMachine.State == MissionState.Stopped;

    public bool IsRunningOrStopped => m_stateMachine.State != MissionState.None;

    public bool IsPaused => Screens.Current.IsAt(Station.Paused);

    public static int OverallRunCount => SaveGameManager.GetProperty("mission_run_count");

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateUpdated += OnStateUpdated;
    }

    public void Begin()
    {
        // Another mission is being loaded while the screen is covered.
        if (MissionManager.Instance is { IsLoadingMission: true }) return;
        SaveGameManager.PlayGameCount++;
        StartMission();
        OrvikSDKManager.EventWithSwitchScreenAndType("GAME_START", OrvikSDKManager.EventKind.NONE, "");
        OrvikDataAnalytics.TrackCustomEvent("GAME_START");
        OrvikDataAnalytics.TrackCustomEvent("GAME_COUNT", new Dictionary<string, string> { ["current_count"] = SaveGameManager.PlayGameCount.ToString() });
        if (OrvikTutorialManager.Instance is { } tutorial && tutorial.ifShowOrvikTutorial()
            && OrvikTutorialManager.Step == OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Jump)
            CallLater(StartGuidedTutorial, 3);
        SaveGameManager.CurrentMissionTotalCoins = 0;
        SaveGameManager.CurrentMissionTotalTokens = 0;
    }

    void StartGuidedTutorial()
    {
        if (!IsRunning || OrvikTutorialManager.Step != OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Jump) return;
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
        RewardVideo = true;
        if (m_stateMachine.State == MissionState.None) StartFreshRun();
        else if (IsStopped) GoThroughRestartScreen(true);
    }

    void StartFreshRun()
    {
        OrvikSDKManager.EventWithJson(IsMultiplayer ? "PVP" : "GAME_COUNT", "begin");
        SubscribePickups();
        m_screenshotIds.Clear();
        SoundManager.Instance?.PlaySound(startSound, SoundGroup.UI);
        ItemManager.Instance?.MarkEquippedItemsUsed();
        m_equipedFootball = ItemManager.Instance?.GetItemSet("equipment")?.EquippedItem?.valueData?.Name == "Item_Equipment_Snowboard_Football";
        FindScoresToBeat();
        m_currentDistance = 0;
        m_currentTime = 0;
        ResetGains();
        CountExtras();
        m_startingBooster = null;
        GoTo(Station.Loading);
        CommentManager.Instance?.SyncComments();
        CommentManager.Instance?.LoadComments(comments);
        QueueBestDistanceSign();
        m_hasUsedSecondChance = HasUsedAdvertRevice = false;
        MainCamera.Instance?.SnapFlipHorizontal(MirrorMode);
        HasBeenUsed = true;
        m_stateMachine.SetState(MissionState.Running, false);
        OnStartMission();
        MissionStarted?.Invoke(this);
    }

    protected override void OnFrame()
    {
        m_stateMachine.UpdateState();
        UpdateMusicTrack();
        UpdateWay();
        Runtime.Platform.Window.KeepsScreenOn = IsRunning && !IsPaused;
    }

    void OnStateUpdated(MissionState state, float realTime, float gameTime)
    {
        if (state != MissionState.Running) return;
        if (Player.Instance is { } player)
        {
            var origin = Location.Instance?.AccumulatedOriginOffset.X ?? 0;

            // Once the rider is caught, the distance and the time for which a hunter carries him off do not count.
            if (player is not Player_Dead)
            {
                m_currentDistance = (int)MathF.Floor(player.Object.Position.X - StartPos.X - origin);
                m_currentTime += Time.Delta;
            }
            if (player.CanDieByAvalanche() && !Screens.Current.IsAt(Station.Caught) && !Screens.Current.IsBlocked
                && Threat.Instance is { } threat && threat.Contains(player.Object.Position)) Catch(player);
        }
        if (IsRunning) OnUpdateMission();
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

        if (finishStings.Length > 0) SoundManager.Instance?.PlaySting(finishStings[Rng.Range(0, finishStings.Length)], false);
        SoundManager.Instance?.StopAllSFX();
        CommitCoinsAndTokens();
        CommentManager.Instance?.UnloadComments(comments);
        if (!IsSleepers) SaveGameManager.UpdateBestDistance(MissionId, m_currentDistance);

        // Saved now, so that no coins are lost if the game crashes or the power fails while the results are shown.
        SaveGameManager.Save();
        m_stateMachine.SetState(MissionState.Stopped, false);
        Stopped?.Invoke();
        OnStopMission(result);
    }

    protected virtual void OnStopMission(StopMissionResult result)
    {
        var difficulty = RankManager.Instance?.CurrentDifficulty ?? Difficulty.Unknown;
        AnalyticsManager.SendEvent("mission_stopped", "id", MissionId, "result", result, "difficulty", difficulty.ToString(), "mirror", MirrorMode ? "True"
            : "False");
        AnalyticsManager.SendEvent("mission_stopped_extra", "coins", AnalyticsManager.GetBucketValue(m_recentCoinsGained, 50), "duration",
            AnalyticsManager.GetBucketValue(m_currentTime, 30));
        OrvikDataAnalytics.TrackCustomEvent("GAME_OVER");
        if (result == StopMissionResult.Finish)
        {
            Finished?.Invoke(this);
            if (IsSleepers) ShowGameOverFail("GAMEOVER_ASLEEP");
            else ShowGameOver(Score);
        }
        else if (ChallengeManager.Instance is { HasUncountedObjectives: true } && (result == StopMissionResult.Abort || tokensToPlay == 0))
        {
            GoTo(Station.Stars);
        }
        else
        {
            // Players who have paid for the next run get it at once; their stars wait until its end.
            GoThroughRestartScreen(result == StopMissionResult.Restart);
        }
    }

    // Closing the window in the middle of a run must not cost the player coins, tokens, a medal, or a new best distance or score.
    protected override void OnQuitting()
    {
        if (!IsRunning) return;
        CommitCoinsAndTokens();
        if (!IsSleepers) SaveGameManager.UpdateBestDistance(MissionId, m_currentDistance);

        // The run counts as finished if the rider has been caught, even if he could still be rescued, or if it has brought a medal or a new best score. Other
        // runs count as given up: a newcomer who closes the first one would have a "best" of 24 points.
        if (!IsMultiplayer && !IsSleepers)
        {
            Screens.Current.FinishCounting();
            if (Player.Instance is Player_Dead || HasNewMedal || IsNewBest) SaveGameManager.AddLeaderboardEntry(MissionId, EntryFor(Score));
        }
        SaveGameManager.Save();
    }
}
