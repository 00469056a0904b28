/*
 * Tests the saucer: the shape of its beam, what happens to things caught in it, and the push it
 * gives to an actor above. Begin starts a mission over flat ground and builds a ship with all its
 * speeds at zero, its hull 10 units above its own position. The tests measure from the ship's
 * current position, never from fixed places.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class SaucerTests : RideTest
{
    Spaceship Begin()
    {
        Make<PhysicsManager>().groundLayerMask = LayerMask.All;
        Ground(_ => 0);
        TestMission.Begin();
        TestMission.RideTo(1);
        var o = new SceneObject("saucer");
        // The object stays inactive until its fields are set, so the ship first becomes active
        // with its hull and speeds in place.
        o.SetActive(false);
        o.Add<Body>().kind = BodyKind.Kinematic;
        var ship = o.Add<Spaceship>();
        (ship.closeSpeed, ship.farSpeed, ship.minXVelocity, ship.groundLayerMask) = (0, 0, 0, LayerMask.All);
        ship.saucer = new SceneObject("hull", o) { LocalPosition = new Vector3(0, 10, 0) };
        o.SetActive(true);
        Frames(30);
        return ship;
    }

    [Fact]
    public void The_beam_is_narrow_and_ends_a_little_above_the_saucer()
    {
        var ship = Begin();
        bool Catches(float x, float y) => ship.Contains(ship.Object.Position + new Vector3(x, y, 0));
        // The beam reaches 1 unit to either side, down to -2 and up to 12, which is 2 above the
        // hull; the limits themselves still count.
        Assert.Equal([true, false, false, true, false], [Catches(1, 12), Catches(1.01f, 12), Catches(1, 12.01f), Catches(-1, -2), Catches(0, -2.1f)]);
    }

    [Fact]
    public void What_it_catches_rises_shrinks_and_comes_back_from_the_pool_at_its_old_size()
    {
        var ship = Begin();
        var template = SceneObject.NewTemplate("thing").Add<ThreatDestroyable>();
        template.Object.LocalScale = new Vector3(2);
        var thing = Pool.Spawn(template, ship.Object.Position, Quaternion.Identity)!;
        var (smallest, highest, frames) = (2f, 0f, 0);
        // The cap of 200 frames ends the loop even if the thing never vanishes; the range check on
        // frames then fails.
        for (; thing.Object.IsActive && frames < 200; frames++)
        {
            Frames(1);
            (smallest, highest) = (MathF.Min(smallest, thing.Object.LocalScale.X), MathF.Max(highest, thing.Object.Position.Y));
        }
        Assert.InRange(frames, 45, 65);
        Assert.InRange(smallest, 0.2f, 0.45f);
        Assert.InRange(highest, 6, 11);
        // The pool may hand back the very object that was shrunk, so its scale has to be 2 again.
        Assert.Equal(2, Pool.Spawn(template, new Vector3(50, 0, 0), Quaternion.Identity)!.Object.LocalScale.X, 3);
    }

    /// <summary>
    /// The push fades evenly over the half unit ahead of the saucer's middle: full at or behind it,
    /// half at 0.25, none from 0.5 on.
    /// </summary>
    [Theory]
    [InlineData(-3, 1)]
    [InlineData(0.25f, 0.5f)]
    [InlineData(0.5f, 0)]
    public void Whoever_is_above_it_is_pushed_on(float ahead, float share)
    {
        var ship = Begin();
        var o = new SceneObject("actor") { Position = ship.SaucerPosition + new Vector3(ahead, 30, 0) };
        o.SetActive(false);
        o.Add<CircleCollider>();
        o.Add<Body>().gravityScale = 0;
        var actor = o.Add<Actor>();
        o.SetActive(true);
        Frames(2);
        var before = actor.Velocity.X;
        // The first frames may already have moved him, so he is put back at the exact offset
        // before the measurement.
        o.Get<Body>()!.Position = new Vector2(ship.SaucerPosition.X + ahead, 40);
        Seconds(1 / 30f);
        // A full push is 50 units a second, each second; over a thirtieth of a second that gives
        // 1.67, and half of it 0.83.
        Assert.Equal(share * 50 / 30, actor.Velocity.X - before, 0.1f);
    }
}
