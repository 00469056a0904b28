using System.Numerics;

namespace Vornhale.Content;

/// <summary>The name of the game as big letters in the snow, first under caps of snow, then without.</summary>
static class TitleLetters
{
    const float Gap = 2.1f, Thickness = 0.72f;

    /// <summary>The middle line of each stroke; small letters are 4.2 high.</summary>
    static readonly (float Width, Vector2[][] Strokes)[] s_letters =
    [
        (4.8f, [[new(0, 6), new(2.4f, 0), new(4.8f, 6)]]),
        (4.2f, [Arc(2.1f, 2.1f, 2.1f, 0, 360)]),
        (2.7f, [[new(0, 4.2f), new(0, 0)], Arc(1.9f, 2.2f, 1.9f, 180, 62)]),
        (3.9f, [[new(0, 4.2f), new(0, 0)], Arch()]),
        (3.9f, [[new(0, 6.4f), new(0, 0)], Arch()]),
        (4.2f, [Arc(2.1f, 2.1f, 2.1f, 0, 360), [new(4.2f, 4.2f), new(4.2f, 0)]]),
        (0, [[new(0, 6.4f), new(0, 0)]]),
        (4.2f, [[new(0.1f, 2.1f), new(4.2f, 2.1f)], Arc(2.1f, 2.1f, 2.1f, 0, 312)]),
    ];

    static Vector2[] Arc(float x, float y, float radius, float from, float to)
    {
        var points = new Vector2[(int)(MathF.Abs(to - from) / 22.5f) + 1];
        for (var i = 0; i < points.Length; i++)
        {
            var (sin, cos) = MathF.SinCos((from + (to - from) * i / (points.Length - 1)) * MathF.PI / 180);
            points[i] = new Vector2(x + cos * radius, y + sin * radius);
        }
        return points;
    }

    static Vector2[] Arch() => [.. Arc(1.95f, 2.25f, 1.95f, 180, 0), new(3.9f, 0)];

    [Asset("World/Title")]
    static SceneObject Build()
    {
        var o = Make.Template("Title");
        var title = o.Add<Title>();
        title.pivot = o.Node("Pivot", Vector3.Zero);
        title.pivot.LocalScale = Vector3.Zero;
        title.flipNode = title.pivot.Node("Flip", Vector3.Zero);
        title.normalModel = title.flipNode.Node("Letters", Vector3.Zero).Mesh(Letters, Make.Shining);
        title.coveredModel = title.flipNode.Node("Covered", Vector3.Zero).Mesh(Letters, Make.Shining);
        title.coveredModel.Node("Snow", Vector3.Zero).Mesh(Caps);
        title.revealEffects = title.flipNode.Node("Burst", new(0, 5, -0.6f)).With<ParticleSystem>(p =>
        {
            p.shape = ParticleShape.Lump;
            (p.rate, p.burst, p.maxParticles, p.duration, p.minLifetime, p.maxLifetime) = (0, 190, 190, 0.1f, 0.7f, 1.7f);
            (p.minSize, p.maxSize, p.startScale, p.middleScale, p.endScale) = (0.35f, 1.5f, 0.7f, 1, 0);
            (p.spread, p.minSpeed, p.maxSpeed, p.gravity, p.drag, p.spin) = (70, 6, 19, 22, 0.6f, 260);
            (p.startColour, p.endColour, p.box) = (Colour.Hex("#FFFDFF"), Palette.SnowShade, new Vector3(40, 1, 1));
        });
        foreach (var look in title.flipNode.Children) look.LocalScale = new Vector3(0.84f);
        title.revealEffects.SetActive(false);
        title.coveredModel.SetActive(false);
        return o;
    }

    static void Letters(FacetMesh m) => ForEach((x, stroke) =>
    {
        Ribbon(m, stroke, x, Thickness, -0.9f, 0.7f, 0, Colour.Hex("#FFC93C"), Colour.Hex("#FFF0B0"), Colour.Hex("#E58A1E"));

        // A dark edge behind, so that the name reads before any sky.
        Ribbon(m, stroke, x, Thickness + 0.5f, 0.7f, 1.3f, 0.5f, ScreenKit.DarkInk, ScreenKit.DarkInk, ScreenKit.DarkInk);
    });

    /// <summary>A flat bar along a line, as deep as from <paramref name="front"/> to <paramref name="back"/>.</summary>
    static void Ribbon(FacetMesh m, Vector2[] line, float x, float half, float front, float back, float longer, Colour face, Colour upper, Colour lower)
    {
        var isClosed = Vector2.Distance(line[0], line[^1]) < 0.01f;
        Vector2 lastLeft = default, lastRight = default;
        for (var i = 0; i < line.Length; i++)
        {
            var before = Way(i > 0 ? i - 1 : isClosed ? line.Length - 2 : 0);
            var after = Way(i < line.Length - 1 ? i : isClosed ? 0 : i - 1);
            var middle = Vector2.Normalize(before + after);
            var across = new Vector2(-middle.Y, middle.X) * (half / MathF.Max(0.6f, Vector2.Dot(middle, after)));
            var point = line[i] + new Vector2(x, 0);
            if (!isClosed && i == 0) point -= after * (half * 0.6f + longer);
            if (!isClosed && i == line.Length - 1) point += before * (half * 0.6f + longer);
            Vector2 left = point + across, right = point - across;
            if (i > 0)
            {
                m.Quad(new(lastLeft, front), new(left, front), new(right, front), new(lastRight, front), face, -Vector3.UnitZ);
                Side(lastLeft, left, left - right);
                Side(lastRight, right, right - left);
            }
            if (!isClosed && i == 0) Side(left, right, -after);
            if (!isClosed && i == line.Length - 1) Side(left, right, before);
            (lastLeft, lastRight) = (left, right);
        }

        Vector2 Way(int from) => Vector2.Normalize(line[from + 1] - line[from]);

        void Side(Vector2 a, Vector2 b, Vector2 outward) =>
            m.Quad(new(a, front), new(b, front), new(b, back), new(a, back), Vector2.Normalize(outward).Y > 0.2f ? upper : lower, new Vector3(outward, 0));
    }

    static void ForEach(Action<float, Vector2[]> draw)
    {
        var width = -Gap;
        foreach (var letter in s_letters) width += letter.Width + Gap;
        var x = -width / 2;
        foreach (var letter in s_letters)
        {
            foreach (var stroke in letter.Strokes) draw(x, stroke);
            x += letter.Width + Gap;
        }
    }

    /// <summary>Snow lies where a stroke looks up.</summary>
    static void Caps(FacetMesh m)
    {
        var seed = 0;
        ForEach((x, stroke) =>
        {
            var top = stroke.Max(p => p.Y);
            if (top < 3) return;
            foreach (var point in stroke)
            {
                if (point.Y < top - 0.9f) continue;
                var size = 0.85f + 0.5f * FacetMesh.Hash(++seed, 2);
                m.Boulder(new(point.X + x, point.Y + 0.55f, -0.15f), new(size * 1.25f, size * 0.85f, size), Palette.Snow, seed);
            }
        });
    }
}
