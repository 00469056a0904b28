using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// What grows, what was buried, and what looks back.
static partial class BeastMountain
{
    /// <summary>With the place it goes, too.</summary>
    const string Scenery = Name + "/";

    static readonly Colour s_bark = Colour.Hex("#2C2148"), s_barkLight = Colour.Hex("#4A3A70"), s_stone = Colour.Hex("#A6A2D0"), s_stoneShade = Colour.Hex("#7C78AC");
    static readonly Colour s_orange = Colour.Hex("#FF8A2E"), s_orangeShade = Colour.Hex("#D8622E"), s_thorn = Colour.Hex("#3F6A4A"), s_eyes = Colour.Hex("#C6F45A");

    /// <summary>Lit from inside.</summary>
    static readonly Material s_glowing = new("Lantern") { Emission = 0.5f }, s_pale = new("Gravestone") { Emission = 0.22f };

    // ---- trees ----

    /// <summary>It forks until it ends in fingers.</summary>
    static void Branch(FacetMesh m, Vector3 from, Vector3 to, float radius, int seed, int level, float size)
    {
        var end = radius * 0.62f;
        m.Limb(from, to, radius, end, level < 2 ? s_bark : s_barkLight, level == 0 ? 6 : 4);
        if (level == 4) return;
        var way = to - from;
        for (var i = 0; i < 2; i++)
        {
            var turn = (i == 0 ? -1 : 1) * (0.45f + 0.5f * FacetMesh.Hash(seed, level * 2 + i));
            var (sin, cos) = MathF.SinCos(turn);
            Vector3 next = new(way.X * cos - way.Y * sin, way.X * sin + way.Y * cos, way.Z + 0.6f * (FacetMesh.Hash(level, seed + i) - 0.5f));
            Branch(m, to, to + next * (0.62f + 0.22f * FacetMesh.Hash(seed + i, level)) * (level == 0 ? size * 0.66f : 1), end, seed * 2 + i + 1, level + 1, size);
        }
    }

    /// <summary>For the hillside, where there are many: fewer fingers.</summary>
    static void BareTree(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        var top = foot + new Vector3(0.5f * MathF.Sin(turn), 3.4f * height, 0);
        mesh.Limb(foot - new Vector3(0, 0.6f, 0), top, 0.36f * width, 0.2f * width, s_bark, 5);
        for (var i = 0; i < 4; i++)
        {
            var from = Vector3.Lerp(foot, top, 0.6f + 0.133f * i);
            Vector3 elbow = from + new Vector3((i % 2 * 2 - 1) * (1.5f - 0.25f * i) * width, (0.9f + 0.2f * i) * height, 0.3f);
            mesh.Limb(from, elbow, 0.16f * width, 0.09f * width, s_bark, 4);
            mesh.Limb(elbow, elbow + new Vector3((i % 2 * 2 - 1) * 0.3f * width, 1.2f * height, 0), 0.09f * width, 0.01f, s_barkLight, 3);
            mesh.Limb(elbow, elbow + new Vector3((i % 2 * 2 - 1) * 1.1f * width, 0.5f * height, 0), 0.08f * width, 0.01f, s_barkLight, 3);
            for (var twig = 0; twig < 6; twig++)
            {
                var root = Vector3.Lerp(from, elbow, 0.45f + 0.11f * twig);
                var (sin, cos) = MathF.SinCos(MathF.PI / 2 + (i % 2 * 2 - 1) * (0.7f - 0.42f * twig + 0.3f * FacetMesh.Hash(twig, turn + i)));
                mesh.Triangle(root - new Vector3(0.07f * width, 0, 0), root + new Vector3(0.07f * width, 0, 0), root + new Vector3(cos * 0.9f * width, sin * (0.8f + 0.5f * FacetMesh.Hash(turn, twig)) * height, 0), s_barkLight, -Vector3.UnitZ);
            }
        }
    }

    /// <summary>Nothing dark stands behind the rider: near the track there is only grass.</summary>
    static void Grow(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        if (foot.Z < 24) Reeds(mesh, foot, width, height, turn);
        else BareTree(mesh, foot, 1.25f * width, 1.35f * height, turn);
    }

