/*
 * Plays the game against a real server process that keeps its data as files in a folder, and
 * checks logins, friends, scores, news, events and failures from the game's side. The constructor
 * starts the server; Open then builds the managers a game needs and begins to go online. Tasks
 * finish later than the call that queues them, so a test waits with Until for the login and with
 * Rest for the queue. To play another device or a restart, a test calls NextGame and then Open, or
 * kills the server and starts another on the same folder and port.
 */
using System.Security.Cryptography;
using System.Security.Cryptography.X509Certificates;
using System.Text;
using System.Text.RegularExpressions;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>The game and the small server, over a real connection.</summary>
public sealed class ServerTests : GameTest, IDisposable
{
    /// <summary>
    /// Outlives the server process, so a second server started on it finds what the first one
    /// wrote.
    /// </summary>
    readonly string m_folder = Directory.CreateTempSubdirectory("vornhale-server").FullName;
    readonly SystemNetwork m_network = new();
    ServerProcess m_server;

    public ServerTests()
    {
        m_server = new ServerProcess(m_folder);
        Platform.OtherNetwork = m_network;
    }

    /// <summary>
    /// Looked up afresh on each use, because Open makes new managers after NextGame and a kept
    /// reference would point into the game before.
    /// </summary>
    static OnlineManager Online => OnlineManager.Instance!;

    static LeaderboardGroup Scores => LeaderboardManager.Instance!.GetLeaderboardGroup("ice")!;

    /// <summary>
    /// The order matters: the address is chosen before the client exists, the mission begins before
    /// the group that takes Mission.Instance, and Init comes last, when save game, scores and items
    /// are in place. It returns without waiting for the login, so a test can still set names or
    /// scores.
    /// </summary>
    OnlineManager Open()
    {
        OnlineClient.ChosenServer = m_server.Address;
        Make<SaveGameManager>();
        Make<OnlineClient>();
        var online = Make<OnlineManager>();
        Make<LeaderboardManager>();
        Make<GameManager>();
        Make<ItemManager>().Load(false);
        TestMission.Begin("ice");
        SaveGameManager.CreateMission("ice", LeaderboardUnits.Point, LeaderboardSorting.Descending);
        LeaderboardManager.Instance!.AddLeaderboardGroup("ice", Mission.Instance!);
        online.Init();
        return online;
    }

    static void Rest() => Until(() => Online is { CurrentTask: null, QueuedTasks.Count: 0 });

    static OnlineClient.Result Ask(OnlineTask task)
    {
        Online.AddTask(task);
        Until(() => task.Status == OnlineTaskStatus.Finished);
        return task.LastResult;
    }

    /// <summary>
    /// The handler is attached just for the length of the LoadLeaderboard call, so the text holds
    /// what is reported before that call returns. Each entry ends in a space, and a null board adds
    /// nothing.
    /// </summary>
    static string FriendsScores()
    {
        var found = "";
        void Hear(ILeaderboard? board, ILeaderboardEntry? best, OnlineClient.Result result) =>
            board?.ForEach(entry => found += $"{entry.PlayerName} {entry.Score} ");
        Scores.FriendsLeaderboardLoaded += Hear;
        Scores.LoadLeaderboard(LeaderboardScope.Friends);
        Scores.FriendsLeaderboardLoaded -= Hear;
        return found;
    }

    /// <summary>
    /// One process plays both players in turn, and the data folder given to NextGame decides who it
    /// is. Ann's id and folder are noted before the change, since Online and Platform.DataPath then
    /// belong to Bob's game.
    /// </summary>
    [Fact]
    public void Two_players_see_each_other_and_what_there_is_to_beat()
    {
        Open();
        (Online.PlayerName, Online.PlayerAvatar) = ("Ann", "avatar_yeti");
        SaveGameManager.AddLeaderboardEntry("ice", SaveGameManager.GenerateLeaderboardEntry("", "Ann", 900, Difficulty.Hard, ""));
        var goal = Make<Challenge_PassThroughDoor>();
        (goal.rewardStars, goal.IsFinalised) = (3, true);
        Mission.Instance!.challenges.Add(goal);
        Make<MissionManager>().mainMissions.Add(Mission.Instance);
        Make<ChallengeManager>().CountStars();
        Until(() => Online.IsLoggedIn);
        Rest();
        var (ann, first) = (Online.LastPlayerId, Platform.DataPath);

        NextGame(first + "-bob");
        Open();
        Online.PlayerName = "Bob";
        SaveGameManager.AddFriend(ann, "Ann");
        Until(() => Online.IsLoggedIn);
        Rest();
        Assert.NotEqual(ann, Online.LastPlayerId);
        Assert.Equal(("Ann", "avatar_yeti", 3), (Online.FriendPlayers.Single().name, Online.FriendPlayers[0].avatar, Online.FriendPlayers[0].stars));
        Assert.Equal("Ann 900 ", FriendsScores());
        SaveGameManager.RemoveFriend(ann);
        Online.LookupFriends();
        Assert.Equal((0, ""), (Online.FriendPlayers.Count, FriendsScores()));

        // The same device is the same player again.
        NextGame(first);
        Directory.Delete(first + "-bob", recursive: true);
        Open();
        Until(() => Online.IsLoggedIn);
        Assert.Equal(ann, Online.LastPlayerId);
    }

