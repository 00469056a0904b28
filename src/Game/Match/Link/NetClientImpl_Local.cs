namespace Vornhale.Game;

/// <summary>The host's own connection to its match. There is no network in between, so everything arrives at once.</summary>
public sealed class NetClientImpl_Local : NetClientImpl
{
    readonly NetWriter m_message = new();
    bool m_isConnected;

    public override string ProtocolUserData => "local";

    public override bool IsShutdownComplete => !m_isConnected;

    public override string GameCode => NetServer.Instance?.GameCode ?? "";

    public override NetCommType CommType => NetCommType.None;

    public override bool Connect(string address)
    {
        m_isConnected = true;
        TellConnected();
        return true;
    }

    public override void Disconnect(NetDisconnectReason reason)
    {
        if (!m_isConnected) return;
        m_isConnected = false;
        TellDisconnected(reason);
    }

    public override bool Send(NetMessageType messageType, params object?[] args)
    {
        if (!m_isConnected) return false;
        m_message.Clear();
        m_message.WriteMessage(messageType, args);

        // A copy: answering may send the next message before this one has been read.
        NetServer.Instance?.ProcessLocalClientPacket(m_message.ToArray());
        return true;
    }

    public override void DebugLoseConnection() => Disconnect(NetDisconnectReason.ConnectionLost);
}
