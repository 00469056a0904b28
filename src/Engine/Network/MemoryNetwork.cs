/*
 * Moves bytes, datagrams and requests through queues, so nothing arrives until the receiving side
 * asks for it. Devices built with a neighbour share one list, where connections and datagrams find
 * their targets by address. A connection is two pipes crossed between two streams: the caller gets
 * one, and the other waits at the listener until it is accepted. Requests skip the devices and go
 * to Server, when Deliver is called. Nothing is locked, so devices that share a list belong on one
 * thread.
 */
using System.Net;

namespace Vornhale.Engine;

/// <summary>A network that exists in this process only: a match, or a server's answers, can be tried without a real one.</summary>
public sealed class MemoryNetwork : INetwork
{
    sealed class Pipe
    {
        public readonly Queue<byte> bytes = new();
        public bool isClosed;
    }

    sealed class Stream(Pipe incoming, Pipe outgoing, IPAddress address) : INetStream
    {
        /// <summary>
        /// Open as soon as Connect returns, even before the listener has accepted. What is written
        /// until then waits in the pipe.
        /// </summary>
        public NetStreamState State => incoming.isClosed || outgoing.isClosed ? NetStreamState.Closed : NetStreamState.Open;

        public IPAddress Address => address;

        public string Fault => "The other side closed the connection.";

        public int Read(Span<byte> buffer)
        {
            // The closed flags are not checked, so bytes written before a close can still be read
            // after it. NetLink relies on this: it reads a closed stream until nothing more comes.
            var count = 0;
            while (count < buffer.Length && incoming.bytes.TryDequeue(out buffer[count])) count++;
            return count;
        }

        public int Write(ReadOnlySpan<byte> bytes)
        {
            if (State == NetStreamState.Closed) return 0;
            foreach (var b in bytes) outgoing.bytes.Enqueue(b);
            return bytes.Length;
        }

        public void Close() => incoming.isClosed = outgoing.isClosed = true;
    }

    /// <summary>
    /// Closed from the start, so a NetLink on it reads nothing in its first Poll and raises Failed
    /// with this Fault.
    /// </summary>
    sealed class Unreachable(IPAddress address) : INetStream
    {
        public NetStreamState State => NetStreamState.Closed;
        public IPAddress Address => address;
        public string Fault => "Nobody answers there.";
        public int Read(Span<byte> buffer) => 0;
        public int Write(ReadOnlySpan<byte> bytes) => 0;
        public void Close() { }
    }

    sealed class Listener(MemoryNetwork owner, int port) : INetListener
    {
        public readonly Queue<INetStream> waiting = new();

        public INetStream? Accept() => waiting.TryDequeue(out var stream) ? stream : null;

        public void Close() => owner.m_listeners.Remove(port);
    }

    sealed class Datagrams(MemoryNetwork owner, int port) : IDatagrams
    {
        readonly Queue<(byte[], IPAddress)> m_waiting = new();

        public bool Send(ReadOnlySpan<byte> bytes, IPAddress to, int toPort)
        {
            // The sender's own device is in the list too, so a broadcast also reaches its own
            // sockets on that port.
            foreach (var device in owner.m_devices)
                foreach (var socket in device.m_datagrams)
                    if (socket.Port == toPort && (to.Equals(IPAddress.Broadcast) || to.Equals(owner.m_everybody) || to.Equals(device.m_address)))
                        socket.m_waiting.Enqueue((bytes.ToArray(), owner.m_address));
            return true;
        }

        public int Port => port;

        public byte[]? Receive(out IPAddress sender)
        {
            (var bytes, sender) = m_waiting.TryDequeue(out var next) ? next : (null, IPAddress.None);
            return bytes;
        }

        public void Close() => owner.m_datagrams.Remove(this);
    }

    readonly IPAddress m_address, m_everybody;
    readonly List<MemoryNetwork> m_devices;
    readonly Dictionary<int, Listener> m_listeners = [];
    readonly List<Datagrams> m_datagrams = [];
    readonly Queue<Action> m_answers = new();
    IReadOnlyList<NetworkCard> m_cards;

    /// <param name="neighbour">Another device, whose network this one joins.</param>
    public MemoryNetwork(string address = "192.168.0.2", MemoryNetwork? neighbour = null)
    {
        m_address = IPAddress.Parse(address);
        m_everybody = new IPAddress([.. m_address.GetAddressBytes()[..3], 255]);
        m_cards = [new NetworkCard(true, true, [(m_address, m_everybody)])];
        // The same list object, not a copy, so devices that joined earlier also see this one.
        m_devices = neighbour?.m_devices ?? [];
        m_devices.Add(this);
    }

    /// <summary>Answers all requests; without it nobody does.</summary>
    public Func<HttpRequest, HttpAnswer>? Server { get; set; }

    /// <summary>If true, no card is up, and this computer has no address.</summary>
    public bool IsUnplugged { get; set; }

    public IReadOnlyList<NetworkCard> Cards { get => IsUnplugged ? [] : m_cards; set => m_cards = value; }

    public IReadOnlyList<IPAddress> Addresses => IsUnplugged ? [] : [m_address];

    public string NetworkName { get; set; } = "";

    /// <summary>
    /// The token and Server are looked at in Deliver, not here, so cancelling or setting Server
    /// after this call still counts.
    /// </summary>
    public void Send(HttpRequest request, Action<HttpAnswer> answered, CancellationToken cancel = default) =>
        m_answers.Enqueue(() => answered(cancel.IsCancellationRequested ? new HttpAnswer { Failure = HttpFailure.Cancelled }
            : Server?.Invoke(request) ?? new HttpAnswer { Failure = HttpFailure.CouldNotConnect }));

    /// <summary>Delivers the answers to all requests so far; the headless platform does so every frame.</summary>
    public void Deliver()
    {
        // The count is taken first, so a request sent from inside an answer waits for the next
        // call. With two queued and one added meanwhile, two run and one stays.
        for (var count = m_answers.Count; count > 0; count--) m_answers.Dequeue()();
    }

    public INetStream? Connect(string address, int port)
    {
        if (!IPAddress.TryParse(address, out var to)) return null;
        if (m_devices.Find(device => device.m_address.Equals(to)) is not { } host || !host.m_listeners.TryGetValue(port, out var listener))
            return new Unreachable(to);
        // The host reads from "there" and writes to "back"; the caller does the reverse.
        Pipe there = new(), back = new();
        listener.waiting.Enqueue(new Stream(there, back, m_address));
        return new Stream(back, there, to);
    }

    public INetListener? Listen(int port) => m_listeners.ContainsKey(port) ? null : m_listeners[port] = new Listener(this, port);

    public IDatagrams? OpenDatagrams(int port, IPAddress? through = null)
    {
        var socket = new Datagrams(this, port);
        m_datagrams.Add(socket);
        return socket;
    }
}
