using System.Numerics;

namespace Vornhale.Game;

/// <summary>A line of changing height that runs from its object to the right.</summary>
public sealed class Spline : Component
{
    public struct Node
    {
        public Vector2 pos;

        /// <summary>Whether the slope at this node is worked out from its neighbours. If not, the two tangents are used, in degrees.</summary>
        public bool autoTangent;
        public float leftTangent, rightTangent;
    }

    /// <summary>Has no effect.</summary>
    public float collisionSegmentWidth = 1;

    /// <summary>From left to right.</summary>
    public List<Node> nodes = [];

    public float Length => nodes.Count > 0 ? nodes[^1].pos.X : 0;

    /// <summary>Height at x, both relative to the object.</summary>
    public float EvaluateSpline(float x)
    {
        if (nodes.Count == 0) return 0;
        if (x <= nodes[0].pos.X) return nodes[0].pos.Y;
        var index = 1;
        while (index < nodes.Count && nodes[index].pos.X <= x) index++;
        if (index == nodes.Count) return nodes[^1].pos.Y;

        var (a, b) = (nodes[index - 1], nodes[index]);
        var rise = b.pos.Y - a.pos.Y;
        var leaving = a.autoTangent ? rise : Length * MathF.Tan(a.rightTangent * MathF.PI / 180);
        var arriving = b.autoTangent ? rise : Length * MathF.Tan(b.leftTangent * MathF.PI / 180);
        return MathUtils.InterpolateSpline(a.pos.Y, leaving, b.pos.Y, arriving, (x - a.pos.X) / (b.pos.X - a.pos.X));
    }

    public Vector3 GetLocalPos(float x) => new(x, EvaluateSpline(x), 0);

    public Vector3 GetWorldPos(float x) => Object.TransformPoint(GetLocalPos(x));

    /// <summary>Height on a smooth curve between two heights, with a given slope at each end.</summary>
    public static float InterpolateSpline(float p1, float t1, float p2, float t2, float ratio) => MathUtils.InterpolateSpline(p1, t1, p2, t2, ratio);
}
