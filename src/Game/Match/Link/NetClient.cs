/*
 * Runs the player's side of a match as a state machine: None, Connecting, Negotiating,
 * WaitingForData, Ready, then Quitting or ShuttingDown and back to None. Connect queues a
 * connection type, and TryConnectNext builds the matching NetClientImpl, whose events, with the
 * host's messages, move the state on. OnFrame drives the timed steps and the cleanup. Packets
 * arrive through OnDataReceived or Receive, and m_netMsgRouter passes them to the Msg_ methods. A
 * new attempt can start only in None, after the old m_impl has been destroyed.
 */
namespace Vornhale.Game;

/// <summary>This device as a player in a match, whether it hosts that match or not.</summary>
public sealed class NetClient : Singleton<NetClient>
{
    public enum State { None = 0, Connecting = 1, Negotiating = 2, WaitingForData = 3, Ready = 4, Quitting = 5, ShuttingDown = 6 }

    /// <summary>Seconds between telling the host that the player is leaving, and disconnecting. This gives the message time to arrive.</summary>
    public const float QuitDisconnectDelay = 2;

    /// <summary>Seconds to wait for the host's answer before giving up.</summary>
    const float LongestNegotiation = 10;

    public SpeechBag? speechOnUserQuitting;

    public event Action<string, NetCommType>? Connecting;
    public event Action<NetDisconnectReason>? Disconnected;
    public event Action? Ready;
    public event Action<ClientBlackboard>? BlackboardUpdated;
    public event Action<BlackboardMessage>? BlackboardMessageReceived;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    readonly List<string> m_unlockedMissions = [];
    readonly NetMsgRouter m_netMsgRouter = new();
    /// <summary>
    /// Connection types still to be tried. While any are left, a failed attempt does not raise
    /// Disconnected, and the None state starts the next one.
    /// </summary>
    readonly Queue<NetCommType> m_implTypeQueue = new();
    ClientBlackboard m_clientBlackboard = null!;
    string m_address = "";
    NetCommType m_commType;
    /// <summary>
    /// Set from TryConnectNext until ShuttingDown is over, so it outlives the connection itself.
    /// </summary>
    NetClientImpl? m_impl;

    public ClientBlackboard ClientBlackboard => m_clientBlackboard;

    public bool IsReadyToConnect => m_stateMachine.State == State.None;

    public bool IsConnected => m_stateMachine.State == State.Ready;

    /// <summary>The connection type used by the current attempt to connect, or by the last one.</summary>
    public NetCommType CommType => m_commType;

    public string GameCode => m_impl?.GameCode ?? "";

    /// <summary>Missions that somebody in the match has unlocked.</summary>
    public List<string> UnlockedMissions => m_unlockedMissions;

    /// <summary>Why the last connection ended, or could not be made. For code that was not yet subscribed to <see cref="Disconnected"/> at that time.</summary>
    public NetDisconnectReason LastDisconnectReason { get; private set; }

