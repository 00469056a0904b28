using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class RailwayTests : RideTest
{
    /// <summary>Where each track of the long line ends.</summary>
    static readonly float[] s_gaps = [104, 196, 330, 432, 566];

    [Fact]
    public void A_cart_that_jumps_each_gap_rides_the_whole_line()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        Physics.Gravity = new Vector2(0, -60);
        var line = AssetStore.Load<TerrainChunkSet>("Courses/storm_valley")!.nextChunkSets.SelectMany(set => set.GetAllChunks()).Concat(AssetStore.Load<TerrainChunkSet>("Courses/storm_valley")!.GetAllChunks())
            .First(piece => piece.Name == "railway").variants[0].mesh!.Copy(Vector3.Zero, Quaternion.Identity);
        var start = line.GetAllBelow<EdgeCollider>().Where(edge => edge.Object.Layer == Layers.Platform_PlayerRail).Min(edge => edge.Object.Position.X);
        Assert.Equal(10, start);
        Spawn(AssetStore.Load<Player>("Players/minecart")!, 22, -3.5f).Actor!.Velocity = new(50, -21);
        var farthest = 0f;
        for (var frame = 0; frame < 1800 && Player.Instance!.Category == "minecart"; frame++)
        {
            var x = farthest = Player.Instance.Object.Position.X;
            Player.Instance.LiftInput = Array.Exists(s_gaps, gap => x > gap - 7 && x < gap) ? 1 : 0;
            Frames(1);
            if (x > 712) break;
        }
        Assert.InRange(farthest, 690, 720);
    }
}
