/*
 * Builds the whole shop stage as one template, layer by layer, with the viewer on the negative z
 * side: whatever has a smaller z is nearer. From back to front come the log wall, the painted
 * scenery, the music box, the curtain and frame, and the audience. Build calls one method for each
 * group, and these share the measures Wide, High and Edge and the colours and materials below. Two
 * small components bring it to life: Curtain runs when it is enabled, and Clockwork turns its
 * object in each frame.
 */
using System.Numerics;
using static Vornhale.Content.SoftLight;

namespace Vornhale.Content;

/// <summary>The tiny stage in the cabin, seen from its second row. On it is a music box, and on top of that stands whatever is for sale.</summary>
static class ShopStage
{
    /// <summary>Half the width between the posts, and how high the curtain hangs.</summary>
    const float Wide = 8.05f, High = 12.9f;

    /// <summary>How far the front edge stands up from the floor.</summary>
    const float Edge = 0.42f;

    /// <summary>Number of panels on the apron. A lamp stands above each.</summary>
    const int Panels = 8;

    /// <summary>Where things stand: the top of the music box.</summary>
    public static readonly Vector3 Top = new(0, 2, 1.4f);

    static readonly Colour s_gold = Colour.Hex("#FFC24A"), s_dark = Colour.Hex("#8A4E44"), s_light = Colour.Hex("#D9955E"), s_wood = Colour.Hex("#B4704C");
    static readonly Colour s_red = Colour.Hex("#D8364A"), s_fold = Colour.Hex("#8E1E44"), s_bright = Colour.Hex("#F2604E");

    /// <summary>
    /// Materials are shared between the parts, so a change to one of them alters each part that
    /// uses it; s_stage, for instance, serves the frame, the cords and the music box. They are
    /// two-sided because much of the stage is made of single sheets.
    /// </summary>
    static readonly Material s_stage = new("stage") { Emission = 0.12f, IsTwoSided = true }, s_lamps = new("lamps") { Emission = 0.4f, IsTwoSided = true },
        s_painted = new("painted boards") { Emission = 0.85f, IsTwoSided = true }, s_velvet = new("velvet") { Emission = 0.2f, IsTwoSided = true },
        s_audience = new("front row") { Emission = 0.5f, IsTwoSided = true };

