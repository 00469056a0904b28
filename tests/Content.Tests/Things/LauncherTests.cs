/*
 * Checks that a rider at a given speed still gets caught by the rocket of a place's launcher,
 * which shows in the name of the current player. The ride is real, but hunter and NPC spawns are
 * off.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class LauncherTests : GameTest
{
    /// <summary>As fast as careful riders are there.</summary>
    [Theory]
    [InlineData("FrostPeaks", 58)]
    [InlineData("Moon", 85)]
    public void The_rocket_reaches_whoever_is_quick_before_its_cannon_is_cleared_away(string place, float speed)
    {
        OpenRide("Main_" + place);
        Threat.Instance!.Object.SetActive(false);
        SpawnManager.GetInstance(SpawnLayer.NPCs)!.Object.SetActive(false);
        var rule = Location.Instance!.spawnSettings.spawnParams.Single(rule => rule.category == "launcher");
        Pool.Spawn(rule.prefabs[0], Player.Instance!.Object.Position + new Vector3(60, -20, 0), Quaternion.Identity);
        for (var i = 0; i < 400 && Player.Instance.Name != "rocket"; i++)
        {
            // Speed and protection are set again before each frame, so that neither slope nor
            // obstacles slow him and the timer does not run out; his vertical speed stays his own.
            var rider = Player.Instance.Actor!;
            (rider.Velocity, Player.Instance.InvulnerabilityTimer) = (rider.Velocity with { X = speed }, 1);
            Frames(1);
        }
        Assert.Equal("rocket", Player.Instance.Name);
    }
}
