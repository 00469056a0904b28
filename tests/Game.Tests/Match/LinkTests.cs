/*
 * Plays host and guests against each other over a MemoryNetwork: a NetServer with its own
 * NetClient at HostAddress, and Guest objects that send messages from other addresses. Host starts
 * the server, Come and Join add guests, and Run moves the game and the guests on, without which
 * nothing sent has any effect. Match is what the host holds to be true, guest.Match the copy that
 * has reached a guest, and many tests compare the two. Others do without the server and use a bare
 * NetHost, NetDiscovery or the address functions.
 */
using System.Net;
using Vornhale.Engine;
using static Vornhale.Game.BlackboardPlayer;

namespace Vornhale.Game.Tests;

/// <summary>A host with guests, in memory.</summary>
public sealed class LinkTests : GameTest
{
    const string HostAddress = "192.168.0.2";

    readonly NetClient m_client;
    readonly NetServer m_server;
    readonly List<Guest> m_guests = [];
    /// <summary>
    /// Both events of the client go into this one list, so a test can check their order and also
    /// that none came twice.
    /// </summary>
    readonly List<string> m_heard = [];

    public LinkTests()
    {
        Make<SaveGameManager>();
        // Tests pick these by index, 0 for Moon and 1 for Hats. Guests choose by name, and a name
        // that is not in this list is refused.
        Make<MissionManager>().multiplayerMissions = [Mission("Mission_Multiplayer_Moon"), Mission("Mission_Multiplayer_Hats")];
        (m_client, m_server) = (Make<NetClient>(), Make<NetServer>());
        m_client.Ready += () => m_heard.Add("ready");
        m_client.Disconnected += reason => m_heard.Add(reason.ToString());
    }

    static Mission Mission(string name) => SceneObject.NewTemplate(name).Add<Mission_MultiplayerPointRush>();

    ServerBlackboard Match => m_server.ServerBlackboard;

    /// <summary>
    /// Init is enough to bring in the host's own player: nobody calls Connect here, and yet the
    /// client is connected a moment later. The game code is the last number of the address, as long
    /// as the third is 0.
    /// </summary>
    void Host()
    {
        Assert.True(m_server.Init());
        Run(0.1f);
        Assert.Equal((true, NetState.Ready, "2"), (m_client.IsConnected, m_server.State, m_client.GameCode));
    }

    /// <summary>Another computer of the same network.</summary>
    MemoryNetwork Computer(int number) => new($"192.168.0.{number}", Platform.Network);

    /// <summary>
    /// Only puts the guest among those that Run polls; he has not introduced himself yet. The uid
    /// and the computer are given apart, so that a test can let a stranger use somebody else's
    /// number from another address.
    /// </summary>
    Guest Come(int uid, int? computer = null, string secret = "")
    {
        var guest = new Guest(Computer(computer ?? uid), HostAddress, uid, "Guest " + uid) { Secret = secret };
        m_guests.Add(guest);
        return guest;
    }

    /// <summary>
    /// Gives back the guest whether or not he was let in; the caller looks at IsAccepted or
    /// Rejection. The tenth of a second is six frames, time enough for the question and the answer.
    /// </summary>
    Guest Join(int uid, int? computer = null, string secret = "")
    {
        var guest = Come(uid, computer, secret);
        guest.Join();
        Run(0.1f);
        return guest;
    }

    void Run(float seconds)
    {
        // Rounded up, so that even a fraction of a frame runs one. The game goes first and the
        // guests after it, hence what a guest answers here is read by the host in the next frame
        // at the earliest.
        for (var left = (int)MathF.Ceiling(seconds * 60); left > 0; left--)
        {
            Frames(1);
            foreach (var guest in m_guests) guest.Poll();
        }
    }

    ConnectionState StateOf(int uid) => Match.GetPlayerConnectionState(uid);

