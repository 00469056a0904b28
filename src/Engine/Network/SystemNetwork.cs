using System.Collections.Concurrent;
using System.Net;
using System.Net.NetworkInformation;
using System.Net.Security;
using System.Net.Sockets;
using System.Security.Authentication;
using System.Security.Cryptography.X509Certificates;

namespace Vornhale.Engine;

/// <summary>The real network, using the sockets that every system has.</summary>
/// <remarks>
/// Up to four games on one computer can each have an address of their own, from 127.0.0.2 on. They can then use the same ports, see each other as separate
/// computers, and nobody else hears them.
/// </remarks>
public sealed class SystemNetwork : INetwork, IDisposable
{
    // On a Mac, no single address reaches all games on the computer. What is meant for everybody is therefore sent to each of them, and each listens on its own
    // address.
    static readonly bool s_isOneForAll = !OperatingSystem.IsMacOS();
    static readonly IPAddress s_allGamesHere = IPAddress.Parse("127.255.255.255");
    static readonly IPAddress[] s_world = [IPAddress.Broadcast],
        s_gamesHere = s_isOneForAll ? [s_allGamesHere] : [AddressOf(1), AddressOf(2), AddressOf(3), AddressOf(4)];

    // Certificates by host name. They are remembered, as a server shows its certificate only once for each connection, and connections are used again.
    readonly ConcurrentDictionary<string, (ServerCertificate? Certificate, bool IsTrusted)> m_certificates = new();

    // The system's proxy may not reach servers at home, so requests to them go without it.
    readonly Lazy<HttpClient> m_http, m_homeHttp;
    readonly IPAddress? m_onlyAddress;
    Task<IPAddress[]>? m_named;

    /// <param name="onlyAddress">One of this computer's own addresses, for a game that shares the computer with others.</param>
    public SystemNetwork(IPAddress? onlyAddress = null)
    {
        m_onlyAddress = onlyAddress;
        m_http = new Lazy<HttpClient>(() => MakeClient(usesProxy: true));
        m_homeHttp = new Lazy<HttpClient>(() => MakeClient(usesProxy: false));
    }

    /// <param name="game">Which of the games running on this computer, counting from 1.</param>
    public static IPAddress AddressOf(int game) => new([127, 0, 0, (byte)(game + 1)]);

    // ---- requests ----

    HttpClient MakeClient(bool usesProxy) => new(new SocketsHttpHandler
    {
        UseProxy = usesProxy,
        UseCookies = false,

        // A redirect would send the request on, to whatever address the answer names.
        AllowAutoRedirect = false,

        // A server that is there says so at once; the answer itself may take longer.
        ConnectTimeout = TimeSpan.FromSeconds(5),
        SslOptions = new SslClientAuthenticationOptions { RemoteCertificateValidationCallback = Check },
    })
    { Timeout = Timeout.InfiniteTimeSpan };

    bool Check(object sender, X509Certificate? certificate, X509Chain? chain, SslPolicyErrors errors)
    {
        var isTrusted = certificate is not null && errors == SslPolicyErrors.None;
        if (sender is SslStream stream)
            m_certificates[stream.TargetHostName] = (certificate is null ? null
                : new ServerCertificate(certificate.Subject, certificate.GetSerialNumberString(), certificate.GetCertHashString()), isTrusted);
        return isTrusted;
    }

    public void Send(HttpRequest request, Action<HttpAnswer> answered, CancellationToken cancel = default) =>
        Task.Run(async () =>
        {
            var answer = await Ask(request, cancel).ConfigureAwait(false);
            try { answered(answer); }
            catch (Exception e) { Log.Exception(e); }
        }, CancellationToken.None);

    async Task<HttpAnswer> Ask(HttpRequest request, CancellationToken cancel)
    {
        var host = "";
        using var limit = CancellationTokenSource.CreateLinkedTokenSource(cancel);
        limit.CancelAfter(request.TimeLimit);
        var hasAnswer = false;
        try
        {
            var address = new Uri(request.Address, UriKind.Absolute);
            if (address.Scheme != Uri.UriSchemeHttp && address.Scheme != Uri.UriSchemeHttps) throw new UriFormatException("Only http and https can be asked.");
            host = address.IdnHost;
            using var message = new HttpRequestMessage(request.Body is null ? HttpMethod.Get : HttpMethod.Post, address);
            if (request.Body is not null) message.Content = new ByteArrayContent(request.Body);
            foreach (var (name, value) in request.Headers)
                if (!message.Headers.TryAddWithoutValidation(name, value)) message.Content?.Headers.TryAddWithoutValidation(name, value);

            // Without https, the game only talks to servers at home.
            var http = address.Scheme == Uri.UriSchemeHttp || address.IsLoopback ? m_homeHttp : m_http;
            using var response = await http.Value.SendAsync(message, HttpCompletionOption.ResponseHeadersRead, limit.Token).ConfigureAwait(false);
            hasAnswer = true;
            await response.Content.LoadIntoBufferAsync(request.LargestAnswer, limit.Token).ConfigureAwait(false);
            var headers = new Dictionary<string, string>(StringComparer.OrdinalIgnoreCase);
            foreach (var (name, values) in response.Headers.Concat(response.Content.Headers)) headers[name] = string.Join(", ", values);
            return new HttpAnswer
            {
                Status = (int)response.StatusCode,
                Headers = headers,
                Body = await response.Content.ReadAsByteArrayAsync(limit.Token).ConfigureAwait(false),
                Certificate = address.Scheme == Uri.UriSchemeHttps ? m_certificates.GetValueOrDefault(host).Certificate : null,
            };
        }
        catch (Exception e)
        {
            // Whatever has gone wrong, the caller is waiting for an answer.
            return new HttpAnswer { Failure = Explain(e, host, hasAnswer, cancel.IsCancellationRequested) };
        }
    }

