using System.Numerics;
using static Vornhale.Content.SoftLight;

namespace Vornhale.Content;

// Each world that is for sale waits for its buyer under a cloth of its own. The cloth takes its outline from what lies below, covers the plinth's rim with its
// hem, and is seen from all sides, as the view goes round the table.
static partial class MapTable
{
    static readonly Material s_cloth = new("Cloth") { Emission = 0.22f, IsTwoSided = true };

    /// <summary>Cloth that hangs down all round in pleats, which get deeper towards its hem.</summary>
    /// <param name="outline">The cloth's outline, from the top down: distance from the middle, and height.</param>
    sealed class Drape((float Reach, float Height)[] outline, int pleats, float depth)
    {
        /// <summary>Number of points around the cloth: two for the crest of each pleat, two for the valley beside it.</summary>
        public int Sides => 4 * pleats;

        /// <summary>How far the top leans away from the middle of the hem.</summary>
        public Vector2 lean;

        /// <param name="down">From 0, the top, to 1, the hem.</param>
        public Vector3 At(float down, float side)
        {
            var along = Math.Clamp(down, 0, 1) * (outline.Length - 1);
            var i = Math.Min((int)along, outline.Length - 2);
            var height = float.Lerp(outline[i].Height, outline[i + 1].Height, along - i);
            var reach = float.Lerp(outline[i].Reach, outline[i + 1].Reach, along - i);
            reach += depth * down * ((int)(side + Sides) % 4 < 2 ? 1 : -1);
            var (sin, cos) = MathF.SinCos(side * MathF.Tau / Sides);
            return new Vector3(cos * reach + lean.X * (1 - down), height, sin * reach + lean.Y * (1 - down));
        }

        /// <summary>Stripes all round, from the top down.</summary>
        /// <param name="teeth">How far the edges between the stripes zigzag up and down.</param>
        public void Stripes(FacetMesh m, float teeth, params ReadOnlySpan<(float Until, string Colour)> stripes)
        {
            for (var i = 0; i < stripes.Length; i++)
                Stripe(m, i == 0 ? 0 : stripes[i - 1].Until, stripes[i].Until, (i == 0 ? 0 : teeth, i == stripes.Length - 1 ? 0 : teeth),
                    Hex(stripes[i].Colour));
        }

        /// <param name="teeth">How far the stripe's upper and lower edges zigzag up and down.</param>
        /// <param name="colours">The colours take turns from pleat to pleat.</param>
        public void Stripe(FacetMesh m, float from, float to, (float Upper, float Lower) teeth, params ReadOnlySpan<Colour> colours)
        {
            for (var k = 0; k < Sides; k++)
            {
                Vector3 a = At(Edge(from, teeth.Upper, k), k), b = At(Edge(from, teeth.Upper, k + 1), k + 1), c = At(Edge(to, teeth.Lower, k), k),
                    d = At(Edge(to, teeth.Lower, k + 1), k + 1);
                var paint = Colour.Lerp(colours[k / 4 % colours.Length], Hex("#2A1F4C"), k % 4 == 2 ? 0.16f : 0);
                var outward = (a + b + c + d) with { Y = 1 };
                m.Triangle(a, b, c, paint, outward);
                m.Triangle(b, d, c, paint, outward);
            }

            static float Edge(float at, float teeth, int side) => at + teeth * (MathF.Abs(side % 4 - 2) - 1);
        }
    }

    // ---- leaves over a volcano, and a skull that looks out of them ----

    static void Leaves(SceneObject o, SceneObject promise)
    {
        const int tiers = 5, leaves = 10;
        var cone = new Drape([(1, 4.5f), (1.35f, 3.7f), (1.85f, 2.8f), (2.45f, 1.9f), (3.05f, 1.05f), (3.5f, 0.3f)], 9, 0);
        o.Mesh(m =>
        {
            cone.Stripe(m, 0, 1, default, Hex("#2E6A48"));
            string[] greens = ["#A8D45A", "#6DB04E", "#C8DC6A", "#4E9A54"];
            for (var tier = 0; tier < tiers; tier++)
                for (var i = 0; i < leaves; i++)
                {
                    // Each leaf covers the roots of those below.
                    var (top, side) = (tier / (float)tiers - 0.05f, (i + 0.5f * (tier % 2)) * cone.Sides / leaves);
                    var half = cone.Sides * 0.62f / leaves;
                    Vector3 root = Lifted(top, side, 0.1f), tip = Lifted(top + 0.38f, side, 0.36f), left = Lifted(top + 0.17f, side - half, 0.08f),
                        right = Lifted(top + 0.17f, side + half, 0.08f), rib = Lifted(top + 0.19f, side, 0.32f);
                    var green = Hex(greens[(i * 2 + tier) % 4]);
                    var shade = Colour.Lerp(green, Hex("#1E5A48"), 0.3f);
                    m.Triangle(root, left, rib, green, rib with { Y = 1 });
                    m.Triangle(left, tip, rib, green, rib with { Y = 1 });
                    m.Triangle(root, right, rib, shade, rib with { Y = 1 });
                    m.Triangle(right, tip, rib, shade, rib with { Y = 1 });
                }
            m.Cone(new(0, 3.9f, 0), 0.95f, 0.05f, Hex("#FF8A3C"), 12);
            var bone = Hex("#FFF1D2");
            m.Boulder(new(1.1f, 4.15f, -0.9f), new(0.85f, 0.78f, 0.6f), bone, 2, 6, 9, 0.04f);
            m.Limb(new(1.3f, 4.15f, -0.9f), new(3, 3.85f, -1.1f), 0.58f, 0.36f, bone);
            m.Limb(new(1, 3.6f, -0.9f), new(2.7f, 2.8f, -1.1f), 0.36f, 0.22f, bone);
            for (var i = 0; i < 5; i++) m.Cone(new(3.1f - 0.33f * i, 3.6f, -1.2f), 0.15f, -0.42f, Colour.White, 4);
            m.Boulder(new(1.35f, 4.4f, -1.42f), new(0.3f, 0.32f, 0.12f), s_darkWood, 1, 4, 8, 0);
            m.Boulder(new(2.95f, 4, -1.42f), new(0.13f, 0.09f, 0.08f), s_darkWood, 1, 4, 6, 0);
        }, s_cloth);
        Smoke(promise);

        Vector3 Lifted(float down, float side, float height)
        {
            var at = cone.At(down, side);
            if (down < 0) at.Y -= down * 4;
            return at + Vector3.Normalize(at with { Y = 2 }) * height;
        }
    }

