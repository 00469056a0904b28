using System.Buffers.Binary;
using System.Net;
using System.Text;

namespace Vornhale.Engine;

/// <summary>
/// A connection that carries packets whole and in order. Each is sent as its length in four bytes, then that many bytes. Both sides begin by sending their
/// names. <see cref="Poll"/> must be called every frame, and raises all the events.
/// </summary>
public sealed class NetLink
{
    public const int LongestPacket = 256 * 1024;

    /// <summary>
    /// A name can have up to <see cref="LongestName"/> characters, as it is shown and must not fill the screen. The packet with it can have up to
    /// <see cref="LongestNamePacket"/> bytes.
    /// </summary>
    const int LongestName = 64, LongestNamePacket = 1 + LongestName * 3;

    // In bytes. A frame reads no more than "MostReadInOnePoll", even if the other side sends without pause. If more than "MostWaiting" is waiting to be sent,
    // the other side has evidently stopped reading, and the link ends.
    const int MostReadInOnePoll = 64 * 1024, MostWaiting = 8 * LongestPacket;

    // The number of packets is also limited: a tiny one is as much work as any other, and thousands of them fit into what is read.
    const int MostPacketsInOnePoll = 100;

    const double LongestSilence = 15, LongestFarewell = 0.5;

    // First byte of the packet with a side's name. The game's own packets come after it, and may begin with any byte.
    const byte NameId = 0;

    readonly INetStream m_stream;
    readonly byte[] m_ownName;
    byte[] m_in = new byte[4096], m_out = new byte[4096];
    int m_inCount, m_outCount;
    double m_lastHeard = Time.RealNowExact;
    bool m_hasSentName, m_isBehind, m_isOver;

    internal NetLink(INetStream stream, string ownName)
    {
        m_stream = stream;
        m_ownName = [NameId, .. Encoding.UTF8.GetBytes(ownName.Cut(LongestName))];
    }

    /// <summary>Starts to connect to a host; <see cref="Opened"/> or <see cref="Failed"/> tells how it went. Null if the text is not an address.</summary>
    public static NetLink? Connect(string address, int port, string ownName) =>
        Runtime.Platform.Network.Connect(address, port) is { } stream ? new NetLink(stream, ownName) : null;

    /// <summary>The other side's name, once the link is open.</summary>
    public string Name { get; private set; } = "";

    public IPAddress Address => m_stream.Address;

    /// <summary>True from the arrival of the other side's name until the link ends.</summary>
    public bool IsOpen { get; private set; }

    public bool IsConnecting => !IsOpen && !m_isOver;

    public event Action? Opened;

    /// <summary>Raised when the link could not be opened; the text says why.</summary>
    public event Action<string>? Failed;

    public event Action<byte[]>? Received;

    /// <summary>Raised when an open link ends, unless <see cref="Close()"/> has ended it.</summary>
    public event Action? Closed;

    /// <summary>
    /// Sends a packet. False if the link is not open, or if the other side does not read. In the latter case, the next <see cref="Poll"/> ends the link.
    /// </summary>
    public bool Send(ReadOnlySpan<byte> packet)
    {
        if (!IsOpen || m_isBehind) return false;
        Queue(packet);
        Flush();
        m_isBehind = m_outCount > MostWaiting;
        return !m_isBehind;
    }

    void Queue(ReadOnlySpan<byte> packet)
    {
        if (packet.Length is 0 or > LongestPacket) throw new ArgumentException($"A packet of {packet.Length} bytes cannot be sent.", nameof(packet));
        var end = m_outCount + 4 + packet.Length;
        if (end > m_out.Length) Array.Resize(ref m_out, Math.Max(end, m_out.Length * 2));
        BinaryPrimitives.WriteInt32LittleEndian(m_out.AsSpan(m_outCount), packet.Length);
        packet.CopyTo(m_out.AsSpan(m_outCount + 4));
        m_outCount = end;
    }

    void Flush()
    {
        while (m_outCount > 0)
        {
            var sent = m_stream.Write(m_out.AsSpan(0, m_outCount));
            if (sent <= 0) return;
            m_out.AsSpan(sent, m_outCount - sent).CopyTo(m_out);
            m_outCount -= sent;
        }
    }

