using System.Numerics;

namespace Vornhale.Content;

/// <summary>The name of the game as big letters in the snow, once under thick caps of snow, and once with what is left of them.</summary>
static class TitleLetters
{
    /// <summary>Scale of the letters in the snow.</summary>
    public const float Size = 0.84f;

    /// <summary>Distance between two letters, measured between the middle lines of their strokes.</summary>
    const float Gap = 2.3f;

    /// <summary>Half the width of a stroke, and how much of it is the rim.</summary>
    const float Half = 0.84f, Rim = 0.3f;

    /// <summary>How far the dark edge stands out behind the letters.</summary>
    const float Edge = 0.55f;

    /// <summary>Width of the squares in which the outlines are traced.</summary>
    const float Grain = 0.36f;

    static readonly Colour s_face = Colour.Hex("#FFC93C"), s_bright = Colour.Hex("#FFF3C4"), s_shade = Colour.Hex("#E58A1E");

    /// <summary>The snow on the letters glows, as it would look grey against the sun.</summary>
    static readonly Material s_snow = new("Fresh snow") { Emission = 0.7f };

    static Mesh? s_mesh;

    /// <summary>The middle line of each stroke; small letters are about 4.2 high. They lean and hop a little, as if somebody had put them up by hand.</summary>
    static readonly Letter[] s_letters =
    [
        new(4.8f, -3, 0.1f, Line(new(0, 6), new(2.4f, 0), new(4.8f, 6))),
        new(4.2f, 2, -0.1f, Arc(2.1f, 2.1f, 2.1f, 0, 360)),
        new(2.7f, -2, 0.15f, Line(new(0, 4.2f), new(0, 0)), Arc(1.9f, 2.2f, 1.9f, 180, 62)),
        new(3.9f, 2, -0.05f, Line(new(0, 4.2f), new(0, 0)), Arch()),
        new(3.9f, -2, 0.1f, Line(new(0, 6.6f), new(0, 0)), Arch()),
        new(4.2f, 3, -0.1f, Arc(2.1f, 2.1f, 2.1f, 0, 360), Line(new(4.2f, 4.2f), new(4.2f, 0))),
        new(0, -2, 0.1f, Line(new(0, 6.6f), new(0, 0))),
        new(4.6f, 3, -0.1f, Line(new(0.1f, 2.3f), new(4.6f, 2.3f)), Arc(2.3f, 2.3f, 2.3f, 0, 283)),
    ];

    /// <param name="Lean">In degrees.</param>
    sealed record Letter(float Width, float Lean, float Hop, params Vector2[][] Strokes)
    {
        /// <summary>How deep a point lies inside the strokes; below 0 outside.</summary>
        public float DepthAt(Vector2 point)
        {
            var nearest = float.MaxValue;
            foreach (var stroke in Strokes)
            {
                for (var i = 1; i < stroke.Length; i++)
                {
                    Vector2 way = stroke[i] - stroke[i - 1], there = point - stroke[i - 1];
                    var share = Math.Clamp(Vector2.Dot(there, way) / way.LengthSquared(), 0, 1);
                    nearest = MathF.Min(nearest, (there - way * share).Length());
                }
            }
            return Half - nearest;
        }
    }

    /// <summary>A point, and how deep it lies inside the letter.</summary>
    readonly record struct Spot(Vector2 Point, float Depth);

