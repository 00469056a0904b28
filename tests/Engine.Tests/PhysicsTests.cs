/*
 * Checks the physics through scenes of balls, crates and edge chains: fast movement, joints,
 * triggers, one-way platforms, ignored pairs, rays, world shifts and stacks. Small builders make
 * the shapes, and a Listener on each ball writes down its contacts and can run a handler in the
 * middle of a step. The tests set velocities, advance frames of a sixtieth of a second, and
 * compare positions with tolerances or reports in exact order.
 */
using System.Numerics;

namespace Vornhale.Engine.Tests;

public sealed class PhysicsTests : EngineTest
{
    static readonly SurfaceMaterial s_snow = new("snow");

    sealed class Listener : Component
    {
        /// <summary>
        /// Contacts in the order in which they are reported, each with the name of the other
        /// collider; triggers use "in" and "out".
        /// </summary>
        public readonly List<string> reports = [];
        public Action<Collision>? entered;

        protected override void OnCollisionEnter(Collision collision)
        {
            reports.Add("enter " + collision.OtherCollider.Name);
            // Runs after the report is written, so a handler that switches this object off still
            // leaves "enter" before "exit".
            entered?.Invoke(collision);
        }

        protected override void OnCollisionExit(Collision collision) => reports.Add("exit " + collision.OtherCollider.Name);

        protected override void OnTriggerEnter(Collider own, Collider other) => reports.Add("in " + other.Name);

        protected override void OnTriggerExit(Collider own, Collider other) => reports.Add("out " + other.Name);
    }

    static Body Ball(Vector2 position, float radius = 0.75f, string name = "ball")
    {
        var o = new SceneObject(name) { Position = new Vector3(position, 0) };
        var collider = o.Add<CircleCollider>();
        collider.radius = radius;
        collider.material = s_snow;
        // The object is active already when the collider is added, so the shape has to be built
        // again for the new radius.
        collider.Rebuild();
        o.Add<Listener>();
        return o.Add<Body>();
    }

    static EdgeCollider Chain(string name, params Vector2[] points)
    {
        var o = new SceneObject(name);
        // Inactive until the points are set, so the collider is enabled with its final shape and
        // needs no rebuild.
        o.SetActive(false);
        var chain = o.Add<EdgeCollider>();
        chain.points = points;
        chain.material = s_snow;
        o.SetActive(true);
        return chain;
    }

    static Vector2[] Slope(float fromX, float toX, float step, Func<float, float> height)
    {
        var points = new List<Vector2>();
        // Half a step of margin keeps the last point despite rounding: from -50 to 1500 by 5, the
        // loop runs up to 1502.5.
        for (var x = fromX; x <= toX + step / 2; x += step) points.Add(new Vector2(x, height(x)));
        return [.. points];
    }

    static List<string> Reports(Component c) => c.Object.Get<Listener>()!.reports;

    [Theory]
    [InlineData(200, 0)]
    [InlineData(200, 60)]
    [InlineData(45, 20)]
    public void A_fast_body_neither_falls_through_a_slope_nor_slows_on_it(float speed, float drop)
    {
        Chain("slope", Slope(-50, 1500, 5, x => -0.4f * x));
        var along = Vector2.Normalize(new Vector2(1, -0.4f));
        // On this slope a ball of radius 0.75 touches when its centre is 0.75 · √1.16 ≈ 0.81 above
        // the line, so 0.82 starts it just clear of it.
        var ball = Ball(new Vector2(0, 0.82f + drop));
        ball.Velocity = along * speed;
        // Stops before the slope ends at 1500, where the ball would fall for good reason.
        for (var i = 0; i < 180 && ball.Position.X < 1300; i++)
        {
            Frames(1);
            Assert.True(ball.Position.Y > -0.4f * ball.Position.X + 0.7f, $"fell through at {ball.Position}");
        }
        // It rolls downhill, so gravity may add speed; any loss along the slope means the ground
        // has braked it.
        Assert.True(Vector2.Dot(ball.Velocity, along) >= speed, $"slowed to {ball.Velocity.Length()}");
    }

