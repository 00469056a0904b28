namespace Vornhale.Engine;

/// <summary>Takes connections on a port. All events are raised inside <see cref="Poll"/>, which must be called every frame.</summary>
public sealed class NetHost
{
    /// <summary>Most connections at a time; others have to wait outside.</summary>
    const int MostLinks = 32;

    readonly INetListener m_listener;
    readonly string m_name;

    // Includes links whose other side has not sent its name yet.
    readonly List<NetLink> m_links = [];
    bool m_isStopped;

    NetHost(INetListener listener, string name) => (m_listener, m_name) = (listener, name);

    /// <summary>Null if the port cannot be opened.</summary>
    public static NetHost? Start(int port, string name) => Runtime.Platform.Network.Listen(port) is { } listener ? new NetHost(listener, name) : null;

    /// <summary>Raised when somebody has connected and sent their name.</summary>
    public event Action<NetLink>? Joined;

    public event Action<NetLink>? Left;

    public event Action<NetLink, byte[]>? Received;

    /// <summary>Sends one packet to everybody who has joined.</summary>
    public void SendToAll(ReadOnlySpan<byte> packet)
    {
        for (var i = 0; i < m_links.Count; i++) m_links[i].Send(packet);
    }

    public void Poll()
    {
        while (!m_isStopped && m_links.Count < MostLinks && m_listener.Accept() is { } stream) Add(new NetLink(stream, m_name));
        for (var i = 0; i < m_links.Count; i++)
        {
            var link = m_links[i];
            link.Poll();
            if (!link.IsOpen && !link.IsConnecting && m_links.Remove(link)) i--;
        }
    }

    void Add(NetLink link)
    {
        m_links.Add(link);
        link.Opened += () => Joined?.Invoke(link);
        link.Received += packet => Received?.Invoke(link, packet);
        link.Closed += () => Left?.Invoke(link);
    }

    public void Stop()
    {
        if (m_isStopped) return;
        m_isStopped = true;
        NetLink.Close(m_links);
        m_links.Clear();
        m_listener.Close();
    }
}
