using System.Net;
using System.Net.NetworkInformation;
using System.Net.Sockets;
using System.Security.Cryptography.X509Certificates;
using System.Text.Json;
using System.Text.Json.Nodes;

namespace Vornhale.Server;

/// <summary>
/// The small server at which friends meet: it knows who they are, their best scores, and what is in the newspaper. Most of its answers are in the other files
/// of this class.
/// </summary>
sealed partial class GameServer : IAsyncDisposable
{
    const string Root = "/api";
    static readonly JsonDocumentOptions s_strict = new() { AllowDuplicateProperties = false };

    /// <summary>In bytes. Enough for a save game: up to 61 KB have been seen.</summary>
    const int LargestBody = 64 * 1024;

    /// <summary>A request that is being answered.</summary>
    sealed class Call
    {
        public required HttpContext context;
        public required byte[] body;
        public JsonObject table = [];

        /// <summary>Null as long as nobody is logged in.</summary>
        public Player? player;

        /// <summary>The household that the request comes from.</summary>
        public string Household => Today.Household(context.Connection.RemoteIpAddress);

        public string Query(string name) => context.Request.Query[name].ToString();

        /// <summary>A text from the body, cut to this length.</summary>
        public string Text(string name, int longest) =>
            table[name]?.GetValueKind() == JsonValueKind.String ? table[name]!.GetValue<string>().Cut(longest) : "";

        public int Number(string name) => table[name]?.GetValueKind() == JsonValueKind.Number
            ? (int)Math.Clamp(table[name]!.GetValue<double>(), int.MinValue, int.MaxValue) : 0;
    }

    /// <summary>Answers a request: returns what the game finds under "result", or bytes.</summary>
    delegate object Answer(Call call);

    readonly Options m_options;
    readonly DataFiles m_files;
    readonly Almanac m_almanac;
    readonly Today m_today = new();
    readonly WebApplication m_app;
    readonly Dictionary<string, Answer> m_answers;

    // Requests are answered one at a time, as friends are few, and no answer takes long.
    readonly Lock m_lock = new();

    public GameServer(Options options)
    {
        m_options = options;
        m_files = new DataFiles(options.data);
        m_almanac = new Almanac(m_files.Read, static () => DateTime.Now, static fault => Console.Error.WriteLine(fault), m_files.GetWriteTime);
        (m_players, m_scores, m_ratings) = (new(m_files, PlayersFile), new(m_files, ScoresFile), new(m_files, RatingsFile));

        // Takes the ids from the keys of the rows, as somebody may have written a row by hand.
        foreach (var (id, player) in m_players.Rows) player.Id = id;
        m_answers = new()
        {
            ["GET /serverstatus"] = static _ => new JsonObject { ["status"] = "ok" },
            ["POST /login"] = LogIn,
            ["POST /device/update"] = static _ => new JsonObject(),
            ["POST /profile/update"] = UpdateProfile,
            ["GET /news/combined"] = call => JsonNode.Parse(m_almanac.News(call.Query("lang"), call.player!.Id))!,
            ["GET /events/current"] = _ => JsonNode.Parse(m_almanac.Events())!,
            ["POST /support/submit"] = TakeLetter,
            ["POST /ratings/submit"] = TakeRating,
            ["GET /scores/predictrank"] = PredictRank,
            ["POST /scores/submit"] = TakeScore,
            ["POST /scores/list/friends"] = ListFriends,
            ["GET /scores/list/global"] = ListAll,
            ["POST /players/lookupid"] = LookUpIds,

            // Accounts with other services are not supported. Nobody can prove here that an account is theirs, so anybody could claim somebody else's, and take
            // over that player.
            ["POST /players/lookupacc"] = static _ => new JsonArray(),
            ["POST /linkaccount"] = static _ => throw new Refusal(503, "provider_unavailable"),
            ["POST /savegame/store"] = StoreSaveGame,
            ["GET /savegame/load"] = LoadSaveGame,
            ["GET /getUnixTime"] = static _ => JsonValue.Create(DateTimeOffset.UtcNow.ToUnixTimeSeconds()),
        };

        // The other builders read settings from files, and watch every folder below the one that the server was started in.
        var builder = WebApplication.CreateEmptyBuilder(new());
        builder.WebHost.UseKestrelCore().UseKestrelHttpsConfiguration().ConfigureKestrel(kestrel =>
        {
            kestrel.AddServerHeader = false;
            kestrel.Limits.MaxRequestBodySize = LargestBody;
            kestrel.Listen(options.address, options.port, listen =>
            {
                if (options.certificate is { } file) listen.UseHttps(ReadCertificate(file));
            });
        });
        m_app = builder.Build();
        m_app.Run(Serve);
    }

