/*
 * Checks how contacts between an actor and the surfaces it hits are reported, and what follows
 * from them for rotation and sound. The delicate cases are handlers of Collided that change the
 * scene during a blow, by turning off the ground or replacing the player. Surface counts the calls
 * that reach the other side of a contact, and Seconds runs the simulation between setup and
 * asserts.
 */
using System.Numerics;
using Vornhale.Engine;

namespace Vornhale.Game.Tests;

public sealed class ContactTests : RideTest
{
    sealed class Surface : CollisionHandler
    {
        public int entered, left;

        public override void CollisionEnter(Actor actor, Actor.ContactInfo contactInfo) => entered++;

        public override void CollisionExit(Actor actor, Actor.ContactInfo contactInfo) => left++;
    }

    [Fact]
    public void What_is_hit_hears_of_it_although_the_blow_ends_another_contact()
    {
        var ground = Ground(_ => 0).Object.Add<Surface>();
        var o = new SceneObject("stone") { Position = new Vector3(0, 0.8f, 0) };
        // Kept inactive until collider and body are there, so the actor starts up with both in
        // place.
        o.SetActive(false);
        o.Add<CircleCollider>().radius = 0.75f;
        o.Add<Body>();
        var actor = o.Add<Actor>();
        o.SetActive(true);
        Seconds(0.5f);
        Assert.Equal((1, 0), (ground.entered, ground.left));

        var wall = new SceneObject("wall") { Position = new Vector3(5, 0, 0) };
        wall.Add<CircleCollider>().radius = 2;
        var surface = wall.Add<Surface>();
        // Added only after the stone has landed, so the blow against the wall is what sets it off.
        // The ground contact then ends while the wall's is still being reported, and the wall must
        // get its call all the same.
        actor.Collided += _ => ground.Object.SetActive(false);
        actor.Velocity = new Vector2(30, 0);
        Seconds(0.2f);
        Assert.True(ground.left > 0);
        Assert.Equal((1, 1), (ground.entered, surface.entered));
    }

    [Fact]
    public void A_body_that_the_blow_has_replaced_arrives_nowhere()
    {
        var ground = Ground(_ => 0).Object.Add<Surface>();
        var player = Spawn(Skier(), y: 3);
        // Attached to the first body alone, so the landing of its successor replaces nobody. If
        // both bodies were reported, the ground would count two.
        player.Actor!.Collided += _ => Become(Skier("other"));
        Seconds(0.5f);
        Assert.Equal("other", Player.Instance!.Name);
        Assert.Equal(1, ground.entered);
    }

    /// <summary>A round body would like to roll.</summary>
    [Fact]
    public void What_the_ground_has_set_spinning_does_not_turn_a_rider_over_in_the_air()
    {
        Ground(_ => 0);
        var player = Spawn(Skier(), y: 3);
        player.Object.Get<Body>()!.AngularVelocity = -900;

        // His nose hangs so low that the air leaves it alone.
        player.Object.Get<Actor_Skier>()!.airPhysics.minGravityRotation = 0;
        player.Object.Rotation = Rotations.AboutZ(-20);
        Seconds(0.2f);
        Assert.False(player.Actor!.OnGround);
        // Euler angles may read 340 for -20, so the angle is normalised before the comparison.
        Assert.InRange(GeometryUtils.NormaliseAngle180(player.Object.EulerAngles.Z), -21, -19);
    }

    /// <summary>The clip is a steady tone: two of them at once are louder.</summary>
    [Fact]
    public void A_jump_is_heard_once()
    {
        Ground(_ => 0);
        var template = Skier();
        // Two values for each step of the sample rate give a length of 1. As each value is 0.1,
        // one playback peaks near 0.1, two near 0.2 and silence at 0, and only the first falls
        // within the range below.
        var tone = new SoundClip("jump", () => [.. Enumerable.Repeat(SoundClip.ToSample(0.1f), Mixer.SampleRate * 2)]);
        Assert.Equal(1, tone.Length);
        var set = SceneObject.NewTemplate("surfaces").Add<SurfaceEffectSet>();
        set.list = [new() { material = Snow, jumpSound = new Sound("jump", tone) }];
        template.Object.Add<ActorEffects>().surfaceEffectSet = set;
        var player = Spawn(template);

        // Nobody hears what happens outside the picture.
        Camera.Main = new SceneObject("eye") { Position = new Vector3(0, 0, -60) }.Add<Camera>();
        // Gives the player time to land, since the jump has to start from the ground.
        Seconds(1);
        player.LiftInput = 1;
        Seconds(0.2f);
        var heard = new float[960];
        Mixer.Mix(heard);
        Assert.False(player.Actor!.OnGround);
        Assert.InRange(heard.Max(), 0.05f, 0.15f);
    }
}
