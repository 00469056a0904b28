/*
 * Tests that a slow motion zone sets the time scale by the rider's distance, and gives normal time
 * back when he dies or the zone is despawned. ScaleAt places a rider whose body is not simulated,
 * runs one frame and reads the scale.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class SlowMotionTests : RideTest
{
    [Fact]
    public void Time_slows_towards_the_middle_and_runs_again_whatever_becomes_of_the_rider()
    {
        Make<TimeScaleManager>();
        var zone = Pool.Spawn(SceneObject.NewTemplate("zone").Add<SlowMotionTrigger>(), Vector3.Zero, Quaternion.Identity)!;
        var rider = Spawn(Skier(), -10);
        rider.Object.Get<Body>()!.Simulated = false;
        // Between 3 units and 1 unit from the middle the scale falls evenly from 1 to 0.1, so 2
        // units give 0.55. At a height of 6 the zone has no hold.
        Assert.Equal([1, 0.55f, 0.1f, 0.1f, 0.55f, 1, 1],
            new[] { (-3f, 0f), (-2, 0), (-1, 0), (1, 0), (2, 0), (3, 0), (0, 6) }.Select(place => ScaleAt(rider, place)));

        ScaleAt(rider, (0, 0));
        Become(Template<Player_Dead, Actor>("caught")).Object.Get<Body>()!.Simulated = false;
        Assert.Equal(1, ScaleAt(Player.Instance!, (0, 0)));

        Become(Skier()).Object.Get<Body>()!.Simulated = false;
        Assert.Equal(0.1f, ScaleAt(Player.Instance!, (0, 0)), 3);
        Pool.Despawn(zone);
        Assert.Equal(1, Time.Scale);
    }

    static float ScaleAt(Player rider, (float X, float Y) place)
    {
        rider.Object.Position = new Vector3(place.X, place.Y, 0);
        Frames(1);
        return MathF.Round(Time.Scale, 3);
    }
}
