/*
 * Exercises named links between a host and its clients, HTTP requests and datagrams, partly over
 * real sockets on this computer and partly over the in-memory network of the headless platform.
 * Links move only when polled, so the tests drive both ends through PollUntil and compare what the
 * host's handlers wrote into a shared log. To use real sockets, a test first restarts the runtime
 * with a platform whose network is replaced; the host must be started after that.
 */
using System.Net;
using System.Net.Sockets;
using System.Text;

namespace Vornhale.Engine.Tests;

public sealed class NetworkTests : EngineTest
{
    /// <summary>
    /// What the host's events reported, in order of arrival. Packets are noted by length alone, so
    /// tests send different sizes to tell them apart.
    /// </summary>
    readonly List<string> m_heard = [];

    // Guests who never read. If nothing held on to them, the garbage collector would close their connections.
    List<INetStream> m_silent = [];

    NetHost StartHost(int port)
    {
        // Start gives null when the port is taken; the handlers below would then fail at once.
        var host = NetHost.Start(port, "Ann")!;
        host.Joined += link => m_heard.Add($"{link.Name} joined");
        host.Left += link => m_heard.Add($"{link.Name} left");
        host.Received += (link, packet) => m_heard.Add($"{link.Name}: {packet.Length}");
        return host;
    }

    // Other games and other tests may run on this computer.
    static int FindFreePort()
    {
        // Port 0 lets the system choose. The listener has to be stopped before the number is of
        // use, and nothing reserves it afterwards.
        var listener = new TcpListener(IPAddress.Loopback, 0);
        listener.Start();
        var port = ((IPEndPoint)listener.LocalEndpoint).Port;
        listener.Stop();
        return port;
    }