    [Fact]
    public void Players_come_ask_and_go()
    {
        Host();
        // A running server cannot be started twice, nor can a connected client connect again. Both
        // calls answer false and leave the match as it is, for the guests can still join.
        Assert.False(m_server.Init());
        Assert.False(m_client.Connect(HostAddress, NetCommType.WiFi));
        Assert.Equal("Expected State to be None (not Ready); programmer error", m_client.ErrorMessage);
        var (ann, bob) = (Join(11), Join(12));
        Assert.Equal((true, "Guest 12", 3), (ann.IsAccepted, ann.Match.FindPlayerByUID(12)!.displayName, m_client.ClientBlackboard.Players.Count));

        // Behind a minimised window the host goes on: the others would lose him.
        Platform.IsMinimised = true;
        // Longer than the fifteen seconds after which silence would end a connection.
        Run(20);
        Assert.Equal((true, ConnectionState.Connected), (ann.IsConnected, StateOf(11)));
        Platform.IsMinimised = false;

        // Checked on Bob's copy and on that of the host's client, so the change has made the whole
        // way from one guest through the host to the others.
        ann.SetState(BlackboardPlayer.State.Ready);
        ann.Say(NetMessageType.SetMission, 11, "Mission_Multiplayer_Moon");
        ann.Say(NetMessageType.RequestStartGame, 11);
        Run(0.1f);
        Assert.Equal((BlackboardPlayer.State.Ready, "Mission_Multiplayer_Moon", BlackboardScreenState.Countdown),
            (bob.Match.FindPlayerByUID(11)!.state, bob.Match.MissionName, m_client.ClientBlackboard.ScreenState));
        // Two choices that must not count: Hats comes while the countdown runs, and Nowhere is no
        // known mission. In between Bob stops the countdown, which any guest may do, and his uid
        // is kept for the others to see.
        bob.Say(NetMessageType.SetMission, 12, "Mission_Multiplayer_Hats");
        bob.Say(NetMessageType.CancelStartGame, 12);
        bob.Say(NetMessageType.SetMission, 12, "Nowhere");
        Run(0.1f);
        Assert.Equal((BlackboardScreenState.Lobby, 12, "Mission_Multiplayer_Moon"),
            (ann.Match.ScreenState, ann.Match.CountdownCancelPlayerUID, ann.Match.MissionName));

        // One leaves on purpose, the other's cable breaks, and he comes back.
        bob.Leave();
        ann.HangUp();
        Run(0.1f);
        Assert.Equal((ConnectionState.None, ConnectionState.Lost), (StateOf(12), StateOf(11)));

        // Nobody rides against an empty seat.
        m_client.ClientBlackboard.RequestStartGame();
        Run(0.1f);
        Assert.Equal(BlackboardScreenState.Lobby, Match.ScreenState);
        Join(11);
        Assert.Equal(ConnectionState.Connected, StateOf(11));

        m_server.Shutdown();
        Run(3);
        // The list has a second guest 11 by now, since coming back made a new object; the last one
        // is the one still connected.
        Assert.Equal((true, NetState.None, true), (m_guests[^1].HostHasQuit, m_server.State, m_client.IsReadyToConnect));
        Assert.Equal(["ready", "ServerShutdown"], m_heard);
    }

    [Fact]
    public void Not_everybody_gets_in()
    {
        Host();
        // A wrong version, a description that is no JSON object, missing arguments and the uid 0
        // all get the same answer, VersionMismatch.
        var late = Come(20);
        late.Join(version: 6);
        var vague = Come(21);
        vague.Join(about: "[]");
        var silent = Come(23);
        silent.Say(NetMessageType.NegotiateConnection, (byte)7, null, 23, null);
        var nobody = Come(0, computer: 22);
        nobody.Join();
        Run(0.1f);
        Assert.All([late, vague, silent, nobody], guest => Assert.Equal(NetRejectConnectionReason.VersionMismatch, guest.Rejection));

        // Three guests and the host fill the four seats, so the next one is refused as ServerFull.
        for (var uid = 11; uid <= 13; uid++) Assert.True(Join(uid).IsAccepted);
        Assert.Equal(NetRejectConnectionReason.ServerFull, Join(14).Rejection);

        // The seat of somebody who is still there, and that of the host.
        Assert.Equal(NetRejectConnectionReason.Kicked, Join(13, computer: 30).Rejection);
        Assert.False(Join(NetManager.LocalPlayerUID, computer: 31).IsAccepted);

        // Back before the old connection has broken: only the new one's end counts.
        var (old, again) = (m_guests.Find(guest => guest.UID == 13)!, Join(13));
        old.HangUp();
        Run(0.1f);
        Assert.Equal((true, ConnectionState.Connected), (again.IsAccepted, StateOf(13)));
        again.HangUp();
        Run(0.1f);
        Assert.Equal(ConnectionState.Lost, StateOf(13));
    }

