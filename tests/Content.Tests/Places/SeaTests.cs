/*
 * Tests the ride on the sea, both the wave that catches an idle rider and the channels between the
 * floes. RideUntilCaught runs the ride until the player has become a Player_Dead. Cross waits for
 * a channel, sets the rider's speed once just before the lip, and reports his lowest point and the
 * time he took. The tests differ mainly in the pace they hand to it.
 */
namespace Vornhale.Content.Tests;

/// <summary>Rides on the floes, with the great wave behind.</summary>
public sealed class SeaTests : GameTest
{
    static float RideUntilCaught(Action perFrame)
    {
        OpenRide("tsunami");
        var frames = 0;
        // Ends after 120 seconds at the latest. A rider who is not caught by then returns 120,
        // which the caller's range rejects.
        for (; frames < 120 * 60 && Player.Instance is not Player_Dead; frames++)
        {
            perFrame();
            Frames(1);
        }
        return frames / 60f;
    }

    [Fact]
    public void Whoever_does_nothing_is_soon_caught_and_rides_in_the_crest()
    {
        var seconds = RideUntilCaught(() => { });
        Assert.InRange(seconds, 10, 50);
        Seconds(1.5f);
        var (rider, wave) = (Player.Instance!.Object.Position, Tsunami.Instance!);
        Assert.InRange(rider.X - wave.Object.Position.X, -16, -4);
        var crest = wave.CurrentHeight + wave.CurrentHeightOffset;
        Assert.InRange(rider.Y, crest, crest + 2);
    }

    /// <summary>Reaches the lip of a channel with a pace of his own.</summary>
    static (float Lowest, float Seconds) Cross(float pace)
    {
        const float lip = 48;
        AssetStore.Load<SceneObject>("Scenes/Ride/ice_lump")!.Copy();
        var (begin, lowest, frames) = (0f, 99f, 0);
        while (frames < 60 * 60)
        {
            Frames(1);
            // Rider and terrain may not exist yet in the first frames.
            if (Player.Instance is not { } rider || Terrain.Instance is not { } terrain) continue;
            var x = rider.Object.Position.X;
            // Zero means that no channel has been met. After that, begin keeps the x at which he
            // was first seen in one.
            if (begin == 0 && terrain.GetChunkCategory(x) == "channel") begin = x;
            // Measuring starts 6 units before the lip, at begin + 42, and ends 40 behind it, at
            // begin + 88.
            if (begin == 0 || x < begin + lip - 6) continue;
            // Runs once, as frames is 0 only the first time. The speed is scaled and its direction
            // kept: 17 becomes 34 by doubling.
            if (frames++ == 0) rider.Object.Get<Body>()!.Velocity *= pace / rider.Object.Get<Body>()!.Velocity.Length();
            lowest = MathF.Min(lowest, rider.Object.Position.Y);
            if (x > begin + lip + 40) break;
        }
        return (lowest, frames / 60f);
    }

    [Fact]
    public void Whoever_is_quick_is_thrown_across_a_channel()
    {
        var (lowest, _) = Cross(34);
        Assert.InRange(lowest, 0.7f, 9);
    }

    [Fact]
    public void Whoever_is_slow_gets_wet_and_comes_out_again()
    {
        var deepest = 0f;
        var goal = new SceneObject("dive").Add<Challenge_Depth>();
        // Has to listen before the crossing starts, or the dive would be missed.
        Water.Submerged += (_, depth) => deepest = MathF.Max(deepest, depth);
        var (lowest, seconds) = Cross(9);
        Assert.InRange(lowest, -3, 0);
        Assert.InRange(seconds, 1.5f, 6);

        // Deep enough for whoever is asked to dive.
        Assert.InRange(deepest, 2, 4);

        // The list tells how deep he is, and he is out of it.
        Assert.Equal((0, deepest / goal.depthRequirements.depth), (goal.CompletionRatio, goal.BestCompletionRatio));
    }
}
