/*
 * Draws the picture of each sender's parcel, and of one that sleeps after it was opened. Each
 * asset method gives Picture a function that makes a Journey, and Picture has Build turn it into
 * the figure that Likeness draws. In a Journey, Soil recolours the paper by position, Ears holds
 * two angles, and Complete adds a node with extra shapes. The helpers at the end lay flat shapes
 * on the parcel's front, where a greater distance above it means a smaller Z.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// What each sender's parcel has been through, as its paper and its ears show.
static partial class Parcel
{
    /// <summary>
    /// Has to be a constant, as it is part of attribute arguments, which C# wants known when
    /// compiling.
    /// </summary>
    const string Folder = "Common/Textures/Texture/SaleGift/ANDROID/";

    const int Size = 360;

    /// <summary>Depth of the parcel's front, on which the drawings lie.</summary>
    const float Front = -Half - 0.08f;

    static readonly Colour s_ink = Colour.Hex("#5A1630");

    /// <summary>
    /// Takes a function and not a finished Journey, so that the Journey is only made when Likeness
    /// calls for the figure.
    /// </summary>
    static Texture Picture(Func<Journey> journey) => Likeness.Of("parcel", () => Build(journey()), Size, 24, 8);

    [Asset(Folder + Item_Product_Gift.Daily)]
    static Texture Posted() => Picture(static () => new Journey
    {
        Complete = static all => all.Node("stamp", Vector3.Zero).Mesh(static m =>
        {
            // The layers of the stamp go outwards at 0, 0.02 and 0.05, and the postmark's strokes
            // at 0.09 lie over them. The blue box is 0.12 smaller both ways, which leaves a cream
            // border of 0.06 on each side.
            Box(m, 0.62f, 1.02f, 0.46f, 0.54f, Cream, 0);
            Box(m, 0.62f, 1.02f, 0.34f, 0.42f, Colour.Hex("#8FB4FF"), 0.02f);
            m.Prism([new(0.47f, 0.84f), new(0.6f, 1.08f), new(0.77f, 0.84f)], 0.02f, Snow, Front - 0.05f);

            // Postmarked in a hurry.
            for (var i = 0; i < 3; i++)
                Stroke(m, [new(0.3f, 1.08f - i * 0.1f), new(0.44f, 1.13f - i * 0.1f), new(0.58f, 1.06f - i * 0.1f), new(0.74f, 1.11f - i * 0.1f)], 0.022f);
        }, s_paint),
    });

    [Asset(Folder + Item_Product_Gift.Newbie)]
    static Texture Knitted() => Picture(static () => new Journey
    {
        // The parcel is still on the knitting needles.
        Complete = static all => all.Node("needles", new(0, Height + 0.1f, -0.1f)).Mesh(static m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // Side mirrors X, so the needles cross in the middle. Their tips are 0.1 below the
                // node, which stands 0.1 above Height, so they end level with the top of the
                // parcel.
                m.Limb(new(side * 0.9f, 0.78f, -0.2f), new(side * -0.5f, -0.1f, -0.2f), 0.045f, 0.03f, Colour.Hex("#C8D0F0"), 6);
                m.Boulder(new(side * 0.93f, 0.8f, -0.2f), new(0.1f), Colour.Hex("#5A78E6"), 1, 5, 8, 0);
            }
            m.Boulder(new(0, 0.12f, -0.42f), new(0.3f, 0.26f, 0.26f), Colour.Hex("#7A9CF0"), 3, 6, 9, 0.05f);
        }, s_paint),
    });

    [Asset(Folder + "Item_Gift_Fossil")]
    static Texture Carried() => Picture(static () => new Journey
    {
        Complete = static all => all.Node("prints", Vector3.Zero).Mesh(static m =>
        {
            // The last number is the turn in degrees: 0 points up, and more than 0 leans towards
            // greater X.
            Print(m, -0.62f, 1.12f, 18);
            Print(m, 0.6f, 1.16f, -26);
            Print(m, 0.56f, 0.42f, 12);
            Print(m, -0.66f, 0.34f, -14);
        }, s_paint),
    });

    /// <summary>
    /// The soot is thickest at low X, where the smoke rises too. At a height of 0.7, the share of
    /// dark colour is 0.9 at X -1 (1.3 before the clamp), 0.55 at X 0, and none at X 1.
    /// </summary>
    [Asset(Folder + "Item_Gift_Storm")]
    static Texture Smoked() => Picture(static () => new Journey
    {
        Soil = static (at, paint) => Colour.Lerp(paint, Colour.Hex("#2E1C2E"), Math.Clamp(0.55f - at.X * 0.75f - (at.Y - 0.7f) * 0.1f, 0, 0.9f)),
        Ears = (-6, 24),
        Complete = static all => all.Node("smoke", new(-0.62f, Height + 0.1f, 0.2f)).Mesh(static m =>
        {
            ReadOnlySpan<(float X, float Y, float Size)> puffs = [(0, 0.06f, 0.17f), (-0.16f, 0.34f, 0.22f), (0.06f, 0.68f, 0.26f), (-0.1f, 1.08f, 0.2f)];
            // The cast makes 0, 3, 6 and 10 of the heights, so each puff hands Boulder a different
            // number.
            foreach (var (x, y, size) in puffs) m.Boulder(new(x - 0.3f, y, 0), new(size), Colour.Hex("#6E6488"), (int)(y * 10), 5, 8, 0.1f);
        }, s_paint),
    });

    [Asset(Folder + "Item_Collection_Halloween")]
    static Texture Bitten() => Picture(static () => new Journey
    {
        Ears = (0, 10),
        Complete = static all => all.Node("bite", Vector3.Zero).Mesh(static m =>
        {
            // A dark hole with a pale rim, tooth marks included. Something looks out.
            for (var i = 0; i < 4; i++)
            {
                // The angles are 198, 164, 130 and 96 degrees. As Y is flipped, the bites run down
                // the left of the point (1.05, 1.2) and end below it. Their centres are about 0.29
                // apart, less than two radii, so they join into one edge.
                var (sin, cos) = MathF.SinCos((198 - i * 34) * MathF.PI / 180);
                Disc(m, 1.05f + cos * 0.5f, 1.2f + sin * 0.5f * -1, 0.24f, Inside, 0);
                // Smaller than the pale disc and moved right and up by 0.04, so the rim shows at
                // the left and below, but not towards the hole.
                Disc(m, 1.09f + cos * 0.5f, 1.24f + sin * 0.5f * -1, 0.22f, Colour.Hex("#3A1238"), 0.02f);
            }
            // Fills the space between the bites in the same dark colour. It must stay below the
            // eyes, which start at 0.05.
            Box(m, 0.86f, 1.26f, 0.42f, 0.6f, Colour.Hex("#3A1238"), 0.03f);
            foreach (var x in (ReadOnlySpan<float>)[0.74f, 0.94f])
            {
                Disc(m, x, 1.28f, 0.075f, Colour.Hex("#FFE27A"), 0.05f);
                Disc(m, x + 0.02f, 1.27f, 0.035f, s_ink, 0.07f);
            }
        }, s_paint),
    });

    /// <summary>
    /// Frost grows with height: none up to 0.55, a share of 0.425 at 1.05, and 0.86 from about 1.56
    /// upwards.
    /// </summary>
    [Asset(Folder + "Item_Collection_Xmas")]
    static Texture Frozen() => Picture(static () => new Journey
    {
        Soil = static (at, paint) => Colour.Lerp(paint, Colour.Hex("#D8F2FF"), Math.Clamp((at.Y - 0.55f) * 0.85f, 0, 0.86f)),
        Ears = (-10, -10),
        Complete = static all => all.Node("ice", Vector3.Zero).Mesh(static m =>
        {
            m.Box(new(0, Height + 0.05f, 0), new(2.24f, 0.14f, 2.24f), Snow);
            for (var i = 0; i < 9; i++)
            {
                // One length serves two icicles, one at the front edge and one at the left edge.
                // Both rows run from -0.96 to 0.96 in steps of 0.24, just inside the rim of the
                // snow slab.
                var length = 0.2f + 0.34f * FacetMesh.Hash(i, 3);
                m.Limb(new(-0.96f + i * 0.24f, Height, -1.08f), new(-0.96f + i * 0.24f, Height - length, -1.08f), 0.09f, 0.01f, Colour.Hex("#BDE9FF"), 5);
                m.Limb(new(-1.08f, Height, -0.96f + i * 0.24f), new(-1.08f, Height - length, -0.96f + i * 0.24f), 0.09f, 0.01f, Colour.Hex("#BDE9FF"), 5);
            }
        }, s_paint),
    });

    /// <summary>
    /// Dust lies thickest at the bottom: a share of 0.9 up to a height of 0.5, 0.5 at 0.7, and none
    /// from 0.95 upwards.
    /// </summary>
    [Asset(Folder + "Item_Collection_Moon")]
    static Texture Landed() => Picture(static () => new Journey
    {
        Soil = static (at, paint) => Colour.Lerp(paint, Colour.Hex("#C4C0DA"), Math.Clamp((0.95f - at.Y) * 2, 0, 0.9f)),
        Ears = (4, 4),
        Complete = static all => all.Node("moon", Vector3.Zero).Mesh(static m =>
        {
            foreach (var (x, y, size) in (ReadOnlySpan<(float, float, float)>)[(-0.62f, 0.48f, 0.17f), (0.62f, 0.4f, 0.2f), (0.34f, 0.66f, 0.09f),
                (-0.38f, 0.2f, 0.1f)])
            {
                Disc(m, x, y, size, Colour.Hex("#7A7498"), 0);
                // The crater's floor is moved right and down, so that the dark rim is widest at
                // the upper left, like a shadow.
                Disc(m, x + size * 0.18f, y - size * 0.16f, size * 0.72f, Colour.Hex("#9E98BC"), 0.02f);
            }
            m.Limb(new(0.82f, Height, -0.6f), new(0.82f, Height + 1.1f, -0.6f), 0.035f, 0.035f, Snow, 5);
            // Starts at X 0.84, within the pole's radius, so no gap shows between pole and flag.
            m.Prism([new(0.84f, Height + 1.08f), new(1.4f, Height + 0.98f), new(1.36f, Height + 0.66f), new(0.84f, Height + 0.72f)], 0.04f,
                Colour.Hex("#7FA6FF"), -0.6f);
        }, s_paint),
    });

    /// <summary>A parcel that has already been opened. It has done its work, and sleeps until it is needed again.</summary>
    [Asset(Folder + "asleep")]
    static Texture Asleep() => Picture(Spent);

    /// <summary>
    /// Ignores the position, so the whole paper fades evenly. After both blends, 0.28 × 0.8, or
    /// about 22%, of the old paint is left. The sleeping icon in GiftSigns is built from this as
    /// well.
    /// </summary>
    internal static Journey Spent() => new()
    {
        Soil = static (_, paint) =>
        Colour.Lerp(Colour.Lerp(paint, Colour.Hex("#8E78C0"), 0.72f), Colour.Hex("#6A5A9C"), 0.2f), Ears = (62, 62)
    };

    // ---- on the front ----

    static void Box(FacetMesh m, float x, float y, float width, float height, Colour paint, float above) =>
        m.Prism([new(x - width / 2, y - height / 2), new(x - width / 2, y + height / 2), new(x + width / 2, y + height / 2),
            new(x + width / 2, y - height / 2)], 0.02f, paint, Front - above);

    /// <summary>
    /// A very short limb with equal radii makes a flat coin. It is 0.015 thick, so discs that
    /// overlap need a greater step between them, such as 0.02, to keep their faces apart.
    /// </summary>
    static void Disc(FacetMesh m, float x, float y, float radius, Colour paint, float above) =>
        m.Limb(new(x, y, Front - above), new(x, y, Front - above - 0.015f), radius, radius, paint, 14);

    /// <summary>
    /// Joins each point to the next, so four points give three limbs, and fewer than two draw
    /// nothing.
    /// </summary>
    static void Stroke(FacetMesh m, ReadOnlySpan<Vector2> points, float pen)
    {
        for (var i = 1; i < points.Length; i++) m.Limb(new(points[i - 1], Front - 0.09f), new(points[i], Front - 0.09f), pen, pen, s_ink, 4);
    }

    /// <summary>A footprint: three toes and a heel.</summary>
    static void Print(FacetMesh m, float x, float y, float turn)
    {
        for (var toe = -1; toe <= 1; toe++)
        {
            // The toes spread 34 degrees to either side of the turn; a turn of 18 gives -16, 18
            // and 52. Sine goes to X and cosine to Y, which makes 0 point up.
            var (sin, cos) = MathF.SinCos((turn + toe * 34) * MathF.PI / 180);
            m.Limb(new(x, y, Front - 0.02f), new(x + sin * 0.24f, y + cos * 0.24f, Front - 0.02f), 0.05f, 0.028f, s_ink, 5);
        }
        Disc(m, x, y, 0.07f, s_ink, 0.01f);
    }
}
