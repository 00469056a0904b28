/*
 * Checks how challenge goals turn game events into counts, ratios and completion. The constructor
 * puts a skier on flat ground, and each test then builds goals through Goal, which tunes them
 * before they wake. Events reach the goals through Tell, through direct hits, or through positions
 * set by hand while frames run. Local helpers such as Jump, Fly and Zap bundle the events of one
 * action in the order the goals expect. Several goals with different wishes often listen to the
 * same events, so one sequence shows both what counts and what is ignored.
 */
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

/// <summary>What counts for goals on the things of the course, and what begins anew.</summary>
public sealed class GoalTests : RideTest
{
    /// <summary>
    /// With Simulated off the body stays out of the physics, so distances and crossings come only
    /// from the positions the tests set.
    /// </summary>
    public GoalTests()
    {
        Layers.SetUp();
        Ground(_ => 0);
        Spawn(Skier()).Object.Get<Body>()!.Simulated = false;
    }

    /// <summary>
    /// The object stays inactive until count and wish are set, so the goal first wakes with its
    /// final requirements. Load comes last, once it is active. Since wish runs after the count is
    /// written, it may change countRequirements too.
    /// </summary>
    static T Goal<T>(int count, Action<T> wish) where T : Challenge_Count, new()
    {
        var o = new SceneObject(typeof(T).Name);
        o.SetActive(false);
        var goal = o.Add<T>();
        goal.countRequirements.count = count;
        wish(goal);
        o.SetActive(true);
        goal.Load();
        return goal;
    }

    static Hazard Rock(string category = "rock", int count = 1)
    {
        var rock = Make<Hazard>();
        (rock.category, rock.count) = (category, count);
        return rock;
    }

    [Fact]
    public void Hazards_count_as_much_as_they_are_worth_if_they_are_meant_and_he_burns()
    {
        // The fence is worth 1 and the rock 3, so the goal without wishes reaches 4. The one for
        // rocks skips the fence and stands at 3, and the one that wants a yellow flame gets
        // nothing, as he isn't burning.
        var any = Goal<Challenge_HitHazard>(9, _ => { });
        var burning = Goal<Challenge_HitHazard>(9, goal => goal.hitHazardRequirements.ignitionLevel = FlamePowerup.Level.Yellow);
        var rocks = Goal<Challenge_HitHazard>(4, goal => goal.hitHazardRequirements.hazardCategory = "rock");
        Player.Instance!.Hit(Rock("fence"));
        Player.Instance.Hit(Rock(count: 3));
        Assert.Equal((4, 0, 3), (any.Count, burning.Count, rocks.Count));
        Assert.False(rocks.IsComplete);
        // Another 3 brings the rocks to 6 and past the 4 needed, since a hit worth several may
        // overshoot. Completion also switches the goal's object off.
        Player.Instance.Hit(Rock(count: 3));
        Assert.True(rocks is { IsComplete: true, Object.IsActive: false });
    }

    [Fact]
    public void Head_first_is_a_fall_where_it_is_meant()
    {
        var (tumbles, falls) = (Goal<Challenge_Tumble>(9, _ => { }), Goal<Challenge_Tumble>(9, goal => goal.countsHeadFirst = true));
        // Tumble counts for both goals, piledrive only with countsHeadFirst, and the mounted body
        // for neither, which gives 1 and 2.
        foreach (var body in new Player[] { Make<Player_Tumble>(), Make<Player_Piledrive>(), Make<Player_Mounted>() })
            Tell<PlayerManager>("PlayerAdded", body, Player.Instance);
        Assert.Equal((1, 2), (tumbles.Count, falls.Count));
    }

    [Fact]
    public void Boosts_count_every_three_seconds()
    {
        var goal = Goal<Challenge_UseBoostTrigger>(9, goal => goal.boostTriggerRequirements.minIgnitionLevel = FlamePowerup.Level.None);
        // The boosts come at 0, 2.5 and 3.1 seconds. The second is too early, and it must not
        // restart the wait either: the third comes only 0.6 seconds after it, yet counts because
        // 3.1 seconds have passed since the first.
        foreach (var pause in (ReadOnlySpan<float>)[0, 2.5f, 0.6f])
        {
            Seconds(pause);
            Tell<BoostTrigger>("Boosted");
        }
        Assert.Equal(2, goal.Count);
    }

    [Fact]
    public void A_chain_of_shocks_needs_another_pylon_each_time_and_no_landing()
    {
        var goal = Goal<Challenge_ZapCount>(9, goal => goal.zapRequirements.airChainCount = 3);
        var (a, b) = (Make<ElectricityTrigger>(), Make<ElectricityTrigger>());
        // The repeated pylon adds nothing, so a, a, b is a chain of two. The next a differs from b
        // and makes it three, although that pylon was used before.
        Zap(a, a, b);
        Assert.Equal(0, goal.Count);
        Zap(a);
        Assert.Equal(1, goal.Count);
        Zap(b, a);
        // The contact falls between the second and third shock since the goal last counted, so the
        // b that follows can't complete a chain.
        Tell<Player>("Collided", Player.Instance, new Actor.ContactInfo { collisionHandler = Make<CollisionHandler>() });
        Zap(b);
        Assert.Equal(1, goal.Count);

        static void Zap(params ElectricityTrigger[] pylons)
        {
            foreach (var pylon in pylons) Tell<FXElectricityArc>("PlayerZapBegin", Player.Instance, pylon);
        }
    }

