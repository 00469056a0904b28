/*
 * Plays the plain skier on an even slope: jumping, turning over, tricks, tumbling, fire and the
 * rocket. The constructor subscribes to the game's events and writes them into one shared list in
 * the order they happen, so a test can compare a whole course of events at once. Ride starts each
 * run at speed or high in the air and empties that list; after it the tests steer through
 * LiftInput and let frames go by. Whatever replaces him also replaces Rider, so it is read anew
 * each time.
 */
namespace Vornhale.Content.Tests;

/// <summary>The rider as he is played, on an even slope.</summary>
public sealed class RiderTests : BareSlopeTest
{
    readonly List<string> m_events = [];

    public RiderTests()
    {
        // Set on the loaded prefab itself, before any run: it is what he gets up as when a tumble
        // is over.
        AssetStore.Load<Player_Tumble>("Players/skier_tumble")!.getUpSettings.playerPrefab = AssetStore.Load<Player>("Players/skier");
        Actor.ActorJumped += _ => m_events.Add("jump");
        Player.Backflipped += _ => m_events.Add("backflip");
        Player.TrickFinished += (_, trick, success) => m_events.Add($"{trick.direction} {success}");
        PlayerManager.PlayerAdded += (body, _) => m_events.Add(body.Name);
    }

    /// <summary>At full speed on the snow, past the first second without harm, or so high above it.</summary>
    void Ride(float height = 0)
    {
        Spawn(AssetStore.Load<Player>("Players/skier")!);
        // A lift for the higher start comes after this wait, so he takes his speed from the snow
        // with him into the air.
        Seconds(1.5f);
        if (height > 0)
        {
            Rider.Object.Get<Body>()!.Position += new System.Numerics.Vector2(0, height);
            Seconds(0.3f);
        }
        m_events.Clear();
    }

    static void WaitForSnow()
    {
        // Gives up after ten seconds, so a flight without end shows in the check that follows and
        // does not hang the test.
        for (var i = 0; i < 600 && !Rider.Actor!.OnGround; i++) Frames(1);
    }

    [Fact]
    public void A_held_jump_turns_the_nose_up_and_is_one_jump_even_through_the_landing()
    {
        Ride();
        var level = Rider.Actor!.Rotation;
        Rider.LiftInput = 1;
        Seconds(0.4f);
        var raised = Rider.Actor.Rotation;
        // Measured against his angle on the slope and not against 0. Once the key is let go the
        // nose has to sink again, by 15 or more.
        Assert.InRange(raised, level + 30, level + 120);
        Rider.LiftInput = 0;
        Seconds(0.3f);
        Assert.InRange(Rider.Actor.Rotation, level - 20, raised - 15);
        WaitForSnow();

        // Held so long it would end on his back.
        Seconds(0.5f);
        // Keeps a bad landing from turning him into a tumbling body, as the count of jumps would
        // then say nothing about the held key.
        Rider.InvulnerabilityTimer = 2;
        Rider.LiftInput = 1;
        Seconds(0.2f);
        WaitForSnow();
        Seconds(0.5f);
        // The key stays down through the landing and half a second beyond it. A third jump here
        // would mean that holding counts as pressing again.
        Assert.Equal(2, Jumps());

        // As short as a press can be.
        Rider.LiftInput = 0;
        // Lets go for one frame, so that the next one is a new press. A single frame of it must be
        // enough to get him off the ground.
        Frames(1);
        Rider.LiftInput = 1;
        Frames(1);
        Rider.LiftInput = 0;
        Seconds(0.2f);
        Assert.Equal((3, false), (Jumps(), Rider.Actor.OnGround));

        int Jumps() => m_events.Count(what => what == "jump");
    }

    [Theory]
    [InlineData(300, "backflip")]
    [InlineData(150, "skier_tumble")]
    public void A_whole_turn_lands_on_the_skis_and_half_a_turn_on_the_back(float turn, string outcome)
    {
        Ride(40);
        for (var i = 0; i < 600 && !Rider.Actor!.OnGround; i++)
        {
            // Held up to the given angle and then let go: from 300 he comes round to his skis,
            // from 150 he comes down on his back.
            Rider.LiftInput = Rider.Actor.Rotation < turn ? 1 : 0;
            Frames(1);
        }
        Seconds(0.5f);
        // The whole list is compared, so a good turn may not also bring a crash, nor a crash a
        // backflip.
        Assert.Equal([outcome], m_events);
    }

