/*
 * Checks with moving bodies that the pieces of the slope fit together, and that what stands on
 * them acts as it should. Pieces picks the variants of the place, and Lay puts them end to end and
 * returns the joints. The tests of joints step two frames at a time and compare the speed before
 * and after a joint is passed. Others throw a rider at a prop or spawn a single piece from the
 * pool and look at what appears. Wherever a rider is spawned, Layers.SetUp and the PhysicsManager
 * come before him.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class SlopeTests : RideTest
{
    /// <summary>
    /// Relies on GetAllChunks giving the start and its way out first, as it drops the first two
    /// whatever they are.
    /// </summary>
    static List<TerrainChunkVariant> Pieces()
    {
        var set = AssetStore.Load<Location>("Common/Locations/location_frost_peaks")!.spawnSettings.initialChunkSet!;

        // The start and the way out of it have only each other as neighbours.
        return set.GetAllChunks().Skip(2).SelectMany(chunk => chunk.variants).ToList();
    }

    /// <summary>One after the other; tells where each begins, and where the last one ends.</summary>
    static List<float> Lay(List<TerrainChunkVariant> pieces)
    {
        var position = Vector3.Zero;
        // Holds one entry more than there are pieces: lengths of 40, 60 and 50 give 0, 40, 100,
        // 150.
        var joints = new List<float> { 0 };
        foreach (var piece in pieces)
        {
            piece.mesh!.Copy(position, Quaternion.Identity);
            position += new Vector3(piece.length, piece.heightDelta, 0);
            joints.Add(position.X);
        }
        return joints;
    }

    [Fact]
    public void The_rider_never_feels_where_two_pieces_join()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        // The fixed seed gives the same order of pieces in each run.
        var (pieces, chance) = (Pieces(), new Random(5));
        // 201 pieces have 200 joints between them. The loop below stops before the last entry,
        // which is the end of the slope.
        var joints = Lay([.. Enumerable.Range(0, 201).Select(_ => pieces[chance.Next(pieces.Count)])]);
        var rider = AssetStore.Load<Player>("Players/skier")!;
        // A fall away from a joint is allowed. The tumble has to know which rider gets up again,
        // so that the ride can go on.
        AssetStore.Load<Player_Tumble>("Players/skier_tumble")!.getUpSettings.playerPrefab = rider;
        Spawn(rider, 5, 2);
        var (joint, onSnow) = (1, 0);
        while (joint < joints.Count - 1)
        {
            var before = Player.Instance!.Actor!;
            // Taken out before the frames run, since the actor's own values change with them.
            var (velocity, wasOnGround) = (before.Velocity, before.OnGround);
            Frames(2);
            if (Player.Instance.Object.Position.X < joints[joint]) continue;
            joint++;
            // In the air he cannot feel a joint, and a landing would change his speed by itself.
            if (!wasOnGround) continue;
            onSnow++;
            Assert.Same(before, Player.Instance.Actor);
            Assert.True((before.Velocity - velocity).Length() < 6, $"joint {joint}: {velocity} {before.Velocity}");
        }
        // Too few joints met on the snow would mean that hardly anything was checked.
        Assert.InRange(onSnow, 150, 200);
    }

    [Fact]
    public void Even_a_slow_rider_gets_over_every_piece_of_the_slope_in_any_order()
    {
        var pieces = Pieces();
        // A, B, C becomes A, B, C, C, B, A, so neighbours meet in both directions. ToList takes
        // the reversed copy before the list grows.
        pieces.AddRange(pieces.AsEnumerable().Reverse().ToList());
        var joints = Lay(pieces);

        var ball = new SceneObject("ball") { Position = new Vector3(1, 2, 0) };
        ball.Add<CircleCollider>().radius = 0.75f;
        var body = ball.Add<Body>();
        body.drag = 0.4f;
        body.Velocity = new Vector2(10, 0);
        var joint = 1;
        // Ends 1 before the last joint, so that the ball does not roll off the slope.
        while (body.Position.X < joints[^1] - 1)
        {
            var before = body.Velocity;
            Frames(2);
            Assert.True(body.Velocity.X > 3, $"stuck at {body.Position}");
            if (body.Position.X < joints[joint]) continue;
            Assert.True((body.Velocity - before).Length() < 3, $"piece {joint} begins with a bump: {before} {body.Velocity}");
            joint++;
        }
    }

    [Theory]
    [InlineData("skier", "Course/rope", 18, -12, 17, "STUNT_WIRE")]
    [InlineData("skier", "Props/hut", 7, -14, 22, "STUNT_SLIDE_ROOF")]
    [InlineData("skier", "Props/rock", 0, -50, -9, "Player_Tumble")]
    [InlineData("skier", "Props/rock", 0, -6, 1, "stone")]
    [InlineData("yeti", "Props/rock", 0, -6, 1, "STUNT_SMASH_ROCK")]
    public void A_rider_slides_over_what_he_lands_on_and_stumbles_over_what_he_runs_into(string rider, string prop, float x, float fromX, float upSpeed,
        string outcome)
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        TestMission.Begin();
        var outcomes = new List<string>();
        AssetStore.Load<SceneObject>("Managers/StuntManager")!.Copy().Get<StuntManager>()!.PointsAdded += (_, _, description, _) => outcomes.Add(description);
        // Listens before the rider is spawned, because the last check skips the first entry. A
        // stumble brings a new body and so adds "Player_Tumble".
        PlayerManager.PlayerAdded += (body, _) => outcomes.Add(body.GetType().Name);
        Ground(x => -0.3f * x).Object.Layer = Layers.Terrain;
        AssetStore.Load<SceneObject>(prop)!.Copy(new Vector3(x, -0.3f * x, 0), Quaternion.Identity);
        // The ground is at -0.3 times X, and he starts 1 above it: from -12, that is 3.6 + 1 =
        // 4.6.
        Spawn(AssetStore.Load<Player>("Players/" + rider)!, fromX, 1 - 0.3f * fromX).Actor!.Velocity = new Vector2(30, upSpeed);
        for (var i = 0; i < 150; i++)
        {
            Frames(1);
            // Added in each frame of contact; Distinct makes one of them at the end.
            if (Player.Instance!.Actor!.LastGroundContactMaterial == Surfaces.Stone) outcomes.Add("stone");
        }

        // The first is the body that he begins with.
        Assert.Equal([outcome], outcomes.Distinct().Skip(1));
    }

    [Fact]
    public void Railings_carry_candles_and_pumpkins()
    {
        var pieces = AssetStore.Load<Location>("Common/Locations/location_beast_mountain")!.spawnSettings.initialChunkSet!.GetAllChunks()
            .SelectMany(chunk => chunk.variants);
        // First throws if no piece has such a spawner. Two active copies of each light are the
        // least that passes.
        Pool.Spawn(pieces.First(piece => piece.mesh!.GetBelow<SplineObjectSpawner>() is not null).mesh!);
        foreach (var light in new[] { "vigil_candle", "vigil_pumpkin" })
            Assert.Contains(Pool.Tables, table => table.Prefab!.Name == light && table.ActiveCount > 1);
    }

    [Fact]
    public void On_the_piece_laid_by_hand_a_plain_flight_takes_all_coins()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        Make<SpawnManager>();
        TestMission.Begin();
        var piece = Pieces().Single(piece => piece.mesh!.GetBelow<TrajectorySpawner>() is not null);
        AssetStore.Load<SceneObject>("Managers/CollectableManager")!.Copy();
        // Coins adds up worth and not pieces: seven at one and the last at three make 10.
        var (coins, whole) = (0, 0);
        Collectable_Coin.Collected += coin => coins += coin.count;
        CollectableChain.ChainCollected += (_, _, _) => whole++;
        Pool.Spawn(piece.mesh!);
        Frames(2);
        var things = SpawnManager.GetInstance(SpawnLayer.Game)!.Object.Children[0].Children.Select(thing => thing.Name).ToList();
        Assert.InRange(things.Count(name => name == "snowman"), 5, 6);

        // Five stand in a row. What comes before them is chosen at random, and may be a snowman, too.
        Assert.Equal(6, things.Count);
        Assert.Single(Pool.Tables, table => table.Prefab!.Name == "rail" && table.ActiveCount == 1);

        // Coins turn until somebody takes them.
        var coin = All<Collectable_Coin>(includeInactive: false)[0].Object[0];
        var turn = coin.LocalRotation;
        Frames(2);
        Assert.NotEqual(turn, coin.LocalRotation);

        // Thrown along the slope without any input, so the flight depends on this speed alone.
        Spawn(AssetStore.Load<Player>("Players/skier")!, 4, 0).Actor!.Velocity = new Vector2(34, -14);
        Seconds(4.5f);

        // The last of the eight is worth three.
        Assert.Equal((10, 1), (coins, whole));
    }
}
