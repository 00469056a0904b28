/*
 * Connects a player to a host through a NetLink that OnFrame polls. Received packets wait in
 * m_packetQueue until they are drained into HandOn; Send puts a packet id before each message.
 * However the link ends, Forget drops it and starts the wait that IsShutdownComplete checks.
 */
using System.Net;

namespace Vornhale.Game;

/// <summary>A connection to a host on the local network.</summary>
public sealed class NetClientImpl_WiFi : NetClientImpl
{
    /// <summary>Has no effect, as our links have no channels.</summary>
    public const int CHANNEL_ID = 1;

    public const float ShutdownWaitPeriod = 1;

    readonly NetUtils.PacketQueue m_packetQueue = new();
    readonly NetWriter m_packet = new();
    /// <summary>
    /// Made once, as passing HandOn itself would create a new delegate in each frame.
    /// </summary>
    readonly Action<byte[]> m_handOn;
    NetLink? m_link;
    string m_address = "", m_gameCode = "";
    float m_disconnectTime;
    NetDisconnectReason m_disconnectReason;

    public NetClientImpl_WiFi() => m_handOn = HandOn;

    /// <summary>
    /// With ShutdownWaitPeriod at 1, a link forgotten at 20.0 counts as shut down just after 21.0.
    /// </summary>
    public override bool IsShutdownComplete => m_link is null && Time.RealNow - m_disconnectTime > ShutdownWaitPeriod;

    public override string GameCode => m_gameCode;

    public override NetCommType CommType => NetCommType.WiFi;

    public override bool Connect(string address)
    {
        if (m_link is not null || address.Length == 0) return false;
        (m_address, m_disconnectReason) = (address, NetDisconnectReason.ConnectionLost);
        // Only IP addresses are accepted; a host name returns false.
        if (!IPAddress.TryParse(m_address, out var host)) return false;

        // The name of the link tells the host whose connection it is.
        if (NetLink.Connect(m_address, NetManager.TCP_PORT, NetManager.WritePlayerUID(NetManager.LocalPlayerUID)) is not { } link) return false;
        m_gameCode = NetUtilsWiFi.GenerateGameCode(host);
        m_packetQueue.Clear();
        m_link = link;
        link.Opened += TellConnected;
        link.Failed += OnFailed;
        link.Received += OnWiFiPacketReceived;
        link.Closed += OnClosed;
        return true;
    }

    void OnFailed(string error)
    {
        Forget();
        TellFailed(error);
    }

    void OnWiFiPacketReceived(byte[] packet)
    {
        // Removes the id byte, as the router expects only the message. Packets with another id are
        // dropped.
        if (packet[0] == NetUtilsWiFi.PACKETID_TO_CLIENT) m_packetQueue.Add(packet[1..]);
    }

    void OnClosed()
    {
        // The last messages still count: they tell why the host has gone.
        m_packetQueue.Drain(m_handOn);
        // Draining may have handled ServerQuitting, which makes NetClient call Disconnect. The
        // link is then already forgotten, and the ending must not be reported again.
        if (m_link is null) return;
        Forget();
        TellDisconnected(m_disconnectReason);
    }

    void Forget()
    {
        m_link = null;
        m_disconnectTime = Time.RealNow;
    }

    public override void Disconnect(NetDisconnectReason reason)
    {
        m_disconnectReason = reason;
        m_link?.Close();
        Forget();
        m_packetQueue.Clear();
    }

    public override bool Send(NetMessageType messageType, params object?[] args)
    {
        if (m_link is not { IsOpen: true } link) return false;
        m_packet.Clear();
        m_packet.Write(NetUtilsWiFi.PACKETID_TO_SERVER);
        m_packet.WriteMessage(messageType, args);
        return link.Send(m_packet.Written);
    }

    public override void DebugLoseConnection()
    {
        if (m_link is null) return;
        Disconnect(NetDisconnectReason.ConnectionLost);
        // Needed because Disconnect, unlike that of the local connection, does not raise the event
        // itself.
        TellDisconnected(m_disconnectReason);
    }

    protected override void OnFrame()
    {
        // Polls first, so that packets arriving now are handled in this same frame.
        m_link?.Poll();
        m_packetQueue.Drain(m_handOn);
    }

    protected override void OnDestroyed() => m_link?.Close();

    protected override void OnQuitting() => m_link?.Close();
}