    public string ErrorMessage { get; set; } = "";

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateEntered = OnStateEntered;
        m_stateMachine.StateExited = OnStateExited;
        m_stateMachine.StateUpdated = OnStateUpdated;
        m_stateMachine.SetState(State.None, false);
        m_clientBlackboard = Object.Add<ClientBlackboard>();
        m_netMsgRouter.InitNetMsgHandlers(this);
    }

    protected override void OnFrame()
    {
        m_stateMachine.UpdateState();

        // Keeps the game running while its window is minimised, or the others would lose this player.
        Runtime.StaysAwake = m_stateMachine.State is not (State.None or State.ShuttingDown);
    }

    /// <summary>Tells the host that the player is leaving on purpose. The host then keeps no seat for them, and ends their pause.</summary>
    protected override void OnQuitting()
    {
        // Sends at once instead of entering Quitting, whose delay needs further frames. In
        // Quitting the message has already gone out, and in None or ShuttingDown there is no
        // connection to use.
        if (m_stateMachine.State is not (State.None or State.Quitting or State.ShuttingDown)) Send(NetMessageType.UserQuitting, NetManager.LocalPlayerUID);
    }

    // ---- coming and going ----

    public bool Connect(string address, NetCommType commType)
    {
        if (!IsIdle()) return false;
        if (m_impl is not null)
        {
            ErrorMessage = "Expected m_impl to be null; programmer error";
            return false;
        }

        // This system cannot reach nearby devices without a network.
        if (commType is not (NetCommType.WiFi or NetCommType.None)) return false;
        // Reconnecting to the same address skips this. As m_address starts empty, a first Connect
        // with an empty address skips it too.
        if (address != m_address) m_clientBlackboard.MeetHost();
        (m_address, m_commType) = (address, commType);
        m_implTypeQueue.Clear();
        m_implTypeQueue.Enqueue(commType);
        return TryConnectNext();
    }

    /// <summary>
    /// Also sets ErrorMessage when the answer is no, so callers can simply return false.
    /// </summary>
    bool IsIdle()
    {
        if (m_stateMachine.State == State.None) return true;
        ErrorMessage = $"Expected State to be None (not {m_stateMachine.State}); programmer error";
        return false;
    }

    /// <summary>
    /// Address and type outlive a shutdown, so this works again as soon as the state is back to
    /// None; until then it returns false.
    /// </summary>
    public bool Reconnect() => Connect(m_address, m_commType);

    bool TryConnectNext()
    {
        // The state is checked first, so that a call at the wrong time does not use up an entry of
        // the queue.
        if (!IsIdle() || !m_implTypeQueue.TryDequeue(out var commType)) return false;
        m_impl = commType == NetCommType.WiFi ? Make<NetClientImpl_WiFi>() : Make<NetClientImpl_Local>();
        m_impl.ConnectSuccessful += OnConnectSuccessful;
        m_impl.ConnectFailed += OnConnectFailed;
        m_impl.DataRecieved += OnDataReceived;
        m_impl.Disconnected += DoDisconnect;
        // Must come after subscribing and before m_impl.Connect: the local connection raises
        // ConnectSuccessful inside that call, and OnConnectSuccessful acts only in Connecting.
        Go(State.Connecting);
        if (m_impl.Connect(m_address)) return true;
        // Goes through the normal shutdown, so that m_impl is destroyed. The caller thus gets
        // false, and subscribers get Disconnected as well if the queue is empty.
        DoDisconnect(NetDisconnectReason.ConnectionLost);
        return false;
    }

    T Make<T>() where T : NetClientImpl, new() => new SceneObject(typeof(T).Name, Object).Add<T>();

    void Go(State state) => m_stateMachine.SetState(state, false);

    /// <summary>Tells the host that the player is leaving, and then disconnects.</summary>
    public void Disconnect()
    {
        m_implTypeQueue.Clear();
        if (m_stateMachine.State is State.None or State.Quitting or State.ShuttingDown) return;
        // A host leaving its own match does not hear this speech.
        if (NetServer.Instance is not { IsHosting: true }) speechOnUserQuitting.OrNull()?.Speak(0);
        // Entering Quitting sends the message; OnStateUpdated disconnects once QuitDisconnectDelay
        // has passed.
        Go(State.Quitting);
    }

    /// <summary>
    /// Leads every ending, wanted or not, into ShuttingDown. The first reason wins, as later calls
    /// find that state and return.
    /// </summary>
    void DoDisconnect(NetDisconnectReason reason)
    {
        if (m_stateMachine.State is State.None or State.ShuttingDown) return;
        LastDisconnectReason = reason;
        // Must precede m_impl.Disconnect: the local connection answers that call by raising
        // Disconnected, which leads back here and has to be ignored.
        Go(State.ShuttingDown);
        m_impl?.Disconnect(reason);
        // Handlers run while the state is still ShuttingDown, so a Connect or Reconnect from
        // inside one returns false.
        if (m_implTypeQueue.Count == 0) Disconnected?.Invoke(reason);
    }

    /// <summary>For testing what happens when a connection breaks.</summary>
    public void DebugLoseConnection() => m_impl?.DebugLoseConnection();

    void OnConnectSuccessful()
    {
        if (m_stateMachine.State == State.Connecting) Go(State.Negotiating);
    }

    void OnConnectFailed(string error) => DoDisconnect(NetDisconnectReason.ConnectionLost);

    // ---- states ----

    void OnStateEntered(State state)
    {
        switch (state)
        {
            case State.Connecting:
                m_clientBlackboard.Reset();
                m_unlockedMissions.Clear();
                Connecting?.Invoke(m_address, m_commType);
                break;
            case State.Negotiating:
                // This kind of connection works, so no other has to be tried.
                m_implTypeQueue.Clear();
                Introduce();
                break;
            case State.WaitingForData:
                // Offers this player's unlocked missions as soon as the host has accepted. Without
                // a MissionManager there are none to offer.
                foreach (var mission in MissionManager.Instance?.multiplayerMissions ?? [])
                    if (mission.Unlocked) m_clientBlackboard.SetMissionUnlocked(mission);
                break;
            case State.Ready:
                m_clientBlackboard.SetPlayerOnlinePlayerId(OnlineManager.Instance?.LastPlayerId ?? "");
                Ready?.Invoke();
                break;
            case State.Quitting:
                Send(NetMessageType.UserQuitting, NetManager.LocalPlayerUID);
                break;
        }
    }

    void Introduce()
    {
        var about = new NetNegotiationData
        {
            PlayerName = SaveGameManager.LocalPlayerName, AvatarName = SaveGameManager.LocalPlayerAvatar?.Name ?? "", Secret = NetManager.LocalPlayerSecret
        };
        // The version goes first, followed by the connection's own text ("local" for the host's
        // own player, empty for WiFi), the player's number and the details as JSON. The host's
        // answer arrives in Msg_AcceptConnection or Msg_RejectConnection.
        Send(NetMessageType.NegotiateConnection, NetManager.PROTOCOL_VERSION, m_impl?.ProtocolUserData ?? "", NetManager.LocalPlayerUID,
            Json.Write(about.ToHashtable()));
    }

    void OnStateExited(State state, State nextState)
    {
        // Clears on leaving ShuttingDown, not on entering it, so that handlers of Disconnected can
        // still read the blackboard and the unlocked missions.
        if (state != State.ShuttingDown) return;
        m_clientBlackboard.Reset();
        m_unlockedMissions.Clear();
    }

    void OnStateUpdated(State state, float realTime, float gameTime)
    {
        switch (state)
        {
            case State.None when m_implTypeQueue.Count > 0:
                TryConnectNext();
                break;
            case State.Negotiating when realTime > LongestNegotiation:
                DoDisconnect(NetDisconnectReason.ConnectionLost);
                break;
            // Being accepted is not enough: the player counts as ready only when the blackboard
            // from the host contains them.
            case State.WaitingForData when m_clientBlackboard.FindPlayerByUID(NetManager.LocalPlayerUID) is not null:
                Go(State.Ready);
                break;
            case State.Quitting when realTime > QuitDisconnectDelay:
                DoDisconnect(NetDisconnectReason.UserInitiated);
                break;
            // True if m_impl is null or has finished. The local connection finishes at once, the
            // WiFi one only after its ShutdownWaitPeriod.
            case State.ShuttingDown when m_impl is not { IsShutdownComplete: false }:
                m_impl?.Object.Destroy();
                // Has to happen before None is entered, as Connect refuses to start while m_impl
                // is set.
                m_impl = null;
                Go(State.None);
                break;
        }
    }

    // ---- messages ----

    public bool Send(NetMessageType messageType, params object?[] args) => m_impl is { } impl && impl.Send(messageType, args);

    /// <summary>Handles a message from a host in the same process.</summary>
    public void Receive(NetMessageType messageType, params object?[] args) => m_netMsgRouter.Route(this, messageType, args);

    void OnDataReceived(byte[] bytes) => NetUtils.RouteRawPacket(this, m_netMsgRouter, bytes);

    [NetMsgHandler(NetMessageType.AcceptConnection)]
    void Msg_AcceptConnection(int uid)
    {
        // The number is compared because the host's messages reach everybody, so this may be the
        // answer to another player.
        if (uid == NetManager.LocalPlayerUID && m_stateMachine.State == State.Negotiating) Go(State.WaitingForData);
    }

    [NetMsgHandler(NetMessageType.RejectConnection)]
    void Msg_RejectConnection(int uid, NetRejectConnectionReason reason)
    {
        // Ignores refusals meant for others, and any that come when this player is not
        // negotiating.
        if (uid != NetManager.LocalPlayerUID || m_stateMachine.State != State.Negotiating) return;
        DoDisconnect(reason switch
        {
            NetRejectConnectionReason.VersionMismatch => NetDisconnectReason.ServerVersionMismatch,
            NetRejectConnectionReason.ServerFull => NetDisconnectReason.ServerFull,
            NetRejectConnectionReason.Kicked => NetDisconnectReason.ServerKicked,
            _ => NetDisconnectReason.ConnectionLost,
        });
    }

    /// <summary>
    /// During Quitting this ends the wait early, and the reason is then ServerShutdown instead of
    /// UserInitiated.
    /// </summary>
    [NetMsgHandler(NetMessageType.ServerQuitting)]
    void Msg_ServerQuitting() => DoDisconnect(NetDisconnectReason.ServerShutdown);

    [NetMsgHandler(NetMessageType.BlackboardUpdate)]
    void Msg_BlackboardUpdate(byte[] bytes)
    {
        m_clientBlackboard.Deserialise(new NetReader(bytes));
        // Raised before the messages are gone through, so that their handlers find the new
        // blackboard already announced.
        BlackboardUpdated?.Invoke(m_clientBlackboard);

        // Works on a copy, in case a handler changes the list.
        foreach (var message in m_clientBlackboard.GetLocalMessages().ToArray())
        {
            // Updates can repeat a message, so those already marked as read are passed over.
            if (message.isRead) continue;
            // Two players may unlock the same mission; it is listed once, but
            // BlackboardMessageReceived is raised for both messages.
            if (message.type == BlackboardMessageType.UnlockMission && !m_unlockedMissions.Contains(message.dataString))
                m_unlockedMissions.Add(message.dataString);
            BlackboardMessageReceived?.Invoke(message);
            m_clientBlackboard.SetMessageRead(message);
        }
    }

    /// <summary>
    /// Returns requestTime unchanged, so the clock of this device plays no part in the result.
    /// </summary>
    [NetMsgHandler(NetMessageType.PingRequest)]
    void Msg_PingRequest(float requestTime) => Send(NetMessageType.PingResponse, NetManager.LocalPlayerUID, requestTime);
}
