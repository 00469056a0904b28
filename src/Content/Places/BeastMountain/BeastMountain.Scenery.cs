/*
 * Draws the scenery of the place: plants and trees, things that stand beside the track, reliefs
 * for the cut face below it, and dark shapes close to the viewer. The Asset methods build
 * templates, while helpers such as Branch, Reeds, DrawStone and DrawPumpkin add facets to a mesh
 * that the caller hands them and keep nothing themselves. Where a helper takes no place, the
 * caller moves the mesh's Origin first, and Origin and Haze hold for what is drawn after them. The
 * viewer looks from negative z, so details get a smaller z than what they lie on. Parts that need
 * another material, such as a glow, get a node of their own.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// What grows, what was buried, and what looks back.
static partial class BeastMountain
{
    /// <summary>The place's own folder, which is unloaded with it.</summary>
    const string Scenery = Name + "/";

    static readonly Colour s_bark = Colour.Hex("#2C2148"), s_barkLight = Colour.Hex("#4A3A70"), s_stone = Colour.Hex("#A6A2D0"),
        s_stoneShade = Colour.Hex("#7C78AC");

    /// <summary>Colours for what stands on the track: hardly anything else is as pale, or as green.</summary>
    static readonly Colour s_bone = Colour.Hex("#F2ECFF"), s_mossy = Colour.Hex("#8CCC62");
    /// <summary>
    /// The two oranges alternate over the ribs of a pumpkin and also colour the bits it breaks
    /// into. s_eyes serves the wisps as well as the eyes.
    /// </summary>
    static readonly Colour s_orange = Colour.Hex("#FF8A2E"), s_orangeShade = Colour.Hex("#D8622E"), s_thorn = Colour.Hex("#3F6A4A"),
        s_eyes = Colour.Hex("#C6F45A");

    /// <summary>Materials that glow as if lit from inside.</summary>
    static readonly Material s_glowing = new("Lantern") { Emission = 0.5f }, s_pale = new("Gravestone") { Emission = 0.22f },
        s_bright = new("Bones") { Emission = 0.34f };

    // ---- trees ----

    /// <summary>A branch that forks until it ends in fingers.</summary>
    static void Branch(FacetMesh m, Vector3 from, Vector3 to, float radius, int seed, int level, float size)
    {
        // Both forks start with the radius at which this branch ends, so there is no step at the
        // joint.
        var end = radius * 0.62f;
        m.Limb(from, to, radius, end, level < 2 ? s_bark : s_barkLight, level == 0 ? 6 : 4);
        // Comes after the drawing, so level 4 still gets its limb: 1 + 2 + 4 + 8 + 16 make 31
        // limbs for a tree. One more level would double that.
        if (level == 4) return;
        var way = to - from;
        for (var i = 0; i < 2; i++)
        {
            // One fork turns right and the other left. A hash of 0.5 gives 0.7 radians, about 40
            // degrees.
            var turn = (i == 0 ? -1 : 1) * (0.45f + 0.5f * FacetMesh.Hash(seed, level * 2 + i));
            var (sin, cos) = MathF.SinCos(turn);
            // Turns the direction in the plane that the viewer sees and shifts it a little in
            // depth, so that the tree isn't flat.
            Vector3 next = new(way.X * cos - way.Y * sin, way.X * sin + way.Y * cos, way.Z + 0.6f * (FacetMesh.Hash(level, seed + i) - 0.5f));
            // size counts only at the first fork. Each branch takes its length from the one
            // before, so the finer ones inherit it, and applying it again would multiply it at
            // each level. The seeds 2n + 1 and 2n + 2 differ for each branch: 3 leads to 7 and 8.
            Branch(m, to, to + next * (0.62f + 0.22f * FacetMesh.Hash(seed + i, level)) * (level == 0 ? size * 0.66f : 1), end, seed * 2 + i + 1, level + 1,
                size);
        }
    }

    /// <summary>A bare tree for the hillside, with fewer fingers, as there are many of these trees.</summary>
    static void BareTree(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        var top = foot + new Vector3(0.5f * MathF.Sin(turn), 3.4f * height, 0);
        // Starts 0.6 below the foot, so that no gap shows where the ground falls away.
        mesh.Limb(foot - new Vector3(0, 0.6f, 0), top, 0.36f * width, 0.2f * width, s_bark, 5);
        for (var i = 0; i < 4; i++)
        {
            // Four branches between 60 percent of the trunk and its top.
            var from = Vector3.Lerp(foot, top, 0.6f + 0.133f * i);
            // Sides alternate. The lowest branch reaches 1.5 out and 0.9 up, the highest 0.75 out
            // and 1.5 up, which narrows the crown.
            Vector3 elbow = from + new Vector3((i % 2 * 2 - 1) * (1.5f - 0.25f * i) * width, (0.9f + 0.2f * i) * height, 0.3f);
            mesh.Limb(from, elbow, 0.16f * width, 0.09f * width, s_bark, 4);
            mesh.Limb(elbow, elbow + new Vector3((i % 2 * 2 - 1) * 0.3f * width, 1.2f * height, 0), 0.09f * width, 0.01f, s_barkLight, 3);
            mesh.Limb(elbow, elbow + new Vector3((i % 2 * 2 - 1) * 1.1f * width, 0.5f * height, 0), 0.08f * width, 0.01f, s_barkLight, 3);
            for (var twig = 0; twig < 6; twig++)
            {
                // The twigs sit on the outer part of the branch, from 45 percent up to its tip.
                var root = Vector3.Lerp(from, elbow, 0.45f + 0.11f * twig);
                // Fans the twigs out around the vertical: the first leans back towards the trunk
                // and the last points outwards, almost level. The sign of the side mirrors this
                // for branches on the left.
                var (sin, cos) = MathF.SinCos(MathF.PI / 2 + (i % 2 * 2 - 1) * (0.7f - 0.42f * twig + 0.3f * FacetMesh.Hash(twig, turn + i)));
                // A single triangle that faces the viewer is enough for a twig, and there are 24
                // on each tree.
                mesh.Triangle(root - new Vector3(0.07f * width, 0, 0), root + new Vector3(0.07f * width, 0, 0),
                    root + new Vector3(cos * 0.9f * width, sin * (0.8f + 0.5f * FacetMesh.Hash(turn, twig)) * height, 0), s_barkLight, -Vector3.UnitZ);
            }
        }
    }

    /// <summary>Grass near the track, so that nothing dark is behind the rider, and bare trees further up the hill.</summary>
    static void Grow(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        // Depth decides: anything less than 24 behind the track gets grass, and from 24 on it is a
        // tree, drawn larger than asked for.
        if (foot.Z < 24) Reeds(mesh, foot, width, height, turn);
        else BareTree(mesh, foot, 1.25f * width, 1.35f * height, turn);
    }

    static void Reeds(FacetMesh mesh, Vector3 foot, float width, float height, float turn)
    {
        for (var i = 0; i < 7; i++)
        {
            // 2.4 radians is close to the golden angle, so the seven blades spread around the foot
            // without lining up.
            var (sin, cos) = MathF.SinCos(turn + i * 2.4f);
            // The roots are slightly below the foot. The hash varies the height, and the tip leans
            // the same way as the root stands from the middle.
            Vector3 root = foot + new Vector3(0.4f * cos, -0.2f, 0.4f * sin) * width,
                tip = root + new Vector3(0.7f * cos * width, (1.1f + 0.8f * FacetMesh.Hash(i, turn)) * height, 0.3f * sin), wide = new(0.13f * width, 0, 0);
            mesh.Triangle(root - wide, root + wide, tip, Colour.Lerp(s_thorn, Colour.Hex("#7FA860"), 0.7f * FacetMesh.Hash(turn, i)), new(0, 0.5f, -1));
        }
    }

    // ---- beside the track ----

    [Asset(Scenery + "tuft")]
    static SceneObject Tuft() => Make.Template("tuft").Mesh(m => Reeds(m, new(0, -0.1f, 0), 0.8f, 0.62f, 2)).Grows(0.75f, 1.4f);

    /// <summary>Graves out of reach, not all upright, and half in the dark.</summary>
    [Asset(Scenery + "graves")]
    static SceneObject Graves() => Make.Template("graves").Mesh(m =>
    {
        // Places the stones at -5, -1.8, 1.4 and 4.6, with their depth, width, height and lean
        // taken from hashes of the index.
        for (var i = 0; i < 4; i++)
        {
            // DrawStone draws around the origin, so the origin has to move before each call.
            m.Origin = new(i * 3.2f - 5, -0.6f, 1.4f * FacetMesh.Hash(i, 2));
            m.Haze = (Colour.Hex("#54488C"), 0.62f);
            // Subtracting 0.5 lets stones lean either way: a hash of 0.5 stands upright, and 0.9
            // gives 0.12 radians.
            DrawStone(m, 1.2f + 0.4f * FacetMesh.Hash(i, 4), 2.4f + FacetMesh.Hash(i, 6), 0.3f * (FacetMesh.Hash(i, 8) - 0.5f));
        }
    });

    /// <summary>
    /// The tips of the candles. Only these vary, as the wax always starts at the same depth below
    /// the ground.
    /// </summary>
    static readonly Vector3[] s_candles = [new(-1.8f, 2.4f, 0.2f), new(-0.6f, 3.2f, -0.3f), new(0.7f, 1.7f, 0.1f), new(1.8f, 0.5f, -0.2f)];

    [Asset(Scenery + "candles")]
    static SceneObject Candles()
    {
        var o = Make.Template("candles").Mesh(m =>
        {
            foreach (var tip in s_candles)
            {
                m.Limb(tip with { Y = -2 }, tip, 0.56f, 0.44f, Colour.Hex("#A03A68"), 6);
                m.Cone(tip, 0.4f, 1.3f, Flame, 5);
            }
        }, Make.Shining);
        // Halo.Light is another material than that of the candles, so the glow can't be in their
        // mesh.
        o.Node("glow", new(0, 2.8f, -0.8f)).Mesh(m => Halo.Draw(m, Vector3.Zero, 5.4f, Colour.Hex("#FFA24A")), Halo.Light);
        return o;
    }

    [Asset(Scenery + "wisps")]
    static SceneObject Wisps()
    {
        ReadOnlySpan<(Vector3 Place, float Size)> wisps = [(new(-3.2f, 2.6f, 0), 0.5f), (new(0.3f, 4.2f, 1), 0.66f), (new(3.4f, 1.4f, 0.4f), 0.82f)];
        // Two meshes, as flames and halos have different materials. The loop fills both, and they
        // are built once it is done.
        var (flames, light) = (new FacetMesh(), new FacetMesh());
        foreach (var (place, size) in wisps)
        {
            flames.Boulder(place, new(size), Colour.Hex("#E8FFC0"), 1, 5, 8, 0);
            flames.Cone(place + new Vector3(0, 0.4f * size, 0), 0.8f * size, 2.1f * size, s_eyes, 6);
            // 1.4 nearer to the viewer than its flame, so that the light lies over it.
            Halo.Draw(light, place + new Vector3(0, 0.3f, -1.4f), 4.6f * size, Colour.Hex("#9CF06A"));
        }
        var o = Make.Template("wisps");
        // Mesh returns the node it was called on, so "glow" becomes a child of "flames" and moves
        // along when the clip moves the flames.
        o.Node("flames", Vector3.Zero).Mesh(flames.Build("wisps"), Make.Shining).Node("glow", Vector3.Zero).Mesh(light.Build("light of wisps"), Halo.Light);
        // Both tracks end at 3.2 with the values they had at 0, so the loop has no jump. The clip
        // finds its node by the name "flames".
        return o.Plays(new Clip("dance", 3.2f, loops: true).Ease(EaseKind.SineInOut)
            .Move("flames", (0, Vector3.Zero), (0.8f, new(0.9f, 0.9f, 0)), (1.7f, new(0.2f, -0.3f, 0)), (2.5f, new(-0.8f, 0.7f, 0)), (3.2f, Vector3.Zero))
            .Turn("flames", (0, 0), (0.8f, 14), (2.3f, -16), (3.2f, 0)));
    }

    /// <summary>A vault for a family that likes to stay together. The door opens from inside.</summary>
    [Asset(Scenery + "vault")]
    static SceneObject Vault()
    {
        Colour wall = Colour.Hex("#8C70A8"), shade = Colour.Hex("#654C88"), roof = Colour.Hex("#3A2858"), light = Colour.Hex("#C6F45A");
        var o = Make.Template("vault").Mesh(m =>
        {
            // Reaches up to 3, where the columns and the door begin.
            m.Box(new(0, -1, 1), new(13, 8, 6), shade);
            m.Box(new(0, 6.4f, 2), new(10.4f, 7, 4.6f), wall);
            m.Prism([new(-6.6f, 9.8f), new(0, 13.6f), new(6.6f, 9.8f)], 6.4f, roof, 1);
            // A smaller gable in front of the roof, which leaves the dark roof visible as a rim.
            m.Prism([new(-4.4f, 10.2f), new(0, 12.7f), new(4.4f, 10.2f)], 0.3f, wall, -2.3f);
            for (var i = 0; i < 4; i++)
            {
                // Puts the columns at -4.95, -1.65, 1.65 and 4.95, with the door in the gap in the
                // middle.
                var x = (i - 1.5f) * 3.3f;
                m.Limb(new(x, 3, -1), new(x, 9.2f, -1), 0.62f, 0.5f, Colour.Hex("#B89CCC"), 7);
                m.Box(new(x, 9.5f, -1), new(1.5f, 0.6f, 1.5f), wall);
            }
            m.Boulder(new(0, 14.3f, 1), new(0.8f, 0.9f, 0.8f), Colour.Hex("#E8DCF8"), 2, 6, 8, 0);
        }, s_pale);
        o.Node("light", Vector3.Zero).Mesh(m =>
        {
            // The door is open.
            m.Prism([new(-1.2f, 3), new(-1.2f, 7.4f), new(0, 8.4f), new(1.2f, 7.4f), new(1.2f, 3)], 0.2f, light, -0.5f);
            // Two eyes in the gable, at -2.5 and so just in front of it.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(side * 0.36f, 11.2f, -2.5f), new(0.3f, 0.4f, 0.1f), light, 1, 4, 8, 0);
        }, Make.Shining);
        // Centred on the doorway, which goes from 3 to 8.4.
        o.Node("glow", new(0, 5.6f, -1.8f)).Mesh(m => Halo.Draw(m, Vector3.Zero, 6, Colour.Hex("#8CE86A")), Halo.Light);
        return o;
    }

    static void DrawPumpkin(FacetMesh m, Vector3 foot, float size)
    {
        const int ribs = 7;
        for (var i = 0; i < ribs; i++)
        {
            // Seven ribs in a ring of radius 0.5, turned by 0.4. Each is 0.86 high either way from
            // 0.85, so the pumpkin rests on its foot.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / ribs + 0.4f);
            m.Boulder(foot + new Vector3(0.5f * cos, 0.85f, 0.5f * sin) * size, new Vector3(0.66f, 0.86f, 0.66f) * size, i % 2 == 0 ? s_orange : s_orangeShade,
                i, 6, 8, 0);
        }
        m.Limb(foot + new Vector3(0, 1.5f, 0) * size, foot + new Vector3(0.3f, 2.2f, 0) * size, 0.17f * size, 0.1f * size, s_thorn, 5);
    }

    static void DrawGrin(FacetMesh m, Vector3 foot, float size)
    {
        // The foremost rib reaches about 1.15 times the size towards the viewer, so the face lies
        // right on the skin. All three faces use this depth; if the ribs change, it has to change
        // with them.
        var z = -1.14f * size;
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Prism([Flat(side * 0.2f, 0.95f), Flat(side * 0.62f, 0.98f), Flat(side * 0.38f, 1.34f)], 0.1f, Flame, z);
        // Four triangles side by side from -0.6 to 0.6, with points that end at 0.3 and 0.44 in
        // turn.
        for (var i = 0; i < 4; i++)
            m.Prism([Flat(-0.6f + 0.3f * i, 0.66f), Flat(-0.3f + 0.3f * i, 0.66f), Flat(-0.45f + 0.3f * i, i % 2 == 0 ? 0.3f : 0.44f)], 0.1f, Flame, z);

        // Scales first and then moves to the foot. Only x and y of the foot count, as the depth
        // comes from the size alone.
        Vector2 Flat(float x, float y) => new Vector2(foot.X, foot.Y) + new Vector2(x, y) * size;
    }

    /// <summary>A pumpkin's face, cut by somebody who was afraid of it himself.</summary>
    static void DrawFright(FacetMesh m, Vector3 foot, float size)
    {
        // Each row is a middle with half a width and half a height, and turns into an outline with
        // eight corners. The eyes differ in size, and the mouth is higher than wide.
        foreach (var (x, y, wide, high) in (ReadOnlySpan<(float, float, float, float)>)[(-0.42f, 1.14f, 0.2f, 0.2f), (0.42f, 1.14f, 0.26f, 0.26f),
            (0, 0.5f, 0.24f, 0.3f)])
            m.Prism([.. Enumerable.Range(0, 8).Select(i =>
                new Vector2(foot.X, foot.Y) + size * new Vector2(x + wide * MathF.Cos(i * MathF.Tau / 8), y + high * MathF.Sin(i * MathF.Tau / 8)))], 0.1f,
                Flame, -1.14f * size);
    }

    /// <summary>A pumpkin's face that winks: it knows something about whoever rides past.</summary>
    static void DrawWink(FacetMesh m, Vector3 foot, float size)
    {
        // A slanted strip for the closed eye, then the open one. The mouth is three convex pieces
        // that meet at -0.1 and 0.14, so move shared corners together.
        Part(new(-0.66f, 1.1f), new(-0.66f, 1.2f), new(-0.2f, 1.14f), new(-0.2f, 1.04f));
        Part(new(0.2f, 0.96f), new(0.26f, 1.34f), new(0.56f, 1.34f), new(0.62f, 0.96f));
        Part(new(-0.62f, 0.72f), new(-0.1f, 0.56f), new(-0.1f, 0.34f), new(-0.4f, 0.44f));
        Part(new(-0.1f, 0.56f), new(0.14f, 0.56f), new(0.14f, 0.44f), new(-0.1f, 0.44f));
        Part(new(0.14f, 0.56f), new(0.62f, 0.72f), new(0.4f, 0.44f), new(0.14f, 0.34f));

        void Part(params Vector2[] corners) => m.Prism(Array.ConvertAll(corners, corner => new Vector2(foot.X, foot.Y) + corner * size), 0.1f, Flame,
            -1.14f * size);
    }

    /// <summary>A slab that somebody carved a name into, long ago.</summary>
    static void DrawStone(FacetMesh m, float half, float height, float lean)
    {
        // With the angle negated, the formula below turns the outline anticlockwise for a positive
        // lean: at 0.1 the top of the stone moves to the left.
        var (sin, cos) = MathF.SinCos(-lean);
        // Goes 5 below the foot, so that a leaning stone doesn't show its lower edge.
        Vector2[] outline = [new(-half, -5), new(-half, height * 0.66f), new(-half * 0.7f, height * 0.92f), new(0, height), new(half * 0.7f, height * 0.92f),
            new(half, height * 0.66f), new(half, -5)];
        m.Prism(Array.ConvertAll(outline, p => new Vector2(p.X * cos + p.Y * sin, p.Y * cos - p.X * sin)), 0.66f, s_stone);
        // The lines of writing move along with the lean, by the shift that belongs to 60 percent
        // of the height, and are turned by the same angle. The stone is 0.66 thick, so -0.36 puts
        // them just in front of its face.
        for (var i = 0; i < 3; i++)
            m.Box(new(0.1f * i - 0.1f + height * 0.6f * sin, height * (0.66f - 0.15f * i), -0.36f), new(half * (1.1f - 0.25f * (i % 2)), 0.13f, 0.06f),
                s_stoneShade, lean);
    }

    // ---- in the cut face ----

    [Asset(Scenery + "skeleton")]
    static SceneObject Skeleton() => Relief.New("skeleton", 1.25f, -14, m =>
    {
        Colour wood = Colour.Hex("#7E4E9A"), inside = Colour.Hex("#3A2A62"), bone = Colour.Hex("#D8D0F0");
        // The coffin lies on its side along x, with the head at the broad end on the right.
        // Smaller z comes nearer to the viewer: the wood, its inside at -1, the bones at -3 and
        // the eye sockets at -5.
        m.Prism([new(-5.4f, -1), new(-5.4f, 1), new(2.6f, 1.9f), new(4.6f, 1.1f), new(4.6f, -1.1f), new(2.6f, -1.9f)], 1, wood);
        m.Prism([new(-5, -0.7f), new(-5, 0.7f), new(2.5f, 1.5f), new(4.2f, 0.9f), new(4.2f, -0.9f), new(2.5f, -1.5f)], 1, inside, -1);
        m.Boulder(new(3.1f, 0, -3), new(0.8f, 0.72f, 0.5f), bone, 1, 6, 9, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(3.3f, side * 0.28f, -5), new(0.18f, 0.2f, 0.3f), inside, 1, 4, 7, 0);
            // The legs, and after them the arms, mirrored by side; the spine follows once, outside
            // the loop.
            m.Limb(new(-1.2f, side * 0.3f, -3), new(-4.7f, side * 0.45f, -3), 0.12f, 0.12f, bone, 5);
            m.Limb(new(1.9f, side * 0.5f, -3), new(-0.4f, side * 0.95f, -3), 0.11f, 0.1f, bone, 5);
        }
        m.Limb(new(2.4f, 0, -3), new(-1.2f, 0, -3), 0.13f, 0.13f, bone, 5);
        // The ribs get shorter towards the legs, from 0.62 on either side of the spine to 0.44.
        for (var i = 0; i < 4; i++) m.Limb(new(1.8f - 0.5f * i, -0.62f + 0.06f * i, -3), new(1.8f - 0.5f * i, 0.62f - 0.06f * i, -3), 0.09f, 0.09f, bone, 4);
    });

    /// <summary>An underground room, with its lamp on.</summary>
    static SceneObject Burrow(string name, float lampX, Action<FacetMesh> furnish)
    {
        Colour floor = Colour.Hex("#7A5AA8"), cord = Colour.Hex("#8A5A8E");
        var burrow = Relief.New(name, 1.35f, 0, m =>
        {
            // The two ellipses differ by 0.5 in both directions, which leaves a rim of even width
            // around the dark room.
            m.Prism(Ellipse(0, 0, 6.6f, 4.4f), 1, Colour.Hex("#5C4490"), 1);
            m.Prism(Ellipse(0, 0, 6.1f, 3.9f), 1, Colour.Hex("#1C1238"), -0.5f);
            // The top of the floor is at -2.2, so whatever furnish adds should stand at about that
            // height.
            m.Prism([new(-5, -2.2f), new(5, -2.2f), new(4, -3.1f), new(-4, -3.1f)], 1, floor, -2);
            m.Limb(new(lampX, 3.7f, -3), new(lampX, 2.3f, -3), 0.06f, 0.06f, cord, 4);
            // The shade is at -4: furniture with a smaller z covers it, and with a greater one
            // goes behind it.
            m.Prism([new(lampX - 0.7f, 1.7f), new(lampX + 0.7f, 1.7f), new(lampX + 0.3f, 2.4f), new(lampX - 0.3f, 2.4f)], 1, s_lamplight, -4);
            furnish(m);
        });
        // This node isn't scaled with the relief, so the lamp's place is multiplied by the 1.35
        // given to Relief.New.
        burrow.Node("glow", new(1.35f * lampX, 2.2f, -1.5f)).Mesh(m => Halo.Draw(m, Vector3.Zero, 4.6f, Colour.Hex("#FF9A4A")), Halo.Light);
        return burrow;
    }

    /// <summary>
    /// width and height are measured from the middle, so the shape is twice as wide and high. It
    /// has 18 corners, and the first isn't repeated at the end.
    /// </summary>
    static Vector2[] Ellipse(float x, float y, float width, float height)
    {
        var outline = new Vector2[18];
        for (var i = 0; i < outline.Length; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / outline.Length);
            outline[i] = new(x + width * cos, y + height * sin);
        }
        return outline;
    }

    /// <summary>The den of a small chomper, fast asleep.</summary>
    [Asset(Scenery + "den")]
    static SceneObject Den() => Burrow("den", 1, m =>
    {
        Colour wood = Colour.Hex("#8A5A8E"), fur = Colour.Hex("#C4AEEC"), tip = Colour.Hex("#EDE2FF");
        m.Box(new(-0.9f, -1.6f, -3), new(6, 0.5f, 1), wood);
        foreach (var x in (ReadOnlySpan<float>)[-3.8f, 2]) m.Box(new(x, -1.3f, -3), new(0.4f, 1.9f, 1), wood);

        // The tufts of his fur. Nobody that round needs a pillow.
        for (var i = 0; i < 11; i++)
        {
            // Eleven tufts from 0.1 to 3.1 radians, over the upper half of the head from right to
            // left.
            var (sin, cos) = MathF.SinCos(0.1f + i * 0.3f);
            Vector2 middle = new(-1.9f, 0), outward = new(cos, sin), aside = new(-0.4f * sin, 0.4f * cos);
            // Starts at 1.2, inside the head's radius of 1.6. The head is drawn nearer and hides
            // that, so 0.5 of each tuft sticks out.
            m.Prism([middle + 1.2f * outward + aside, middle + 1.2f * outward - aside, middle + 2.1f * outward], 1, i % 2 == 0 ? fur : tip, -4);
        }
        m.Prism(Ellipse(-1.9f, 0, 1.6f, 1.6f), 1, fur, -5);
        foreach (var x in (ReadOnlySpan<float>)[-2.5f, -1.3f]) m.Box(new(x, 0.5f, -6), new(0.7f, 0.14f, 1), s_bark, x < -2 ? 0.2f : -0.2f);
        m.Box(new(-1.9f, -0.35f, -6), new(1.7f, 0.18f, 1), s_bark);
        for (var i = 0; i < 3; i++) m.Prism([new(-2.6f + 0.5f * i, -0.4f), new(-2.2f + 0.5f * i, -0.4f), new(-2.4f + 0.5f * i, -0.85f)], 1, Cream, -6.5f);
        // The blanket has the smallest z in the room, so it covers the lower edge of the head and
        // the bed.
        m.Prism([new(-3.5f, -1.5f), new(-3.1f, -0.7f), new(1.2f, -0.6f), new(1.9f, -1.5f)], 1, Colour.Hex("#5FAE62"), -7);

        // A bedside table, and a glass for his teeth.
        m.Box(new(3.5f, -1.5f, -3), new(1.5f, 1.5f, 1), wood);
        // Its lower edge is at -0.75, exactly on top of the table.
        m.Box(new(3.3f, -0.4f, -4), new(0.5f, 0.7f, 1), Colour.Hex("#BFE4F4"));
    });

    [Asset(Scenery + "card_game")]
    static SceneObject CardGame() => Burrow("card_game", -0.2f, m =>
    {
        Colour wood = Colour.Hex("#A0648C"), bone = Colour.Hex("#E4DCF6"), inside = Colour.Hex("#2A1A48");
        m.Box(new(0, -0.7f, -3), new(4.4f, 0.4f, 1), wood);
        m.Box(new(0, -1.6f, -3), new(0.5f, 1.6f, 1), wood);

        // The player on the left is a skeleton: skull, jaw, sockets, spine, ribs, and one arm that
        // reaches for the cards.
        m.Boulder(new(-3.2f, 1.3f, -4), new(0.9f, 0.82f, 0.5f), bone, 1, 6, 10, 0);
        m.Box(new(-2.8f, 0.6f, -4), new(0.8f, 0.4f, 1), bone);
        foreach (var x in (ReadOnlySpan<float>)[-3.05f, -2.55f]) m.Boulder(new(x, 1.25f, -6), new(0.2f, 0.24f, 0.3f), inside, 1, 4, 8, 0);
        m.Limb(new(-3.3f, 0.5f, -4), new(-3.5f, -1.7f, -4), 0.16f, 0.16f, bone, 5);
        for (var i = 0; i < 3; i++) m.Limb(new(-4, -0.1f - 0.45f * i, -4), new(-2.8f, -0.2f - 0.45f * i, -4), 0.12f, 0.12f, bone, 4);
        m.Limb(new(-3, 0.2f, -5), new(-1.7f, 0.1f, -5), 0.12f, 0.12f, bone, 4);
        // A hand of three cards, turned by 0.3, 0 and -0.3 to make a fan, and nearer than the arm.
        for (var i = 0; i < 3; i++) m.Box(new(-1.6f + 0.28f * i, 0.5f - 0.05f * i, -6), new(0.5f, 0.9f, 1), i % 2 == 0 ? Cream : Coat, 0.3f - 0.3f * i);

        // The player on the right is only a pair of eyes in the dark. The pupils are shifted to
        // the left and down, towards the cards.
        foreach (var x in (ReadOnlySpan<float>)[2.9f, 4.1f])
        {
            m.Boulder(new(x, 0.8f, -4), new(0.46f, 0.6f, 0.3f), s_eyes, 1, 6, 10, 0);
            m.Boulder(new(x - 0.16f, 0.7f, -6), new(0.16f, 0.34f, 0.3f), s_bark, 1, 5, 8, 0);
        }
        for (var i = 0; i < 4; i++) m.Box(new(1.4f + 0.28f * i, 0.3f + 0.05f * i, -6), new(0.5f, 0.9f, 1), i % 2 == 0 ? Cream : Coat, 0.4f - 0.25f * i);
    });

    [Asset(Scenery + "eyes")]
    static SceneObject Eyes() => AddEyes(Make.Template("eyes"), new(0, 0, -0.7f), 0.95f, 4.3f);

    [Asset(Scenery + "many_eyes")]
    static SceneObject ManyEyes()
    {
        // Each pair gets a node of its own, because AddEyes always names its child "pair" and its
        // clip looks for that name. The pauses differ, so the three don't blink in step.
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
                // Pupils a little to the right and below the middle, and 0.1 nearer so that they
                // show.
                m.Boulder(new((side * 0.8f + 0.14f) * size, -0.06f * size, -0.1f), new(0.2f * size, 0.4f * size, 0.05f), s_bark, 1, 5, 9, 0);
            }
        }, Make.Shining);
        // The eyes stay open until 0.24 before the end and are shut at half of that: with a pause
        // of 4.3 they begin to close at 4.06, are shut at 4.18 and open again at 4.3. The pause
        // must be longer than 0.24, or the times would not be in order.
        return o.Plays(new Clip("blink", pause, loops: true)
            .Scale("pair", (0, Vector3.One), (pause - 0.24f, Vector3.One), (pause - 0.12f, new(1.1f, 0.05f, 1)), (pause, Vector3.One)));
    }

    // ---- close to the viewer, in front of the course ----

    static readonly Colour s_night = Colour.Hex("#150C30");

    /// <summary>
    /// The trunk is level 0 with seed 3. Another seed gives another tree with as many limbs.
    /// </summary>
    [Asset(Scenery + "near_tree")]
    static SceneObject NearTree() => Silhouette.New("near_tree", s_night, 0.8f, m =>
        Branch(m, new(0, Silhouette.Foot, 0), new(1.2f, -20, 0), 1.9f, 3, 0, 1.25f));

    /// <summary>Two gravestones, and a cat that sits on one of them.</summary>
    [Asset(Scenery + "near_cat")]
    static SceneObject NearCat() => Silhouette.New("near_cat", s_night, 0.7f, m =>
    {
        m.Boulder(new(4, -33, 0), new(21, 14, 4), s_barkLight, 3, 6, 9, 0.08f);
        // Moves the origin for each stone and then for the cat. The hill above is drawn first,
        // while the origin is still where it was.
        m.Origin = new(9, Silhouette.Foot, 0);
        DrawStone(m, 4, 18, -0.1f);
        m.Origin = new(0, Silhouette.Foot, 0);
        DrawStone(m, 4.4f, 21, 0.06f);
        m.Origin = new(0.8f, -9.2f, 0);
        m.Boulder(new(0, 2, 0), new(2.5f, 2.9f, 1.8f), s_bark, 2, 7, 10, 0.03f);
        m.Boulder(new(0, 5.6f, -0.4f), new(2, 1.7f, 1.6f), s_bark, 3, 7, 10, 0.02f);
        m.Curve(new(1.8f, 0.2f, -0.8f), new(5.4f, -0.8f, -1.6f), new(3.4f, -4.4f, -1.8f), new(5.8f, -5.6f, -1.8f), 0.46f, 0.34f, s_bark);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Cone(new(side * 1.15f, 6.3f, -0.4f), 0.85f, 2.2f, s_bark, 4);
        // From here on less of the night is mixed in, so the eyes shine out of the dark shape. It
        // has to come after the cat's body and before its eyes.
        m.Haze = (s_night, 0.3f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(side * 0.78f, 5.7f, -2), new(0.46f, 0.5f, 0.1f), s_eyes, 1, 5, 10, 0);
            m.Boulder(new(side * 0.78f, 5.7f, -2.2f), new(0.12f, 0.4f, 0.1f), s_night, 1, 5, 8, 0);
        }
    });

    /// <summary>Railings with pointed tips.</summary>
    [Asset(Scenery + "near_railings")]
    static SceneObject NearRailings() => Silhouette.New("near_railings", s_night, 0.8f, m =>
    {
        for (var i = 0; i < 8; i++)
        {
            // Bars 3 apart from -10.5 to 10.5. The two in the middle reach -8.6 and the outermost
            // only -12.2, which gives an arch.
            float x = i * 3 - 10.5f, top = -8 - 1.2f * MathF.Abs(i - 3.5f);
            m.Limb(new(x, Silhouette.Foot, 0), new(x, top, 0), 0.4f, 0.34f, s_bark, 5);
            m.Cone(new(x, top, 0), 0.8f, 2.4f, s_bark, 4);
        }
        // Two crossbars below the lowest tip. Each drops by 0.6 on the way to the right, so the
        // fence looks old.
        foreach (var y in (ReadOnlySpan<float>)[-15, -22]) m.Limb(new(-12, y, 0), new(12, y - 0.6f, 0), 0.34f, 0.34f, s_bark, 5);
    });
}
