using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A thin thing, such as a rail, that carries only some of the bodies that touch it. It lets a body through if its speed or angle is outside the limits, or if
/// it is not meant to land here, as during a trick.
/// </summary>
public class PassableCollisionHandler : CollisionHandler
{
    public bool isRail;
    public float minTangentSpeed;
    public float maxNormalSpeed = 1000;
    public float maxNormalAngle = 180;
    public SceneObject? passEffect;
    public bool rotatePassEffectToNormal = true;
    public bool passOnHardLanding = true;

    protected override bool CreateTriggerOnAwake => true;

    public override bool CollisionTest(Actor actor, Actor.ContactInfo contactInfo)
    {
        if (contactInfo.normalSpeed > maxNormalSpeed) return false;
        if (isRail && !actor.basePhysics.collideWithRails) return false;
        if (maxNormalAngle < 180 && ContactAngles.FromUp(contactInfo.normal, Object.EulerAngles.Z) > maxNormalAngle) return false;
        if (minTangentSpeed > 0 && MathF.Abs(Vector2.Dot(GeometryUtils.RotateRight(contactInfo.normal), contactInfo.relativeVelocity)) < minTangentSpeed)
            return false;
        return actor.Object.Get<Player>() is not { } player || !player.ShouldPass(this, contactInfo);
    }

    public override void CollisionIgnore(Actor actor, Actor.ContactInfo contactInfo)
    {
        base.CollisionIgnore(actor, contactInfo);
        if (passEffect is null) return;
        var up = rotatePassEffectToNormal ? contactInfo.normal : contactInfo.relativeVelocity;
        Pool.Spawn(passEffect, new Vector3(contactInfo.position, 0), GeometryUtils.QuaternionFromUp(up));
    }
}

static class ContactAngles
{
    /// <summary>Returns the angle between a normal and straight up, plus the given turn; 0 to 180 degrees.</summary>
    public static float FromUp(Vector2 normal, float turn) =>
        MathF.Abs(GeometryUtils.NormaliseAngle180(MathF.Abs(MathF.Atan2(normal.X, normal.Y)) * (180 / MathF.PI) + turn));
}