    [Fact]
    public void Joints_between_chains_neither_throw_nor_brake()
    {
        Physics.Gravity = new Vector2(0, -50);
        // Thirty separate chains of width 40, each beginning at the point where the previous one
        // ends, from 0 to 1200. The loop below leaves off at 1100, before the last end.
        for (var i = 0; i < 30; i++) Chain("piece" + i, Slope(i * 40, i * 40 + 40, 4, x => -0.4f * x));
        var ball = Ball(new Vector2(2, 0.02f));
        ball.Velocity = new Vector2(40, -16);
        var last = ball.Velocity.Length();
        while (ball.Position.X < 1100)
        {
            Frames(2);
            // Distance of the centre from the line y = -0.4x, measured at right angles; it should
            // stay near the radius, 0.75.
            var height = (ball.Position.Y + 0.4f * ball.Position.X) / MathF.Sqrt(1.16f);
            Assert.InRange(height, 0.7f, 0.78f);
            // Compared with the previous two frames rather than with the start, so that speed
            // gained from gravity cannot hide a loss at one joint.
            Assert.True(ball.Velocity.Length() >= last - 0.01f, $"braked at {ball.Position}");
            last = ball.Velocity.Length();
        }
    }

    [Fact]
    public void A_handler_may_swap_the_body_for_another_one_in_the_same_step()
    {
        Chain("ground", new(-50, 0), new(50, 0));
        var second = Ball(new Vector2(0, 9), name: "second");
        second.Object.SetActive(false);
        var first = Ball(new Vector2(0, 3), name: "first");
        first.Velocity = new Vector2(10, -30);
        // Called while the step is still running. The second body takes over place and speed, and
        // must then find the ground by itself.
        first.Object.Get<Listener>()!.entered = _ =>
        {
            second.Object.SetActive(true);
            second.Position = first.Position;
            second.Velocity = first.Velocity;
            first.Object.SetActive(false);
        };
        Frames(60);
        // Switching the first off ends its contact, hence the exit. The second reports its own
        // enter and keeps its sideways speed without bouncing.
        Assert.Equal(["enter ground", "exit ground"], Reports(first));
        Assert.Equal(["enter ground"], Reports(second));
        Assert.True(second.Velocity.X > 9 && MathF.Abs(second.Velocity.Y) < 0.5f);
    }

    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void Triggers_hear_kinematic_and_resting_shapes_even_when_something_flies_right_through(bool isCoinOlder)
    {
        // The pair is tested in both orders of creation, as the result must not depend on which
        // shape came first.
        var early = isCoinOlder ? Ball(new Vector2(5, 0), 0.2f, "coin") : null;
        var magnet = Ball(Vector2.Zero, 1, "magnet");
        magnet.kind = BodyKind.Kinematic;
        magnet.Object.Get<CircleCollider>()!.isTrigger = true;
        var coin = early ?? Ball(new Vector2(5, 0), 0.2f, "coin");
        coin.kind = BodyKind.Kinematic;
        coin.Object.Get<CircleCollider>()!.isTrigger = true;
        Frames(2);
        Assert.Empty(Reports(coin));
        // From 0 to 10 past a coin at 5. The radii add up to 1.2, so start and end are both clear
        // of it and only the path between touches.
        magnet.MovePosition(new Vector2(10, 0));
        Frames(4);
        Assert.Equal(["in magnet", "out magnet"], Reports(coin));
        Assert.Equal(["in coin", "out coin"], Reports(magnet));
    }

