using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// Balls in which somebody can be rolled up, each of radius 1: <see cref="Place.Ball"/> names the one that a place uses. None is plain, or nobody would see it
/// roll.
/// </summary>
static class Balls
{
    static SceneObject Ball(string name, Action<FacetMesh> draw, Material? material = null) => Make.Template("ball_" + name).Mesh(draw, material)
        .With<ModelMesh>();

    /// <summary>Snow that lets the light through.</summary>
    public static readonly Material Soft = new("Soft snow") { Emission = 0.4f };

    /// <summary>The position of point i, if this many points are scattered evenly over a ball of radius 1.</summary>
    static Vector3 Spot(int i, int count)
    {
        var up = 1 - 2 * (i + 0.5f) / count;
        var (sin, cos) = MathF.SinCos(i * 2.4f);
        return new Vector3(cos * MathF.Sqrt(1 - up * up), up, sin * MathF.Sqrt(1 - up * up));
    }

    /// <summary>Lumps of snow, and what lay in their way.</summary>
    [Asset("Figures/ball_snow")]
    static SceneObject Snowball() => Ball("snow", m =>
    {
        m.Boulder(Vector3.Zero, new(0.95f), Snow, 3, 9, 13, 0.06f);
        for (var i = 0; i < 11; i++) m.Boulder(Spot(i, 11) * 0.72f, new(0.32f + i % 3 * 0.06f), i % 2 == 0 ? SnowShade : FreshSnow, i, 5, 7, 0.1f);
        AddTwigs(m, WoodDark, Spruce);
    }, Soft);

    [Asset("Figures/ball_mud")]
    static SceneObject Mud() => Ball("mud", m =>
    {
        Colour clay = Colour.Hex("#9A6A48"), wet = Colour.Hex("#6E4636");
        m.Boulder(Vector3.Zero, new(0.94f), clay, 5, 8, 12, 0.1f);
        for (var i = 0; i < 12; i++) m.Boulder(Spot(i, 12) * 0.74f, new(0.3f + i % 3 * 0.07f), i % 3 == 0 ? Colour.Hex("#D09A62") : wet, i, 5, 7, 0.14f);
        AddTwigs(m, Colour.Hex("#FFF0CC"), Colour.Hex("#6FA04E"));
    });

    static void AddTwigs(FacetMesh m, Colour twig, Colour leaf)
    {
        for (var i = 0; i < 6; i++)
        {
            var root = Spot(i * 2 + 1, 13);
            m.Limb(root * 0.85f, root * 1.22f + new Vector3(0.1f, 0.06f, 0), 0.05f, 0.03f, twig, 5);
            m.Boulder(root * 1.02f + new Vector3(0.14f, -0.05f, 0), new(0.14f, 0.1f, 0.12f), leaf, i, 4, 5, 0.2f);
        }
    }

    /// <summary>Loose twigs around a core, so that the viewer sees right into the ball.</summary>
    [Asset("Figures/ball_tumbleweed")]
    static SceneObject Tumbleweed() => Ball("tumbleweed", m =>
    {
        m.Boulder(Vector3.Zero, new(0.55f), Colour.Hex("#8A5A3C"), 7, 5, 8, 0.2f);
        AddTangle(m, 26);
    });

    /// <summary>A tangle of twigs around nothing.</summary>
    public static void AddTangle(FacetMesh m, int count)
    {
        for (var i = 0; i < count; i++)
        {
            Vector3 a = Spot(i, count), b = Spot((i + 5) % count, count), c = Spot((i + 9) % count, count);
            var colour = i % 3 == 0 ? Colour.Hex("#E8C07C") : i % 3 == 1 ? Colour.Hex("#C08A54") : Colour.Hex("#A06C44");
            var bend = Vector3.Normalize(a + b + new Vector3(0.01f, 0, 0)) * 1.02f;
            m.Limb(a * 0.95f, bend, 0.05f, 0.045f, colour, 4);
            m.Limb(bend, c * 0.9f, 0.045f, 0.02f, colour, 4);
        }
    }

    /// <summary>A pumpkin with ribs, a stalk, and a face that somebody has carved.</summary>
    [Asset("Figures/ball_pumpkin")]
    static SceneObject Pumpkin() => Ball("pumpkin", m =>
    {
        const int ribs = 9;
        for (var i = 0; i < ribs; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / ribs);
            m.Boulder(new(cos * 0.5f, sin * 0.5f, 0), new(0.52f, 0.52f, 0.86f), i % 2 == 0 ? Colour.Hex("#F0822E") : Colour.Hex("#D8642A"), i, 7, 8, 0);
        }
        m.Limb(new(0, 0, 0.7f), new(0.1f, 0.08f, 1.15f), 0.14f, 0.1f, Colour.Hex("#5E8A4A"), 6);

        // Towards the viewer, a grin that goes round and round.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Prism([new(side * 0.18f, 0.12f), new(side * 0.5f, 0.14f), new(side * 0.34f, 0.46f)], 0.1f, Flame, -0.88f);
        m.Prism([new(-0.5f, -0.12f), new(-0.3f, -0.42f), new(0, -0.5f), new(0.3f, -0.42f), new(0.5f, -0.12f), new(0.2f, -0.24f), new(0.1f, -0.14f),
            new(0, -0.26f), new(-0.2f, -0.22f)], 0.1f, Flame, -0.88f);
    });

    /// <summary>A small moon, craters and all.</summary>
    [Asset("Figures/ball_dust")]
    static SceneObject Moondust() => Ball("dust", m =>
    {
        Colour light = Colour.Hex("#D4D8E6"), shade = Colour.Hex("#8E96B8");
        m.Boulder(Vector3.Zero, new(0.98f), light, 2, 10, 14, 0.02f);
        for (var i = 0; i < 13; i++)
        {
            var (spot, size) = (Spot(i, 13), 0.14f + 0.09f * (i % 3));
            m.Limb(spot * 0.93f, spot * 1.02f, size * 1.2f, size, Colour.Hex("#ECEEF8"), 9);
            m.Limb(spot * 0.95f, spot * 1.03f, size * 0.75f, size * 0.75f, shade, 8);
        }
    });
}
