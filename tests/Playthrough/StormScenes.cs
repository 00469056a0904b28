/*
 * Lays six things on the ground, 8 to 33 ahead of a tornado, and watches them for twelve seconds.
 * Hunt brings the tornado in place of the usual threat.
 */
using System.Numerics;

namespace Vornhale.Playthrough;

/// <summary>What hunts in the canyon, with its prey laid out before it.</summary>
public sealed class StormScenes : SceneTest
{
    [Scene]
    public void Cows_climb_round_the_tornado_and_leave_it()
    {
        var tornado = Hunt<Tornado>("tornado", behind: 24);
        var from = tornado.Object.Position.X;
        var prey = new[] { "cow", "barrel", "cactus", "cow", "crate", "cow" }.Select((name, i) =>
            Pool.Spawn(AssetStore.Load<SceneObject>("Course/" + name), new Vector3(from + 8 + 5 * i, Ground(from + 8 + 5 * i), 0),
                Quaternion.Identity)!.Get<ThreatDestroyable>()!.target!).ToArray();
        var highest = 0f;
        for (var i = 0; i < 120; i++)
        {
            Stage.Step(0.1);
            if (i is 4 or 12 or 20) Picture("tornado " + i);
            // The maximum is over all things and steps, so one that rises above 25 is enough,
            // whereas every one must be inactive at the end.
            foreach (var thing in prey) highest = MathF.Max(highest, thing.Position.Y - tornado.Object.Position.Y);
        }
        Assert.True(highest > 25);
        Assert.DoesNotContain(prey, thing => thing.IsActive);
    }
}
