using System.Text;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>What is sent, what comes of the answers, and how long they hold.</summary>
public sealed class OnlineClientTests : GameTest
{
    const string Address = "https://example.org/api";

    readonly List<HttpRequest> m_sent = [];
    readonly List<string> m_heard = [];
    HttpAnswer m_answer = new();

    static HttpAnswer Answer(string body, int status = 200, params (string, string)[] headers) =>
        new() { Status = status, Body = Encoding.UTF8.GetBytes(body), Headers = headers.ToDictionary(header => header.Item1, header => header.Item2) };

    OnlineClient Client()
    {
        OnlineClient.ChosenServer = Address;
        Platform.Network.Server = request =>
        {
            m_sent.Add(request);
            return m_answer;
        };
        return Make<OnlineClient>();
    }

    void Hear(OnlineClient.Result result, object? data, IReadOnlyDictionary<string, string>? headers) =>
        m_heard.Add($"{result} {(data is byte[] bytes ? bytes.Length : data)}".Trim());

    [Theory]
    [InlineData("""{"result":"hi"}""", 200, "", "OK hi")]
    [InlineData("""{"result":null}""", 200, "", "EmptyResponse")]
    [InlineData("{}", 200, "", "UnexpectedResponse")]
    [InlineData("[1]", 200, "", "EmptyResponse")]
    [InlineData("<html>", 200, "", "EmptyResponse")]
    [InlineData("", 404, "err_unknown", "NotFound")]
    [InlineData("", 404, "err_event_not_found", "EventNotFound")]
    [InlineData("", 402, "", "Unknown")]
    [InlineData("", 302, "", "Unknown")]
    [InlineData("", 401, "", "NotLoggedIn")]
    [InlineData("", 200, "user_update_app_login", "EmptyResponse")]
    public void Every_answer_ends_as_one_result(string body, int status, string reason, string expected)
    {
        var client = Client();
        m_answer = Answer(body, status, (OnlineClient.ResponseHeaderGameErrorCode, reason));
        client.Get("/a", Hear);
        Assert.Empty(m_heard);
        Frames(2);
        Assert.Equal([expected], m_heard);
    }

    [Fact]
    public void The_cookie_goes_to_the_games_server_alone()
    {
        var client = Client();
        m_answer = Answer("""{"result":1}""", 200, ("set-cookie", "a=b; Path=/api"));
        client.Get("/a", Hear);
        Frames(2);
        m_answer = Answer("", 500, ("set-cookie", "bad"));
        client.Get("/b", Hear);
        client.Get("https://example.com/c", Hear);
        Frames(2);
        client.Post("/d", new Dictionary<string, object?> { ["x"] = "ü" }, Hear);
        Frames(2);
        Assert.Equal([Address + "/a", Address + "/b", "https://example.com/c", Address + "/d"], m_sent.ConvertAll(request => request.Address));
        Assert.Equal(["", "a=b; Path=/api", "", "a=b; Path=/api"], m_sent.ConvertAll(request => request.Headers.GetValueOrDefault("cookie", "")));
        Assert.Equal("""{"x":"ü"}""", Encoding.UTF8.GetString(m_sent[3].Body!));
    }

    [Fact]
    public void Answers_hold_for_a_while_and_good_ones_stand_in_for_bad_ones()
    {
        var client = Client();
        client.cacheSettings = [new() { relativeUrlPath = "/news" }];
        void Ask(string url = "/news?lang=en")
        {
            m_heard.Clear();
            client.Get(url, Hear);
            Frames(2);
        }
        m_answer = Answer("""{"result":"old"}""");
        Ask();
        m_answer = Answer("""{"result":"new"}""");
        Ask();
        Assert.Equal((1, "OK old"), (m_sent.Count, m_heard[0]));
        Ask("/news?lang=de");
        Assert.Equal((2, "OK new"), (m_sent.Count, m_heard[0]));

        // After half a minute the server is asked again. It fails: the good answer still serves, and for a while nobody asks.
        Seconds(31);
        m_answer = Answer("", 500);
        Ask();
        Assert.Equal((3, "OK old"), (m_sent.Count, m_heard[0]));
        Ask();
        Assert.Equal((3, "OK old"), (m_sent.Count, m_heard[0]));
        Seconds(16);

        // Not so when the login is lost: that must be heard, each time.
        m_answer = Answer("", 401);
        Ask();
        Ask();
        Assert.Equal((5, "NotLoggedIn"), (m_sent.Count, m_heard[0]));

        // The same without waiting for it.
        m_answer = Answer("""{"result":"late"}""");
        Ask("/news?lang=fr");
        client.DebugCopyCacheToStaleCache();
        client.DebugForceCacheErrors();
        Ask("/news?lang=fr");
        Assert.Equal((6, "OK late"), (m_sent.Count, m_heard[0]));

        client.ClearCache();
        client.ClearStaleCache();
        m_answer = Answer("", 500);
        Ask();
        Assert.Equal("ServerError", m_heard[0]);
    }

    [Theory]
    [InlineData("https://example.org", "https://example.org/api")]
    [InlineData("https://example.org/game/api/", "https://example.org/game/api")]
    [InlineData("http://127.0.0.1:5180", "http://127.0.0.1:5180/api")]
    [InlineData("http://localhost:5180/api", "http://localhost:5180/api")]
    [InlineData("http://192.168.0.5:5180", "http://192.168.0.5:5180/api")]
    [InlineData("http://[fd00::1]:5180", "http://[fd00::1]:5180/api")]
    [InlineData("http://example.org/api", "")]
    [InlineData("http://192.168.0.5.example.org", "")]
    [InlineData("http://8.8.8.8", "")]
    [InlineData("http://172.32.0.1", "")]
    [InlineData("https://me:word@example.org", "")]
    [InlineData("ftp://192.168.0.5", "")]
    [InlineData("192.168.0.5:5180", "http://192.168.0.5:5180/api")]
    [InlineData("localhost:5180", "http://localhost:5180/api")]
    [InlineData("example.org", "https://example.org/api")]
    [InlineData("the one next door", "")]
    [InlineData("", "")]
    public void Only_a_secure_server_counts_or_one_in_the_own_house(string wish, string address)
    {
        var log = new List<string>();
        Log.Line += (_, line) => log.Add(line);
        OnlineClient.ChosenServer = wish;
        Assert.Equal(address, Make<OnlineClient>().ActiveServerAddress);
        Assert.Equal(wish.Length > 0 && address.Length == 0, log.Exists(line => line.Contains("without a server", StringComparison.Ordinal)));
    }

    [Fact]
    public void A_certificate_is_noted_only_if_it_belongs_to_the_host()
    {
        var client = Client();
        m_answer = new() { Status = 200, Certificate = new("CN=game.example.org", "0123456789", "abcdefghij") };
        client.Get("/a", Hear);
        Frames(2);
        Assert.Null(OnlineClient.ServerSecData);
        client.hostingDomain = "example.org";
        client.Get("/a", Hear);
        Frames(2);
        Assert.Equal("01234567-abcdefgh", OnlineClient.ServerSecData);
    }
}