    [Asset("Figures/shop_stage")]
    public static SceneObject Build()
    {
        var o = Make.Template("shop_stage", Layers.GUI_Scene);
        AddRoom(o);
        AddFrame(o);
        AddLamps(o);
        AddScenery(o);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) AddCurtain(o, side);
        AddValance(o);
        AddMusicBox(o);
        AddAudience(o);
        return o;
    }

    // ---- the house ----

    /// <summary>
    /// The cabin's log wall in the dark. The stage lights up the logs beside it. Their pattern is kept calm, as the list of things for sale is in front of
    /// them.
    /// </summary>
    static void AddRoom(SceneObject o) => o.Node("logs", Vector3.Zero).Mesh(m =>
    {
        // The wall is far larger than the stage, from x = -36 to 32 and from about y = -22 to 23.
        for (var row = -8; row < 16; row++)
            for (var x = -36f; x < 32; x += 4)
            {
                // Here x + 2 is the middle of a plank 4 wide. The light is 0.5 up to 9 from the
                // centre and fades to nothing at 24: a plank whose middle is 18 away gets 0.2.
                var light = 0.5f * Math.Clamp(1 - (MathF.Abs(x + 2) - 9) / 15, 0, 1);
                // A log is made of three bands, from -0.12 to 1.78 above y. The next row is 1.9
                // higher and starts at that same 1.78, so the wall has no cracks.
                var y = -7 + row * 1.9f;
                Plank(x, y + 0.1f, y + 1.15f, "#342450", "#74405A");
                Plank(x, y + 1.15f, y + 1.78f, "#3E2C5C", "#8A4A5E");
                Plank(x, y - 0.12f, y + 0.1f, "#2A1C44", "#54304E");

                void Plank(float left, float low, float high, string dark, string lit) =>
                    m.Quad(new(left, low, 13), new(left + 4, low, 13), new(left + 4, high, 13), new(left, high, 13),
                    Colour.Lerp(Colour.Hex(dark), Colour.Hex(lit), light), -Vector3.UnitZ);
            }
    }, new Material("logs", Shading.Plain));

    /// <summary>
    /// The middle of a panel, from -7.4 for the first to 7.37 for the eighth. The panels, the
    /// shells and the halos all take their x from here, which keeps each lamp above its panel.
    /// </summary>
    static float Panel(int i) => -7.4f + i * 2.11f;

    static void AddFrame(SceneObject o) => o.Node("frame", Vector3.Zero).Mesh(m =>
    {
        // The floor's top is at y = 0. Boards are 1.48 wide and 1.5 apart, which leaves a thin
        // dark line between them.
        for (var i = 0; i < 12; i++)
            m.Box(new(-Wide + 0.15f + i * 1.5f, -0.2f, 2.4f), new(1.48f, 0.4f, 11), i % 3 == 0 ? s_light : i % 3 == 1 ? Colour.Lerp(s_wood, s_light, 0.6f)
                : s_wood);

        // A board for the text about the thing for sale, and the apron below, with a knob on each of its panels.
        m.Box(new(0, Edge - 0.6f, -3.4f), new(Wide * 2 + 2.6f, 1.2f, 0.9f), s_gold);
        // The apron's top is at -0.3, behind the gold board, which reaches from -0.78 up to Edge,
        // so the joint cannot be seen.
        m.Box(new(0, -6.9f, -3.2f), new(Wide * 2 + 2.2f, 13.2f, 0.7f), s_dark);
        for (var i = 0; i < Panels; i++)
        {
            var x = Panel(i);
            // Each layer stands a little nearer to the viewer than the one behind it: the apron's
            // front is at -3.55, the panel's at -3.72, and the knob bulges out from -3.74.
            m.Box(new(x, -1.9f, -3.62f), new(1.7f, 2.3f, 0.2f), Colour.Hex("#A85E4A"));
            m.Boulder(new(x, -1.9f, -3.74f), new(0.32f, 0.32f, 0.12f), s_gold, 1, 6, 8, 0);
        }
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            // A post is 1.5 wide, so with its middle at Wide + 0.75 its inner edge is exactly at
            // Wide.
            var x = side * (Wide + 0.75f);
            m.Box(new(x, 6, -3), new(1.5f, 12.6f, 1.3f), s_dark);
            m.Box(new(x, 6, -3.7f), new(0.8f, 12.2f, 0.2f), s_light);
            m.Box(new(side * (Wide + 0.02f), 6, -3.5f), new(0.2f, 12.6f, 0.6f), s_gold);
            m.Box(new(x, 0.3f, -3.1f), new(2, 1, 1.7f), s_light);
            m.Box(new(x, 12.2f, -3.1f), new(2.1f, 0.9f, 1.8f), s_gold);
        }
        m.Box(new(0, 13.5f, -3), new(Wide * 2 + 3.4f, 1.9f, 1.5f), s_dark);
        m.Box(new(0, 12.6f, -3.6f), new(Wide * 2 + 3, 0.26f, 0.6f), s_gold);
        m.Box(new(0, 14.4f, -3.4f), new(Wide * 2 + 4, 0.36f, 1.2f), s_gold);
    }, s_stage);

    /// <summary>Footlights behind golden shells.</summary>
    static void AddLamps(SceneObject o)
    {
        const float Size = 0.86f;
        o.Node("shells", Vector3.Zero).Mesh(m =>
        {
            for (var i = 0; i < Panels; i++)
            {
                Vector3 foot = new(Panel(i), Edge - 0.01f, -3.7f);
                for (var rib = 0; rib < 7; rib++)
                {
                    // Seven ribs fan out over half a circle, from -90 to 90 degrees. Each is split
                    // at its middle, where the radius is 0.86 and not 0.78, which gives the shell
                    // its scalloped rim.
                    float from = (rib - 3.5f) / 7 * MathF.PI, to = (rib - 2.5f) / 7 * MathF.PI, middle = (from + to) / 2;
                    var paint = rib % 2 == 0 ? s_gold : Colour.Hex("#E89A34");
                    m.Triangle(foot + new Vector3(0, 0, 0.1f), foot + Rim(from, 0.78f), foot + Rim(middle, 0.86f), paint, -Vector3.UnitZ);
                    m.Triangle(foot + new Vector3(0, 0, 0.1f), foot + Rim(middle, 0.86f), foot + Rim(to, 0.78f), paint, -Vector3.UnitZ);
                }
            }

            // The rim bends towards the viewer, most of all at the top, while the foot of each
            // triangle is set back by 0.1. Together they make a hollow shell. Size scales the rim
            // but not that setback.
            static Vector3 Rim(float angle, float radius) =>
                Size * new Vector3(MathF.Sin(angle) * radius, MathF.Cos(angle) * radius, -0.25f * (1 - MathF.Abs(angle) / 2));
        }, s_lamps);
        // The halos are at z = -3.1, behind the shells at -3.7, so the light seems to come from a
        // hidden lamp.
        for (var i = 0; i < Panels; i++) AddHalo(o, "footlight", new(Panel(i), Edge + 0.8f, -3.1f), new(1.7f, 1.6f), Colour.Hex("#FFD08A"), 0.75f, 2450);
    }

    // ---- the scenery ----

    static void AddScenery(SceneObject o)
    {
        o.Node("sky", Vector3.Zero).Mesh(m =>
        {
            const int Columns = 10, Rows = 9;
            for (var i = 0; i < Columns; i++)
                for (var k = 0; k < Rows; k++)
                {
                    // Both u and v are taken at the middle of a cell, as each cell has one colour.
                    // The glow is 1 at (0.5, 0.42) and falls off in a circle of u and v: 0.3125 to
                    // the side, it is down to about 0.37.
                    float u = (i + 0.5f) / Columns, v = (k + 0.5f) / Rows,
                        glow = MathF.Exp(-(MathF.Pow((u - 0.5f) * 3.2f, 2) + MathF.Pow((v - 0.42f) * 3.2f, 2)));
                    var night = Colour.Lerp(Colour.Lerp(Colour.Hex("#6A5AB8"), Colour.Hex("#3A3C92"), Math.Min(1, v * 1.3f)), Colour.Hex("#8E78D8"),
                        0.6f * glow);
                    m.Quad(At(i, k), At(i + 1, k), At(i + 1, k + 1), At(i, k + 1), night, -Vector3.UnitZ);
                }

            // Corners run from 0 to Columns and from 0 to Rows, both included. The sky is 1 wider
            // than the opening on either side, so that its ends are hidden behind the posts.
            static Vector3 At(int i, int k) => new((Wide + 1) * (2f * i / Columns - 1), -0.2f + 13.5f * k / Rows, 7.6f);
        }, new Material("sky", Shading.Plain));
        o.Node("boards", Vector3.Zero).Mesh(m =>
        {
            Board(m, 7, "#7C74D0", "#C4BCF4", [new(-10, 3.4f), new(-7.4f, 7.2f), new(-5.6f, 5), new(-3, 8.6f), new(0, 4.4f), new(3.2f, 7.4f), new(5.2f, 5.2f),
                new(7.6f, 8.8f), new(10, 4.6f)]);
            // This range is at z = 6, in front of the first one at 7 and behind the spruces at 5.
            // Ridges run from -10 to 10 to end out of sight.
            Board(m, 6, "#5E5CB8", "#A29CE6", [new(-10, 4.4f), new(-8, 3), new(-5.5f, 4.6f), new(-2, 2.2f), new(2, 2), new(5, 4), new(7.6f, 2.8f), new(10, 5)]);
            foreach (var (x, size) in (ReadOnlySpan<(float, float)>)[(-7.6f, 1.25f), (-6, 0.9f), (6.2f, 1), (7.8f, 1.35f)]) Spruce(m, x, size);
            Moon(m);
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-2.6f, 10.4f, 0.42f), (5.8f, 9.9f, 0.5f), (3.6f, 10.9f, 0.3f),
                (7.4f, 8.7f, 0.3f)]) Star(m, x, y, size);
        }, s_painted);
    }

    /// <summary>Hills sawn from a board, with a bright edge.</summary>
    static void Board(FacetMesh m, float z, string paint, string edge, ReadOnlySpan<Vector2> ridge)
    {
        // Each pair of neighbouring points makes one panel, so nine points give eight, and a ridge
        // with fewer than two draws nothing. The points are expected in order from one side to the
        // other.
        for (var i = 0; i + 1 < ridge.Length; i++)
        {
            Vector3 a = new(ridge[i], z), b = new(ridge[i + 1], z);
            m.Quad(a with { Y = -0.2f }, b with { Y = -0.2f }, b, a, Colour.Hex(paint), -Vector3.UnitZ);
            m.Limb(a, b, 0.09f, 0.09f, Colour.Hex(edge), 4);
        }
    }

    static void Spruce(FacetMesh m, float x, float size)
    {
        m.Box(new(x, 0.4f, 5), new(0.3f, 1, 0.1f), Colour.Hex("#8A5A60"));
        for (var i = 0; i < 3; i++)
        {
            // For size 1, the three tiers start at 0.7, 1.75 and 2.8 and are 1.8 high, so each
            // overlaps the one below by 0.75. An upper tier is also 0.06 nearer, or the two would
            // lie in the same plane and flicker.
            float half = (1.2f - i * 0.28f) * size, y = 0.7f + i * 1.05f * size, z = 5 - i * 0.06f;
            m.Triangle(new(x - half, y, z), new(x + half, y, z), new(x, y + 1.8f * size, z), Colour.Lerp(Colour.Hex("#2F6A78"), Colour.Hex("#4C9A92"), i / 2f),
                -Vector3.UnitZ);
        }
    }

    static readonly Colour s_string = Colour.Hex("#D8C8F4");

    static void Moon(FacetMesh m)
    {
        m.Limb(new(-5.6f, 9.5f, 6.4f), new(-5.6f, 9.5f, 6.2f), 1.15f, 1.15f, Colour.Hex("#FFE6A0"), 22);
        // A second disc in a night colour lies in front of the first, shifted up and to the right.
        // It covers the moon past its right edge and leaves a crescent on the left.
        m.Limb(new(-5.2f, 9.75f, 6.15f), new(-5.2f, 9.75f, 6.05f), 0.95f, 0.95f, Colour.Hex("#4C4CA6"), 22);
        // The string ends at 14, behind the beam of the frame, so it seems to hang from above.
        m.Limb(new(-5.6f, 10.6f, 6.3f), new(-5.6f, 14, 6.3f), 0.03f, 0.03f, s_string, 3);
    }

    static void Star(FacetMesh m, float x, float y, float size)
    {
        for (var i = 0; i < 5; i++)
        {
            // The five points are 72 degrees apart. The term with x tilts each star differently,
            // so they do not look like copies.
            var angle = i * MathF.Tau / 5 + 0.3f * x;
            // The inner corners are 0.63 to either side, about half of the step between points, so
            // neighbouring points meet there. The halves have two shades and look folded.
            m.Triangle(Point(angle, size), Point(angle + 0.63f, size * 0.42f), new(x, y, 6.1f), Colour.Hex("#FFD96A"), -Vector3.UnitZ);
            m.Triangle(Point(angle, size), Point(angle - 0.63f, size * 0.42f), new(x, y, 6.1f), Colour.Hex("#FFE9A0"), -Vector3.UnitZ);
        }
        m.Limb(new(x, y, 6.2f), new(x, 14, 6.2f), 0.025f, 0.025f, s_string, 3);

        Vector3 Point(float angle, float radius) => new(x + MathF.Sin(angle) * radius, y + MathF.Cos(angle) * radius, 6.1f);
    }

    // ---- velvet ----

    /// <summary>Adds one side of the curtain, gathered by a cord at a third of its height. It opens whenever the shop does.</summary>
    static void AddCurtain(SceneObject o, float side)
    {
        // The node's origin is just behind the post, and the cloth is drawn from there towards the
        // middle. Curtain scales the node along x, so the outer edge stays in place.
        var curtain = o.Node("curtain", new(side * (Wide + 0.2f), 0, 0)).With<Curtain>();
        curtain.Mesh(m =>
        {
            const int Folds = 18, Rows = 14;
            for (var i = 0; i < Folds; i++)
                for (var k = 0; k < Rows; k++)
                {
                    // The folds in At follow the sine of this same wave, so its cosine is their
                    // slope: one flank of a fold is red and the other dark. The hash takes only
                    // the column, which keeps a tint the same from top to bottom.
                    var fold = MathF.Cos((i + 0.5f) / Folds * 21);
                    var cloth = Colour.Lerp(Colour.Lerp(s_red, s_fold, 0.5f - 0.45f * fold), s_bright, 0.25f * FacetMesh.Hash(i, 3));
                    m.Sheet(At(i, k), At(i + 1, k), At(i + 1, k + 1), At(i, k + 1), cloth, new(0, 0.05f, -1));
                }

            Vector3 At(int i, int k)
            {
                // Here u goes from 0 at the post to 1 at the inner edge, and y from High down to
                // 0. The term tie is 1 at the cord's height of 4.2 and fades above and below it.
                float u = i / (float)Folds, y = High * (1 - k / (float)Rows), tie = MathF.Exp(-MathF.Pow((y - 4.2f) / 2, 2));
                // The cloth is about 5.5 wide at the top, 2.1 at the cord and 5.2 at the floor.
                var width = 4.6f - 2.5f * tie + (y < 4 ? 0.15f * (4 - y) : 0.1f * (y - 4));
                return new(-side * u * width, y, -1.9f - MathF.Sin(u * 21) * 0.34f * (1 - 0.35f * tie) - 0.5f * u);
            }
        }, s_velvet);
        // The cord is not a child of the curtain, so it keeps its shape while the cloth is being
        // scaled.
        o.Node("cord", new(side * Wide, 0, 0)).Mesh(m =>
        {
            // These points are for the right side, with negative x towards the middle, and Mirror
            // flips them for the left. They stay close to y = 4.2, where the cloth is narrowest;
            // if that height changes in the curtain, it has to change here too.
            Vector3[] cord = [new(0.1f, 4.9f, -2.7f), new(-0.5f, 4.2f, -2.95f), new(-1.1f, 3.95f, -3.05f), new(-1.8f, 4, -2.95f), new(-2.4f, 4.4f, -2.6f)];
            for (var i = 1; i < cord.Length; i++) m.Limb(Mirror(cord[i - 1]), Mirror(cord[i]), 0.17f, 0.17f, s_gold, 7);
            m.Limb(Mirror(new(-0.5f, 4, -3.2f)), Mirror(new(-0.5f, 3.2f, -3.3f)), 0.14f, 0.36f, Colour.Hex("#FFB030"), 8);
            m.Boulder(Mirror(new(-0.5f, 4.05f, -3.2f)), new(0.26f, 0.26f, 0.26f), Colour.Hex("#FFD86A"), 1, 6, 8, 0);

            Vector3 Mirror(Vector3 at) => at with { X = at.X * side };
        }, s_stage);
    }

    sealed class Curtain : Component
    {
        protected override void OnEnabled()
        {
            // The curtain opens from the middle of the stage to its cord.
            Tween.StopAll(Object);
            // Without StopAll, a tween left over from the last opening would pull at the scale as
            // well. The closed state is set at once, because the tween waits 0.15 before it
            // starts. At 1.95, the top of the cloth is about 10.7 wide and reaches past the
            // middle, 8.25 away.
            Object.LocalScale = new(1.95f, 1, 1);
            Tween.Scale(Object, Vector3.One, 1.1f).Delay(0.15f).Ease(EaseKind.CubicInOut);
        }
    }

    static void AddValance(SceneObject o) => o.Node("valance", Vector3.Zero).Mesh(m =>
    {
        const int Swags = 5, Columns = 10, Rows = 5;
        for (var swag = 0; swag < Swags; swag++)
            for (var i = 0; i < Columns; i++)
            {
                for (var k = 0; k < Rows; k++)
                {
                    // Rows alternate between lighter and darker, and each swag darkens towards its
                    // ends, where i is farthest from 4.5.
                    var cloth = Colour.Lerp(Colour.Lerp(s_red, s_fold, k % 2 * 0.35f + 0.06f * MathF.Abs(i - 4.5f)), s_bright, 0.2f * FacetMesh.Hash(i, k));
                    m.Sheet(At(swag, i, k), At(swag, i + 1, k), At(swag, i + 1, k + 1), At(swag, i, k + 1), cloth, new(0, 0.1f, -1));
                }
                m.Limb(At(swag, i, Rows), At(swag, i + 1, Rows), 0.13f, 0.13f, s_gold, 6);
            }

        static Vector3 At(int swag, int i, int k)
        {
            // The bow is 0 at both ends of a swag and 1 in its middle, so the hem hangs 1.15 below
            // High at the ends and 2.3 in the middle. The last column of one swag falls on the
            // first of the next, which leaves no gap between them.
            float u = i / (float)Columns, v = k / (float)Rows, bow = MathF.Sin(u * MathF.PI);
            return new(-Wide + (swag + u) * Wide * 2 / Swags, High - (1.15f + 1.15f * bow) * v,
                -3 - 0.45f * bow * MathF.Sin(v * 2.6f) - 0.12f * MathF.Sin(v * 15));
        }
    }, s_velvet);

    // ---- the music box ----

    static void AddMusicBox(SceneObject o)
    {
        // The box stands under Top, so it follows if Top is moved along z. Its height is fixed by
        // the numbers below, and Top's height has to be kept in step by hand.
        var middle = new Vector3(0, 0, Top.Z);
        o.Node("music box", middle).Mesh(m =>
        {
            m.Cone(Vector3.Zero, 4.2f, 0.4f, s_gold, 32, topRadius: 4.1f);
            m.Ring(new(0, 1.6f, 0), 4, 4, 0.3f, s_gold, 32);
            m.Cone(new(0, 1.75f, 0), 3.95f, 0.04f, Colour.Hex("#A85A50"), 32);
            m.Ring(new(0, 1.82f, 0), 3.2f, 3.2f, 0.14f, s_gold, 32);
        }, s_stage);

        // The drum with the pins of the tune, and the key that winds the music box.
        o.Node("drum", middle).With<Clockwork>(drum => drum.speed = -14).Mesh(m =>
        {
            m.Cone(new(0, 0.4f, 0), 3.8f, 1.1f, Colour.Hex("#7A3E4A"), 32, topRadius: 3.7f);
            for (var i = 0; i < 96; i++)
            {
                // The hash scatters the pins around the drum, yet gives the same places on each
                // build. Their heights come in five rows, from 0.6 to 1.28.
                var (sin, cos) = MathF.SinCos(MathF.Tau * FacetMesh.Hash(i, 1));
                m.Boulder(new(cos * 3.82f, 0.6f + 0.17f * (i % 5), sin * 3.82f), new(0.085f), Colour.Hex("#FFE6A0"), 1, 3, 5, 0);
            }
        }, s_stage);
        // The shaft is drawn from the node's origin along x, the same axis that the spring turns
        // about, so the key spins without wobbling.
        var key = o.Node("key", new(3.9f, 0.95f, 0.8f)).With<Clockwork>(spring => (spring.speed, spring.axis) = (50, Vector3.UnitX));
        key.Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(1.15f, 0, 0), 0.16f, 0.16f, s_gold, 7);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                for (var i = 0; i < 10; i++) m.Limb(Bow(i), Bow(i + 1), 0.15f, 0.15f, s_gold, 6);

            static Vector3 Around(float angle) => new(1.25f + MathF.Cos(angle) * 0.42f, MathF.Sin(angle) * 0.48f, 0);
            Vector3 Bow(int i) => Around(i * MathF.Tau / 10) + new Vector3(0, 0.62f, 0);
        }, s_stage);
    }

    /// <summary>Goes round as long as the tune plays.</summary>
    sealed class Clockwork : Component
    {
        /// <summary>
        /// In degrees per second at full pace; a negative speed turns the other way.
        /// </summary>
        public float speed;
        /// <summary>
        /// This must have a length of 1, as the rotation is made from it directly.
        /// </summary>
        public Vector3 axis = Vector3.UnitY;

        /// <summary>
        /// The pace goes from 0 for standing still to 1 for full speed. The angle is in degrees.
        /// </summary>
        float m_pace, m_angle;

        protected override void OnFrame()
        {
            // Without a screen or a pedestal the pattern does not match, so the clockwork runs. It
            // stops only while a pedestal locks the user's input.
            var isPlaying = GUIScreen.Get<GUIScreen_HubShop>()?.itemPedestal is not { LockUserInput: true };
            // The pace closes part of the distance to its target in each frame, so the clockwork
            // runs up and down softly: at 60 frames a second, that is 0.15 of what is left. The
            // limit of 1 keeps a slow frame from overshooting.
            m_pace += ((isPlaying ? 1 : 0) - m_pace) * Math.Min(1, Time.RealDelta * 9);
            // The remainder keeps the angle small, so a float does not lose precision when the
            // shop stays open for long.
            m_angle = (m_angle + m_pace * speed * Time.RealDelta) % 360;
            Object.LocalRotation = Quaternion.CreateFromAxisAngle(axis, m_angle * MathF.PI / 180);
        }
    }

    // ---- the front row ----

    /// <summary>Adds a family of penguins, seen from behind.</summary>
    static void AddAudience(SceneObject o) => o.Node("front row", new(0, -0.3f, -16)).Mesh(m =>
    {
        Colour shape = Colour.Hex("#2C1F4E"), hat = Colour.Hex("#5A3A78");
        // Each penguin is a head with a wider body 1.9 times its size below. Size scales width and
        // height, but the depth stays at 0.8.
        foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-4.7f, 0.25f, 0.62f), (-3.5f, -0.05f, 0.46f), (4.7f, 0.45f, 0.7f)])
        {
            m.Boulder(new(x, y, 0), new(size, 0.95f * size, 0.8f), shape, 1, 9, 14, 0);
            m.Boulder(new(x, y - 1.9f * size, 0), new(1.35f * size, 1.5f * size, 0.8f), shape, 1, 9, 14, 0);
        }

        // Whoever sits behind Grandmother sees her hat.
        m.Boulder(new(4.7f, 0.85f, -0.1f), new(0.66f, 0.42f, 0.8f), hat, 1, 8, 13, 0);
        m.Boulder(new(4.7f, 1.36f, -0.1f), new(0.22f), hat, 2, 6, 8, 0.12f);
    }, s_audience);
}