    /// <summary>Everybody in a match knows everybody's number.</summary>
    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Whose_cable_is_pulled_comes_back_to_his_points_whoever_uses_his_number(bool hasHostNoticed)
    {
        Host();
        var (friend, other) = (Join(11, secret: "mine"), Join(12, secret: "his"));
        // No starting points are set on this mission, and its own are 3: with the 2 added here he
        // must come back to 5.
        Match.PrepareForNewGame((Mission_Multiplayer)MissionManager.Instance!.multiplayerMissions[1]);
        Match.AddPoints(11, 2);
        // The two ways to lose a line. HangUp is seen at once and the seat becomes Lost; a silent
        // guest still counts as Connected, so his successor must be able to take over a seat that
        // looks taken.
        if (hasHostNoticed) friend.HangUp();
        else friend.IsSilent = true;
        Run(0.1f);

        // Also from his own address. No refusal goes out, for all who play under that number would take it for theirs.
        var strangers = new[] { Come(11, 30), Come(11, 31, "guessed"), Come(11), Come(11, 32), Come(11, 33) };
        // Three rounds of 1.1 seconds stay far below the fifteen of silence, so in the unnoticed
        // case the seat is still Connected when it is checked.
        for (var second = 0; second < 3; second++)
        {
            foreach (var stranger in strangers[..3]) stranger.Join();
            strangers[3].Join(version: 6);
            strangers[4].Join(about: "[]");
            Run(1.1f);
        }
        Assert.All(strangers, stranger => Assert.Equal((false, null), (stranger.IsAccepted, stranger.Rejection)));
        Assert.Equal(hasHostNoticed ? ConnectionState.Lost : ConnectionState.Connected, StateOf(11));

        // By now his computer has another address.
        var again = Join(11, computer: 40, secret: "mine");
        strangers[0].Say(NetMessageType.PlayerDead, 11);
        friend.Say(NetMessageType.UserQuitting, 11);
        // Twenty seconds are enough for the old silent connection to run out as well. Its end must
        // not touch the seat, which the new one holds by now.
        Run(20);
        Assert.Equal((true, 5, false, ConnectionState.Connected), (again.IsAccepted, again.Me!.gamePoints, again.Me.isDead, StateOf(11)));
        Assert.Equal((5, "Guest 11"), (other.Match.FindPlayerByUID(11)!.gamePoints, other.Match.FindPlayerByUID(11)!.displayName));
    }

