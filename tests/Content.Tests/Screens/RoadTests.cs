/*
 * Plays the game through scripted presses and simulated frames, then checks what the screens, the
 * managers and the saved data hold. The constructor opens the game and waits a moment, so a test
 * begins from a started game. Many tests then set out with Go, let the rider be caught, and wait
 * for the caught panel and the result before they press anything. A test that asks what survives
 * closing the window calls NextGame and then either opens the game again or reads the save file
 * directly. Mission, player, camera and screens are reached through static access, and the player
 * can be replaced during a run, so the current one is looked up afresh where that matters.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>The whole game without a window, as a stranger plays it: start, title, run, caught, result, and on.</summary>
public sealed partial class RoadTests : GameTest
{
    /// <summary>
    /// xUnit builds a new instance for each test case, so every row of a theory gets its own start.
    /// </summary>
    public RoadTests() => Start();

    /// <summary>
    /// Also called in the middle of a test, after NextGame, when the reopened game has to pass the
    /// same checks as the first one.
    /// </summary>
    void Start()
    {
        OpenGame();
        WantNoOtherPlace();
        Seconds(0.6f);
    }

    /// <summary>
    /// Leads from the result to what comes after the first press. The pause before the press lets
    /// the screen arrive, and the one after it lets callers press restart straight away.
    /// </summary>
    static void Submit()
    {
        WaitFor<GUIScreen_GameOver>(9);
        Seconds(0.5f);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.submitButton);
        Seconds(0.5f);
    }

    /// <summary>
    /// Answers the question that the restart button of the pause screen raises. The wait comes
    /// first because the tip has to be there before its button can be pressed.
    /// </summary>
    static void SayYes()
    {
        Seconds(0.4f);
        Press(GUIPiece.Get<GUIPiece_Tip>()!.SureButton);
    }

    /// <summary>
    /// Takes only the rider's X, so it gives the ground under him however high he flies.
    /// Subtracting it from his Y gives his height above the snow.
    /// </summary>
    static float GroundBelow()
    {
        PhysicsManager.Instance!.GetGroundHeight(Player.Instance!.Object.Position.X, out var ground);
        return ground;
    }

    [Fact]
    public void Caught_without_a_second_chance_listed_once_and_home()
    {
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);

        // A power cut before the first press: the run is on the list all the same.
        WaitFor<GUIScreen_GameOver>(9);
        // A fresh SaveGame filled from the file shows what is really on disk; asking
        // SaveGameManager would only show what the running game holds. It is read before Submit,
        // so the entry cannot come from that press.
        var onDisk = new SaveGame();
        Assert.True(onDisk.Load(DataFolder.Read("default.savegame")!));
        Assert.Equal(1, onDisk.GetLeaderboard(Mission.Instance!.MissionId)!.EntryCount);
        Submit();
        // Still one: the press on the result must not enter the same run a second time.
        Assert.Equal(1, SaveGameManager.GetLeaderboard(Mission.Instance!.MissionId)!.EntryCount);

        // Another screen passes over the result.
        var result = GUIScreen.Get<GUIScreen_GameOver>()!;
        // Pushing and popping the pause covers the result and uncovers it again. Its list and
        // restart button must be showing afterwards, for the property patterns below fail on null
        // as well as on a hidden transition.
        GUIScreenManager.PushScreen<GUIScreen_GamePause>();
        WaitFor<GUIScreen_GamePause>(2);
        GUIScreenManager.PopScreen();
        WaitFor<GUIScreen_GameOver>(2);
        Assert.True(result.leaderboardTransition is { IsShowing: true } && result.restartButtonTransition is { IsShowing: true });
        Press(result.homeButton);
        Frames(30);
        WaitFor<GUIScreen_Title>(8);
        // Going home must leave one counted run, time at normal speed and no mission under way.
        Assert.Equal((1, 1f, false), (Mission.OverallRunCount, Time.Scale, Mission.Instance.IsRunningOrStopped));
    }

    [Theory]
    [InlineData(true, 1)]
    [InlineData(false, 0)]
    public void The_window_that_closes_costs_whoever_is_caught_no_score(bool isCaught, int entries)
    {
        // Read before the game is closed, so that the reopened game is asked for the list of the
        // same mission.
        var id = Mission.Instance!.MissionId;
        Go();
        Seconds(2);
        Tap(false, Key.Space, PadButton.Action1);
        if (isCaught)
        {
            LetYourselfBeCaught();
            WaitFor<GUIScreen_GameDead>(4);
        }
        // The score has to be noted before NextGame, as it is compared with what the reopened game
        // has loaded.
        var score = Mission.Instance.Score;
        NextGame();
        OpenGame();
        var board = SaveGameManager.GetLeaderboard(id);
        // The parameter entries is both the expected count and a factor for the score. With a
        // score of 350 a caught rider must yield (1, 350) and an uncaught one (0, 0); a missing
        // list counts as empty.
        Assert.Equal((entries, entries * score), (board?.EntryCount ?? 0, board is { EntryCount: > 0 } ? board.GetEntry(0).Score : 0));
    }

    /// <summary>
    /// Each row leaves just one reason to keep the run. In the first, a best of 1 is beaten while
    /// the medal at 1,000,000 is out of reach; in the second there is no earlier entry, but a medal
    /// costs only 2.
    /// </summary>
    [Theory]
    [InlineData(1, 1_000_000), InlineData(0, 2)]
    public void The_window_that_closes_keeps_a_new_best_and_a_new_medal(int best, int medal)
    {
        var id = Mission.Instance!.MissionId;
        Mission.Instance.medals[0].score = medal;
        if (best > 0) SaveGameManager.AddLeaderboardEntry(id, SaveGameManager.GenerateLeaderboardEntry("", "Rolf", best, Difficulty.Easy, ""));
        Go();
        Seconds(3);
        var score = Mission.Instance.Score;
        NextGame();
        var onDisk = new SaveGame();
        Assert.True(onDisk.Load(DataFolder.Read("default.savegame")!));
        var board = onDisk.GetLeaderboard(id)!;
        // The run may earn a little more between reading the score and closing, so up to nine
        // points on top are accepted: 120 may be stored as 120 to 129. The place in the list does
        // not matter, since Rolf's entry may be there too.
        Assert.Contains(Enumerable.Range(0, board.EntryCount), i => board.GetEntry(i).Score is var kept && kept >= score && kept < score + 10);
    }

    [Theory]
    [InlineData(false), InlineData(true)]
    public void The_window_that_closes_keeps_the_distance_of_whoever_was_awake(bool presses)
    {
        // Sets the tutorial back to its default step before the ride. The run is then started by
        // its button, so that the only difference between the two rows is whether a finger moves.
        OrvikTutorialManager.Step = default;
        var id = Mission.Instance!.MissionId;
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        WaitFor<GUIScreen_Game>(8);
        if (presses) MoveAFinger();
        Seconds(4);
        NextGame();
        OpenGame();
        var best = SaveGameManager.GetBestDistance(id);
        // A distance is kept exactly when the rider pressed something; four seconds of sliding
        // along without a press leave it at zero.
        Assert.Equal(presses, best > 0);

        // On the next ride, a flag stands there.
        Go();
        // Looks for an active sign marked as the best one. If there is none, Find gives null and
        // so does the whole expression, which is what the sleeper's row expects.
        Assert.Equal(presses ? $"{best:N0}" : null, All<DistanceSign>(includeInactive: false).Find(sign => sign.best)?.label!.text);
    }

    [Theory]
    [InlineData(false, "BEST")]
    [InlineData(true, "MEDAL")]
    public void Who_gives_up_a_new_best_hears_that_it_will_be_lost_and_its_medal_too(bool hasMedal, string loss)
    {
        // Rolf's entry of 1 makes the run a new best in both rows. Lowering the medal to 2 adds a
        // second loss in one of them, and then the warning about the medal must win over the one
        // about the best.
        if (hasMedal) Mission.Instance!.medals[0].score = 2;
        SaveGameManager.AddLeaderboardEntry(Mission.Instance!.MissionId, SaveGameManager.GenerateLeaderboardEntry("", "Rolf", 1, Difficulty.Easy, ""));
        Go();
        Seconds(5);
        GUIScreenManager.PushScreen<GUIScreen_GamePause>();
        WaitFor<GUIScreen_GamePause>(2);
        Press(GUIScreen.Get<GUIScreen_GamePause>()!.homeButton);
        // The key is put together from the row, for example ORVIK_TIP_BACK_HOME_DES_MEDAL, so the
        // check holds in whatever language the game runs.
        Assert.Equal(Terms.Translate("ORVIK_TIP_BACK_HOME_DES_" + loss), GUIPiece.Get<GUIPiece_Tip>()!.desLabel!.text);
    }

    [Fact]
    public void While_the_run_stands_still_frames_leave_no_garbage()
    {
        Go();
        GUIScreenManager.PushScreen<GUIScreen_GamePause>();
        // The opening of the screen may allocate; three seconds let it settle, so that only
        // standing still is measured. The photo screen gets the same time.
        Seconds(3);
        // The smallest of five samples has to be zero. A single allocation now and then spoils one
        // sample and passes, while something that allocates in every stretch of twenty frames
        // shows up in all five.
        Assert.Equal(0, GarbageAtRest());
        TrickShotManager.Instance!.TakePauseTrickShot();
        WaitFor<GUIScreen_GamePhoto>(2);
        Seconds(3);
        Assert.Equal(0, GarbageAtRest());

        // Now and then a clock or a goal may write something new.
        static long GarbageAtRest() => Enumerable.Range(0, 5).Min(_ =>
        {
            // Only what this thread allocates between the two readings counts, so the enumerator
            // of the query around it stays out of the sum.
            var before = GC.GetAllocatedBytesForCurrentThread();
            Frames(20);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        });
    }

    [Fact]
    public void The_first_catch_is_free_and_the_second_ends_the_run()
    {
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        // The panel needs this time before it takes a press: a press just as it appears buys
        // nothing, as the test with the tokens shows.
        Seconds(1.5f);
        Press(GUIScreen.Get<GUIScreen_GameDead>()!.buyButton);
        WaitFor<GUIScreen_Game>(3);
        Seconds(1);
        Assert.Equal((1, 1f), (SaveGameManager.FreeResurge, Time.Scale));
        Assert.IsType<Player_SecondChance>(Player.Instance);
        Assert.True(GUIPiece.Get<GUIPiece_GameHint>()!.climb!.transition!.IsShowing);
        var heights = new float[14];
        for (var second = 0; second < 14; second++)
        {
            // Integer division makes blocks of four seconds: 0 to 3 released, 4 to 7 held, 8 to 11
            // released, 12 and 13 held. Second 5 gives 5 / 4 = 1, which is odd, so the key is
            // down. It stays down until the next round sets it.
            Platform.Devices.keys[(int)Key.Return] = second / 4 % 2 == 1;
            var from = Player.Instance!.Object.Position.X;

            // However near the hunter comes, he gets nobody up there.
            Threat.Instance!.PlaceBehind(Player.Instance, -5);
            Seconds(1);
            // Measures how far he came in this one second, so both a stall and a leap fail,
            // whatever the distance before.
            Assert.InRange(Player.Instance!.Object.Position.X - from, 29, 85);
            heights[second] = Player.Instance.Object.Position.Y - GroundBelow();
            Assert.InRange(heights[second], 0, 90);
        }

        // Whoever holds the button flies higher, and needs no telling any more.
        Assert.False(GUIPiece.Get<GUIPiece_GameHint>()!.climb!.transition!.IsShowing);
        // Compares the last two seconds of the held block with those of the released blocks on
        // either side, when the height has had time to follow the key. Four values halved stand
        // against the sum of two. All heights are printed if it fails.
        Assert.True(heights[6] + heights[7] > (heights[2] + heights[3] + heights[10] + heights[11]) / 2, string.Join(" ", heights));
        Assert.NotNull(SceneObject.FindActive("cough"));
        // Starts with values that no proper release gives. If the flight does not end within the
        // next second and a half, the handler has not run and the comparison fails.
        var released = ("", FlamePowerup.Level.None);
        Player_SecondChance.OnPlayerReleased += (_, body) => released = (body.Name, body.IgnitionLevel);
        Seconds(1.5f);
        Assert.Equal(("skier", FlamePowerup.Level.Yellow), released);

        // Head first in the snow he is not safe, either.
        ((Player_Piledrive)PlayerManager.ReplacePlayer(Player.Instance!, AssetStore.Load<Player>("Players/skier_stuck")!, Player.Instance!.Object.Position,
            Quaternion.Identity, Vector2.Zero, FlamePowerup.Level.None)).AddRecoveryTime(30);
        // The recovery time of 30 outlasts the nine seconds allowed below, so he is still stuck
        // when the hunter arrives.
        Threat.Instance!.PlaceBehind(Player.Instance, 20);
        WaitFor<GUIScreen_GameOver>(9);
        // The rescue carried the same run on, so both catches together count as one.
        Assert.Equal(1, Mission.OverallRunCount);
    }

    [Fact]
    public void Down_the_steepest_slope_one_sees_who_is_at_ones_heels()
    {
        Go();
        // The hunter is put at his heels in every frame; without this the run would soon be over.
        Player.Instance!.invulnerabilitySettings.alwaysInvulnerable = true;
        for (var i = 0; i < 12 * 60; i++)
        {
            Frames(1);
            // Put back after each frame, so the hunter is measured at exactly 20 behind against
            // the view of that frame, whatever he gained or lost while it ran.
            Threat.Instance!.PlaceBehind(Player.Instance!, 20);
            // The first two seconds are left out, while the view is still finding its place after
            // the start.
            if (i < 2 * 60) continue;
            var (hunter, rider) = (Camera.Main!.WorldToViewport(Threat.Instance.Object.Position),
                Camera.Main.WorldToViewport(Player.Instance!.Object.Position));
            // Viewport coordinates run from 0 to 1 across the picture, so the hunter needs only to
            // be inside it, while the rider has to keep clear of its lower and upper edge.
            Assert.InRange(hunter.X, 0, 1);
            Assert.InRange(hunter.Y, 0, 1);
            Assert.InRange(rider.Y, 0.2f, 0.9f);
        }
    }

    [Fact]
    public void A_long_flight_begins_without_a_jerk_of_the_view()
    {
        Go();
        Threat.Instance!.Object.SetActive(false);
        Seconds(2);
        // Throws the rider forward and up at once, the hardest case for a view that has to draw
        // back.
        Player.Instance!.Actor!.Velocity = new Vector2(60, 45);
        // Here speed is the camera's movement in depth during the last frame, and jerk the largest
        // change of that movement from one frame to the next. As speed begins at 0, a sudden first
        // step counts as a jerk too.
        var (nearest, depth, speed, jerk) = (MainCamera.Instance!.Object.Position.Z, MainCamera.Instance.Object.Position.Z, 0f, 0f);
        for (var i = 0; i < 60; i++)
        {
            Frames(1);
            var way = MainCamera.Instance.Object.Position.Z - depth;
            (depth, jerk, speed) = (depth + way, MathF.Max(jerk, MathF.Abs(way - speed)), way);
        }
        // Drawing back lowers Z, so nearest minus depth is the way travelled. It must be a real
        // one, or the smoothness check below would pass with a camera that hardly moves.
        Assert.InRange(nearest - depth, 20, 100);
        // The limit grows with the way: a camera that drew back by 40 may change its step by at
        // most 1 from frame to frame.
        Assert.InRange(jerk, 0, (nearest - depth) / 40);
    }

    [Fact]
    public void A_team_is_seen_as_a_whole_and_takes_what_any_of_it_touches()
    {
        Go();
        Threat.Instance!.Object.SetActive(false);
        for (var i = 0; i < 3; i++) Assert.NotNull(Player.Instance!.TryFollow(AssetStore.Load<Player>("Players/reindeer_" + i), Player.Instance.Object));
        Player.Instance!.invulnerabilitySettings.alwaysInvulnerable = true;
        Seconds(2);
        // Forty seconds, looked at four times a second. Checking the foremost and the last of the
        // team is enough to know how far it stretches across the view.
        for (var i = 0; i < 160; i++)
        {
            Seconds(0.25f);
            foreach (var seen in new[] { Player.Instance!.Object, Player.Instance.Followers[^1].Object })
            {
                var place = Camera.Main!.WorldToViewport(seen.Position);
                Assert.InRange(place.X, 0.05f, 0.95f);
                Assert.InRange(place.Y, 0.05f, 0.95f);
            }
        }
        Assert.Equal(3, Player.Instance!.Followers.Count);

        var taken = 0;
        // Clears the course first, so that only the three tokens placed below can raise the count.
        CollectableManager.Instance!.ClearCurrentSpawns();
        Collectable.OnPlayerCollect += (_, _) => taken++;
        // The tokens go to the last of the team and not to its leader, so they are counted only if
        // a follower's touch collects as well.
        var skier = Player.Instance!.Followers[^1].Object.Position;
        CollectableManager.Instance!.ManualSpawnChain(AssetStore.Load<CollectableChain>("Chains/tokens")!,
            [.. Enumerable.Repeat(new CollectableManager.PositionNode { position = skier + new Vector3(0, 2.5f, 0), normal = Vector3.UnitY }, 3)]);
        Frames(4);
        Assert.Equal(3, taken);
    }

    [Fact]
    public void The_avalanche_shakes_the_view_bursts_what_stands_in_its_way_and_takes_the_rider()
    {
        Go();
        var rider = Player.Instance!;
        // Holds the rider where he is. What comes from behind must then reach him, and a movement
        // of the view cannot be explained by his riding.
        rider.Object.Get<Body>()!.Simulated = false;
        var standing = new List<(SceneObject Thing, string Burst)>();
        foreach (var (name, burst) in new[] { ("Props/fence", "splinters"), ("Props/rock", "rubble"), ("Course/sign", "splinters"),
            ("Course/snowman", "powder"), ("Course/pole", "snow_puff"), ("Course/arrow", "splinters") })
        {
            // Sets the things up in a row behind him at 10, 16, 22, 28, 34 and 40, so they are met
            // one after the other before he is.
            var (height, normal, x) = (0f, Vector2.UnitY, rider.Object.Position.X - 10 - 6 * standing.Count);
            PhysicsManager.Instance!.GetGroundHeightAndNormal(x, ref height, ref normal);

            // Marks stand beside the track.
            var depth = standing.Count < 4 ? 0 : 4.3f;
            standing.Add((Pool.Spawn(AssetStore.Load<SceneObject>(name)!, new Vector3(x, height, depth), GeometryUtils.QuaternionFromUp(normal))!, burst));
        }
        var shakes = 0;
        // Ends when the run gives way to another screen; the limit on time keeps the test from
        // hanging if nothing ever reaches him.
        while (GUIScreenManager.CurrentScreen is GUIScreen_Game && Time.Now < 60)
        {
            var before = MainCamera.Instance!.Object.Position;
            Frames(1);
            // Counts only frames in which all six things still stand, so the shaking has to
            // announce the avalanche before its first burst.
            if (standing.Count == 6 && Vector3.Distance(before, MainCamera.Instance.Object.Position) > 0.03f) shakes++;
            // Runs backwards, because RemoveAt would otherwise move the next entry under the index
            // and skip it.
            for (var i = standing.Count - 1; i >= 0; i--)
            {
                var (thing, burst) = standing[i];
                if (thing.IsActive) continue;
                var bursts = All<ParticleSystem>(includeInactive: false);
                // Checked in the very frame in which the thing disappears: an active burst of the
                // right name must be within 4 of its place. The message lists the bursts that were
                // there instead.
                Assert.True(bursts.Exists(b => b.Object.Name == burst && Vector3.Distance(b.Object.Position, thing.Position) < 4),
                    $"{thing.Name}: {string.Join(" ", bursts.Select(b => b.Object.Name))}");
                standing.RemoveAt(i);
            }
        }
        Assert.Empty(standing);
        Assert.True(shakes > 20);
        Assert.IsType<Player_Dead>(Player.Instance);
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Restarts_leave_nothing_behind(bool fromPause)
    {
        // Each round ends one run and begins the next through the same button a player would use,
        // either in the pause or on the result.
        Go();
        var objects = new List<int>();
        for (var i = 0; i < 8; i++)
        {
            if (fromPause)
            {
                // From the snow, out of the air, out of a tumble.
                if (i % 3 == 1) Player.Instance!.LiftInput = 1;
                // The flag lets the blow through even if he is still protected just after the
                // start, so this round really begins from a tumble.
                if (i % 3 == 2) Player.Instance!.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
                Frames(12);
                Mission.Instance!.Pause();
                WaitFor<GUIScreen_GamePause>(2);
                Press(GUIScreen.Get<GUIScreen_GamePause>()!.restartButton);
                SayYes();
            }
            else
            {
                LetYourselfBeCaught();
                Submit();
                Press(GUIScreen.Get<GUIScreen_GameOver>()!.restartButton);
            }
            Frames(30);
            WaitFor<GUIScreen_Game>(8);
            Assert.InRange(Mission.Instance!.CurrentDistance, 0, 30);
            // A player or hunter left over from the previous run would make one of these counts
            // two.
            Assert.Equal((1, 1), (All<Player>(includeInactive: false).Count, All<Threat>(includeInactive: false).Count));
            // The least count of the last four rounds is held against that of the first four, with
            // half a percent to spare: 10,000 at first allows 10,050 later. Growth with every
            // restart therefore fails.
            objects.Add(All<Component>().Count);
        }

        // Some courses begin with a village: the emptiest ones can be compared.
        Assert.InRange(objects[4..].Min(), 0, objects[..4].Min() * 1.005);
        // Nine runs were begun but the ninth is still going, so only the eight that were ended are
        // counted.
        Assert.Equal(8, Mission.OverallRunCount);
    }

    [Fact]
    public void A_run_chosen_on_a_page_of_the_cabin_begins_when_its_start_can_be_seen()
    {
        var backdrop = GUIPiece.Get<GUIPiece_HubScreenBackground>()!;
        backdrop.ShowBackground("map", snap: true);
        Mission.Instance!.StartAutomatically = true;
        var cover = ScreenTransitionManager.Instance!;
        // The screen is changed in the callback of the fade, and the mission starts by itself from
        // there. It must wait until the cover has finished.
        cover.FadeOut(() => GUIScreenManager.SetScreen<GUIScreen_TitleLoad>(), "");
        for (var i = 0; i < 600 && !Mission.Instance.IsRunning; i++)
        {
            Frames(1);
            // Asked after every single frame, since an overlap of one frame would already hide the
            // start.
            Assert.False(Mission.Instance.IsRunning && cover.IsRunning);
        }
        // The loop also ends after 600 frames without a start, so it has to be confirmed here that
        // the run did begin.
        Assert.Equal((true, false), (Mission.Instance.IsRunning, backdrop.IsShowing));
    }

    [Fact]
    public void A_restart_from_far_away_begins_at_no_distance()
    {
        Go();
        Threat.Instance!.Object.SetActive(false);
        // Rides until the world's origin has been moved for the first time, the state a restart
        // has to undo. At 180 a second, 10,000 takes some 3,300 frames, so the limit of 30,000
        // only stops a hopeless ride.
        for (var i = 0; i < 30000 && Location.Instance!.AccumulatedOriginOffset.X == 0; i++)
        {
            Player.Instance!.Actor!.Velocity = new Vector2(180, Player.Instance.Actor.Velocity.Y);
            Frames(1);
        }
        Seconds(1);
        var (distance, score) = (Mission.Instance!.CurrentDistance, Mission.Instance.Score);
        // The shift of the origin must not show in the distance: it still counts from the start of
        // the run.
        Assert.InRange(distance, 10000, 10600);
        Assert.True(score >= distance);

        // Else the stars of the long ride would come first.
        foreach (var goal in ChallengeManager.Instance!.GetAllUnfinalisedObjectives()) goal.IsFinalised = true;
        Mission.Instance.Pause();
        WaitFor<GUIScreen_GamePause>(2);
        Press(GUIScreen.Get<GUIScreen_GamePause>()!.restartButton);
        SayYes();
        Frames(30);
        WaitFor<GUIScreen_Game>(8);
        Assert.InRange(Mission.Instance.CurrentDistance, 0, 30);
        // A leftover offset would put the new rider thousands of units away even if the displayed
        // distance were right, so his place is checked as well.
        Assert.InRange(Player.Instance!.Object.Position.X, -10, 60);
    }

    [Fact]
    public void Goals_come_nearer_with_every_metre_and_wait_for_the_next_run()
    {
        SaveGameManager.SetChallengeValue("Challenge_FrostPeaksHats", 4);
        Go();
        // The progress was stored before the run, so the effect has to begin at 4 and not at zero,
        // and there may be only one of it.
        Assert.Equal(4, Assert.Single(All<Challenge_TriggerEffect>()).Count);
        Seconds(3);
        var metres = SaveGameManager.GetChallengeValue("Challenge_Ride500");
        // Ties the goal to the ride while it lasts, within three either way. The value is kept and
        // compared again after the game has been reopened.
        Assert.InRange(metres, Mission.Instance!.CurrentDistance - 3, Mission.Instance.CurrentDistance + 3);
        NextGame();
        Start();

        // The end of the game counts what its last frame has brought.
        Assert.InRange(SaveGameManager.GetChallengeValue("Challenge_Ride500"), metres, metres + 2);
        Assert.Equal((Difficulty.Hard, 1), (RankManager.Instance!.CurrentDifficulty, RankManager.Instance.CurrentRank));
    }

    [Fact]
    public void A_goal_is_stamped_once_when_it_is_reached_and_not_again_in_the_pause()
    {
        SaveGameManager.SetProperty("mission_run_count", 1);
        // Leaves so little to ride that the goal is reached within the ten seconds watched.
        SaveGameManager.SetChallengeValue("Challenge_Ride500", 480);
        Go();
        // Both calls of Watch share these two, so a stamp still in motion when the pause opens is
        // not counted again.
        var (stamps, wasStamping) = (0, false);
        Watch(10);
        Assert.Equal(1, stamps);
        GUIScreenManager.PushScreen<GUIScreen_GamePause>();
        Watch(3);
        // The list has to be visible in the pause, otherwise the absence of a second stamp would
        // prove nothing.
        Assert.Equal((1, true), (stamps, GUIPiece.Get<GUIPiece_GameChallengeList>()!.IsShowingList));

        void Watch(int seconds)
        {
            for (var i = 0; i < seconds * 60; i++)
            {
                Frames(1);
                var isStamping = All<GUIElement_GameChallenge>().Exists(static row => row.starSprite!.Object.LocalScale.X > 1);
                // Counts only the change from still to stamping. Star scales of 1, 1.4, 1.2, 1 in
                // successive frames make one stamp, and two stars that swell together also count
                // as one.
                if (isStamping && !wasStamping) stamps++;
                wasStamping = isStamping;
            }
        }
    }

    [Fact]
    public void Closing_the_window_keeps_what_was_won()
    {
        Go();
        Mission.Instance!.AddCoins(7);
        // Read after the adding, so coins picked up at the start are included. They are still
        // pending when the window closes and must be in the purse afterwards, though the run was
        // not finished.
        var coins = Mission.Instance.PendingCoinCount;
        NextGame();
        Start();
        Assert.Equal(coins, SaveGameManager.Coins);
    }

    [Fact]
    public void Switches_and_language_are_kept_and_shown_wherever_they_stand()
    {
        var title = GUIScreen.Get<GUIScreen_Title>()!;
        Click(title.settingsButton!);

        // The unfolded row folds before anybody is asked whether to quit.
        title.OnBack();
        Assert.Equal((false, false), (title.settingsButton!.IsSelected, title.quitConfirmTransition!.IsShowing));
        Click(title.settingsButton);
        Click(title.generalSettings.button!);
        var music = title.generalSettings.musicButton!;
        Click(music);
        // Moves the selection from one switch to the other. IsSelected on these buttons tells
        // whether the switch is on, so music stays off and sound stays on wherever the selection
        // stands.
        UiInput.Selected = title.generalSettings.sfxButton!.Object;
        Assert.Equal((false, true), (music.IsSelected, title.generalSettings.sfxButton.IsSelected));

        // The column is open again, on the way that led there.
        title.OnBack();
        Seconds(0.5f);
        Click(title.languages.button!);
        Click(title.languages.languageButtons[1].languageButton!);

        NextGame();
        Start();
        Assert.Equal((false, true, "German"), (SoundManager.Instance!.MusicEnabled, SoundManager.Instance.SFXEnabled, Localisation.Language));
        Go();
        Mission.Instance!.Pause();
        WaitFor<GUIScreen_GamePause>(2);
        var pause = GUIScreen.Get<GUIScreen_GamePause>()!;
        Assert.Equal((false, true), (pause.musicButton!.IsSelected, pause.sfxButton!.IsSelected));

        static void Click(GUIButton button)
        {
            // Names Road outright, since a bare Click would call this local function again without
            // end.
            Road.Click(button);
            Seconds(0.5f);
        }
    }

    static GUIScreen_GameOver RideToResult()
    {
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        // Going back dismisses the caught panel, so the result comes without a rescue. It is
        // returned before anything on it has been pressed, with the name still open to editing.
        GUIScreenManager.Instance!.OnBack();
        WaitFor<GUIScreen_GameOver>(4);
        Seconds(0.5f);
        return GUIScreen.Get<GUIScreen_GameOver>()!;
    }

    [Fact]
    public void The_best_run_is_signed_where_it_is_made_and_the_list_keeps_its_place()
    {
        var id = Mission.Instance!.MissionId;
        // Scores 1 to 9 under another name: a run that beats them takes the first place, and Rolf
        // must follow directly after it.
        for (var i = 0; i < 9; i++) SaveGameManager.AddLeaderboardEntry(id, SaveGameManager.GenerateLeaderboardEntry("", "Rolf", i + 1, Difficulty.Easy, ""));
        var result = RideToResult();
        var name = result.playerName!;
        UiInput.Scheme = ControlScheme.Controller;
        Click(name.nameEditButton);
        Frames(2);
        name.nameInput!.Value = "Ada";
        // The cancel press may end only the typing. The name is kept and the result stays open
        // instead of being left.
        Tap(false, Key.Escape, PadButton.Action2);
        Assert.Equal((false, true, true), (name.IsEditing, result.IsOpen, result.submitButtonTransition!.IsShowing));
        Assert.Equal(("Ada", "Rolf"), (SaveGameManager.GetLeaderboard(id)!.GetEntry(0).PlayerName, SaveGameManager.GetLeaderboard(id)!.GetEntry(1).PlayerName));

        // The usual press still leads on.
        Assert.Same(result.submitButton!.Object, UiInput.Selected);

        // What is there stays, until something is typed over it; and a click on the button ends the typing and leads on.
        Seconds(0.3f);
        Click(name.nameEditButton);
        Frames(2);
        Assert.Equal("Ada", name.nameInput.Value);
        // Typed letters are offered for one frame and then cleared, or the next frame would read
        // them again. The first one replaces the whole name, so the value becomes Bo and not
        // AdaBo.
        Platform.Devices.typed.AddRange("Bo");
        Frames(1);
        Platform.Devices.typed.Clear();
        Frames(1);
        Assert.Equal("Bo", name.nameInput.Value);
        Platform.Devices.mouse = new Vector2(640, 106);
        // Pressed for two frames and released for two: the game sees a complete mouse click, not a
        // direct call to the button.
        foreach (var isHeld in new[] { true, false })
        {
            Platform.Devices.leftButton = isHeld;
            Frames(2);
        }
        Assert.Equal(("Bo", true), (SaveGameManager.LocalPlayerName, result.leaderboardTransition!.IsShowing));
        Seconds(1);
        var list = result.leaderboardRef!.GetInstance<GUILeaderboard>()!.scrollPanel!.Object;
        // Remembered so that six seconds with the gift list open can be shown not to have scrolled
        // or shifted the scores.
        var place = list.LocalPosition;
        Click(result.giftButton!.Object.GetBelow<GUIButton>());
        Seconds(6);
        Assert.Equal((true, place), (GUIPiece.Get<GUIPiece_GiftList>()!.IsShowing, list.LocalPosition));
    }

    [Fact]
    public void The_best_run_is_signed_though_the_window_is_closed_before_Return()
    {
        var id = Mission.Instance!.MissionId;
        var name = RideToResult().playerName!;
        Click(name.nameEditButton);
        Frames(2);
        // The name is only typed, neither confirmed nor submitted. Closing must sign the entry
        // that already exists and also remember the name for later runs.
        name.nameInput!.Value = "Ada";
        NextGame();
        Start();
        Assert.Equal(("Ada", "Ada"), (SaveGameManager.LocalPlayerName, SaveGameManager.GetLeaderboard(id)!.GetEntry(0).PlayerName));
    }

    /// <summary>The hunter rides on, and the view with him.</summary>
    [Fact]
    public void However_long_one_looks_at_the_result_no_ground_piles_up_behind_it()
    {
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameOver>(9);
        Seconds(60);
        // A minute of riding on would lay far more than eight pieces if the old ones were not
        // taken away; the lower limit makes sure that there is still ground at all.
        Assert.InRange(Terrain.Instance!.Chunks.Count, 2, 8);
    }

    [Fact]
    public void An_equal_score_is_no_new_best()
    {
        var (screen, id) = (GUIScreen.Get<GUIScreen_GameOver>()!, Mission.Instance!.MissionId);
        SaveGameManager.AddLeaderboardEntry(id, Entry(100));
        foreach (var (score, term) in new[] { (99, null), (100, "GAMEOVER_EQUAL_BEST"), (101, "GAMEOVER_NEW_BEST") })
        {
            // Calls the screen without a run, so that scores just below, at and just above the
            // stored 100 can be given exactly.
            screen.Setup(score, 0, 0, id, Entry(score), 0);
            // Exactly one of the two is active: the announcement for 100 and 101, the old best for
            // 99. Equal and better share the announcement and differ only in its text.
            Assert.Equal((term is not null, term is null), (screen.new_NewScore!.ActiveSelf, screen.new_BestHighScoreLabel!.Object.ActiveSelf));
            if (term is not null) Assert.Equal(GUIUtils.GetTermTranslation(term), screen.new_NewScoreLabel!.text);
        }

        static SaveGameLeaderboardEntry Entry(int score) => SaveGameManager.GenerateLeaderboardEntry("", "Me", score, Difficulty.Easy, "");
    }

    /// <summary>Luck carries a sleeper further than many a rider: neither list nor medals are his, and coins that he has found are.</summary>
    [Theory]
    [InlineData(false, 0), InlineData(true, 1)]
    public void Who_never_moves_a_finger_wins_nothing_but_what_he_finds(bool presses, int entries)
    {
        Press(GUIPiece.Get<GUIPiece_CommonGoButton>()!.button);
        WaitFor<GUIScreen_Game>(8);
        // One tap is all that separates the two rows; coins, score and ending are the same.
        if (presses) Tap();
        Mission.Instance!.AddCoins(20);
        ((Mission_Singleplayer)Mission.Instance).AddScore(21_386, false);
        Mission.Instance.Finish();
        WaitFor<GUIScreen_GameOver>(4);
        var over = GUIScreen.Get<GUIScreen_GameOver>()!;
        // The sleeper gets no entry and sees the fail window, yet his coins are credited. A list
        // that does not exist counts as no entries.
        Assert.Equal((entries, !presses, true), (SaveGameManager.GetLeaderboard(Mission.Instance.MissionId)?.EntryCount ?? 0,
            over.failWindowTransition!.IsShowing, SaveGameManager.Coins >= 20));
        Assert.Equal(presses, SaveGameManager.GetBestDistance(Mission.Instance.MissionId) > 0);
    }

    /// <summary>What he is told of his best run, the display and the result are one number, wherever the hunter carries him.</summary>
    [Fact]
    public void Once_he_is_caught_nothing_is_added_any_more()
    {
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        var (score, metres) = (Mission.Instance!.Score, Mission.Instance.CurrentDistance);
        // Moves the caught rider 40 further, as the hunter might. If the distance still followed
        // him, it would differ from the one noted before.
        Player.Instance!.Object.Position += new Vector3(40, 0, 0);
        WaitFor<GUIScreen_GameOver>(9);
        Assert.Equal((score, metres), (Mission.Instance.Result!.Score, Mission.Instance.CurrentDistance));
        Assert.Equal($"{score:N0}", GUIPiece.Get<GUIPiece_GameScore>()!.pointsLabel!.text);
    }

    /// <summary>Coins and stunts come in until the panel does.</summary>
    [Theory]
    [InlineData(9_700, "300 short of your best run")]
    [InlineData(10_000, "Your best run so far.")]
    public void What_still_counts_as_he_is_caught_counts_for_his_best_run_too(int score, string told)
    {
        var run = (Mission_Singleplayer)Mission.Instance!;
        SaveGameManager.AddLeaderboardEntry(run.MissionId, SaveGameManager.GenerateLeaderboardEntry("", "Rolf", 10_000, Difficulty.Easy, ""));
        Go();
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        var panel = GUIScreen.Get<GUIScreen_GameDead>()!;
        Assert.True(panel.secondChanceTransition is { IsShowing: false });
        // Brings the total to 400 below the wanted score, whatever was ridden so far, and the
        // stunt supplies the rest. For 9,700 that is 9,300 and then 9,700, so the panel must say
        // 300 short; a score taken at the catch would give another number.
        run.AddScore(score - 400 - run.Score, false);
        run.AddStuntPoints(400, 1, "STUNT_TRICK_TUCK", false);
        while (panel.secondChanceTransition is { IsShowing: false }) Frames(1);
        Assert.StartsWith(told, panel.bulaBulaLabelDes!.text);
    }

    /// <summary>Once the free rescue is spent, nobody is for sale any more.</summary>
    [Fact]
    public void Who_comes_too_far_for_a_rescue_is_told_so_and_the_first_press_leads_on()
    {
        // Marks the free rescue as used, so that the panel would normally offer one for tokens.
        SaveGameManager.FreeResurge = 1;
        Go();
        ((Mission_Singleplayer)Mission.Instance!).AddScore(100_000, false);
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        Seconds(1);
        var panel = GUIScreen.Get<GUIScreen_GameDead>()!;
        // Button and boost have to be gone, not merely without effect, and the explanation takes
        // their place.
        Assert.Equal((false, false, true), (panel.buyButton!.Object.IsActive, panel.blueBoost!.IsActive, panel.tooFarLabel!.Object.IsActive));
        Assert.Contains("100,000", panel.tooFarLabel.text);
        Tap();
        // Only half a second is allowed, so a result that came by itself later would not pass for
        // an answer to the tap.
        WaitFor<GUIScreen_GameOver>(0.5f);
    }

    [Fact]
    public void Whoever_presses_while_time_comes_back_to_its_speed_does_not_ride_slowly_from_then_on()
    {
        Go();
        LetYourselfBeCaught();
        // The wait that follows goes frame by frame, so the tap falls right into the return to
        // normal speed and not before or after it.
        WaitFor<GUIScreen_GameDead>(1);
        while (GUIScreen.Get<GUIScreen_GameDead>()!.CurrentState != GUIScreen_GameDead.State.SpeedingUp) Frames(1);
        Tap();
        WaitFor<GUIScreen_GameOver>(2);
        Assert.Equal(1, Time.Scale);
    }

    [Fact]
    public void A_rescue_brings_a_flame_that_can_be_lit_and_leaves_the_sky_to_the_rider()
    {
        // Once he has ridden, all goals are shown as he sets out.
        SaveGameManager.SetProperty("mission_run_count", 1);
        Go();
        Assert.True(GUIPiece.Get<GUIPiece_GameChallengeList>()!.IsShowingList);
        Seconds(4);
        LetYourselfBeCaught();
        WaitFor<GUIScreen_GameDead>(1);
        Seconds(1);
        Press(GUIScreen.Get<GUIScreen_GameDead>()!.buyButton);
        WaitFor<GUIScreen_Game>(3);
        var goat = GUIPiece.Get<GUIPiece_Commentator>()!;
        // Lasts as long as the rescue flight, at most twenty seconds. The goals must stay hidden
        // in every frame, and after the first second the commentator, if he shows, must have moved
        // down out of the rider's way.
        for (var i = 0; i < 60 * 20 && Player.Instance is Player_SecondChance; i++)
        {
            Frames(1);
            Assert.False(GUIPiece.Get<GUIPiece_GameChallengeList>()!.IsShowingList);
            if (i > 60 && goat.IsShowing) Assert.True(goat.screenOffsetRoot!.LocalPosition.Y < 0);
        }
        Threat.Instance!.Object.SetActive(false);

        // He may be photographed as he lands.
        for (var i = 0; i < 600 && GUIPiece.Get<GUIPiece_GameProp>() is not { transition.IsShown: true }; i++) Frames(1);
        Assert.Equal(1, SaveGameManager.GetItem("Item_Booster_SuperBlueBoost").Count);
        // The rescue added exactly one boost; the press has to use it up, which shows that it can
        // really be lit after landing.
        Tap(false, Key.B, PadButton.Action3);
        Assert.Equal(0, SaveGameManager.GetItem("Item_Booster_SuperBlueBoost").Count);
    }

    [Fact]
    public void Too_few_tokens_and_the_notice_goes_with_its_panel()
    {
        // With the free rescue gone, tokens have to pay. 19 is one short of the price of 20, so
        // the first attempt brings a notice and costs nothing.
        SaveGameManager.FreeResurge = 1;
        SaveGameManager.AddTokens(19);
        Go();
        LetYourselfBeCaught();
        Revive();
        Assert.True(GUIPiece.Get<GUIPiece_Tip>()!.IsShowing);
        Submit();
        // Leaving for the result must take the notice away with the panel, and the 19 tokens must
        // still be there.
        Assert.Equal((1, 19, false), (Mission.OverallRunCount, SaveGameManager.Tokens, GUIPiece.Get<GUIPiece_Tip>()!.IsShowing));
        SaveGameManager.AddTokens(1);
        Press(GUIScreen.Get<GUIScreen_GameOver>()!.restartButton);
        Frames(30);
        WaitFor<GUIScreen_Game>(8);
        Seconds(2);
        LetYourselfBeCaught();

        // Still hammering the jump while the panel arrives.
        WaitFor<GUIScreen_GameDead>(1);
        while (GUIScreen.Get<GUIScreen_GameDead>()!.secondChanceTransition is { IsShowing: false }) Frames(1);
        // Pressed in the first frame in which the offer shows. It must not count, so all 20 tokens
        // remain; the same press after a pause then spends them.
        Press(GUIScreen.Get<GUIScreen_GameDead>()!.buyButton);
        Assert.Equal(20, SaveGameManager.Tokens);
        Revive();
        WaitFor<GUIScreen_Game>(3);
        Assert.Equal(0, SaveGameManager.Tokens);

        // Only presses and waits a few frames. Whether the rescue succeeds depends on the tokens,
        // so each caller checks the outcome itself.
        static void Revive()
        {
            WaitFor<GUIScreen_GameDead>(1);
            Seconds(1.5f);
            Press(GUIScreen.Get<GUIScreen_GameDead>()!.buyButton);
            Frames(5);
        }
    }
}
