namespace Vornhale.Game;

/// <summary>This device in a match with others. Never connected yet.</summary>
public sealed class NetClient : Singleton<NetClient>
{
    public event Action<ClientBlackboard>? BlackboardUpdated;

    public event Action<BlackboardMessage>? BlackboardMessageReceived;

    public event Action<NetDisconnectReason>? Disconnected;

    public ClientBlackboard ClientBlackboard { get; } = new();

    public NetCommType CommType => NetCommType.None;

    public bool IsConnected => false;

    public bool IsReadyToConnect => true;

    public List<string> UnlockedMissions { get; } = [];

    public void Disconnect() { }
}
