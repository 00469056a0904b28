using System.Buffers.Binary;

namespace Vornhale.Game;

/// <summary>Listens for hosts that announce themselves on the local network.</summary>
public sealed class NetDiscoveryImpl_WiFi : NetDiscoveryImpl
{
    /// <summary>A host that has been silent for this many seconds counts as gone.</summary>
    public const float DiscoveryTimeout = 10;

    /// <summary>Maximum number of packets read in one frame, so that somebody who floods the port does not hold up the game.</summary>
    const int MostPackets = 100;

    /// <summary>Maximum number of hosts in the list. Any others are ignored.</summary>
    const int MostServers = 50;

    IDatagrams? m_udpSocket;

    // ---- announcements ----

    /// <summary>"Here is a match, and this is who hosts it."</summary>
    public static byte[] WriteAdvert(string playerName, string avatarName) => Write(NetUtilsWiFi.PACKETID_ADVERTISE_SERVER, playerName, avatarName);

    /// <summary>"It is over."</summary>
    public static byte[] WriteShutdownNotice() => Write(NetUtilsWiFi.PACKETID_SHUTDOWN_SERVER);

    static byte[] Write(byte packetId, params string[] texts)
    {
        var writer = new NetWriter();
        writer.Write(0);
        writer.Write(packetId);
        writer.Write(NetUtilsWiFi.DISCOVERY_MAGIC_ID);
        foreach (var text in texts) writer.Write(text);
        var datagram = writer.ToArray();
        BinaryPrimitives.WriteInt32LittleEndian(datagram, datagram.Length - 4);
        return datagram;
    }

    // ---- listening ----

    public override bool Init()
    {
        m_servers.Clear();
        m_udpSocket = Runtime.Platform.Network.OpenDatagrams(NetManager.UDP_SEARCH_PORT);
        if (m_udpSocket is null) return false;
        WiFiUtils.AcquireMulticastLock();
        return true;
    }

    public override void Shutdown()
    {
        WiFiUtils.ReleaseMulticastLock();
        Close();
    }

    void Close()
    {
        m_udpSocket?.Close();
        m_udpSocket = null;
    }

    protected override void OnPaused(bool paused)
    {
        if (m_udpSocket is null) return;
        if (paused) WiFiUtils.ReleaseMulticastLock();
        else WiFiUtils.AcquireMulticastLock();
    }

    protected override void OnQuitting() => Close();

    protected override void OnDestroyed() => Close();

    protected override void OnFrame()
    {
        for (var left = MostPackets; left > 0 && m_udpSocket?.Receive(out var sender) is { } datagram; left--)
        {
            try { Hear(datagram, sender); }
            catch (FormatException)
            {
                // Anybody can send anything here, so what makes no sense is ignored.
            }
        }
        for (var i = 0; i < m_servers.Count; i++)
            if (Time.RealNow > m_servers[i].LastSeenTime + DiscoveryTimeout) Remove(m_servers[i--]);
    }

    void Hear(byte[] datagram, System.Net.IPAddress sender)
    {
        // Skips the length in front. Only connections need it: a datagram has a length of its own.
        if (datagram.Length < 4 + 5) return;
        var reader = new NetReader(datagram.AsMemory(4));
        var packetId = reader.ReadByte();
        if (reader.ReadInt() != NetUtilsWiFi.DISCOVERY_MAGIC_ID) return;
        var address = sender.ToString();
        var known = Find(address);
        switch (packetId)
        {
            case NetUtilsWiFi.PACKETID_SHUTDOWN_SERVER when known is not null:
                Remove(known);
                break;
            case NetUtilsWiFi.PACKETID_ADVERTISE_SERVER:
                var (name, avatar) = (reader.ReadString(), reader.ReadString());
                var server = known ?? new NetDiscoveryServer
                {
                    CommType = NetCommType.WiFi, Address = address,
                    GameCode = NetUtilsWiFi.GenerateGameCode(sender)
                };
                (server.ServerName, server.AvatarName, server.LastSeenTime) = (name, avatar, Time.RealNow);
                if (known is null && m_servers.Count < MostServers) Add(server);
                break;
        }
    }
}
