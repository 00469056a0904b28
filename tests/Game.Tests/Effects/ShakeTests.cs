/*
 * Swings the window from side to side under a ShakeEmitter and checks that a wide swing starts the
 * particles, a narrow one does not, and rest ends them, at two frame rates alike.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ShakeTests : GameTest
{
    [Theory]
    [InlineData(60), InlineData(144)]
    public void Flakes_fly_when_the_window_is_thrown_about_and_not_when_it_is_moved_with_care(int rate)
    {
        var globe = new SceneObject("globe");
        globe.SetActive(false);
        var flakes = globe.Add<ParticleSystem>();
        globe.Add<ShakeEmitter>().emitStopDelay = 0.5f;
        globe.SetActive(true);
        Move(20, rate);
        Assert.False(flakes.Emission);
        Move(120, rate);
        Assert.True(flakes.Emission);
        Seconds(1);
        Assert.False(flakes.Emission);
    }

    /// <summary>So many pixels to either side, four times in a second.</summary>
    void Move(float pixels, int rate)
    {
        for (var i = 0; i < rate; i++)
        {
            // The index divided by the rate covers one second at either rate. The peak speed is
            // pixels times 8π, about 500 a second for 20 and 3000 for 120.
            Platform.Devices.windowPlace.X = pixels * MathF.Sin(4 * MathF.Tau * i / rate);
            Runtime.Frame(1.0 / rate);
        }
    }
}
