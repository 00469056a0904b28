using System.Numerics;

namespace Vornhale.Game;

/// <summary>Breaks when it is hit too hard, on a steep side, or by a body that can break things of its kind.</summary>
public class BreakableCollisionHandler : CollisionHandler
{
    public float maxNormalSpeed = 50;
    public float maxNormalAngle = 30;

    /// <summary>If set, a body that is on the ground never breaks it.</summary>
    public bool airCollisionOnly;
    public SceneObject? breakEffect;

    /// <summary>Hurts the player who breaks it.</summary>
    public Hazard? hazard;
    public bool enableCollisionOnExit;
    public AvalancheDestroyable? destroyableOwner;
    public bool alwaysDestroy;

    protected override bool CreateTriggerOnAwake => enableCollisionOnExit;

    public override bool CollisionTest(Actor actor, Actor.ContactInfo contactInfo)
    {
        if (airCollisionOnly && actor.OnGround) return true;
        if (contactInfo.normalSpeed > maxNormalSpeed) return false;
        var angle = ContactAngles.FromUp(contactInfo.normal, -Object.EulerAngles.Z);
        if (maxNormalAngle < 180 && angle > maxNormalAngle) return false;
        if (actor.basePhysics.breakOnTouchCategories.Contains(category) && angle >= actor.basePhysics.breakOnTouchNormalAngleThreshold) return false;
        return actor.Object.Get<Player>() is not { } player || !player.ShouldBreak(this, contactInfo);
    }

    public override void CollisionIgnore(Actor actor, Actor.ContactInfo contactInfo)
    {
        base.CollisionIgnore(actor, contactInfo);
        if (breakEffect is not null) Pool.Spawn(breakEffect, new Vector3(contactInfo.position, 0), GeometryUtils.QuaternionFromUp(contactInfo.normal));
        var player = actor.Object.Get<Player>();
        if (hazard is not null) player?.Hit(hazard);
        if (destroyableOwner is not null && (alwaysDestroy || actor.basePhysics.destroyOnBreakCategories.Contains(category))) destroyableOwner.Destroy(player);
    }
}

/// <summary>A loose thing that shatters on anything but an actor.</summary>
public sealed class BreakOnImpact : Component
{
    public SceneObject? breakEffect;

    protected override void OnCollisionEnter(Collision collision)
    {
        if (collision.OtherCollider.Object.GetAbove<Actor>() is not null) return;
        if (breakEffect is not null) TransformUtils.Instantiate(breakEffect, Object, linkParent: false, pooled: true);
        Pool.Despawn(Object);
    }
}