    [Fact]
    public void Quick_taps_end_a_tumble_sooner_and_a_held_key_is_one_tap()
    {
        // The same tumble three times: with no key, with one held from the first frame, and with a
        // press every ten frames.
        var (untouched, held, tapped) = (Tumble(_ => 0), Tumble(_ => 1), Tumble(frame => frame / 5 % 2));
        Assert.InRange(untouched, 5, 7);
        // One press may save up to 1.6 seconds, while the taps have to save at least one.
        Assert.InRange(held, untouched - 1.6f, untouched);
        Assert.InRange(tapped, 1, untouched - 1);

        float Tumble(Func<int, float> press)
        {
            Ride();
            Rider.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
            var left = new List<string>();
            var animator = Rider.model!.Mesh!.animator!;
            animator.StateLeft += left.Add;
            var frames = 0;
            for (; frames < 600 && Rider is Player_Tumble; frames++)
            {
                // Ten frames in, the animator must have left one state, "ride", and no other: the
                // tumble may not be started twice.
                if (frames == 10) Assert.Equal(("ride", true), (Assert.Single(left), animator.GetBool("tumble")));
                Rider.LiftInput = press(frames);
                Frames(1);
            }
            Assert.Equal(["skier_tumble", "skier"], m_events);
            return frames / 60f;
        }
    }

    [Fact]
    public void However_well_the_nose_is_held_every_flight_ends()
    {
        Ride(40);
        var (trail, hasTrail) = (Rider.Object.GetBelow<FXAirEffect>()!.glideTrail!.Object, false);
        var (scarf, hasFluttered) = (Rider.Object.FindBelow("scarf_4")!, false);
        for (var i = 0; i < 60 * 20 && !Rider.Actor!.OnGround; i++)
        {
            hasTrail |= trail.IsActive;
            hasFluttered |= GeometryUtils.NormaliseAngle180(scarf.LocalEulerAngles.Z) > 15;
            // The angle between his nose and the way he flies, brought into the half turn to
            // either side: a nose at 10 and a path at 330 give -320, which becomes 40. He lifts
            // while it is below 12, which holds the nose a little above his path.
            var nose = GeometryUtils.NormaliseAngle180(Rider.Actor.Rotation - GeometryUtils.RotationFromRight(Rider.Actor.Velocity));
            Rider.LiftInput = nose < 12 ? 1 : 0;
            Frames(1);
        }
        // The flight has ended within 20 seconds. The scarf and the trail were seen on the way,
        // and the trail is gone again on the ground.
        Assert.Equal((true, true, true, false), (Rider.Actor!.OnGround, hasFluttered, hasTrail, trail.IsActive));
    }

    [Fact]
    public void One_trick_at_a_time_only_in_the_air_and_snow_breaks_it_off()
    {
        Ride();
        // He is still on the snow, where the call must do nothing.
        Rider.StartTrick(Player.TrickDirection.Up);
        Assert.False(Rider.IsPerformingTrick);

        Ride(40);
        Rider.StartTrick(Player.TrickDirection.Up);
        Frames(5);
        Assert.True(Rider.model!.GetBool("trick_up"));
        // Asked for while the first trick is still running, so it must leave no entry of its own.
        Rider.StartTrick(Player.TrickDirection.Left);
        Seconds(1);
        Assert.Equal(["Up True"], m_events);

        while (Rider.Actor!.HeightAboveGround > 6) Frames(1);
        // From 6 or less above the ground there is no time to finish, and the landing has to end
        // the trick as a failed one.
        Rider.StartTrick(Player.TrickDirection.Down);
        WaitForSnow();
        Assert.Equal(["Up True", "Down False"], m_events);
    }