    /// <summary>
    /// The port is kept because the running game goes on asking the address that Open gave it. Its
    /// first question after the restart ends as Aborted, since the new process doesn't know the old
    /// login; the test then just waits until the game has logged in again.
    /// </summary>
    [Fact]
    public void A_server_that_was_killed_is_missed_for_a_minute_at_most()
    {
        Open();
        Until(() => Online.IsLoggedIn);
        Rest();
        var port = m_server.Port;
        m_server.Kill();
        Assert.Equal(OnlineClient.Result.CouldNotConnect, Ask(new OnlineTask_LoadEvents()));
        m_server = new ServerProcess(m_folder, port);

        // It has forgotten who is there, but not who they are.
        var player = Online.LastPlayerId;
        Assert.Equal(OnlineClient.Result.Aborted, Ask(new OnlineTask_LoadEvents()));
        Until(() => Online.IsLoggedIn);
        Assert.Equal((player, OnlineClient.Result.OK), (Online.LastPlayerId, Ask(new OnlineTask_LoadEvents())));

        // Away from the start.
        m_server.Kill();
        NextGame();
        // Kill leaves m_server set, so Open can still take the dead server's address from it. The
        // login has to fail once before a server is started there again.
        Open();
        Until(() => Online.LastLoginError == OnlineClient.Result.CouldNotConnect);
        m_server = new ServerProcess(m_folder, port);
        Seconds(60);
        Until(() => Online.IsLoggedIn);
    }

    /// <summary>
    /// The server reports one open ride and is then killed, so each later Load depends on what the
    /// game stored. The age of that copy decides: at 0 and 23 hours the ride is open, at 25 it is
    /// not.
    /// </summary>
    [Fact]
    public void The_servers_rides_stay_open_for_a_day_while_it_is_away()
    {
        const string Stored = "events.dat";
        var missions = Make<MissionManager>();
        missions.eventMissions = [SceneObject.NewTemplate("moon").Add<TestMission>()];
        Open();
        Until(() => Online.IsLoggedIn);
        Rest();
        m_server.Misbehave("""{ "status": 200, "body": "{\"result\":[{\"id\":\"moon\",\"is_open\":true}]}" }""");
        Load();
        m_server.Kill();
        foreach (var (hours, rides) in (ReadOnlySpan<(int, int)>)[(0, 1), (23, 1), (25, 0)])
        {
            // As if the game had asked this many hours ago.
            var stored = Encoding.UTF8.GetString(DataFolder.Read(Stored)!);
            // The "s" format writes a time that matches the pattern again, so the next round can
            // replace it in turn.
            DataFolder.Write(Stored, Encoding.UTF8.GetBytes(Regex.Replace(stored, "20[0-9T:-]+", DateTime.UtcNow.AddHours(-hours).ToString("s"))));
            missions.Events.Clear();
            Load();
            Assert.Equal((hours, rides), (hours, missions.Events.Count(ride => ride.IsOpen)));
        }

        void Load()
        {
            missions.LoadEvents();
            Rest();
        }
    }

