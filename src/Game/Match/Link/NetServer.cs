namespace Vornhale.Game;

/// <summary>The host of a match.</summary>
public sealed class NetServer : Singleton<NetServer>
{
    ServerBlackboard m_serverBlackboard = null!;

    public ServerBlackboard ServerBlackboard => m_serverBlackboard;

    public NetState State => NetState.None;

    public bool IsHosting => State is NetState.Starting or NetState.Ready;

    public string GameCode => "";

    public NetCommType FirstCommType => NetCommType.None;

    public string ErrorMessage { get; set; } = "";

    protected override void OnCreated()
    {
        base.OnCreated();
        m_serverBlackboard = Object.Add<ServerBlackboard>();
    }

    public bool Init() => false;

    public void Shutdown() { }

    public void Send(NetMessageType messageType, NetMessageRecipient recipients, params object?[] args) { }

    public bool IsPlayerConnected(int playerUID) => m_serverBlackboard.GetPlayerConnectionState(playerUID) == BlackboardPlayer.ConnectionState.Connected;
}