    [Fact]
    public void Two_that_overtake_each_other_within_a_trigger_meet_once()
    {
        var first = Ball(Vector2.Zero, 5, "first");
        var second = Ball(Vector2.UnitX, 5, "second");
        second.Object.Get<CircleCollider>()!.isTrigger = true;
        first.gravityScale = second.gravityScale = 0;
        // The first is slower, faster and slower again, so their relative movement turns round
        // twice. Ten frames shift them by only about 0.17, while the radii add up to 10: they
        // never part, and must report one meeting and no exit.
        foreach (var speed in (int[])[1, 3, 1])
        {
            (first.Velocity, second.Velocity) = (new Vector2(speed, 0), new Vector2(2, 0));
            Frames(10);
        }
        Assert.Equal(["in second"], Reports(first));
        Assert.Equal(["in first"], Reports(second));
    }

    [Fact]
    public void A_one_way_platform_carries_from_above_and_lets_pass_from_below()
    {
        var platform = Chain("platform", new(-20, 0), new(20, 0));
        platform.Object.Add<OneWayPlatform>();
        var ball = Ball(new Vector2(0, -5));
        ball.Velocity = new Vector2(0, 20);
        Frames(30);
        Assert.True(ball.Position.Y > 2);
        // Passing from below must not even be reported; the single "enter" comes from the later
        // landing.
        Assert.Empty(Reports(ball));
        Frames(240);
        Assert.InRange(ball.Position.Y, 0.7f, 0.8f);
        Assert.Equal(["enter platform"], Reports(ball));
    }

    [Fact]
    public void Ignored_pairs_pass_until_either_is_switched_off()
    {
        var ground = Chain("ground", new(-50, 0), new(50, 0));
        var ball = Ball(new Vector2(0, 1));
        var collider = ball.Object.Get<CircleCollider>()!;
        Physics.IgnoreCollision(collider, ground);
        Frames(60);
        Assert.True(ball.Position.Y < -2);
        ball.Object.SetActive(false);
        // Put back above the ground while inactive. Switching off has ended the ignoring, so this
        // time the ground must hold the ball.
        ball.Object.Position = new Vector3(0, 1, 0);
        ball.Velocity = Vector2.Zero;
        ball.Object.SetActive(true);
        Assert.False(Physics.IsIgnored(collider, ground));
        Frames(60);
        Assert.InRange(ball.Position.Y, 0.7f, 0.8f);
    }

    [Fact]
    public void Rays_give_the_nearest_first_with_normals_that_face_them()
    {
        Chain("low", new(-50, -5), new(50, -5));
        var high = Chain("high", new(-50, 0), new(50, 0));
        var coin = Ball(new Vector2(0, 3), 1, "coin");
        coin.Object.Get<CircleCollider>()!.isTrigger = true;
        Span<RayHit> hits = new RayHit[10];
        // Two hits, high and low: the coin lies on the way too, but a trigger does not count.
        Assert.Equal(2, Physics.Ray(new Vector2(0, 10), -Vector2.UnitY, float.PositiveInfinity, LayerMask.All, hits));
        Assert.Equal("high", hits[0].collider!.Name);
        Assert.Equal(Vector2.UnitY, hits[0].normal);
        Assert.Equal(10, hits[0].distance, 3);
        // The same chain met from below gives a normal that points down, against the ray.
        Assert.Equal(1, Physics.Ray(new Vector2(0, -2), Vector2.UnitY, 5, LayerMask.All, hits));
        Assert.Equal(-Vector2.UnitY, hits[0].normal);

        // The circle has radius 1, so it touches the line at 0 when its centre is at height 1. The
        // low chain is out of reach: a path of 4 takes the centre down by only about 2.83.
        Assert.Equal(1, Physics.CircleCast(new Vector2(0, 1.5f), 1, Vector2.Normalize(new Vector2(1, -1)), 4, LayerMask.All, hits));
        Assert.Equal(1, hits[0].centre.Y, 3);
        Assert.Equal(0, hits[0].point.Y, 3);
        high.Object.Position = new Vector3(0, 4, 7);
        // No frame has run since the move, so the query itself must see the new place.
        Assert.True(Physics.Ray(new Vector2(0, 10), -Vector2.UnitY, 100, LayerMask.All, out var moved));
        Assert.Equal(4, moved.point.Y, 3);
        // The last two arguments limit the depth to 0, which leaves out the high chain, now at
        // depth 7.
        Assert.Equal(1, Physics.Ray(new Vector2(0, 10), -Vector2.UnitY, 100, LayerMask.All, hits, 0, 0));
        Assert.Equal("low", hits[0].collider!.Name);
    }

