namespace Vornhale.Game;

/// <summary>The host of a match: lets players join, does what they ask for, and knows how good each connection is.</summary>
public sealed partial class NetServer : Singleton<NetServer>
{
    /// <summary>Seconds between telling the players that the host is leaving, and disconnecting. This gives the message time to arrive.</summary>
    public const float DisconnectOnQuitDelay = 0.5f;
    public const float PingRequestPeriod = 2, PingUpdatePeriod = 1;

    /// <summary>A ping counts as medium, or as high, if it takes at least this many seconds there and back.</summary>
    public const float PingTimeMedium = 0.2f, PingTimeHigh = 0.5f;

    readonly List<NetServerImpl> m_impl = [];
    readonly NetMsgRouter m_netMsgRouter = new();
    ServerBlackboard m_serverBlackboard = null!;
    NetState m_internalState;
    NetServerImpl? m_msgImpl;
    float m_sendQuitMessageTime = float.MinValue, m_lastPingRequestTime, m_lastPingUpdateTime;
    bool m_hasShutdownImpl;
    string m_errorMessage = "";

    public ServerBlackboard ServerBlackboard => m_serverBlackboard;

    public NetState State => m_internalState;

    public bool IsHosting => m_internalState is NetState.Starting or NetState.Ready;

    public string GameCode => FirstText(static impl => impl.GameCode);

    public NetCommType FirstCommType => m_impl.Find(static impl => impl.IsInitComplete)?.CommType ?? NetCommType.None;

    public string ErrorMessage
    {
        get => m_errorMessage.Length > 0 ? m_errorMessage : FirstText(static impl => impl.ErrorMessage);
        set => m_errorMessage = value;
    }

    string FirstText(Func<NetServerImpl, string> text) => m_impl.Select(text).FirstOrDefault(static found => found.Length > 0) ?? "";

    protected override void OnCreated()
    {
        base.OnCreated();
        m_serverBlackboard = Object.Add<ServerBlackboard>();
        m_netMsgRouter.InitNetMsgHandlers(this);
        m_netMsgRouter.Filter = IsAllowed;
    }

    protected override void OnQuitting()
    {
        Shutdown();
        InternalCleanUp();
    }

    // ---- coming and going ----

    /// <summary>Hosts a match, and joins it. Returns false if that has failed; <see cref="ErrorMessage"/> says why.</summary>
    public bool Init() => Init<NetServerImpl_WiFi>();

    /// <summary>Hosts a match over this kind of connection.</summary>
    public bool Init<T>() where T : NetServerImpl, new()
    {
        m_errorMessage = "";
        if (m_internalState != NetState.None)
        {
            m_errorMessage = "Expected internal state to be None";
            return false;
        }
        if (m_impl.Count > 0)
        {
            m_errorMessage = "Expected to have no existing impl";
            return false;
        }
        if (!InitImplementation<T>()) return false;
        m_serverBlackboard.Reset();
        m_internalState = NetState.Starting;
        m_lastPingRequestTime = m_lastPingUpdateTime = 0;
        NetClient.Instance?.Connect(GameCode, NetCommType.None);
        return true;
    }

    bool InitImplementation<T>() where T : NetServerImpl, new()
    {
        var impl = new SceneObject(typeof(T).Name, Object).Add<T>();
        if (!impl.Init())
        {
            m_errorMessage = impl.ErrorMessage.Length > 0 ? impl.ErrorMessage : "Init failed for impl";
            impl.Object.Destroy();
            return false;
        }
        m_impl.Add(impl);
        InitCallbacks(impl);
        return true;
    }

    void InitCallbacks(NetServerImpl impl)
    {
        impl.DataRecieved += OnDataReceived;
        impl.PlayerDisconnected += OnPlayerDisconnected;
    }

    void ResetCallbacks(NetServerImpl impl)
    {
        impl.DataRecieved -= OnDataReceived;
        impl.PlayerDisconnected -= OnPlayerDisconnected;
    }

    public void Shutdown()
    {
        if (m_internalState is NetState.None or NetState.Stopping) return;
        if (m_internalState == NetState.Ready)
        {
            Send(NetMessageType.ServerQuitting, NetMessageRecipient.All);
            m_sendQuitMessageTime = Time.RealNow;
        }
        m_hasShutdownImpl = false;
        m_internalState = NetState.Stopping;
    }

