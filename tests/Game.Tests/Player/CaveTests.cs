/*
 * Checks that the cave echo fades in under a ceiling and out in the open, by placing a skier,
 * running UpdateCaveReverb for a while and reading two mixer levels.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class CaveTests : RideTest
{
    [Fact]
    public void The_echo_comes_and_goes_with_the_ceiling()
    {
        Layers.SetUp();
        Ground(_ => 0);
        Make<PhysicsManager>();
        var ceiling = Ground(_ => 30, from: 100, to: 200, name: "ceiling");
        ceiling.Object.Layer = Layers.Cave;
        var caves = Make<CaveReverb>();
        caves.Init();
        var player = Spawn(Skier());
        player.Object.Get<Body>()!.Enabled = false;
        Assert.Equal((-80f, 0f), Levels(outside: 1));
        Assert.Equal((0f, -400f), Levels(inside: 1));
        // Each call goes on from the levels the last one left, so this shows that 0.65 seconds are
        // enough to leave the cave.
        Assert.Equal((-80f, 0f), Levels(outside: 0.65f));

        (float Mix, float Dry) Levels(float outside = 0, float inside = 0)
        {
            player.Object.Position = new Vector3(inside > 0 ? 150 : 0, 2, 0);
            Frames(1);
            for (var time = 0f; time < outside + inside; time += 0.05f) caves.UpdateCaveReverb(0.05f);
            return (Mixer.Get("CaveReverbMixLevel"), MathF.Round(Mixer.Get("CaveReverbDryLevel")));
        }
    }
}
