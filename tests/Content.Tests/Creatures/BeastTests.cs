/*
 * Puts the rider on each beast on a bare slope and checks how it carries him, what ends the ride
 * and which body follows. Some tests meet a creature and leap onto it, others call Ride, which
 * mounts the beast directly. The course of a ride is read from m_bodies, which lists the bodies in
 * turn and begins with the skier. Last measures how long the present body stays. Both ways back to
 * the skier depend on the dismount override, which has to be set before the beast is mounted.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What each beast asks of its rider, and how it leaves him.</summary>
public sealed class BeastTests : BareSlopeTest
{
    /// <summary>
    /// Sets the loaded beast to put its rider down as the skier, so that tests can tell by that
    /// name that the ride is over. The skier moves first, and the beast then takes over his place
    /// and rotation.
    /// </summary>
    static void Ride(string beast)
    {
        var body = AssetStore.Load<Player_Mounted>("Players/" + beast)!;
        body.dismountSettings.overridePrefab = AssetStore.Load<Player>("Players/skier");
        Spawn(AssetStore.Load<Player>("Players/skier")!).Actor!.Velocity = new(35, -14);
        Seconds(0.2f);
        Rider.Mount(body, Rider.Object.Position, Rider.Object.Rotation, false, Vector2.Zero, null, true);
    }

    /// <summary>Until another body comes, for so long at most.</summary>
    static float Last(float seconds)
    {
        // Compares the body itself and not its name, so a change from one wolf to the next counts
        // too. If nobody comes, the result is the full time, which is why callers ask for a limit
        // above the range they accept.
        var (body, frames) = (Rider, 0);
        for (; frames < seconds * 60 && ReferenceEquals(Rider, body); frames++) Frames(1);
        return frames / 60f;
    }

    [Fact]
    public void A_rider_catches_a_penguin_jumps_on_and_is_thrown_by_a_rock()
    {
        // Set here by hand because the penguin is mounted by a leap and not through Ride.
        AssetStore.Load<Player_Mounted>("Players/penguin")!.dismountSettings.overridePrefab = AssetStore.Load<Player>("Players/skier");
        Spawn(AssetStore.Load<Player>("Players/skier")!).Actor!.Velocity = new(35, -14);
        LeapOnto(Meet("Creatures/penguin", 60));
        Assert.Equal(["skier", "penguin"], m_bodies);

        Seconds(1);
        Meet("Props/rock", 60);
        Seconds(2);
        Assert.Equal(["skier", "penguin", "skier"], m_bodies);
    }

    [Theory]
    [InlineData("eagle", "Player_Eagle")]
    [InlineData("flapper", "flapper")]
    public void What_has_wings_stays_off_the_snow_and_within_reach_of_a_jump(string name, string ride)
    {
        Make<Terrain>();
        Spawn(AssetStore.Load<Player>("Players/skier")!);
        var bird = Meet("Creatures/" + name, 70);
        Seconds(1);
        for (var i = 0; i < 20; i++)
        {
            // Nobody else comes near it meanwhile.
            Rider.Actor!.Velocity = new(20, -8);
            Seconds(0.2f);
            // The ground lies at -Slope times X, so the sum is the bird's height above the snow
            // and not its height in the world.
            Assert.InRange(bird.Position.Y + Slope * bird.Position.X, 2, 10);
        }
        LeapOnto(bird);
        Assert.Equal(["skier", ride], m_bodies);
    }

    [Theory]
    [InlineData("eagle", 80)]
    [InlineData("minecart", 0)]
    public void Too_high_up_an_eagle_lets_go_and_without_rails_a_cart_tips_him_out(string mount, float height)
    {
        Ride(mount);
        Seconds(0.3f);
        // The eagle is lifted by 80. The cart is lifted by nothing, since lacking rails is enough
        // for it.
        Rider.Object.Get<Body>()!.Position += new Vector2(0, height);
        Assert.InRange(Last(5), 0, 3);
        Assert.Equal("skier", Rider.Name);
    }

    [Theory]
    [InlineData("eagle")]
    [InlineData("flapper")]
    public void Warm_air_lifts_whoever_rides_on_wings(string beast)
    {
        // The same flight without warm air comes first, so that only the gain from the updraft is
        // judged.
        var plain = Rise(false);
        Assert.InRange(Rise(true) - plain, 3, 16);

        float Rise(bool isWarm)
        {
            Ride(beast);
            // On the slope line below the rider. Both flights start 12 above it with the same
            // velocity, and the updraft stands 11 ahead, halfway along the 22 that are flown.
            var start = new Vector2(Rider.Object.Position.X, -Slope * Rider.Object.Position.X);
            if (isWarm) Pool.Spawn(AssetStore.Load<SceneObject>("Course/updraft")!, new(start.X + 11, start.Y, 0), Quaternion.Identity);
            (Rider.Object.Get<Body>()!.Position, Rider.Object.Get<Body>()!.Velocity) = (start + new Vector2(0, 12), new(44, -8));
            while (Rider.Object.Position.X < start.X + 22) Frames(1);
            return Rider.Object.Position.Y - start.Y;
        }
    }

    [Fact]
    public void A_flapper_lets_go_after_five_wingbeats_without_a_landing()
    {
        Ride("flapper");
        // High enough that no landing comes between the wingbeats.
        Rider.Object.Get<Body>()!.Position += new Vector2(0, 150);
        var beats = 0;
        Actor.ActorJumped += _ => beats++;
        for (var frame = 0; frame < 600 && Rider.Name == "flapper"; frame++)
        {
            // Six frames released and six pressed in turn: frames 0 to 5 give 0, frames 6 to 11
            // give 1. That makes up to 50 presses in 600 frames, so it is the flapper that stops
            // at five.
            Rider.LiftInput = frame / 6 % 2;
            Frames(1);
        }
        Assert.Equal(("skier", 5), (Rider.Name, beats));
    }

    [Fact]
    public void The_wheels_of_a_buggy_turn_though_nobody_drives_it()
    {
        Spawn(AssetStore.Load<Player>("Players/skier")!);
        var wheels = Meet("Creatures/buggy", 60).FindBelow("front_wheels")!;
        Seconds(0.5f);
        // Nobody has mounted it, so any turn within the next tenth of a second is the buggy's own
        // doing.
        var before = wheels.LocalRotation;
        Seconds(0.1f);
        Assert.NotEqual(before, wheels.LocalRotation);
    }

    [Fact]
    public void A_hornback_runs_ever_faster_through_rocks_and_leaves_when_it_is_slowed()
    {
        Ride("hornback");
        Seconds(2);
        var speed = Rider.Actor!.Velocity.Length();
        // The rock comes first and the hen behind it. Neither may end the ride, and the speed must
        // still have grown by 9 afterwards.
        var (rock, hen) = (Meet("Props/rock", 40), Meet("Creatures/hen", 60));
        Seconds(3);
        Assert.True(rock.Get<Hazard>()!.IsGone);
        Assert.False(hen.IsActive);
        Assert.InRange(Rider.Actor.Velocity.Length(), speed + 9, 80);

        // Losing three tenths of its speed at one stroke is enough to end the ride.
        Rider.Actor.Velocity *= 0.7f;
        Seconds(0.2f);
        Assert.Equal(["skier", "hornback", "skier"], m_bodies);
    }

    [Fact]
    public void A_hornback_that_is_thrown_into_the_air_lands_and_runs_on()
    {
        Ride("hornback");
        Seconds(0.5f);
        Rider.Actor!.Velocity += new Vector2(0, 38);
        Seconds(0.4f);
        Assert.False(Rider.Actor.OnGround);
        Seconds(3);
        // Being in the air and landing must not count as being slowed, so no third body may
        // appear.
        Assert.Equal(["skier", "hornback"], m_bodies);
    }

    [Fact]
    public void Whoever_leaps_changes_wolves_in_flames_until_the_pack_has_no_more()
    {
        Ride("wolf");
        for (var wolf = 0; wolf < 4; wolf++)
        {
            // Short of the six seconds after which a wolf leaves, so the rider still sits on the
            // same one when he leaps.
            Seconds(4.5f);
            Assert.Equal(wolf + 2, m_bodies.Count);
            Rider.LiftInput = 1;
            Frames(4);
            Rider.LiftInput = 0;
            Last(1.4f);
            // On the first round there are two bodies before the leap and three after it; on the
            // fourth, five and six.
            Assert.Equal(("wolf", wolf + 3, FlamePowerup.Level.Yellow), (Rider.Name, m_bodies.Count, Rider.IgnitionLevel));
        }
        // No leap this time, and the last wolf leaves after about six seconds.
        Assert.InRange(Last(10), 5.9f, 6.1f);
        Assert.Equal("skier", Rider.Name);
    }

    [Fact]
    public void The_pack_leaves_whoever_never_leaps()
    {
        Ride("wolf");
        Seconds(12);
        // Twelve seconds would be time for two wolves, but without a leap no second one comes.
        Assert.Equal(["skier", "wolf", "skier"], m_bodies);
    }

    [Fact]
    public void Passengers_of_the_bear_take_a_hit_each_and_it_goes_after_the_last()
    {
        Ride("polar_bear");
        Seconds(1.5f);
        var riders = Rider.GetAttachmentCount();
        Meet("Creatures/bat", 20);
        Seconds(2);
        // The bat costs nobody his seat; there is one passenger more after it.
        Assert.Equal(riders + 1, Rider.GetAttachmentCount());
        // Starts from the one more that came with the bat, so the first hit leaves as many as at
        // the beginning. Three hits are taken, and the bear is still there after each.
        for (var left = riders; left >= riders - 2; left--)
        {
            Seconds(1.2f);
            Rider.TakeDamage(Player.DamageFlags.UseAttachmentsAsShields);
            Assert.Equal(("polar_bear", left), (Rider.Name, Rider.GetAttachmentCount()));
        }
        // It does not go with the last hit but two to three seconds later.
        Assert.InRange(Last(6), 2, 3);
        Assert.Equal(("skier", "bear_horn says goodbye"), (Rider.Name, Rider.VO!.Line?.Name));
    }

    [Fact]
    public void A_walrus_bounces_by_itself_higher_when_pressed_in_time_and_lies_down_in_the_end()
    {
        Ride("walrus");
        Seconds(1.5f);
        // Four bounces one after the other: never pressed, pressed just before landing, pressed
        // just after it, and pressed in every frame of a long approach. The last must stay well
        // below a timely one, so hammering does not pay.
        var (usual, early, late, hammered) = (Bounce(-1), Bounce(4), Bounce(0), Bounce(100));
        Assert.InRange(usual, 3, 12);
        Assert.InRange(early, usual + 5, 45);
        Assert.InRange(late, usual + 5, 45);
        Assert.InRange(hammered, 3, late - 5);
        Assert.InRange(Last(25), 8, 22);
        Assert.Equal("skier", Rider.Name);

        // So many frames before the landing it is pressed; 0 is just after it. Tells how high it then flies.
        static float Bounce(int framesBefore)
        {
            while (Climb() > 0) Frames(1);
            // Goes on until the walrus stops falling towards the slope. The height is compared
            // with the way it falls in so many frames: at a speed of 30 and 4 frames that is 30 *
            // 4 / 60 = 2. With -1 or 0 nothing is pressed in here.
            for (; Climb() < 0; Frames(1))
                if (framesBefore > 0 && Rider.Actor!.HeightAboveGround < -Climb() * framesBefore / 60) Press();
            if (framesBefore == 0) Press();
            var highest = 0f;
            // Four frames first, so that the bounce has begun before its climb is asked for.
            for (Frames(4); Climb() > 0; Frames(1)) highest = MathF.Max(highest, Rider.Actor!.HeightAboveGround);
            return highest;
        }

        // Away from the slope.
        static float Climb() => Rider.Actor!.Velocity.Y + Slope * Rider.Actor.Velocity.X;

        // The values are assigned from left to right, so it is pressed and let go again within one
        // frame.
        static void Press() => (Rider.LiftInput, Rider.LiftInput) = (1, 0);
    }

    [Fact]
    public void A_lost_astronaut_holds_on_to_whoever_brushes_him_and_has_room()
    {
        Spawn(AssetStore.Load<Player>("Players/skier")!);
        Seconds(0.5f);
        // The first two astronauts hold on and vanish from the slope, giving one and then two
        // passengers. The third finds no room and stays active.
        for (var passengers = 0; passengers <= 2; passengers++)
        {
            var lost = Meet("Creatures/astronaut", 10);
            for (var i = 0; i < 20 && lost.IsActive; i++)
            {
                // Kept just ahead of the rider, so that a touch does not depend on how the two
                // happen to move.
                lost.Position = Rider.Object.Position + new Vector3(2, 0, 0);
                Frames(2);
            }
            Assert.Equal((passengers == 2, Math.Min(2, passengers + 1)), (lost.IsActive, Rider.GetAttachmentCount()));
        }
    }

    [Theory]
    [InlineData("horse")]
    [InlineData("hornback")]
    [InlineData("polar_bear")]
    [InlineData("reindeer")]
    [InlineData("wolf")]
    public void Its_legs_never_stop_in_the_middle_of_a_stride(string beast)
    {
        var figure = AssetStore.Load<SceneObject>("Figures/" + beast)!.Copy();
        figure.Get<Animator>()!.SetBool("on_ground", true);
        // Lets the figure get into its stride before it is measured.
        Seconds(1);
        var leg = figure.FindBelow("fore_l")!;
        var turns = new float[240];
        for (var i = 0; i < turns.Length; i++)
        {
            var before = leg.LocalRotation;
            // Steps of a 240th of a second, finer than the usual frame, so that a short halt of
            // the leg shows up.
            Runtime.Frame(1 / 240.0);
            turns[i] = (leg.LocalRotation - before).Length();
        }

        // It may rest for a frame where it turns back, which is twice in a stride, and there are less than three strides in this second.
        Assert.InRange(turns.Count(turn => turn < 0.1f * turns.Max()), 0, 6);
    }
}
