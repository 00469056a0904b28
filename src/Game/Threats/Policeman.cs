using System.Numerics;

namespace Vornhale.Game;

/// <summary>Stands on the patrol car until the player is within reach.</summary>
public sealed class Policeman : Component
{
    public enum State { OnVehicle = 0, WindUp = 1, AwaitingLaunch = 2, InAir = 3, OnGround = 4 }

    public float collisionRadius = 2;
    public float gravity = 30;
    public float launchDelay = 0.5f;
    public Vector3 launchVelocity = new(10, 8, 0);

    public bool CanAttack => false;

    public bool IsAttacking => false;

    public bool IsLaunched => false;

    public bool IsCollisionEnabled => false;

    public bool IsAttachedToVehicle => Object.Parent is not null;

    public bool CanLaunch => true;

    public bool Contains(Vector3 point) => false;

    public void Attack() { }

    public void Reset(Vector3 localPosition, Quaternion localRotation, SceneObject parent) { }
}
