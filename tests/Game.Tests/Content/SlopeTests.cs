/*
 * Checks the slope pieces and props of the real content by sending bodies over them. The first
 * test joins all the pieces into one long track and rolls a ball along it; the second launches a
 * skier at a single prop and reads the outcome from the events raised.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class SlopeTests : RideTest
{
    [Fact]
    public void Even_a_slow_rider_gets_over_every_piece_of_the_slope_in_any_order()
    {
        AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));
        var set = AssetStore.Load<Location>("Locations/location_frost_peaks")!.spawnSettings.initialChunkSet!;
        var pieces = set.chunks.Concat(set.nextChunkSets[0].chunks).SelectMany(chunk => chunk.variants).ToList();
        // The pieces follow once forwards and once backwards, so neighbours meet in both orders.
        pieces.AddRange(pieces.AsEnumerable().Reverse().ToList());
        var position = Vector3.Zero;
        var joints = new List<float>();
        foreach (var piece in pieces)
        {
            joints.Add(position.X);
            piece.mesh!.Copy(position, Quaternion.Identity);
            position += new Vector3(piece.length, piece.heightDelta, 0);
        }

        var ball = new SceneObject("ball") { Position = new Vector3(1, 2, 0) };
        ball.Add<CircleCollider>().radius = 0.75f;
        var body = ball.Add<Body>();
        body.drag = 0.4f;
        body.Velocity = new Vector2(10, 0);
        // The ball starts on piece 0, so the first joint to watch is the one where piece 1 begins.
        // A change of 3 or more within the two frames that cross a joint counts as a bump.
        var joint = 1;
        while (body.Position.X < position.X - 1)
        {
            var before = body.Velocity;
            Frames(2);
            Assert.True(body.Velocity.X > 3, $"stuck at {body.Position}");
            if (joint == joints.Count || body.Position.X < joints[joint]) continue;
            Assert.True((body.Velocity - before).Length() < 3, $"piece {joint} begins with a bump: {before} {body.Velocity}");
            joint++;
        }
    }

    [Theory]
    [InlineData("wire", -12, 17, "STUNT_WIRE")]
    [InlineData("hut", -14, 22, "STUNT_SLIDE_ROOF")]
    [InlineData("rock", -50, -9, "Player_Tumble")]
    public void A_rider_slides_over_wires_and_roofs_and_stumbles_over_rocks(string prop, float fromX, float upSpeed, string outcome)
    {
        Layers.SetUp();
        AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));
        Make<PhysicsManager>();
        TestMission.Begin();
        var outcomes = new List<string>();
        // Both listeners must be in place before the spawn, because the skier's own arrival is the
        // first outcome expected.
        AssetStore.Load<SceneObject>("Managers/StuntManager")!.Copy().Get<StuntManager>()!.PointsAdded += (_, _, description, _) => outcomes.Add(description);
        PlayerManager.PlayerAdded += (body, _) => outcomes.Add(body.GetType().Name);
        Ground(x => -0.3f * x).Object.Layer = Layers.Terrain;
        // A fall of 0.3 per metre is an angle of about 16.7 degrees, so wire and rock lie along
        // the slope while the hut stands upright. The rock's row starts at 30 across and 9 down,
        // which is parallel to the ground.
        AssetStore.Load<SceneObject>("Props/" + prop)!.Copy(Vector3.Zero, prop == "hut" ? Quaternion.Identity : Rotations.AboutZ(-16.7f));
        Spawn(AssetStore.Load<Player>("Players/skier")!, fromX, 1 - 0.3f * fromX).Actor!.Velocity = new Vector2(30, upSpeed);
        Seconds(2.5f);
        Assert.Equal(["Player_Skier", outcome], outcomes);
    }
}
