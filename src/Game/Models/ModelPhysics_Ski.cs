using System.Numerics;

namespace Vornhale.Game;

/// <summary>A sprung ski that tilts with the slope.</summary>
public sealed class ModelPhysics_Ski : ModelPhysics
{
    public string suspensionContactNode = "front_contact";
    public FloatRange suspensionRange = new(-0.15f, 0.15f);
    public float suspensionFilter = 10;
    public string suspensionAnimNode = "front_suspension";
    public Vector3 suspensionAnimLocalDir = new(0, 0, -1);
    public FloatRange skiRotationRange = new(-20, 30);
    public float skiRotationFilter = 10;
    public string skiAnimNode = "front_ski";
    public Vector3 skiAnimRotationAxis = Vector3.UnitY;

    public override bool IsOnGround => false;
}
