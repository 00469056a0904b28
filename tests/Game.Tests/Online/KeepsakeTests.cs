using System.Text;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>Ratings, copies of the save game, and whoever watches the game for an account.</summary>
public sealed class KeepsakeTests : GameTest
{
    readonly List<string> m_asked = [];
    byte[] m_copy = [];
    string m_token = "";
    int m_status = 200;

    OnlineManager Start()
    {
        OnlineClient.ChosenServer = "https://example.org";
        Platform.Network.Server = request =>
        {
            var path = new Uri(request.Address).PathAndQuery["/api".Length..];
            m_asked.Add(path);
            if (m_status != 200 && path.StartsWith("/ratings")) return new() { Status = m_status };
            var headers = new Dictionary<string, string> { [OnlineClient.ResponseHeaderSaveToken] = m_token };
            if (path.StartsWith("/savegame/store")) (m_copy, headers[OnlineClient.ResponseHeaderSaveToken]) = (request.Body!, m_token = "t1");
            if (path == "/savegame/load")
            {
                headers["content-type"] = HttpContentType.ApplicationOctetStream;
                return new() { Status = 200, Body = m_copy, Headers = headers };
            }
            return new()
            {
                Status = 200, Headers = headers,
                Body = Encoding.UTF8.GetBytes(path == "/getUnixTime" ? """{"result":1800000000}""" : path.StartsWith("/scores") ? """{"result":{"rank":12}}"""
                : """{"result":{}}""")
            };
        };
        Make<SaveGameManager>();
        Make<OnlineClient>();
        var online = Make<OnlineManager>();
        online.Init();
        return online;
    }

    static T Ask<T>(OnlineManager online, T task) where T : OnlineTask
    {
        online.AddTask(task);
        Seconds(1);
        return task;
    }

    [Fact]
    public void A_rating_arrives_once_whenever_the_server_is_back()
    {
        m_status = 400;
        Start();
        SaveGameManager.CreateMission("ice", LeaderboardUnits.Point, LeaderboardSorting.Descending);
        Seconds(1);
        SaveGameManager.SetMissionRating("ice", 4);
        Seconds(1);
        Assert.Single(m_asked, "/ratings/submit");
        SaveGameManager.Save();
        NextGame();
        m_asked.Clear();
        m_status = 200;
        Start();
        Seconds(2);
        Assert.Single(m_asked, "/ratings/submit");
        OnlineManager.Instance!.TestLogout(0);
        Seconds(2);
        Assert.Single(m_asked, "/ratings/submit");
    }

    [Fact]
    public void Copies_of_the_save_game_go_out_and_come_back()
    {
        var online = Start();
        Seconds(1);
        Assert.Equal(OnlineClient.Result.OK, Ask(online, new OnlineTask_DownloadSaveGame()).LastResult);
        Assert.Equal(OnlineClient.Result.Aborted, Ask(online, new OnlineTask_UploadSaveGame("")).LastResult);
        SaveGameManager.CurrentSaveGame.SetId("a");
        SaveGameManager.AddCoins(77);
        SaveGameManager.Save();
        Assert.Equal("t1", Ask(online, new OnlineTask_UploadSaveGame("")).Token);
        var copy = Ask(online, new OnlineTask_DownloadSaveGame());
        Assert.Equal((OnlineClient.Result.OK, "t1", 77, false), (copy.LastResult, copy.Token, copy.SaveGame.Coins, copy.HasIdConflict));

        // One of somebody else waits for the player.
        SaveGameManager.CurrentSaveGame.SetId("b");
        copy = Ask(online, new OnlineTask_DownloadSaveGame());
        Assert.Equal((true, OnlineTaskStatus.Processing), (copy.HasIdConflict, copy.Status));
        copy.ResolveIdConflict();
        Assert.Equal((SaveGameMergeMode.Overwrite, OnlineTaskStatus.Finished), (copy.MergeMode, copy.Status));
        m_copy = [1, 2, 3];
        Assert.Equal(OnlineClient.Result.UnexpectedResponse, Ask(online, new OnlineTask_DownloadSaveGame()).LastResult);

        Assert.Equal((12f, 1_800_000_000.0), (Ask(online, new OnlineTask_RankPrediction("ice", 5, true)).Rank, Ask(online, new OnlineTask_NetworkTime())
            .networkTime));
        Assert.Equal([[13, 2, 0], [9, 1, 3], [0, 0, 0]], new[] { "iPhone OS 13.2", "os 9.1.3 (x)", "Linux 6" }.Select(iOSVersion.Get));
    }

    [Fact]
    public void Observers_report_while_they_are_loaded_and_only_then()
    {
        Make<SaveGameManager>();
        var mission = SceneObject.NewTemplate("ice").Add<Mission_Escape>();
        var reports = new List<string>();
        var eggs = Make<OnlineStatistic_EasterEggsCollected>();
        var spent = Make<OnlineStatistic_CoinsSpentOnItems>();
        var ride = Make<OnlineAchievement_PlayMission>();
        ride.missions = [mission];
        foreach (var statistic in new OnlineStatistic[] { eggs, spent })
            statistic.Incremented += (one, amount) => reports.Add($"{one.GetType().Name["OnlineStatistic_".Length..]} {amount}");
        ride.Unlocked += one =>
        {
            reports.Add("ridden");
            one.Unload();
        };
        Play();
        Assert.Empty(reports);
        eggs.Load();
        eggs.Load();
        spent.Load();
        Play();
        eggs.Unload();
        Play();
        Assert.Equal(["EasterEggsCollected 1", "CoinsSpentOnItems 30", "CoinsSpentOnItems 30"], reports);
        mission.HasBeenUsed = true;
        ride.Load();
        Assert.Equal("ridden", reports[^1]);

        static void Play()
        {
            Collectable_EasterEgg.ReportFound();
            SaveGameManager.AddCoins(30);
            SaveGameManager.CoinBuyItem(30, "hat", 1);
        }
    }
}
