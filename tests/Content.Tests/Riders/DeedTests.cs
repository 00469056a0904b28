/*
 * Lets a real rider do deeds on the bare slope and measures what they bring. The tables s_goals
 * and s_outfits pair each name with its deeds, and their keys feed the two theories. A goal is
 * tested with a deed that should count and one that should hardly count. An outfit is tested with
 * the same deed before and after it is put on. Each try starts with SetOut and a fresh rider, the
 * second one 3000 units further down the slope. The deeds act on the shared Rider, so SetOut has
 * to come before them.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What counts for the goals, and what clothes are good for: deeds of a real rider with real things.</summary>
public sealed class DeedTests : BareSlopeTest
{
    /// <summary>
    /// Its area holds no point, so what it does to the rider can only come from being near.
    /// </summary>
    sealed class Hunter : Threat
    {
        public override bool Contains(Vector3 point) => false;
    }

    /// <summary>For each goal, a deed that it asks for, and one that only comes close.</summary>
    static readonly Dictionary<string, (Action Deed, Action Near)> s_goals = new()
    {
        ["Challenge_VersusAir"] = (() => Fly(1.5f), () => Seconds(1.5f)),
        ["Challenge_High20"] = (() => Fly(0.1f), Jump),
        ["Challenge_Ski60"] = (() => Seconds(2), () => Become("yeti", 2)),
        ["Challenge_StormCanyonNoCactus"] = (() => Seconds(2), () => Pass("Course/cactus")),
        ["Challenge_NorthPolePoor"] = (() => Seconds(2), () => Pass("Props/coin")),
        ["Challenge_BeastMountainQuiet"] = (() => Pass("Course/owl"), () => Pass("Course/owl", height: 6)),
        ["Challenge_StormCanyonMine"] = (() => RideBelow(Layers.Cave), () => RideBelow(Layers.Bridge)),
        ["Challenge_StormCanyonPower"] = (() => Pass("Course/pylon"), () => Pass("Course/pole")),
        ["Challenge_FossilValleyJumps"] = (Jump, () => Fly(0.5f)),
        ["Challenge_FossilValleyLine"] = (FlyThroughAHoop, () => Pass("Props/coin")),
        ["Challenge_FossilValleyRopes"] = (() => LandOn("Course/rope", isInTrick: true), () => LandOn("Course/rope")),
        ["Challenge_FossilValleyBirds"] = (() => Pass("Creatures/longbill"), () => Pass("Creatures/hen")),
        ["Challenge_FossilValleyBowl"] = (() => PassOn("hornback", "Creatures/hen"), () => PassOn("yeti", "Creatures/hen")),
        ["Challenge_FossilValleyFires"] = (() => Pass("Course/campfire"), () => Pass("Course/boost")),
        ["Challenge_FossilValleyGlide"] = (() => Fly(3), BurnInTheAir),
        ["Challenge_MoonIgnite"] = (BurnInTheAir, () => Pass("Course/boost")),
        ["Challenge_BeastMountainGhost"] = (() => Smash("Course/gravestone"), () => Smash("Course/crate")),
        ["Challenge_BeastMountainTumble"] = (() => Fall(2), () => Seconds(2)),
        ["Challenge_BeastMountainMud"] = (() => Dive(Surfaces.Mud), () => Dive(Surfaces.Snow)),
        ["Challenge_BeastMountainStuck"] = (() => BeEatenAs("skier_stuck"), () => BeEatenAs("skier")),
        ["Challenge_BeastMountainEaten"] = (() => Mission.Instance!.OnDeadScreenFinished(), () => Fall(1)),
        ["Challenge_StormCanyonGetUp"] = (GetUpInTheAir, () => Fall(1)),
        ["Challenge_CostumeJerseyFouls"] = (() => Pass("Props/rock"), () => Pass("Course/snowman")),
        ["Challenge_StormCanyonPastHorses"] = (() => FlyPast("Creatures/horse", isInTrick: true), () => FlyPast("Creatures/horse")),
        ["Challenge_CostumeChilliSinge"] = (() => SingeWith("chilli"), () => SingeWith("owl")),
        ["Challenge_FrostPeaksReindeer"] = (() => Lead(3), () => Lead(2)),
        ["Challenge_NorthPoleDismount"] = (() => LoseMount("walrus"), () => LoseMount("yeti")),
        ["Challenge_NorthPoleLost"] = (LoseAChick, () => Fall(1)),
        ["Challenge_FrostPeaksBall"] = (() => Become("skier_rolled", 3), () => Become("skier_stuck", 3)),
        ["Challenge_EquipmentSnowboardFootballBurst"] = (() => RollInto("Creatures/yeti", growth: 9), () => RollInto("Creatures/yeti", growth: 0)),
        ["Challenge_FrostPeaksAvalanche"] = (() => BeHunted(0.8f), () => BeHunted(0.2f)),
    };

    /// <summary>For each outfit, what it promises more of, and a deed that brings it.</summary>
    static readonly Dictionary<string, (Func<float> Measure, Action Deed)> s_outfits = new()
    {
        ["Item_Scarf_Flags"] = (Flames, () => LandOn("Course/rope", isInTrick: true)),
        ["Item_Scarf_Long"] = (Flames, () => LandOn("Course/rail")),
        ["Item_Scarf_Fan"] = (Flames, () => LoseMount("yeti")),
        ["Item_Scarf_Fox"] = (Speed, () => BeHunted(0.5f)),
        ["Item_Scarf_Gran"] = (Speed, BurnBlue),
        ["Item_Scarf_Early"] = (() => Rider is Player_Tumble ? 0 : 1, () => Fall(5)),
        ["Item_Vehicle_Piano"] = (Coins, () => DoATrickAs("vehicle")),
        ["Item_Vehicle_Trolley"] = (Coins, () => PassOn("vehicle", "Props/rock")),
        ["Item_Costume_Jersey"] = (Flames, () => FlyPast("Course/snowman", isInTrick: true)),
        ["Item_Costume_Poncho"] = (() => SceneObject.FindActive("joke") is null ? 0 : 1, () => MeetMany("Course/cactus")),
        ["Item_Costume_Snowman"] = (() => Rider is Player_Snowball ? 1 : 0, () => Become("skier_rolled", 10)),
        ["Item_Costume_Chicken"] = (Flames, () => Fly(1.25f)),
        ["Item_Costume_Box and Item_Scarf_Flags"] = (() => GhostBehaviour.Instances.Count, () => DoATrickAs("skier")),
    };

    /// <summary>
    /// Taken from the table, so a new entry there is tested without further work.
    /// </summary>
    public static TheoryData<string> Goals => [.. s_goals.Keys];

    public static TheoryData<string> Outfits => [.. s_outfits.Keys];

    /// <summary>
    /// The base constructor has already laid the ground and set up physics, so only snow, mission,
    /// rider and stunts are added here.
    /// </summary>
    public DeedTests()
    {
        m_ground.material = Surfaces.Snow;
        TestMission.Begin();
        TestMission.RideTo(20);
        TestMission.RideAs(new PlayerReference("rider") { playerPrefab = AssetStore.Load<Player>("Players/skier") });
        AssetStore.Load<SceneObject>("Managers/StuntManager")!.Copy();
    }

    /// <summary>Puts the rider on the slope at this place, and lets him gain speed.</summary>
    static void SetOut(float x)
    {
        // The ground is at -0.4 x, so he starts one unit above it: at x = 3000 that is -1199.
        Spawn(AssetStore.Load<Player>("Players/skier")!, x, 1 - Slope * x);
        Seconds(1.5f);
    }

    [Theory]
    [MemberData(nameof(Goals))]
    public void A_goal_counts_what_it_asks_for_and_not_what_only_comes_close(string name)
    {
        // Searches the goals of items first and then those of missions. An unknown name throws
        // here.
        var goal = AssetStore.LoadAll<Item>("Items/").Concat(AssetStore.LoadAll<Mission>("Missions/")).SelectMany(item => item.challenges)
            .First(goal => goal.Name == name);
        var (deed, near) = s_goals[name];
        var little = Progress(near, 0);
        var much = Progress(deed, 3000);
        Assert.True(much > 0);
        // The near deed may bring something, but at most half: if the deed reaches 0.5, it may
        // reach 0.25. It must not take progress away either.
        Assert.InRange(little, 0, much / 2);

        float Progress(Action act, float start)
        {
            SetOut(start);
            // Each deed gets its own copy of the goal, and only what is added after Load counts.
            var asked = goal.Object.Copy().Get<Challenge>()!;
            asked.Load();
            var before = asked.CompletionRatio;
            act();
            asked.Object.SetActive(false);
            // A completed goal counts as 1, whatever its ratio says.
            return (asked.IsComplete ? 1 : asked.CompletionRatio) - before;
        }
    }

    [Theory]
    [MemberData(nameof(Outfits))]
    public void An_outfit_keeps_its_promise(string names)
    {
        Make<SaveGameManager>();
        Make<AssetManager>();
        foreach (var manager in new[] { "BundleManager", "ItemManager", "SuitManager" }) AssetStore.Load<SceneObject>("Managers/" + manager)!.Copy();
        var items = ItemManager.Instance!;
        items.Load(false);
        foreach (var set in items.itemSets) set.AddReference("test");
        // Has to be measured before anything is put on, as it is what the outfit is compared with.
        var plain = Gain(0);
        // A key may name several items that work only together, such as a box and a scarf.
        foreach (var name in names.Split(" and ")) items.EquipItem(items.GetItem(name)!);
        // The gain itself may be negative. Who still tumbles after the fall goes from 1 to 0, so
        // plain is -1, and staying on his feet gives 0, which is just enough.
        Assert.InRange(Gain(3000), plain + 1, plain + 100);

        float Gain(float start)
        {
            SetOut(start);
            var (measure, deed) = s_outfits[names];
            var before = measure();
            deed();
            return measure() - before;
        }
    }

    /// <summary>
    /// The level is an enum. As a number, one step higher is a gain of 1.
    /// </summary>
    static float Flames() => (float)Rider.IgnitionLevel;

    static float Coins() => Mission.Instance!.PendingCoinCount;

    static float Speed() => Rider.Actor!.Velocity.Length();

    // ---- deeds ----

    /// <summary>Rides past the thing, or flies past it at this height.</summary>
    static void Pass(string thing, float height = 0)
    {
        // The thing stands 40 units ahead, and 120 frames give him two seconds to reach it.
        Meet(thing, 40);
        for (var frame = 0; frame < 120; frame++)
        {
            var x = Rider.Object.Position.X;
            // Set anew in each frame, so that gravity cannot pull him down. The height is counted
            // from the slope: 6 at x = 100 is y = -34.
            if (height > 0) Rider.Object.Position = new(x, height - Slope * x, 0);
            Frames(1);
        }
    }

    static void Become(string body, float seconds)
    {
        Become(AssetStore.Load<Player>("Players/" + body)!);
        Seconds(seconds);
    }

    static void PassOn(string body, string thing)
    {
        Become(body, 0.5f);
        Pass(thing);
    }

    /// <summary>
    /// Moves him at once and leaves his speed as it is.
    /// </summary>
    static void Lift(float height) => Rider.Object.Position += new Vector3(0, height, 0);

    /// <summary>
    /// Returns when the time is over, whether he has landed or not.
    /// </summary>
    static void Fly(float seconds)
    {
        Lift(60);
        Seconds(seconds);
    }

    static void Jump()
    {
        Rider.LiftInput = 1;
        Seconds(0.2f);
        // Let go again, or the input would still be held in whatever follows.
        Rider.LiftInput = 0;
    }

    static void Fall(float seconds)
    {
        // The flag makes the hit count even while he is invulnerable.
        Rider.TakeDamage(Player.DamageFlags.IgnoreInvulnerability);
        Seconds(seconds);
    }

    static void BurnInTheAir()
    {
        Fly(0.3f);
        Rider.Ignite();
    }

    static void BurnBlue()
    {
        Rider.Ignite(FlamePowerup.Level.Blue);
        Seconds(1);
    }

    /// <summary>
    /// He has to be down before the flame reaches him, so the fall comes first.
    /// </summary>
    static void GetUpInTheAir()
    {
        Fall(0.5f);
        BurnInTheAir();
    }

    static void DoATrickAs(string body)
    {
        Become(body, 0.5f);
        // The trick needs air under him, so he is lifted before it starts.
        Fly(0.2f);
        Rider.StartTrick(Player.TrickDirection.Up);
        Seconds(1);
    }

    static void RideBelow(int layer)
    {
        var x = Rider.Object.Position.X;
        // Lays a roof 20 units above the slope, from 20 to 40 units ahead. The x in the lambda is
        // its own and not the rider's place outside. Only the layer tells a cave from a bridge.
        Ground(x => 20 - Slope * x, x + 20, x + 40).Object.Layer = layer;
        Seconds(2);
    }

    static void FlyThroughAHoop()
    {
        MeetHoopOfCoins(40);
        Seconds(2);
    }

    static void LandOn(string thing, bool isInTrick = false)
    {
        // He is put 10 units before the thing and 16 above it. The slope is 4 higher there, so he
        // is 12 above the ground. At a speed of 30 he covers about 6 of the 10 units before the
        // trick starts.
        var place = Meet(thing, 60).Position;
        Frames(4);
        (Rider.Object.Position, Rider.Actor!.Velocity) = (place + new Vector3(-10, 16, 0), new(30, -12));
        Seconds(0.2f);
        if (isInTrick) Rider.StartTrick(Player.TrickDirection.Up);
        Seconds(1);
    }

    static void FlyPast(string thing, bool isInTrick = false)
    {
        var there = Meet(thing, 60);
        Seconds(1.1f);
        Fly(0.2f);
        if (isInTrick) Rider.StartTrick(Player.TrickDirection.Up);
        // Moves the thing to the rider and not the other way round, so that its trigger lies one
        // unit ahead of him: with the rider at 100 and the trigger at 97, it shifts by 4. The next
        // frames carry him through.
        there.Position += Rider.Object.Position + Vector3.UnitX - there.GetBelow<InteractionTrigger>()!.Object.Position;
        Frames(4);
    }

    static void SingeWith(string costume)
    {
        // Only the costume differs between the two calls. The flight past the horse is the same.
        AssetStore.Load<Item>("Items/costume/" + costume)!.Object.Copy();
        FlyPast("Creatures/horse", isInTrick: true);
    }

    /// <summary>Meets several of these, as only some dress up.</summary>
    static void MeetMany(string thing)
    {
        // No frame passes in between, so they stand 5 units apart, from 40 to 85 units ahead.
        for (var i = 0; i < 10; i++) Meet(thing, 40 + 5 * i);
    }

    /// <summary>Smashes many of these, as a ghost rises from only one gravestone in four.</summary>
    static void Smash(string thing)
    {
        // At one in four, all 40 stay without a ghost about once in a hundred thousand runs, if
        // each draws for itself.
        for (var i = 0; i < 40; i++) Meet(thing, 40).Get<Hazard>()!.OnHit(true);
    }

    static void Dive(SurfaceMaterial ground)
    {
        // Looked up by name, as a static method cannot reach m_ground. The new material stays on
        // the ground afterwards.
        SceneObject.FindActive("ground")!.Get<EdgeCollider>()!.material = ground;
        Lift(15);
        Rider.Actor!.Velocity = new(30, -25);
        for (var frame = 0; frame < 60 && Rider is not Player_Piledrive; frame++)
        {
            // Held at 160 degrees in each frame, so that he comes down head first until he turns
            // into a Player_Piledrive.
            Rider.Object.Get<Body>()!.Rotation = 160;
            Frames(1);
        }
    }

    static void BeEatenAs(string body)
    {
        // The body he has just before he is eaten is what sets the deed apart from the near one.
        Become(body, 0.2f);
        Become("skier_chomped", 0.2f);
    }

    static void Lead(int reindeer)
    {
        // Loads reindeer_0 up to one below the count, so Lead(3) differs from Lead(2) only by
        // reindeer_2.
        for (var i = 0; i < reindeer; i++) Rider.TryFollow(AssetStore.Load<Player>("Players/reindeer_" + i), Rider.Object);
    }

    static void LoseMount(string beast)
    {
        // He sits on the beast for a second, so the hit falls on a mounted rider.
        Become(beast, 1);
        Fall(0.1f);
    }

    static void LoseAChick()
    {
        Rider.TryAttach(AssetStore.Load<Attachment>("Attachments/chick")!, true, false);
        // The chick has to be attached already, since this flag lets it take the hit in his place.
        Rider.TakeDamage(Player.DamageFlags.UseAttachmentsAsShields | Player.DamageFlags.IgnoreInvulnerability);
    }

    static void RollInto(string beast, float growth)
    {
        // The cast below holds only for the rolled body, so this change comes first. He grows
        // before the beast is set out, and without growth he meets it small.
        Become("skier_rolled", 1);
        ((Actor_Snowball)Rider.Actor!).Grow(growth);
        Pass(beast);
    }

    /// <summary>Stops the rider, and keeps a hunter right behind him for this long.</summary>
    static void BeHunted(float seconds)
    {
        Rider.Actor!.Velocity = default;
        var hunter = Make<Hunter>().Object;
        // As a child of the rider, the hunter keeps its distance of 5 units however he moves.
        hunter.SetParent(Rider.Object);
        hunter.LocalPosition = new(-5, 0, 0);
        Seconds(seconds);
        // Ends the hunt by falling back to 50 units, and the short wait lets that be noticed
        // before anything is measured.
        hunter.LocalPosition = new(-50, 0, 0);
        Seconds(0.1f);
    }
}
