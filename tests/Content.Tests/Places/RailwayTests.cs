/*
 * Checks the rails of the mine cart: a single siding against bent ground, and the long line ridden
 * from end to end. Both tests build a bare world of layers and physics and place the pieces from
 * the assets themselves, without opening the game. The ride lays the pieces of the line end to end
 * and steers by s_gaps, whose numbers are x positions counted from the start of the first piece.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class RailwayTests : RideTest
{
    /// <summary>Where each track of the long line ends.</summary>
    static readonly float[] s_gaps = [104, 204, 340, 444, 578];

    [Theory]
    [InlineData(0.0022f)]
    [InlineData(-0.0022f)]
    public void A_siding_lies_above_the_sand_in_hollows_and_on_hills(float bend)
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        // A positive bend makes a hollow, a negative one a hill: at x = 60 it shifts the ground by
        // 7.92 up or down.
        float Height(float x) => -0.3f * x + bend * x * x;
        Ground(Height, from: -60, to: 60).Object.Layer = Layers.Terrain;
        var rail = Pool.Spawn(AssetStore.Load<SceneObject>("Course/track")!, Vector3.Zero, Rotations.AboutZ(-17))!;
        foreach (var point in rail.Get<EdgeCollider>()!.points)
        {
            // The points are local to the rail, so they are turned and moved into the world before
            // they are compared with the sand.
            var place = rail.Position + Vector3.Transform(new(point, 0), rail.Rotation);
            Assert.InRange(place.Y - Height(place.X), 0.4f, 3);
        }
    }

    [Fact]
    public void A_cart_that_jumps_each_gap_rides_the_whole_line()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        Physics.Gravity = new Vector2(0, -60);
        var course = AssetStore.Load<TerrainChunkSet>("Courses/storm_valley")!;
        var piece = course.nextChunkSets.Append(course).SelectMany(set => set.GetAllChunks()).First(piece => piece.Name == "railway");
        var at = Vector3.Zero;
        // Follows the first successor of each piece until there is none.
        for (var next = piece; next is not null; next = next.spawnSettings.nextChunks.FirstOrDefault())
        {
            var shape = next.variants[0];
            var line = shape.mesh!.Copy(at, Quaternion.Identity);
            if (next == piece)
                Assert.Equal(10, line.GetAllBelow<EdgeCollider>().Where(edge => edge.Object.Layer == Layers.Platform_PlayerRail)
                    .Min(edge => edge.Object.Position.X));
            // The next piece begins where this one ends, in height as well as in length.
            at += new Vector3(shape.length, shape.heightDelta, 0);
        }
        Spawn(AssetStore.Load<Player>("Players/minecart")!, 22, -3.5f).Actor!.Velocity = new(50, -21);
        var farthest = 0f;
        for (var frame = 0; frame < 1800 && Player.Instance!.Category == "minecart"; frame++)
        {
            var x = farthest = Player.Instance.Object.Position.X;
            // Holds the jump only over the last 7 units before a gap, for the first one between 97
            // and 104, and lets go beyond it.
            Player.Instance.LiftInput = Array.Exists(s_gaps, gap => x > gap - 7 && x < gap) ? 1 : 0;
            Frames(1);
            if (x > 722) break;
        }
        // A cart lost on the way changes the category and ends the loop, which leaves its last
        // place short of 700.
        Assert.InRange(farthest, 700, 735);
    }
}
