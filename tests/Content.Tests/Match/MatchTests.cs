/*
 * Hosts a multiplayer match in the running game and plays the other side with two simulated guests
 * on an in-memory network. The constructor brings the game to the lobby and has both guests join
 * and report ready. Tests that ride then call Start, which takes the lobby through loading to the
 * running match. From there they change the host's blackboard or let a guest send a message, and
 * wait for the outcome with Until. Until is the heartbeat: it advances frames, steers the rider
 * and polls the guests, so guest traffic moves only while it runs.
 */
namespace Vornhale.Content.Tests;

/// <summary>The whole game hosts a match, and players without a game join it.</summary>
public sealed class MatchTests : GameTest
{
    /// <summary>
    /// Index 0 is UID 11 and index 1 is UID 12. Tests pick guests by index but name them by UID in
    /// messages, so the order of joining matters.
    /// </summary>
    readonly List<Guest> m_guests = [];
    readonly Sight m_sight = new();
    /// <summary>
    /// Not readonly, because a test may put another hand in its place before it calls Start. Until
    /// asks it in every frame that has a rider on the game screen.
    /// </summary>
    Hand m_hand = new CarefulHand();

    public MatchTests()
    {
        OpenGame();
        // What m_sight has taken in is told of a moved origin, since Until feeds it over many
        // frames and m_hand decides from it.
        Location.OriginChanged += m_sight.Shift;
        SaveGameManager.AddTokens(5);
        SaveGameManager.LocalPlayerAvatarName = "avatar_poncho";
        Seconds(1);
        var lobby = GUIScreen.Get<GUIScreen_HubVersus>()!;
        lobby.SetInitialMode(GUIScreen_HubVersus.DiscoverMode.Host);
        // If the screens are blocked, no transition is asked for and the assertion passes. The
        // wait for the lobby below then decides whether the game got there.
        Assert.True(GUIScreenManager.IsBlocked || GUIScreen_HubScreenTransition.TransitionTo(lobby, "versus"));
        Until(() => lobby.CurrentState == GUIScreen_HubVersus.State.Lobby, 5);
        // Without a time limit this cannot bind to the Until below, which demands one, so an
        // inherited overload does the waiting. There are no guests to poll yet.
        Until(static () => All<ModelMesh>(includeInactive: false).Exists(static figure => figure.Name == "rider_on_bench"));
        for (var uid = 11; uid <= 12; uid++)
        {
            // The UID is also the last part of the guest's address: UID 11 sits at 192.168.0.11.
            // Both guests are pointed at the host's 192.168.0.2.
            var guest = new Guest(new MemoryNetwork("192.168.0." + uid, Platform.Network), "192.168.0.2", uid, "Guest " + uid);
            guest.Join();
            // Has to happen before the wait, because Until polls only the guests in this list, and
            // one who is not polled would not hear that he was accepted.
            m_guests.Add(guest);
            Until(() => guest.IsAccepted, 1);
            guest.SetState(BlackboardPlayer.State.Ready);
        }
        Until(GUIScreen_HubVersus.AreAllMultiplayerPlayersReady, 1);
    }

    /// <summary>
    /// The host's own blackboard. Each guest has a copy of his own in guest.Match, so a check that
    /// something went over the network has to read that one instead.
    /// </summary>
    static ServerBlackboard Match => NetServer.Instance!.ServerBlackboard;

    /// <summary>The player rides, and his guests say what they are told to.</summary>
    void Until(Func<bool> isSo, float seconds, Action<Guest>? tell = null)
    {
        // Time is counted in frames, 60 to the second, so 0.5 gives 30 of them. The condition is
        // asked before each frame, and one that holds already costs no frame. It is asked once
        // more in the final assertion, so it must bear being called again.
        for (var left = seconds * 60; left > 0 && !isSo(); left--)
        {
            Frames(1);

            // What is built beside the game takes its own time.
            if (MissionManager.Instance is { IsLoadingMission: true }) Thread.Sleep(16);
            // On other screens the loop leaves LiftInput as it was. Look comes before Holds, so
            // that the hand decides on what is in sight in this very frame.
            if (GUIScreenManager.CurrentScreen is GUIScreen_Game && Player.Instance is { } rider)
            {
                m_sight.Look(rider, Time.Now);
                rider.LiftInput = m_hand.Holds(rider, m_sight, Time.Now) ? 1 : 0;
            }
            foreach (var guest in m_guests)
            {
                // Polled first, so that the answer below and the test's own tell act on the newest
                // state this guest has received.
                guest.Poll();
                // Only the first guest reports by himself that he has loaded. The second one is
                // left out on purpose: Start uses his silence to show that the host waits.
                if (guest is { UID: 11, Match.ScreenState: BlackboardScreenState.Loading, Me.state: BlackboardPlayer.State.Loading })
                    guest.SetState(BlackboardPlayer.State.Loaded);
                tell?.Invoke(guest);
            }
        }
        Assert.True(isSo(), $"{Match.ScreenState} on {GUIScreenManager.CurrentScreen?.Name}");
    }

