/*
 * Tests what threats have in common: speed by stage and distance, impatience, shaking, catching
 * and the dead player's prefab, and then the avalanche and its hand of snow. Hunter is a minimal
 * wall threat that opens protected parts of its base class to the tests. Place spawns from the
 * pool, which matters where an object is despawned and used again. Some tests run whole frames,
 * while others call Hunter directly and advance its state that way.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ThreatTests : RideTest
{
    /// <summary>Catches all that is so far behind it.</summary>
    sealed class Hunter : WallThreat
    {
        public float reach = 10;

        /// <summary>
        /// The distance is negative behind the wall, so with a reach of 10 a point 11 behind is
        /// caught and one 9 behind is not.
        /// </summary>
        public override bool Contains(Vector3 point) => GetDistanceToPoint(point) < -reach;

        public (float Close, float Far) At(float distance)
        {
            // The stages are applied first, since this call is what changes the two speeds
            // returned below.
            UpdateDistanceModifiers(distanceModifiers, distance);
            return (closeSpeed, farSpeed);
        }

        public float Speed => GetSpeed();
    }

    static T Place<T>(T template, float x = 0) where T : Component => Pool.Spawn(template, new Vector3(x, 0, 0), Quaternion.Identity)!;

    [Fact]
    public void Stages_raise_both_speeds_evenly_and_the_last_one_stays()
    {
        var hunter = Make<Hunter>();
        // The first stage keeps its defaults, which add 5 to both speeds over 5000 units, so 2500
        // gives 2.5. The second adds 10 to the close speed over the next 1000: 5001 gives 25 +
        // 0.01, and 5500 gives 25 + 5. Past 6000 the sums stay at 35 and 50.
        hunter.distanceModifiers = [new(), new() { distance = 1000, closeSpeedIncrease = 10 }];
        Frames(1);
        Assert.Equal((20, 40), hunter.At(0));
        Assert.Equal((22.5f, 42.5f), hunter.At(2500));
        Assert.Equal((25, 45), hunter.At(5000));
        Assert.Equal(25.01f, hunter.At(5001).Close, 3);
        Assert.Equal((30, 47.5f), hunter.At(5500));
        Assert.Equal((35, 50), hunter.At(20000));
    }

    [Fact]
    public void It_stays_with_whom_it_has_caught_and_runs_on_alone_each_time_anew()
    {
        var hunter = Make<Hunter>();
        hunter.farDistance = 100;
        Frames(1);
        // The second round must begin at 20 again, so nothing may be left over from the time
        // without a player.
        for (var time = 0; time < 2; time++)
        {
            Spawn(Template<Player_Dead, Actor>("dead"), x: hunter.Object.Position.X);
            Assert.Equal(20, hunter.Speed, 0.01f);
            Player.Instance!.Object.Position += new Vector3(50, 0, 0);
            // Halfway to the far distance of 100 the speed lies halfway between 20 and 40.
            Assert.Equal(30, hunter.Speed, 0.01f);
            PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
            var frames = (int)(2.5f / Time.Delta);
            // No frames run here; each read of Speed stands for one frame of Time.Delta. The loop
            // makes one read fewer than needed, and the assertion makes the last.
            for (var i = 1; i < frames; i++) _ = hunter.Speed;
            Assert.Equal(30, hunter.Speed, 0.1f);
        }
    }

    [Fact]
    public void It_hurries_after_whoever_does_nothing_and_gives_him_time_again_once_he_stirs()
    {
        TestMission.Begin();
        TestMission.RideTo(1);
        var rider = Spawn(Skier("rider"), x: 9000);
        var hunter = Make<Hunter>();
        var haste = hunter.Object.Add<Modifier_ThreatSpeed>();
        hunter.Object.Add<Impatience>().haste = haste;
        Seconds(14);
        Assert.Equal(0, haste.farSpeedIncrease);
        // Still nothing after 14 seconds, but a clear gain at 18, so the patience ends in between.
        Seconds(4);
        Assert.InRange(haste.farSpeedIncrease, 8, 14);

        // It has shot past him: calmly it lets him by, and is in a hurry again.
        var behind = hunter.Object.Position;
        hunter.Object.Position = rider.Object.Position + new Vector3(20, 0, 0);
        Frames(2);
        Assert.Equal(0, haste.farSpeedIncrease);
        // Back behind him it needs no second wait: one second is enough for a gain of 3 to 5.
        hunter.Object.Position = behind;
        Seconds(1);
        Assert.InRange(haste.farSpeedIncrease, 3, 5);
        // One frame of input is enough to start the wait anew, so 14 idle seconds later there is
        // still no haste.
        rider.LiftInput = 1;
        Frames(1);
        rider.LiftInput = 0;
        Seconds(14);
        Assert.Equal(0, haste.farSpeedIncrease);
    }

    [Fact]
    public void A_wall_shakes_only_what_lies_close_ahead()
    {
        TestMission.Begin();
        TestMission.RideTo(1);
        var thing = SceneObject.NewTemplate("thing").Add<ThreatDestroyable>();
        thing.allowTornadoShake = true;
        // One lies behind the wall, one close ahead and one far ahead; the expected values follow
        // this order.
        var things = new[] { -5f, 5, 40 }.Select(x => Place(thing, x)).ToArray();
        Make<Hunter>();
        Seconds(0.6f);
        Assert.Equal([false, true, false], things.Select(thing => thing.Object.Rotation != Quaternion.Identity));
    }

    [Fact]
    public void What_is_carried_off_hurts_nobody_until_it_is_used_again()
    {
        var template = SceneObject.NewTemplate("cactus");
        template.Add<CircleCollider>();
        template.Add<Hazard_Circle>();
        var thing = Place(template.Add<ThreatDestroyable>()).Object;
        var (hazard, collider) = (thing.Get<Hazard>()!, thing.Get<CircleCollider>()!);
        thing.Get<ThreatDestroyable>()!.ContainByThreat(true);
        Frames(1);
        Assert.False(hazard.Enabled || collider.Enabled);
        Pool.Despawn(thing);
        Frames(1);
        // Getting the same object back matters: a fresh copy would have both parts enabled anyway
        // and prove nothing.
        Assert.Same(thing, Pool.Spawn(template, Vector3.Zero, Quaternion.Identity));
        Assert.True(hazard.Enabled && collider.Enabled);
    }

    [Fact]
    public void What_can_be_lifted_does_not_burst_in_the_hands_of_the_threat()
    {
        // From 50, with a reach of 10, the hunter has both things at 0 well within its grasp. Only
        // the one that is also a ThreatDestroyable withstands it, and a direct call to Destroy
        // still removes that one.
        Make<Hunter>().Object.Position = new Vector3(50, 0, 0);
        var sign = Place(SceneObject.NewTemplate("sign").Add<AvalancheDestroyable>());
        var template = SceneObject.NewTemplate("crate").Add<AvalancheDestroyable>();
        template.Object.Add<ThreatDestroyable>();
        var crate = Place(template);
        Seconds(0.1f);
        Assert.False(sign.Object.IsActive);
        Assert.True(crate.Object.IsActive);
        crate.Destroy(null);
        Assert.False(crate.Object.IsActive);
    }

    [Fact]
    public void Each_hunter_holds_its_prey_in_its_own_way()
    {
        var (buried, lifted) = (Skier("buried"), Skier("lifted"));
        var location = Make<Location>();
        location.deadPlayerPrefab = buried;
        Assert.Same(buried, location.GetDeadPlayerPrefab());
        var hunter = Make<Hunter>();
        // A hunter without a prefab of its own leaves the location's choice in force; once it has
        // one, that goes first.
        Assert.Same(buried, location.GetDeadPlayerPrefab());
        hunter.deadPlayerPrefab = lifted;
        Assert.Same(lifted, location.GetDeadPlayerPrefab());
    }

    [Theory]
    [InlineData(0.3f)]
    [InlineData(0.83f)]
    [InlineData(1.3f)]
    public void What_rides_on_an_avalanche_stands_still_against_its_front_however_fast_that_is(float wayOfFrame)
    {
        var avalanche = Make<Avalanche>();
        var heights = new float[20];
        for (var frame = 0; frame < 200; frame++)
        {
            avalanche.Object.Position += new Vector3(wayOfFrame, 0, 0);
            Frames(1);
            // The first 100 frames only let the avalanche build up. Frame 100 then records the
            // height at each distance behind the front, and later frames must match it; index 0
            // stays unused.
            for (var behind = 1; frame >= 100 && behind < heights.Length; behind++)
            {
                avalanche.GetSection(behind, out var foot, out var crest);
                Assert.Equal(behind, avalanche.Object.Position.X - foot.X, 0.01f);
                if (frame == 100) heights[behind] = crest.Y - foot.Y;
                Assert.Equal(heights[behind], crest.Y - foot.Y, 0.01f);
            }
        }
        Assert.Contains(All<MeshRenderer>(includeInactive: false), trail => trail.IsActiveAndEnabled && trail.Bounds.Size.Y > 9);
    }

    [Fact]
    public void The_hand_of_snow_keeps_to_bumpy_ground_without_a_twitch()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        Ground(Height, step: 1).Object.Layer = Layers.Terrain;
        var hand = Make<AvalancheTendril>();
        (hand.speed, hand.gravity) = (80, -600);
        for (var frame = 0; frame < 60; frame++)
        {
            var before = hand.Object.Up;
            Frames(1);
            Assert.Equal(Height(hand.Object.Position.X), hand.Object.Position.Y, 0.5f);
            // Up is a unit vector, so a distance of 0.1 allows a turn of just under 6 degrees in a
            // frame.
            Assert.InRange(Vector3.Distance(before, hand.Object.Up), 0, 0.1f);
        }

        // The slope is -0.3 + 0.2 * cos(x), so it swings between -0.5 and -0.1 and the ground
        // falls all the way.
        static float Height(float x) => -0.3f * x + 0.2f * MathF.Sin(x);
    }
}
