using System.Numerics;

namespace Vornhale.Content;

/// <summary>The line on which the rider slides: a curve through some nodes.</summary>
/// <param name="begin">Rise per unit at its beginning.</param>
/// <param name="joint">Rise per unit at its end.</param>
sealed class SlopeLine(float begin, float joint)
{
    readonly record struct Node(float X, float Y, float GradientIn, float GradientOut);

    readonly List<Node> m_nodes = [new(0, 0, begin, begin)];

    public float Length => m_nodes[^1].X;

    public float Height => m_nodes[^1].Y;

    /// <summary>The start is node 0.</summary>
    public float NodeX(int node) => m_nodes[node].X;

    /// <summary>Continues the line to a node, given by its distance and height from the last one.</summary>
    public void Add(float along, float up, float gradientIn, float gradientOut)
    {
        var last = m_nodes[^1];
        m_nodes.Add(new Node(last.X + along, last.Y + up, gradientIn, gradientOut));
    }

    public void End(float along, float up) => Add(along, up, joint, joint);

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

    /// <summary>Where a rider of usual speed comes down after each edge at which the ground falls away below him. That may be beyond the end.</summary>
    public IEnumerable<float> Landings(float gravity)
    {
        const float edge = 0.8f, speed = 46, step = 0.05f;
        for (var i = 1; i < m_nodes.Count; i++)
        {
            var lip = m_nodes[i];
            if (lip.GradientIn - lip.GradientOut < edge) continue;
            var place = new Vector2(lip.X, lip.Y);
            var velocity = Vector2.Normalize(new Vector2(1, lip.GradientIn)) * speed;
            do
            {
                place += velocity * step;
                velocity.Y += gravity * step;
            } while (place.Y > (place.X < Length ? At(place.X) : Height + (place.X - Length) * joint));
            yield return place.X;
        }
    }

    /// <summary>
    /// Height of the lowest ground within this distance on either side. Something level that lies deeper than this does not stick out of the ground. Beyond the
    /// end of the line, the ground goes on with the rise of the joint.
    /// </summary>
    public float Lowest(float x, float room)
    {
        var lowest = At(x);
        for (var at = x - room; at <= x + room; at++) lowest = MathF.Min(lowest, At(at) + MathF.Max(0, at - Length) * joint);
        return lowest;
    }

    public Vector2 Point(float x) => new(x, At(x));

    /// <summary>Degrees about z by which whatever lies on the line is tilted.</summary>
    public float Tilt(float x) => MathF.Atan2(At(x + 1) - At(x - 1), 2) * 180 / MathF.PI;
}
