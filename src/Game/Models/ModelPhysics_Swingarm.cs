using System.Numerics;

namespace Vornhale.Game;

/// <summary>A rear arm that swings about its pivot.</summary>
public sealed class ModelPhysics_Swingarm : ModelPhysics
{
    public string contactNode = "rear_contact";
    public FloatRange suspensionRange = new(-0.25f, 0.25f);
    public float suspensionFilter = 10;
    public string swingarmAnimNode = "rear_swingarm";
    public Vector3 swingarmAnimRotationAxis = new(0, 0, -1);

    public override bool IsOnGround => false;
}
