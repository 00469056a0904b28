using System.Collections.Concurrent;
using System.Net.Sockets;
using System.Text;

namespace Vornhale.Game.Tests;

/// <summary>What the small server has taken it keeps, whatever happens to it, its disk or its files.</summary>
public sealed class ServerFilesTests : IDisposable
{
    readonly string m_folder = Directory.CreateTempSubdirectory("vornhale-server").FullName;
    ServerProcess m_server;

    public ServerFilesTests() => m_server = new ServerProcess(m_folder);

    void Restart()
    {
        m_server.Dispose();
        m_server = new ServerProcess(m_folder);
    }

    string Scores(string cookie, string mission = "ice") => m_server.Read($"/scores/list/global?lb_id={mission}", null, cookie);

    [Fact]
    public void Nobody_hears_taken_before_it_is_written()
    {
        var ann = m_server.LogIn("Ann");
        Assert.Equal(200, m_server.Score(ann, "ice", 100));

        // No file can be made where a folder is, so that it is as on a full disk.
        foreach (var table in (string[])["scores", "players"]) Directory.CreateDirectory(Path.Combine(m_folder, table + ".json.new"));
        for (var i = 0; i < 2; i++) Assert.Equal((500, ""), (m_server.Score(ann, "ice", 200), m_server.LogIn("Bob")));
        Assert.Contains("\"score\":100,", Scores(ann));

        // Those who are known still come in.
        ann = m_server.LogIn("Ann");
        foreach (var table in (string[])["scores", "players"]) Directory.Delete(Path.Combine(m_folder, table + ".json.new"));
        Assert.Equal((200, true), (m_server.Score(ann, "ice", 200), m_server.LogIn("Bob").Length > 0));
        Restart();
        Assert.Contains("\"score\":200,", Scores(m_server.LogIn("Ann")));
    }

    [Fact]
    public async Task Killed_while_six_write_it_has_all_that_it_confirmed()
    {
        for (var round = 0; round < 3; round++)
        {
            var confirmed = new ConcurrentDictionary<string, int>();
            var writers = Enumerable.Range(0, 6).Select(i => Task.Run(() =>
            {
                var name = $"{round}{i}";
                try
                {
                    var cookie = m_server.LogIn(name);
                    for (var score = 1; score < 100_000 && m_server.Score(cookie, "ice", score) == 200; score++) confirmed[name] = score;
                }
                catch (HttpRequestException) { }
            })).ToArray();
            for (var wait = 0; wait < 500 && confirmed.Count < 6; wait++) await Task.Delay(40);
            m_server.Kill();
            await Task.WhenAll(writers);
            Restart();
            Assert.Equal(6, confirmed.Count);
            foreach (var (name, score) in confirmed)
            {
                var own = m_server.Read("/login", $$"""{"dev_id":"the very own device of {{name}}"}""", "").Split("\"player_id\":\"")[1].Split('"')[0];
                var row = Scores(m_server.LogIn(name)).Split('{').Single(row => row.Contains(own, StringComparison.Ordinal));
                Assert.InRange(int.Parse(row.Split("\"score\":")[1].Split(',')[0]), score, score + 1);
            }
        }
    }

    [Theory]
    [InlineData("")]
    [InlineData("null")]
    [InlineData("""{ "x": """)]
    [InlineData("""{ "x": null }""")]
    [InlineData("""{ "x": { "Devices": null } }""")]
    public void A_damaged_table_is_kept_and_its_copy_goes_on(string text)
    {
        var ann = m_server.Invite("Ann", "", 5, "ice", 100);
        m_server.Kill();
        File.WriteAllText(Path.Combine(m_folder, "players.json"), text);
        Restart();
        Assert.Contains(ann, Scores(m_server.LogIn("Ann")));
        Assert.Equal(text, File.ReadAllText(Directory.GetFiles(m_folder, "players set aside*").Single()));
        Assert.Contains(ann, File.ReadAllText(Path.Combine(m_folder, "players.json")));
    }

    [Fact]
    public void What_another_program_holds_stops_nobody()
    {
        var ann = m_server.Invite("Ann", "", 5, "ice", 100);
        var paper = m_server.Read("/news/combined?lang=en", null, m_server.LogIn("Ann"));
        Assert.NotEmpty(paper);
        using (Hold("news.json")) Assert.Equal(paper, m_server.Read("/news/combined?lang=en", null, m_server.LogIn("Ann")));
        using (Hold("players.json")) Restart();
        Assert.Contains(ann, Scores(m_server.LogIn("Ann")));

        FileStream Hold(string name) => new(Path.Combine(m_folder, name), FileMode.Open, FileAccess.ReadWrite, FileShare.None);
    }

    [Fact]
    public void One_guest_cannot_take_the_room_of_all()
    {
        var (ann, thief) = (m_server.Invite("Ann", "", 5, "ice", 100), m_server.LogIn("thief"));
        var taken = Enumerable.Range(0, 210).Count(i => m_server.Score(thief, "invented " + i, 1) == 200);
        Assert.InRange(taken, 50, 150);
        Assert.Equal(200, m_server.Score(m_server.LogIn("Bob"), "ice", 5));

        // Ten thousand who came once and left nothing make room, those with a score stay.
        m_server.Kill();
        var players = new StringBuilder(File.ReadAllText(Path.Combine(m_folder, "players.json")).TrimEnd().TrimEnd('}'));
        for (var i = 0; i < 10_000; i++) players.Append($$""","p{{i}}":{"Id":"p{{i}}","Devices":["{{i}}"]}""");
        File.WriteAllText(Path.Combine(m_folder, "players.json"), players.Append('}').ToString());
        Restart();
        Assert.NotEmpty(m_server.LogIn("Cid"));
        Assert.Contains(ann, Scores(m_server.LogIn("Ann")));
    }

    [Fact]
    public void Odd_names_of_a_guest_cost_nobody_his_scores()
    {
        var (ann, guest) = (m_server.Invite("Ann", "", 5, "ice", 100), m_server.LogIn("guest"));
        foreach (var emoji in (string[])["😀", "🎿"]) Assert.Equal(200, m_server.Score(guest, new string('a', 63) + emoji, 1));
        Assert.Equal(400, m_server.StatusFor("/profile/update", """{"player_name":"Bob","player_avatar":"\ud83d"}""", m_server.LogIn("Ann")));
        for (var i = 0; i < 2; i++, Restart())
        {
            var scores = Scores(m_server.LogIn("Ann"));
            Assert.Contains(ann, scores);
            Assert.Contains("\"player_name\":\"Ann\"", scores);
        }
    }

    [Fact]
    public void Whoever_breaks_off_in_the_middle_of_his_letter_is_not_taken_for_a_full_disk()
    {
        for (var i = 0; i < 40; i++)
        {
            using var guest = new Socket(SocketType.Stream, ProtocolType.Tcp) { LingerState = new(true, 0) };
            guest.Connect("127.0.0.1", m_server.Port);
            guest.Send("POST /api/support/submit HTTP/1.1\r\nHost: x\r\nContent-Length: 9000\r\n\r\nDear"u8);
            Thread.Sleep(5);
        }
        Assert.NotEmpty(m_server.LogIn("Ann"));
        m_server.Kill();
        Assert.Empty(m_server.Complaints);
    }

    public void Dispose()
    {
        m_server.Dispose();
        Directory.Delete(m_folder, recursive: true);
    }
}
