/*
 * Checks that the right sounds and spoken lines come from the rider, his mounts, the effects he
 * sets off and the creatures he meets. The constructor starts the mission and names the rider;
 * RideOn then spawns a skier, lets him settle for a second and mounts him on the wanted body. The
 * tests look at the voice line, at playing audio sources or at footstep events after a set time,
 * so the waits are part of what is checked.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What one hears of the rider, and of whatever he rides on.</summary>
public sealed class HeardTests : BareSlopeTest
{
    public HeardTests()
    {
        m_ground.material = Surfaces.Snow;
        TestMission.Begin();
        TestMission.RideAs(new PlayerReference("rider")
        {
            playerPrefab = AssetStore.Load<Player>("Players/skier"), playerAttachment = AssetStore.Load<Attachment>("Attachments/rider")
        });
    }

    static void RideOn(string body)
    {
        Spawn(AssetStore.Load<Player>("Players/skier")!);
        Seconds(1);
        Rider.Mount(AssetStore.Load<Player>("Players/" + body)!, Rider.Object.Position, Rider.Object.Rotation, false, Vector2.Zero, null, true);
    }

    [Fact]
    public void Whoever_jumps_lands_hard_or_crashes_has_a_word_for_it_whatever_he_rides_on()
    {
        var silent = new List<string>();
        // In the pattern below "not" binds tighter than "or": skipped is whatever is no
        // Player_Skier, and also the tumbling, sleeping and frozen kinds. Misses are gathered in a
        // list, so one run names all silent bodies at once.
        foreach (var name in AssetStore.NamesIn("Players/"))
        {
            // In bed and in ice he cannot open his mouth.
            if (AssetStore.Load<Player>("Players/" + name) is not Player_Skier or Player_Tumble or Player_Sleeping or Player_Frozen) continue;
            RideOn(name);
            foreach (var moment in (ReadOnlySpan<VOEvent>)[VOEvent.Jump, VOEvent.BadLand])
                if (Rider.VO?.HasVO(moment) != true) silent.Add($"{name}: {moment}");

            // Some take more than one blow.
            var body = Rider;
            // Stops as soon as a blow has turned him into another body, because it is that one's
            // line that is checked next. Five blows are the limit.
            for (var i = 0; i < 5 && ReferenceEquals(Rider, body); i++) Rider.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
            if (Rider.VO?.Line is null) silent.Add($"{name}: crash");
        }
        Assert.Empty(silent);
    }

    [Theory]
    [InlineData("eagle")]
    [InlineData("flapper")]
    [InlineData("hornback")]
    [InlineData("horse")]
    [InlineData("polar_bear")]
    [InlineData("reindeer_0")]
    [InlineData("wolf")]
    [InlineData("yeti")]
    public void Whatever_has_feet_is_heard_to_step(string body)
    {
        RideOn(body);
        Seconds(1);
        var steps = 0;
        Rider.model!.Mesh!.AnimEventHandler!.Footstepped += _ => steps++;
        Seconds(1);
        // Steps are counted over one second, after another second has gone by for the gait to
        // settle.
        Assert.InRange(steps, 3, 20);
    }

    [Fact]
    public void In_a_long_flight_the_wheels_of_the_buggy_are_heard_to_spin()
    {
        AssetStore.Load<SceneObject>("Managers/SoundManager")!.Copy();
        RideOn("buggy");
        foreach (var sound in (ReadOnlySpan<string>)["buggy_motor", "buggy_spin"])
        {
            // The first round hears the motor on the ground and then lifts him by 150; the second
            // hears the spinning wheels after 1.5 seconds of that flight.
            Seconds(1.5f);
            Assert.Contains(Rider.Object.GetAllBelow<AudioSource>(), source => source.IsPlaying && source.clip!.Name == sound);
            Rider.Object.Get<Body>()!.Position += new Vector2(0, 150);
        }
    }

    [Theory]
    [InlineData("token_glitter")]
    [InlineData("jackpot")]
    public void Bells_for_what_he_collects_ring_out(string effect)
    {
        // A sound ends as soon as its object goes back to the pool.
        var bells = Pool.Spawn(AssetStore.Load<SceneObject>("Effects/" + effect))!;
        // Looks just before the end of the clip and again 0.15 seconds after it: the object must
        // outlast its sound, but go back to the pool soon after.
        Seconds(bells.Get<SoundEffect>()!.sound!.clip!.Length - 0.05f);
        Assert.True(bells.IsActive);
        Seconds(0.2f);
        Assert.False(bells.IsActive);
    }

    [Fact]
    public void The_sleigh_driver_calls_once_he_is_near_enough_to_be_heard()
    {
        Spawn(AssetStore.Load<Player>("Players/skier")!);
        var driver = Meet("Creatures/sleigh_driver", 90);
        var voice = driver.GetBelow<VOSource>()!;
        // Fifteen seconds at a distance of 90 must pass in silence, which Ride checks in each
        // frame. Then five frames at 45 are enough for the call.
        for (var i = 0; i < 60 * 15; i++) Ride(90);
        for (var i = 0; i < 5 && voice.Line is null; i++) Ride(45);
        Assert.Equal("sleigh_driver_hails", voice.Line?.Name);

        void Ride(float behind)
        {
            // Set anew in every frame, since both move and the distance would change otherwise.
            Rider.Object.Position = driver.Position with { X = driver.Position.X - behind };
            Frames(1);
            if (behind > 50) Assert.Null(voice.Line);
        }
    }

    [Fact]
    public void He_is_heard_as_a_ball_sets_him_free_and_as_a_hunter_lifts_him()
    {
        RideOn("skier_rolled");
        Assert.Contains(Rider.Object.GetAllBelow<AudioSource>(), source => source.IsPlaying && source.clip!.Name == "ball_rumble");
        ((Player_Snowball)Rider).BreakSnowball(false);
        Assert.Equal("warm phew", Rider.VO!.Line?.Name);

        RideOn("skier_whirled");
        Rider.Object.Get<ThreatDestroyable>()!.ContainByThreat(true);
        Assert.NotNull(Rider.VO!.Line);
    }
}
