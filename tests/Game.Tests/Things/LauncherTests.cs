/*
 * Tests the launcher whose rocket chases a player who has passed it and turns him into a mounted
 * one, or fizzles if he is caught first. The constructor builds the launcher template, spawns it
 * at the origin and lays flat ground. Each test spawns a skier, moves him with PutAhead and lets
 * time run, then looks at the kind of the current player or at the rocket itself.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class LauncherTests : RideTest
{
    readonly SceneObject m_launcher;
    readonly Player_Mounted m_ride;

    public LauncherTests()
    {
        Layers.SetUp();
        Make<PhysicsManager>();
        m_ride = Template<Player_Mounted, Actor_Skier>("rocket");
        m_ride.autoDismountSettings.delay = 5;
        var template = SceneObject.NewTemplate("launcher");
        var trigger = template.Add<MountainLauncherTrigger>();
        // The rocket hangs below the barrel and the barrel below the launcher, which is why the
        // tests reach it as m_launcher[0][0].
        trigger.pivot = new SceneObject("barrel", template);
        trigger.projectile = new SceneObject("rocket", trigger.pivot);
        trigger.fizzleEffectPrefab = SceneObject.NewTemplate("fizzle");
        trigger.playerPrefab = m_ride;
        m_launcher = Pool.Spawn(template)!;
        Ground(_ => 0);
    }

    static void PutAhead(float x, float speed)
    {
        // Needs a spawned player, since both lines go through Player.Instance.
        Player.Instance!.Actor!.Velocity = new Vector2(speed, 0);
        Player.Instance.Object.Position = new Vector3(x, 1, 0);
    }

    [Fact]
    public void The_rocket_fetches_whoever_has_passed_and_burns_for_what_the_chase_has_left()
    {
        Spawn(Skier(), -30);
        Seconds(1);
        Assert.IsType<Player_Skier>(Player.Instance);
        PutAhead(40, 30);
        Seconds(0.7f);
        Assert.IsType<Player_Skier>(Player.Instance);
        Seconds(1.5f);
        var ride = Assert.IsType<Player_Mounted>(Player.Instance);
        // A ratio below 1 on a fresh ride shows that the chase has used up part of its time. The
        // delay of 5 must survive that, because a later ride reads it again.
        Assert.InRange(ride.TimeToLiveRatio, 0.6f, 0.99f);

        // The next ride on the same body has its own time.
        Assert.Equal(5, ride.autoDismountSettings.delay);
        // A negative limit must not leave a spent ride: the ratio comes out near 1, not at or
        // below zero.
        ride.LimitRide(-3);
        Assert.InRange(ride.TimeToLiveRatio, 0.9f, 1);
    }

    [Fact]
    public void It_fizzles_when_he_is_caught_first()
    {
        Spawn(Skier(), 60);
        Seconds(0.5f);
        PutAhead(400, 0);
        Seconds(0.5f);
        // The swap comes half a second after he was put far ahead, while the rocket is still under
        // way, so it has nobody left to mount.
        Become(Template<Player_Dead, Actor_Skier>("caught"));
        Seconds(3);
        Assert.IsType<Player_Dead>(Player.Instance);
        Assert.False(m_launcher[0][0].IsActive);
        Assert.Contains(Pool.Tables, table => table.Prefab!.Name == "fizzle" && table.ActiveCount == 1);
    }

    [Fact]
    public void What_rushes_after_him_moves_in_every_picture()
    {
        Spawn(Skier(), -30);
        Seconds(1);
        PutAhead(200, 60);
        Seconds(0.9f);
        var (rocket, hand) = (m_launcher[0][0], Make<AvalancheTendril>().Object);
        for (var frame = 0; frame < 20; frame++)
        {
            var (rocketX, handX) = (rocket.Position.X, hand.Position.X);
            Frames(1);
            // Measured after every single frame, a mover that stood still in one and caught up in
            // the next would fail with a step of 0.
            Assert.InRange(rocket.Position.X - rocketX, 2, 4);
            Assert.InRange(hand.Position.X - handX, 0.5f, 1);
        }
    }
}
