using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ShakeTests : GameTest
{
    [Fact]
    public void Flakes_fly_when_the_window_is_thrown_about_and_not_when_it_is_moved_with_care()
    {
        var globe = new SceneObject("globe");
        globe.SetActive(false);
        var flakes = globe.Add<ParticleSystem>();
        globe.Add<ShakeEmitter>().emitStopDelay = 0.5f;
        globe.SetActive(true);
        Move(4);
        Assert.False(flakes.Emission);
        Move(60);
        Assert.True(flakes.Emission);
        Seconds(1);
        Assert.False(flakes.Emission);
    }

    /// <summary>There and back, so many pixels a frame.</summary>
    void Move(float pixels)
    {
        for (var i = 0; i < 12; i++)
        {
            Platform.Devices.windowPlace += new Vector2(i / 3 % 2 == 0 ? pixels : -pixels, 0);
            Frames(1);
        }
    }
}