    /// <summary>
    /// Needs the lobby on screen and both guests ready. It returns with the match in the Game state
    /// and a rider on the slope, so callers can use Player.Instance at once.
    /// </summary>
    void Start(string mission)
    {
        Until(static () => !GUIScreenManager.IsBlocked, 1);
        var cards = GUIScreen.Get<GUIScreen_HubVersus>()!.missionList!;
        Click(cards.FindElement<GUIElement_HubNetLobbyMission>(card => card.Mission!.Name == mission)!.button);
        Until(() => Match.MissionName == mission, 1);
        // The second guest asks for the start, not the host, so this also covers a request that
        // comes over the network.
        m_guests[1].Say(NetMessageType.RequestStartGame, 12);

        // From then on there is no way back.
        Until(() => MissionManager.Instance!.IsLoadingMission, 10);
        // OnBack returns false here, which means the loading screen refuses to be left.
        Assert.False(GUIScreenManager.CurrentScreen!.OnBack());

        // Nobody sets off before the second guest is there, whose computer is slower than the host's.
        Until(static () => Mission.Instance is Mission_Multiplayer { IsLocalLoadComplete: true }, 15);
        // The host has finished loading by now. Half a second more gives a match that does not
        // wait for the second guest the time to leave Loading, which the next line would notice.
        Seconds(0.5f);
        Assert.Equal(BlackboardScreenState.Loading, Match.ScreenState);
        m_guests[1].SetState(BlackboardPlayer.State.Loaded);
        Until(() => Match.ScreenState == BlackboardScreenState.Game && Player.Instance is not null, 15);
    }

    /// <summary>Spawns something from the slope right where the player is.</summary>
    static void Meet(string thing) =>
        Pool.Spawn(AssetStore.Load<SceneObject>(thing)!, Player.Instance!.Object.Position, Player.Instance.Object.Rotation);