    [Fact]
    public void One_spoiler_neither_stops_the_match_nor_wins_it()
    {
        Host();
        var (ann, villain) = (Join(11), Join(12));

        // Stops each countdown.
        var stopped = 0;
        // Three of the eight countdowns are stopped, then the villain has used up his share and
        // the fourth runs on. The cancel in the name of 0 gets him no further; otherwise all eight
        // would have stopped.
        for (var i = 0; i < 8; i++)
        {
            ann.Say(NetMessageType.RequestStartGame, 11);
            Run(0.1f);
            villain.Say(NetMessageType.CancelStartGame, 0);
            villain.Say(NetMessageType.CancelStartGame, 12);
            Run(0.1f);
            if (Match.ScreenState == BlackboardScreenState.Lobby) stopped++;
        }
        Assert.Equal(3, stopped);

        // His own match the host may hold up as long as he likes.
        m_client.ClientBlackboard.CancelStartGame();
        for (var i = 0; i < 4; i++)
        {
            ann.Say(NetMessageType.RequestStartGame, 11);
            Run(0.1f);
            Assert.Equal((BlackboardScreenState.Countdown, true), (Match.ScreenState, m_client.ClientBlackboard.MayStopCountdown));
            m_client.ClientBlackboard.CancelStartGame();
            Run(0.1f);
        }
        Assert.Equal(BlackboardScreenState.Lobby, Match.ScreenState);

        // Says that he has found hats, or a parcel, and pauses whenever he can.
        var hats = (Mission_Multiplayer)MissionManager.Instance!.multiplayerMissions[1];
        (hats.startingPoints, hats.maxPoints) = (0, 30);
        Match.PrepareForNewGame(hats);
        villain.Say(NetMessageType.AddPoints, 12, 100);
        Run(0.1f);
        Assert.Equal(1, Match.FindPlayerByUID(12)!.gamePoints);
        int paused = 0, parcels = 0, found = 0;
        // Six hundred rounds of a tenth of a second make a minute. Of that the villain may hold up
        // at most 120 rounds, twelve seconds, although he asks for a pause in each and Ann ends
        // one only every third second.
        for (var i = 0; i < 600; i++)
        {
            // She was fast, and has really found two.
            if (i is 0 or 50) ann.Say(NetMessageType.PowerupPickedUp, 11, "Powerup_Fish");
            villain.Say(NetMessageType.IsPaused, true, 12, (byte)NetPauseReason.UserInput);
            villain.Say(NetMessageType.PowerupPickedUp, 12, "Powerup_Fish");
            if (Match.IsPaused && i % 30 == 0) ann.Say(NetMessageType.IsPaused, false, 11, (byte)NetPauseReason.UserInput);
            Run(0.1f);
            if (Match.IsPaused) paused++;
            if (Match.FindPlayerByUID(12)!.powerupName.Length > 0) parcels++;
            if (Match.FindPlayerByUID(11)!.powerupName.Length > 0) found++;
            // Both slots are emptied after counting, so a parcel is counted once and the next one
            // finds room. The villain gets six to eight from 600 claims, while both of Ann's
            // count, five seconds apart.
            Match.FindPlayerByUID(11)!.powerupName = Match.FindPlayerByUID(12)!.powerupName = "";
        }
        Assert.InRange(paused, 1, 120);
        Assert.InRange(parcels, 6, 8);
        Assert.Equal(2, found);
    }

    /// <summary>Strangers wait until somebody calls them: they would only be turned away.</summary>
    [Fact]
    public void Only_whoever_was_lost_in_a_ride_hears_that_his_seat_is_kept()
    {
        // With three guests the table is full, so the newcomer below can only get in through the
        // seat of the lost one.
        Host();
        for (var uid = 11; uid <= 13; uid++) Join(uid);
        Match.PrepareForNewGame((Mission_Multiplayer)MissionManager.Instance!.multiplayerMissions[1]);
        Match.SetScreenState(BlackboardScreenState.Game);
        m_guests[0].HangUp();
        Run(0.1f);
        // Both listen on the search port, one at the address of the lost guest and one at a
        // strange one. Within four seconds only the former hears anything.
        var (his, stranger) = (Computer(11).OpenDatagrams(NetManager.UDP_SEARCH_PORT)!, Computer(20).OpenDatagrams(NetManager.UDP_SEARCH_PORT)!);
        Run(4);
        Assert.Equal((true, false), (his.Receive(out _) is not null, stranger.Receive(out _) is not null));

        // His game has been started anew.
        var again = new Guest(Computer(11), HostAddress, 21, "Guest 11");
        m_guests.Add(again);
        again.Join();
        Run(0.1f);
        Assert.Equal((true, 4, ConnectionState.None), (again.IsAccepted, Match.Players.Count, StateOf(11)));
    }

