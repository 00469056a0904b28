/*
 * Lays and rides the courses that the game builds by chance, and checks that they repeat for a
 * seed, stay fair and reach as far as the window does. Some tests load a course asset and follow
 * its chunk sets without a ride. The others step the game by frames and read shared instances such
 * as Player, Terrain and CollectableManager. A ride needs PlaceRun.SetUp first, then some frames,
 * then PlaceRun.Start, and Threat is switched off after that. BeginRide does this in one call and
 * also clears the collectables spawned so far.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class CourseTests : GameTest
{
    /// <summary>
    /// Rides the same seed in windows 960, 1260, 1560 and 1860 wide and compares what was seen
    /// before 1500 with the first run. The later runs also draw one to three extra numbers from Rng
    /// before each frame, so a course that drew from the same row would shift.
    /// </summary>
    [Theory]
    [InlineData(4711)]
    [InlineData(2)] // Somebody lives there.
    public void A_seed_lays_the_same_course_in_every_window(int seed)
    {
        PlaceRun.SetUp();
        SortedSet<string>? first = null;
        for (var run = 0; run < 4; run++)
        {
            // Seed, width and camera are set before the load, so that whatever is laid during the
            // load already goes by them.
            RandomUtils.InitialSeed = seed;
            Platform.Width = 960 + 300 * run;
            MainCamera.Instance!.Object.Position = Vector3.Zero;
            Location.Load("location_frost_peaks");
            Frames(12);
            PlaceRun.Start();
            Threat.Instance!.Object.SetActive(false);
            // The same rock is met in frame after frame, and the set keeps one line for it.
            // Ordinal order does not depend on the language of the machine.
            var course = new SortedSet<string>(StringComparer.Ordinal);
            while (Player.Instance!.Object.Position.X < 1500)
            {
                // Set anew before each frame, so that the timer does not run out on the way to
                // 1500.
                Player.Instance.InvulnerabilityTimer = 1;
                // What else draws by chance in between must not matter.
                for (var i = 0; i < run; i++) Rng.Range(0, 10);
                Frames(1);
                foreach (var chunk in Terrain.Instance!.Chunks) See(chunk.chunk.Name, chunk.position.X);
                foreach (var chain in CollectableManager.Instance!.SpawnedChains) See(chain.Name, chain.LastSpawnedPosition.X);
                foreach (var thing in SpawnManager.GetInstance(SpawnLayer.Game)!.Object.Children[0].Children) See(thing.Name, thing.Position.X);
            }
            // He stands at 1500 or beyond by now, and goes before the next run loads the place
            // again.
            PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);

            first ??= course;
            // Four empty courses would be equal, too. Rocks and coins have to be there for the
            // comparison to mean anything.
            foreach (var kind in (ReadOnlySpan<string>)["rock", "coins"]) Assert.Contains(course, line => line.StartsWith(kind, StringComparison.Ordinal));
            Assert.Equal(first, course);

            // Further on, a wide window has seen more.
            void See(string name, float x)
            {
                // A rock at 412.3 becomes "rock 412". Rounding keeps tiny differences in the
                // position out of the comparison, and two things of one name at the same whole
                // number count once.
                if (x < 1500) course.Add($"{name} {x:0}");
            }
        }

        // The start is free, and whoever lands in a danger does not land in two.
        var dangers = first!.Select(line => line.Split(' ')).Where(words => words.Length == 2 && words[0] is "rock" or "fence" or "spikes" or "campfire")
            .Select(words => int.Parse(words[1])).Order().ToList();
        // The list is sorted, so its first entry is the nearest danger. A name with a space in it
        // splits into three words and has been left out above.
        Assert.True(dangers[0] >= 150);
        // Pairs each danger with the next one: 150, 180, 207 gives (150, 180) and (180, 207), and
        // the second pair would fail with a gap of 27.
        Assert.All(dangers.Zip(dangers.Skip(1)), pair => Assert.True(pair.Second - pair.First >= 28, $"{pair}"));
    }

    [Theory]
    [InlineData("frost_peaks")]
    [InlineData("fossil_valley")]
    public void Whatever_way_leads_round_a_mountain_has_one_checkpoint_before_the_first_stretch_comes_again(string place)
    {
        var start = AssetStore.Load<TerrainChunkSet>("Courses/" + place)!;
        foreach (var entry in start.nextChunkSets)
        {
            var gates = 0;
            // Follows a way while it has exactly one continuation. The set where ways part or end
            // stops the walk and is not counted itself. A set without an initial chunk adds 0, and
            // of a chunk the first variant alone is searched, inactive parts included.
            for (var set = entry; set.nextChunkSets.Count == 1; set = set.nextChunkSets[0])
                gates += set.initialChunk?.variants[0].mesh!.GetAllBelow<RandomPrefab>(includeInactive: true).Count(one => one.prefabs[0].Name == "gate") ?? 0;
            Assert.Equal(1, gates);
        }
    }

    [Fact]
    public void Storm_Canyon_begins_in_many_ways_and_its_bridge_is_never_far()
    {
        var course = AssetStore.Load<SceneObject>("Courses/storm_valley")!;
        // Shapes holds pairs, so one piece seen in three variants makes three entries. With 10
        // different pieces, the last check wants at least 15 pairs.
        var (beginnings, shapes) = (new HashSet<string>(), new HashSet<(string Piece, TerrainChunkVariant Shape)>());
        for (uint seed = 1; seed <= 24; seed++)
        {
            // Gives each round its own state before anything is drawn, from 7919 for the first to
            // 190056 for the last, so a failure can be repeated.
            Rng.State = seed * 7919;
            // MoveToNextChunk moves the set onward. A copy for each seed lets all of them begin at
            // the start of the course.
            var set = course.Copy().Get<TerrainChunkSet>()!;
            var pieces = new List<string>();
            // Ends once the bridge itself is in the list, or when the set has no further chunk to
            // give.
            while (!pieces.Contains("broken bridge") && set.MoveToNextChunk(out var piece, out var shape, out _))
            {
                pieces.Add(piece!.Name);
                shapes.Add((piece.Name, shape!));
            }
            Assert.InRange(set.NextChunkStartPos.X, 0, 2000);
            // Two seeds with the same "first" pieces count as one beginning, whatever follows
            // later.
            beginnings.Add(string.Join(' ', pieces.Where(piece => piece.StartsWith("first ", StringComparison.Ordinal))));
        }
        Assert.True(beginnings.Count >= 5, string.Join(", ", beginnings));

        // The same piece does not always look the same, either.
        Assert.InRange(shapes.Count, shapes.DistinctBy(one => one.Piece).Count() + 5, 1000);
    }

    [Fact]
    public void What_a_goal_asks_for_comes_by_twice_in_half_a_minute_although_rocks_are_everywhere()
    {
        PlaceRun.SetUp();
        var mission = AssetStore.LoadAll<Mission>("Missions/Main_FrostPeaks").Single();
        // The goal's modifiers are put into the scene before the place is loaded, so that they are
        // there when its course is laid.
        foreach (var more in mission.challenges.Single(goal => goal.Name == "Challenge_FrostPeaksBall").modifiers) more.Object.Copy();
        RandomUtils.InitialSeed = 4711;
        Location.Load(mission.locationName);
        Frames(12);
        PlaceRun.Start();
        Threat.Instance!.Object.SetActive(false);
        // Keyed by position, so a cornice that stays in sight for many frames counts once, and two
        // at different places count twice.
        var seen = new HashSet<float>();
        while (Player.Instance!.Object.Position.X < 1200)
        {
            Player.Instance.InvulnerabilityTimer = 1;
            Frames(1);
            foreach (var thing in SpawnManager.GetInstance(SpawnLayer.Game)!.Object.Children[0].Children)
                if (thing is { IsActive: true, Name: "cornice" }) seen.Add(thing.Position.X);
        }
        Assert.True(seen.Count >= 2, $"{seen.Count}");
    }

    [Theory]
    [InlineData("coins_low", true, true)]
    [InlineData("coins_low", false, false)]
    [InlineData("coins_high", true, true)]
    [InlineData("coins_hoop", false, true)]
    public void A_good_jump_takes_the_whole_row_and_only_that_lights_the_flames(string name, bool jumps, bool isWhole)
    {
        // A plain slope comes first, and the start is nearly level.
        RandomUtils.InitialSeed = 3;
        BeginRide();
        while (Player.Instance!.Object.Position.X < 80) Frames(1);
        // Taken adds up what the coins are worth. Where the row is not to be whole, the expected
        // number is taken itself, held between 1 and ChainCount - 1: of 10, a catch of 4 passes,
        // while 0 is compared with 1, and 10 with 9.
        var (taken, whole) = (0, 0);
        Collectable_Coin.Collected += coin => taken += coin.count;
        CollectableChain.ChainCollected += (_, _, _) => whole++;
        var chain = AssetStore.Load<CollectableChain>("Chains/" + name)!;
        var nodes = new CollectableManager.PositionNode[chain.NodeCount];
        // Lays the row 15 ahead of the rider, so that he reaches it after it has been spawned.
        var start = Player.Instance!.Object.Position.X + 15;
        for (var i = 0; i < nodes.Length; i++)
        {
            // Nodes stand 0.9 of the chain's radius apart along X: with a radius of 2 and a start
            // at 95, they are at 95, 96.8 and 98.6. Each takes its height from the ground there
            // and hovers 1 above it.
            var (x, height, normal) = (start + i * chain.radius * 0.9f, 0f, Vector2.UnitY);
            PhysicsManager.Instance!.GetGroundHeightAndNormal(x, ref height, ref normal);
            nodes[i] = new() { position = new Vector3(x, height + 1, 0), normal = new Vector3(normal, 0) };
        }
        CollectableManager.Instance!.ManualSpawnChain(chain, nodes);
        // A line names the node at which to jump. For other chains, the wait ends at the first
        // node.
        var takeOff = chain is CollectableChain_Line line ? nodes[line.takeOff].position.X : start;
        while (Player.Instance!.Object.Position.X < takeOff) Frames(1);
        // Without a jump the input stays 0, but the same time passes, so the cases differ in
        // nothing else.
        Player.Instance.LiftInput = jumps ? 1 : 0;
        Seconds(0.1f);
        Player.Instance.LiftInput = 0;
        Seconds(1.5f);

        // How many of a row one gets without a jump depends on the snow below it.
        Assert.Equal((isWhole ? chain.ChainCount : Math.Clamp(taken, 1, chain.ChainCount - 1), isWhole ? 1 : 0), (taken, whole));
        Assert.Equal(isWhole ? FlamePowerup.Level.Yellow : FlamePowerup.Level.None, Player.Instance!.IgnitionLevel);
    }

    [Theory]
    [InlineData(1)]
    [InlineData(2)]
    [InlineData(4)]
    [InlineData(7)]
    public void However_quick_the_second_click_it_is_one_jump(int frames)
    {
        BeginRide();
        var jumps = 0;
        Actor.ActorJumped += actor => jumps += actor == Player.Instance!.Actor ? 1 : 0;
        for (var i = 0; i < 4; i++)
        {
            // Goes 1, 0, 1, 0: press, let go, press, let go.
            Player.Instance!.LiftInput = 1 - i % 2;
            // With one frame, both clicks fall between frames: the input is back at 0 before the
            // next frame runs. The first click must still count as a jump.
            if (frames > 1 || i == 1) Frames(frames);
        }
        // Leaves time for a late second jump to show up.
        Frames(6);
        Assert.Equal(1, jumps);
    }

    [Fact]
    public void What_one_passes_stands_on_the_hillside_not_on_the_jumps_before_it()
    {
        PlaceRun.SetUp();
        Frames(12);
        var mast = AssetStore.Load<SceneObject>("location_frost_peaks/lift")!;
        foreach (var piece in Terrain.Instance!.Chunks)
            foreach (var share in new[] { 0.2f, 0.5f, 0.8f })
            {
                var x = piece.position.X + share * piece.variant.length;
                PhysicsManager.Instance!.GetGroundHeight(x, out var track);
                // Spawned at the height of the track, jumps included; the height read back shows
                // where it has been put instead.
                var foot = Pool.Spawn(mast, new Vector3(x, track, 0), Quaternion.Identity)!.Position.Y;
                // The hillside is the straight line from a piece's start to its end: a piece that
                // begins at -20 and drops by 10 expects -25 in the middle.
                Assert.Equal(piece.position.Y + share * piece.variant.heightDelta, foot, 0.1f);
            }
    }

    [Fact]
    public void Each_place_brings_its_own_light()
    {
        BeginRide();
        // Black cannot be mistaken for the place's own light, so the load itself has to bring the
        // colours back.
        Lighting.World.skyTop = Lighting.World.sunColour = Colour.Black;
        Location.Load("location_frost_peaks");
        var dawn = AssetStore.Load<Lighting>("Light/frost_peaks")!;
        Assert.Equal((dawn.skyTop, dawn.sunColour), (Lighting.World.skyTop, Lighting.World.sunColour));
        // Had the asset been black, the comparison before would hold without any load.
        Assert.NotEqual(Colour.Black, dawn.skyTop);

        // In the distance, the place fades into haze.
        Frames(2);
        Assert.InRange(Lighting.World.fogEnd, 100, 3000);
    }

    [Fact]
    public void A_place_that_does_not_exist_changes_nothing()
    {
        BeginRide();
        var (location, start) = (Location.Instance, Player.Instance!.Object.Position.X);
        Location.Load("location_nowhere");
        Seconds(1);
        Assert.Same(location, Location.Instance);
        Assert.True(Player.Instance!.Object.Position.X > start + 10);
    }

    [Fact]
    public void The_slope_reaches_both_edges_while_the_window_is_pulled_wide_and_back()
    {
        BeginRide();
        // The width jumps in one step, up to 1600 at once, and the edges are checked after each of
        // the 240 frames that follow, so a gap of a single frame fails.
        foreach (var width in new[] { 960, 1680, 960, 2560, 960, 1680 })
        {
            Platform.Width = width;
            for (var i = 0; i < 240; i++)
            {
                Frames(1);
                var eye = MainCamera.Instance!.Camera!;
                foreach (var side in new[] { 0, 1 })
                {
                    // The depth is the camera's distance from the plane at Z 0, where the slope
                    // lies: a camera at -30 asks for 30. Side 0 and side 1 are the two edges of
                    // the view.
                    var edge = eye.ViewportToWorld(new Vector3(side, 0.5f, -eye.Object.Position.Z)).X;
                    Assert.True(Terrain.Instance!.IsPositionInBounds(edge),
                        $"{width} wide, frame {i}, side {side}: {edge}, slope from {Terrain.Instance.Chunks[0].bounds.Min.X}");
                }
            }
        }
    }

    static void BeginRide()
    {
        PlaceRun.SetUp();
        Frames(12);
        PlaceRun.Start();
        Threat.Instance!.Object.SetActive(false);
        Seconds(0.8f);
        // Coins already laid out would mix with those that a test spawns and counts.
        CollectableManager.Instance!.ClearCurrentSpawns();
    }
}