    static X509Certificate2 ReadCertificate(string file)
    {
        if (!File.ReadAllText(file).Contains("-----BEGIN", StringComparison.Ordinal)) return X509CertificateLoader.LoadPkcs12FromFile(file, null);
        using var certificate = X509Certificate2.CreateFromPemFile(file);

        // Puts the certificate into a PKCS #12 file in memory and reads it back, as some systems can only use a key that comes from such a file.
        return X509CertificateLoader.LoadPkcs12(certificate.Export(X509ContentType.Pkcs12), null);
    }

    public async Task Run()
    {
        await m_app.StartAsync();
        TellAddresses(new Uri(m_app.Urls.First()).Port);
        Console.WriteLine($"The newspaper, letters and scores are in {m_files.Folder}");
        if (m_options.faults) _ = Task.Run(EndWithInput);
        await m_app.WaitForShutdownAsync();
    }

    /// <summary>Prints how to join the server at each of its addresses. For an address that the game does not accept, prints what is missing.</summary>
    void TellAddresses(int port)
    {
        foreach (var address in Addresses)
        {
            var host = $"{(address.AddressFamily == AddressFamily.InterNetworkV6 ? $"[{address}]" : address)}:{port}";
            if (m_options.certificate is not null) Console.WriteLine($"To join, start the game with --server https://{host}");
            else if (OwnHouse.Contains(address)) Console.WriteLine($"To join, start the game with --server http://{host}");
            else Console.WriteLine($"{host} is not a home address: friends can use it once the server has a certificate, see --help");
        }
        if (m_options.certificate is not null)
            Console.WriteLine("Use the name in the certificate instead of the number. Your friends' computers have to trust the certificate");
    }

    /// <summary>Addresses at which games can reach the server. Unless it was started with --address, only games on this computer can.</summary>
    IEnumerable<IPAddress> Addresses => !m_options.address.Equals(IPAddress.Any) ? [m_options.address]
        : from card in NetworkInterface.GetAllNetworkInterfaces()
          where card is { OperationalStatus: OperationalStatus.Up, NetworkInterfaceType: not NetworkInterfaceType.Loopback }
          from entry in card.GetIPProperties().UnicastAddresses
          where entry.Address.AddressFamily == AddressFamily.InterNetwork
          select entry.Address;

    async Task EndWithInput()
    {
        while (await Console.In.ReadLineAsync() is not null) { }
        await m_app.StopAsync();
    }

    public ValueTask DisposeAsync()
    {
        m_files.Dispose();
        return m_app.DisposeAsync();
    }

    async Task Serve(HttpContext context)
    {
        var (request, response) = (context.Request, context.Response);
        try
        {
            // The game sends no such header. If there is one, a page in somebody's browser is asking, and has no business here.
            if (request.Headers.Origin.Count > 0) throw new Refusal(403, "err_illegal_operation");
            var path = request.Path.Value ?? "";
            if (!path.StartsWith(Root + "/", StringComparison.Ordinal)) throw new Refusal(404, "");
            path = path[Root.Length..];
            using var content = new MemoryStream();

            // This exception means that the game has hung up, not that the disk has failed.
            try { await request.Body.CopyToAsync(content); }
            catch (IOException e) when (e is not BadHttpRequestException) { return; }
            var body = content.ToArray();
            if (m_options.faults && await Misbehave(context, path, body)) return;

            var known = m_answers.GetValueOrDefault($"{request.Method} {path}") ?? throw new Refusal(404, "");
            var call = new Call { context = context, body = body };
            object answer;
            lock (m_lock)
            {
                FindPlayer(call);
                if (call.player is null && path is not ("/serverstatus" or "/login")) throw Refusal.NotLoggedIn;
                if (body.Length > 0 && path != "/savegame/store") call.table = JsonNode.Parse(body, null, s_strict) as JsonObject ?? throw Refusal.Wrong;
                answer = known(call);
            }
            if (answer is byte[] bytes)
            {
                response.ContentType = "application/octet-stream";
                await response.Body.WriteAsync(bytes);
            }
            else
            {
                response.ContentType = "application/json";
                await response.WriteAsync(new JsonObject { ["result"] = (JsonNode)answer }.ToJsonString());
            }
        }
        catch (Exception e) when (!response.HasStarted && !context.RequestAborted.IsCancellationRequested)
        {
            // Gives a reason where there is one. Without it, the game might leave the server alone for a minute, even if only this request was wrong.
            var refusal = e as Refusal ?? (e is JsonException or InvalidOperationException ? Refusal.Wrong
                : e is BadHttpRequestException bad ? new Refusal(bad.StatusCode, Refusal.Wrong.Message) : null);
            if (refusal is null) Console.Error.WriteLine(Disk.IsFault(e) ? $"Nothing can be saved: {e.Message}" : e);
            response.StatusCode = refusal?.Status ?? 500;
            response.Headers["x-game-error-reason"] = refusal?.Message ?? "err_internal";
        }
        catch (Exception e) when (e is IOException or OperationCanceledException or BadHttpRequestException)
        {
            // The game that asked has gone.
        }
    }
}
