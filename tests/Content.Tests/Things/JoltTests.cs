/*
 * Spawns the same effect three times from the pool and watches whether the main camera moves. A
 * shake that worked on a fresh copy alone would pass the first round and fail in a later one.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

/// <summary>A shake switches its own object off: from the pool, the effect must bring it back.</summary>
public sealed class JoltTests : GameTest
{
    [Theory]
    [InlineData("Effects/ball_burst")]
    [InlineData("Effects/geyser_jolt")]
    public void Each_burst_shakes_the_view_and_not_only_the_first(string effect)
    {
        Layers.SetUp();
        Make<Pool>();
        var eye = new SceneObject("eye");
        eye.Add<Camera>();
        eye.Add<MainCamera>();
        Frames(2);
        for (var i = 0; i < 3; i++)
        {
            // Taken anew in each round, since the distance is measured from where the camera
            // stands before this burst.
            var still = eye.Position;
            var burst = Pool.Spawn(AssetStore.Load<SceneObject>(effect), eye.Position with { Z = 0 }, Quaternion.Identity);
            var isShaken = false;
            for (var frame = 0; frame < 40; frame++)
            {
                Frames(1);
                isShaken |= Vector3.Distance(still, eye.Position) > 0.05f;
            }
            Assert.True(isShaken, $"burst {i + 1}");
            Seconds(3);
            // The burst must have gone by now, or the next round would not test a copy that is
            // used again.
            Assert.False(burst!.IsActive);
        }
    }
}