    HttpFailure Explain(Exception e, string host, bool hasAnswer, bool isCancelled)
    {
        if (isCancelled) return HttpFailure.Cancelled;
        if (e is OperationCanceledException) return HttpFailure.CouldNotConnect;
        if (e is not HttpRequestException request) return e is IOException ? hasAnswer ? HttpFailure.ReceiveFailed : HttpFailure.SendFailed : HttpFailure.Other;
        return request.HttpRequestError switch
        {
            HttpRequestError.NameResolutionError => HttpFailure.NameNotResolved,
            HttpRequestError.ConnectionError => HttpFailure.CouldNotConnect,
            HttpRequestError.ResponseEnded => HttpFailure.ConnectionClosed,
            HttpRequestError.SecureConnectionError =>
                e.InnerException is AuthenticationException && m_certificates.TryGetValue(host, out var seen) && !seen.IsTrusted ? HttpFailure.NotTrusted
                : HttpFailure.NotSecure,
            HttpRequestError.Unknown when e.InnerException is IOException => hasAnswer ? HttpFailure.ReceiveFailed : HttpFailure.SendFailed,
            _ => HttpFailure.Other,
        };
    }

    // ---- connections ----

    sealed class Stream : INetStream
    {
        readonly Socket m_socket;
        readonly Task? m_connecting;
        bool m_isClosed;

        public Stream(Socket socket, Task? connecting, IPAddress address)
        {
            (m_socket, m_connecting, Address) = (socket, connecting, address);
            socket.NoDelay = true;
            if (connecting is null) socket.Blocking = false;
        }

        public IPAddress Address { get; }

        public string Fault { get; private set; } = "The connection was closed.";

        public NetStreamState State
        {
            get
            {
                if (m_isClosed) return NetStreamState.Closed;
                if (m_connecting is null) return NetStreamState.Open;
                if (!m_connecting.IsCompleted) return NetStreamState.Connecting;
                if (m_connecting.IsFaulted)
                {
                    Fault = m_connecting.Exception!.InnerException!.Message;
                    m_isClosed = true;
                    return NetStreamState.Closed;
                }
                m_socket.Blocking = false;
                return NetStreamState.Open;
            }
        }

        public int Read(Span<byte> buffer)
        {
            if (State != NetStreamState.Open) return 0;
            var count = m_socket.Receive(buffer, SocketFlags.None, out var error);

            // No bytes and no fault is how the other side says goodbye.
            if (error == SocketError.Success && count == 0) m_isClosed = true;
            return Check(error) ? count : 0;
        }

        public int Write(ReadOnlySpan<byte> bytes)
        {
            if (State != NetStreamState.Open) return 0;
            var count = m_socket.Send(bytes, SocketFlags.None, out var error);
            return Check(error) ? count : 0;
        }

        bool Check(SocketError error)
        {
            if (error == SocketError.Success) return true;
            if (error is SocketError.WouldBlock or SocketError.IOPending or SocketError.NoBufferSpaceAvailable) return false;
            Fault = new SocketException((int)error).Message;
            m_isClosed = true;
            return false;
        }

        public void Close()
        {
            m_isClosed = true;
            m_socket.Dispose();
        }
    }

    sealed class Listener(Socket socket) : INetListener
    {
        public INetStream? Accept()
        {
            try
            {
                return socket.Poll(0, SelectMode.SelectRead) && socket.Accept() is { RemoteEndPoint: IPEndPoint from } accepted
                ? new Stream(accepted, null, from.Address) : null;
            }
            catch (SocketException) { return null; }
        }

        public void Close() => socket.Dispose();
    }

    public INetStream? Connect(string address, int port)
    {
        if (!IPAddress.TryParse(address, out var to)) return null;
        var socket = new Socket(to.AddressFamily, SocketType.Stream, ProtocolType.Tcp);
        if (m_onlyAddress is not null && to.AddressFamily == m_onlyAddress.AddressFamily) socket.Bind(new IPEndPoint(m_onlyAddress, 0));
        return new Stream(socket, socket.ConnectAsync(to, port), to);
    }