    /// <summary>
    /// The backup is copied before the score is made, so it lacks the 900. Three servers follow:
    /// one with the backup, one without the old files, and one without them under a game that is
    /// still running. Each time the game must return as the same player and hand its score in
    /// again.
    /// </summary>
    [Fact]
    public void Whoever_begins_the_server_anew_or_takes_a_backup_gets_the_scores_back()
    {
        Open();
        Until(() => Online.IsLoggedIn);
        Rest();
        var backup = Directory.GetFiles(m_folder, "*.json").ToDictionary(file => file, File.ReadAllBytes);
        var player = Online.LastPlayerId;
        SaveGameManager.AddLeaderboardEntry("ice", SaveGameManager.GenerateLeaderboardEntry("", "Bob", 900, Difficulty.Hard, ""));
        Seconds(1);
        Rest();
        foreach (var (isBackup, isGameOpen) in (ReadOnlySpan<(bool, bool)>)[(true, false), (false, false), (false, true)])
        {
            // Checks what the round before restored; the last round is checked after the loop.
            Assert.Contains("900", File.ReadAllText(Path.Combine(m_folder, "scores.json")));
            var port = m_server.Port;
            m_server.Kill();
            foreach (var file in Directory.GetFiles(m_folder, "*.json")) File.Delete(file);
            foreach (var (file, bytes) in isBackup ? backup : []) File.WriteAllBytes(file, bytes);
            m_server = new ServerProcess(m_folder, port);
            if (isGameOpen)
            {
                Ask(new OnlineTask_LoadEvents());
            }
            else
            {
                SaveGameManager.Save();
                NextGame(Platform.DataPath);
                Open();
            }
            Until(() => Online.IsLoggedIn);
            Assert.Equal(player, Online.LastPlayerId);
            Seconds(1);
            Rest();
        }
        Assert.Contains("900", File.ReadAllText(Path.Combine(m_folder, "scores.json")));
    }

    /// <summary>
    /// Titles are joined in list order, so each check covers order as well as content. The entry
    /// for player x is left out. The two without a date take the file's time: they stand before
    /// "old" while the file is new, and behind it once the file is set back.
    /// </summary>
    [Fact]
    public void What_its_owner_writes_is_read_half_a_minute_later()
    {
        Open();
        Until(() => Online.IsLoggedIn);
        Rest();
        string News()
        {
            Online.LoadNews(false);
            Rest();
            return string.Join(' ', Online.NewsItems.Select(item => item.Title));
        }
        File.WriteAllText(Path.Combine(m_folder, "news.json"), """[{ "news_id": "1", "posted_date": "2026-01-01", "title": "old" }]""");
        Assert.Equal("old", News());
        File.WriteAllText(Path.Combine(m_folder, "news.json"), $$"""
            [{ "news_id": "1", "posted_date": "2026-01-01", "title": "old" }, { "news_id": "2", "title": { "en": "new" } }, { "news_id": "3", "player_id": "{{Online.LastPlayerId}}", "title": "yours" }, { "news_id": "4", "player_id": "x", "title": "his" }]
            """);
        Assert.Equal("old", News());
        Seconds(30);
        Assert.Equal(("yours new old", true), (News(), Online.NewsItems[0].IsPersonal));

        // What bears no date is as old as its file.
        File.SetLastWriteTime(Path.Combine(m_folder, "news.json"), new DateTime(2025, 3, 4, 12, 0, 0));
        Seconds(30);
        Assert.Equal(("old yours new", "2025-03-04"), (News(), Online.NewsItems[1].PostedDate));

        File.WriteAllText(Path.Combine(m_folder, "config.json"), """{ "flags": ["ball"] }""");
        Assert.False(Online.GetConfigFlag("ball"));
        Online.TestLogin(0);
        Rest();
        Assert.True(Online.GetConfigFlag("ball"));
    }

    /// <summary>
    /// Each case spoils an answer and names the results that will do; a broken connection has
    /// three. Valid JSON of the wrong shape, such as 5 or [[]], ends as UnexpectedResponse. The
    /// same question must succeed 61 seconds later, so no fault may block the queue for good.
    /// </summary>
    [Theory]
    [InlineData("""{ "delay": 0.4 }""", "OK")]
    [InlineData("""{ "status": 200, "body": "{\"result\":[{\"news_id\":\"1\"}]}", "breaks": true }""", "ReceiveError", "ConnectionClosed", "SendError")]
    [InlineData("""{ "status": 200, "size": 100000000 }""", "OtherWebException")]
    [InlineData("""{ "status": 200, "body": "{\"result\":5}" }""", "UnexpectedResponse")]
    [InlineData("""{ "status": 200, "body": "{\"result\":[[]]}" }""", "UnexpectedResponse")]
    [InlineData("""{ "status": 503, "headers": { "x-game-error-reason": "err_maintenance" } }""", "Maintenance")]
    public void Whatever_the_server_does_ends_as_a_result(string fault, params string[] results)
    {
        Open();
        Until(() => Online.IsLoggedIn);
        Rest();
        m_server.Misbehave(fault);
        Assert.Contains(Ask(new OnlineTask_LoadNews()).ToString(), results);
        Seconds(61);
        Assert.Equal(OnlineClient.Result.OK, Ask(new OnlineTask_LoadNews()));
    }

