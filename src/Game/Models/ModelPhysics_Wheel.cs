using System.Numerics;

namespace Vornhale.Game;

/// <summary>A wheel that rolls with the ground.</summary>
public sealed class ModelPhysics_Wheel : ModelPhysics
{
    public string node = "front_wheel";
    public float radius = 0.5f;
    public Vector3 rotationAxis = Vector3.UnitY;

    /// <summary>Lost in the air, in radians a second each second.</summary>
    public float deceleration = 90;
    public float raycastPadding = 0.25f;

    public override bool IsOnGround => false;
}
