/*
 * Runs are started in various ways, and the tests look at who arrives on the mountain and what
 * comes with him. The constructor subscribes to PlayerManager.PlayerAdded and notes the name of
 * each body in m_bodies, in order of arrival; SetOut clears that list and waits for it to fill. A
 * usual round is OpenGame, a choice of mount or booster, SetOut, the checks and then Abort, which
 * has to reach the title before the next round begins. Run and Rider look up the current instance
 * at each use, so they follow when a mission or a body is replaced.
 */
namespace Vornhale.Content.Tests;

/// <summary>With what a run begins: a mount, a helper, another hunter.</summary>
public sealed class SettingOutTests : GameTest
{
    /// <summary>
    /// xUnit makes a new object for each test, so the list starts empty. Within a test it has to be
    /// cleared before each start, or an old name would pass for the new arrival.
    /// </summary>
    readonly List<string> m_bodies = [];

    public SettingOutTests() => PlayerManager.PlayerAdded += (body, _) => m_bodies.Add(body.Name);

    static Mission Run => Mission.Instance!;

    static Player Rider => Player.Instance!;

    /// <summary>
    /// The helper is chosen after Begin, while the run is still loading. The wait ends with the
    /// first body or after 900 frames, without failing by itself, so callers check m_bodies or the
    /// rider. The last 0.2 seconds leave room for a second body to be noted, such as a jetpack
    /// following the skier.
    /// </summary>
    void SetOut(Item_Booster? with = null)
    {
        m_bodies.Clear();
        Run.Begin();
        if (with is not null) Run.SelectStartingBooster(with);
        for (var i = 0; i < 900 && m_bodies.Count == 0; i++) Frames(1);
        Seconds(0.2f);
    }

    /// <summary>
    /// Waiting for the title matters to the loops below, which call Begin again straight
    /// afterwards.
    /// </summary>
    void Abort()
    {
        Run.Abort();
        Frames(30);
        WaitFor<GUIScreen_Title>(9);
    }

    /// <summary>
    /// The name must be on the current mission's list; for any other Find gives null, and the
    /// caller fails on using it.
    /// </summary>
    static MissionStartingMount Mount(string name) => Run.startingMounts.Find(mount => mount.Name == name)!;

    /// <summary>
    /// Medals are reached through an entry on the leaderboard under the mission's name, so no ride
    /// is needed to earn them.
    /// </summary>
    static void Score(int points) =>
        SaveGameManager.AddLeaderboardEntry(Run.Name, SaveGameManager.GenerateLeaderboardEntry("", "me", points, Difficulty.Easy, ""));

    [Fact]
    public void Every_start_on_the_signpost_has_a_name() => Assert.All(
        AssetStore.Load<MissionManager>("Managers/MissionManager")!.mainMissions.SelectMany(place => place.startingMounts),
        static mount => Assert.True(Localisation.TryGet(mount.displayName, out _), mount.displayName));

    [Fact]
    public void A_medal_brings_stars_and_stars_a_mount_to_set_out_on()
    {
        OpenGame();
        Assert.Equal(["skis", "vehicle", "bed", "penguin", "yeti"], Run.startingMounts.Select(mount => mount.Name));
        // The first three mounts can be chosen from the start; penguin and yeti have to be earned.
        Assert.Equal([true, true, true, false, false], Run.startingMounts.Select(mount => mount.IsFinalised));
        foreach (var (name, body) in new[] { ("skis", "skier"), ("vehicle", "vehicle"), ("bed", "bed") })
        {
            Run.SelectStartingMount(Mount(name));
            SetOut();
            Assert.Equal([body], m_bodies);
            Abort();
        }

        // Ten points above the second medal's score earn the first two medals and leave the others
        // open, hence the two pending stars.
        Score(Run.medals[1].score + 10);
        Assert.Equal((2, 0), (Run.PendingStars, Run.CurrentStars));
        // The mount counts as complete while both stars are still pending and none is current.
        Assert.True(Mount("penguin").IsComplete);
        var earned = new List<IObjective>();
        Run.GetAllUnfinalisedObjectives(earned);
        Assert.Equal(["medal_1", "medal_2", "penguin"], earned.Select(one => ((Component)one).Name));
        foreach (var one in earned) one.IsFinalised = true;
        // Finalising the three objectives empties the pending stars and leaves three current ones,
        // one more than were pending before.
        Assert.Equal((0, 3), (Run.PendingStars, Run.CurrentStars));
        Run.SelectStartingMount(Mount("penguin"));

        // To take one along is still to be done on the way.
        SaveGameManager.SetChallengeValue("Challenge_Ride500", 500);
        var company = Run.challenges.Find(goal => goal.Name == "Challenge_FrostPeaksPenguin")!;
        Assert.Contains(company, Run.GenerateChallengeList());
        SetOut();
        Assert.Equal(["penguin"], m_bodies);
        // He has a penguin with him from the first moment, yet the goal of taking one along stays
        // open: setting out on it doesn't count.
        Assert.Equal((1, false), (Player.Instance!.GetAttachmentCount("penguin"), company.IsComplete));
    }