    /// <summary>
    /// A 307 asks the client to repeat its request, body included, at the new address, which would
    /// hand the login to the second server. The fault is set before Open so that it meets the first
    /// login, and the second server must have been asked nothing.
    /// </summary>
    [Fact]
    public void Nobody_learns_anything_by_sending_the_game_elsewhere()
    {
        using var thief = new ServerProcess();
        m_server.Misbehave($$"""{ "status": 307, "times": 9, "headers": { "location": "{{thief.Address}}/login" } }""");
        Open();
        Until(() => Online.LastLoginError != OnlineClient.Result.InProgress);
        Assert.Equal((OnlineClient.Result.Unknown, 0), (Online.LastLoginError, thief.Asked.Length));
    }

    [Fact]
    public void A_stranger_gets_nothing_and_a_long_list_is_cut()
    {
        Open();
        Until(() => Online.IsLoggedIn);
        File.WriteAllText(Path.Combine(m_folder, "news.json"),
            "[" + string.Join(',', Enumerable.Range(0, 10_000)
            .Select(i => $$"""{ "news_id": "{{i}}", "posted_date": "2026-01-01", "title": "{{i}}" }""")) + "]");
        Assert.Equal(OnlineClient.Result.OK, Ask(new OnlineTask_LoadNews()));
        Online.LoadNews(false);
        Rest();
        Assert.Equal((50, "9999"), (Online.NewsItems.Count, Online.NewsItems[0].Id));

        // No login is passed along here, hence 401. The login path itself needs none and is judged
        // by its body: 65 KB is too much (413), and a bare list is refused (400).
        foreach (var path in (string[])["/news/combined?lang=en", "/events/current", "/savegame/load", "/scores/list/global?lb_id=ice"])
            Assert.Equal(401, m_server.StatusFor(path));
        Assert.Equal((413, 400, 404), (m_server.StatusFor("/login", new string(' ', 65 * 1024)), m_server.StatusFor("/login", "[]"),
            m_server.StatusFor("/../players.json")));
    }

    [Fact]
    public void What_is_too_long_is_refused_alone_and_what_no_game_sends_has_an_answer()
    {
        Open();
        Until(() => Online.IsLoggedIn);
        Rest();
        Assert.Equal(OnlineClient.Result.ValidationFailed, Ask(new OnlineTask_SubmitSupportTicket("", "", new string('x', 65 * 1024))));
        Assert.Equal(OnlineClient.Result.OK, Ask(new OnlineTask_LoadEvents()));

        var ann = m_server.LogIn("Ann");
        int Store(int kilobytes) => m_server.StatusFor("/savegame/store?token=", new string('x', kilobytes * 1024), ann);
        // Evaluated from left to right: 65 KB is refused, 62 KB is stored, and the load then
        // returns as many characters as were stored, so the limit lies between the two.
        Assert.Equal((413, 200, 62 * 1024), (Store(65), Store(62), m_server.Read("/savegame/load", null, ann).Length));
        Assert.Equal((503, """{"result":[]}"""), (m_server.StatusFor("/linkaccount", "{}", ann), m_server.Read("/players/lookupacc", "{}", ann)));
    }

    /// <summary>
    /// The certificate is signed by its own key and runs from yesterday to tomorrow, so its dates
    /// can't be the reason for the refusal.
    /// </summary>
    [Fact]
    public void A_certificate_that_nobody_trusts_ends_the_talk()
    {
        using var key = RSA.Create(2048);
        using var certificate = new CertificateRequest("CN=localhost", key, HashAlgorithmName.SHA256, RSASignaturePadding.Pkcs1).
            CreateSelfSigned(DateTimeOffset.Now.AddDays(-1), DateTimeOffset.Now.AddDays(1));
        var file = Path.Combine(m_folder, "own.pem");
        File.WriteAllText(file, certificate.ExportCertificatePem() + "\n" + key.ExportPkcs8PrivateKeyPem());
        using var secure = new ServerProcess(null, 0, "--certificate", file);
        OnlineClient.ChosenServer = secure.Address;
        Assert.StartsWith("https://", secure.Address);
        OnlineClient.Result? heard = null;
        Make<OnlineClient>().Get("/serverstatus", (result, _, _) => heard = result);
        Until(() => heard is not null);
        Assert.Equal(OnlineClient.Result.ServerNotTrusted, heard);
    }

    /// <summary>
    /// The server is stopped before its folder is deleted. The closing Dispose() is the inherited
    /// one, since an explicit implementation can't be called by its plain name; without that call
    /// the base class's cleanup would be left out.
    /// </summary>
    void IDisposable.Dispose()
    {
        m_server.Dispose();
        m_network.Dispose();
        Directory.Delete(m_folder, recursive: true);
        Dispose();
    }
}
