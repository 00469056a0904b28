namespace Vornhale.Content.Tests;

public sealed class MountTests : GameTest
{
    [Fact]
    public void Whoever_has_no_passengers_left_sees_for_how_long_the_bear_still_waits()
    {
        OpenRide("polar_bear");
        for (var i = 0; i < 600 && Player.Instance is not { Category: "polar_bear" }; i++) Frames(1);
        Seconds(1);
        var clock = GUIPiece.Get<GUIPiece_GameBooster>()!;
        Assert.False(clock.IsShowing);
        foreach (var seat in Player.Instance!.attachmentSettings.seats) seat.nodes[0].Detach();
        Seconds(1);
        Assert.True(clock.IsShowing);
        Assert.Equal("icon polar_bear", clock.iconSprite!.spriteName);
    }
}
