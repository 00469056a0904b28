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
        actor.Collided += _ => ground.Object.SetActive(false);
        actor.Velocity = new Vector2(30, 0);
        Seconds(0.2f);
        Assert.True(ground.left > 0);
        Assert.Equal((1, 1), (ground.entered, surface.entered));
    }
}
