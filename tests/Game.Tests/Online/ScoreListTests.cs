using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>Who stands on the lists of scores, and whose scores are to be beaten.</summary>
public sealed class ScoreListTests : OnlineTest
{
    readonly Mission m_mission;

    public ScoreListTests()
    {
        Make<LeaderboardManager>();
        Make<GameManager>();
        Make<ItemManager>().Load(false);
        TestMission.Begin("ice");
        m_mission = Mission.Instance!;
        m_mission.dummyScores = [new() { displayName = "HEN", score = 50 }, new() { displayName = "YETI", score = 500 }];
        SaveGameManager.CreateMission("ice", LeaderboardUnits.Point, LeaderboardSorting.Descending);
        foreach (var score in (ReadOnlySpan<int>)[100, 1000, 2000])
        {
            var medal = m_mission.Object.AddNode("medal" + score).Add<MissionMedal>();
            (medal.mission, medal.score, medal.description) = (m_mission, score, "MEDAL");
            m_mission.medals.Add(medal);
            SaveGameManager.CreateMedal("ice", medal.Name);
        }
        LeaderboardManager.Instance!.AddLeaderboardGroup("ice", m_mission);
    }

    LeaderboardGroup Group => LeaderboardManager.Instance!.GetLeaderboardGroup("ice")!;

    static void Ride(int score) => SaveGameManager.AddLeaderboardEntry("ice",
        SaveGameManager.GenerateLeaderboardEntry("", "me", score, Difficulty.Hard, "proof"));

    static string Scores(ILeaderboard? board)
    {
        var scores = new List<int>();
        board?.ForEach(entry => scores.Add(entry.Score));
        return string.Join(" ", scores);
    }

    [Fact]
    public void The_further_up_the_more_points_it_takes_to_pass_another_hundredth_of_all_players()
    {
        (int Score, int Share)[] known = [(0, 0), (1, 1), (99_999, 15), (100_001, 15), (250_000, 31), (1_100_000, 61), (1_200_000, 62), (int.MaxValue, 99)];
        Assert.Equal(known, known.Select(row => (row.Score, LeadBoardDataManager.GetPercentage(row.Score))));
    }

    [Fact]
    public void Own_runs_rivals_and_medals_that_are_still_to_be_had_share_ten_places()
    {
        Ride(700);
        Assert.Equal("2000 1000 700 500 100 50", Scores(Group.GetLocalLeaderboard()));
        m_mission.medals[0].IsFinalised = true;
        Assert.Equal("2000 1000 700 500 50", Scores(Group.GetLocalLeaderboard()));
        for (var i = 1; i <= 8; i++) Ride(i);
        Assert.Equal("2000 1000 700 500 50 8 7 6 5 4", Scores(Group.GetLocalLeaderboard()));
    }

    [Fact]
    public void Friends_scores_are_there_for_the_next_run_and_go_with_the_friend()
    {
        SaveGameManager.AddFriend("ann", "");
        m_answers["/players/lookupid"] = """[{"player":{"player_id":"ann"}}]""";
        m_answers["/scores/list/friends"] =
            """{"scores":[{"player_id":"ann","score":900},{"player_id":"me","score":700},{"player_id":"eve","score":800}],"lb_sorting":"DESC"}""";
        var heard = "";
        Group.FriendsLeaderboardLoaded += (board, best, result) => heard = $"{Scores(board)} best {best?.Score}";
        Ride(600);
        Group.LoadLeaderboard(LeaderboardScope.Friends);
        Assert.Equal(" best 600", heard);
        Play();
        Assert.Contains("/scores/submit", m_asked);
        Assert.True(SaveGameManager.GetLeaderboard("ice")!.GetEntry(0) is SaveGameLeaderboardEntry { IsSubmitted: true });
        Group.LoadLeaderboard(LeaderboardScope.Friends);
        Assert.Equal("900 700 best 700", heard);

        // After the next run only this mission's scores are asked for, and the best one is told.
        Ride(650);
        Play();
        Assert.Equal(1, m_asked.Count(path => path == "/scores/list/friends"));
        SaveGameManager.RemoveFriend("ann");
        m_online.LookupFriends();
        Group.LoadLeaderboard(LeaderboardScope.Friends);
        Assert.Equal("700 best 700", heard);
    }

    [Fact]
    public void A_server_that_has_forgotten_something_hears_it_again_but_not_for_ever()
    {
        SaveGameManager.AddFriend("ann", "");
        SaveGameManager.SetMissionRating("ice", 4);
        Ride(600);
        Assert.Equal((1, 1), Told("me", 600));

        // Put back from a backup: he stands there with less, or not at all. This one never learns.
        Assert.Equal((1, 0), Told("me", 500));
        Assert.Equal((0, 0), Told("eve", 500));

        // Begun anew, it knows him by another number.
        (m_answers["/login"], m_answers["/profile/update"]) = ("""{"player":{"player_id":"I"}}""", """{"player_id":"I"}""");
        m_online.TestLogout(0);
        Assert.Equal((1, 1), Told("I", 600));
        m_online.TestLogout(0);
        Assert.Equal((0, 0), Told("I", 600));

        (int Scores, int Ratings) Told(string player, int score)
        {
            m_answers["/scores/list/friends"] = $$"""{"scores":[{"player_id":"{{player}}","score":{{score}}}],"lb_sorting":"DESC"}""";
            m_online.TellOfFriend();
            Play(2);
            return (m_asked.Count(path => path == "/scores/submit"), m_asked.Count(path => path == "/ratings/submit"));
        }
    }

    [Fact]
    public void Everybodys_scores_are_asked_for_and_nobody_waits_for_them()
    {
        Play();
        string all = "", friends = "";
        Group.GlobalLeaderboardLoaded += (board, _, _, result) => all = $"{result} {Scores(board)}";
        Group.FriendsLeaderboardLoaded += (_, _, result) => friends += result;
        m_answers["/scores/list/global"] = "404";
        Group.LoadLeaderboard(LeaderboardScope.Global);

        // A ride that begins meanwhile wants its scores to beat at once.
        Group.LoadLeaderboard(LeaderboardScope.Friends);
        Assert.Equal(("", "OK"), (all, friends));
        Seconds(1);
        Assert.Equal("NotFound ", all);

        m_answers["/scores/list/global"] = """{"scores":[{"player_id":"eve","score":900},{"player_id":"bob","score":800}],"lb_sorting":"DESC"}""";
        Seconds(61);
        Group.LoadLeaderboard(LeaderboardScope.Global);
        Seconds(1);
        Assert.Equal("OK 900 800", all);
    }
}