    [Fact]
    public void A_rock_pays_once_to_whoever_burns_costs_him_no_speed_and_pays_nobody_who_lies_in_the_snow()
    {
        TestMission.Begin();
        AssetStore.Load<SceneObject>("Managers/StuntManager")!.Copy().Get<StuntManager>()!.PointsAdded += (_, _, description, _) => m_events.Add(description);
        Ride();

        // Somebody has taken a picture of his trick.
        Tell<TrickShotManager>(nameof(TrickShotManager.TrickShotTaken));
        Assert.Equal(FlamePowerup.Level.Blue, Rider.IgnitionLevel);
        m_events.Clear();
        // The way made in two frames, a thirtieth of a second: 1.6 to 2.8 is a speed of 48 to 84.
        // Had the rock slowed him down, one of these steps would be shorter.
        Assert.InRange(MeetRock(), 1.6f, 2.8f);
        Assert.Equal(["STUNT_SMASH_ROCK"], m_events);

        Seconds(3);
        // Now he lies in the snow as a tumbling body. The rock still has to break, but without an
        // award.
        Rider.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        m_events.Clear();
        MeetRock();
        Assert.Empty(m_events);

        // Tells the shortest way that he made in a step.
        static float MeetRock()
        {
            var shortest = float.MaxValue;
            var rock = Meet("Props/rock", 15);
            for (var i = 0; i < 20; i++)
            {
                var before = Rider.Object.Position.X;
                Frames(2);
                // Keeps the least of the 20 steps, so even a short check in his speed shows.
                shortest = MathF.Min(shortest, Rider.Object.Position.X - before);
            }
            Assert.True(rock.Get<Hazard>()!.IsGone);
            return shortest;
        }
    }

    [Fact]
    public void A_rocket_on_his_back_shoots_him_off_also_when_he_burns()
    {
        Ride();
        Rider.Ignite(FlamePowerup.Level.SuperBlue);
        Seconds(0.5f);
        Rider.Mount(AssetStore.Load<Player>("Players/skier_rocket")!, Rider.Object.Position, Rider.Object.Rotation, false, default, null, true);
        // Waits until just before the thrust. In the next 0.2 seconds he has to gain at least 8,
        // even on top of the speed the flame gives.
        Seconds(0.4f);
        var before = Rider.Actor!.Velocity.Length();
        Seconds(0.2f);
        Assert.InRange(Rider.Actor!.Velocity.Length(), before + 8, 110);
    }

    [Theory]
    [InlineData("yeti")]
    [InlineData("reindeer")]
    public void No_animal_takes_him_along_while_a_rocket_unfolds_on_his_back(string animal)
    {
        Ride();
        // The animal is 200 away and does not touch him by itself; its trigger is called by hand,
        // so that the moment is exact.
        var touch = Meet("Creatures/" + animal, 200).GetBelow<InteractionTrigger>()!;
        Seconds(0.3f);
        Rider.Mount(AssetStore.Load<Player>("Players/skier_rocket")!, Rider.Object.Position, Rider.Object.Rotation, false, default, null, true);
        Seconds(0.4f);
        touch.HandlePlayerTrigger(Rider);
        Assert.Equal("skier_rocket", Rider.Name);
        Seconds(0.2f);
        // The same call 0.2 seconds later must succeed, so it was the unfolding that kept him on
        // the rocket and not the animal.
        touch.HandlePlayerTrigger(Rider);
        Assert.NotEqual("skier_rocket", Rider.Name);
    }

    [Fact]
    public void Each_fire_can_be_seen_and_is_faster_and_no_flight_makes_it_last_longer()
    {
        Ride();
        var speed = Rider.Actor!.Velocity.Length();
        foreach (var level in new[] { FlamePowerup.Level.Yellow, FlamePowerup.Level.Red, FlamePowerup.Level.Blue })
        {
            // Without a level each call goes one step up from the fire he has: yellow, red, then
            // blue.
            Rider.Ignite();
            Seconds(0.5f);
            Assert.Equal(level, Rider.IgnitionLevel);
            var flames = Rider.Object.GetAllBelow<ParticleSystem>().Single(particles => particles.Name == $"fire_{level}".ToLowerInvariant());
            Assert.True(flames is { Emission: true, Count: > 0 });
            // Compared with the speed at the step before, so each fire has to be at least 1.5
            // faster than the last, and none may pass 72.
            Assert.InRange(Rider.Actor.Velocity.Length(), speed + 1.5f, 72);
            speed = Rider.Actor.Velocity.Length();
        }

        Ride(150);
        Rider.Ignite();
        Seconds(1);
        // One second of fire is gone, and 0.4 to 0.8 of it may be left. After 2.6 seconds it has
        // to be out although he is still in the air.
        Assert.InRange(Rider.FlamePowerup!.FlameRatio, 0.4f, 0.8f);
        Seconds(1.6f);
        Assert.Equal((false, FlamePowerup.Level.None), (Rider.Actor!.OnGround, Rider.IgnitionLevel));
    }
}
