/*
 * Spawns things from the pool, lets riders, hunters or direct hits act on them, and checks both
 * the answer and the state in which the pool hands them out again. The constructor prepares a
 * slope and a mission, and collects stunts and fallen towers in one list that the first test
 * reads. Several tests set Rng.State before spawning, because some things have parts that are left
 * to chance. Spawned things go back through Pool.Despawn, mostly followed by a frame or two,
 * before the next one is taken.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What stands in the way and answers to whoever comes through.</summary>
public sealed class ThingTests : RideTest
{
    /// <summary>
    /// Stunt descriptions and categories of triggered towers, in the order in which they come;
    /// cleared before each ride.
    /// </summary>
    readonly List<string> m_answers = [];

    /// <summary>
    /// xUnit makes a new instance for each case, so each one starts with its own slope, mission and
    /// empty list.
    /// </summary>
    public ThingTests()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        TestMission.Begin();
        TestMission.RideTo(20);
        AssetStore.Load<SceneObject>("Managers/StuntManager")!.Copy().Get<StuntManager>()!.PointsAdded += (_, _, description, _) => m_answers.Add(description);
        DestroyTrigger.Triggered += (_, tower) => m_answers.Add(tower.category);
        // The ground falls by 0.3 for each unit, which is an angle of about 16.7 degrees: things
        // spawned with a turn of -16.7 lie along it.
        Ground(x => -0.3f * x).Object.Layer = Layers.Terrain;
    }

    /// <summary>
    /// Each answer is paid and seen: a part moves, appears or is gone. The second time the pool hands out the same thing, and it has to be whole again. What
    /// hangs too high to be touched without a hop is also tried lower down.
    /// </summary>
    [Theory]
    [InlineData("cabin", "skier", "STUNT_DOOR", "leaf")]
    [InlineData("cabin", "yeti", "STUNT_DOOR_TAKEN", "leaf")]
    [InlineData("saloon", "skier", "STUNT_DOOR", "leaf")]
    [InlineData("tower", "skier", null, "whole")]
    [InlineData("tower", "yeti", "tower", "whole")]
    [InlineData("gate", "skier", "STUNT_GATE", "dangling")]
    [InlineData("spin_sign", "skier", "STUNT_SPIN_SIGN", "boards")]
    [InlineData("owl", "skier", null, "eyes")]
    [InlineData("owl", "skier", "STUNT_OWL", "eyes", 6)]
    [InlineData("lanterns", "skier", null, "lit")]
    [InlineData("lanterns", "skier", "STUNT_LANTERNS", "lit", 5)]
    [InlineData("snowman", "skier", "STUNT_HAT", "felt", 3.5f)]
    public void It_answers_once_to_each_who_comes_through(string name, string body, string? answer, string part, float lowered = 0)
    {
        Spawn(AssetStore.Load<Player>("Players/" + body)!, -60, 20);
        for (var round = 0; round < 2; round++)
        {
            // The snowman holds the same thing both times.
            Rng.State = 1;
            // Lowering the thing brings what hangs high within reach: the owl gives no answer at 0
            // and has one at 6.
            var thing = Pool.Spawn(AssetStore.Load<SceneObject>("Course/" + name)!, new Vector3(0, -lowered, 0), Rotations.AboutZ(-16.7f))!;
            var whole = thing.GetAllBelow<Renderer>().Count;
            m_answers.Clear();
            // At x = -40 the ground is 12 high, so he starts one unit above it, and (30, -9)
            // points down at the same 0.3 as the slope. In 2.4 seconds he gets well past the thing
            // at 0.
            var rider = Player.Instance!.Actor!;
            (rider.Object.Position, rider.Velocity) = (new Vector3(-40, 13, 0), new Vector2(30, -9));
            Frames(2);
            // Taken while he is still far off, after two frames in which the thing can settle.
            var before = Look();
            Seconds(2.4f);
            // An unchanged name means that he neither crashed nor was turned into something else.
            // The saloon alone is expected to set him alight.
            Assert.Equal((body, name == "saloon"), (Player.Instance.Name, Player.Instance.IgnitionLevel != FlamePowerup.Level.None));
            // Without an expected answer the list must be empty. A glide may be paid on the way
            // and says nothing about the thing, so it is left out.
            Assert.Equal(answer is null ? [] : [answer], m_answers.Where(line => line != "STUNT_GLIDE_1"));
            // The part has to look different exactly when an answer is expected; a rider who gets
            // none must leave it as it was.
            Assert.Equal(answer is null, before == Look());
            Pool.Despawn(thing);
            Frames(2);
            // The same state as for the first copy, so that a part left to chance cannot change
            // the count of renderers.
            Rng.State = 1;
            thing = Pool.Spawn(AssetStore.Load<SceneObject>("Course/" + name)!)!;
            Assert.Equal(whole, thing.GetAllBelow<Renderer>().Count);
            Pool.Despawn(thing);
            Frames(2);

            (bool, Quaternion, Vector3) Look()
            {
                // Place is not compared: a part that merely shifts would count as unchanged.
                var o = thing.FindBelow(part)!;
                return (o.IsActive, o.LocalRotation, o.LocalScale);
            }
        }
    }

    [Fact]
    public void Whatever_riders_or_hunters_have_broken_is_whole_when_it_comes_again()
    {
        foreach (var template in new[] { "Course/", "Creatures/", "Props/" }.SelectMany(AssetStore.LoadAll<SceneObject>))
        {
            var thing = Come();
            var whole = Parts();
            // Parts that are switched off are hit as well, since damage to them would otherwise
            // show up later than this test looks.
            foreach (var hazard in thing.GetAllBelow<Hazard>(includeInactive: true)) hazard.OnHit(true);
            foreach (var caught in thing.GetAllBelow<ThreatDestroyable>(includeInactive: true))
            {
                caught.ContainByThreat(true);
                caught.Despawn();
            }
            foreach (var swept in thing.GetAllBelow<AvalancheDestroyable>(includeInactive: true)) swept.Destroy(null);
            Leave();
            // What Come returns is dropped on purpose of the check: Parts still reads the first
            // copy, so the comparison holds if the pool hands out that same object again.
            Come();
            Assert.Equal(whole, Parts());
            Leave();

            SceneObject Come()
            {
                // Some have a part that is left to chance.
                Rng.State = 1;
                return Pool.Spawn(template)!;
            }

            // One text for each component at work, so that a failure names the object and the part
            // that is missing or too many. Bodies that are not simulated are left out.
            string[] Parts() => [.. thing.GetAllBelow<Component>().Where(static part => part.IsActiveAndEnabled && part is not Body { Simulated: false })
                .Select(part => $"{thing.Name}: {part.Object.Name}, {part.GetType().Name}")];

            void Leave()
            {
                Pool.Despawn(thing);
                Frames(1);
            }
        }
    }

    /// <summary>
    /// A hunter that contains no point, so that it can come close to the weed without taking it.
    /// </summary>
    sealed class Storm : Threat
    {
        public override bool Contains(Vector3 point) => false;
    }

    [Fact]
    public void A_tumbleweed_turns_back_up_the_slope_before_the_hunter_is_there()
    {
        var weed = Pool.Spawn(AssetStore.Load<SceneObject>("Course/tumbleweed")!, new Vector3(0, 2, 0), Quaternion.Identity)!;
        var storm = Make<Storm>();
        storm.Object.Position = weed.Position - new Vector3(150, 0, 0);
        Seconds(3);
        // By now it has rolled down the slope on its own, with the hunter starting 150 units
        // behind.
        Assert.InRange(weed.Get<Body>()!.Velocity.X, 10, 30);
        Assert.NotEqual(Quaternion.Identity, weed.Find("pivot")!.LocalRotation);
        for (var i = 0; i < 180; i++)
        {
            // Keeps the hunter at most 50 units behind, but does not draw it back. With the weed
            // at 60 it stands at 10, and there it stays when the weed turns round to 55.
            storm.Object.Position = new Vector3(MathF.Max(storm.Object.Position.X, weed.Position.X - 50), 0, 0);
            Frames(1);
        }
        // The ground rises towards negative x, so a negative speed means up the slope.
        Assert.InRange(weed.Get<Body>()!.Velocity.X, -30, -1);
    }

    [Theory]
    [InlineData("crate", "stowaway")]
    [InlineData("gravestone", "ghost")]
    public void Somebody_may_hide_in_a_crate_or_rise_from_a_grave(string thing, string inhabitant)
    {
        // Set once before the loop: the rounds differ from one another, yet the whole series is
        // the same in each run.
        Rng.State = 1;
        for (var i = 0; i < 60; i++)
        {
            var hazard = Pool.Spawn(AssetStore.Load<SceneObject>("Course/" + thing)!)!;
            hazard.Get<Hazard>()!.OnHit(true);
            Pool.Despawn(hazard);
            Frames(1);
        }
        // Inhabitants are not despawned here, so the count of active ones tells how many of the 60
        // were set free.
        Assert.InRange(Pool.GetTable(AssetStore.Load<SceneObject>("Creatures/" + inhabitant)!)!.ActiveCount, 10, 35);

        // The chick in a crate does not count as one of the place's own, or the place would send fewer of them.
        Assert.Equal(0, Pool.GetTable(AssetStore.Load<SceneObject>("Creatures/chick")!)?.ActiveCount ?? 0);
    }

    /// <summary>The second slope shows whether a copy that the pool hands out again stands upright, too.</summary>
    [Theory]
    [InlineData("Course/gravitron", "beam")]
    [InlineData("Course/parked", "sign")]
    [InlineData("Course/track", "posts")]
    [InlineData("location_storm_valley/telegraph", "pole")]
    public void What_people_put_up_stands_upright_while_the_rest_follows_the_slope(string name, string part)
    {
        foreach (var slope in (ReadOnlySpan<float>)[-10, -16.7f])
        {
            var thing = Pool.Spawn(AssetStore.Load<SceneObject>(name)!, Vector3.Zero, Rotations.AboutZ(slope))!;
            Assert.True(thing.Right.Y < -0.1f);
            // Up.Y is the cosine of the tilt. A part that leaned with the slope would have about
            // 0.985 at 10 degrees and 0.958 at 16.7, both far outside the tolerance.
            Assert.Equal(1, thing.FindBelow(part)!.Up.Y, 0.001f);
            Pool.Despawn(thing);
            Frames(2);
        }
    }

    /// <summary>In each case the goal leans on a word, a surface or a part that only the thing itself has.</summary>
    [Theory]
    [InlineData("Course/jump_pad", "skier", "Challenge_FossilValleyDrums")]
    [InlineData("Course/tower", "wolf", "Challenge_BeastMountainTowers")]
    [InlineData("Course/snowman", "skier", "Challenge_CostumeSnowmanFamily")]
    [InlineData("Course/spray", "skier", "Challenge_CostumeGlacierFreeze")]
    [InlineData("Course/cabin", "yeti", "Challenge_CostumePotsSiege")]
    [InlineData("Course/cabin", "skier", "Challenge_CostumeBoxParcel")]
    [InlineData("Props/fence", "skier", "Challenge_EquipmentSkiPlanksFences")]
    [InlineData("Course/boost", "skier", "Challenge_EquipmentSnowboardIronBoosts")]
    [InlineData("Creatures/chick", "skier", "Challenge_EquipmentSkiBreadBreakfast")]
    [InlineData("Creatures/chick", "yeti", "Challenge_CostumeSundayOuting")]
    public void What_a_goal_asks_for_is_what_stands_there(string name, string body, string goal)
    {
        // Copied, so that progress is made on the copy and not on the loaded asset that other
        // tests share.
        var asked = AssetStore.LoadAll<Item>("Items/").Concat(AssetStore.LoadAll<Mission>("Missions/Main_")).SelectMany(item => item.challenges)
            .Single(one => one.Name == goal).Object.Copy().Get<Challenge>()!;
        asked.Load();
        Spawn(AssetStore.Load<Player>("Players/" + body)!, -60, 20);
        Pool.Spawn(AssetStore.Load<SceneObject>(name)!, Vector3.Zero, Rotations.AboutZ(-16.7f));
        var rider = Player.Instance!.Actor!;
        (rider.Object.Position, rider.Velocity) = (new Vector3(-40, 13, 0), new Vector2(30, -9));
        Seconds(4);
        // Many goals ask for more than one meeting, so some progress is enough to show that the
        // thing counts.
        Assert.True(asked.BestCompletionRatio > 0 || asked.IsComplete, goal);
    }

    [Fact]
    public void Snowmen_hold_different_things_or_nothing()
    {
        var held = new HashSet<string?>();
        for (var i = 0; i < 40; i++)
        {
            var snowman = Pool.Spawn(AssetStore.Load<SceneObject>("Course/snowman")!)!;
            // An empty hand gives null, which the set holds like a name of its own.
            held.Add(snowman.Find("hand")!.Children.FirstOrDefault(thing => thing.IsActive)?.Name);
            Pool.Despawn(snowman);
            Frames(2);
        }
        Assert.Equal(5, held.Count);
    }
}