    // ---- a poncho over the rocks, and a cactus through it ----

    static void Poncho(SceneObject o, SceneObject promise)
    {
        o.Mesh(DrawPoncho, s_cloth);
        Lightning(promise);

        // From the side, the cactus would hide one of its arms behind the other, and not look like a cactus.
        promise.Add<TurnsAfterViewer>();
    }

    static void DrawPoncho(FacetMesh m)
    {
        var rock = new Drape([(0, 4.7f), (1.3f, 4.65f), (1.6f, 4.2f), (1.8f, 3.2f), (2.3f, 2.2f), (3.05f, 1.2f), (3.75f, 0.25f)], 9, 0.18f)
        {
            lean = new(-0.9f, 0.3f)
        };
        rock.Stripes(m, 0.03f, (0.11f, "#FFC25A"), (0.3f, "#E8483A"), (0.4f, "#FFC25A"), (0.52f, "#2FA39A"), (0.6f, "#FFF1D2"), (0.78f, "#E8483A"),
            (0.87f, "#FF9A3C"), (1, "#B8322E"));
        m.Origin = new(1.35f, 0, -0.1f);
        var low = new Drape([(0.5f, 3.45f), (0.95f, 3.35f), (1.15f, 2.9f), (1.35f, 2), (1.9f, 1)], 7, 0.14f);
        low.Stripes(m, 0.05f, (0.25f, "#FFC25A"), (0.5f, "#2FA39A"), (0.62f, "#FFF1D2"), (1, "#E8483A"));
        var green = Hex("#5FB45A");
        m.Limb(new(0, 2.8f, 0), new(0, 5.2f, 0), 0.36f, 0.33f, green, 8);
        m.Boulder(new(0, 5.2f, 0), new(0.33f, 0.3f, 0.33f), green, 1, 4, 8, 0);
        foreach (var (side, height) in (ReadOnlySpan<(int, float)>)[(-1, 4.2f), (1, 3.9f)])
        {
            m.Limb(new(0, height, 0), new(side * 0.75f, height + 0.1f, 0), 0.2f, 0.2f, green, 7);
            m.Limb(new(side * 0.75f, height, 0), new(side * 0.75f, height + 0.85f, 0), 0.21f, 0.16f, green, 7);
        }
        m.Origin = default;
    }

    // ---- a quilt over somebody with ears ----

    static void Quilt(SceneObject o, SceneObject promise)
    {
        o.Mesh(m =>
        {
            var back = new Drape([(0, 4.15f), (1, 4.05f), (1.7f, 3.6f), (2.15f, 2.8f), (2.6f, 1.9f), (3.15f, 1.05f), (3.7f, 0.25f)], 9, 0.16f);
            Colour[] patches = [.. new[] { "#8A5CD8", "#6A44B8", "#A884EC", "#7A4CC8", "#5E3CA4", "#8FC65A", "#7A4CC8", "#C8A8F4", "#6A44B8" }.Select(Hex)];
            for (var row = 0; row < 6; row++)
            {
                var first = row * 4 % patches.Length;
                back.Stripe(m, row / 6f, (row + 1) / 6f, default, [.. patches[first..], .. patches[..first]]);
            }
            foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            {
                Vector3 tip = new(side * 1.75f, 5.9f + 0.3f * side, 0), inner = new(side * 0.45f, 3.9f, 0), outer = new(side * 1.95f, 3, 0);
                foreach (var z in (ReadOnlySpan<float>)[-0.62f, 0.62f])
                {
                    var middle = new Vector3(side * 1.3f, 3.7f, z);
                    m.Triangle(inner, middle, tip, Hex("#8A5CD8"), new(0, 0, z));
                    m.Triangle(middle, outer, tip, Hex("#6A44B8"), new(0, 0, z));
                }
            }
        }, s_cloth);
        AddFace(o);
        Howl(promise);
    }

