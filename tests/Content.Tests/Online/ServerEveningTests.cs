/*
 * Plays from the title through a ride to the score list, once on a network that only notes what is
 * asked of it, and once against a server process that is told to answer late or with errors.
 * RideToTheList is the stretch both tests share: it ends the ride and submits the score. Network
 * and server are set before OpenGame, so that the requests made at the start go through them too.
 */
using System.Net;

namespace Vornhale.Content.Tests;

/// <summary>The whole game, without a server, with one, and with one that behaves badly.</summary>
public sealed class ServerEveningTests : GameTest
{
    /// <summary>Notes whoever is asked, and reaches nobody.</summary>
    sealed class Listening : INetwork
    {
        public readonly List<string> asked = [];

        /// <summary>
        /// The answer callback is never called, so whoever asks gets neither a result nor a
        /// failure, and the game has to go on regardless.
        /// </summary>
        public void Send(HttpRequest request, Action<HttpAnswer> answered, CancellationToken cancel) => asked.Add(request.Address);

        /// <summary>
        /// Like Listen and OpenDatagrams it notes the attempt before it returns null, so even a
        /// connection that never opens leaves a trace in the list.
        /// </summary>
        public INetStream? Connect(string address, int port)
        {
            asked.Add(address);
            return null;
        }

        public INetListener? Listen(int port)
        {
            asked.Add($"listens at {port}");
            return null;
        }

        public IDatagrams? OpenDatagrams(int port, IPAddress? through)
        {
            asked.Add($"datagrams at {port}");
            return null;
        }

        public IReadOnlyList<NetworkCard> Cards => [];

        public IReadOnlyList<IPAddress> Addresses => [];

        public string NetworkName => "";
    }

    /// <summary>
    /// Needs a ride in progress. It leaves the results open after submitting, so that the caller
    /// can press the home or the restart button there.
    /// </summary>
    static void RideToTheList()
    {
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        WaitFor<GUIScreen_GameOver>(9);
        Seconds(0.5f);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.submitButton);
        Seconds(1);
    }

    [Fact]
    public void Alone_the_game_asks_nobody()
    {
        var network = new Listening();
        Platform.OtherNetwork = network;
        OpenGame();
        WantNoOtherPlace();
        Go();
        RideToTheList();
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.homeButton);
        WaitFor<GUIScreen_Title>(9);
        OnlineManager.Instance!.LoadNews(true);
        Seconds(1);
        // The login result still stands at InProgress, neither success nor failure, and yet there
        // is news to read.
        Assert.Equal((OnlineClient.Result.InProgress, false), (OnlineManager.Instance.LastLoginError, OnlineManager.Instance.IsLoggedIn));
        Assert.NotEmpty(OnlineManager.Instance.NewsItems);
        Assert.Empty(network.asked);
    }

    [Fact]
    public void A_friends_score_hangs_over_the_slope_and_no_ride_waits_for_a_server()
    {
        const string Mountain = "Mission_Main_FrostPeaks";
        using var server = new ServerProcess();
        using var network = new SystemNetwork();
        (Platform.OtherNetwork, OnlineClient.ChosenServer) = (network, server.Address);
        var ann = server.Invite("Ann", "avatar_yeti", 12, Mountain, 123_456);
        List<TargetScore> targets = [];
        // Subscribed before the game opens. Each report replaces the one before, so the list holds
        // the targets found last.
        Mission.TargetScoresFound += found => targets = found;

        OpenGame();
        WantNoOtherPlace();
        SaveGameManager.AddFriend(ann, "Ann");
        // Ann has to be loaded and the queue empty before the ride begins, or her score might be
        // missing from its targets.
        Until(() => OnlineManager.Instance is { FriendPlayers.Count: 1, CurrentTask: null, QueuedTasks.Count: 0 });
        Go();
        Assert.Equal(("Ann", "avatar_yeti"), targets.Where(target => target.Score == 123_456).Select(target => (target.DisplayName, target.IconName)).Single());

        // Late, then never well: the ride goes on, and is told once the server is itself again.
        server.Misbehave("""{ "delay": 1 }""");
        // The refusals go on until the game is neither logged in nor expects to be, so the score
        // is submitted while the server is unwell. Misbehave(null) then ends them, however many
        // are left.
        server.Misbehave("""{ "status": 401, "times": 30 }""");
        RideToTheList();
        Until(() => OnlineManager.Instance is { IsLoggedIn: false, IsLoginExpected: false });
        server.Misbehave(null);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.restartButton);
        WaitFor<GUIScreen_Game>(9);
        // The ride itself must start and run without the server's help. Only then is the server's
        // own file searched for the player's id, which shows that the score was delivered after
        // all.
        Seconds(60);
        Until(() => File.ReadAllText(Path.Combine(server.Folder, "scores.json")).Contains(OnlineManager.Instance!.LastPlayerId, StringComparison.Ordinal));
    }
}
