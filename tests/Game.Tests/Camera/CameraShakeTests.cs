/*
 * Shakes the camera at several frame rates and checks that the furthest swing is nearly the same,
 * so that the effect does not depend on the speed of the machine.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class CameraShakeTests : GameTest
{
    [Theory]
    [InlineData(15), InlineData(60), InlineData(144)]
    public void The_view_shakes_as_far_at_every_rate(int rate)
    {
        var eye = new SceneObject("eye");
        eye.Add<Camera>();
        var view = eye.Add<MainCamera>();
        Frames(2);
        var still = eye.Position;
        view.Shake(1000, 2);
        var furthest = 0f;
        for (var i = 0; i < 300; i++)
        {
            Runtime.Frame(1.0 / rate);
            furthest = Math.Max(furthest, Vector3.Abs(eye.Position - still).X);
        }
        // 300 frames last 20 seconds at 15 per second but only about 2 at 144, and even then the
        // swing must come close to 2.
        Assert.InRange(furthest, 1.8f, 2);
    }
}
