namespace Vornhale.Gui;

/// <summary>
/// The screen that leads into a match: players host one, or find one and join. This file has its states; other files are about finding a host, and about the
/// room in which the players meet. The screen does not drive the network itself, but asks the client and the server.
/// </summary>
public sealed partial class GUIScreen_HubVersus : GUIScreen
{
    public enum DiscoverMode { Host = 0, AutoJoin = 1, Choose = 2 }

    public enum State { Discovering = 0, EnteringGameCode = 1, Connecting = 2, LoadingLobby = 3, Lobby = 4, Playing = 5, ShowingHelp = 6, Error = 7 }

    public sealed class PopupText
    {
        public string title = "", message = "";
    }

    public GUITransition? backButtonTransition, searchingTransition, searchingServerListOffsetTransition, connectingTransition, errorTransition;
    public GUIButton? backButton;

    public Label? errorTitleLabel, errorMessageLabel;
    public Sound?[] errorSounds = [];
    public PopupText popupTextFailedToHost = new(), popupTextFailedToJoin = new();

    /// <summary>Term with two placeholders: for the title and for the message of an error.</summary>
    public string whyNotJoinedText = "MATCH_WHY";

    /// <summary>What the goat says when connecting takes long, and nobody answers the door.</summary>
    public CommentMessageBag? connectingDelayMessageBag;
    public float connectingDelayCommentTime = 5;

    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.QuintOut;
    public float cameraEaseDuration = 0.5f;

    /// <summary>Seconds that the backdrop takes to uncover the lift behind it, or to cover it again.</summary>
    const float StageFadeDuration = 0.3f;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    DiscoverMode m_discoverMode = DiscoverMode.Choose;
    bool m_hasCommentedOnConnectionDelay;

    public State CurrentState => m_stateMachine.State;

    /// <summary>Sets what the screen begins with whenever it opens, until another mode is set.</summary>
    public void SetInitialMode(DiscoverMode mode) => m_discoverMode = mode;

    static NetClient? Client => NetClient.Instance;

    static NetServer? Server => NetServer.Instance;

