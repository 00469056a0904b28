using System.Numerics;

namespace Vornhale.Content;

// Bones of saurians, to be ridden, hopped over, or run into.
static partial class FossilValley
{
    internal const string Bone = "bone";

    static readonly Colour s_bone = Colour.Hex("#FFEFC9"), s_oldBone = Colour.Hex("#E9C48C"), s_hollow = Colour.Hex("#84563E");

    /// <summary>A darker colour for bones that would otherwise vanish in the sand.</summary>
    static readonly Colour s_ring = Colour.Hex("#C4895A");

    // ---- to ride on ----

    /// <summary>A tusk that lies along the way and curves up at the tip. Riders jump onto it, and the tip throws them into the air.</summary>
    [Asset(Scenery + "tusk")]
    static SceneObject Tusk() => Rideable("tusk", [(0, 1.05f), (6, 1.1f), (14, 1.15f), (22, 1.35f), (27, 2), (31, 3.1f), (34, 4.5f)], (m, line) =>
    {
        for (var i = 1; i < line.Length; i++)
        {
            float from = 1.15f - 0.15f * (i - 1), to = 1.15f - 0.15f * i;
            m.Limb(line[i - 1] - new Vector3(0, from, 0), line[i] - new Vector3(0, to, 0), from, to, i % 2 == 0 ? s_ring : s_bone, 8);
        }
        m.Boulder(line[0] - new Vector3(0.2f, 1.1f, 0), new(1.7f, 1.3f, 1.4f), s_ring, 3, 5, 8, 0.1f);
        foreach (var i in (ReadOnlySpan<int>)[1, 3, 4])
            m.Boulder(line[i] * new Vector3(1, 0, 1) - new Vector3(0, 0.4f, 0), new(1.3f, 1.1f + 0.3f * i, 1.1f), Colour.Hex("#A87058"), i, 4, 7, 0.2f);
    });

    /// <summary>A whole backbone, from tail to neck. The tail begins low enough to hop onto, and riders thrown up by a geyser can land on the back.</summary>
    [Asset(Scenery + "backbone")]
    static SceneObject Backbone() => Rideable("backbone",
        [(0, 1.1f), (5, 1.7f), (10, 2.9f), (15, 4.3f), (20, 5.3f), (25, 5.8f), (30, 5.8f), (35, 5.4f), (40, 5.1f), (44, 5.4f), (48, 6.2f)], (m, line) =>
    {
        for (var i = 1; i < line.Length; i++)
        {
            var thick = 0.3f + 0.34f * MathF.Sin(MathF.PI * i / line.Length);
            Vector3 down = new(0, thick, 0), a = line[i - 1] - down, b = line[i] - down;
            m.Limb(a, b, thick, thick, i % 2 == 0 ? s_oldBone : s_bone, 7);
            m.Boulder(b, new Vector3(0.5f, 1.15f, 1.3f) * thick, s_bone, i, 5, 8, 0.08f);
            if (i is < 3 or > 8) continue;

            // Two ribs for each vertebra between the tail and the neck, far enough back that riders can pass below the backbone.
            foreach (var (shift, depth) in (ReadOnlySpan<(float, float)>)[(-1.2f, 2.2f), (1.3f, 1.4f)])
            {
                Vector3 from = b + new Vector3(shift, 0, 0.2f), foot = new(b.X + shift - 1.4f, -1.6f, 1.6f);
                m.Curve(from, from + new Vector3(-0.6f, -0.6f, depth + 1.4f), foot + new Vector3(-1.2f, 3, depth), foot, 0.36f, 0.16f,
                    Colour.Lerp(s_bone, s_oldBone, 0.35f * depth - 0.4f), 5);
            }
        }

        // The head hangs a little, and grins.
        var neck = line[^1] + new Vector3(0.4f, -1.6f, 0.9f);
        m.Limb(line[^1] - new Vector3(0, 0.5f, 0), neck, 0.4f, 0.5f, s_oldBone, 7);
        m.Boulder(neck + new Vector3(1, -0.3f, 0), new(1.7f, 1.25f, 1.1f), s_bone, 4, 6, 9, 0.05f);
        m.Limb(neck + new Vector3(1.6f, -0.5f, 0), neck + new Vector3(4.4f, -1.7f, 0), 0.95f, 0.5f, s_bone, 8);
        m.Limb(neck + new Vector3(1, -1.5f, 0), neck + new Vector3(3.9f, -2.9f, 0), 0.4f, 0.24f, s_oldBone, 7);
        m.Boulder(neck + new Vector3(1.3f, 0.1f, -1), new(0.42f, 0.42f, 0.3f), s_hollow, 1, 5, 8, 0);
        for (var i = 0; i < 4; i++) m.Cone(neck + new Vector3(2 + 0.6f * i, -1.35f - 0.27f * i, -0.4f), 0.14f, -0.5f, s_bone, 4);
    });