    // ---- a cap with a bobble, and whoever wears it ----

    static void Cap(SceneObject o, SceneObject promise)
    {
        o.Mesh(DrawCap, s_cloth);
        NorthernLights(promise);
    }

    static void DrawCap(FacetMesh m)
    {
        var knit = new Drape([(0, 4), (0.9f, 3.9f), (1.75f, 3.45f), (2.4f, 2.7f), (2.85f, 1.95f), (3.1f, 1.2f)], 12, 0.06f) { lean = new(0.3f, 0.4f) };
        knit.Stripes(m, 0.05f, (0.36f, "#E8483A"), (0.5f, "#F0FFFC"), (0.7f, "#2A8CB4"), (0.8f, "#F0FFFC"), (1, "#2A8CB4"));
        var cuff = new Drape([(2.95f, 1.85f), (3.4f, 1.75f), (3.65f, 1.3f), (3.65f, 0.75f), (3.45f, 0.3f)], 16, 0.07f);
        cuff.Stripes(m, 0, (0.25f, "#F0FFFC"), (0.5f, "#F0FFFC"), (0.75f, "#F0FFFC"), (1, "#F0FFFC"));
        m.Boulder(new(0.3f, 4.6f, 0.4f), new(1), Hex("#FFFDF8"), 3, 7, 11, 0.12f);

        // The cap is so large that it has slipped down all over its wearer. In front, his nose and his paws stick out; behind, everything else that does not
        // fit.
        var fur = Hex("#FFFDF8");
        m.Boulder(new(0, 0.85f, -3.75f), new(0.72f, 0.55f, 0.75f), fur, 1, 6, 10, 0);
        m.Boulder(new(0, 1.05f, -4.42f), new(0.27f, 0.2f, 0.2f), Hex("#232A5C"), 1, 5, 8, 0);
        m.Boulder(new(0, 0.75f, 3.75f), new(0.42f), fur, 1, 5, 8, 0.08f);
        foreach (var x in (ReadOnlySpan<float>)[-1.45f, 1.45f])
        {
            m.Boulder(new(x, 0.42f, -3.6f), new(0.55f, 0.4f, 0.62f), fur, 1, 5, 9, 0);
            m.Boulder(new(x, 0.5f, 3.5f), new(0.55f, 0.55f, 0.5f), fur, 1, 5, 9, 0);
            m.Boulder(new(x, 0.5f, 3.9f), new(0.3f, 0.32f, 0.14f), Hex("#8A90A8"), 1, 5, 8, 0);
        }
    }

    // ---- the night itself over the moon ----

    static void Night(SceneObject o, SceneObject promise)
    {
        o.Mesh(DrawNight, s_cloth);
        Visitor(promise);
    }

    static void DrawNight(FacetMesh m)
    {
        const int rows = 9, pleats = 9;
        var night = new Drape([(0, 6.9f), (0.45f, 6.1f), (1, 5.4f), (1.6f, 4.7f), (2, 3.9f), (2.2f, 3.1f), (2.45f, 2.3f), (2.85f, 1.5f), (3.5f, 0.75f),
            (3.85f, 0.25f)], pleats, 0.2f);
        for (var row = 0; row < rows; row++)
            night.Stripe(m, row / (float)rows, (row + 1f) / rows, default, Colour.Lerp(Hex("#4A58C8"), Hex("#24266C"), row / (rows - 1f)));
        for (var pleat = 0; pleat < pleats; pleat++)
        {
            Star(1 + pleat * 2 % 3, 4 * pleat, 0.4f);
            Star(6 + pleat * 4 % 3, 4 * pleat, pleat % 2 == 0 ? 0.42f : 0.3f);
            if (pleat % 2 == 0) Star(4, 4 * pleat, 0.22f);
        }

        // A star on the flat crest of a pleat, where nothing beside it stands out further.
        void Star(int row, int side, float size)
        {
            float top = row / (float)rows, foot = (row + 1f) / rows;
            Vector3 a = night.At(top, side), b = night.At(top, side + 1), c = night.At(foot, side), d = night.At(foot, side + 1);
            Vector3 along = Vector3.Normalize(b - a), down = Vector3.Normalize(c + d - a - b), outward = Vector3.Cross(along, down);
            if (Vector3.Dot(outward, a with { Y = 1 }) < 0) outward = -outward;
            var middle = (a + b + c + d) / 4 + outward * 0.05f;
            for (var i = 0; i < 10; i++) m.Triangle(middle, Point(i), Point(i + 1), Hex("#FFD257"), outward);

            Vector3 Point(int i)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.PI / 5);
                return middle + (along * sin - down * cos) * size * (i % 2 == 0 ? 1 : 0.45f);
            }
        }
    }
}
