/*
 * Checks two things that change a body's velocity: a jump pad, whose push turns with it, and an
 * updraft that raises only flyers. Each test sets up its bodies, runs the simulation for a short
 * fixed time and reads the velocity. Rises in the updraft are compared with one another and not
 * with fixed numbers.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>What throws and lifts.</summary>
public sealed class ThrownTests : RideTest
{
    [Theory]
    [InlineData(0, 0, 20)]
    [InlineData(90, -20, 0)]
    public void A_pad_adds_its_push_the_way_it_lies(float turn, float pushX, float pushY)
    {
        Physics.Gravity = Vector2.Zero;
        var pad = new SceneObject("pad") { Position = new Vector3(5, 0, 0), Rotation = Rotations.AboutZ(turn) };
        var area = pad.Add<CircleCollider>();
        area.isTrigger = true;
        // The push is given in the pad's own axes: turned by 90 degrees, (0, 20) becomes (-20, 0),
        // and the rider ends near (10, 3).
        pad.Add<JumpPad>().pushVelocity = new Vector2(0, 20);
        var rider = Spawn(Template<Player_Skier, Actor>("rider"), y: 0).Actor!;
        rider.Velocity = new Vector2(30, 3);
        Seconds(0.3f);
        Assert.Equal(30 + pushX, rider.Velocity.X, 0.5f);
        Assert.Equal(3 + pushY, rider.Velocity.Y, 0.5f);
    }

    [Fact]
    public void Warm_air_lifts_flyers_most_in_its_middle_and_nobody_else()
    {
        var air = Make<Updraft>();
        (air.speed, air.height, air.halfWidth) = (40, 20, 10);
        var rises = new List<float>();
        foreach (var (x, y) in new[] { (0f, 0f), (5, 0), (0, 15), (11, 0), (0, 21) }) rises.Add(Rise<Actor_Flyer>(x, y));
        // The last two places lie just outside, 11 being past the half width and 21 above the
        // height, so their rise is the yardstick.
        var outside = rises[3];
        Assert.Equal(outside, rises[4], 0.01f);
        Assert.True(rises[0] > rises[1] && rises[1] > rises[2] && rises[2] > outside, string.Join(", ", rises));
        Assert.Equal(Rise<Actor>(11, 0), Rise<Actor>(0, 0), 0.01f);

        static float Rise<T>(float x, float y) where T : Actor, new()
        {
            var o = new SceneObject("body") { Position = new Vector3(x, y, 0) };
            // Inactive until the drag is set, so the flyer starts with it.
            o.SetActive(false);
            o.Add<Body>();
            var actor = o.Add<T>();
            if (actor is Actor_Flyer flyer) (flyer.minLateralDrag, flyer.maxLateralDrag) = (2000, 2000);
            o.SetActive(true);
            Frames(10);
            var speed = actor.Velocity.Y;
            o.DestroyNow();
            return speed;
        }
    }
}