    static SceneObject Rideable(string name, (float X, float Y)[] line, Action<FacetMesh, Vector3[]> draw) =>
        Rails.New(name, Bone, "Effects/rubble", line, s_bright, draw);

    [Asset("Stunts/" + Bone)]
    static Stunt_RailSlide.LineDescriptor Ridden() => StuntTemplates.Grind(Bone, "STUNT_GRIND_BONE");

    // ---- to hop over ----

    [Asset(Scenery + "stone")]
    static SceneObject Stone() => CourseProps.Rock("stone", 1, 1, m => DrawStone(m, 1, 1, 3));

    [Asset(Scenery + "stone_high")]
    static SceneObject HighStone() => CourseProps.Rock("stone_high", 0.85f, 1.4f, m => DrawStone(m, 0.85f, 1.4f, 14));

    static void DrawStone(FacetMesh m, float width, float height, int seed)
    {
        m.Boulder(new(0, 0.55f * height, 0), new(1.6f * width, 1.3f * height, 1.3f), Colour.Hex("#A9685A"), seed, 5, 7, 0.22f);
        m.Boulder(new(0.75f * width, 0.15f, -0.5f), new(0.85f * width, 0.7f, 0.7f), Colour.Hex("#8A5058"), seed + 2, 4, 6, 0.22f);
        m.Boulder(new(-0.1f, 1.42f * height, 0), new(1.25f * width, 0.5f * height, 1.05f), s_leafLight, seed + 6, 5, 8, 0.14f);
    }

    /// <summary>A skull that bit off more than it could chew. It is pale, like the sand, so it lies on a red stone, and its horns are dark.</summary>
    [Asset(Scenery + "skull")]
    static SceneObject Skull() => CourseProps.Rock("skull", 1.05f, 1.15f, DrawSkull);

