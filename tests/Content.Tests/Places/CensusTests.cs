/*
 * Rides through the places with Census and checks what the spawn rules really put there: that each
 * rule is met, how early, and at what height. Census.Take moves the ride on by a number of metres
 * and reports the things met, a count for each rule and the rules still missing. Most tests open a
 * whole ride first; the one for opening things sets up a bare place and loads it again with
 * changing seeds. The last test looks into the object pool instead.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class CensusTests : GameTest
{
    /// <summary>The first rule that fits a spot has it: what comes behind greedy ones is built, and nobody ever meets it.</summary>
    [Theory]
    [InlineData("FrostPeaks")]
    [InlineData("FossilValley")]
    [InlineData("StormCanyon")]
    [InlineData("BeastMountain")]
    [InlineData("NorthPole")]
    [InlineData("Moon")]
    public void Everything_that_a_mountain_has_is_met_within_30_kilometres(string place)
    {
        OrvikTutorialManager.Step = OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLEDone;
        OpenRide("Main_" + place);
        // The ride ends as soon as no rule is missing, so the full 30 000 metres are only covered
        // when something fails. The names of the missing rules then stand in the message.
        Assert.Empty(Census.Take(30_000, stopsWhenComplete: true).Missing.Select(rule => rule.Name));
    }

    /// <summary>The course is there some six hundred metres ahead.</summary>
    [Theory]
    [InlineData("FrostPeaks", 2100, "gate")]
    [InlineData("FrostPeaks", 2100, "robin")]
    [InlineData("FossilValley", 2100, "gate")]
    [InlineData("StormCanyon", 900, "slow_gap")]
    public void What_no_ride_should_miss_comes_early(string place, int metres, string thing)
    {
        OrvikTutorialManager.Step = OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLEDone;
        OpenRide("Main_" + place);
        Assert.Contains(Census.Take(metres).Things, met => met.Name == thing);
    }

    /// <summary>There the world is shifted back.</summary>
    [Fact]
    public void Beyond_ten_kilometres_things_still_stand_on_the_slope()
    {
        OpenRide("Main_FrostPeaks");
        Census.Take(500);
        Recentre(Location.Instance!, new Vector3(10_000, 0, 0));
        // Fewer than ten things would mean that spawning got lost in the shift, more than a
        // thousand that it ran wild.
        Assert.InRange(Census.Take(500).Rules.Values.Sum(), 10, 1000);
    }

    /// <summary>What opens a ride takes turns, so several are looked at.</summary>
    [Theory]
    [InlineData("frost_peaks")]
    [InlineData("moon")]
    public void Each_opening_thing_stands_in_some_rides(string place)
    {
        // These two layers get spawn managers of their own. Each object is inactive while its
        // layer is set, so the manager only wakes with the right one.
        foreach (var layer in new[] { SpawnLayer.NPCs, SpawnLayer.Clouds })
        {
            var others = new SceneObject("others");
            others.SetActive(false);
            others.Add<SpawnManager>().spawnLayer = layer;
            others.SetActive(true);
        }
        PlaceRun.SetUp(place);
        // Only rules with checkMaxDistance are looked for. A rule leaves the set once a ride has
        // met it, and the rides end when the set is empty, after twelve at the latest.
        var missing = Location.Instance!.spawnSettings.spawnParams.Where(rule => rule.checkMaxDistance).ToHashSet();
        for (var seed = 1; seed <= 12 && missing.Count > 0; seed++)
        {
            // The seeds are fixed, 7919, 15 838 and so on, so a failure can be repeated. The
            // camera returns to the origin before the place is loaded, as each ride is to begin at
            // the same spot.
            RandomUtils.InitialSeed = seed * 7919;
            MainCamera.Instance!.Object.Position = Vector3.Zero;
            Location.Load("location_" + place);
            Frames(12);
            PlaceRun.Start();
            var met = Census.Take(900).Rules;
            missing.RemoveWhere(rule => met[rule] > 0);
        }
        Assert.Empty(missing);
    }

    [Fact]
    public void No_sign_and_no_monument_stands_on_the_seabed()
    {
        OpenRide("Main_NorthPole");
        var monument = AssetStore.LoadAll<Powerup_Obelisk>("").Single().spawnParams!;
        var spawner = SpawnManager.GetInstance(SpawnLayer.Game)!;
        var heights = new Dictionary<(string, float), float>();
        var signs = new HashSet<string>();
        for (var i = 0; i < 40; i++)
        {
            // Forty rounds of 250 metres make 10 000 metres. Three monuments are queued in each,
            // past the spawn limit, so that enough of them come to stand for the check to mean
            // something.
            for (var sent = 0; sent < 3; sent++) spawner.QueueSpawn(monument, SpawnManager.SpawnFlags.IgnoreSpawnLimit, 0);
            Census.Take(250);
            foreach (var thing in spawner.Object.Children[0].Children.Where(thing => thing is { IsActive: true, Name: "sign" or "monument" }))
            {
                // The key holds the distance along the whole course, without the shift of the
                // world: with an offset of -10 000, a thing at 200 counts as standing at 10 200. A
                // thing seen in two rounds is therefore entered once, and different ones do not
                // overwrite each other after a shift.
                heights[(thing.Name, thing.Position.X - Location.Instance!.AccumulatedOriginOffset.X)] = thing.Position.Y;
                if (thing.Name == "sign") signs.Add(thing.GetBelow<Label>()!.text);
            }
        }
        Assert.Contains(heights, thing => thing.Key.Item1 == "monument");
        // Proves that signs were collected far out as well. Without this and the line before, the
        // last check would also pass on an empty collection.
        Assert.Contains($"{9000:N0}", signs);
        Assert.DoesNotContain(heights, thing => thing.Value < -1);
    }

    [Theory]
    [InlineData("FossilValley", "flapper")]
    [InlineData("StormCanyon", "eagle")]
    public void Whoever_gets_wings_finds_warm_air_ahead(string place, string bird)
    {
        OpenRide("Main_" + place);
        Seconds(3);
        var rider = Player.Instance!;
        rider.Mount(AssetStore.Load<Player>("Players/" + bird)!, rider.Object.Position, rider.Object.Rotation, false, Vector2.Zero, null, true);
        Assert.Equal(bird == "eagle", SoundManager.Instance!.IsPlayingSting());
        Seconds(2);
        // Exactly one column may be active in the pool, and it has to be ahead of the rider: 40
        // metres leave him time to see it, and beyond 400 it would come too late.
        var column = Assert.Single(Pool.GetTable(AssetStore.Load<SceneObject>("Course/updraft")!)!.ActiveObjects);
        Assert.InRange(column.Position.X - Player.Instance!.Object.Position.X, 40, 400);
    }
}
