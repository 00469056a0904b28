using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// A parcel: crimson paper, a golden ribbon, and a bow with two loops that listen. All senders use this figure; on its way here, each parcel has been through a
/// lot.
/// </summary>
static partial class Parcel
{
    /// <summary>Half of a parcel's width and depth, and its full height.</summary>
    public const float Half = 1, Height = 1.5f;

    const int Across = 5, Upwards = 4;

    public static readonly Colour Paper = Colour.Hex("#E0384A"), Ribbon = Colour.Hex("#FFD04A"), Lining = Colour.Hex("#F26A5E"), Inside = Colour.Hex("#F6D8B8");

    /// <summary>What a parcel has been through.</summary>
    internal sealed class Journey
    {
        /// <summary>The colour of a point on the parcel's outside, given the colour that was there before the journey.</summary>
        public Func<Vector3, Colour, Colour> Soil { get; init; } = static (_, paint) => paint;

        /// <summary>How far the ears hang, each in degrees.</summary>
        public (float Left, float Right) Ears { get; init; }
        public Action<SceneObject>? Complete { get; init; }
    }

    [Asset("Figures/parcel")]
    public static SceneObject Figure() => Build(new Journey());

    /// <summary>Builds a parcel. Its origin is on the ground below it. Nodes: "all", "ear_l", "ear_r".</summary>
    internal static SceneObject Build(Journey journey)
    {
        var parcel = Make.Template("parcel");
        var all = parcel.Node("all", Vector3.Zero).Mesh(m =>
        {
            AddSides(m, 0, Height, journey.Soil);
            AddLid(m, Height, journey.Soil);
            AddRibbon(m, 0, Height, journey.Soil);
        }, s_paint);
        AddBow(all.Node("bow", new(0, Height, 0)), journey.Soil, journey.Ears);
        journey.Complete?.Invoke(all);
        return parcel;
    }

    /// <summary>Shines a little by itself, as red would look black in the evening shade.</summary>
    static readonly Material s_paint = new("parcel") { Emission = 0.45f, IsTwoSided = true };

    // ---- paper ----

    /// <summary>Adds the sides. The paper is creased, and each crease has a shade of its own.</summary>
    static void AddSides(FacetMesh m, float low, float high, Func<Vector3, Colour, Colour> soil)
    {
        for (var side = 0; side < 4; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.PI / 2);
            Vector3 along = new(cos, 0, sin), outward = new(sin, 0, -cos);
            for (var i = 0; i < Across; i++)
                for (var k = 0; k < Upwards; k++)
                {
                    Vector3 a = Point(i, k), b = Point(i + 1, k), c = Point(i + 1, k + 1), d = Point(i, k + 1);
                    var number = side * 37 + i * 5 + k;
                    m.Triangle(a, b, (i + k) % 2 == 0 ? c : d, Crease(number, (a + b) / 2), outward);
                    if ((i + k) % 2 == 0) m.Triangle(a, c, d, Crease(number + 0.5f, (c + d) / 2), outward);
                    else m.Triangle(b, c, d, Crease(number + 0.5f, (c + d) / 2), outward);
                }

            Vector3 Point(int i, int k)
            {
                // Each side is a little uneven; its edges stay sharp.
                var isEdge = i is 0 or Across || k is 0 or Upwards;
                var dent = isEdge ? 0 : (FacetMesh.Hash(side * 9 + i, k) - 0.35f) * 0.07f;
                float x = (i / (float)Across * 2 - 1) * Half, y = low + (high - low) * k / Upwards;
                if (!isEdge) (x, y) = (x + (FacetMesh.Hash(i * 3, k + side) - 0.5f) * 0.16f, y + (FacetMesh.Hash(i, k * 7 + side) - 0.5f) * 0.14f);
                return along * x + outward * (Half + dent) + new Vector3(0, y, 0);
            }
        }