    [Fact]
    public void A_vehicle_is_ridden_once_it_is_bought_on_every_mountain_and_the_sign_shows_it_until_a_board_is_put_on()
    {
        OpenGame();
        SaveGameManager.AddCoins(5000);
        var set = ItemManager.Instance!.GetItemSet("vehicle")!;
        Assert.True(set.itemsList.Find(item => item.Name == "Item_Vehicle_Trolley")!.Buy());
        // The missions come from the manager's asset, so the purchase must have changed the choice
        // on each mountain and not just on the current one.
        Assert.All(AssetStore.Load<MissionManager>("Managers/MissionManager")!.mainMissions, place => Assert.Equal("vehicle", Selected(place)));
        SetOut();
        Assert.Equal(["vehicle"], m_bodies);
        Assert.Equal("carved Item_Vehicle_Trolley", Mount("vehicle").signModel!.mesh!.Name);
        Abort();

        var boards = ItemManager.Instance.GetItemSet("equipment")!.itemsList;
        // Putting on a board takes the choice from the vehicle back to skis. With the bed chosen,
        // the snowboard further down changes nothing, so only a vehicle gives way to a board.
        ItemManager.Instance.EquipItem(boards[0]);
        Assert.Equal("skis", Selected(Run));
        Run.SelectStartingMount(Mount("bed"));
        ItemManager.Instance.EquipItem(boards.First(board => board.Name.Contains("Snowboard")));
        Assert.Equal("bed", Selected(Run));

        static string Selected(Mission place) => place.startingMounts[place.GetSelectedStartingMountIndex()].Name;
    }

    [Fact]
    public void Whatever_he_chose_to_set_out_on_he_does_by_the_map_too_though_he_owns_every_mountains_vehicle()
    {
        OpenGame();
        SaveGameManager.SetProperty(GUIScreen_HubMainMissions.ShownIntroKey, 1);
        var places = MissionManager.Instance!.mainMissions;
        // Owning each vehicle and mountain opens the whole map, and it would also reveal a bought
        // vehicle pushing itself in front of the chosen mount.
        foreach (var item in ItemManager.Instance!.GetItemSet("vehicle")!.itemsList.Concat(places)) SaveGameManager.AddRewardItem(item.Name, 1);
        var map = GUIScreen.Get<GUIScreen_HubMainMissions>()!;
        foreach (var place in places)
        {
            foreach (var mount in place.startingMounts)
            {
                // A mount has to be finalised before it is selected, since some are still locked
                // at this point.
                mount.IsFinalised = true;
                place.SelectStartingMount(mount);
                map.SelectMission(place);
                GUIScreen_HubScreenTransition.TransitionTo(map, "map");
                WaitFor<GUIScreen_HubMainMissions>(4);
                Seconds(0.5f);
                // StartGame on the map takes the place of SetOut here, so the list must be cleared
                // by hand, after the map has opened and before the run starts.
                m_bodies.Clear();
                map.StartGame();
                Until(() => m_bodies.Count > 0);
                // A mount without a player prefab of its own is one that the plain skier sets out
                // on.
                var body = AssetStore.Load<StartingMount>("Common/StartingMounts/" + mount.startingMountName)!.playerPrefab?.Name ?? "skier";
                // The mission's name shows that the map started the mountain selected on it; the
                // mount's name is only there for the failure message.
                Assert.Equal((place.Name, mount.Name, body), (Run.Name, mount.Name, m_bodies[0]));
                Seconds(0.2f);

                // On some animals a goal is reached by this, and its star would be counted before the title opens.
                foreach (var goal in place.challenges) SaveGameManager.SetChallengeValue(goal.Name, 0);
                Abort();
            }
        }
    }

