using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>A hill with somebody who hunts on it: all that a run needs.</summary>
static class Hill
{
    sealed class Hunter : Threat
    {
        const float Speed = 100;

        public override bool Contains(Vector3 point) => point.X < Object.Position.X;

        protected override void OnFixedStep() => Object.Position += new Vector3(Speed * Time.Delta, 0, 0);
    }

    [Asset("Hill/Locations/hill")]
    static SceneObject Build()
    {
        var template = SceneObject.NewTemplate("hill");
        var hill = template.Add<Location>();
        hill.spawnSettings.threatPrefab = SceneObject.NewTemplate("hunter").Add<Hunter>();
        var ground = SceneObject.NewTemplate("ground");
        ground.Add<EdgeCollider>().points = [new(-500, 200), new(5000, -2000)];
        hill.environmentSettings.otherPrefabs = [ground];
        hill.deadPlayerPrefab = SceneObject.NewTemplate("caught").Add<Player_Dead>();
        return template;
    }
}

/// <summary>The rules play by themselves.</summary>
public sealed class WholeRunTests : RideTest
{
    [Fact]
    public void Without_screens_a_run_goes_its_whole_way_and_the_next_one_follows()
    {
        AssetStore.Register(typeof(Hill).Assembly);
        Make<AssetManager>();
        Manager<BundleManager>(bundles => bundles.bundles = [new("hill") { basePath = "Hill", platforms = [new() { mode = Bundle.Mode.CommonResources }] }]);
        Make<PhysicsManager>();
        Manager<MainCamera>(view => view.Object.Add<Camera>());
        Make<StuntManager>();
        var mission = SceneObject.NewTemplate("run").Add<Mission_Escape>();
        (mission.locationName, mission.lastFallDuration) = ("hill", 1);
        Manager<MissionManager>(missions => missions.mainMissions = [mission]);
        MissionManager.Instance!.Load();
        TestMission.RideAs(new PlayerReference("skier") { playerPrefab = Skier() });

        var way = new List<string>();
        Mission.MissionStarted += _ => way.Add("started");
        Mission.PlayerSpawned += _ => way.Add("riding");
        Mission.PlayerKilled += () => way.Add("caught");
        Mission.Finished += _ => way.Add("finished");
        var run = Mission.Instance!;
        for (var i = 0; i < 2; i++)
        {
            run.Begin();
            Seconds(2);
            Assert.Equal(["started", "riding"], way);
            Assert.InRange(MainCamera.Instance!.Object.Position.X, Player.Instance!.Object.Position.X - 3, Player.Instance.Object.Position.X + 3);
            var before = run.Score;
            StuntManager.Instance!.AddScore(500, "feat", 0, false);
            Assert.Equal(500, run.Score - before);
            run.AddCoins(3);

            Seconds(20);
            Assert.Equal(["started", "riding", "caught", "finished"], way);
            Assert.Equal((run.Score, run.CurrentDistance, 3 * (i + 1)), (run.Result!.Score, run.Result.Distance, SaveGameManager.Coins));
            Assert.True(run.Result is { Score: > 500, Distance: > 50 });
            way.Clear();
        }
    }

    static void Manager<T>(Action<T> setUp) where T : Component, new()
    {
        var o = new SceneObject(typeof(T).Name);
        o.SetActive(false);
        setUp(o.Add<T>());
        o.SetActive(true);
    }
}
