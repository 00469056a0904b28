/*
 * Rides one location with chosen seeds to check that coin rows can be collected by jumping, that
 * speed does not change them, and that the seed moves the first boost. Ride does the common work:
 * it loads the place, starts a run and calls the given hand before each frame until the distance
 * is reached. The hands look at what has been spawned and, in two of the tests, steer or shift the
 * rider. Coin rows are located relative to the shifted origin, so that their places can be
 * compared.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>What a seed may change on a course, and what it may not.</summary>
public sealed class ChanceTests : GameTest
{
    static Player Rider => Player.Instance!;

    /// <summary>
    /// Subtracting this from a world position gives the place on the course, which stays the same
    /// when the origin is shifted. The depth is left alone.
    /// </summary>
    static Vector3 Offset => new(Location.Instance!.AccumulatedOriginOffset, 0);

    public ChanceTests() => PlaceRun.SetUp();

    /// <summary>Rides so far, and lets the hand act before each frame.</summary>
    static void Ride(int seed, float distance, Action hand)
    {
        // The seed is set before the location is loaded, so that the layout made from here on
        // follows it.
        RandomUtils.InitialSeed = seed;
        MainCamera.Instance!.Object.Position = Vector3.Zero;
        Location.Load("location_frost_peaks");
        Frames(12);
        PlaceRun.Start();
        Threat.Instance!.Object.SetActive(false);
        while (Rider.Object.Position.X - Offset.X < distance)
        {
            // Renewed before each frame so that no collision ends the ride before its distance is
            // reached.
            Rider.InvulnerabilityTimer = 1;
            hand();
            Frames(1);
        }
        PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
    }

    [Fact]
    public void Whoever_jumps_at_the_mark_gets_the_whole_row_nearly_everywhere()
    {
        SpawnManager.GetInstance(SpawnLayer.Game)!.Object.SetActive(false);
        var (jumps, whole, pressed, known, marks) = (0, 0, 0, new HashSet<CollectableChain>(), new Queue<float>());
        CollectableChain.ChainCollected += (_, _, _) => whole++;
        for (var seed = 1; seed <= 10; seed++)
        {
            // What was ahead of the last one is not ahead of this one.
            marks.Clear();
            Ride(seed, 5000, () =>
            {
                var rows = CollectableManager.Instance!.SpawnedChains;
                // Rows that are gone are forgotten, so an object that is spawned again counts as a
                // new row.
                known.RemoveWhere(row => !rows.Contains(row));
                foreach (var row in rows)
                {
                    // Judged are line rows with a takeOff below 3, except coins_arc. Add comes
                    // last, as it marks the row as known and returns false for one already met.
                    if (row is not CollectableChain_Line { takeOff: < 3 } line || row.Name == "coins_arc" || !known.Add(row)) continue;
                    foreach (var coin in row.Object.Children)
                    {
                        PhysicsManager.Instance!.GetGroundHeight(coin.Position.X, out var snow);
                        Assert.True(coin.Position.Y > snow + 0.7f, $"{row.Name} at {coin.Position - Offset}: {coin.Position.Y - snow} above the snow");
                    }
                    marks.Enqueue(row.Object.Children[line.takeOff].Position.X - Offset.X);
                }
                var x = Rider.Object.Position.X - Offset.X;
                while (marks.TryPeek(out var passed) && passed < x - 1.5f) marks.Dequeue();
                // For a mark at 100 he jumps from 97.8 on, if he is on the ground. Marks more than
                // 1.5 behind him were dropped above and do not count as jumps.
                if (Rider.Actor!.OnGround && marks.TryPeek(out var mark) && x > mark - 2.2f)
                {
                    marks.Dequeue();
                    (jumps, pressed) = (jumps + 1, 6);
                }
                // The count starts at 6 and falls by one each frame, which holds the input for six
                // frames.
                Rider.LiftInput = pressed-- > 0 ? 1 : 0;
            });
        }
        // With 300 jumps, at least 262 rows have to be whole.
        Assert.True(jumps > 250 && whole > 0.87f * jumps, $"{whole} rows from {jumps} jumps");
    }

    [Fact]
    public void Slow_and_quick_riders_find_the_same_coins_however_the_world_is_shifted()
    {
        var found = new List<SortedSet<string>>();
        for (var run = 0; run < 2; run++)
        {
            var coins = new SortedSet<string>(StringComparer.Ordinal);
            Ride(4711, 16000, () =>
            {
                var place = Rider.Object.Get<Body>()!.Position;
                PhysicsManager.Instance!.GetGroundHeight(place.X, out var snow);
                // He is pushed on by 1 more each frame in the first run and by 1.37 in the second,
                // at 1 and 2 above the snow, so the two runs see the course at different moments.
                Rider.Object.Get<Body>()!.Position = new Vector2(place.X + 1 + run * 0.37f, snow + 1 + run);
                foreach (var row in CollectableManager.Instance!.SpawnedChains) coins.Add($"{row.Name} {row.Object.Position.X - Offset.X:0.0}");
            });
            found.Add(coins);
        }
        // Two empty sets would be equal as well, so enough rows have to be found first.
        Assert.True(found[0].Count > 50);
        Assert.Equal(found[0], found[1]);
    }

    [Fact]
    public void No_two_runs_meet_the_first_of_anything_at_the_same_place()
    {
        var rule = AssetStore.Load<Location>("Common/Locations/location_frost_peaks")!.spawnSettings.spawnParams.Single(rule => rule.category == "boost");
        var places = new List<int>();
        for (var seed = 1; seed <= 6; seed++)
        {
            var first = 0;
            Ride(seed, 900, () =>
            {
                if (first == 0 && SpawnManager.GetInstance(SpawnLayer.Game)!.Object[0]
                    .Children.FirstOrDefault(thing => thing.IsActive && thing.Name == rule.prefabs[0].Name) is { } thing)
                    first = (int)thing.Position.X;
            });
            places.Add(first);
        }
        Assert.All(places, place => Assert.True(place >= rule.requiredDistance));
        // Five different places out of six are enough, which allows one coincidence.
        Assert.True(places.Distinct().Count() >= 5, string.Join(" ", places));
    }
}
