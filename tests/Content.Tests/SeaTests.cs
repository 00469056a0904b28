/*
 * Lets a rider go on the floes while a callback acts for him in each frame, and measures how long
 * the wave takes to catch him. The content assembly is registered first, because the scene is
 * loaded from the asset store.
 */
using System.Reflection;

namespace Vornhale.Content.Tests;

/// <summary>Rides on the floes, with the great wave behind.</summary>
public sealed class SeaTests : GameTest
{
    public SeaTests() => AssetStore.Register(Assembly.Load("Vornhale.Content"));

    static float RideUntilCaught(Action perFrame)
    {
        AssetStore.Load<SceneObject>("Scenes/Ride/tsunami")!.Copy();
        for (var i = 0; i < 600 && GUIScreenManager.CurrentScreen is not GUIScreen_Game { IsTransitioning: false }; i++) Frames(1);
        var frames = 0;
        // Gives up after two minutes. A rider who is never caught returns 7200 / 60 = 120 s, far
        // outside the 18 to 50 that the test allows.
        for (; frames < 120 * 60 && Player.Instance is not Player_Dead; frames++)
        {
            perFrame();
            Frames(1);
        }
        return frames / 60f;
    }

    [Fact]
    public void Whoever_does_nothing_is_caught_after_about_half_a_minute_and_rides_in_the_crest()
    {
        var seconds = RideUntilCaught(() => { });
        Assert.InRange(seconds, 18, 50);
        Seconds(1.5f);
        var (rider, wave) = (Player.Instance!.Object.Position, Tsunami.Instance!);
        // A second and a half later he must still be close to the wave and no lower than its
        // crest.
        Assert.InRange(rider.X - wave.Object.Position.X, -8, 4);
        Assert.InRange(rider.Y, wave.CurrentHeight, wave.CurrentHeight + 10);
    }
}
