/*
 * Rides until the world has been shifted back by 10000 metres in all, or 24000 frames have passed,
 * and checks that neither rider nor camera jumps on the way.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class LongRunTests : GameTest
{
    [Fact]
    public void The_ride_goes_on_smoothly_when_the_world_is_shifted_back()
    {
        AssetStore.Register(System.Reflection.Assembly.Load("Vornhale.Content"));
        FrostRun.SetUp();
        Frames(12);
        FrostRun.Start();
        var last = Player.Instance!.Object.Position;
        var eye = MainCamera.Instance!.Object.Position;
        for (var i = 0; i < 60 * 400 && Location.Instance!.AccumulatedOriginOffset.X > -10000; i++)
        {
            var before = Location.Instance.AccumulatedOriginOffset;
            Frames(1);
            // A shift moves everything at once, so it is taken off before the step is measured.
            // Going from 1000 to 1 with a shift of -1000 is a step of 1.
            var shift = new Vector3(Location.Instance.AccumulatedOriginOffset - before, 0);
            var position = Player.Instance!.Object.Position;
            Assert.InRange((position - last - shift).Length(), 0, 3);
            var view = MainCamera.Instance.Object.Position;
            if (shift != Vector3.Zero) Assert.InRange((view - eye - shift).Length(), 0, 3);
            (last, eye) = (position, view);
        }
        Assert.True(Location.Instance!.AccumulatedOriginOffset.X <= -10000);
        Seconds(5);
        Assert.True(Player.Instance!.Object.Position.X > 50);
        Assert.True(Player.Instance.Actor!.HeightAboveGround < 80);
    }
}