    public INetListener? Listen(int port)
    {
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Stream, ProtocolType.Tcp);
        try
        {
            socket.Bind(new IPEndPoint(m_onlyAddress ?? IPAddress.Any, port));
            socket.Listen();
            socket.Blocking = false;
            return new Listener(socket);
        }
        catch (SocketException e)
        {
            Log.Warning($"Port {port} cannot be opened: {e.Message}");
            socket.Dispose();
            return null;
        }
    }

    // ---- datagrams ----

    sealed class Datagrams(Socket socket, IPAddress[] everybody) : IDatagrams
    {
        readonly byte[] m_buffer = new byte[65536];

        public bool Send(ReadOnlySpan<byte> bytes, IPAddress to, int port)
        {
            if (!to.Equals(IPAddress.Broadcast)) return SendOne(bytes, to, port);
            var isSent = false;
            foreach (var one in everybody) isSent |= SendOne(bytes, one, port);
            return isSent;
        }

        bool SendOne(ReadOnlySpan<byte> bytes, IPAddress to, int port)
        {
            try { return socket.SendTo(bytes, SocketFlags.None, new IPEndPoint(to, port)) == bytes.Length; }
            catch (SocketException) { return false; }
        }

        public byte[]? Receive(out IPAddress sender)
        {
            sender = IPAddress.None;
            EndPoint from = new IPEndPoint(IPAddress.Any, 0);
            try
            {
                if (!socket.Poll(0, SelectMode.SelectRead)) return null;
                var count = socket.ReceiveFrom(m_buffer, ref from);
                sender = ((IPEndPoint)from).Address;
                return m_buffer[..count];
            }
            catch (SocketException) { return null; }
        }

        public void Close() => socket.Dispose();
    }

    public IDatagrams? OpenDatagrams(int port, IPAddress? through = null)
    {
        // A datagram that has been announced may be gone when it is read, for example because it was damaged. A blocking socket would then hold up the game.
        var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp) { EnableBroadcast = true, Blocking = false };
        try
        {
            if (port != 0) socket.SetSocketOption(SocketOptionLevel.Socket, SocketOptionName.ReuseAddress, true);

            // On Linux, a socket that listens on one address alone does not hear what is sent to everybody.
            var own = port == 0 ? through ?? m_onlyAddress : s_isOneForAll ? null : m_onlyAddress;
            socket.Bind(new IPEndPoint(own ?? IPAddress.Any, port));
            return new Datagrams(socket, m_onlyAddress is null ? s_world : s_gamesHere);
        }
        catch (SocketException e)
        {
            Log.Warning($"Port {port} cannot be opened: {e.Message}");
            socket.Dispose();
            return null;
        }
    }

    // ---- who we are ----

    public IReadOnlyList<NetworkCard> Cards
    {
        get
        {
            if (m_onlyAddress is not null) return [new NetworkCard(true, true, [(m_onlyAddress, s_allGamesHere)])];
            var cards = new List<NetworkCard>();
            try
            {
                foreach (var card in NetworkInterface.GetAllNetworkInterfaces())
                {
                    if (card.OperationalStatus is not (OperationalStatus.Up or OperationalStatus.Unknown) || !card.Supports(NetworkInterfaceComponent.IPv4))
                        continue;
                    var about = card.GetIPProperties();
                    cards.Add(new NetworkCard(HasGateway(about), card.GetPhysicalAddress().GetAddressBytes().Length > 0,
                        [.. about.UnicastAddresses.Where(entry => entry.Address.AddressFamily == AddressFamily.InterNetwork)
                        .Select(entry => (entry.Address, Neighbours(entry)))]));
                }
            }
            catch (NetworkInformationException e) { Log.Warning($"The network cards cannot be listed: {e.Message}"); }
            return cards;
        }
    }

    static bool HasGateway(IPInterfaceProperties about) =>
        about.GatewayAddresses.Any(gateway => gateway.Address.AddressFamily == AddressFamily.InterNetwork && !gateway.Address.Equals(IPAddress.Any));

    static IPAddress Neighbours(UnicastIPAddressInformation entry)
    {
        var (own, mask) = (entry.Address.GetAddressBytes(), entry.IPv4Mask.GetAddressBytes());
        for (var i = 0; i < own.Length; i++) own[i] |= (byte)~mask[i];
        return new IPAddress(own);
    }

    public IReadOnlyList<IPAddress> Addresses
    {
        get
        {
            if (m_onlyAddress is not null) return [m_onlyAddress];

            // Looked up in the background, as this can take seconds. It may also fail, as a computer need not even know its own name.
            m_named ??= Task.Run(() => Dns.GetHostAddresses(Dns.GetHostName(), AddressFamily.InterNetwork));
            return m_named.IsCompletedSuccessfully ? m_named.Result : [];
        }
    }

    public string NetworkName => "";

    public void Dispose()
    {
        foreach (var http in (Lazy<HttpClient>[])[m_http, m_homeHttp])
            if (http.IsValueCreated) http.Value.Dispose();
    }
}