    /// <summary>
    /// The first two rows differ only in the last flag: the skier alone is enough when either will
    /// do, but not when the chick is needed as well. A yeti with a chick fails even then, because
    /// neither is there.
    /// </summary>
    [Theory]
    [InlineData("skier", "chick", true, 1), InlineData("skier", "chick", false, 0), InlineData("yeti", "chick", true, 0), InlineData("", "chick", true, 1),
        InlineData("skier", "", false, 1)]
    public void The_body_or_the_passenger_or_both_can_be_asked_for(string body, string passenger, bool either, int counted)
    {
        var goal = Goal<Challenge_TriggerEffect>(9, goal =>
            (goal.triggerEffectRequirements.playerCategory, goal.triggerEffectRequirements.attachmentCategory,
                goal.triggerEffectRequirements.eitherMountOrAttachment) = (body, passenger, either));
        Tell<EffectTrigger>("OnPlayerTriggerEffect", Player.Instance, Make<EffectTrigger>());
        Assert.Equal(counted, goal.Count);
    }

    [Fact]
    public void Hands_off_means_hands_off_and_photos_know_which_way_is_up()
    {
        var goal = Make<Challenge_NoInputDistance>();
        goal.distanceRequirements.distance = 100;
        goal.Load();
        // Without the input in the middle, 121 metres would more than fill the 100 asked for. The
        // touch throws away the first 60, so only the last stretch of about 60 may show; the lower
        // bound proves that counting resumes after the touch.
        Ride(60);
        Player.Instance!.LiftInput = 1;
        Ride(1);
        Player.Instance.LiftInput = 0;
        Ride(60);
        Assert.InRange(goal.CompletionRatio, 0.3f, 0.65f);

        var photo = Goal<Challenge_Photo>(9, photo => photo.photoRequirements.isUpsideDown = true);
        // Upside down is judged by the distance from a roll of 180: 140 and 220 are 40 degrees
        // away and count, while 130 and 230 are 50 away and don't.
        foreach (var roll in (ReadOnlySpan<float>)[0, 130, 140, 220, 230])
        {
            Player.Instance.Object.Rotation = Rotations.FromEuler(0, 0, roll);
            Tell<TrickShotManager>("PhotoTaken", 1, true);
        }
        Assert.Equal(2, photo.Count);

        static void Ride(int metres)
        {
            for (var i = 0; i < metres; i++)
            {
                Player.Instance!.Object.Position += System.Numerics.Vector3.UnitX;
                Frames(2);
            }
        }
    }

    [Fact]
    public void Short_times_and_single_tricks_of_many_runs_add_up()
    {
        // The goals are destroyed and built anew in each run, so progress has to outlive their
        // objects. At 0.9 seconds a run the time stands at 2.7 after three runs and passes 3 in
        // the fourth, just when the fourth trick arrives.
        for (var run = 1; run <= 4; run++)
        {
            var tricks = Goal<Challenge_Trick>(4, goal => goal.countRequirements.persistentMode = Challenge_Count.PersistentMode.MultipleRuns);
            Trick();
            var goal = Make<Challenge_TravelTime>();
            (goal.playerCategory, goal.timeRequirements) = ("skier", new() { time = 3, persistentMode = Challenge_Time.PersistentMode.MultipleRuns });
            goal.Load();
            Seconds(0.9f);
            Assert.Equal((run == 4, run == 4), (goal.IsComplete, tricks.IsComplete));
            goal.Object.Destroy();
            tricks.Object.Destroy();
        }
    }

    /// <summary>
    /// The defaults describe a successful trick upwards, which fits the UpDown mask used below;
    /// callers name only what should spoil it.
    /// </summary>
    static void Trick(Player.TrickDirection direction = Player.TrickDirection.Up, bool success = true) =>
        Tell<Player>("TrickFinished", Player.Instance, new Player.Trick { direction = direction }, success);

