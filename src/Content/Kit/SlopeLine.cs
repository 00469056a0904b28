using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The line on which the rider slides: a smooth curve through some nodes. Lines begin and end at the same gradient, so that any two
/// of them fit together without a bump.
/// </summary>
sealed class SlopeLine
{
    /// <summary>Rise a unit at both ends of every line.</summary>
    public const float JointGradient = -0.42f;

    readonly record struct Node(float X, float Y, float GradientIn, float GradientOut);

    readonly List<Node> m_nodes = [new(0, 0, JointGradient, JointGradient)];

    public float Length => m_nodes[^1].X;

    public float Height => m_nodes[^1].Y;

    /// <summary>On to a node, given by its distance and height from the last one.</summary>
    public SlopeLine To(float along, float up, float gradient) => Add(along, up, gradient, gradient);

    /// <summary>The lip of a jump: the line arrives at one gradient and goes on at another.</summary>
    public SlopeLine Lip(float along, float up, float gradient, float gradientAfter) => Add(along, up, gradient, gradientAfter);

    public SlopeLine End(float along, float up) => Add(along, up, JointGradient, JointGradient);

    SlopeLine Add(float along, float up, float gradientIn, float gradientOut)
    {
        var last = m_nodes[^1];
        m_nodes.Add(new Node(last.X + along, last.Y + up, gradientIn, gradientOut));
        return this;
    }

    public float At(float x)
    {
        var i = 1;
        while (i < m_nodes.Count - 1 && m_nodes[i].X < x) i++;
        Node a = m_nodes[i - 1], b = m_nodes[i];
        var width = b.X - a.X;
        var t = Math.Clamp((x - a.X) / width, 0, 1);
        float t2 = t * t, t3 = t2 * t;
        return a.Y * (2 * t3 - 3 * t2 + 1) + b.Y * (3 * t2 - 2 * t3) + (a.GradientOut * (t3 - 2 * t2 + t) + b.GradientIn * (t3 - t2)) * width;
    }

    public Vector2 Point(float x) => new(x, At(x));
}