    [Fact]
    public void A_shift_of_the_whole_world_leaves_no_hitch()
    {
        Physics.Gravity = Vector2.Zero;
        var ball = Ball(Vector2.Zero);
        ball.Velocity = new Vector2(45, 0);
        var shift = 0f;
        Frames(3);
        var last = ball.Object.Position.X;
        for (var i = 0; i < 20; i++)
        {
            if (i == 9)
            {
                ball.Object.Position -= new Vector3(10000, 0, 0);
                shift = 10000;
            }
            Frames(1);
            // A speed of 45 makes 0.75 per frame. Adding the shift back lets the frame of the jump
            // be measured like any other.
            Assert.InRange(ball.Object.Position.X + shift - last, 0.72f, 0.78f);
            last = ball.Object.Position.X + shift;
        }
        Assert.Equal(45, ball.Velocity.X);
    }

    static Body Crate(float x, float y, float rotation = 0)
    {
        var o = new SceneObject("crate") { Position = new Vector3(x, y, 0) };
        o.SetActive(false);
        // A square of side 2 around its centre, so a crate that lies flat on the ground has its
        // centre at height 1.
        o.Add<PolygonCollider>().points = [new(-1, -1), new(1, -1), new(1, 1), new(-1, 1)];
        var crate = o.Add<Body>();
        crate.Rotation = rotation;
        o.SetActive(true);
        return crate;
    }

    [Fact]
    public void A_crate_comes_to_rest_on_a_floor()
    {
        Chain("ground", new(-50, 0), new(50, 0)).material = null;
        var crate = Crate(0, 3, rotation: 20);
        Frames(400);
        Assert.InRange(crate.Position.Y, 0.95f, 1.05f);
        Assert.InRange(crate.Velocity.Length(), 0, 0.05f);
    }

    [Theory]
    [InlineData(0)]
    [InlineData(0.004f)]
    [InlineData(0.4f)]
    public void Equal_crates_stay_on_each_other(float aside)
    {
        Chain("ground", new(-50, 0), new(50, 0)).material = null;
        // At rest the centres should be near 1, 3 and 5; the ranges below allow the stack to sink
        // a little more with each level.
        Body low = Crate(0, 1.2f), middle = Crate(aside, 4), high = Crate(0, 7);
        Frames(300);
        // Five seconds to settle, then five more in which the top crate may hardly creep.
        var rest = high.Position;
        Frames(300);
        Assert.InRange(low.Position.Y, 0.9f, 1.05f);
        Assert.InRange(middle.Position.Y, 2.85f, 3.05f);
        Assert.InRange(high.Position.Y, 4.8f, 5.05f);
        Assert.InRange(Vector2.Distance(rest, high.Position), 0, 0.05f);
        Assert.InRange(high.Rotation, -2, 2);
    }

    [Theory]
    [InlineData(30)]
    [InlineData(400)]
    public void Balls_that_fly_at_each_other_meet(float speed)
    {
        Physics.Gravity = Vector2.Zero;
        // At 400 each ball moves about 6.7 per frame, far more than the 1.5 at which they touch,
        // so looking only at end positions could miss the meeting.
        Body left = Ball(new Vector2(-7, 0)), right = Ball(new Vector2(7, 0));
        (left.Velocity, right.Velocity) = (new Vector2(speed, 0), new Vector2(-speed, 0));
        Frames(60);
        Assert.True(left.Position.X < right.Position.X);
        Assert.Equal(["enter ball"], Reports(left));
    }
}
