/*
 * Puts a place's own snowball trap 40 units ahead of the rider and lets him run into it. What
 * proves the catch is that Player.Instance becomes a Player_Snowball, with the top speed expected
 * for that place. Hunter and game spawns are switched off first, so that they do not interfere.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class BallTrapTests : GameTest
{
    [Theory]
    [InlineData("FrostPeaks", 56)]
    [InlineData("FossilValley", 56)]
    [InlineData("StormCanyon", 56)]
    [InlineData("BeastMountain", 56)]
    [InlineData("NorthPole", 46)]
    [InlineData("Moon", 62)]
    public void Each_mountain_rolls_somebody_up_and_whose_ball_it_was_stays_behind(string place, float speed)
    {
        OpenRide("Main_" + place);
        Threat.Instance!.Object.SetActive(false);
        SpawnManager.GetInstance(SpawnLayer.Game)!.Object.SetActive(false);
        var rider = Player.Instance!;
        var x = rider.Object.Position.X + 40;
        Assert.True(PhysicsManager.Instance!.GetGroundHeight(x, out var ground));
        // Single throws if a place has no such rule or more than one, so the trap is certain to be
        // that of the place.
        var rule = Location.Instance!.spawnSettings.spawnParams.Single(rule => rule.prefabs[0].Get<SnowballTrigger>() is not null);
        var trap = Pool.Spawn(rule.prefabs[0], new(x, ground, 0), Quaternion.Identity)!.Get<SnowballTrigger>()!;
        Frames(2);
        Assert.False(trap.replacementObject!.IsActive);

        for (var i = 0; i < 240 && Player.Instance is not Player_Snowball; i++) Frames(1);
        var ball = Assert.IsType<Player_Snowball>(Player.Instance);
        Assert.Equal(speed, (float)ball.Actor!.basePhysics.maxSpeed);
        // Of the trap's children the replacement alone may still be switched on, which was off
        // before the catch.
        Assert.Equal([trap.replacementObject], trap.Object.Children.Where(child => child.ActiveSelf));
    }
}
