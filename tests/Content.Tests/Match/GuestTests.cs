/*
 * Lets the game join a match as a guest, with a host put together from a NetHost for the packets
 * and a ServerBlackboard for the state of the match. The constructor opens the game, starts the
 * host and brings up the lobby screen. A test then changes the blackboard inside Tell, which sends
 * it to the game, and waits with Until, which polls the host and steps frames. Answer plays the
 * host's part when the guest asks for something. Load and SetOut build on these to bring the guest
 * into a mission.
 */
using System.Net;

namespace Vornhale.Content.Tests;

/// <summary>The whole game joins a host of whom it knows only what goes over the wire.</summary>
public sealed class GuestTests : GameTest
{
    readonly NetHost m_host;
    /// <summary>
    /// The host's view of the match. A change made here reaches the game with the next Tell.
    /// </summary>
    readonly ServerBlackboard m_match;
    readonly GUIScreen_HubVersus m_lobby;
    /// <summary>
    /// Read when a guest asks to come in, so it has to be set before he does.
    /// </summary>
    bool m_isFull;

    public GuestTests()
    {
        OpenGame();
        m_host = NetHost.Start(NetManager.TCP_PORT, "Ann")!;
        m_match = Make<ServerBlackboard>("match");
        // Player 11 is the host himself; the guest is added when he connects.
        m_match.AddPlayer(11);
        m_match.SetPlayerConnectionState(11, BlackboardPlayer.ConnectionState.Connected);
        // The first byte is the packet's id, as in Send, and the message begins behind it.
        m_host.Received += (_, packet) => Answer(new NetReader(packet.AsMemory(1)));
        Seconds(1);
        m_lobby = GUIScreen.Get<GUIScreen_HubVersus>()!;
        m_lobby.SetInitialMode(GUIScreen_HubVersus.DiscoverMode.Choose);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(m_lobby, "versus"));
        Until(() => m_lobby is { IsOpen: true, IsTransitioning: false });
    }

    /// <summary>
    /// Hides the inherited Until, because the host needs polling, too. The condition is tried
    /// before each frame, so nothing runs if it already holds. After 1200 frames it is tried once
    /// more, and a failure tells the lobby's state and the screen.
    /// </summary>
    new void Until(Func<bool> isSo)
    {
        for (var left = 20 * 60; left > 0 && !isSo(); left--)
        {
            m_host.Poll();
            Frames(1);

            // What is built beside the game takes its own time.
            if (MissionManager.Instance is { IsLoadingMission: true }) Thread.Sleep(16);
        }
        Assert.True(isSo(), $"{m_lobby.CurrentState} on {GUIScreenManager.CurrentScreen?.Name}");
    }

    /// <summary>
    /// Messages of other types get no answer. As the game is the one guest, its own number serves
    /// as the sender's.
    /// </summary>
    void Answer(NetReader message)
    {
        var (type, me) = ((NetMessageType)message.ReadByte(), NetManager.LocalPlayerUID);
        switch (type)
        {
            case NetMessageType.NegotiateConnection when m_isFull:
                // A guest turned away is not put on the blackboard.
                Send(NetMessageType.RejectConnection, me, (byte)NetRejectConnectionReason.ServerFull);
                break;
            case NetMessageType.NegotiateConnection:
                // He is on the blackboard before he is accepted, and counts as connected after it,
                // so the first update about him follows the acceptance.
                m_match.AddPlayer(me);
                Send(NetMessageType.AcceptConnection, me);
                Tell(() => m_match.SetPlayerConnectionState(me, BlackboardPlayer.ConnectionState.Connected));
                break;
            case NetMessageType.SetPlayerState:
                // The argument is a boxed byte, and has to be unboxed as one before it can become
                // a State.
                Tell(() => m_match.SetPlayerState(me, (BlackboardPlayer.State)(byte)message.ReadArguments()[1]!));
                break;
            case NetMessageType.CancelStartGame:
                Stop(me);
                break;
        }
    }

    /// <summary>
    /// Name and return to the lobby go out in one update, so the game does not see a stopped
    /// countdown without knowing who stopped it.
    /// </summary>
    void Stop(int uid) => Tell(() =>
    {
        m_match.SetCountdownCancelPlayer(uid);
        m_match.SetScreenState(BlackboardScreenState.Lobby);
    });

    /// <summary>
    /// The change comes first and the blackboard is written afterwards, so several changes in one
    /// call arrive together.
    /// </summary>
    void Tell(Action change)
    {
        change();
        var update = new NetWriter();
        m_match.Serialise(update);
        Send(NetMessageType.BlackboardUpdate, update.ToArray());
    }

    /// <summary>
    /// Goes to all who are connected, which is why an answer meant for one guest carries his number
    /// among the arguments.
    /// </summary>
    void Send(NetMessageType type, params object?[] args)
    {
        var packet = new NetWriter();
        packet.Write(NetUtilsWiFi.PACKETID_TO_CLIENT);
        packet.WriteMessage(type, args);
        m_host.SendToAll(packet.Written);
    }

    /// <summary>
    /// Comes back as soon as the mission has begun to load, so that a test can step in while it is
    /// still loading.
    /// </summary>
    void Load(string mission = "Mission_Multiplayer_Hats")
    {
        Assert.True(NetClient.Instance!.Connect("192.168.0.2", NetCommType.WiFi));
        Until(() => m_lobby.CurrentState == GUIScreen_HubVersus.State.Lobby);
        Tell(() =>
        {
            m_match.SetMission(mission);
            m_match.SetScreenState(BlackboardScreenState.Loading);
        });
        Until(() => MissionManager.Instance!.IsLoadingMission);
    }

    /// <summary>Pays for a match, and waits until its course is ready here.</summary>
    void SetOut(string mission = "Mission_Multiplayer_Hats")
    {
        // Tokens have to be there before the mission loads, as a match takes one.
        SaveGameManager.AddTokens(3);
        Load(mission);
        Until(() => Mission.Instance is Mission_Multiplayer { IsLocalLoadComplete: true });
    }

    /// <summary>The number leads to a host whose seats are all taken, the list to one who has just gone home.</summary>
    [Theory]
    [InlineData(true, "All four seats are taken. Bring cocoa, then somebody may move over.")]
    [InlineData(false, "Is it the right number, and the same network? Or does the host’s firewall let nobody in?")]
    public void Who_does_not_get_in_reads_why(bool isByNumber, string reason)
    {
        m_isFull = true;
        if (isByNumber)
        {
            Click(m_lobby.enterGameCodeButton);
            m_lobby.gameCodeInput!.Value = "2";
            Click(m_lobby.gameCodeJoinButton);
        }
        else
        {
            // The advert comes from an address where no host has been started, so the list gains
            // an entry that leads nowhere.
            new MemoryNetwork("192.168.0.99", Platform.Network).OpenDatagrams(0)!
                .Send(NetDiscoveryImpl_WiFi.WriteAdvert("Bob", ""), IPAddress.Broadcast, NetManager.UDP_SEARCH_PORT);
            Until(() => m_lobby.serverList!.ElementCount == 1);
            Click(m_lobby.serverList!.GetElementAt<GUIElement_HubNetLobbyServer>(0)!.button);
        }
        // Both ways end with the same title, and the reason alone tells them apart.
        Until(() => m_lobby.CurrentState == GUIScreen_HubVersus.State.Error);
        Assert.Equal(("Nobody answers", reason), (m_lobby.errorTitleLabel!.text, m_lobby.errorMessageLabel!.text));
    }

    [Fact]
    public void Whoever_has_stopped_three_countdowns_finds_the_button_grey()
    {
        Assert.True(NetClient.Instance!.Connect("192.168.0.2", NetCommType.WiFi));
        Until(() => m_lobby.CurrentState == GUIScreen_HubVersus.State.Lobby);
        Tell(() =>
        {
            m_match.SetPlayerState(11, BlackboardPlayer.State.Ready);
            m_match.SetMission("Mission_Multiplayer_Hats");
            m_match.SetMissionUnlocked(11, "Mission_Multiplayer_Hats");
        });
        // In rounds 0 to 2, the guest's press stops the countdown. In round 3 he has used up his
        // three, so the button is grey and his press must change nothing.
        for (var stopped = 0; stopped < 4; stopped++)
        {
            Count();

            // What others stop does not count.
            Stop(11);
            // Below 0 means that no countdown runs.
            Until(() => m_lobby.Countdown < 0);
            Count();
            Assert.Equal(stopped == 3, m_lobby.goButton!.sprite!.spriteName.StartsWith("button off", StringComparison.Ordinal));
            Press(m_lobby.goButton);
            if (stopped < 3) Until(() => m_lobby.Countdown < 0);
        }
        Seconds(1);
        // The fourth press has left the number where it was.
        Assert.Equal(3, m_lobby.Countdown);

        void Count()
        {
            Tell(() =>
            {
                m_match.SetCountdown(3);
                m_match.SetScreenState(BlackboardScreenState.Countdown);
            });
            Until(() => m_lobby.Countdown == 3);

            // Whoever presses before has only been slower than the others.
            Seconds(0.7f);
        }
    }

    [Fact]
    public void Whoever_waits_for_others_sees_for_whom_and_reads_no_excuse_once_they_are_there()
    {
        Assert.True(NetClient.Instance!.Connect("192.168.0.2", NetCommType.WiFi));
        Until(() => m_lobby.CurrentState == GUIScreen_HubVersus.State.Lobby);
        Tell(() =>
        {
            // The host is still in a game, so the guest has to wait for him.
            m_match.SetPlayerState(11, BlackboardPlayer.State.InGame);
            m_match.SetMission("Mission_Multiplayer_Hats");
            m_match.SetMissionUnlocked(11, "Mission_Multiplayer_Hats");
        });
        var line = m_lobby.goButtonMessageLabel!;
        // Waits for both signs, the text by the button and the mark at the host's seat, before it
        // remembers the text.
        Until(() => line.text.Length > 0 && Host().waitingObject!.ActiveSelf);
        var usual = line.text;
        // Pressing while the host is away puts an excuse in place of the usual text, which has to
        // vanish once he is ready.
        Press(m_lobby.goButton);
        Assert.NotEqual(usual, line.text);
        Tell(() => m_match.SetPlayerState(11, BlackboardPlayer.State.Ready));
        Until(() => line.text == usual && !Host().waitingObject!.ActiveSelf);

        // Looks the seat up anew at each call, so it does not hold on to an element that the list
        // may have replaced.
        GUIElement_HubNetLobbyPlayer Host() => m_lobby.playerList!.FindElement<GUIElement_HubNetLobbyPlayer>(seat => seat.PlayerUID == 11)!;
    }

    [Fact]
    public void A_countdown_begins_with_its_first_number_and_goes_home_with_the_host()
    {
        Assert.True(NetClient.Instance!.Connect("192.168.0.2", NetCommType.WiFi));
        Until(() => m_lobby.CurrentState == GUIScreen_HubVersus.State.Lobby);
        // Sends the state without a number. The button already shows it, but the big number has to
        // stay hidden until there is one.
        Tell(() => m_match.SetScreenState(BlackboardScreenState.Countdown));
        Until(() => m_lobby.goButton!.IsSelected);
        Seconds(0.2f);
        Assert.True(m_lobby.countdownTransition!.IsHidden);
        Tell(() => m_match.SetCountdown(3));
        Until(() => m_lobby is { countdownTransition.IsShown: true, countdownLabel.text: "3" });
        // Sent while the 3 is still showing, so the number has to be taken down on the way to the
        // error.
        Send(NetMessageType.ServerQuitting);
        Until(() => m_lobby.CurrentState == GUIScreen_HubVersus.State.Error);
        Seconds(1);
        Assert.True(m_lobby.countdownTransition!.IsHidden);
    }

    /// <summary>His number at the server is remembered for good, and he may tell any.</summary>
    [Fact]
    public void Whoever_changes_his_number_all_the_time_becomes_one_friend()
    {
        Assert.True(NetClient.Instance!.Connect("192.168.0.2", NetCommType.WiFi));
        Until(() => m_lobby.CurrentState == GUIScreen_HubVersus.State.Lobby);
        for (var i = 0; i < 10; i++)
        {
            Tell(() => m_match.SetPlayerOnlinePlayerId(11, "Ann " + i));
            // Waits until each number has arrived, so that none of the ten is overtaken by the
            // next.
            Until(() => NetClient.Instance.ClientBlackboard.FindPlayerByUID(11)!.onlinePlayerId == "Ann " + i);
        }
        // The first number is the one that stays; the nine later ones neither add a friend nor
        // replace it.
        Assert.Equal("Ann 0", Assert.Single(SaveGameManager.Friends).id);
    }

    /// <summary>Closed, and pulled out of the wall.</summary>
    [Theory]
    [InlineData(true, false)]
    [InlineData(false, false)]
    [InlineData(true, true)]
    [InlineData(false, true)]
    public void Whose_host_goes_while_he_loads_reads_so_and_gets_home(bool saysGoodBye, bool hasPaid)
    {
        SaveGameManager.AddTokens(2);
        Load();
        // Once the mission runs, the token is spent. Without this wait the host goes while it
        // still loads, and both tokens have to be left.
        if (hasPaid) Until(() => Mission.Instance is Mission_Multiplayer { IsRunning: true });
        // The goodbye has to go out before the host stops, as nothing can be sent afterwards.
        if (saysGoodBye) Send(NetMessageType.ServerQuitting);
        m_host.Stop();
        // Accepts either screen here, and the next check tells which of the two it has to be.
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GameNetDisconnected or GUIScreen_GameNetReconnect
            && !ScreenTransitionManager.Instance!.IsRunning);
        Assert.Equal(saysGoodBye, GUIScreenManager.CurrentScreen is GUIScreen_GameNetDisconnected { titleLabel.text: "The host has gone home" });
        Seconds(3);
        GUIScreenManager.Instance!.OnBack();
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Title && !ScreenTransitionManager.Instance!.IsRunning);
        Assert.Equal(hasPaid ? 1 : 2, SaveGameManager.Tokens);
    }

    [Fact]
    public void Whose_line_breaks_in_a_ride_comes_back_to_it()
    {
        SetOut();
        Tell(() => m_match.SetScreenState(BlackboardScreenState.Game));
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Game { IsTransitioning: false });
        // Breaks the line on the guest's side. The host runs on, and his match still stands at
        // Game.
        NetClient.Instance!.DebugLoseConnection();
        // The button is disabled at first, and a click before it is ready would be lost.
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GameNetReconnect { IsTransitioning: false, retryButton.IsDisabled: false });
        Click(GUIScreen.Get<GUIScreen_GameNetReconnect>()!.retryButton);
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Game { IsTransitioning: false } && Player.Instance is not null);
        Assert.True(NetClient.Instance.IsConnected);
    }

    /// <summary>What the host has sent before he hears of it still says that all ride.</summary>
    [Fact]
    public void A_pause_stays_while_its_answer_is_on_the_way()
    {
        SetOut();
        Tell(() => m_match.SetScreenState(BlackboardScreenState.Game));
        var pause = GUIScreen.Get<GUIScreen_GamePause>()!;

        // A friend was faster and goes on at once; the host hears nothing, and he goes on himself; he is paused.
        foreach (var pauser in new[] { 11, 0, NetManager.LocalPlayerUID })
        {
            Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Game { IsTransitioning: false } && Time.Scale == 1);
            GUIScreenManager.Instance!.OnBack();
            Frames(2);
            // The points do not matter. They make an update that still says Game, which must not
            // close the pause just opened.
            if (pauser != 0) Tell(() => m_match.AddPoints(11, 1));
            for (var i = 0; i < 18; i++)
            {
                Frames(1);
                Assert.Equal((true, 0), (pause.IsOpen, Time.Scale));
            }
            if (pauser == 0)
            {
                // With no answer from the host, he closes the pause himself, and the wait at the
                // top of the next round checks that time runs again.
                GUIScreenManager.Instance.OnBack();
                continue;
            }
            // The host's answer arrives, and right after it the news that all go on, which closes
            // the pause.
            Pause(pauser);
            Pause(0);
            Seconds(0.3f);
            Assert.False(pause.IsOpen);
        }

        // A pauser of 0 means that nobody pauses. The flag and the screen state change in one
        // update, so they agree when they arrive.
        void Pause(int pauser)
        {
            Tell(() =>
            {
                m_match.SetIsPaused(pauser != 0, pauser, NetPauseReason.UserInput);
                m_match.SetScreenState(pauser != 0 ? BlackboardScreenState.Pause : BlackboardScreenState.Game);
            });
            Frames(2);
        }
    }

    [Fact]
    public void Whoever_comes_during_the_last_dare_is_hunted_like_the_others()
    {
        // Nobody has joined yet, so there is no Tell. The updates that SetOut brings about carry
        // the dare to the guest.
        m_match.SetChallenge("Challenge_VersusNotCaught", 40, true, true);
        SetOut("Mission_Multiplayer_FrostPeaks");
        Tell(() => m_match.SetScreenState(BlackboardScreenState.Game));
        Until(() => Threat.Instance is not null);
        // The threat has to appear about 100 behind him, although the dare began before he came.
        Assert.InRange(Player.Instance!.Object.Position.X - Threat.Instance!.Object.Position.X, 95, 105);
    }

    [Fact]
    public void The_podium_stays_until_one_has_seen_it_though_the_host_has_gone_home()
    {
        SetOut();
        Tell(() =>
        {
            // Player 12 comes after the placements have been worked out, and still has to get a
            // row, the third.
            m_match.CalculateGamePlacements();
            m_match.AddPlayer(12);
            m_match.SetPlayerConnectionState(12, BlackboardPlayer.ConnectionState.Connected);
            m_match.SetScreenState(BlackboardScreenState.Podium);
        });
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GameNetPodium && !GUIScreenManager.IsBlocked);
        Send(NetMessageType.ServerQuitting);
        m_host.Stop();
        // Gives the lost connection time to push the podium away, which it must not do.
        Seconds(5);
        var podium = Assert.IsType<GUIScreen_GameNetPodium>(GUIScreenManager.CurrentScreen);
        Assert.Equal((false, 3), (NetClient.Instance!.IsConnected, podium.playerPlacementList!.ElementCount));
        Assert.Equal(12, podium.playerPlacementList.GetElementAt<GUIElement_GameNetPodiumPlacement>(2)!.PlayerUID);
        Press(podium.homeButton);
        // The news about the host has waited until he leaves the podium.
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GameNetDisconnected { titleLabel.text: "The host has gone home" });
    }

    /// <summary>His computer was too slow for the match. In his own rides, he still gets the slopes for the first lessons.</summary>
    [Fact]
    public void A_newcomer_rides_the_same_slope_as_the_others_and_joins_them_again_though_he_has_missed_the_podium()
    {
        // Puts the lessons back to their beginning, so that his own rides call for the first
        // slope.
        OrvikTutorialManager.Step = default;
        SetOut("Mission_Multiplayer_FrostPeaks");
        Assert.False(HasFirstSlope());
        // Goes from loading straight to the lobby: he has seen neither the ride nor the podium of
        // this match.
        Tell(() => m_match.SetScreenState(BlackboardScreenState.Lobby));
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GameNetPodium && !GUIScreenManager.IsBlocked);
        Press(GUIScreen.Get<GUIScreen_GameNetPodium>()!.homeButton);
        // Reads the host's blackboard, so it holds once the guest's message has come in and Answer
        // has entered it.
        Until(() => m_match.FindPlayerByUID(NetManager.LocalPlayerUID)!.state == BlackboardPlayer.State.Ready);
        // Back from the match, the terrain behind the lobby is his own again, with the slope that
        // was missing above.
        Until(HasFirstSlope);

        static bool HasFirstSlope() => Terrain.Instance!.Chunks.Any(piece => piece.chunk.spawnSettings.chunkCategory == "first flip");
    }
}