    static void Reeds(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(turn + i * 2.4f);
            Vector3 root = foot + new Vector3(0.4f * cos, -0.2f, 0.4f * sin) * width, tip = root + new Vector3(0.7f * cos * width, (1.1f + 0.8f * FacetMesh.Hash(i, turn)) * height, 0.3f * sin), wide = new(0.13f * width, 0, 0);
            mesh.Triangle(root - wide, root + wide, tip, Colour.Lerp(s_thorn, Colour.Hex("#7FA860"), 0.7f * FacetMesh.Hash(turn, i)), new(0, 0.5f, -1));
        }
    }

    // ---- beside the track ----

    [Asset(Scenery + "tuft")]
    static SceneObject Tuft() => Make.Template("tuft").Mesh(m => Reeds(m, new(0, -0.1f, 0), 0.8f, 0.62f, 2)).With<RandomScale>(r => r.scale = new FloatRange(0.75f, 1.4f));

    /// <summary>Out of reach, and not all upright.</summary>
    [Asset(Scenery + "graves")]
    static SceneObject Graves() => Make.Template("graves").Mesh(m =>
    {
        for (var i = 0; i < 4; i++)
        {
            m.Origin = new(i * 3.2f - 5, -0.6f, 1.4f * FacetMesh.Hash(i, 2));
            DrawStone(m, 1.2f + 0.4f * FacetMesh.Hash(i, 4), 2.4f + FacetMesh.Hash(i, 6), 0.3f * (FacetMesh.Hash(i, 8) - 0.5f));
        }
    }, s_pale);

    /// <summary>Somebody lights them every evening. Nobody has ever seen him.</summary>
    [Asset(Scenery + "pumpkins")]
    static SceneObject Pumpkins()
    {
        var o = Make.Template("pumpkins").Mesh(m =>
        {
            DrawPumpkin(m, Vector3.Zero, 1.25f);
            DrawPumpkin(m, new(2.5f, -0.9f, 0.8f), 0.8f);
        }, s_glowing);
        o.Node("faces", Vector3.Zero).Mesh(m => DrawGrin(m, Vector3.Zero, 1.25f), Make.Shining);
        o.Node("glow", new(0, 0.9f, -1.6f)).Mesh(m => Halo.Draw(m, Vector3.Zero, 3.6f, s_orange), Halo.Light);
        return o;
    }

    static void DrawPumpkin(FacetMesh m, Vector3 foot, float size)
    {
        const int ribs = 7;
        for (var i = 0; i < ribs; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / ribs + 0.4f);
            m.Boulder(foot + new Vector3(0.5f * cos, 0.85f, 0.5f * sin) * size, new Vector3(0.66f, 0.86f, 0.66f) * size, i % 2 == 0 ? s_orange : s_orangeShade, i, 6, 8, 0);
        }
        m.Limb(foot + new Vector3(0, 1.5f, 0) * size, foot + new Vector3(0.3f, 2.2f, 0) * size, 0.17f * size, 0.1f * size, s_thorn, 5);
    }

    static void DrawGrin(FacetMesh m, Vector3 foot, float size)
    {
        var z = -1.14f * size;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Prism([Flat(side * 0.2f, 0.95f), Flat(side * 0.62f, 0.98f), Flat(side * 0.38f, 1.34f)], 0.1f, Flame, z);
        for (var i = 0; i < 4; i++) m.Prism([Flat(-0.6f + 0.3f * i, 0.66f), Flat(-0.3f + 0.3f * i, 0.66f), Flat(-0.45f + 0.3f * i, i % 2 == 0 ? 0.3f : 0.44f)], 0.1f, Flame, z);

        Vector2 Flat(float x, float y) => new Vector2(foot.X, foot.Y) + new Vector2(x, y) * size;
    }

    /// <summary>A slab that somebody has cut a name into, long ago.</summary>
    static void DrawStone(FacetMesh m, float half, float height, float lean)
    {
        var (sin, cos) = MathF.SinCos(-lean);
        Vector2[] outline = [new(-half, -1.5f), new(-half, height * 0.66f), new(-half * 0.7f, height * 0.92f), new(0, height), new(half * 0.7f, height * 0.92f), new(half, height * 0.66f), new(half, -1.5f)];
        m.Prism(Array.ConvertAll(outline, p => new Vector2(p.X * cos + p.Y * sin, p.Y * cos - p.X * sin)), 0.66f, s_stone);
        for (var i = 0; i < 3; i++) m.Box(new(0.1f * i - 0.1f + height * 0.6f * sin, height * (0.66f - 0.15f * i), -0.36f), new(half * (1.1f - 0.25f * (i % 2)), 0.13f, 0.06f), s_stoneShade, lean);
    }

    // ---- in the cut face ----

    [Asset(Scenery + "skeleton")]
    static SceneObject Skeleton() => Relief.New("skeleton", 1.25f, -14, m =>
    {
        Colour wood = Colour.Hex("#7E4E9A"), inside = Colour.Hex("#3A2A62"), bone = Colour.Hex("#D8D0F0");
        m.Prism([new(-5.4f, -1), new(-5.4f, 1), new(2.6f, 1.9f), new(4.6f, 1.1f), new(4.6f, -1.1f), new(2.6f, -1.9f)], 1, wood);
        m.Prism([new(-5, -0.7f), new(-5, 0.7f), new(2.5f, 1.5f), new(4.2f, 0.9f), new(4.2f, -0.9f), new(2.5f, -1.5f)], 1, inside, -1);
        m.Boulder(new(3.1f, 0, -3), new(0.8f, 0.72f, 0.5f), bone, 1, 6, 9, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(3.3f, side * 0.28f, -5), new(0.18f, 0.2f, 0.3f), inside, 1, 4, 7, 0);
            m.Limb(new(-1.2f, side * 0.3f, -3), new(-4.7f, side * 0.45f, -3), 0.12f, 0.12f, bone, 5);
            m.Limb(new(1.9f, side * 0.5f, -3), new(-0.4f, side * 0.95f, -3), 0.11f, 0.1f, bone, 5);
        }
        m.Limb(new(2.4f, 0, -3), new(-1.2f, 0, -3), 0.13f, 0.13f, bone, 5);
        for (var i = 0; i < 4; i++) m.Limb(new(1.8f - 0.5f * i, -0.62f + 0.06f * i, -3), new(1.8f - 0.5f * i, 0.62f - 0.06f * i, -3), 0.09f, 0.09f, bone, 4);
    });

    /// <summary>Whose they are nobody has dug deep enough to say.</summary>
    [Asset(Scenery + "eyes")]
    static SceneObject Eyes() => AddEyes(Make.Template("eyes"), new(0, 0, -0.7f), 0.95f, 4.3f);

    [Asset(Scenery + "many_eyes")]
    static SceneObject ManyEyes()
    {
        var o = Make.Template("many_eyes");
        AddEyes(o.Node("first", Vector3.Zero), new(-4, 0.6f, -0.7f), 0.6f, 3.1f);
        AddEyes(o.Node("second", Vector3.Zero), new(0.5f, -1.2f, -0.7f), 0.85f, 5.2f);
        AddEyes(o.Node("third", Vector3.Zero), new(4, 0.9f, -0.7f), 0.5f, 3.8f);
        return o;
    }

    /// <param name="pause">Seconds between two blinks.</param>
    static SceneObject AddEyes(SceneObject o, Vector3 at, float size, float pause)
    {
        o.Node("pair", at).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(side * 0.8f * size, 0, 0), new(0.6f * size, 0.74f * size, 0.1f), s_eyes, 1, 6, 12, 0);
                m.Boulder(new((side * 0.8f + 0.14f) * size, -0.06f * size, -0.1f), new(0.2f * size, 0.4f * size, 0.05f), s_bark, 1, 5, 9, 0);
            }
        }, Make.Shining);
        return o.Plays(new Clip("blink", pause, loops: true).Scale("pair", (0, Vector3.One), (pause - 0.24f, Vector3.One), (pause - 0.12f, new(1.1f, 0.05f, 1)), (pause, Vector3.One)));
    }

    // ---- close before the viewer ----

    static readonly Colour s_night = Colour.Hex("#150C30");

    [Asset(Scenery + "near_tree")]
    static SceneObject NearTree() => Silhouette.New("near_tree", s_night, 0.8f, m => Branch(m, new(0, Silhouette.Foot, 0), new(1.2f, -20, 0), 1.9f, 3, 0, 1.25f));

    [Asset(Scenery + "near_cross")]
    static SceneObject NearCross() => Silhouette.New("near_cross", s_night, 0.7f, m =>
    {
        m.Box(new(0, -17, 0), new(2.2f, 28, 2), s_stone, 0.05f);
        m.Box(new(0.3f, -9.4f, 0), new(9, 2.2f, 2), s_stone, 0.05f);
        DrawStone(m, 1, 1, 0);
        m.Origin = new(-10, Silhouette.Foot + 2, 0);
        DrawStone(m, 4.4f, 15, 0.12f);
        m.Origin = new(10, Silhouette.Foot, 0);
        DrawStone(m, 4, 13, -0.1f);
    });

    /// <summary>Railings, and what hangs on them.</summary>
    [Asset(Scenery + "near_railings")]
    static SceneObject NearRailings() => Silhouette.New("near_railings", s_night, 0.8f, m =>
    {
        for (var i = 0; i < 8; i++)
        {
            float x = i * 3 - 10.5f, top = -8 - 1.2f * MathF.Abs(i - 3.5f);
            m.Limb(new(x, Silhouette.Foot, 0), new(x, top, 0), 0.4f, 0.34f, s_bark, 5);
            m.Cone(new(x, top, 0), 0.8f, 2.4f, s_bark, 4);
        }
        foreach (var y in (ReadOnlySpan<float>)[-15, -22]) m.Limb(new(-12, y, 0), new(12, y - 0.6f, 0), 0.34f, 0.34f, s_bark, 5);
    });
}
