namespace Vornhale.Game;

/// <summary>
/// A run for up to four players at once. The host's blackboard decides what happens in the match. Each device, the host's own included, follows its copy of the
/// blackboard and reports what its rider does. The other file of this class leads a match from its start to the next one.
/// </summary>
public abstract partial class Mission_Multiplayer : Mission
{
    public const float MAX_LOADING_WAIT_TIME = 10;

    /// <summary>
    /// Seconds, in real time, that the host may take to answer when the player pauses. Until the answer comes, earlier updates from the host still say that
    /// everybody is riding.
    /// </summary>
    const float PauseAnswerTime = 1;

    public int startingPoints = 3;

    /// <summary>A player with this many points has won.</summary>
    public int maxPoints = 6;
    public SpeechBag? speechOnPause;

    /// <summary>Seconds between the end of the match and the podium.</summary>
    public float showWinnerDuration = 3.5f;

    /// <summary>What lies near the start of every course, such as tokens for the next match.</summary>
    public SpawnParams? firstThing;

    /// <summary>Raised once the course is ready on this device; the other players may not be ready yet.</summary>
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

    /// <summary>Whether the player could not pay for the next match, and so has lost their seat.</summary>
    public bool IsOutOfTokens { get; private set; }

    public float TimeUntilPodium { get; set; }

    /// <summary>Whether the player may pause. If their last pause was ended by somebody else, they have to wait a while first.</summary>
    public bool MayPause => Match is not { MayPause: false };

    /// <summary>
    /// Whether the pause screen is open on this device only, as the player may not pause the match yet. All riders go on, the player's own included.
    /// </summary>
    public bool IsPausedAlone { get; private set; }

    /// <summary>Whether the match no longer waits for players whose course is still loading.</summary>
    public bool IsLoadingComplete => Match is not { ScreenState: BlackboardScreenState.Loading };

    public bool IsLocalLoadComplete => m_isLocalLoadComplete;

    /// <summary>Whether this device can open the screen that the host is at.</summary>
    protected bool CanFollow => IsLoadingComplete && m_isLocalLoadComplete && !Screens.Current.IsBlocked;

    /// <summary>Whether the player owns the place. Missions for several players have no price of their own.</summary>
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

        // The podium no longer follows the host: it already has everything that it shows, and players leave it when they like.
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

        // Only the player who has paused the match says something, not those whose pause was refused or came second.
        var isPausedHere = isPaused && match.IsPausedHere;
        if (isPausedHere && !m_wasPausedHere) speechOnPause.OrNull()?.Speak(BlackboardPlayer.INVALID_UID);
        m_wasPausedHere = isPausedHere;
    }

    /// <summary>Opens the screen that the match is at. Returns false if this has to be tried again.</summary>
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

            // The host has left the podium already. The player still sees it, and goes to the lobby afterwards. Without a connection, this copy of the match is
            // empty, and an empty match also says that it is in the lobby.
            case BlackboardScreenState.Lobby or BlackboardScreenState.Countdown when IsConnected:
                return !screens.IsAt(Station.Lobby) && Show(Station.Podium);
            default:
                return true;
        }
    }

    /// <summary>
    /// Opens the pause screen. It is shown on top of the ride's screen, so if another screen is open, the ride's screen is opened first. Returns false if this
    /// has to be tried again.
    /// </summary>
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

    /// <summary>
    /// Ends the match once somebody has won or nobody is left. After a moment of triumph, everybody is led to the podium. Returns false while the match goes
    /// on.
    /// </summary>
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

    /// <summary>
    /// Pauses the match for everybody, unless that is not allowed yet. This may be called again and again until the pause screen opens, but the host is asked
    /// only once.
    /// </summary>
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
        // Looks at the match again in any case: players who resume at once may do so before the host has paused at all, and then no update would follow.
        (m_hasAskedForPause, m_synchroniseScreen) = (false, true);
        if (IsPausedAlone) IsPausedAlone = false;
        else Match?.SetIsPaused(false, NetPauseReason.UserInput);
    }

    /// <summary>Reports to the host that the rider was caught.</summary>
    protected override void OnPlayerKilled() => Match?.SetPlayerDead();

    protected override void OnPlayerSpawned() { }
}