    void InternalCleanUp()
    {
        foreach (var impl in m_impl)
        {
            ResetCallbacks(impl);
            impl.Object.Destroy();
        }
        m_impl.Clear();
        m_errorMessage = "";
    }

    protected override void OnFrame()
    {
        switch (m_internalState)
        {
            case NetState.Starting when m_impl.Count > 0 && m_impl.TrueForAll(static impl => impl.IsInitComplete):
                m_internalState = NetState.Ready;
                break;
            case NetState.Ready:
                UpdatePings(Time.RealNow);
                break;
            case NetState.Stopping:
                UpdateStopping();
                break;
        }
    }

    void UpdateStopping()
    {
        if (!m_hasShutdownImpl)
        {
            if (Time.RealNow - m_sendQuitMessageTime <= DisconnectOnQuitDelay) return;
            foreach (var impl in m_impl)
            {
                impl.Shutdown();
                ResetCallbacks(impl);
            }
            m_hasShutdownImpl = true;
        }
        if (!m_impl.TrueForAll(static impl => impl.IsShutdownComplete)) return;
        InternalCleanUp();
        m_internalState = NetState.None;
    }

    // ---- how good each connection is ----

    void UpdatePings(float now)
    {
        if (now >= m_lastPingRequestTime + PingRequestPeriod)
        {
            Send(NetMessageType.PingRequest, NetMessageRecipient.All, now);
            m_lastPingRequestTime = now;
        }
        if (now < m_lastPingUpdateTime + PingUpdatePeriod) return;
        foreach (var player in m_serverBlackboard.Players) m_serverBlackboard.SetPingState(player.uid, GradePing(player, now));
        m_lastPingUpdateTime = now;
    }

    static BlackboardPlayer.PingState GradePing(BlackboardPlayer player, float now)
    {
        if (!player.IsConnected || player.lastPingResponse == 0) return BlackboardPlayer.PingState.Low;
        var missed = (int)MathF.Floor((now - player.lastPingResponse - PingTimeMedium) / PingRequestPeriod);
        if (missed >= 2 || player.ping >= PingTimeHigh) return BlackboardPlayer.PingState.High;
        return missed < 1 && player.ping < PingTimeMedium ? BlackboardPlayer.PingState.Low : BlackboardPlayer.PingState.Medium;
    }

    // ---- messages ----

    /// <summary>Sends a message to everybody, to this device's own player last.</summary>
    public void Send(NetMessageType messageType, NetMessageRecipient recipients, params object?[] args)
    {
        if (m_impl.Count == 0) return;
        foreach (var impl in m_impl) impl.Send(messageType, recipients, args);
        NetClient.Instance?.Receive(messageType, args);
    }

    public bool IsPlayerConnected(int playerUID) => m_serverBlackboard.GetPlayerConnectionState(playerUID) == BlackboardPlayer.ConnectionState.Connected;

    /// <summary>Handles a message from this device's own player.</summary>
    public void ProcessLocalClientPacket(byte[] bytes) => NetUtils.RouteRawPacket(this, m_netMsgRouter, bytes);

    void OnDataReceived(NetServerImpl impl, byte[] bytes)
    {
        m_msgImpl = impl;
        try { NetUtils.RouteRawPacket(this, m_netMsgRouter, bytes); }
        finally { m_msgImpl = null; }
    }

    void OnPlayerDisconnected(int playerUID) => m_serverBlackboard.RemovePlayer(playerUID);

    /// <summary>
    /// Whether a message is allowed. Players can only speak for themselves: the first whole number of each message has to be the UID that came with the
    /// connection. 0 is also allowed, as new players send it until they know their own record. Players who have not been accepted yet can only ask to join.
    /// </summary>
    bool IsAllowed(NetMessageType messageType, object?[] args)
    {
        if (m_msgImpl?.Sender is not { } sender) return true;
        if (!sender.IsAccepted && messageType != NetMessageType.NegotiateConnection) return false;
        return Array.Find(args, static arg => arg is int) is int uid && (uid == BlackboardPlayer.INVALID_UID || uid == sender.UID);
    }
}