    [Fact]
    public void Nobody_speaks_for_another_or_holds_up_the_match()
    {
        Host();
        var (ann, villain) = (Join(11), Join(12));
        // Never introduces himself, so what he says must have no effect, not even in his own name.
        var stranger = Come(13);
        stranger.Say(NetMessageType.PlayerDead, 13);
        stranger.Say(NetMessageType.SetMission, 0, "his");
        foreach (var uid in new[] { 11, NetManager.LocalPlayerUID })
        {
            villain.Say(NetMessageType.PlayerDead, uid);
            villain.Say(NetMessageType.UserQuitting, uid);
            villain.Say(NetMessageType.IsPaused, true, uid, (byte)2);
        }
        Run(0.1f);
        Assert.All(Match.Players, player => Assert.Equal((false, ConnectionState.Connected), (player.isDead, player.connectionState)));
        Assert.Equal((false, ""), (Match.IsPaused, Match.MissionName));

        // Rubbish, arguments of the wrong kind, and lengths that do not exist.
        var updates = ann.Updates;
        foreach (var rubbish in (byte[][])[[5, 0, 0, 0, 0xFA, 110, 255, 255, 255], [8, 0, 0, 0, 0xFA, 112, 1, 102, 255, 255, 255, 127],
            [3, 0, 0, 0, 0xFA, 120, 9], [2, 0, 0, 0, 0x77, 1]]) villain.SendRaw(rubbish);
        villain.Say(NetMessageType.IsPaused, 12, true, (byte)2);
        villain.Say(NetMessageType.PingRequest, 1f);
        // All five hundred go out before a single frame has run. Ann hears between five and twenty
        // of them, and in two seconds, 120 frames, no more than 60 updates: the flood does not
        // make the host send faster.
        for (var i = 0; i < 500; i++) villain.Say(NetMessageType.SendSpeech, 12, 0, "Buy soup!", "");
        Run(2);
        Assert.InRange(ann.Messages.Count(message => message.dataString == "Buy soup!"), 5, 20);
        Assert.InRange(ann.Updates - updates, 1, 60);
        // Rubbish is dropped but does not cost him his connection.
        Assert.True(villain.IsConnected);
    }

    /// <summary>All that is kept travels with every update, and one that is too long reaches nobody.</summary>
    [Fact]
    public void Whoever_talks_without_end_and_never_listens_harms_nobody()
    {
        Host();
        var (ann, villain) = (Join(11), Join(12));
        // He goes on talking but takes nothing in, so what is meant for him piles up at the host.
        villain.IsSilent = true;
        villain.Say(NetMessageType.SetPlayerDisplayName, 12, new string('W', 4000));
        Match.SendPlayerMessage(12, new BlackboardMessage { type = BlackboardMessageType.UnlockMission, dataString = "place" });
        // Fourteen seconds, one less than silence is given. He talks every twelfth frame, 70 times
        // in all, and to himself, so that his own queue fills. At most 52 messages are kept, and
        // the unlocked mission, which came before them, must still be there.
        for (var i = 0; i < 14 * 60; i++)
        {
            if (i % 12 == 0) villain.Say(NetMessageType.SendSpeech, 12, 12, i + new string('W', 1900), new string('W', 1900));
            Run(1 / 60f);
        }
        Match.SetCountdown(2);
        Run(0.1f);
        var unread = Match.FindPlayerByUID(12)!.messages;
        // The name of 4000 letters is cut to 24. That Ann sees the countdown shows that updates
        // still fit into a packet.
        Assert.Equal((24, 2), (ann.Match.FindPlayerByUID(12)!.displayName.Length, ann.Match.Countdown));
        Assert.Equal((true, true), (unread.Count <= 52, unread.Exists(message => message.dataString == "place")));
        Assert.All(unread, message => Assert.True(message.dataString.Length <= 120 && message.extraDataString.Length <= 24));

        // Whatever else makes it too long: the host's frame goes on.
        Match.SetPlayerOnlinePlayerId(11, new string('x', NetLink.LongestPacket));
        Run(0.1f);
        Match.SetPlayerOnlinePlayerId(11, "");
        Match.SetCountdown(1);
        Run(0.1f);
        Assert.Equal(1, ann.Match.Countdown);
    }

