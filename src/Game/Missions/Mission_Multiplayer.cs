namespace Vornhale.Game;

/// <summary>
/// A run of up to four at once. The host's blackboard decides; each device, the host's own included, follows its copy and tells what its
/// rider does. Its other part is the way of a match from its start to the next.
/// </summary>
public abstract partial class Mission_Multiplayer : Mission
{
    public const float MAX_LOADING_WAIT_TIME = 10;

    /// <summary>Real seconds that the host's answer to a pause may take. What he has sent before still says that all ride.</summary>
    const float PauseAnswerTime = 1;

    public int startingPoints = 3;

    /// <summary>Whoever has so many has won.</summary>
    public int maxPoints = 6;
    public SpeechBag? speechOnPause;

    /// <summary>Seconds between the end and the podium.</summary>
    public float showWinnerDuration = 3.5f;

    /// <summary>Lies at the beginning of every course.</summary>
    public SpawnParams? firstThing;

    /// <summary>The course stands here; others may still be waited for.</summary>
    public static event Action? LocalLoadCompleted;

    bool m_synchroniseScreen, m_isDisconnected, m_isLocalLoadComplete, m_hasInvokedSpawnPlayer, m_hasAskedForPause, m_wasPausedHere;
    float m_pauseAnswerDue;

    /// <summary>This device's copy of the match.</summary>
    protected static ClientBlackboard? Match => NetClient.Instance?.ClientBlackboard;

    /// <summary>The match itself, on the device that hosts it.</summary>
    protected static ServerBlackboard? Host => NetServer.Instance is { IsHosting: true } server ? server.ServerBlackboard : null;

    protected static bool IsConnected => NetClient.Instance is { IsConnected: true };

    /// <summary>Why there is no match any more.</summary>
    public NetDisconnectReason DisconnectReason { get; private set; }

    /// <summary>He could not pay for the next one, and has lost his seat by that.</summary>
    public bool IsOutOfTokens { get; private set; }

    public float TimeUntilPodium { get; set; }

    /// <summary>Not while somebody has just ended his last pause.</summary>
    public bool MayPause => Match is not { MayPause: false };

    /// <summary>Only he sees the pause's panel, and rides on below it like all others: he may not pause yet.</summary>
    public bool IsPausedAlone { get; private set; }

    /// <summary>Everybody rides, or is no longer waited for.</summary>
    public bool IsLoadingComplete => Match is not { ScreenState: BlackboardScreenState.Loading };

    public bool IsLocalLoadComplete => m_isLocalLoadComplete;

    /// <summary>This device can open the screen that the host is at.</summary>
    protected bool CanFollow => IsLoadingComplete && m_isLocalLoadComplete && !Screens.Current.IsBlocked;

    /// <summary>Missions for several have no price of their own: whoever owns the place has them.</summary>
    public override bool Unlocked => requirements.item is { Unlocked: true };

    public override bool HasLeaderboard => false;

    public override bool IsMultiplayer => true;

    public override bool EnablePowerups => Match is { EnablePowerups: true };

    public override bool ShowDistanceSigns => true;

    public override bool ShowBestDistanceSign => false;

    public override bool AllowRestart => false;

    public override bool AllowPhotos => false;

    // ---- each frame ----

    protected override void OnUpdateMission()
    {
        if (Host is { } host) OnUpdateServer(host);

        // The podium has all that it shows, and whoever looks at it leaves when he likes.
        if (Screens.Current.IsAt(Station.Podium)) return;
        if (Match is { } match && CanFollow)
        {
            if (!m_hasInvokedSpawnPlayer) InvokeSpawnPlayer();
            m_hasInvokedSpawnPlayer = true;
            if (m_synchroniseScreen) m_synchroniseScreen = !SynchroniseScreen(match);
        }
        if (m_isDisconnected && !Screens.Current.IsBlocked) Abort();
    }

