/*
 * Runs the drivers of actors that are not plain skiers: a flyer, a snowball, a ghost and a
 * follower. Each test builds its actor from parts or from a template, lets the simulation run for
 * a while and checks ranges, because the exact path depends on the physics. Gravity, the events
 * Grown and GhostHaunt and the flag OnContented are static, so tests set or watch them for the
 * whole program and not for one object.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class DriverTests : RideTest
{
    [Fact]
    public void A_flyer_lifts_off_the_ground_shuns_the_ceiling_and_keeps_its_nose_within_bounds()
    {
        Make<Terrain>();
        // Without gravity, and with random take-offs ruled out below, the lift depends on the
        // surfaces around the flyer. It starts at 5, midway between the ground at 0 and the later
        // ceiling at 10.
        Physics.Gravity = Vector2.Zero;
        Ground(_ => 0);
        var o = new SceneObject("eagle") { Position = new Vector3(0, 5, 0) };
        o.SetActive(false);
        o.Add<Body>();
        var ai = o.Add<AI_Flyer>();
        ai.whiskerLayerMask = LayerMask.All;
        ai.randomTakeOffChance = 0;
        var actor = o.Add<Actor>();
        o.SetActive(true);
        Seconds(0.5f);
        Assert.Equal(1, actor.LiftInput);

        // As much above as below.
        var ceiling = Ground(_ => 10, name: "ceiling");
        Seconds(0.5f);
        Assert.Equal(0, actor.LiftInput, 3);

        ceiling.Object.DestroyNow();
        // Both angles lie outside the allowed range, and a few frames must bring them back to its
        // ends, -75 and 60.
        Turn(-80);
        Assert.Equal(-75, actor.Rotation, 2);
        Turn(70);
        Assert.Equal(60, actor.Rotation, 2);

        void Turn(float degrees)
        {
            actor.Rotation = degrees;
            Frames(12);
        }
    }

    [Fact]
    public void A_snowball_grows_on_the_ground_only_and_jumps_once_a_press()
    {
        Ground(_ => 0);
        var grown = 0f;
        Actor_Snowball.Grown += (_, percent) => grown = percent;
        var template = Template<Player_Snowball, Actor_Snowball>("snowball");
        var scaleNode = new SceneObject("ball", template.Object);
        // Points at a child of the template. The spawned copy needs its own child here, which the
        // comparison of scale and radius below relies on.
        template.Object.Get<Actor_Snowball>()!.scaleNode = scaleNode;
        var player = Spawn(template, y: 0.8f);
        var ball = (Actor_Snowball)player.Actor!;
        Seconds(1);
        Assert.InRange(grown, 0.4f, 0.5f);
        Assert.Equal(ball.CurrentRadius, ball.scaleNode!.LocalScale.X);
        Assert.True(ball.Velocity.X > 5);

        player.LiftInput = 1;
        Seconds(0.25f);
        var height = player.Object.Position.Y;
        Assert.True(height > 1.2f);
        var radius = ball.CurrentRadius;
        // Let go and pressed again while the ball is in the air. The radius must not change there,
        // since it grows only by rolling.
        player.LiftInput = 0;
        player.LiftInput = 1;
        Seconds(0.1f);
        Assert.Equal(radius, ball.CurrentRadius);
        // The input stays pressed all this time, yet the ball ends up resting on the ground:
        // holding on does not start another jump.
        Seconds(5);
        Assert.Equal(ball.maxRadius, ball.CurrentRadius);
        Assert.InRange(player.Object.Position.Y, 0.7f, 0.8f);
    }

    [Fact]
    public void A_ghost_follows_haunts_once_and_goes_back_to_the_pool()
    {
        Ground(_ => 0);
        Spawn(Skier());
        var haunts = 0;
        GhostBehaviour.GhostHaunt += _ => haunts++;
        var template = SceneObject.NewTemplate("ghost");
        var behaviour = template.Add<GhostBehaviour>();
        // Both ends are 5, so the time is fixed: the ghost is still there after 4 seconds and gone
        // after 8.
        behaviour.departAfterTime = new FloatRange(5, 5);
        behaviour.initialVelocity = new Vector3(30, 10, 0);
        var ghost = Pool.Spawn(template, Vector3.Zero, Quaternion.Identity)!;
        Seconds(4);
        Assert.Equal(1, haunts);
        Assert.Single(GhostBehaviour.Instances);
        Assert.InRange(Vector3.Distance(ghost.Position, Player.Instance!.Object.Position), 15, 60);
        Assert.Equal(1, ghost.LocalScale.X, 3);
        Seconds(4);
        Assert.Empty(GhostBehaviour.Instances);
        Assert.False(ghost.IsActive);
    }

    [Fact]
    public void A_follower_keeps_his_distance_until_he_is_caught_and_has_one_gift()
    {
        Layers.SetUp();
        Physics.Gravity = new Vector2(0, -50);
        // The slope puts the ground at -18 where x is 60, so the follower starts 2 above it.
        Ground(x => -0.3f * x).Object.Layer = Layers.Terrain;
        var skier = Skier();
        skier.Object.Layer = Layers.Actor_Player;
        skier.Object.Get<Actor_Skier>()!.basePhysics.maxSpeed = 30;
        var player = Spawn(skier);

        var template = SceneObject.NewTemplate("follower");
        template.Layer = Layers.Actor_NPC;
        template.Add<CircleCollider>().radius = 0.9f;
        template.Add<Body>();
        var touch = new SceneObject("touch", template) { Layer = Layers.Trigger_Player }.Add<CircleCollider>();
        (touch.radius, touch.isTrigger) = (3, true);
        // A third of the player's top speed. The lead of 10 to 22 after 12 seconds therefore shows
        // that he adapts his pace to the player.
        template.Add<Actor_Follower>().basePhysics.maxSpeed = 10;
        var follower = Pool.Spawn(template, new Vector3(60, -16, 0), Quaternion.Identity)!.Get<Actor_Follower>()!;
        Seconds(12);
        Assert.InRange(Lead(), 10, 22);
        Assert.False(Actor_Follower.OnContented);

        // Stands for being caught. He gives his gift, which sets the flag, and then drops behind.
        follower.OnUsed(null!);
        Seconds(6);
        Assert.True(Actor_Follower.OnContented);
        Assert.True(Lead() < -5);

        // Met once more, he has nothing left.
        Actor_Follower.OnContented = false;
        player.Object.Position = follower.Object.Position + new Vector3(-6, 3, 0);
        Seconds(2);
        Assert.True(Lead() < 0);
        Assert.False(Actor_Follower.OnContented);

        // Positive while the follower is ahead of the player, negative once he has been overtaken.
        float Lead() => follower.Object.Position.X - player.Object.Position.X;
    }
}
