namespace Vornhale.Game.Tests;

/// <summary>The queue of requests, the login, and what happens when the server fails.</summary>
public sealed class OnlineManagerTests : OnlineTest
{
    [Fact]
    public void Urgent_requests_come_first_and_the_login_before_all()
    {
        Queue(new OnlineTask_RankPrediction("ice", 5, false));
        Queue(new OnlineTask_LoadEvents());
        Queue(new OnlineTask_SubmitSupportTicket("", "first", ""));
        Queue(new OnlineTask_SubmitSupportTicket("", "second", ""));
        Seconds(1);
        Assert.Empty(m_asked);
        Play();
        Assert.Equal(["/serverstatus", "/login", "/support/submit", "/support/submit", "/events/current", "/scores/predictrank"], m_asked);
        Assert.Equal((true, "me", true, false), (m_online.IsLoggedIn, m_online.LastPlayerId, m_online.GetConfigFlag("b"), m_online.GetConfigFlag("B")));
    }

    [Fact]
    public void After_a_failure_the_server_rests_for_a_minute()
    {
        m_answers["/login"] = "500";
        Queue(new OnlineTask_LoadEvents());
        Play();
        Assert.Equal(["/serverstatus", "/login"], m_asked);
        Assert.Equal(["/events/current ServerBlocked"], m_heard);
        Assert.Equal((OnlineClient.Result.ServerError, OnlineClient.Result.ServerError), (m_online.LastLoginError, m_online.BlockRequestsReason));

        // By itself it tries again.
        m_answers["/login"] = "{}";
        Play(61);
        Assert.Equal(("/login", "in", true), (All(m_asked), All(m_heard), m_online.IsLoggedIn));
    }

    [Fact]
    public void A_lost_login_is_renewed_but_not_without_end()
    {
        Play();
        m_answers["/events/current"] = "401";
        Queue(new OnlineTask_LoadEvents());
        Queue(new OnlineTask_SubmitMissionRating("ice", 1));
        Play();
        Assert.Equal(["/events/current", "/login"], m_asked);
        Assert.Equal(["/events/current Aborted", "/ratings/submit Aborted", "out", "in"], m_heard);

        // It takes the login and refuses again: now it is left alone.
        Queue(new OnlineTask_LoadEvents());
        Play(30);
        Assert.Equal(("/events/current", false, OnlineClient.Result.NotLoggedIn), (All(m_asked), m_online.IsLoggedIn, m_online.BlockRequestsReason));
        Play(40);
        Assert.Equal(("/login", true), (All(m_asked), m_online.IsLoggedIn));
    }

    [Fact]
    public void Nobody_waits_behind_a_login_that_wants_a_newer_game()
    {
        Platform.Network.Server = request => new()
        {
            Status = 403,
            Headers = new Dictionary<string, string> { [OnlineClient.ResponseHeaderGameErrorCode] = "user_update_app_login" }
        };
        Play();
        m_online.TestLogin(0);
        Queue(new OnlineTask_SubmitSupportTicket("", "fault", ""));
        Play();
        Assert.Equal((OnlineClient.Result.GameUpdateRequiredForLogin, "/support/submit GameUpdateRequiredForLogin"), (m_online.LastLoginError, All(m_heard)));
    }

    [Fact]
    public void An_answer_that_nobody_can_read_fails_and_leaves_what_was_known()
    {
        m_answers["/news/combined"] = """[{"news_id":"1","title":"a"},{"news_id":"2","ver":"0.1"},{"news_id":"3","title":"c"}]""";
        OnlineClient.Result? loaded = null;
        m_online.NewsItemsLoaded += result => loaded = result;
        Play();
        m_online.LoadNews(false);
        Play();
        Assert.Equal(["3", "1"], m_online.NewsItems.ConvertAll(item => item.Id));
        m_answers["/news/combined"] = """["x"]""";
        m_online.LoadNews(true);
        Play();
        Assert.Equal((OnlineClient.Result.UnexpectedResponse, 2, 0f), (loaded, m_online.NewsItems.Count, m_online.BlockRequestsTimeRemaining));

        // Nobody else may see what was meant for this player.
        m_answers["/news/combined"] = "500";
        m_online.SetPlayer(new() { id = "other" });
        m_online.LoadNews(true);
        Play();
        Assert.Equal(OnlineClient.Result.ServerError, loaded);
    }

    [Fact]
    public void A_removed_friend_stays_away()
    {
        SaveGameManager.AddFriend("ann", "");
        SaveGameManager.AddFriend("bob", "");
        m_answers["/players/lookupid"] =
            """[{"player":{"player_id":"ann","player_name":"[ff0000]Ann\u0007\n of the long, long mountain"}},{"player":{"player_id":"bob"}},{"error":"gone"}]""";
        Play();
        Assert.Equal(["[ff0000]Ann of the long,", "skier"], m_online.FriendPlayers.ConvertAll(friend => friend.name));
        SaveGameManager.RemoveFriend("bob");
        m_answers["/players/lookupid"] = "500";
        m_online.LookupFriends();
        Play();
        Assert.Equal(("ann", OnlineClient.Result.ServerError), (All(m_online.FriendPlayers.ConvertAll(friend => friend.id)), m_online.LastFriendLookupError));
    }
}