    protected virtual void OnClientBlackboardUpdated(ClientBlackboard match)
    {
        m_synchroniseScreen = true;
        var isPaused = match.ScreenState == BlackboardScreenState.Pause;
        if (isPaused) (IsPausedAlone, m_pauseAnswerDue) = (false, 0);

        // Whoever was refused, or came second, keeps silent.
        var isPausedHere = isPaused && match.IsPausedHere;
        if (isPausedHere && !m_wasPausedHere) speechOnPause.OrNull()?.Speak(BlackboardPlayer.INVALID_UID);
        m_wasPausedHere = isPausedHere;
    }

    /// <summary>Opens the screen that the match is at. False: to be tried again.</summary>
    protected virtual bool SynchroniseScreen(ClientBlackboard match)
    {
        var screens = Screens.Current;
        switch (match.ScreenState)
        {
            case BlackboardScreenState.Game when Time.RealNow < m_pauseAnswerDue:
                return false;
            case BlackboardScreenState.Game:
                m_hasAskedForPause = false;
                return IsPausedAlone ? ShowPause(screens) : Show(Station.Riding);
            case BlackboardScreenState.Pause:
                return ShowPause(screens);
            case BlackboardScreenState.Podium:
                return !screens.IsAt(Station.Lobby) && Show(Station.Podium);
            default:
                return true;
        }
    }

    /// <summary>It opens over the ride, wherever the match was before.</summary>
    static bool ShowPause(IScreens screens) => screens.IsAt(Station.Paused) || (screens.IsAt(Station.Riding) ? screens.GoTo(Station.Paused)
        : screens.GoTo(Station.Riding) && !screens.IsAt(Station.Riding));

    protected static bool Show(Station station) => Screens.Current.IsAt(station) || Screens.Current.GoTo(station);

    // ---- on the host ----

    protected virtual void OnUpdateServer(ServerBlackboard host)
    {
        switch (host.ScreenState)
        {
            case BlackboardScreenState.Loading when host.IsLoadingComplete() || host.GetElapsedMissionTime() >= MAX_LOADING_WAIT_TIME:
            case BlackboardScreenState.Pause when !host.IsPaused:
                host.SetScreenState(BlackboardScreenState.Game);
                break;
            case BlackboardScreenState.Game when host.IsPaused:
                host.SetScreenState(BlackboardScreenState.Pause);
                break;
        }
    }

    protected static void GoOnRiding(ServerBlackboard host) => host.SetScreenState(host.IsPaused ? BlackboardScreenState.Pause : BlackboardScreenState.Game);

    /// <summary>Ends the match once somebody has won or nobody is left: after a moment of triumph all are led to the podium. False: it goes on.</summary>
    protected bool EndMatch(ServerBlackboard host)
    {
        if (!host.IsAnyPlayerWinner() && !host.AreAllPlayersDead()) return false;
        TimeUntilPodium = MathF.Max(0, TimeUntilPodium - Time.Delta);
        if (TimeUntilPodium > 0) return true;
        host.CalculateGamePlacements();
        host.SetAllPlayerStates(BlackboardPlayer.State.NotReady);
        host.SetScreenState(BlackboardScreenState.Podium);
        return true;
    }

    // ---- what the local player does ----

    /// <summary>The match stands still for all, unless it may not yet; whoever waits for the screen asks for it again and again, and is heard once.</summary>
    protected override void OnPauseMission()
    {
        if (!MayPause)
        {
            IsPausedAlone = m_synchroniseScreen = true;
        }
        else if (!m_hasAskedForPause)
        {
            m_hasAskedForPause = true;
            m_pauseAnswerDue = Time.RealNow + PauseAnswerTime;
            Match?.SetIsPaused(true, NetPauseReason.UserInput);
        }
        if (Screens.Current.IsAt(Station.Riding)) Screens.Current.GoTo(Station.Paused);
    }

    protected override void OnResumeMission()
    {
        // Whoever goes on at once may do so before the host has paused at all, and no update would follow.
        (m_hasAskedForPause, m_synchroniseScreen) = (false, true);
        if (IsPausedAlone) IsPausedAlone = false;
        else Match?.SetIsPaused(false, NetPauseReason.UserInput);
    }

    /// <summary>The others ride on, and he looks at them until the podium.</summary>
    protected override void OnPlayerKilled() => Match?.SetPlayerDead();

    protected override void OnPlayerSpawned() { }
}
