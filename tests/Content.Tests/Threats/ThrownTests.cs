/*
 * Opens rides named after what they test and follows heights frame by frame. The first test
 * records how high the rider gets with and without a jump; the second sets things in the way of
 * the lava and records how far they rise, whether they burn and whether they are gone afterwards.
 * Peaks are kept in variables, since the end state shows neither.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>Rides over what throws the rider, and before the lava, which throws everything else.</summary>
public sealed class ThrownTests : GameTest
{
    [Theory]
    [InlineData("jump_pad", false, 4)]
    [InlineData("jump_pad", true, 11)]
    [InlineData("spring_plate", false, 4)]
    [InlineData("geyser", false, 7)]
    [InlineData("geyser", true, 15)]
    public void They_carry_the_rider_up_and_he_lands_on_his_feet(string name, bool jumps, float height)
    {
        OpenRide(name);
        var highest = 0f;
        for (var i = 0; i < 60 * 7; i++)
        {
            // He jumps in the moment in which it throws him.
            var actor = Player.Instance!.Actor!;
            // Lifts just while he is thrown: rising faster than 5 and still less than 2 above the
            // ground. On the flat the input stays at 0, so he does not jump before.
            Player.Instance.LiftInput = jumps && actor.Velocity.Y > 5 && actor.HeightAboveGround < 2 ? 1 : 0;
            Frames(1);
            highest = MathF.Max(highest, Player.Instance!.Actor!.HeightAboveGround);
            // Checked in each frame, because a crash would replace the skier with another kind of
            // player.
            Assert.IsType<Player_Skier>(Player.Instance);
        }
        // Too high is wrong as well: the plain jump pad may give 4 to 10, and with a jump 11 to
        // 27.5.
        Assert.InRange(highest, height, height * 2.5f);
    }

    [Fact]
    public void Lava_throws_hut_crate_and_animal_out_of_the_picture_and_nothing_stays()
    {
        OpenRide("lava_flow");
        Seconds(1);

        // He waits for it: so it comes into the middle of the picture.
        Player.Instance!.Object.Get<Body>()!.Simulated = false;
        var torches = Pool.GetTable(AssetStore.Load<SceneObject>("Effects/torch")!)!;
        var things = new List<(SceneObject Body, float Start)>();
        foreach (var path in new[] { "Props/hut", "Course/crate", "Creatures/chick" })
        {
            // The count grows with each thing, so they stand 4, 5 and 6 units ahead of him.
            var x = Player.Instance.Object.Position.X + 4 + things.Count;
            Assert.True(PhysicsManager.Instance!.GetGroundHeight(x, out var ground));
            var thing = Pool.Spawn(AssetStore.Load<SceneObject>(path), new Vector3(x, ground + 1, 0), Quaternion.Identity)!;
            // An animal that walked would change its height by itself and might leave the place.
            if (thing.Get<Body>() is { } legs) legs.Simulated = false;
            // What gets thrown can be a part of the thing, so its rise is measured on the target
            // where there is one.
            var body = thing.Get<ThreatDestroyable>()!.target ?? thing;
            things.Add((body, body.Position.Y));
        }
        var rises = new float[things.Count];
        var burning = 0;
        for (var i = 0; i < 60 * 6; i++)
        {
            Frames(1);
            // The most torches alight at one time, as they may have gone out by the end.
            burning = Math.Max(burning, torches.ActiveCount);
            for (var k = 0; k < rises.Length; k++)
                if (things[k].Body.IsActive) rises[k] = MathF.Max(rises[k], things[k].Body.Position.Y - things[k].Start);
        }
        Assert.True(burning >= 3 && rises.Min() > 8, $"{burning} burnt and rose by {string.Join(", ", rises)}");
        Assert.All(things, thing => Assert.False(thing.Body.IsActive));
        // Torches still burning have to return to the pool even when the hunter goes away early.
        Threat.Instance!.Object.Destroy();
        Frames(3);
        Assert.Equal(0, torches.ActiveCount);
    }
}
