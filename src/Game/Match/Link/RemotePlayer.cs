using System.Net;

namespace Vornhale.Game;

/// <summary>A player at the other end of a connection, as the host's transport knows them.</summary>
public sealed class RemotePlayer
{
    /// <summary>
    /// A player may send <see cref="MostAtOnce"/> messages at once, and <see cref="Pace"/> a second after that. Nobody who is only playing needs that many.
    /// </summary>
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

    /// <summary>The UID that came with the connection. Messages that arrive on it with anybody else's UID are dropped.</summary>
    public int UID { get; }

    public IPAddress Address => Link.Address;

    /// <summary>Whether the host has accepted this player, and they have not come back on another connection since.</summary>
    public bool IsAccepted { get; set; }

    /// <summary>Returns whether the player may ask to be accepted now, and counts the request. One a second is allowed.</summary>
    public bool MayAsk() => m_requests.Take();

    /// <summary>Queues a message, unless too many come: a player who floods the host must not keep the others waiting.</summary>
    public void Hear(byte[] message)
    {
        if (m_messages.Take()) m_packets.Add(message);
    }

    public void HandOn() => m_packets.Drain(m_handle);
}