    [Fact]
    public void Hats_are_raced_for_to_the_podium_and_on_to_the_next_match()
    {
        Start("Mission_Multiplayer_Hats");

        // Nobody has told him yet what a powerup is for.
        Assert.NotNull(CommentManager.Instance!.Object.GetBelow<Comment_PressPowerupButton>());

        // Nobody waits for his empty battery.
        Platform.Devices.padConnected = Platform.Devices.padButtons[(int)PadButton.Action3] = true;
        Until(() => Input.Pad.IsInUse, 1);
        Platform.Devices.padConnected = Platform.Devices.padButtons[(int)PadButton.Action3] = false;
        // Gives a pause brought on by the lost pad half a second to open before the screen is
        // checked.
        var later = Time.Now + 0.5f;
        Until(() => Time.Now > later, 1);
        Assert.IsType<GUIScreen_Game>(GUIScreenManager.CurrentScreen);
        Until(() => Mission.Instance!.PendingTokenCount == 3, 15);
        // One hat short of the 30 that end the match. The bar checked further down should then be
        // filled to 29/30, about 0.97, which is why it asks for more than 0.9.
        Match.AddPoints(11, 29);
        Match.AddPoints(12, 4);
        // For IsPaused the flag comes before the UID, while other messages begin with the UID. The
        // arguments are loosely typed, so mind the order.
        m_guests[1].Say(NetMessageType.IsPaused, true, 12, (byte)NetPauseReason.UserInput);
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GamePause { whoseLabel.text: "Guest 12 has to tie a shoelace." }, 3);
        // The other guest ends the pause, so it need not be the one who began it.
        m_guests[0].Say(NetMessageType.IsPaused, false, 11, (byte)NetPauseReason.UserInput);
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Game, 3);
        Until(() => GUIPiece.Get<GUIPiece_GameNetPoints>()!.FindPlayer(11)!.progressBarFill!.fillAmount > 0.9f, 1);
        // 29 and 5 would make 34, but the result below is 30: points stop at the goal.
        m_guests[0].Say(NetMessageType.AddPoints, 11, 5);
        Until(() => Match.ScreenState == BlackboardScreenState.Podium, 8);
        // The host reaches the podium first and the guest hears of it later, so his copy needs a
        // wait of its own before it is read.
        Until(() => m_guests[1].Match.ScreenState == BlackboardScreenState.Podium, 1);
        Assert.Equal((30, 1, true), (m_guests[1].Match.FindPlayerByUID(11)!.gamePoints, m_guests[1].Match.FindPlayerByUID(11)!.gamePlacement, m_guests[1]
            .Match.IsAnyPlayerWinner()));
        Assert.Equal("avatar_poncho", m_guests[1].Match.FindPlayerByUID(NetManager.LocalPlayerUID)!.avatar);

        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GameNetPodium { IsTransitioning: false }, 3);
        var places = GUIScreen.Get<GUIScreen_GameNetPodium>()!.playerPlacementList!;
        Assert.Equal((3, 11, 1), (places.ElementCount, places.GetElementAt<GUIElement_GameNetPodiumPlacement>(0)!.PlayerUID,
            places.GetElementAt<GUIElement_GameNetPodiumPlacement>(0)!.Placement));

        // Back on the bench, with everybody still there. What lies at the start has paid for the next match.
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_HubVersus { CurrentState: GUIScreen_HubVersus.State.Lobby }, 20, _ => PressHome());
        // Seven tokens are the 5 from the constructor and the 3 found on the way, less one that
        // was paid.
        Assert.Equal((7, 3, true), (SaveGameManager.Tokens, Match.Players.Count, NetClient.Instance!.IsConnected));
        // The last state each guest set was Loaded, and Start counts on guests who are ready.
        foreach (var guest in m_guests) guest.SetState(BlackboardPlayer.State.Ready);
        Start("Mission_Multiplayer_FrostPeaks");
    }

    [Fact]
    public void Whose_pause_a_friend_has_ended_reads_why_nobody_waits_and_rides_on()
    {
        Start("Mission_Multiplayer_Hats");
        var pause = GUIScreen.Get<GUIScreen_GamePause>()!;
        // Counts the lines about a pause that the first guest has received since he joined. The
        // count only grows, so later checks include earlier pauses.
        int Lines() => m_guests[0].Messages.Count(static message => message.dataString.StartsWith("CHATTER_PAUSE_", StringComparison.Ordinal));
        // Match state, panel and clock have to agree, and the panel must have stopped moving.
        // Asking for one of them alone would let a test go on halfway through the change.
        bool Stands(bool isPaused) => (Match.ScreenState == BlackboardScreenState.Pause) == isPaused && pause is { IsTransitioning: false }
            && pause.IsOpen == isPaused && Time.Scale == (isPaused ? 0 : 1);
        void Say(bool isPaused)
        {
            // Sent by the first guest for both directions. Waiting for all of it to settle lets
            // callers check the panel right afterwards.
            m_guests[0].Say(NetMessageType.IsPaused, isPaused, 11, (byte)NetPauseReason.UserInput);
            Until(() => Stands(isPaused), 3);
        }

        // A window that lies minimised asks again once it may. Whoever sits there says so once each time.
        Platform.IsMinimised = true;
        Until(() => Stands(true), 3);
        Say(false);
        // For 18 seconds of real time after the friend ended the pause, the minimised window must
        // leave the match alone. The wait after that allows 3 seconds more, so it asks again about
        // 18 to 21 seconds later.
        var later = Time.RealNow + 18;
        Until(() => pause.IsOpen || Time.RealNow > later, 20);
        Assert.False(pause.IsOpen);
        Until(() => Stands(true), 3);
        // Restored before the pause is ended, or the window would have reason to ask a third time
        // and the two lines counted below could become three.
        Platform.IsMinimised = false;
        Say(false);
        Assert.Equal(2, Lines());

        // By hand the panel opens for him alone, and stays until he has read it.
        GUIScreenManager.Instance!.OnBack();
        // Distance is the proof that the ride goes on behind the open panel: 30 units have to pass
        // within 3 seconds.
        var way = Mission.Instance!.CurrentDistance;
        Until(() => Mission.Instance.CurrentDistance > way + 30, 3);
        Assert.Equal((true, 1, BlackboardScreenState.Game), (pause.IsOpen, Time.Scale, Match.ScreenState));
        Assert.Equal("Somebody got cold waiting. The run goes on. Yours, too.", pause.whoseLabel!.text);

        // As far away as in the ride: he sees where he steers.
        Assert.InRange(MainCamera.Instance!.Object.Position.Z, -1000, -80);
        GUIScreenManager.Instance.OnBack();
        Until(() => Stands(false), 3);

        // Anybody else's pause takes it over, and goes with it.
        GUIScreenManager.Instance.OnBack();
        Until(() => pause is { IsOpen: true, IsTransitioning: false }, 3);
        // The panel is already open for him alone. Say returns only when the match itself is
        // paused and time stands still, so the same panel has changed its meaning.
        Say(true);
        Assert.Equal("Guest 11 has to tie a shoelace.", pause.whoseLabel.text);
        Say(false);

        // He need not wait to give up.
        GUIScreenManager.Instance.OnBack();
        Until(() => pause is { IsOpen: true, IsTransitioning: false }, 3);
        Press(pause.homeButton);
        Until(() => GUIPiece.Get<GUIPiece_Tip>() is { IsShown: true }, 2);
        // Still the two lines from the minimised window: panels opened by hand told the friends
        // nothing. Time runs on even while the question is shown.
        Assert.Equal((2, 1), (Lines(), Time.Scale));
    }

    [Fact]
    public void A_flame_from_a_parcel_waits_for_whoever_is_rolled_up()
    {
        Start("Mission_Multiplayer_Hats");
        // With one kind left in the list, the draw can give nothing but the blue flame.
        PowerupManager.Instance!.PowerupList.RemoveAll(static powerup => powerup is not Powerup_SuperBlueBoost);
        var slot = GUIPiece.Get<GUIPiece_GamePowerup>()!;
        slot.OnPickUpPowerup(null);
        Until(() => slot.CurrentState == GUIPiece_GamePowerup.PowerupState.Selected, 5);
        Assert.True(slot is { nameLabel.text: "Blue Flame", nameTransition.IsShowing: true });
        var (rider, roll) = (Player.Instance!, AssetStore.Load<Player>("Players/skier_rolled")!);
        // Puts the rider into the rolled-up body directly instead of waiting for a fall to do it.
        // Player.Instance changes with the body, so the code below reads it anew.
        var ball = rider.Mount(roll, rider.Object.Position, rider.Object.Rotation, false, default, null, sendEvents: false);
        slot.UsePowerup();
        // Still Selected means that the use was refused and the powerup was not spent, so it can
        // be tried again later.
        Assert.Equal(GUIPiece_GamePowerup.PowerupState.Selected, slot.CurrentState);
        ((Player_Snowball)ball).BreakSnowball(false);

        // Ice it melts, and burns on whoever comes out.
        Until(static () => Player.Instance is Player_Frozen, 5, static _ => Player.Instance!.Freeze());
        slot.UsePowerup();
        Until(() => Player.Instance is { IgnitionLevel: FlamePowerup.Level.SuperBlue }, 1);
    }

    [Fact]
    public void Whatever_friends_find_in_their_parcels_works_on_the_leader()
    {
        Start("Mission_Multiplayer_Hats");
        var (me, slot, strip) = (NetManager.LocalPlayerUID, GUIPiece.Get<GUIPiece_GamePowerup>()!, GUIPiece.Get<GUIPiece_GameNetPoints>()!);
        // 19 and the hat he meets next make 20, which puts the host ahead of guests who have none.
        // The slap then takes five, hence the 15 below.
        Match.AddPoints(me, 19);
        Meet("Match/hat");
        Until(() => Match.FindPlayerByUID(me)!.gamePoints == 20, 1);

        // A fall costs five hats.
        Throw("Slap", () => Player.Instance is Player_Tumble && Match.FindPlayerByUID(me)!.gamePoints == 15);
        Until(() => strip.FindPlayer(11)!.Object.GetBelow<GUISpeechBubble>(includeInactive: true)!.speechLabel!.text.Length > 0, 1);
        // The next throw should meet a rider on his feet, so the tumble has to be over first.
        Until(static () => Player.Instance is { category: "skier", Actor.OnGround: true }, 10);

        // The player finds a fish, too, and chooses who gets it. Left to chance, it would not reach somebody who has been caught.
        m_guests[1].Say(NetMessageType.PlayerDead, 12);
        Until(() => Match.FindPlayerByUID(12)!.isDead, 1);
        // The order matters: the powerup must lie in the slot, then a target is chosen, then it is
        // used. The guest who was declared dead is the one chosen.
        Find("Slap");
        Click(strip.FindPlayer(12)!.button);
        Click(slot.powerupButton);
        Until(() => m_guests[1].Messages.Exists(static message => message.dataString == "Powerup_Slap"), 1);

        // Crossed wires swap left and right.
        Throw("ReverseControls", static () => Player.ReverseControls);
        // Throws him up and forward, so that there is air enough for a trick.
        Player.Instance!.Actor!.Velocity = new(40, 40);
        // Down in even frames and up in odd ones, so the key is pressed anew again and again until
        // a press falls where a trick can begin.
        Until(static () => Player.Instance is { IsPerformingTrick: true }, 3, _ => Platform.Devices.keys[(int)Key.A] = Time.FrameCount % 2 == 0);
        // Released by hand, as the loop may have stopped with the key down, and that would steer
        // the rest of the ride.
        Platform.Devices.keys[(int)Key.A] = false;
        Assert.Equal(Player.TrickDirection.Right, Player.Instance!.CurrentTrick!.direction);

        Throw("Flip", static () => MainCamera.Instance!.FlipVertical);
        Throw("Magnet", static () => All<MagnetBackpack>(includeInactive: false).Count == 1);
        Throw("Bedtime", static () => Player.Instance is Player_Sleeping);
        Throw("ColdFeet", static () => Player.Instance is Player_IceCube);
        Find("Rocket");
        Click(slot.powerupButton);
        // This one the host uses on himself, so no guest and no target take part.
        Until(static () => Player.Instance is { Name: "skier_rocket" }, 1);

        // While the ball waits beyond the edge of the screen, the name follows it up and down only.
        Throw("Snowball", static () => All<MissileBehaviour>(includeInactive: false) is [var ball]
            && All<GUIWorldSpaceLabel>(includeInactive: false).Exists(label => label is { Text: "Guest 11", root.Alpha: > 0.5f }
                && GUIUtils.WorldToLocalPosition(ball.Object.Position, label.Object.Parent!).Y + ball.ownerLabelOffset.Y - label.Object.LocalPosition.Y
                    is > -1 and < 1));
        Throw("Obelisk", static () => All<ObeliskBehaviour>(includeInactive: false).Count == 1);

        void Throw(string thing, Func<bool> works)
        {
            // The host lets nobody throw faster than once a second.
            Seconds(1);
            // The effect must not be there yet, or the wait below would succeed without the throw.
            Assert.False(works(), thing);
            // The host has to know that the guest owns the powerup before the guest says he has
            // used it. The last argument of the message is the victim, here the host.
            Match.GivePowerupToPlayer(11, "Powerup_" + thing);
            m_guests[0].Say(NetMessageType.PowerupUsed, 11, me);
            Until(works, 5);
        }

        void Find(string thing)
        {
            // The list is cut down to one entry so that the parcel can hold nothing else, and put
            // back once the slot shows it.
            var powerups = PowerupManager.Instance!;
            var all = powerups.PowerupList;
            powerups.PowerupList = [powerups.FindPowerup("Powerup_" + thing)!];
            Meet("Match/parcel");
            Until(() => slot.CurrentState == GUIPiece_GamePowerup.PowerupState.Selected, 5);
            powerups.PowerupList = all;
        }
    }

    [Fact]
    public void A_click_on_a_powerup_that_still_spins_is_a_jump()
    {
        Start("Mission_Multiplayer_Hats");
        var slot = GUIPiece.Get<GUIPiece_GamePowerup>()!;
        slot.OnPickUpPowerup(null);
        Seconds(0.5f);
        PointAt(slot.powerupButton!.Object);
        // The tuple is evaluated from left to right, so the state is read before the click is
        // made. Half a second in, the slot still spins and the one press falls through to the
        // rider.
        Assert.Equal((GUIPiece_GamePowerup.PowerupState.Cycling, 1), (slot.CurrentState, JumpsByClick()));
        Until(() => slot.CurrentState == GUIPiece_GamePowerup.PowerupState.Selected, 5);
        Assert.Equal(0, JumpsByClick());

        int JumpsByClick()
        {
            Platform.Devices.leftButton = true;
            Frames(2);
            // Read while the button is still down. Afterwards it is released for two frames, so
            // that the next call begins with a fresh press.
            var jumps = GUIScreenManager.FallThroughPressCount;
            Platform.Devices.leftButton = false;
            Frames(2);
            return jumps;
        }
    }

    /// <summary>Nobody is to be sent home after his first match, and here most jumped over them.</summary>
    [Fact]
    public void The_price_of_the_next_match_comes_to_everybody()
    {
        Start("Mission_Multiplayer_NorthPole");
        Until(() => Mission.Instance!.PendingTokenCount == 3, 15);
    }

    [Fact]
    public void Nobody_is_told_to_jump_while_it_may_be_forbidden()
    {
        // Players who jump by themselves need no lesson.
        m_hand = new RhythmicHand(0, 1);
        Start("Mission_Multiplayer_FrostPeaks");
        var mission = (Mission_MultiplayerChallengeAttack)Mission.Instance!;
        var (lesson, goat) = (GUIPiece.Get<GUIPiece_GameHint>()!, CommentManager.Instance!.Object.GetBelow<Comment_TapToJump>()!);
        // The first true makes it a dare that fails when it is done, so for as long as it lasts a
        // jump costs something.
        Match.SetChallenge(mission.challenges.First(static dare => dare is Challenge_Jump).Name, 4, true, false);
        Until(() => mission.ActiveChallenge is not null, 1);
        // Takes away the goat's own delay. If he keeps silent now, it is because of the dare and
        // not because his time has not come.
        goat.showAfterTime = 0;

        // So that no other dare follows.
        mission.challenges.Clear();
        // 180 frames are 3 seconds, within the 4 given to the dare. Neither may the hint show nor
        // the goat's comment be gone. Frames does not steer or poll, unlike Until.
        for (var i = 0; i < 180; i++)
        {
            Frames(1);
            Assert.False(lesson.IsShowingHint || goat.OrNull() is null);
        }
        // Ends the dare by hand: results are worked out first, then paid and cleared. Only now may
        // the goat finish and the lesson appear.
        Match.CalculateChallengeResults();
        Match.AddChallengePointsAndReset();
        Until(() => goat.OrNull() is null, 1);
        Until(() => lesson.jump!.transition is { IsHidden: false }, 60);
    }

    [Fact]
    public void After_ten_coins_others_hang_where_none_may_be_taken()
    {
        Start("Mission_Multiplayer_FrostPeaks");
        foreach (var dare in new[] { "Challenge_VersusTenCoins", "Challenge_VersusNoCoins" })
        {
            // Clears whatever dare is active, so that the next one starts from nothing. In the
            // second round that is the one about ten coins.
            Match.AddChallengePointsAndReset();
            Match.SetChallenge(dare, 30, dare.EndsWith("NoCoins", StringComparison.Ordinal), false);
            Until(() => ((Mission_MultiplayerChallengeAttack)Mission.Instance!).ActiveChallenge?.Name == dare, 1);
            // Under the second dare a coin must not be taken, so only the first round meets one
            // and looks for its lamp.
            if (Match.ChallengeFailOnComplete) continue;
            Meet("Props/coin");
            Until(() => GUIPiece.Get<GUIPiece_GameNetChallenge>()!.countToggleList!.GetElementAt<GUIElement_CommonToggleSprite>(0)!.IsToggled, 1);
        }
        // Fixed once. Only coins more than 150 units ahead of this spot count, so those lying
        // close to him now prove nothing.
        var from = Player.Instance!.Object.Position.X + 150;
        Until(() => All<Collectable>(includeInactive: false).Exists(coin => coin.category == "coin" && coin.Object.Position.X > from), 10);
    }

    [Fact]
    public void Who_cannot_pay_for_the_next_match_reads_why_he_goes_home()
    {
        Start("Mission_Multiplayer_Hats");
        Match.AddPoints(11, 30);
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GameNetPodium { IsTransitioning: false }, 15);
        // Subscribed when the podium already stands, so it acts when the mission is stopped on the
        // way home and leaves him with nothing to pay from.
        Mission.Stopped += static () => SaveGameManager.RemoveTokens(SaveGameManager.Tokens);
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GameNetDisconnected { IsTransitioning: false }, 15, _ => PressHome());
        Assert.Equal("No token left", GUIScreen.Get<GUIScreen_GameNetDisconnected>()!.titleLabel!.text);
        // The screen is there before the transition has ended, and going back has to wait for
        // that.
        Until(() => !ScreenTransitionManager.Instance!.IsRunning, 3);
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_Title>(10);
    }

    /// <summary>
    /// Handed to Until as tell, it runs for each guest in each frame. On another screen, or while
    /// the podium still moves, it does nothing.
    /// </summary>
    static void PressHome()
    {
        if (GUIScreenManager.CurrentScreen is GUIScreen_GameNetPodium { IsTransitioning: false } podium) Press(podium.homeButton);
    }

    [Fact]
    public void Dares_are_done_first_or_last_until_somebody_has_won()
    {
        Start("Mission_Multiplayer_FrostPeaks");

        // The first guest does each dare at once, unless it is one of those that nobody may do.
        Until(() => Match.ScreenState == BlackboardScreenState.Podium, 200, guest =>
        {
            // Judged by the guest's own copy. The status None keeps him from reporting a dare
            // again once his copy shows it done, and the Game state makes him wait until it has
            // been read.
            if (guest is
                {
                    UID: 11, Match: { HasChallenge: true, ScreenState: BlackboardScreenState.Game, ChallengeFailOnComplete: false },
                    Me.challengeStatus: BlackboardPlayer.ChallengeStatus.None
                })
                guest.Say(NetMessageType.ChallengeComplete, 11, guest.Match.ChallengeName);
        });
        Assert.Equal((true, 1), (Match.FindPlayerByUID(11)!.isWinner, Match.FindPlayerByUID(11)!.gamePlacement));
    }

    [Fact]
    public void A_dare_is_read_while_the_world_stands_still_and_paid_for_in_lamps()
    {
        Start("Mission_Multiplayer_FrostPeaks");
        var (strip, slate) = (GUIPiece.Get<GUIPiece_GameNetPoints>()!, GUIPiece.Get<GUIPiece_GameNetChallenge>()!);
        var dare = ((Mission_MultiplayerChallengeAttack)Mission.Instance!).challenges.First(static dare => dare is Challenge_Detach);
        // The dare has to be set before the screen state, since the intro shows its text.
        Match.SetChallenge(dare.Name, 20, false, false);
        Match.SetScreenState(BlackboardScreenState.Challenge);
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GameNetChallengeIntro && Time.Scale == 0, 2);
        Assert.Equal((true, dare.Description), (slate.IsShowing, slate.descriptionText!.text));

        // A pause can wait until it has been read.
        GUIScreenManager.Instance!.OnBack();
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_GamePause { IsTransitioning: false }, 4);
        GUIScreenManager.Instance.OnBack();

        // Whoever alone has not done it pays; the strip begins with oneself.
        Until(() => Match.ScreenState == BlackboardScreenState.Game, 3);
        foreach (var guest in m_guests)
        {
            guest.Say(NetMessageType.ChallengeComplete, guest.UID, dare.Name);
            // Waiting for each placement before the next guest reports makes the first guest first
            // and the second one second.
            Until(() => Match.FindPlayerByUID(guest.UID)!.challengePlacement > 0, 1);
        }
        Until(() => Row(2).IsShowingAddedPoints, 3);
        Seconds(1.5f);
        // All three begin with 3 lamps. The host missed the dare: 3 - 1 = 2. The first guest gains
        // one: 3 + 1 = 4. The second keeps his 3 and shows no label. The wait before lets the
        // lamps catch up.
        Assert.Equal([("-1", 2), ("+1", 4), ("", 3)], Enumerable.Range(0, 3)
            .Select(i => (Row(i).addedPointsLabel is { Enabled: true } points ? points.text : "", Lamps(Row(i)))));
        Assert.Equal(GUIPiece_GameNetChallenge.State.Fail, slate.CurrentState);
        Until(() => Match.ScreenState != BlackboardScreenState.Points, 3);
        Assert.Equal([2, 4, 3], Match.Players.Select(static player => player.gamePoints));

        // One click aims at somebody, the next one takes it back; nobody aims at himself.
        Until(() => GUIScreenManager.CurrentScreen is GUIScreen_Game { IsTransitioning: false }, 5);
        // Row 0 is the host himself, so the target stays 0. Row 2 is UID 12, and the same row
        // again clears it.
        Assert.Equal([0, 12, 0], new[] { 0, 2, 2 }.Select(i =>
        {
            Click(Row(i).button);
            return strip.PowerupTargetPlayerUID;
        }));
        Assert.Equal(0, BytesOf(1));

        GUIElement_GameNetPlayerPoints Row(int i) => strip.playerPointsList!.GetElementAt<GUIElement_GameNetPlayerPoints>(i)!;

        static int Lamps(GUIElement_GameNetPlayerPoints row) => Enumerable.Range(0, row.pointList!.ElementCount)
            .Count(i => row.pointList.GetElementAt<GUIElement_CommonToggleSprite>(i)!.IsToggled);
    }

    /// <summary>By a double click, or because a friend was a little faster.</summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Two_who_press_at_the_same_time_want_the_same(bool isFriendFirst)
    {
        var lobby = GUIScreen.Get<GUIScreen_HubVersus>()!;
        Until(() => !GUIScreenManager.IsBlocked, 1);
        // First a countdown is begun, then it is called off. The second round needs the first
        // one's countdown still running.
        foreach (var isCounting in new[] { true, false })
        {
            if (isFriendFirst) m_guests[0].Say(isCounting ? NetMessageType.RequestStartGame : NetMessageType.CancelStartGame, 11);
            else Click(lobby.goButton);
            // Comparison binds tighter than equality, so this asks whether "a countdown runs"
            // equals what is wanted. Without a countdown the value is below zero.
            Until(() => lobby.Countdown >= 0 == isCounting, 1);
            Seconds(0.2f);
            // A click so soon after the first wish must not undo it. The check after 0.6 seconds
            // would see a countdown that was turned round.
            Click(lobby.goButton);
            Seconds(0.6f);
            Assert.Equal((isCounting, isCounting), (lobby.Countdown >= 0, lobby.goButton!.IsSelected));
        }
    }

    [Fact]
    public void Pokes_are_heard_until_the_goat_has_had_enough()
    {
        Seconds(3);
        var lobby = GUIScreen.Get<GUIScreen_HubVersus>()!;
        var guest = lobby.playerList!.GetElementAt<GUIElement_HubNetLobbyPlayer>(1)!;
        int Lines() => m_guests[0].Messages.Count(message => message.dataString.StartsWith("CHATTER_POKE", StringComparison.Ordinal));
        for (var i = 0; i < 10; i++)
        {
            Press(guest.button);
            // Each poke brings two lines: 2 after the first, 10 after the fifth, 12 after the
            // sixth. The four pokes after that add nothing.
            Until(() => Lines() >= Math.Min(12, 2 * i + 2), 1);
        }
        Assert.Equal((12, "Guest 11"), (Lines(), m_guests[0].Messages[^1].extraDataString));

        // While everybody only sits there, nothing is left for the collector.
        lobby.speechOnBored!.CancelSpeak();
        Seconds(3);
        Assert.Equal(0, BytesOf(10));
    }

    /// <summary>What a stretch of so many frames usually leaves for the collector.</summary>
    long BytesOf(int frames) => Enumerable.Range(0, 60 / frames).Select(_ =>
    {
        // Takes 60 / frames samples of this thread's allocations and returns a low one, so that a
        // few odd stretches do not count. For 10 frames that is the second smallest of 6, for 1
        // frame the eleventh smallest of 60. More than 60 frames would give no sample, and
        // ElementAt would throw.
        var before = GC.GetAllocatedBytesForCurrentThread();
        Frames(frames);
        return GC.GetAllocatedBytesForCurrentThread() - before;
    }).Order().ElementAt(60 / frames / 6);

    [Fact]
    public void Without_a_network_one_reads_why_and_gets_out()
    {
        var lobby = GUIScreen.Get<GUIScreen_HubVersus>()!;
        Seconds(1);
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_Title>(4);
        Seconds(4);
        // The cable goes only once the lobby has been left, so what is tested is entering without
        // a network. The transition still succeeds, and the failure shows on the lobby screen.
        Platform.Network.IsUnplugged = true;
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(lobby, "versus"));
        WaitFor<GUIScreen_HubVersus>(4);
        Assert.Equal((GUIScreen_HubVersus.State.Error, "This computer is not on any network."), (lobby.CurrentState, lobby.errorMessageLabel!.text));
        GUIScreenManager.Instance.OnBack();
        WaitFor<GUIScreen_Title>(4);
    }
}
