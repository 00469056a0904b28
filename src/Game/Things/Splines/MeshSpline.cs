using System.Numerics;

namespace Vornhale.Game;

/// <summary>A fence or a railing along a curve, drawn without an object for each of its parts, and eaten part by part by the threat.</summary>
public sealed class MeshSpline : Component
{
    public sealed class Segment
    {
        public sealed class MeshInstance
        {
            public Vector3 worldPos;
            public Quaternion worldRot;
            public Vector3 worldScale;
        }

        public Vector3 pos;
        public Quaternion rot = Quaternion.Identity;
        public Vector3 scale = Vector3.One;

        public bool IsDestroyed { get; set; }

        public Vector3 WorldPos { get; set; }

        public Quaternion WorldRot { get; set; }

        /// <summary>One for each mesh of the configuration.</summary>
        public List<MeshInstance> MeshInstances { get; set; } = [];
    }

    public MeshSplineConfig? config;

    /// <summary>Parts that stay between two that go.</summary>
    public IntRange destroySegmentSkip = new(3, 5);
    public SceneObject? destroyEffectPrefab;

    // The curve from which the segments are made.
    public float segmentWidth = 1, collisionSegmentWidth = 1;
    public int randomSeed;
    public bool stretchFinalSegment = true;
    public List<Spline.Node> splineNodes = [];

    public List<Segment> segments = [];

    public float Length => splineNodes.Count > 0 ? splineNodes[^1].pos.X : 0;
}