    static Vector2[] Arc(float x, float y, float radius, float from, float to)
    {
        var points = new Vector2[(int)(MathF.Abs(to - from) / 12) + 1];
        for (var i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / (points.Length - 1)) * MathF.PI / 180);
            points[i] = new Vector2(x + cos * radius, y + sin * radius);
        }
        return points;
    }

    static Vector2[] Line(params Vector2[] points) => points;

    static Vector2[] Arch() => [.. Arc(1.95f, 2.25f, 1.95f, 180, 0), new(3.9f, 0)];

    /// <summary>The bare letters. Height 0 is about the middle of their lowest strokes.</summary>
    public static Mesh Mesh => s_mesh ??= Shape();

    static Mesh Shape()
    {
        var mesh = new FacetMesh();
        ForEach((letter, place) => AddLetter(mesh, letter, place));
        return mesh.Build("Vornhale");
    }

    [Asset("World/Title")]
    static SceneObject Build()
    {
        var o = Make.Template("Title");
        var title = o.Add<Title>();
        title.pivot = o.Node("Pivot", Vector3.Zero);
        title.pivot.LocalScale = Vector3.Zero;
        title.flipNode = title.pivot.Node("Flip", Vector3.Zero);
        title.normalModel = title.flipNode.Node("Letters", Vector3.Zero).Mesh(Mesh, Make.Shining);
        title.normalModel.Node("Snow", Vector3.Zero).Mesh(m => Caps(m, 0.88f), s_snow);
        title.coveredModel = title.flipNode.Node("Covered", Vector3.Zero).Mesh(Mesh, Make.Shining);
        title.coveredModel.Node("Snow", Vector3.Zero).Mesh(m => Caps(m, 1.33f), s_snow);
        title.revealEffects = title.flipNode.Node("Burst", new(0, 5, -0.6f)).With<ParticleSystem>(p =>
        {
            p.shape = ParticleShape.Lump;
            p.rate = 0; p.burst = p.maxParticles = 190; p.duration = 0.1f; p.lifetime = (0.7f, 1.7f);
            p.size = (0.35f, 1.5f); p.scale = (0.7f, 1, 0);
            p.spread = 70; p.speed = (6, 19); p.gravity = 22; p.drag = 0.6f; p.spin = 260;
            (p.startColour, p.endColour) = (Palette.FreshSnow, Palette.SnowShade); p.box = new Vector3(40, 1, 1);
        });
        foreach (var look in title.flipNode.Children) look.LocalScale = new Vector3(Size);
        title.revealEffects.SetActive(false);
        title.coveredModel.SetActive(false);
        return o;
    }

    static void AddLetter(FacetMesh m, Letter letter, Matrix3x2 place) => Trace(letter, (a, b, c) =>
    {
        Fill(m, place, a, b, c, Rim, float.MaxValue, -0.9f, s_face);
        if (a.Depth is > -2 * Grain and < Rim + 2 * Grain) Fill(m, place, a, b, c, 0, Rim, -0.9f, RimColour(letter, (a.Point + b.Point + c.Point) / 3));
        Fill(m, place, a, b, c, -Edge, Rim, 0.8f, ScreenKit.DarkInk);
        Wall(m, place, a, b, c, 0, -0.9f, 0.8f, s_shade);
        Wall(m, place, a, b, c, -Edge, 0.8f, 1.4f, ScreenKit.DarkInk);
    });

    /// <summary>Returns the colour of the rim at this point, with light from above left.</summary>
    static Colour RimColour(Letter letter, Vector2 at)
    {
        const float Nearby = 0.05f;
        var outward = new Vector2(letter.DepthAt(at - new Vector2(Nearby, 0)) - letter.DepthAt(at + new Vector2(Nearby, 0)),
            letter.DepthAt(at - new Vector2(0, Nearby)) - letter.DepthAt(at + new Vector2(0, Nearby)));
        var light = Vector2.Dot(outward, new Vector2(-0.45f, 0.9f)) / (2 * Nearby);
        return light > 0 ? Colour.Lerp(s_face, s_bright, light) : Colour.Lerp(s_face, s_shade, -light);
    }

    /// <summary>Covers the letter and its edge with small triangles.</summary>
    static void Trace(Letter letter, Action<Spot, Spot, Spot> triangle)
    {
        const float Margin = Half + Edge + Grain;
        var columns = (int)((letter.Width + 2 * Margin) / Grain) + 1;
        var rows = (int)((letter.Strokes.Max(s => s.Max(p => p.Y)) + 2 * Margin) / Grain) + 1;
        var spots = new Spot[columns + 1, rows + 1];
        for (var x = 0; x <= columns; x++)
        {
            for (var y = 0; y <= rows; y++)
            {
                var point = new Vector2(x * Grain - Margin, y * Grain - Margin);
                spots[x, y] = new Spot(point, letter.DepthAt(point));
            }
        }
        for (var x = 0; x < columns; x++)
        {
            for (var y = 0; y < rows; y++)
            {
                if (spots[x, y].Depth < -Edge - 2 * Grain) continue;
                triangle(spots[x, y], spots[x, y + 1], spots[x + 1, y + 1]);
                triangle(spots[x, y], spots[x + 1, y + 1], spots[x + 1, y]);
            }
        }
    }

    /// <summary>Adds the part of a triangle that lies between two depths.</summary>
    static void Fill(FacetMesh m, Matrix3x2 place, Spot a, Spot b, Spot c, float from, float to, float z, Colour colour)
    {
        float lowest = MathF.Min(a.Depth, MathF.Min(b.Depth, c.Depth)), deepest = MathF.Max(a.Depth, MathF.Max(b.Depth, c.Depth));
        if (deepest <= from || lowest >= to) return;
        List<Spot> shape = [a, b, c];
        if (lowest < from) shape = Cut(shape, from, 1);
        if (deepest > to) shape = Cut(shape, to, -1);
        for (var i = 2; i < shape.Count; i++) m.Triangle(At(shape[0], place, z), At(shape[i - 1], place, z), At(shape[i], place, z), colour, -Vector3.UnitZ);
    }

    /// <summary>Returns the part of a shape that is deeper than a limit, or less deep if <paramref name="side"/> is -1.</summary>
    static List<Spot> Cut(List<Spot> shape, float limit, int side)
    {
        var rest = new List<Spot>(shape.Count + 1);
        for (var i = 0; i < shape.Count; i++)
        {
            Spot here = shape[i], next = shape[(i + 1) % shape.Count];
            var isIn = (here.Depth - limit) * side >= 0;
            if (isIn) rest.Add(here);
            if (isIn != (next.Depth - limit) * side >= 0) rest.Add(Between(here, next, limit));
        }
        return rest;
    }

    /// <summary>
    /// Adds a wall from z = front to z = back. It follows the line that lies this deep inside the letter, or outside the letter if the depth is below 0.
    /// </summary>
    static void Wall(FacetMesh m, Matrix3x2 place, Spot a, Spot b, Spot c, float depth, float front, float back, Colour colour)
    {
        var crossings = new List<Spot>(2);
        foreach (var (from, to) in (ReadOnlySpan<(Spot, Spot)>)[(a, b), (b, c), (c, a)])
            if (from.Depth >= depth != to.Depth >= depth) crossings.Add(Between(from, to, depth));
        if (crossings.Count < 2) return;
        var outside = a.Depth < depth ? a : b.Depth < depth ? b : c;
        var outward = At(outside, place, 0) - At(crossings[0], place, 0);
        m.Quad(At(crossings[0], place, front), At(crossings[1], place, front), At(crossings[1], place, back), At(crossings[0], place, back), colour, outward);
    }

    static Spot Between(Spot a, Spot b, float depth) => new(Vector2.Lerp(a.Point, b.Point, (depth - a.Depth) / (b.Depth - a.Depth)), depth);

    static Vector3 At(Spot spot, Matrix3x2 place, float z) => new(Vector2.Transform(spot.Point, place), z);

    static void ForEach(Action<Letter, Matrix3x2> draw)
    {
        var x = -(s_letters.Sum(letter => letter.Width + Gap) - Gap) / 2;
        foreach (var letter in s_letters)
        {
            draw(letter, Matrix3x2.CreateRotation(letter.Lean * MathF.PI / 180, new Vector2(letter.Width / 2, 0)) * Matrix3x2.CreateTranslation(x, letter.Hop));
            x += letter.Width + Gap;
        }
    }

    /// <summary>Puts snow on the highest parts of each letter.</summary>
    /// <param name="share">Size of the heaps: above 1 when snow has just fallen, below 1 for the snow that never comes off.</param>
    static void Caps(FacetMesh m, float share)
    {
        var seed = 0;
        ForEach((letter, place) =>
        {
            var top = letter.Strokes.Max(stroke => stroke.Max(p => p.Y)) + Half;
            for (var x = -Half * 0.6f; x <= letter.Width + Half * 0.6f; x += 0.75f)
            {
                var y = top;
                while (y > top - 1.4f && letter.DepthAt(new Vector2(x, y)) < 0.1f) y -= 0.1f;
                if (y <= top - 1.4f) continue;
                var size = share * (0.75f + 0.5f * FacetMesh.Hash(++seed, 2));
                m.Boulder(At(new Spot(new Vector2(x, y), 0), place, -0.15f), new(size * 1.3f, size * 0.8f, size), Palette.FreshSnow, seed, 6, 9, 0.07f);
            }
        });
    }
}
