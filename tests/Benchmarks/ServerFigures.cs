/*
 * Measures what online traffic adds to the frames of a ride. Run starts a server and the game,
 * puts news and friends on the server, and rides one minute before it logs in. It then rides on
 * while everything arrives, waits until no task is left, and rides once more for a quiet figure to
 * compare with. SetOff, Ride and Tally come from RunFigures.
 */
using System.Reflection;
using System.Text;
using Vornhale.Engine;
using Vornhale.Game;

namespace Vornhale.Benchmarks;

static class ServerFigures
{
    /// <summary>
    /// A minute is counted in frames, 60 a second.
    /// </summary>
    const int Minute = 60 * 60, Friends = 200, News = 50;

    /// <summary>In the middle of a run the game logs in, and the paper, all friends and their scores arrive.</summary>
    public static void Run()
    {
        StaticFields.Keep();
        AssetStore.Register(Assembly.Load("Vornhale.Content"));
        using var server = new ServerProcess();
        using var network = new SystemNetwork();
        var platform = new HeadlessPlatform { OtherNetwork = network };
        Runtime.Start(platform, ScriptOrder.Options);
        OnlineClient.ChosenServer = server.Address;
        new SceneObject("Tidying").Add<Tidying>();
        Rng.State = 1;
        RunFigures.SetOff();

        var story = new string('x', 1900);
        File.WriteAllText(Path.Combine(server.Folder, "news.json"),
            new StringBuilder("[").AppendJoin(',', Enumerable.Range(0, News)
                .Select(i => $$"""{ "news_id": "{{i}}", "posted_date": "2026-01-01", "title": "Number {{i}}", "message": "{{story}}" }""")).Append(']')
                .ToString());
        // ToList sends the invitations here, before the ride, and not while the list is read later
        // on.
        var friends = Enumerable.Range(0, Friends).Select(i => server.Invite("Friend " + i, "avatar_yeti", i, "Mission_Main_FrostPeaks", i * 1000)).ToList();
        RunFigures.Ride(Minute, null);

        // What comes for the first time is compiled meanwhile: that is part of it.
        var online = OnlineManager.Instance!;
        foreach (var friend in friends) SaveGameManager.AddFriend(friend, "");
        online.TestLogin(0);
        online.LoadNews(true);
        var busy = new RunFigures.Tally();
        // Rides whole minutes until all has arrived and the queue is empty, but ends on an even
        // count: if that is so after 3 minutes, a fourth follows. After 20 it gives up, and the
        // check below throws if friends or news are missing.
        for (var minutes = 0; minutes < 20 && (online.FriendPlayers.Count < Friends || online.NewsItems.Count < News || online.QueuedTasks.Count > 0
            || minutes % 2 > 0); minutes++)
        {
            RunFigures.Ride(Minute, busy);
            online.LoadNews(true);
        }
        if (online.FriendPlayers.Count < Friends || online.NewsItems.Count < News) throw new InvalidOperationException("Not everything has arrived.");
        Figure.Print("server.frame.longest", busy.underWay.Max(), "ms while a login, 50 news and 200 friends arrive");

        while (online.CurrentTask is not null || online.QueuedTasks.Count > 0) RunFigures.Ride(10, null);
        // A new tally keeps the busy frames out. A ride of one minute is too short to reach the
        // restart in Ride, so its frames all go to underWay.
        var quiet = new RunFigures.Tally();
        RunFigures.Ride(Minute, quiet);
        quiet.underWay.Sort();
        Figure.Print("server.quiet.longest", quiet.underWay[^1], "ms in the same ride while nothing is asked: what the machine itself adds");
        Figure.Print("server.quiet.median", quiet.underWay[quiet.underWay.Count / 2], "ms");
        Figure.Print("server.quiet.p99", quiet.underWay[quiet.underWay.Count * 99 / 100], "ms");
        Figure.Print("server.quiet.allocated", quiet.allocated / (double)quiet.underWay.Count, "bytes");
        Runtime.Stop();
        if (Directory.Exists(platform.DataPath)) Directory.Delete(platform.DataPath, recursive: true);
    }
}