    [Fact]
    public void A_pause_ends_with_whoever_has_asked_for_it()
    {
        Host();
        var (ann, bob) = (Join(11), Join(12));
        // Only sends the request; the caller has to Run before the host knows of it.
        void Pause(Guest guest) => guest.Say(NetMessageType.IsPaused, true, guest.UID, (byte)NetPauseReason.UserInput);
        Pause(ann);
        Run(0.1f);

        // Bob's window closes: he asks for a pause, says good-bye and is gone. Ann's pause stays.
        Pause(bob);
        bob.Leave();
        Run(0.1f);
        Assert.True(Match.IsPaused);
        // A broken line ends a pause just as a good-bye does, or the others would wait for
        // somebody who cannot end it.
        ann.HangUp();
        Run(0.1f);
        Assert.False(Match.IsPaused);

        bob = Join(12);
        Pause(bob);
        bob.Say(NetMessageType.UserQuitting, 12);
        Run(0.1f);
        Assert.False(Match.IsPaused);

        // Asked for too late, it does not stop the next match.
        Pause(Join(13));
        Run(0.1f);
        Match.PrepareForNewGame((Mission_Multiplayer)MissionManager.Instance!.multiplayerMissions[0]);
        Assert.False(Match.IsPaused);
    }

    [Fact]
    public void A_window_that_closes_gives_back_its_seat()
    {
        // A bare host that never answers. The good-bye must therefore go out even from a client
        // that was not let in yet.
        var host = NetHost.Start(NetManager.TCP_PORT, "Ann")!;
        var heard = new List<NetMessageType>();
        // The kind of a message is the second byte of its packet.
        host.Received += (_, packet) => heard.Add((NetMessageType)packet[1]);
        Assert.True(m_client.Connect(HostAddress, NetCommType.WiFi));
        for (var i = 0; i < 10; i++)
        {
            host.Poll();
            Frames(1);
        }
        Runtime.Quit();
        Frames(1);
        host.Poll();
        Assert.Equal([NetMessageType.NegotiateConnection, NetMessageType.UserQuitting], heard);
    }

    [Fact]
    public void A_bad_connection_is_told_and_silence_ends_it_after_fifteen_seconds()
    {
        Host();
        var (quick, slow, silent) = (Join(11), Join(12), Join(13));
        // A delay of 0.3 is enough for Medium. The state travels with the updates, so each guest
        // also sees how the others are connected.
        slow.Delay = 0.3;
        Run(5);
        Assert.Equal((PingState.Low, PingState.Medium), (quick.Me!.pingState, quick.Match.FindPlayerByUID(12)!.pingState));
        silent.IsSilent = true;
        // After 13 seconds of silence he is still in, though with a High ping; after 17 he is
        // Lost. The slow one stays connected, since late answers are still answers.
        Run(13);
        Assert.Equal((ConnectionState.Connected, PingState.High), (StateOf(13), Match.FindPlayerByUID(13)!.pingState));
        Run(4);
        Assert.Equal((ConnectionState.Lost, ConnectionState.Connected), (StateOf(13), StateOf(12)));
    }