    [Fact]
    public void A_snowman_is_paid_for_turning_into_a_ball_but_not_for_setting_out_in_one()
    {
        OpenGame();
        SaveGameManager.AddRewardItem("Item_Costume_Snowman", 1);
        ItemManager.Instance!.GetItemSet("costume")!.EquipItem("Item_Costume_Snowman");
        // The first start on the sign is turned into a ball, so that he already arrives as a
        // roller.
        Run.startingMounts[0].startingMountName = "roller";
        Run.SelectStartingMount(0);
        SetOut();
        // The second round begins with a Restart, and its first check shows that the coins are
        // back at zero and that arriving as a ball again pays nothing.
        for (var run = 0; run < 2; run++)
        {
            Assert.Equal((0, "roller"), (Run.PendingCoinCount, Rider.Name));
            Until(() => Run.CurrentDistance > 5);
            // Coins may have been picked up on the way, so only the difference made by the
            // replacement is compared: 3 before must become 13.
            var before = Run.PendingCoinCount;
            PlayerManager.ReplacePlayer(Rider, AssetStore.Load<Player>("Players/roller")!, Rider.Object.Position, Rider.Object.Rotation, default, default);
            Assert.Equal(10, Run.PendingCoinCount - before);

            m_bodies.Clear();
            Run.Restart();
            Until(() => m_bodies.Count > 0);
            Seconds(0.2f);
        }
    }

    [Fact]
    public void A_missions_own_mount_and_hunter_are_there_in_every_run()
    {
        // The modifiers are put on the mission's asset before the game opens, so that the mission
        // it sets up has them.
        var mission = AssetStore.Load<Mission>("Missions/Main_FrostPeaks")!;
        mission.modifiers =
        [
            Tuned<Modifier_Mount>(change => change.playerReferenceName = "second_chance"),
            Tuned<Modifier_Threat>(change => change.threat = AssetStore.Load<Threat>("Threats/tornado")),
        ];
        OpenGame();
        for (var run = 0; run < 3; run++)
        {
            SetOut();
            // The order matters: the skier arrives first, and the mount named "second_chance" then
            // puts him on a jetpack.
            Assert.Equal(["skier", "jetpack"], m_bodies);
            Assert.IsType<Tornado>(Threat.Instance);
            // Over all scene roots there must be exactly one hunter, so neither the usual one nor
            // a tornado of an earlier run may be left over.
            Assert.Single(SceneRoots.All.SelectMany(root => root.GetAllBelow<Threat>()));
            Abort();
        }

        // Other tests ride on this mountain, too.
        mission.modifiers = [];

        // Each modifier sits on a new template object of its own and is tuned before the mission
        // gets to see it.
        static T Tuned<T>(Action<T> tune) where T : Modifier, new()
        {
            var modifier = SceneObject.NewTemplate(typeof(T).Name).Add<T>();
            tune(modifier);
            return modifier;
        }
    }

    [Fact]
    public void On_hard_the_hunter_is_faster_until_it_is_easy_again()
    {
        OpenGame();
        var speeds = new List<float>();
        // Easy comes twice, so that the third run shows whether the hard run left its speed
        // behind.
        foreach (var difficulty in new[] { Difficulty.Easy, Difficulty.Hard, Difficulty.Easy })
        {
            RankManager.Instance!.CurrentDifficulty = difficulty;
            SetOut();
            Seconds(1);
            speeds.Add(Threat.Instance!.closeSpeed);
            Abort();
        }
        // Hard has to add at least 2 and at most 10 to the closing speed, while the two easy runs
        // may differ by 0.5.
        Assert.InRange(speeds[1] - speeds[0], 2, 10);
        Assert.Equal(speeds[0], speeds[2], 0.5f);
    }

    [Fact]
    public void Each_helper_helps_once_and_whoever_has_none_left_sets_out_as_ever()
    {
        OpenGame();
        Assert.Equal(3, Run.startingBoosters.Count);
        foreach (var booster in Run.startingBoosters)
        {
            SaveGameManager.AddRewardItem(booster.Name, 1);
            // In the first round one helper is owned, in the second none, though it is chosen both
            // times. The count must be 0 after each, so it is used up once and doesn't fall below
            // zero.
            for (var left = 1; left >= 0; left--)
            {
                SetOut(booster);
                Seconds(1);
                Assert.Equal(0, booster.Count);
                // The effect must show in the round with left at 1 and be missing in the other.
                // The last arm stands for the remaining booster, the rocket, which has to be fast
                // as well as present.
                Assert.Equal(left == 1, booster switch
                {
                    Item_CoinMagnet => SceneObject.FindActive("spoon_magnet") is not null && Item_Booster.Instance!.CurrentProgress < 1,
                    Item_SuperBlueBoost => Rider.IgnitionLevel == FlamePowerup.Level.SuperBlue,
                    _ => Rider.Name == "skier_rocket" && Rider.Actor!.Velocity.Length() > 55,
                });
                Abort();
            }
        }
    }

