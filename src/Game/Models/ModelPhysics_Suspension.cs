using System.Numerics;

namespace Vornhale.Game;

/// <summary>A spring that gives way to the ground.</summary>
public sealed class ModelPhysics_Suspension : ModelPhysics
{
    public string suspensionContactNode = "front_contact";
    public FloatRange suspensionRange = new(-0.15f, 0.15f);
    public float suspensionFilter = 10;
    public string suspensionAnimNode = "front_suspension";
    public Vector3 suspensionAnimLocalDir = new(0, 0, -1);

    public override bool IsOnGround => false;
}