    static void PollUntil(Func<bool> isDone, params Action[] polls)
    {
        // Gives up after 2000 rounds of at least about a millisecond each. The condition is asked
        // once more at the end, so it must stay true once it has become true.
        for (var i = 0; i < 2000 && !isDone(); i++)
        {
            foreach (var poll in polls) poll();
            Thread.Sleep(1);
        }
        Assert.True(isDone());
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Packets_arrive_whole_and_in_order_until_the_link_is_closed(bool isReal)
    {
        using var system = new SystemNetwork();
        if (isReal) Runtime.Start(new NetworkedPlatform(Platform, system));
        var port = FindFreePort();
        var host = StartHost(port);
        Assert.Null(NetHost.Start(port, "Second"));
        // Connecting returns a link at once, even where nobody listens; failure shows only later,
        // when polling ends IsConnecting.
        var client = NetLink.Connect("127.0.0.1", port, "Bob") ?? throw new InvalidOperationException();
        if (!isReal)
        {
            // Nobody is there; the neighbour is.
            PollUntil(() => !client.IsConnecting, client.Poll);
            // The line feed and the bell must vanish from the name, as the host is expected to
            // report plain "Bob".
            client = NetLink.Connect("192.168.0.2", port, "B\no\u0007b")!;
        }
        var answers = new List<int>();
        client.Received += packet => answers.Add(packet.Length);
        // The link is not open yet, so the packet is refused, not queued. Were it kept, "Bob: 1"
        // would appear twice in the log.
        Assert.False(client.Send([1]));
        PollUntil(() => client.IsOpen && m_heard.Count == 1, host.Poll, client.Poll);
        Assert.Equal("Ann", client.Name);

        client.Send([7]);
        // Far more than one read usually brings, yet it must be reported as a single packet of
        // 200000.
        client.Send(new byte[200_000]);
        host.SendToAll([1, 2, 3]);
        PollUntil(() => answers.Count == 1 && m_heard.Count == 3, host.Poll, client.Poll);

        client.Send(new byte[100_000]);
        // Closing right after a large send must not cut it off. The client is not polled any more,
        // so the rest has to leave without its help, and "left" comes after the last packet.
        client.Close();
        PollUntil(() => m_heard.Count == 5, host.Poll);
        Assert.Equal(["Bob joined", "Bob: 1", "Bob: 200000", "Bob: 100000", "Bob left"], m_heard);
        host.Stop();
    }

    [Fact]
    public void Silence_and_broken_packets_end_a_link()
    {
        var host = StartHost(5);
        var client = NetLink.Connect("192.168.0.2", 5, "Bob")!;
        var isClosed = false;
        client.Closed += () => isClosed = true;
        PollUntil(() => client.IsOpen && m_heard.Count == 1, host.Poll, client.Poll);
        // The host is not polled here, so the client hears nothing. It must bear 14 frames of 1,
        // and be closed once a frame of 2 brings the sum to 16.
        for (var i = 0; i < 14; i++) Runtime.Frame(1);
        client.Poll();
        Assert.False(isClosed);
        Runtime.Frame(2);
        client.Poll();
        Assert.True(isClosed);

        // A packet of no length, and a name that is a whole story.
        foreach (var bytes in (byte[][])[[0, 0, 0, 0], [200, 0, 0, 0, 0, .. Enumerable.Repeat((byte)'x', 199)]])
        {
            // On the wire a packet is a four-byte length, low byte first, and then its content. A
            // guest's first packet holds a 0 and its name, so the second case announces 200 bytes:
            // the 0 and 199 letters. One poll must be enough to close either stranger.
            var stranger = Platform.Network.Connect("192.168.0.2", 5)!;
            stranger.Write(bytes);
            host.Poll();
            Assert.Equal(NetStreamState.Closed, stranger.State);
        }
    }

    [Fact]
    public void Nobody_can_hold_up_a_host_or_fill_its_memory()
    {
        // Whoever sends without pause gets a part of each frame.
        var host = StartHost(5);
        var flood = Platform.Network.Connect("192.168.0.2", 5)!;
        // Length 2, then 0 and the name "x": this makes the stranger a guest, and the packets that
        // follow count as received.
        flood.Write([2, 0, 0, 0, 0, (byte)'x']);
        for (var i = 0; i < 20_000; i++) flood.Write([1, 0, 0, 0, 9]);
        host.Poll();
        // One poll may take only a part of what waits. The rest comes with later polls, up to
        // 20,001 entries: one for joining and 20,000 for packets.
        Assert.InRange(m_heard.Count, 50, 200);
        PollUntil(() => m_heard.Count == 20_001, host.Poll);

        // Whoever never reads is let go, and a farewell to several takes no longer than one.
        using var system = new SystemNetwork();
        Runtime.Start(new NetworkedPlatform(Platform, system));
        var port = FindFreePort();
        host = FillFourWhoNeverRead();
        // Each guest has been sent 100 times 200,000 bytes, 20 MB, without reading any. A single
        // poll has to drop all four.
        host.Poll();
        Assert.Equal(4, m_heard.Count(line => line == "x left"));
        host.Stop();
        host = FillFourWhoNeverRead();
        // No poll comes between filling and stopping, so Stop itself meets four blocked guests.
        // The lower bound shows that it gives them time, the upper one that the waits are not
        // added up.
        var start = Environment.TickCount64;
        host.Stop();
        Assert.InRange(Environment.TickCount64 - start, 400, 1500);

        NetHost FillFourWhoNeverRead()
        {
            // The log still holds entries of earlier guests, and the count of 4 below must mean
            // the new ones.
            m_heard.Clear();
            var host = StartHost(port);
            m_silent = [.. Enumerable.Range(0, 4).Select(_ => system.Connect("127.0.0.1", port)!)];
            PollUntil(() => m_silent.TrueForAll(stream => stream.State == NetStreamState.Open));
            foreach (var stream in m_silent) stream.Write([2, 0, 0, 0, 0, (byte)'x']);
            PollUntil(() => m_heard.Count == 4, host.Poll);
            for (var i = 0; i < 100; i++) host.SendToAll(new byte[200_000]);
            return host;
        }
    }

    [Fact]
    public async Task Requests_tell_status_headers_and_failures_apart()
    {
        // Nobody answers there: servers at home have to be reached without the system's proxy.
        HttpClient.DefaultProxy = new WebProxy("http://127.0.0.1:9");
        using var network = new SystemNetwork();
        var server = new TcpListener(IPAddress.Loopback, 0);
        server.Start();
        var address = $"http://127.0.0.1:{((IPEndPoint)server.LocalEndpoint).Port}/a";
        var asked = "";
        var serving = Task.Run(() =>
        {
            using var connection = server.AcceptTcpClient();
            // A request may arrive in pieces, so reading goes on until its body has come.
            var buffer = new byte[4096];
            while (!asked.EndsWith("body", StringComparison.Ordinal)) asked += Encoding.ASCII.GetString(buffer, 0, connection.GetStream().Read(buffer));
            connection.GetStream()
                .Write("HTTP/1.1 404 Not Found\r\nx-reason: gone\r\nSet-Cookie: a=b; Path=/\r\nContent-Length: 2\r\nConnection: close\r\n\r\nno"u8);
        });

        var request = new HttpRequest(address, "body"u8.ToArray());
        request.Headers["cookie"] = "own";
        var answer = await Ask(network, request);
        // A 404 is still an answer: Failure stays None and the status tells the rest.
        Assert.Equal(HttpFailure.None, answer.Failure);
        // The serving task writes asked, so it has to end before the text is examined.
        await serving;
        Assert.Contains("cookie: own", asked, StringComparison.OrdinalIgnoreCase);
        Assert.Equal((404, "gone", "a=b; Path=/", "no"),
            (answer.Status, answer.Headers["x-reason"], answer.Headers["set-cookie"], Encoding.ASCII.GetString(answer.Body)));

        // An answer without end is given up.
        serving = Task.Run(() =>
        {
            using var connection = server.AcceptTcpClient();
            connection.GetStream().Write("HTTP/1.1 200 OK\r\nConnection: close\r\n\r\n"u8);
            // Offers up to 100 MB. The client hangs up before the end, which makes a write here
            // throw; that is the expected way out.
            try { for (var i = 0; i < 100; i++) connection.GetStream().Write(new byte[1_000_000]); }
            catch (IOException) { }
        });
        Assert.NotEqual(HttpFailure.None, (await Ask(network, new HttpRequest(address))).Failure);
        await serving;
        server.Stop();

        // With the listener stopped the connection is refused. An address that is not HTTP at all
        // counts as Other instead.
        Assert.Equal(HttpFailure.CouldNotConnect, (await Ask(network, new HttpRequest(address))).Failure);
        Assert.Equal(HttpFailure.Other, (await Ask(network, new HttpRequest("file:///etc/hosts"))).Failure);
    }

    static Task<HttpAnswer> Ask(SystemNetwork network, HttpRequest request)
    {
        // Turns the callback into a task. SetResult throws on a second call, so an answer may be
        // given only once.
        var answer = new TaskCompletionSource<HttpAnswer>();
        network.Send(request, answer.SetResult);
        return answer.Task;
    }

    [Fact]
    public void Datagrams_reach_two_games_on_one_port()
    {
        using var network = new SystemNetwork();
        var port = FindFreePort();
        // Both games must be able to open the same port; the sender takes any free one through
        // port 0.
        IDatagrams first = network.OpenDatagrams(port)!, second = network.OpenDatagrams(port)!, sender = network.OpenDatagrams(0)!;
        Assert.True(sender.Send([1, 2], IPAddress.Loopback, port));
        byte[]? bytes = null;
        // Either socket may get the datagram. It is kept in bytes because PollUntil asks again
        // after success, when nothing is left to receive.
        PollUntil(() => (bytes ??= first.Receive(out _) ?? second.Receive(out _)) is not null);
        Assert.Equal([1, 2], bytes!);
        foreach (var socket in (IDatagrams[])[first, second, sender]) socket.Close();

        // A second address on the same in-memory network, so that a broadcast comes from someone
        // else and its sender can be checked.
        var neighbour = new MemoryNetwork("192.168.0.9", Platform.Network);
        var listener = Platform.Network.OpenDatagrams(5130)!;
        neighbour.OpenDatagrams(0)!.Send([5], IPAddress.Broadcast, 5130);
        Assert.Equal([5], listener.Receive(out var from)!);
        Assert.Equal(neighbour.Addresses[0], from);
        Assert.Null(listener.Receive(out _));
    }

    /// <summary>
    /// Passes everything but the network on to the headless platform, so that real sockets can be
    /// used without a real window.
    /// </summary>
    sealed class NetworkedPlatform(HeadlessPlatform rest, INetwork network) : IPlatform
    {
        public IWindow Window => rest;
        public IGraphics Graphics => rest;
        public IInputSource Input => rest;
        public ISystem System => rest;
        public INetwork Network => network;
    }
}
