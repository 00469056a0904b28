/*
 * Drops the rider onto the flying saucer in its own ride and checks that he comes off ahead of it,
 * still as a skier.
 */
using System.Numerics;

namespace Vornhale.Content.Tests;

public sealed class SaucerTests : GameTest
{
    [Fact]
    public void Whoever_lands_on_the_dome_is_thrown_ahead_and_not_hurt()
    {
        AssetStore.Load<SceneObject>("Scenes/Ride/spaceship")!.Copy();

        // Past the cabin, into which it would throw him.
        for (var i = 0; i < 1800 && Spaceship.Instance is not { SaucerPosition.X: > 120 }; i++) Frames(1);
        var ship = Spaceship.Instance!;
        // He gets the ship's own speed along with the fall, or it would fly away from under him
        // before he came down.
        var body = Player.Instance!.Object.Get<Body>()!;
        (body.Position, body.Velocity) = (new Vector2(ship.SaucerPosition.X - 1, ship.SaucerPosition.Y + 9), new Vector2(ship.CurrentSpeed, -25));
        Seconds(1.2f);
        Assert.IsType<Player_Skier>(Player.Instance);
        Assert.InRange(Player.Instance.Object.Position.X - ship.SaucerPosition.X, 5, 60);
    }
}
