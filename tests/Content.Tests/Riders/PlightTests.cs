/*
 * Takes the rider through his mishaps and mounts: stuck, frozen, tumbling, rolled up, asleep or on
 * an animal, and checks what he turns into and when. Ride brings a skier to speed and then empties
 * m_bodies, so that this list holds the bodies he took on afterwards, in order. Become changes him
 * directly, Meet puts something in his way, and Last runs the game until he is something else.
 * Since each change brings a new Rider object, the tests read Rider again rather than keep it.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What can become of the rider, and how he gets out of it.</summary>
public sealed class PlightTests : BareSlopeTest
{
    public PlightTests()
    {
        m_ground.material = Surfaces.Snow;
        TestMission.Begin();
        TestMission.RideAs(new PlayerReference("rider") { playerPrefab = AssetStore.Load<Player>("Players/skier") });
    }

    static Player Become(string body) => Become(AssetStore.Load<Player>("Players/" + body)!);

    void Ride()
    {
        Spawn(AssetStore.Load<Player>("Players/skier")!);
        Seconds(1.5f);
        // The skier just spawned is no part of the expected lists, so it is cleared away here.
        m_bodies.Clear();
    }

    /// <summary>Seconds until he is something else.</summary>
    static float Last(Func<int, float> press)
    {
        // The body at the start is kept to tell when Rider has been replaced. He gets 900 frames,
        // so a result of 15 means that nothing changed; the callers' ranges have to catch that.
        var (body, frames) = (Rider, 0);
        for (; frames < 900 && ReferenceEquals(Rider, body); frames++)
        {
            Rider.LiftInput = press(frames);
            Frames(1);
        }
        return frames / 60f;
    }

    [Theory]
    [InlineData("snow", "skier_stuck")]
    [InlineData("mud", "skier_stuck")]
    [InlineData("stone", "skier_tumble")]
    public void Head_first_he_sticks_only_in_what_is_soft(string ground, string outcome)
    {
        var surface = AssetStore.Load<SurfaceEffect>("Surfaces/" + ground)!;
        m_ground.material = surface.material;
        Ride();
        // The spray is picked by the name of the ground's own particles, and there must be just
        // one of them under him.
        var spray = Rider.Object.GetAllBelow<ParticleSystem>().Single(particles => particles.Name == surface.moveParticles!.Name);
        Assert.True(spray is { Emission: true, Count: > 0 });
        var body = Rider.Object.Get<Body>()!;
        (body.Position, body.Velocity) = (body.Position + new Vector2(0, 15), new(30, -25));
        for (var i = 0; i < 60 && m_bodies.Count == 0; i++)
        {
            // Held at 160 in each frame until he touches down, or he would turn in the air and not
            // strike with his head.
            body.Rotation = 160;
            Frames(1);
        }
        Assert.Equal([outcome], m_bodies);
        var place = Rider.Object.Position;
        Seconds(0.5f);
        // Compared exactly: one who is stuck may not move at all, while one who tumbles has to be
        // somewhere else.
        Assert.Equal(outcome == "skier_stuck", place == Rider.Object.Position);
        Rider.LiftInput = 1;
        // No frame runs between the press and this look, so the press itself has to bring up the
        // wriggling.
        Assert.Equal(outcome == "skier_stuck", Pool.Tables.Exists(table => table.ToString() == "wriggle_" + ground));
    }

    [Theory]
    [InlineData("skier_stuck", 1)]
    [InlineData("skier_frozen", 6)]
    public void Taps_free_him_sooner_and_a_held_key_is_one_tap(string plight, float untouched)
    {
        // Untouched, one press held from frame 10 on, and taps: frame / 5 % 2 gives 0 for frames 0
        // to 4, 1 for 5 to 9 and so on, which is six presses a second.
        float[] times = [Try(_ => 0), Try(frame => frame < 10 ? 0 : 1), Try(frame => frame / 5 % 2)];
        Assert.InRange(times[0], untouched - 0.1f, untouched + 0.1f);
        // One press may save 0.4 seconds at most. Taps have to save a quarter or more: out of the
        // ice, which takes 6 seconds, he must be within 4.5.
        Assert.InRange(times[1], untouched - 0.4f, untouched);
        Assert.InRange(times[2], 0.5f, 0.75f * untouched);

        float Try(Func<int, float> press)
        {
            Ride();
            Become(plight);
            var time = Last(press);
            Assert.Equal([plight, "skier"], m_bodies);
            return time;
        }
    }

    [Fact]
    public void He_gets_up_even_if_what_he_wears_takes_all_the_time_that_it_needs()
    {
        Ride();
        ((Player_Piledrive)Become("skier_stuck")).AddRecoveryTime(-3);
        // Three seconds are taken off a plight that lasts about one. A short rest of it has to
        // remain, and he must still get up.
        Assert.InRange(Last(_ => 0), 0.3f, 0.6f);
    }

    [Fact]
    public void Water_freezes_him_on_the_way_and_the_first_hit_breaks_the_ice_and_not_him()
    {
        Ride();
        Rider.Freeze();

        // The block lies on the slope, and not in it.
        var (place, soles) = (Rider.Object.Position, Rider.Object.Get<CircleCollider>()!.radius);
        // The distance of his centre from the line y = -Slope * x, measured square to the slope,
        // less his radius: 0 means that he just touches it. Checked at once, before any frame can
        // push him out of the snow.
        Assert.InRange((place.Y + Slope * place.X) / MathF.Sqrt(1 + Slope * Slope) - soles, -0.15f, 0.3f);
        // Ends any protection that the change gave him, as the hit below is one that respects it.
        Rider.InvulnerabilityTimer = 0;
        Seconds(1);
        // The cracks are drawn by a cutoff in the material, which must be partly through its
        // course after one second.
        Assert.InRange(((Player_Frozen)Rider).cracksSprite!.OwnMaterial!.GetFloat("_Cutoff"), 0.5f, 0.9f);
        var speed = Rider.Actor!.Velocity.Length();
        Rider.TakeDamage(Player.DamageFlags.None);
        Assert.Equal(["skier_frozen", "skier"], m_bodies);
        Assert.Equal(FlamePowerup.Level.Yellow, Rider.IgnitionLevel);
        // Breaking out pushes him on: he has to be at least 5 faster than he was in the ice.
        Assert.InRange(Rider.Actor!.Velocity.Length(), speed + 5, 90);
    }

    [Fact]
    public void Turning_to_ice_upside_down_is_no_backflip()
    {
        Ride();
        var flips = 0;
        Player.Backflipped += _ => flips++;
        Rider.Object.Position += new Vector3(0, 40, 0);
        // Upside down at 190 degrees, so he goes on to land as a block after having been turned
        // over. That landing may not count as a flip.
        Rider.Object.LocalEulerAngles = new(0, 0, 190);
        Rider.Freeze();
        Seconds(3);
        Assert.Equal(("skier_frozen", true, 0), (Rider.Name, Rider.Actor!.OnGround, flips));
    }

    [Fact]
    public void Two_chicks_stay_on_his_back_through_ice_a_crash_and_onto_a_wolf_and_take_a_hit_each()
    {
        Ride();
        for (var i = 0; i < 2; i++) Assert.True(Rider.TryAttach(AssetStore.Load<Attachment>("Attachments/chick")!, true, false));
        Rider.InvulnerabilityTimer = 0;
        Rider.Freeze();
        Last(_ => 0);
        Rider.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);

        // A tumbling body bumps into all sorts of things.
        Seconds(0.5f);
        // This blow falls while he tumbles and may not cost him a chick. The first hit on the wolf
        // below still leaves one of the two, which shows that none was lost before.
        Hit();
        Last(_ => 0);
        Seconds(1);
        LeapOnto(Meet("Creatures/wolf", 40));
        Assert.Equal(["skier_frozen", "skier", "skier_tumble", "skier", "wolf"], m_bodies);
        List<(string, int)> left = [];
        for (var hits = 0; hits < 3; hits++)
        {
            Hit();
            left.Add((Rider.Name, Rider.GetAttachmentCount("penguin")));
        }
        // Each chick takes one hit in his place; with none left the third costs him the wolf.
        Assert.Equal([("wolf", 1), ("wolf", 0), ("skier", 0)], left);
        // The two lost chicks must both still be lying about as objects from the same pool.
        Assert.Contains(Pool.Tables, table => table.ToString() == "chick_lost" && table.ActiveObjects.Count == 2);

        static void Hit() => Rider.TakeDamage(Player.DamageFlags.UseAttachmentsAsShields | Player.DamageFlags.IgnoreInvulnerability);
    }

    [Fact]
    public void Who_is_on_his_back_stays_there_in_his_vehicle_but_nobody_else_gets_in()
    {
        Ride();
        var chick = AssetStore.Load<Attachment>("Attachments/chick")!;
        Assert.True(Rider.TryAttach(chick, true, false));
        Rider.Mount(AssetStore.Load<Player>("Players/vehicle")!, Rider.Object.Position, Rider.Object.Rotation, false, Vector2.Zero, null, true);
        Seconds(2);
        Assert.Equal(("vehicle", 1), (Rider.Name, Rider.GetAttachmentCount("penguin")));
        Assert.False(Rider.TryAttach(chick, false, true));
    }

    [Theory]
    [InlineData("skier_tumble", 1, "yeti", "yeti")]
    [InlineData("skier", 1, "yeti", "skier")]
    [InlineData("jetpack", 1, "eagle", "jetpack")]
    [InlineData("jetpack", 12.5f, "eagle", "Player_Eagle")]
    [InlineData("jetpack", 1, "yeti", "jetpack")]
    public void Only_who_falls_or_soon_will_lands_on_a_back_without_a_jump(string body, float after, string beast, string outcome)
    {
        Ride();
        Become(body);
        Seconds(after);
        Meet("Creatures/" + beast, 40);
        Seconds(3);
        Assert.Equal(outcome, Rider.Name);
    }

    [Fact]
    public void Whoever_loses_a_yeti_sits_on_the_penguin_that_stood_behind_him()
    {
        Ride();
        Become("yeti");
        Meet("Creatures/penguin", 20);
        Seconds(2);
        // The chick is there to take the first of the three hits. The second then costs him the
        // yeti and puts him on the penguin, and the third costs him the penguin.
        Assert.True(Rider.TryAttach(AssetStore.Load<Attachment>("Attachments/chick")!, true, false));
        for (var hits = 0; hits < 3; hits++)
        {
            Rider.TakeDamage(Player.DamageFlags.UseAttachmentsAsShields | Player.DamageFlags.IgnoreInvulnerability);

            // Whatever comes right after it hurts nobody.
            Rider.TakeDamage(Player.DamageFlags.UseAttachmentsAsShields);
        }
        Assert.Equal(["yeti", "skier", "penguin", "skier"], m_bodies);
    }

    [Fact]
    public void A_penguin_comes_along_onto_a_yeti_and_rolls_on_alone_when_its_rider_is_knocked_off()
    {
        Ride();
        Become("penguin");
        Seconds(1);
        LeapOnto(Meet("Creatures/yeti", 40));
        // The penguin he sat on is carried along as an attachment, and it is what he falls back on
        // once the yeti is lost.
        Assert.True(Rider.HasAttachment("penguin_grown"));
        // The first hit takes the yeti and leaves him on the penguin; the second takes that too,
        // and it rolls on by itself.
        for (var hits = 0; hits < 2; hits++) Rider.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        Assert.Equal(["penguin", "yeti", "skier", "penguin", "skier"], m_bodies);
        Assert.Contains(Pool.Tables, table => table.ToString() == "penguin_thrown" && table.ActiveObjects.Count == 1);
    }

    [Theory]
    [InlineData(0, "skier")]
    [InlineData(1, "skier_tumble")]
    public void Only_who_jumps_high_knocks_his_head_against_the_chandelier(float jump, string outcome)
    {
        Ride();
        var ring = Meet("Course/chandelier", 40).GetBelow<Hazard>()!;
        while (Rider.Object.Position.X < ring.Object.Position.X + 4)
        {
            // Pressed from 22 before the ring until he is past it, so that he is high up when he
            // reaches it. With a jump of 0 he passes under it.
            Rider.LiftInput = ring.Object.Position.X - Rider.Object.Position.X < 22 ? jump : 0;
            Frames(1);
        }
        Assert.Equal((outcome, jump > 0), (Rider.Name, ring.onHitAnimation!.IsPlaying));
    }

    [Fact]
    public void Under_a_cornice_he_is_rolled_up_and_full_grown_he_bursts_on_a_yeti_but_not_before()
    {
        var strikes = 0;
        Player_Snowball.BreakOnCollision += _ => strikes++;
        Ride();
        var arch = Meet("Course/cornice", 40);
        Seconds(2);
        Assert.Equal(["skier_rolled"], m_bodies);
        Assert.True(arch.Get<Hazard>()!.IsGone);

        // Not grown yet, he has to get past this yeti as the same ball. The next one meets him
        // after Grow(9), and that is the one strike counted.
        Meet("Creatures/yeti", 40);
        Seconds(1.5f);
        Assert.Equal(["skier_rolled"], m_bodies);

        ((Actor_Snowball)Rider.Actor!).Grow(9);
        Meet("Creatures/yeti", 40);
        Last(_ => 0);
        Assert.Equal(["skier_rolled", "skier"], m_bodies);
        Assert.Equal(1, strikes);
        Assert.InRange(Rider.Actor!.Velocity.Length(), 20, 80);
    }

    [Theory]
    [InlineData("skier_tumble", true)]
    [InlineData("skier", true)]
    [InlineData("skier_frozen", true)]
    [InlineData("skier_stuck", true)]
    [InlineData("skier_rolled", false)]
    public void A_flame_that_is_spent_burns_blue(string body, bool burns)
    {
        var flame = AssetStore.LoadAll<Item_Booster>("Items/booster").Single(booster => booster is Item_SuperBlueBoost);
        SaveGameManager.AddRewardItem(flame.Name, 2);
        Ride();
        if (body != "skier") Become(body);
        // The left side is worked out in order, so the count is read after the use: 1 of 2 is left
        // if it burned, and both if it was refused.
        Assert.Equal((burns, burns ? 1 : 2), (flame.UseUp(), flame.CurrentCount));
        Assert.Equal(burns ? FlamePowerup.Level.SuperBlue : FlamePowerup.Level.None, Rider.IgnitionLevel);
    }

    [Fact]
    public void Curled_up_in_a_roller_nothing_hurts_him_until_it_has_rolled_out()
    {
        Ride();
        LeapOnto(Meet("Creatures/roller", 40));
        var rock = Meet("Props/rock", 60);
        Seconds(3);
        Assert.True(rock.Get<Hazard>()!.IsGone);
        Assert.Equal(["roller"], m_bodies);
        // More than three seconds have gone by already; this is what remains of the roll, counted
        // from here.
        Assert.InRange(Last(_ => 0), 7, 11);
        Assert.Equal(["roller", "skier"], m_bodies);
    }

    [Fact]
    public void An_ice_cube_cracks_three_times_by_itself_and_the_next_hit_is_the_last()
    {
        Ride();

        // The first blow only cracks it.
        var cube = (Player_IceCube)Become("ice_cube");
        cube.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        Assert.Equal(("ice_cube", 1), (Rider.Name, cube.crackObjects.Count(crack => crack.IsActive)));
        m_bodies.Clear();
        // Starts over with a whole cube, as the one above already has a crack.
        cube = (Player_IceCube)Become("ice_cube");
        List<int> cracks = [];
        Seconds(0.5f);
        for (var second = 0; second < 12; second++)
        {
            cracks.Add(cube.crackObjects.Count(crack => crack.IsActive));
            Seconds(1);
        }
        // Looked at after 0.5 seconds and then once a second. The first 1 is the fourth look, so
        // the cracks come between 2.5 and 3.5, 5.5 and 6.5, and 8.5 and 9.5 seconds.
        Assert.Equal([0, 0, 0, 1, 1, 1, 2, 2, 2, 3, 3, 3], cracks);
        Rider.TakeDamage(Player.DamageFlags.None);
        Assert.Equal(["ice_cube", "skier"], m_bodies);
    }

    [Fact]
    public void Whoever_stops_in_a_coffin_sleeps_there_until_something_hits_him()
    {
        Ride();
        Become("coffin");
        Seconds(2);
        Assert.InRange(Rider.Actor!.Velocity.Length(), 20, 70);
        // Slows him to a crawl along the slope, since he falls asleep when he has all but stopped.
        Rider.Actor.Velocity = new(1, -Slope);
        Seconds(0.2f);
        var place = Rider.Object.Position;
        // A held key may not get him out: he has to stay within 0.5 of his place for three
        // seconds.
        Rider.LiftInput = 1;
        Seconds(3);
        Assert.InRange(Vector3.Distance(place, Rider.Object.Position), 0, 0.5f);
        Assert.True(((Player_GroundSleeping)Rider).sleepingEffect!.Object.IsActive);
        Rider.TakeDamage(Player.DamageFlags.None);
        Assert.Equal(["coffin", "skier_tumble"], m_bodies);
    }

    [Fact]
    public void In_bed_he_opens_one_eye_after_two_seconds_and_the_first_hit_wakes_him()
    {
        Ride();
        var bed = (Player_Sleeping)Become("bed");
        Seconds(1.9f);
        // Looked at 0.1 seconds before and after the two-second mark, to hold the moment from both
        // sides.
        Assert.False(bed.playerModel!.GetBool("sleep_wake"));
        Seconds(0.2f);
        Assert.True(bed.playerModel.GetBool("sleep_wake"));
        Assert.InRange(Vector3.Distance(SceneObject.FindActive("snores")!.Position, Rider.Object.Position), 0, 2);
        Rider.TakeDamage(Player.DamageFlags.None);
        Frames(2);
        Assert.Equal(["bed", "skier"], m_bodies);
        Assert.Null(SceneObject.FindActive("snores"));
    }
}
