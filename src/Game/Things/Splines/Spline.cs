using System.Numerics;

namespace Vornhale.Game;

/// <summary>A line of changing height, from its object to the right.</summary>
public sealed class Spline : Component
{
    public struct Node
    {
        public Vector2 pos;

        /// <summary>Without it the two slopes count, in degrees.</summary>
        public bool autoTangent;
        public float leftTangent, rightTangent;
    }

    public bool updateCollision = true;
    public float collisionSegmentWidth = 1;

    /// <summary>From left to right.</summary>
    public List<Node> nodes = [];

    public float Length => nodes.Count > 0 ? nodes[^1].pos.X : 0;

    /// <summary>Height at a place, both as seen from the object.</summary>
    public float EvaluateSpline(float x) => 0;

    public Vector3 GetLocalPos(float x) => new(x, EvaluateSpline(x), 0);

    public Vector3 GetWorldPos(float x) => Object.TransformPoint(GetLocalPos(x));

    /// <summary>A smooth way from one height to another, each with its slope.</summary>
    public static float InterpolateSpline(float p1, float t1, float p2, float t2, float ratio) => 0;
}
