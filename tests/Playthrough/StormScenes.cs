using System.Numerics;
using Vornhale.Content.Tests;

namespace Vornhale.Playthrough;

/// <summary>What hunts in the canyon, with its prey laid out before it.</summary>
public sealed class StormScenes : SceneTest
{
    [Scene]
    public void Cows_climb_round_the_tornado_and_leave_it()
    {
        PlaceRun.SetUp();
        Stage.Step(0.2);
        PlaceRun.Start();
        Threat.Instance!.Object.DestroyNow();
        TestMission.RideTo(1);
        Stage.Step(1);
        var from = Player.Instance!.Object.Position.X - 24;
        Location.Instance!.spawnSettings.threatPrefab = AssetStore.Load<Threat>("Threats/tornado");
        Location.Instance.SpawnThreat(from);
        var prey = new[] { "cow", "barrel", "cactus", "cow", "crate", "cow" }.Select((name, i) =>
            Pool.Spawn(AssetStore.Load<SceneObject>("Course/" + name), new Vector3(from + 8 + 5 * i, Ground(from + 8 + 5 * i), 0),
                Quaternion.Identity)!.Get<ThreatDestroyable>()!.target!).ToArray();
        var highest = 0f;
        for (var i = 0; i < 120; i++)
        {
            Stage.Step(0.1);
            if (i is 4 or 12 or 20) Picture("tornado " + i);
            foreach (var thing in prey) highest = MathF.Max(highest, thing.Position.Y - Threat.Instance!.Object.Position.Y);
        }
        Assert.True(highest > 25);
        Assert.DoesNotContain(prey, thing => thing.IsActive);
    }
}
