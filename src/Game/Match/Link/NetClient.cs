namespace Vornhale.Game;

/// <summary>This device in a match, be it the host's own or another.</summary>
public sealed class NetClient : Singleton<NetClient>
{
    public enum State { None = 0, Connecting = 1, Negotiating = 2, WaitingForData = 3, Ready = 4, Quitting = 5, ShuttingDown = 6 }

    public SpeechBag? speechOnUserQuitting;

    public event Action<string, NetCommType>? Connecting;
    public event Action<NetDisconnectReason>? Disconnected;
    public event Action? Ready;
    public event Action<ClientBlackboard>? BlackboardUpdated;
    public event Action<BlackboardMessage>? BlackboardMessageReceived;

    ClientBlackboard m_clientBlackboard = null!;
    readonly List<string> m_unlockedMissions = [];

    public ClientBlackboard ClientBlackboard => m_clientBlackboard;

    public bool IsReadyToConnect => true;

    public bool IsConnected => false;

    public NetCommType CommType => NetCommType.None;

    public string GameCode => "";

    /// <summary>Those that somebody in the match has.</summary>
    public List<string> UnlockedMissions => m_unlockedMissions;

    public string ErrorMessage { get; set; } = "";

    protected override void OnCreated()
    {
        base.OnCreated();
        m_clientBlackboard = Object.Add<ClientBlackboard>();
    }

    public bool Connect(string address, NetCommType commType) => false;

    public bool Reconnect() => false;

    public void Disconnect() { }

    public bool Send(NetMessageType messageType, params object?[] args) => false;

    public void Receive(NetMessageType messageType, params object?[] args) { }

    public void DebugLoseConnection() { }
}