    [Fact]
    public void Whoever_owns_helpers_has_a_second_to_choose_and_loses_none_that_he_has_not_chosen()
    {
        OpenGame();
        // This is taken before any helper is owned and serves as the measure for the later times,
        // so the loading they share cancels out.
        var usual = SecondsUntilHeComes();
        foreach (var booster in Run.startingBoosters) SaveGameManager.AddRewardItem(booster.Name, 2);
        Assert.InRange(SecondsUntilHeComes() - usual, 0.8f, 1.1f);
        Assert.Equal([2, 2, 2], Left());
        // Space with nothing pointed at ends the wait early and uses up no helper.
        Assert.InRange(SecondsUntilHeComes(() => Press(Key.Space)) - usual, 0, 0.3f);
        Assert.Equal([2, 2, 2], Left());
        // The first Right points at index 0 and the second at index 1, so Space takes the middle
        // one and its count falls from 2 to 1.
        SecondsUntilHeComes(() => Press(Key.Right, Key.Right, Key.Space));
        Assert.Equal([2, 1, 2], Left());

        // A click needs no pointing before, and no second one counts.
        SecondsUntilHeComes(() =>
        {
            // Index 2 is clicked first and index 0 right after it. Only the last count falls, so
            // the first click has settled the choice.
            var boosters = GUIScreen.Get<GUIScreen_GameLoad>()!.boosterList!;
            foreach (var index in new[] { 2, 0 }) boosters.GetElementAt<GUIElement_GameBooster>(index)!.button!.Click();
        });
        Assert.Equal([2, 1, 1], Left());

        static int[] Left() => [.. Run.startingBoosters.Select(booster => booster.Count)];

        void Press(params Key[] keys)
        {
            foreach (var key in keys) Tap(false, key, default);
        }

        // Time runs from before Begin until the first body arrives. The choice is made only once
        // the loading screen is up and ten frames have passed, and these frames are part of the
        // measure without a choice too.
        float SecondsUntilHeComes(Action? choose = null)
        {
            var start = Time.RealNow;
            m_bodies.Clear();
            Run.Begin();
            WaitFor<GUIScreen_GameLoad>(3);
            Frames(10);
            choose?.Invoke();
            for (var i = 0; i < 900 && m_bodies.Count == 0; i++) Frames(1);
            var seconds = Time.RealNow - start;
            Seconds(0.2f);
            Abort();
            return seconds;
        }
    }

    [Fact]
    public void Under_a_gravitron_everything_is_light_for_twelve_seconds_and_after_a_new_start_as_heavy_as_ever()
    {
        OpenGame();
        SetOut();
        // Gravity is noted before the first meeting, as the value to come back to. The same
        // LowGravity object is asked again after the restart.
        var (gravity, low) = (Physics.Gravity.Y, LowGravity.Instance!);
        Meet();
        Assert.Equal((-12, true), (Physics.Gravity.Y, low.IsActive));
        Seconds(4);
        Assert.Equal(2000, Mixer.Get("LowpassCutoff"));
        Meet();
        // About 4.4 seconds have passed since the first meeting began, so an unrenewed effect
        // would have some 7.6 left and an added one nearly 20. Between 11 and 12 means that the
        // time starts afresh.
        Assert.InRange(low.TimeRemaining, 11, 12);

        // What has risen around him goes wherever the world goes.
        ShiftWorld();
        Assert.InRange(System.Numerics.Vector3.Distance(low.particleSystem!.Bounds.Centre, Rider.Object.Position), 0, 80);
        // The restart comes while the effect still has over ten seconds to run, so normal gravity
        // afterwards can't be due to its having run out.
        Run.Restart();
        for (var i = 0; i < 900 && GUIScreenManager.CurrentScreen is not GUIScreen_Game; i++) Frames(1);
        Seconds(0.5f);
        Assert.Equal((gravity, false), (Physics.Gravity.Y, low.IsActive));

        Meet();
        // With the 0.2 seconds in Meet this makes about 11.7, just short of twelve; the further
        // second below brings it to 12.7 and past the end.
        Seconds(11.5f);
        Assert.Equal(-12, Physics.Gravity.Y);
        Seconds(1);
        Assert.Equal(gravity, Physics.Gravity.Y);

        // The gravitron appears right where the rider is, and 0.2 seconds are left for the two to
        // touch.
        static void Meet()
        {
            Pool.Spawn(AssetStore.Load<SceneObject>("Course/gravitron"), Rider.Object.Position, System.Numerics.Quaternion.Identity);
            Seconds(0.2f);
        }
    }
}