    /// <summary>Whether the player is neither in a match nor on the way into or out of one.</summary>
    public static bool CanEnterMultiplayerGame() => Server is null or { State: NetState.None } && Client is { IsReadyToConnect: true };

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateEntered = OnStateEntered;
        m_stateMachine.StateExited = OnStateExited;
        m_stateMachine.StateUpdated = OnStateUpdated;
        if (backButton is not null) backButton.CustomNavigate = OnBackButtonNavigate;
        ListenToFinding();
        ListenToRoom();
    }

    void Go(State state) => m_stateMachine.SetState(state, false);

    // ---- opening and closing ----

    public override void OnOpening()
    {
        base.OnOpening();
        AnalyticsManager.SendEvent("open_versus");
        netAddressList?.ClearElements();
        if (wifiSsidLabel is not null) wifiSsidLabel.text = "";
        Follow(true);
        if (Client is { IsConnected: true }) m_stateMachine.SetState(State.LoadingLobby, true);
        else if (m_discoverMode == DiscoverMode.Host) Host();
        else m_stateMachine.SetState(State.Discovering, true);
    }

    void Follow(bool follow)
    {
        if (Client is not { } client) return;
        client.Connecting -= OnClientConnecting;
        client.Ready -= OnClientReady;
        client.Disconnected -= OnClientDisconnected;
        client.BlackboardUpdated -= OnClientBlackboardUpdated;
        client.BlackboardMessageReceived -= OnClientBlackboardMessageReceived;
        if (!follow) return;
        client.Connecting += OnClientConnecting;
        client.Ready += OnClientReady;
        client.Disconnected += OnClientDisconnected;
        client.BlackboardUpdated += OnClientBlackboardUpdated;
        client.BlackboardMessageReceived += OnClientBlackboardMessageReceived;
    }

    /// <summary>Hosts a match and sits down in its lobby.</summary>
    void Host()
    {
        if (Server is { } server && server.Init()) Go(State.Connecting);
        else ShowError(popupTextFailedToHost.title, Server?.ErrorMessage is { Length: > 0 } error ? error : popupTextFailedToHost.message);
    }

    public override void OnOpened()
    {
        base.OnOpened();
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.HideCurrentScreenOverlay(StageFadeDuration);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.ShowCurrentScreenOverlay(StageFadeDuration);
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.Hide();
        NetDiscovery.Instance?.Shutdown();
        Follow(false);
        CancelChatter();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        m_stateMachine.UpdateState();
    }

    // ---- states ----

    void OnStateEntered(State state)
    {
        if (state == State.Lobby) backButtonTransition?.Hide();
        else backButtonTransition?.Show();
        switch (state)
        {
            case State.Discovering:
                if (m_discoverMode == DiscoverMode.Choose)
                {
                    chooseGameTransition?.Show();
                    otherWaysTransition?.Show();
                }
                searchingTransition?.Show();
                searchingServerListOffsetTransition?.SnapHide();
                NetDiscovery.Instance?.Init();
                break;
            case State.EnteringGameCode:
                gameCodeTransition?.Show();
                if (gameCodeInput is { Value: "" }) gameCodeInput.Select();
                break;
            case State.Connecting:
                m_hasCommentedOnConnectionDelay = false;
                chooseGameTransition?.Hide();
                searchingTransition?.Hide();
                connectingTransition?.Show();
                break;
            case State.LoadingLobby:
                LoadRoom();
                break;
            case State.Lobby:
                EnterRoom();
                break;
            case State.ShowingHelp:
                GUITransitionUtils.ShowAll(helpTransitions);
                UpdateWifiHelpStatus();
                break;
            case State.Error:
                errorTransition?.Show();
                break;
        }
    }

    void OnStateExited(State state, State nextState)
    {
        switch (state)
        {
            case State.Discovering:
                HideSearch();
                if (nextState != State.Connecting) NetDiscovery.Instance?.Shutdown();
                break;
            case State.EnteringGameCode:
                gameCodeTransition?.Hide();
                break;
            case State.Connecting:
                GUIPiece.Get<GUIPiece_Commentator>()?.Hide();
                connectingTransition?.Hide();
                break;
            case State.Lobby:
                LeaveRoom();
                break;
            case State.ShowingHelp:
                GUITransitionUtils.HideAll(helpTransitions);
                break;
            case State.Error:
                errorTransition?.Hide();
                break;
        }
    }

    void HideSearch()
    {
        chooseGameTransition?.Hide();
        otherWaysTransition?.Hide();
        searchingTransition?.Hide();
        searchingServerListOffsetTransition?.Hide();
        serverListTransition?.Hide();
    }

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        switch (state)
        {
            case State.Discovering:
                if (TimeSinceOpen > otherWaysDelay) otherWaysTransition?.Show();
                UpdateServerList();
                break;
            case State.Connecting when !m_hasCommentedOnConnectionDelay && realTime > connectingDelayCommentTime:
                connectingDelayMessageBag.OrNull()?.Speak(false);
                m_hasCommentedOnConnectionDelay = true;
                break;
            case State.LoadingLobby:
                UpdateLoading();
                break;
            case State.Lobby:
                UpdateRoom();
                break;
        }
    }

    // ---- what the client reports ----

    void OnClientConnecting(string address, NetCommType commType) => Go(State.Connecting);

    void OnClientReady() => Go(State.LoadingLobby);

    void OnClientDisconnected(NetDisconnectReason reason)
    {
        switch (m_stateMachine.State)
        {
            case State.Lobby when reason == NetDisconnectReason.UserInitiated || (reason == NetDisconnectReason.ServerShutdown && m_isHost):
                Go(State.Discovering);
                break;
            case State.Lobby:
                TellWhy(reason);
                break;
            case State.Connecting when reason != NetDisconnectReason.UserInitiated:
                Client?.Disconnect();
                ShowError(popupTextFailedToJoin.title, WhyNotJoined(reason));
                break;
        }
    }

    /// <summary>
    /// Returns what to say when joining has failed. If the host was never reached, a wrong code is more likely than a lost connection. For other reasons, the
    /// usual title and message are put into one text, as the panel has a title already.
    /// </summary>
    string WhyNotJoined(NetDisconnectReason reason)
    {
        NetManager.GetNetPopupStrings(reason, out var title, out var message);
        return reason == NetDisconnectReason.ConnectionLost || message.Length == 0 ? popupTextFailedToJoin.message
            : GUIUtils.GetTermTranslation(whyNotJoinedText, GUIUtils.GetTermTranslation(title), GUIUtils.GetTermTranslation(message));
    }

    void TellWhy(NetDisconnectReason reason)
    {
        Client?.Disconnect();
        NetManager.GetNetPopupStrings(reason, out var title, out var message);
        ShowError(title, message);
    }

    /// <summary>Shows an error. The title and the message can be terms or plain texts.</summary>
    public void ShowError(string title, string message)
    {
        HideSearch();
        errorTransition?.Show();
        GUIUtils.SetTerm(errorTitleLabel, title);
        GUIUtils.SetTerm(errorMessageLabel, message);
        SoundManager.Instance?.PlayRandomSound(errorSounds, SoundGroup.UI);
        Go(State.Error);
    }

    // ---- back ----

    /// <summary>
    /// Leaves any match. If the screen began with the choice between hosting and joining, and the player was not hosting, goes back to that choice; otherwise
    /// closes the screen.
    /// </summary>
    public void ReturnToInitialState()
    {
        var wasHosting = Server is { IsHosting: true };
        Client?.Disconnect();
        Server?.Shutdown();
        if (wasHosting || m_discoverMode != DiscoverMode.Choose) Leave();
        else Go(State.Discovering);
    }

    public void CancelConnect()
    {
        if (m_stateMachine.State == State.Connecting) ReturnToInitialState();
    }

    public override bool OnBack()
    {
        switch (m_stateMachine.State)
        {
            case State.Discovering:
                return GUIScreenManager.PopScreen();
            case State.EnteringGameCode:
                Go(State.Discovering);
                return true;
            case State.Connecting:
                CancelConnect();
                return true;
            case State.Lobby:
                CancelChatter();
                Client?.Disconnect();
                Server?.Shutdown();
                Leave();
                return true;
            case State.ShowingHelp or State.Error:
                ReturnToInitialState();
                return true;
            default:
                return false;
        }
    }

    bool OnBackButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat)
    {
        if (direction != GUINavigationDir.Up) return false;
        if (m_stateMachine.State == State.Discovering && serverList is { ElementCount: > 0 })
            Select(serverList.GetElementAt<GUIElement_HubNetLobbyServer>(0)?.button);
        else if (m_stateMachine.State == State.ShowingHelp) Select(helpShowWebsiteButton);
        return true;
    }

    static void Select(GUIButton? button)
    {
        if (button is { Object.IsActive: true }) UiInput.Selected = button.Object;
    }

    // ---- the view ----

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        if (!GUIScreenManager.IsScreenInStack(Get<GUIScreen_Hub>()) || Mission.Instance is not { } mission) return false;
        currentTarget.Copy(initialTarget);
        currentTarget.pos = mission.StartPos;
        currentTarget.EaseToSettings(GUIScreen_Hub.Fit(cameraTargetSettings), cameraEaseType, TimeSinceOpen, MathF.Max(0.1f, cameraEaseDuration));
        return true;
    }
}
