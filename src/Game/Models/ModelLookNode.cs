using System.Numerics;

namespace Vornhale.Game;

/// <summary>Turns the head of a figure towards what it looks at.</summary>
public sealed class ModelLookNode : Component
{
    public sealed class Segment
    {
        public SceneObject? transform;

        /// <summary>Degrees, from which the look is measured.</summary>
        public Vector3 baseLocalRotation;
        public Vector3 baseWorldRotation = new(-90, 90, 0);

        /// <summary>These turn along.</summary>
        public SceneObject[] slaveTransforms = [];
        public FloatRange yawConstraint = new(-30, 30), pitchConstraint = new(-30, 30);
        public bool useRoll;
        public FloatRange rollConstraint = new(-30, 30);
    }

    /// <summary>From the neck up.</summary>
    public Segment[] segments = [];
    public bool debugForceInit;
    public float LookAtFilter = 8;
    public float LookStrengthOffset = 0.5f;

    public bool IsLookAtEnabled { get; set; } = true;

    public void OnModelLookAtUpdated(Vector3 lookAtPos, bool snap) { }

    public void OnModelLookAtDisabled() { }
}
