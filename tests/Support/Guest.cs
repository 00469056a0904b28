using System.Buffers.Binary;
using System.Text;

namespace Vornhale.Support;

/// <summary>
/// A player without a game of their own: only messages go over the wire. The test decides what they do: join, score, answer late, fall silent, send rubbish.
/// </summary>
public sealed class Guest
{
    const byte NameId = 0, ToHost = 0xFA, ToPlayers = 0xFB;

    readonly INetStream m_stream;
    readonly List<byte> m_in = [];
    readonly List<(double Due, float RequestTime)> m_pings = [];
    bool m_hasSentName;

    /// <param name="network">The network of the guest's own computer, with a different address from the host's.</param>
    /// <param name="host">The host's address.</param>
    /// <param name="uid">The id that the guest claims to play under.</param>
    /// <param name="name">Name of the player.</param>
    public Guest(INetwork network, string host, int uid, string name = "Guest")
    {
        (UID, Name) = (uid, name);
        m_stream = network.Connect(host, NetManager.TCP_PORT) ?? throw new ArgumentException($"{host} is no address.", nameof(host));
        Match = new SceneObject("Copy of " + name).Add<ClientBlackboard>();
    }

    public int UID { get; }

    public string Name { get; }

    /// <summary>The secret by which a game proves who it is. Older games have none.</summary>
    public string Secret { get; init; } = "";

    /// <summary>The guest's copy of the match.</summary>
    public ClientBlackboard Match { get; }

    public BlackboardPlayer? Me => Match.FindPlayerByUID(UID);

    public bool IsAccepted { get; private set; }

    public NetRejectConnectionReason? Rejection { get; private set; }

    /// <summary>Whether the host has said that they are leaving.</summary>
    public bool HostHasQuit { get; private set; }

    public bool IsConnected => m_stream.State == NetStreamState.Open;

    /// <summary>All messages from the host, each listed once.</summary>
    public List<BlackboardMessage> Messages { get; } = [];

    public int Updates { get; private set; }

    /// <summary>Seconds until the guest answers a ping; null for no answer at all.</summary>
    public double? Delay { get; set; } = 0;

    /// <summary>Makes the guest fall silent without closing the connection.</summary>
    public bool IsSilent { get; set; }

    public void Join(byte version = NetManager.PROTOCOL_VERSION, string? about = null) =>
        Say(NetMessageType.NegotiateConnection, version, "", UID, about ?? Json.Write(new NetNegotiationData { PlayerName = Name, Secret = Secret }.ToHashtable()));

    public void SetState(BlackboardPlayer.State state) => Say(NetMessageType.SetPlayerState, UID, (byte)state);

    public void Say(NetMessageType messageType, params object?[] args)
    {
        var message = new NetWriter();
        message.WriteMessage(messageType, args);
        SendPacket(ToHost, message.Written);
    }

    void SendPacket(byte id, ReadOnlySpan<byte> payload)
    {
        var packet = new byte[5 + payload.Length];
        BinaryPrimitives.WriteInt32LittleEndian(packet, payload.Length + 1);
        packet[4] = id;
        payload.CopyTo(packet.AsSpan(5));
        SendRaw(packet);
    }

    public void SendRaw(ReadOnlySpan<byte> bytes)
    {
        Introduce();
        while (bytes.Length > 0 && m_stream.State == NetStreamState.Open && m_stream.Write(bytes) is > 0 and var sent) bytes = bytes[sent..];
    }

    void Introduce()
    {
        if (m_hasSentName || m_stream.State != NetStreamState.Open) return;
        m_hasSentName = true;
        SendPacket(NameId, Encoding.UTF8.GetBytes(UID.ToString()));
    }

    public void Leave()
    {
        Say(NetMessageType.UserQuitting, UID);
        HangUp();
    }

    public void HangUp() => m_stream.Close();

    /// <summary>Call this every frame.</summary>
    public void Poll()
    {
        if (IsSilent) return;
        Introduce();
        Span<byte> buffer = stackalloc byte[4096];
        while (m_stream.Read(buffer) is > 0 and var count) m_in.AddRange(buffer[..count]);
        while (m_in.Count >= 4 && BinaryPrimitives.ReadInt32LittleEndian(System.Runtime.InteropServices.CollectionsMarshal.AsSpan(m_in)) is var length
            && m_in.Count >= 4 + length)
        {
            var packet = m_in.GetRange(4, length).ToArray();
            m_in.RemoveRange(0, 4 + length);
            if (packet[0] == ToPlayers) Hear(new NetReader(packet.AsMemory(1)));
        }
        for (var i = 0; i < m_pings.Count; i++)
        {
            if (Time.RealNowExact < m_pings[i].Due) continue;
            Say(NetMessageType.PingResponse, UID, m_pings[i].RequestTime);
            m_pings.RemoveAt(i--);
        }
    }

    void Hear(NetReader message)
    {
        var type = (NetMessageType)message.ReadByte();
        var args = message.ReadArguments();
        switch (type)
        {
            case NetMessageType.AcceptConnection: IsAccepted |= (int)args[0]! == UID; break;
            case NetMessageType.RejectConnection when (int)args[0]! == UID && !IsAccepted: Rejection = (NetRejectConnectionReason)(byte)args[1]!; break;
            case NetMessageType.ServerQuitting: HostHasQuit = true; break;
            case NetMessageType.PingRequest when Delay is { } delay: m_pings.Add((Time.RealNowExact + delay, (float)args[0]!)); break;
            case NetMessageType.BlackboardUpdate: Read((byte[])args[0]!); break;
        }
    }

    void Read(byte[] match)
    {
        Updates++;
        Match.Deserialise(new NetReader(match));
        foreach (var message in Me?.messages ?? [])
        {
            if (message.isRead) continue;
            message.isRead = true;
            Messages.Add(message);
            Say(NetMessageType.MessageRead, UID, message.Id);
        }
    }
}
