using System.Collections.Concurrent;
using System.Text;

namespace Vornhale.Game;

/// <summary>
/// Sends requests to the game's server. Callers get each answer in <see cref="OnFrame"/>, or at once if it is in the cache. A callback that needs another
/// request does not send it, but adds it to the online manager's queue. Without a server, the almanac answers what it can, and nothing leaves this computer.
/// </summary>
public sealed partial class OnlineClient : Singleton<OnlineClient>
{
    public delegate void OnRequestFinishedDelegate(Result result, object? data, IReadOnlyDictionary<string, string>? responseHeaders);

    sealed class Request
    {
        public required string relativeUrl;
        public required string postDataHash;
        public required float startTime;
        public required OnRequestFinishedDelegate onFinished;
        public string cookie = "";
        public Result result = Result.InProgress;
        public object? data;
        public Dictionary<string, string>? responseHeaders;
    }

    public const string ResponseHeaderErrorMessage = "x-status-reason";
    public const string ResponseHeaderGameErrorCode = "x-game-error-reason";
    public const string ResponseHeaderSaveToken = "x-game-save-token";

    const int LargestAnswer = 1024 * 1024;

    // Created in OnCreated. If they were created here, the template would have them too, and all its copies would share them.
    ConcurrentQueue<Request> m_answered = null!;
    CancellationTokenSource m_isOver = null!;
    string m_cookie = "";

    /// <summary>Identifies the server's certificate, for the login; null until one has been remembered.</summary>
    public static string? ServerSecData { get; private set; }

    protected override void OnCreated()
    {
        base.OnCreated();
        (m_answered, m_isOver) = (new(), new());
        FindServer();
    }

    protected override void OnStarted()
    {
        if (OnlineManager.Instance is not { } online) return;
        online.LoggedIn += ClearCache;
        online.LoggedOut += ClearCache;
    }

    protected override void OnDestroyed()
    {
        m_isOver.Cancel();
        base.OnDestroyed();
    }

    protected override void OnQuitting() => m_isOver.Cancel();

    public void Get(string relativeUrl, OnRequestFinishedDelegate onFinished) => Ask(relativeUrl, null, onFinished);

    public void Post(string relativeUrl, Dictionary<string, object?> table, OnRequestFinishedDelegate onFinished) =>
        Ask(relativeUrl, Encoding.UTF8.GetBytes(Json.Write(table)), onFinished);

    public void Post(string relativeUrl, byte[] bytes, OnRequestFinishedDelegate onFinished) => Ask(relativeUrl, bytes, onFinished);

    void Ask(string relativeUrl, byte[]? body, OnRequestFinishedDelegate onFinished)
    {
        var hash = body is { Length: > 0 } ? CalculateHashFletcher16(body).ToString() : "";
        if (AnswerFromCache(relativeUrl, hash, onFinished)) return;
        var request = new Request { relativeUrl = relativeUrl, postDataHash = hash, startTime = Time.RealNow, onFinished = onFinished };
        var isOurs = relativeUrl.StartsWith('/');
        if (isOurs && !HasServer)
        {
            AskAlmanac(request);
            return;
        }

        // The cookie is as good as a password: no other server gets it.
        var sent = new HttpRequest(isOurs ? serverAddress + relativeUrl : relativeUrl, body) { LargestAnswer = LargestAnswer };
        if (isOurs && m_cookie.Length > 0) sent.Headers["cookie"] = m_cookie;
        Runtime.Platform.Network.Send(sent, answer => Take(request, answer), m_isOver.Token);
    }

    /// <summary>Reads an answer. This runs on a network thread, as a long answer can take longer than a frame.</summary>
    void Take(Request request, HttpAnswer answer)
    {
        if (m_isOver.IsCancellationRequested) return;
        try { Read(request, answer); }
        catch (Exception e)
        {
            request.result = Result.GameCodeException;
            Log.Warning($"The answer to {request.relativeUrl} could not be used: {e.Message}");
        }
        m_answered.Enqueue(request);
    }

    void Read(Request request, HttpAnswer answer)
    {
        if (answer.Certificate is { } certificate) RememberCertificate(certificate);
        if (answer.Failure != HttpFailure.None || answer.Status is < 200 or > 299)
        {
            request.result = ParseResult(answer);
            return;
        }
        request.cookie = answer.Headers.GetValueOrDefault("set-cookie", "");
        if (answer.Headers.TryGetValue(ResponseHeaderSaveToken, out var token)) request.responseHeaders = new() { [ResponseHeaderSaveToken] = token };
        if (HttpContentType.ParseContentTypeHeader(answer.Headers.GetValueOrDefault("content-type")) == HttpContentType.ApplicationOctetStream)
        {
            (request.result, request.data) = (Result.OK, answer.Body);
            return;
        }
        (request.result, request.data) = ParseAnswer(Encoding.UTF8.GetString(answer.Body));
    }

    static (Result, object?) ParseAnswer(string text)
    {
        Dictionary<string, object?>? table = null;
        try { table = Json.Parse(text) as Dictionary<string, object?>; }
        catch (FormatException) { }
        if (table is null) return (Result.EmptyResponse, null);
        if (!table.TryGetValue("result", out var data)) return (Result.UnexpectedResponse, null);
        return (data is null ? Result.EmptyResponse : Result.OK, data);
    }

    protected override void OnFrame()
    {
        var now = Time.RealNow;
        AgeCache(now);
        while (m_answered.TryDequeue(out var request))
        {
            if (request.result == Result.OK && request.cookie.Length > 0) m_cookie = request.cookie;
            Remember(request);
            if (FindStale(request) is { } stale) request.onFinished(stale.result, stale.data, stale.responseHeaders);
            else request.onFinished(request.result, request.data, request.responseHeaders);
        }
    }

    /// <summary>Keeps the first eight digits of the certificate's number and of its hash, if it belongs to the host of the game's server.</summary>
    void RememberCertificate(ServerCertificate certificate)
    {
        if (hostingDomain.Length == 0 || !certificate.Subject.Contains(hostingDomain, StringComparison.OrdinalIgnoreCase)) return;
        static string First(string text) => text[..Math.Min(8, text.Length)];
        ServerSecData = $"{First(certificate.SerialNumber)}-{First(certificate.Hash)}";
    }

    /// <summary>Fletcher's checksum, calculated with signed 16-bit numbers. The cache uses it to tell requests apart that differ only in their body.</summary>
    public static short CalculateHashFletcher16(byte[] bytes)
    {
        short sum1 = 255, sum2 = 255;
        static short Fold(short sum) => (short)((sum & 0xff) + (sum >> 8));
        for (var start = 0; start < bytes.Length; start += 20)
        {
            for (var i = start; i < Math.Min(start + 20, bytes.Length); i++)
            {
                sum1 = (short)(sum1 + bytes[i]);
                sum2 = (short)(sum2 + sum1);
            }
            (sum1, sum2) = (Fold(sum1), Fold(sum2));
        }
        (sum1, sum2) = (Fold(sum1), Fold(sum2));
        return (short)((sum2 << 8) | (sum1 & 0xff));
    }
}
