/*
 * Plays whole missions on a small made-up hill and checks their events, scores, screens, medals
 * and fallback. Hill supplies the location, the ground and a hunter who ends each run by
 * overtaking the rider. The constructor registers that asset, starts the managers with two
 * missions and picks a rider, after which Run is the current mission. Tests call Begin and let
 * time pass; those about screens put in BusyScreens, which can refuse a change and remembers those
 * it granted.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>A hill with somebody who hunts on it: all that a run needs.</summary>
static class Hill
{
    sealed class Hunter : Threat
    {
        const float Speed = 100;

        /// <summary>
        /// Whatever lies to the left of the hunter is caught, at any height. At 100 units a second
        /// he overtakes the rider sooner or later, so a run ends by itself.
        /// </summary>
        public override bool Contains(Vector3 point) => point.X < Object.Position.X;

        protected override void OnFixedStep() => Object.Position += new Vector3(Speed * Time.Delta, 0, 0);
    }

    /// <summary>
    /// The bundle's base path "Hill" and the missions' location name "hill" lead to this path, so
    /// the three must change together.
    /// </summary>
    [Asset("Hill/Locations/hill")]
    static SceneObject Build()
    {
        var template = SceneObject.NewTemplate("hill");
        var hill = template.Add<Location>();
        hill.spawnSettings.threatPrefab = SceneObject.NewTemplate("hunter").Add<Hunter>();
        var ground = SceneObject.NewTemplate("ground");
        // A straight slope that falls 2200 over 5500 units, 0.4 for each one, and passes through
        // the origin.
        ground.Add<EdgeCollider>().points = [new(-500, 200), new(5000, -2000)];
        hill.environmentSettings.otherPrefabs = [ground];
        hill.deadPlayerPrefab = SceneObject.NewTemplate("caught").Add<Player_Dead>();
        return template;
    }
}

/// <summary>The way of a run as the rules alone go it.</summary>
public sealed class WholeRunTests : RideTest
{
    /// <summary>Screens that change all the time.</summary>
    sealed class BusyScreens : IScreens
    {
        public readonly List<Station> way = [];
        public bool isBusy;

        public bool IsAt(Station station) => way.Count > 0 && way[^1] == station;

        /// <summary>
        /// A refused change is not noted, so the list holds just the stations that were reached.
        /// </summary>
        public bool GoTo(Station station)
        {
            if (!isBusy) way.Add(station);
            return !isBusy;
        }
    }

    /// <summary>
    /// Looked up afresh at each use, because the instance is replaced when another mission is
    /// created.
    /// </summary>
    static Mission Run => Mission.Instance!;

    public WholeRunTests()
    {
        AssetStore.Register(typeof(Hill).Assembly);
        Make<AssetManager>();
        Manager<BundleManager>(bundles => bundles.bundles = [new("hill") { basePath = "Hill", platforms = [new() { mode = Bundle.Mode.CommonResources }] }]);
        Make<PhysicsManager>();
        Manager<MainCamera>(view => view.Object.Add<Camera>());
        Make<StuntManager>();
        Manager<MissionManager>(missions => missions.mainMissions = [Hunt("first"), Hunt("second")]);
        // Load needs the list of missions, and the rider can be chosen only once there is a
        // mission to ride.
        MissionManager.Instance!.Load();
        TestMission.RideAs(new PlayerReference("skier") { playerPrefab = Skier() });
    }

    static Mission Hunt(string name)
    {
        var mission = SceneObject.NewTemplate(name).Add<Mission_Escape>();
        (mission.locationName, mission.lastFallDuration) = ("hill", 1);
        return mission;
    }

    /// <summary>
    /// The object stays inactive while setUp runs, so the component starts with its values already
    /// in place.
    /// </summary>
    static void Manager<T>(Action<T> setUp) where T : Component, new()
    {
        var o = new SceneObject(typeof(T).Name);
        o.SetActive(false);
        setUp(o.Add<T>());
        o.SetActive(true);
    }

    [Fact]
    public void Without_screens_a_run_goes_its_whole_way_and_the_next_one_follows()
    {
        var way = new List<string>();
        Mission.MissionStarted += _ => way.Add("started");
        Mission.PlayerSpawned += _ => way.Add("riding");
        Mission.PlayerKilled += () => way.Add("caught");
        Mission.Finished += _ => way.Add("finished");
        for (var i = 0; i < 2; i++)
        {
            Run.Begin();
            // Long enough to be riding, too short for the hunter to arrive.
            Seconds(2);
            Assert.Equal(["started", "riding"], way);
            Assert.True(Platform.KeepsScreenOn);
            Assert.InRange(MainCamera.Instance!.Object.Position.X, Player.Instance!.Object.Position.X - 3, Player.Instance.Object.Position.X + 3);
            var before = Run.Score;
            StuntManager.Instance!.AddScore(500, "feat", 0, false);
            Assert.Equal(500, Run.Score - before);

            // Each coin is worth ten points, times the combo.
            (before, StuntManager.Instance.Combo) = (Run.Score, 4);
            // 3 coins * 10 points * combo 4 = 120.
            Run.AddCoins(3);
            Assert.Equal(120, Run.Score - before);

            // Time enough to be caught and for the last fall, set to 1 second, to pass.
            Seconds(20);
            Assert.Equal(["started", "riding", "caught", "finished"], way);
            Assert.False(Platform.KeepsScreenOn);
            // Coins are saved across runs: 3 after the first and 6 after the second. Score and
            // distance must agree with the result that was handed out.
            Assert.Equal((Run.Score, Run.CurrentDistance, 3 * (i + 1)), (Run.Result!.Score, Run.Result.Distance, SaveGameManager.Coins));
            Assert.True(Run.Result is { Score: > 500, Distance: > 50 });
            // The handlers stay subscribed for the second round, so the list is emptied to compare
            // that round alone.
            way.Clear();
        }
    }

    /// <summary>As the way brings them: one by one.</summary>
    [Theory]
    [InlineData(typeof(Mission_Escape), 1200), InlineData(typeof(Mission_TimeTrial), 1000), InlineData(typeof(Mission_TimeChallenge), 1000)]
    public void What_somebody_has_drunk_makes_more_of_each_point_but_not_of_metres_and_seconds(Type mode, int score)
    {
        var ride = (Mission_Singleplayer)SceneObject.NewTemplate(mode.Name).Add(mode);
        ride.locationName = "hill";
        MissionManager.Instance!.CreateMissionInstance(ride);
        // A new instance has taken the place of the one the constructor prepared, so the rider is
        // chosen again.
        TestMission.RideAs(new PlayerReference("skier") { playerPrefab = Skier() });
        RunBonuses.Set(RunBonuses.Kind.Score, true);
        Run.Begin();
        var before = Run.Score;
        // Added singly to show that fractions are kept. With the bonus each point counts 1.2 in
        // the escape, which makes 1200; rounding each one would leave 1000. The two timed modes
        // stay at 1000.
        for (var i = 0; i < 1000; i++) ((Mission_Singleplayer)Run).AddScoreFloat(1);
        Assert.Equal(score, Run.Score - before);
    }

    [Fact]
    public void Busy_screens_are_asked_again_but_not_for_a_pause_and_not_by_a_mission_that_has_gone()
    {
        var screens = new BusyScreens();
        Screens.Current = screens;
        Run.Begin();
        Run.GoOnFrom(Station.Loading);
        Assert.Equal([Station.Loading, Station.Riding], screens.way);
        screens.isBusy = true;
        // Refused while the screens are busy, and not tried again later: nobody wants a pause that
        // comes too late.
        Run.Pause();
        Frames(2);
        screens.isBusy = false;
        Frames(2);
        Assert.Equal(Station.Riding, screens.way[^1]);

        screens.isBusy = true;
        // Leaving must happen, so this request is repeated until the screens are free and Clearing
        // is reached.
        Run.Abort();
        Frames(2);
        screens.isBusy = false;
        Frames(2);
        Assert.Equal([Station.Loading, Station.Riding, Station.Clearing], screens.way);

        screens.isBusy = true;
        Run.GoOnFrom(Station.Clearing);
        // The old mission still has a request waiting when it is replaced. That request must go
        // with it, so the count stays at 3.
        MissionManager.Instance!.CreateMissionInstance(MissionManager.Instance.mainMissions[1]);
        Frames(1);
        screens.isBusy = false;
        Frames(2);
        Assert.Equal(("second", 3), (Run.Name, screens.way.Count));
    }

    [Fact]
    public void The_own_best_and_the_medals_above_it_are_to_be_beaten()
    {
        Make<LeaderboardManager>();
        // Out of order on purpose, since the targets have to come out ascending. With an own best
        // of 700, 50 is already beaten and 3000 already owned, which leaves 700, 2000 and 9000.
        foreach (var score in (ReadOnlySpan<int>)[9000, 50, 2000, 3000])
        {
            var medal = Run.Object.AddNode("medal" + score).Add<MissionMedal>();
            (medal.mission, medal.score) = (Run, score);
            Run.medals.Add(medal);
        }
        MissionManager.Instance!.InitMissionData();
        SaveGameManager.AddLeaderboardEntry(Run.MissionId, SaveGameManager.GenerateLeaderboardEntry("", "me", 700, Difficulty.Hard, ""));

        // The last is his already, from when less was enough.
        SaveGameManager.CreateMedal(Run.Name, Run.medals[^1].Name);
        Run.medals[^1].IsFinalised = true;
        int[] targets = [];
        // Subscribed before Begin, which is when the targets are announced.
        Mission.TargetScoresFound += found => targets = [.. found.Select(target => target.Score)];
        Run.Begin();
        Assert.Equal([700, 2000, 9000], targets);
    }

    [Fact]
    public void A_mission_without_its_place_gives_way_to_the_first_one_for_good()
    {
        var missions = MissionManager.Instance!;
        missions.mainMissions[1].locationName = "nowhere";
        // Busy at first, so that the way back to the front has to wait and be asked for again.
        var screens = new BusyScreens { isBusy = true };
        Screens.Current = screens;
        missions.SelectMainMission(missions.mainMissions[1], true);
        Frames(2);
        screens.isBusy = false;
        Frames(2);
        Assert.Equal(("first", "first"), (Run.Name, missions.CurrentMainMission!.Name));
        Assert.Equal([Station.Front], screens.way);
        // Loading again shows that the first mission was also stored as the choice, not just shown
        // for now.
        missions.Load();
        Assert.Equal("first", Run.Name);
    }
}