        Colour Crease(float number, Vector3 at) => soil(at, Shade(Paper, number));
    }

    static Colour Shade(Colour paint, float number) => Colour.Lerp(paint, FacetMesh.Hash(number, 3) > 0.5f ? Coat : s_fold, FacetMesh.Hash(number, 1) * 0.3f);

    static readonly Colour s_fold = Colour.Hex("#A8203A");

    static void AddLid(FacetMesh m, float height, Func<Vector3, Colour, Colour> soil)
    {
        for (var i = 0; i < 4; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.PI / 2);
            Vector3 a = new((cos - sin) * Half, height, (sin + cos) * Half), b = new((-sin - cos) * Half, height, (cos - sin) * Half);
            m.Triangle(a, b, new(0, height + 0.04f, 0), soil(new(0, height, 0), Shade(Paper, i + 90)), Vector3.UnitY);
        }
    }

    static void AddRibbon(FacetMesh m, float low, float high, Func<Vector3, Colour, Colour> soil)
    {
        const float Wide = 0.2f, Out = Half + 0.05f;
        for (var side = 0; side < 4; side++)
        {
            var (sin, cos) = MathF.SinCos(side * MathF.PI / 2);
            Vector3 along = new Vector3(cos, 0, sin) * Wide, outward = new Vector3(sin, 0, -cos) * Out;
            for (var k = 0; k < Upwards; k++)
            {
                Vector3 from = new(0, low + (high - low) * k / Upwards, 0),
                    to = new(0, low + (high - low) * (k + 1) / Upwards + (k == Upwards - 1 ? 0.05f : 0), 0);
                m.Quad(outward - along + from, outward + along + from, outward + along + to, outward - along + to,
                    soil(outward + from, Colour.Lerp(Ribbon, Ember, k % 2 * 0.12f)), outward);
            }
            Vector3 top = new(0, high + 0.05f, 0);
            m.Quad(outward - along + top, outward + along + top, along + top, -along + top, soil(top, Ribbon), Vector3.UnitY);
        }
    }

    // ---- the bow ----

    /// <summary>Adds the bow. Its knot sits on whatever it is tied to.</summary>
    internal static void AddBow(SceneObject bow, float hang = 0) => AddBow(bow, static (_, paint) => paint, (hang, hang));

    static void AddBow(SceneObject bow, Func<Vector3, Colour, Colour> soil, (float Left, float Right) hang)
    {
        bow.Mesh(m => m.Boulder(new(0, 0.08f, 0), new(0.25f, 0.17f, 0.25f), soil(new(0, Height + 0.1f, 0), Ribbon), 2, 5, 8, 0.05f), s_paint);
        AddEar(bow, "ear_l", -1, hang.Left, soil);
        AddEar(bow, "ear_r", 1, hang.Right, soil);
    }

    static void AddEar(SceneObject bow, string name, int side, float hang, Func<Vector3, Colour, Colour> soil)
    {
        // The resting angle belongs to the parent, so that clips can turn the ear relative to it.
        var root = bow.Node(name + "_root", new(side * 0.1f, 0.1f, 0));
        root.LocalEulerAngles = new(0, side * -14, side * -(19 + hang));
        root.Node(name, Vector3.Zero).Mesh(m => Ear(m, side, soil), s_paint);
    }

    /// <summary>An ear: a leaf with a fold down its middle, one and a half units high, and lined on the side that listens.</summary>
    static void Ear(FacetMesh m, int side, Func<Vector3, Colour, Colour> soil)
    {
        ReadOnlySpan<(float Y, float Half)> outline = [(0, 0.11f), (0.3f, 0.31f), (0.66f, 0.43f), (1, 0.38f), (1.28f, 0.22f), (1.46f, 0.015f)];
        for (var i = 0; i + 1 < outline.Length; i++)
        {
            var (from, to) = (outline[i], outline[i + 1]);
            foreach (var half in (ReadOnlySpan<int>)[-1, 1])
            {
                var paint = soil(new(side * 0.4f, Height + from.Y, 0), Colour.Lerp(Ribbon, Ember, half == side ? 0.06f : 0.2f));

                // Ribbon at the back; lining at the front, with a rim of ribbon around it.
                m.Quad(Back(from.Y, 0, 0.14f), Back(from.Y, half * from.Half, 0), Back(to.Y, half * to.Half, 0), Back(to.Y, 0, 0.14f), paint, Vector3.UnitZ);
                m.Quad(Back(from.Y, half * from.Half * 0.56f, 0), Back(from.Y, half * from.Half, -0.03f), Back(to.Y, half * to.Half, -0.03f),
                    Back(to.Y, half * to.Half * 0.56f, 0), paint, -Vector3.UnitZ);
                m.Quad(Back(from.Y, 0, 0.08f), Back(from.Y, half * from.Half * 0.58f, -0.01f), Back(to.Y, half * to.Half * 0.58f, -0.01f), Back(to.Y, 0, 0.08f),
                    soil(new(side * 0.4f, Height + from.Y, 0), Colour.Lerp(Lining, s_fold, half == side ? 0.05f : 0.22f)), -Vector3.UnitZ);
            }
        }

        // The ear's tip leans back.
        static Vector3 Back(float y, float x, float z) => new(x, y, z + y * y * 0.12f);
    }
}