    [Fact]
    public void Whoever_joins_another_host_hears_how_it_went_and_can_come_back()
    {
        // Only the wire: a host without a match.
        var (host, answers) = (NetHost.Start(NetManager.TCP_PORT, "Ann")!, new Queue<(NetMessageType, object?[])>());
        var secrets = new List<string>();
        // Plays the host by hand: each introduction has its secret noted and is answered with
        // whatever waits in the queue. Answers must therefore be queued before the client
        // connects.
        host.Received += (_, packet) =>
        {
            if (packet[1] != (byte)NetMessageType.NegotiateConnection) return;
            secrets.Add(HashtableUtils.GetString((Dictionary<string, object?>)Json.Parse((string)new NetReader(packet.AsMemory(2)).ReadArguments()[3]!)!,
                "secret", ""));
            while (answers.TryDequeue(out var answer))
            {
                var writer = new NetWriter();
                writer.Write((byte)0xFB);
                writer.WriteMessage(answer.Item1, answer.Item2);
                host.SendToAll(writer.Written);
            }
        };
        // Takes the place of Run, because this host has to be polled as well.
        void Play(float seconds)
        {
            for (var left = seconds * 60; left > 0; left--)
            {
                host.Poll();
                Frames(1);
            }
        }
        var uid = NetManager.LocalPlayerUID;
        // The first refusal is meant for another uid and must be passed over; only the second ends
        // the attempt. So ServerFull is heard, and heard once.
        answers.Enqueue((NetMessageType.RejectConnection, [uid + 1, (byte)1]));
        answers.Enqueue((NetMessageType.RejectConnection, [uid, (byte)2]));
        Assert.True(m_client.Connect(HostAddress, NetCommType.WiFi));
        Play(0.5f);
        Assert.Equal(["ServerFull"], m_heard);
        // Straight after a refusal he cannot try again; a second later, below, he can.
        Assert.False(m_client.Reconnect());
        Play(1);

        // In, and the cable breaks.
        var match = Make<ServerBlackboard>("match");
        match.AddPlayer(uid);
        var update = new NetWriter();
        match.Serialise(update);
        answers.Enqueue((NetMessageType.AcceptConnection, [uid]));
        answers.Enqueue((NetMessageType.BlackboardUpdate, [update.ToArray()]));
        Assert.True(m_client.Reconnect());
        Play(0.5f);
        Assert.Equal((true, NetCommType.WiFi, "2"), (m_client.IsConnected, m_client.CommType, m_client.GameCode));

        // By the same secret he gets his seat back.
        Assert.Equal([32, 32], secrets.Select(static secret => secret.Length));
        Assert.Single(secrets.Distinct());
        m_client.DebugLoseConnection();
        Play(2);
        // Nobody is at this address. Connect still answers true, and the failure is heard later as
        // a second ConnectionLost.
        Assert.True(m_client.Connect("192.168.0.99", NetCommType.WiFi));
        Play(1);
        Assert.Equal(["ServerFull", "ready", "ConnectionLost", "ConnectionLost"], m_heard);
    }

    [Fact]
    public void Hosts_are_heard_and_forgotten()
    {
        var discovery = Make<NetDiscovery>();
        Assert.True(discovery.Init());
        Run(0.1f);
        var caller = Computer(23).OpenDatagrams(0)!;

        // "Ann" with the face "x".
        byte[] advert = [0x0B, 0, 0, 0, 0xF0, 0xEF, 0xBE, 0x37, 0x13, 3, 0x41, 0x6E, 0x6E, 1, 0x78];
        Assert.Equal(advert, NetDiscoveryImpl_WiFi.WriteAdvert("Ann", "x"));
        // Only the whole advert makes an entry. The one cut off after twelve bytes and the three
        // loose bytes are passed over.
        caller.Send(advert, IPAddress.Broadcast, 5130);
        caller.Send(advert[..12], IPAddress.Broadcast, 5130);
        caller.Send([1, 2, 3], IPAddress.Broadcast, 5130);
        Run(0.1f);
        var known = Assert.Single(discovery.ServerList);
        Assert.Equal(("Ann", "x", "192.168.0.23", "23", NetCommType.WiFi), (known.ServerName, known.AvatarName, known.Address, known.GameCode, known.CommType));
        // Together with the tenth of a second before, 9.9 seconds have passed and the host is
        // still listed; at 10.2 he is gone. An advert thus holds for ten seconds.
        Run(9.8f);
        Assert.Single(discovery.ServerList);
        Run(0.3f);
        Assert.Empty(discovery.ServerList);

        // A real host is there at once, and gone as he says so.
        Host();
        Run(0.1f);
        Assert.Equal(HostAddress, Assert.Single(discovery.ServerList).Address);
        m_server.Shutdown();
        // One second is far less than those ten, so the entry goes because the host has said so
        // and not because it grew old.
        Run(1);
        Assert.Empty(discovery.ServerList);
        discovery.Shutdown();
        // Shutting down needs a few frames to finish, and until then a new start is refused.
        Assert.False(discovery.Init());
        Run(0.1f);
        Assert.True(discovery.Init());
    }

