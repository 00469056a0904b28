using System.Numerics;

namespace Vornhale.Content;

/// <summary>Collects flat triangles, each of one colour except for those of <see cref="Blend"/>: the stuff that mountains are made of.</summary>
sealed class FacetMesh
{
    readonly List<Vector3> m_positions = [], m_normals = [];
    readonly List<uint> m_colours = [];

    /// <summary>The parts that follow are drawn relative to this point.</summary>
    public Vector3 Origin { get; set; }

    /// <summary>
    /// The colour that the next parts are mixed with, and how strongly: the air's colour for things far away, or a tint. Has no effect on <see cref="Blend"/>.
    /// </summary>
    public (Colour Into, float Share) Haze { get; set; }

    /// <summary>Leaves out what faces away from the viewer: for things that are only ever seen from the course.</summary>
    public bool HasNoBack { get; set; }

    /// <summary>Noise from 0 to 1, always the same for the same x and y.</summary>
    public static float Hash(float x, float y = 0)
    {
        var s = MathF.Sin(x * 127.1f + y * 311.7f) * 43758.547f;
        return s - MathF.Floor(s);
    }

    /// <param name="outward">Roughly the direction that its visible side faces; the order of the corners does not matter.</param>
    public void Triangle(Vector3 a, Vector3 b, Vector3 c, Colour colour, Vector3 outward)
    {
        (a, b, c) = (a + Origin, b + Origin, c + Origin);
        var normal = Vector3.Cross(b - a, c - a);
        if (normal.LengthSquared() < 1e-12f) return;
        if (Vector3.Dot(normal, outward) < 0) (b, c, normal) = (c, b, -normal);
        normal = Vector3.Normalize(normal);
        if (HasNoBack && normal.Z > 0.65f) return;
        var rgba = (Haze.Share > 0 ? Colour.Lerp(colour, Haze.Into, Haze.Share) : colour).ToRgba32();
        foreach (var corner in (ReadOnlySpan<Vector3>)[a, b, c])
        {
            m_positions.Add(corner);
            m_normals.Add(normal);
            m_colours.Add(rgba);
        }
    }

    public void Quad(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Colour colour, Vector3 outward)
    {
        Triangle(a, b, c, colour, outward);
        Triangle(a, c, d, colour, outward);
    }

    /// <summary>
    /// A triangle that changes colour from corner to corner, and is always shaded as if it faced the viewer: for soft transitions such as halos, clouds and
    /// deep water.
    /// </summary>
    public void Blend((Vector3 Place, Colour Colour) a, (Vector3 Place, Colour Colour) b, (Vector3 Place, Colour Colour) c)
    {
        foreach (var (place, colour) in (ReadOnlySpan<(Vector3, Colour)>)[a, b, c])
        {
            m_positions.Add(place + Origin);
            m_normals.Add(-Vector3.UnitZ);
            m_colours.Add(colour.ToRgba32());
        }
    }

    /// <summary>
    /// A surface between four corners that need not be in one plane. It is lit as if it were flat, so that the fold between its two triangles does not show.
    /// </summary>
    public void Sheet(Vector3 a, Vector3 b, Vector3 c, Vector3 d, Colour colour, Vector3 outward)
    {
        var first = m_normals.Count;
        Quad(a, b, c, d, colour, outward);
        var normal = Vector3.Normalize(Vector3.Cross(c - a, d - b));
        if (Vector3.Dot(normal, outward) < 0) normal = -normal;
        for (var i = first; i < m_normals.Count; i++) m_normals[i] = normal;
    }

    /// <summary>An upright cone or, with a top radius, a truncated one.</summary>
    public void Cone(Vector3 foot, float radius, float height, Colour colour, int sides = 7, float turn = 0, float topRadius = 0)
    {
        for (var i = 0; i < sides; i++)
        {
            var a = Direction(i);
            var b = Direction(i + 1);
            var top = foot + new Vector3(0, height, 0);
            Quad(foot + a * radius, foot + b * radius, top + b * topRadius, top + a * topRadius, colour, a + b);
        }

        Vector3 Direction(int side)
        {
            var (sin, cos) = MathF.SinCos(turn + side * MathF.Tau / sides);
            return new Vector3(cos, 0, sin);
        }
    }

    /// <summary>A rough ball.</summary>
    public void Boulder(Vector3 centre, Vector3 size, Colour colour, int seed, int rings = 5, int sides = 7, float roughness = 0.2f)
    {
        for (var ring = 0; ring < rings; ring++)
        {
            for (var side = 0; side < sides; side++)
            {
                Vector3 a = Point(ring, side), b = Point(ring, side + 1), c = Point(ring + 1, side + 1), d = Point(ring + 1, side);
                var outward = (a + b + c + d) / 4 - centre;

                // Each ring is turned a little further, so this is the shorter diagonal.
                Triangle(a, b, d, colour, outward);
                Triangle(b, c, d, colour, outward);
            }
        }

        Vector3 Point(int ring, int side)
        {
            var (sinTilt, cosTilt) = MathF.SinCos(MathF.PI * ring / rings);
            var (sin, cos) = MathF.SinCos(MathF.Tau * side / sides + ring * 0.3f);
            var reach = ring == 0 || ring == rings ? 1 : 1 + (Hash(seed + ring * 7.3f, side % sides * 3.1f) - 0.5f) * 2 * roughness;
            return centre + new Vector3(sinTilt * cos * size.X, cosTilt * size.Y, sinTilt * sin * size.Z) * reach;
        }
    }