    static void DrawSkull(FacetMesh m)
    {
        Colour white = Colour.Hex("#FFFBF0"), dark = Colour.Hex("#3A2230"), horn = Colour.Hex("#7E3E3A");
        m.Boulder(new(0.2f, 0.3f, 0.2f), new(1.9f, 0.95f, 1.4f), Colour.Hex("#A9584E"), 5, 5, 8, 0.2f);
        m.Boulder(new(0.3f, 1.05f, -0.2f), new(1.3f, 1.1f, 1.1f), white, 3, 6, 9, 0.05f);
        m.Limb(new(-0.3f, 0.95f, -0.2f), new(-1.6f, 0.3f, -0.2f), 0.85f, 0.5f, white, 8);
        m.Boulder(new(-0.35f, 1.3f, -1.1f), new(0.44f, 0.46f, 0.3f), dark, 1, 5, 8, 0);
        m.Boulder(new(-1.7f, 0.6f, -0.6f), new(0.16f, 0.24f, 0.18f), dark, 1, 4, 6, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Curve(new(0.3f, 1.8f, side * 0.5f), new(0.2f, 2.6f, side * 0.8f), new(-0.5f, 3.2f, side), new(-1.5f, 3, side), 0.32f, 0.05f, horn, 4);
    }

    [Asset(Scenery + "eggs")]
    static SceneObject Eggs()
    {
        var nest = CourseProps.Rock("eggs", 1.1f, 0.95f, m =>
        {
            DrawNest(m);
            foreach (var (x, z, tilt) in s_clutch)
            {
                m.Boulder(new(x, 0.85f + tilt, z), new(0.66f, 0.92f, 0.62f), x == 0 ? Colour.Hex("#BDE0D2") : Colour.Hex("#F8E6C8"), 1, 7, 10, 0);
                for (var i = 0; i < 4; i++)
                    m.Boulder(new(x - 0.3f + 0.2f * i, 0.65f + 0.36f * (i % 3), z - 0.54f), new(0.11f, 0.11f, 0.12f), Colour.Hex("#D0764E"), 1, 4, 6, 0);
            }
        });
        nest.Find("figure")!.Mimics("pots", DrawSaucepans);
        return nest;
    }

    static readonly (float X, float Z, float Tilt)[] s_clutch = [(-0.85f, 0, 0.1f), (0.85f, 0.1f, 0), (0, -0.5f, 0.05f)];

    static void DrawNest(FacetMesh m)
    {
        for (var i = 0; i < 9; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
            m.Limb(new(1.9f * cos, 0.1f, 1.2f * sin), new(1.9f * MathF.Cos(i * 0.7f + 1), 0.5f, 1.2f * MathF.Sin(i * 0.7f + 1)), 0.2f, 0.16f, i % 2 == 0
                ? s_stem : s_oldBone, 5);
        }
    }

    /// <summary>The eggs wear saucepans: somebody dressed as a kitchen is coming, and they fear the worst.</summary>
    static void DrawSaucepans(FacetMesh m)
    {
        Colour steel = Colour.Hex("#A9B6D2"), dark = Colour.Hex("#4A4F7C"), copper = Colour.Hex("#E08A4A");
        m.Origin = new(0, -0.2f, 0);
        foreach (var (x, z, tilt) in s_clutch)
        {
            var pot = x == 0 ? copper : steel;
            m.Limb(new(x, 1.3f + tilt, z), new(x, 1.95f + tilt, z), 0.66f, 0.58f, pot, 10);
            m.Limb(new(x, 1.26f + tilt, z), new(x, 1.4f + tilt, z), 0.74f, 0.74f, dark, 10);
            var side = x < 0 ? -1 : 1;
            m.Limb(new(x + side * 0.5f, 1.7f + tilt, z - 0.2f), new(x + side * 1.35f, 1.9f + tilt, z - 0.3f), 0.1f, 0.13f, dark, 6);
        }
    }

    // ---- to look at ----

    /// <summary>Six ribs beside the track, which lean towards it. The last ones are smaller.</summary>
    [Asset(Scenery + "ribs")]
    static SceneObject Ribs() => Make.Template("ribs").Mesh(m =>
    {
        m.HasNoBack = true;
        for (var i = 0; i < 6; i++)
        {
            // Each rib stands lower than the last, as the slope falls. It begins deep in the ground, as some slopes are steeper.
            float x = i * 4.8f, size = 1.08f - 0.09f * MathF.Abs(i - 1.6f);
            Vector3 foot = new(x, -2 - 0.42f * x, 0);
            m.Curve(foot + new Vector3(1.6f, -8, -2), foot + size * new Vector3(-2.4f, 9, 3), foot + size * new Vector3(-0.8f, 17, 0),
                foot + size * new Vector3(3.4f, 16.4f, -6), 0.95f * size, 0.12f, Colour.Lerp(s_bone, s_oldBone, 0.4f * (i % 2)), 8);
        }
    }, s_bright);

    /// <summary>Two ribs that lean against each other over the track, and have done for a while.</summary>
    [Asset(Scenery + "gate")]
    static SceneObject Arch()
    {
        var top = new Vector3(0, 11, 0) + Gate.Across / 2;
        return Gate.New("gate",
            m => m.Curve(new(0, -1, 0), new(2.6f, 4, 0), new(2, 10, 0), top - Gate.Across, 0.5f, 0.14f, s_bone, 8),
            m =>
            {
                m.Curve(new(0, -1, 0), new(-3.4f, 5, 0), new(-2, 11, 0), top + new Vector3(0.6f, 0.3f, 0), 0.8f, 0.16f, s_oldBone, 8);
                m.Boulder(new(0, 0, 0), new(1.5f, 0.7f, 1.2f), s_leafLight, 3, 5, 8, 0.14f);
            });
    }

    [Asset("Texts/" + Id + "_bones")]
    static TextTable BoneWords() => new("""
        STUNT_GRIND_BONE | Bone rattler! | Knochenrutsche! | Ça secoue les os ! | Fino all’osso! | ¡A roer huesos! | 骨头滑梯！
        """);
}