    [Fact]
    public void Flips_and_tricks_count_by_the_jump()
    {
        var flips = Goal<Challenge_Backflip>(9, goal => goal.backflipRequirements.consecutiveCount = 2);
        var both = Goal<Challenge_Backflip>(9, goal => goal.backflipRequirements.consecutiveTrickCount = 2);
        var tricks = Goal<Challenge_Trick>(3, goal => (goal.trickRequirements.consecutiveCount, goal.trickRequirements.directionMask) =
            (3, Player.TrickDirectionMask.UpDown));
        // One flip is short of the two in a row that flips wants. Two tricks of three leave Count
        // at 0, yet the ratio already shows 2/3, so partial chains are visible before they count.
        Jump(1, 2);
        Assert.Equal((0, 0), (flips.Count, tricks.Count));
        Assert.Equal(2 / 3f, tricks.CompletionRatio);
        // Either of these would be the missing third trick if it counted: the first has a
        // direction outside the mask, the second failed.
        Trick(Player.TrickDirection.Left);
        Trick(success: false);
        Assert.False(tricks.IsComplete);
        Jump(5, 3);
        Assert.Equal((5, 2, true), (flips.Count, both.Count, tricks.IsComplete));

        static void Jump(int flips, int tricks)
        {
            // Leaving the ground comes first, as tricks are counted by the jump, and the flips are
            // reported only on landing, after the tricks they may be paired with.
            Tell<Player>("LeftGround", Player.Instance);
            for (var i = 0; i < tricks; i++) Trick();
            Tell<Stunt_Backflip>("OnBackflipLanded", flips, "skier");
        }
    }

    [Fact]
    public void A_hurdle_counts_once_both_its_lines_are_crossed_in_one_flight()
    {
        var (any, stunt) = (Goal<Challenge_Hurdle>(9, _ => { }), Goal<Challenge_Hurdle>(9, goal => goal.hurdleRequirements.performTrick = true));
        foreach (var x in (ReadOnlySpan<float>)[20, 50, 80]) Make<Hurdle>().Object.Position = new(x, 0, 0);
        Fly(10, 40);
        Assert.Equal((1, 0), (any.Count, stunt.Count));
        // The trick is done at 55, after the position of the hurdle at 50 but before the flight
        // over it is counted, so the goal that asks for a trick accepts it.
        Fly(40, 55);
        Trick();
        Fly(55, 70);
        Assert.Equal((2, 1), (any.Count, stunt.Count));
        // At 85 he is past the hurdle's position, but it has not counted yet. Landing there breaks
        // the flight, so going on to 100 adds nothing.
        Fly(70, 85);
        Tell<Player>("Landed", Player.Instance);
        Fly(85, 100);
        Assert.Equal((2, 1), (any.Count, stunt.Count));

        static void Fly(float from, float to)
        {
            for (var x = from; x <= to; x++)
            {
                Player.Instance!.Object.Position = new(x, 5, 0);
                Frames(2);
            }
        }
    }

    [Fact]
    public void A_slide_counts_when_it_ends_and_another_line_only_goes_on_with_it()
    {
        var goal = Goal<Challenge_LineContact>(9, goal => goal.lineContactRequirements.lineColliderCategory = "roof");
        var (roof, next, snow) = (Line("roof"), Line("roof"), Line("snow"));
        // Two colliders of the same category make one slide, which is still open after the second
        // touch and therefore not counted. It ends on the first contact with snow; the second snow
        // contact has nothing left to end.
        Touch(roof);
        Touch(next);
        Assert.Equal(0, goal.Count);
        Touch(snow);
        Touch(snow);
        Assert.Equal(1, goal.Count);
        Touch(roof);
        Tell<Player>("LeftGround", Player.Instance);
        Assert.Equal(2, goal.Count);

        static CollisionHandler Line(string category)
        {
            var line = Make<CollisionHandler>();
            line.category = category;
            return line;
        }

        static void Touch(CollisionHandler line) =>
            Tell<Player>("Collided", Player.Instance, new Actor.ContactInfo { collisionHandler = line, normal = System.Numerics.Vector2.UnitY });
    }

    [Fact]
    public void Mounts_follow_each_other_in_order_without_a_landing_between_them()
    {
        var transfer = Goal<Challenge_Transfer>(3, goal => goal.transferRequirements.playerCategories = ["horse", "", "horse"]);
        var chain = Goal<Challenge_Mount>(9, goal => goal.mountRequirements.chain = true);
        // The third mount should have been a horse. A wolf sets the transfer back to 0, while the
        // chain doesn't mind the kind and goes on to 3, until the landing clears it.
        Mount("horse", "wolf");
        Assert.Equal((2, 2), (transfer.Count, chain.Count));
        Mount("wolf");
        Assert.Equal((0, 3), (transfer.Count, chain.Count));
        Tell<Player>("Dismounted", Player.Instance, Player.Instance);
        Tell<Player>("Landed", Player.Instance);
        Assert.Equal(0, chain.Count);
        Mount("horse", "wolf", "horse");
        Assert.True(transfer.IsComplete);

        static void Mount(params string[] categories)
        {
            foreach (var category in categories)
            {
                // The old rider has to be taken before Become puts another in his place, because
                // the event names both.
                var previous = Player.Instance!;
                Tell<Player>("Mounted", previous, Become(Skier(category)), null, false);
            }
        }
    }
}