    /// <summary>Sends what is still waiting, for half a second at most, and ends the link.</summary>
    public void Close() => Close([this]);

    /// <summary>Ends several links. Together they have half a second to send what is still waiting.</summary>
    internal static void Close(IReadOnlyList<NetLink> links)
    {
        var end = Environment.TickCount64 + (long)(LongestFarewell * 1000);
        // Each link gets a turn every time: if one side does not read, the others must still get their last packets.
        while (links.Count(link => !link.HasSentAll()) > 0 && Environment.TickCount64 < end) Thread.Sleep(1);
        foreach (var link in links)
        {
            link.m_isOver = true;
            link.IsOpen = false;
            link.m_stream.Close();
        }
    }

    /// <summary>Whether nothing is waiting to be sent any more, or nothing can be sent.</summary>
    bool HasSentAll()
    {
        if (!IsOpen) return true;
        Flush();
        return m_outCount == 0 || m_stream.State != NetStreamState.Open;
    }

    public void Poll()
    {
        if (m_isOver) return;
        var state = m_stream.State;
        if (state == NetStreamState.Open)
        {
            if (!m_hasSentName)
            {
                m_hasSentName = true;
                Queue(m_ownName);
            }
            Flush();
        }

        // After the connection has ended, reading goes on until nothing more comes, however many polls that takes.
        var isAllRead = true;
        var isWhole = state == NetStreamState.Connecting || Read(out isAllRead);
        if (m_isOver) return;
        if (!isWhole) End("The other side speaks another language.");
        else if (m_isBehind) End("The other side does not read.");
        else if (!isAllRead) return;
        else if (state == NetStreamState.Closed) End(m_stream.Fault);
        else if (Time.RealNowExact - m_lastHeard > LongestSilence) End("No answer.");
    }

    bool Read(out bool isAll)
    {
        isAll = false;
        var packetsLeft = MostPacketsInOnePoll;
        for (var left = MostReadInOnePoll; left > 0 && !m_isOver;)
        {
            // Packets left over from the last poll come first. Nothing new is read until they are done.
            if (!TakePackets(ref packetsLeft)) return false;
            if (packetsLeft == 0) return true;
            if (m_inCount == m_in.Length) Array.Resize(ref m_in, m_in.Length * 2);
            var count = m_stream.Read(m_in.AsSpan(m_inCount, Math.Min(left, m_in.Length - m_inCount)));
            isAll = count <= 0;
            if (isAll) return true;
            left -= count;
            m_inCount += count;
            m_lastHeard = Time.RealNowExact;
        }
        return true;
    }

    bool TakePackets(ref int packetsLeft)
    {
        var at = 0;
        while (m_inCount - at >= 4 && packetsLeft > 0 && !m_isOver)
        {
            var length = BinaryPrimitives.ReadInt32LittleEndian(m_in.AsSpan(at));
            if (length < 1 || length > (IsOpen ? LongestPacket : LongestNamePacket)) return false;
            if (m_inCount - at - 4 < length) break;
            var packet = m_in.AsSpan(at + 4, length).ToArray();
            at += 4 + length;
            packetsLeft--;
            if (IsOpen)
            {
                Tell(() => Received?.Invoke(packet));
                continue;
            }
            if (packet[0] != NameId) return false;
            var name = Encoding.UTF8.GetString(packet, 1, length - 1);
            if (name.Length > LongestName) return false;
            Name = string.Concat(name.Where(c => !char.IsControl(c) && c is not ('\u2028' or '\u2029')));
            IsOpen = true;
            Tell(Opened);
        }
        m_in.AsSpan(at, m_inCount - at).CopyTo(m_in);
        m_inCount -= at;
        return true;
    }

    void End(string reason)
    {
        var wasOpen = IsOpen;
        m_isOver = true;
        IsOpen = false;
        m_stream.Close();
        Tell(wasOpen ? Closed : () => Failed?.Invoke(reason));
    }

    static void Tell(Action? listeners)
    {
        try { listeners?.Invoke(); }
        catch (Exception e) { Log.Exception(e); }
    }
}