    /// <summary>A rounded bar from one joint to the next.</summary>
    /// <param name="depth">Factor for the bar's thickness along z, for limbs that are flat or wide.</param>
    public void Limb(Vector3 from, Vector3 to, float fromRadius, float toRadius, Colour colour, int sides = 7, float depth = 1)
    {
        var along = Vector3.Normalize(to - from);
        var u = Vector3.Normalize(Vector3.Cross(along, new Vector3(0.1f, 0.2f, 1)));
        var v = Vector3.Cross(along, u);
        for (var i = 0; i < sides; i++)
        {
            var (sinA, cosA) = MathF.SinCos(i * MathF.Tau / sides);
            var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / sides);
            Vector3 wide = new(1, 1, depth), a = (u * cosA + v * sinA) * wide, b = (u * cosB + v * sinB) * wide;
            Quad(from + a * fromRadius, from + b * fromRadius, to + b * toRadius, to + a * toRadius, colour, a + b);
            Triangle(from, from + a * fromRadius, from + b * fromRadius, colour, -along);
            Triangle(to, to + a * toRadius, to + b * toRadius, colour, along);
        }
    }

    /// <param name="turn">Radians about z.</param>
    public void Box(Vector3 centre, Vector3 size, Colour colour, float turn = 0)
    {
        var half = size / 2;
        var rotation = Quaternion.CreateFromAxisAngle(Vector3.UnitZ, turn);
        foreach (var axis in (ReadOnlySpan<Vector3>)[Vector3.UnitX, Vector3.UnitY, Vector3.UnitZ])
        {
            var u = Vector3.Transform(new Vector3(axis.Y, axis.Z, axis.X) * half, rotation);
            var v = Vector3.Transform(new Vector3(axis.Z, axis.X, axis.Y) * half, rotation);
            var w = Vector3.Transform(axis * half, rotation);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                var middle = centre + w * side;
                Quad(middle - u - v, middle + u - v, middle + u + v, middle - u + v, colour, w * side);
            }
        }
    }

    /// <summary>A solid with this outline in the plane of the course, and a depth.</summary>
    /// <param name="outline">Convex; clockwise or anticlockwise.</param>
    public void Prism(ReadOnlySpan<Vector2> outline, float depth, Colour colour, float z = 0)
    {
        var middle = Vector2.Zero;
        foreach (var corner in outline) middle += corner / outline.Length;
        Vector3 near = new(0, 0, z - depth / 2), far = new(0, 0, z + depth / 2), centre = new(middle, 0);
        for (var i = 0; i < outline.Length; i++)
        {
            Vector3 a = new(outline[i], 0), b = new(outline[(i + 1) % outline.Length], 0);
            Triangle(centre + near, a + near, b + near, colour, -Vector3.UnitZ);
            Triangle(centre + far, a + far, b + far, colour, Vector3.UnitZ);
            Quad(a + near, b + near, b + far, a + far, colour, (a + b) / 2 - centre);
        }
    }

    /// <summary>A flat slab. Its outline is given as x and z.</summary>
    /// <param name="outline">Convex; clockwise or anticlockwise.</param>
    /// <param name="height">Height of the slab's underside.</param>
    public void Slab(ReadOnlySpan<Vector2> outline, float height, float thickness, Colour colour)
    {
        var middle = Vector2.Zero;
        foreach (var corner in outline) middle += corner / outline.Length;
        var centre = At(middle, height);
        var up = new Vector3(0, thickness, 0);
        for (var i = 0; i < outline.Length; i++)
        {
            Vector3 a = At(outline[i], height), b = At(outline[(i + 1) % outline.Length], height);
            Triangle(centre, a, b, colour, -Vector3.UnitY);
            Triangle(centre + up, a + up, b + up, colour, Vector3.UnitY);
            Quad(a, b, b + up, a + up, colour, (a + b) / 2 - centre);
        }

        static Vector3 At(Vector2 corner, float height) => new(corner.X, height, corner.Y);
    }

    /// <summary>A belt around an upright axis.</summary>
    public void Ring(Vector3 centre, float lowerRadius, float upperRadius, float height, Colour colour, int sides = 10)
    {
        for (var i = 0; i < sides; i++)
        {
            var (sinA, cosA) = MathF.SinCos(i * MathF.Tau / sides);
            var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / sides);
            Vector3 a = new(cosA, 0, sinA), b = new(cosB, 0, sinB), half = new(0, height / 2, 0);
            Quad(centre + a * lowerRadius - half, centre + b * lowerRadius - half, centre + b * upperRadius + half, centre + a * upperRadius + half, colour,
                a + b);
            Quad(centre + a * upperRadius + half, centre + b * upperRadius + half, centre + b * upperRadius * 0.8f + half,
                centre + a * upperRadius * 0.8f + half, colour, Vector3.UnitY);
            Quad(centre + a * lowerRadius - half, centre + b * lowerRadius - half, centre + b * lowerRadius * 0.8f - half,
                centre + a * lowerRadius * 0.8f - half, colour, -Vector3.UnitY);
        }
    }

    public Mesh Build(string name)
    {
        var mesh = new Mesh(name)
        {
            positions = [.. m_positions],
            normals = [.. m_normals],
            colours = [.. m_colours],
            isFinished = true,
        };
        mesh.RecalculateBounds();
        return mesh;
    }
}
