/*
 * Tests the tornado and the dust storm: where they catch, how they follow the ground, and what
 * becomes of things and riders they hold. Begin starts a mission and sets a tornado on ground of a
 * given shape, with a funnel of two nodes, the upper one at a height of 25. Thing makes a template
 * whose visible body is either the object itself or a child set as its target. The tornado travels
 * while frames run, so places are taken relative to it.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class StormTests : RideTest
{
    Tornado Begin(Func<float, float> ground)
    {
        Make<PhysicsManager>().groundLayerMask = LayerMask.All;
        Ground(ground, step: 1);
        TestMission.Begin();
        TestMission.RideTo(1);
        var o = new SceneObject("tornado") { Position = new Vector3(0, ground(0), 0) };
        o.SetActive(false);
        var tornado = o.Add<Tornado>();
        tornado.groundLayerMask = LayerMask.All;
        tornado.cone = new SceneObject("cone", o);
        tornado.windParticles = new SceneObject("wind", o).Add<ParticleSystem>();
        tornado.spineNodes = [new() { size = 1 }, new() { position = new(2, 25, 0), size = 5 }];
        o.SetActive(true);
        Frames(1);
        return tornado;
    }

    static ThreatDestroyable Thing(bool hasTarget)
    {
        var thing = SceneObject.NewTemplate("thing").Add<ThreatDestroyable>();
        // With a target, the child is what gets moved and hidden, so the tests have to watch it
        // instead of the object.
        if (hasTarget) thing.target = new SceneObject("body", thing.Object);
        return thing;
    }

    [Fact]
    public void The_tornado_catches_in_a_column_as_tall_as_its_funnel()
    {
        var tornado = Begin(_ => 0);
        bool Catches(float x, float y) => tornado.Contains(tornado.Object.Position + new Vector3(x, y, 0));
        // The column is 2 units wide to a side and ends 2 above the top node: 25 + 2 = 27, so 26.9
        // is in and 27.1 is out.
        Assert.Equal([true, false, true, false, false], [Catches(2, 0), Catches(2.1f, 0), Catches(0, 26.9f), Catches(0, 27.1f), Catches(0, -2.1f)]);
    }

    [Fact]
    public void It_stretches_where_the_ground_drops_and_comes_back()
    {
        // The ground falls by 30 at x = 40. A funnel whose top stayed where it was would need 55
        // units; the checks in the loop hold it to 40.
        var tornado = Begin(x => x < 40 ? 0 : -30);
        var (tallest, hadWind) = (0f, false);
        for (var i = 0; i < 600; i++)
        {
            Frames(1);
            Assert.InRange(tornado.ConeHeight, 20, 40);
            tallest = MathF.Max(tallest, tornado.ConeHeight);
            hadWind |= tornado.windParticles!.Emission;
        }
        Assert.InRange(tallest, 32, 40);
        Assert.True(hadWind);
        Assert.False(tornado.windParticles!.Emission);
        // Once the drop is behind it, the height has to return to exactly that of the top node,
        // and the wind has to stop.
        Assert.Equal(25, tornado.ConeHeight);
    }

    [Fact]
    public void What_it_lifts_leaves_into_the_depth_or_past_the_viewer()
    {
        var eye = new SceneObject("eye");
        eye.Add<Camera>();
        eye.Add<MainCamera>();
        var tornado = Begin(_ => 0);
        var things = Enumerable.Range(0, 16).Select(i => Pool.Spawn(Thing(i % 2 == 0), tornado.Object.Position, Quaternion.Identity)!).ToArray();
        var bodies = things.Select(thing => thing.target ?? thing.Object).ToArray();
        var (nearest, farthest, highest) = (0f, 0f, 0f);
        for (var i = 0; i < 900; i++)
        {
            Frames(1);
            // Vanished bodies are left out, so the extremes come from places where something could
            // be seen.
            foreach (var body in bodies.Where(body => body.IsActive))
                (nearest, farthest, highest) = (MathF.Min(nearest, body.Position.Z), MathF.Max(farthest, body.Position.Z), MathF.Max(highest, body.Position.Y));
        }
        Assert.DoesNotContain(bodies, body => body.IsActive);
        Assert.InRange(farthest, 100, 150);
        // The extremes are taken over the whole group, so at least one body must have gone far
        // into the depth and one at least half the way to the camera, though no more than 2 units
        // past it.
        Assert.InRange(nearest, eye.Position.Z - 2, eye.Position.Z / 2);
        Assert.True(highest > 25);
    }

    [Fact]
    public void Nothing_hangs_in_the_air_once_it_is_gone()
    {
        var tornado = Begin(_ => 0);
        var thing = Pool.Spawn(Thing(true), tornado.Object.Position, Quaternion.Identity)!;
        Seconds(1);
        // Without this check the test would also pass if the thing had never been lifted.
        Assert.True(thing.target!.IsActive && thing.target.Position.Y > 3);
        tornado.Object.Destroy();
        Frames(2);
        Assert.False(thing.target.IsActive);
    }

    [Fact]
    public void A_caught_rider_circles_in_sight_until_he_is_fetched()
    {
        var tornado = Begin(_ => 0);
        var template = Template<Player_Dead, Actor>("dead");
        template.Object.Add<ThreatDestroyable>().target = new SceneObject("figure", template.Object);

        // Through it already, in the very moment of the catch.
        var rider = Spawn(template, tornado.Object.Position.X + 6);
        var figure = rider.Object[0];
        var sides = new HashSet<int>();
        for (var i = 0; i < 900; i++)
        {
            Frames(1);
            sides.Add(MathF.Sign(figure.Position.Z));
            Assert.InRange(figure.Position.Y, 0, 12);
            Assert.InRange(MathF.Abs(figure.Position.X - tornado.Object.Position.X), 0, 10);
            // Only the figure circles. The player's own object stays on the track at Z = 0 and
            // moves along with the tornado.
            Assert.Equal((0, tornado.Object.Position.X), (rider.Object.Position.Z, rider.Object.Position.X));
        }
        // Both signs of Z must turn up, so the figure passes in front of the funnel as well as
        // behind it.
        Assert.Contains(-1, sides);
        Assert.Contains(1, sides);
        Become(Skier());
        Frames(2);
        Assert.Equal(0, Player.Instance!.Object.Position.Z);
    }

    [Fact]
    public void Its_wind_drives_on_only_who_is_behind()
    {
        var tornado = Begin(_ => 0);
        float Push(float x)
        {
            var rider = Spawn(Skier(), tornado.Object.Position.X + x, 10);
            Frames(1);
            var before = rider.Actor!.Velocity.X;
            Frames(6);
            var gained = rider.Actor.Velocity.X - before;
            // Removes the skier so that the next call starts with a new one.
            PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
            return gained;
        }
        // Comparing the two gains cancels what a skier picks up in both places alike, leaving the
        // difference the wind makes.
        Assert.True(Push(-30) > Push(30) + 3);
    }

    [Fact]
    public void No_height_helps_against_the_dust_storm_which_follows_the_ground()
    {
        Make<PhysicsManager>().groundLayerMask = LayerMask.All;
        Ground(x => -0.5f * x);
        var storm = Make<DustStorm>();
        Seconds(5);
        var place = storm.Object.Position;
        Assert.InRange(place.X, 100, 250);
        // The ground lies at half of X below zero: at X = 200 that is -100, so the storm must be
        // between -101 and -96.
        Assert.InRange(place.Y, -0.5f * place.X - 1, -0.5f * place.X + 4);
        // It catches from 2 units behind its position, and 500 units of height make no difference.
        Assert.Equal([true, false, true], [storm.Contains(place - new Vector3(2, 0, 0)), storm.Contains(place - new Vector3(1.9f, 0, 0)),
            storm.Contains(place + new Vector3(-2, 500, 0))]);
    }
}
