using System.Net;

namespace Vornhale.Game;

/// <summary>Somebody at the other end of a connection, as the host's transport knows him.</summary>
public sealed class RemotePlayer
{
    /// <summary>Messages in a second, and how many may come at once. Nobody needs so many who only plays.</summary>
    const float Pace = 100, MostAtOnce = 300;

    readonly NetUtils.PacketQueue m_packets = new();
    readonly Action<byte[]> m_handle;
    readonly Allowance m_messages = new(MostAtOnce, Pace), m_requests = new(1, 1);

    public RemotePlayer(NetLink link, Action<RemotePlayer, byte[]> handle)
    {
        Link = link;
        UID = NetManager.ParsePlayerUID(link.Name);
        m_handle = bytes => handle(this, bytes);
    }

    public NetLink Link { get; }

    /// <summary>As his connection has told it. Whatever he says, he says as this one.</summary>
    public int UID { get; }

    public IPAddress Address => Link.Address;

    /// <summary>The host has taken him in, and he has not come back by another connection since.</summary>
    public bool IsAccepted { get; set; }

    /// <summary>Whether he may ask to be taken in: once a second.</summary>
    public bool MayAsk() => m_requests.Take();

    /// <summary>Hands on a message, unless too many come: whoever floods the host must not keep the others waiting.</summary>
    public void Hear(byte[] message)
    {
        if (m_messages.Take()) m_packets.Add(message);
    }

    public void HandOn() => m_packets.Drain(m_handle);
}