    [Fact]
    public void Without_a_network_or_with_a_taken_port_the_host_says_why()
    {
        Platform.Network.IsUnplugged = true;
        // Init comes first in the tuple, so the message and the state are those of this attempt. A
        // failed start leaves None behind, from which the server can be started again, as the call
        // of Host at the end shows.
        Assert.Equal((false, "No local address", NetState.None), (m_server.Init(), m_server.ErrorMessage, m_server.State));
        Platform.Network.IsUnplugged = false;
        var other = Platform.Network.Listen(NetManager.TCP_PORT)!;
        Assert.Equal((false, "Could not start game server", NetState.None), (m_server.Init(), m_server.ErrorMessage, m_server.State));
        other.Close();
        Run(0.1f);
        Host();
    }

    [Fact]
    public void Codes_lead_back_to_their_addresses()
    {
        // The code is the third number times 256 plus the fourth: 1 * 256 + 23 = 279. Whatever
        // goes beyond these two numbers is ignored when reading: 65815 is 65536 + 279 and leads to
        // the same address. A letter makes it no code at all.
        Assert.Equal("279", NetUtilsWiFi.GenerateGameCode(IPAddress.Parse("192.168.1.23")));
        Assert.Equal("192.168.1.23", NetUtilsWiFi.LookupGameCode("279")?.ToString());
        Assert.Equal("192.168.1.23", NetUtilsWiFi.LookupGameCode("65815")?.ToString());
        Assert.Null(NetUtilsWiFi.LookupGameCode("27a"));
        Assert.Equal((false, false, true), (NetUtilsWiFi.IsValidAddress(IPAddress.Loopback), NetUtilsWiFi.IsValidAddress(IPAddress.Parse("169.254.10.3")),
            NetUtilsWiFi.IsValidAddress(IPAddress.Parse("127.0.0.2"))));
    }

    /// <summary>Friends find him where he is at home, whatever else his computer is on. A card shares a way out, and has a hardware address, or not.</summary>
    [Theory]
    [InlineData("192.168.0.7", "out hardware 10.0.0.5, out hardware 192.168.0.7")]
    [InlineData("10.0.0.5", "hardware 192.168.122.1, out hardware 10.0.0.5, hardware 192.168.56.1")]
    [InlineData("10.0.0.5", "out 192.168.178.201, out hardware 10.0.0.5")]
    [InlineData("10.0.0.5", "out hardware 10.0.0.5, out 192.168.178.201")]
    [InlineData("192.168.178.201", "out 192.168.178.201")]
    [InlineData("192.168.0.7", "hardware 192.168.0.7")]
    public void A_host_is_where_his_home_is(string address, string cards)
    {
        // The last word of each part is the address, and the words before it set the two flags.
        // The rows show the order: a card with both flags beats one that lacks either, wherever it
        // stands in the list; among those with both, 192.168 goes before 10; and a card that is
        // alone is taken even if it lacks one.
        Platform.Network.Cards = [.. cards.Split(", ").Select(static card => new NetworkCard(card.Contains("out"), card.Contains("hardware"),
            [(IPAddress.Parse(card.Split(' ')[^1]), IPAddress.Broadcast)]))];
        Assert.Equal(address, NetUtilsWiFi.DefaultLocalAddress?.ToString());
    }
}
