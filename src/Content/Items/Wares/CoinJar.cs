/*
 * Sells 200 coins as a jam jar with a cloth over the top. Figure puts the filling, the bottom and
 * the cloth into the jar's own mesh, then adds a label with a star, rings of coins, and last the
 * glass, which needs a transparent material of its own. AddCloth, AddLabel and AddCoin each add
 * one of these parts and take their sizes from the shared Radius and Height. The star's shape is
 * borrowed from FishedStar.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>Packs of coins, sold in jars like jam.</summary>
static class CoinJar
{
    /// <summary>
    /// Widths are mostly fractions of Radius, and the cloth and glass hang on Height. The rows of
    /// coins and the label have fixed heights, so a change to Height does not move them.
    /// </summary>
    const float Radius = 0.86f, Height = 1.62f;

    /// <summary>
    /// The 200 is written out again in the name and description in Texts, so change them together.
    /// </summary>
    [Asset("Items/product/coins")]
    static SceneObject Item() => Goods.Ware<Item_CoinPack>("Item_Product_CoinPack1", "ware_coin_pack", Figure, 0, 10, [new("coin", 200)]);

    [Asset("Figures/jam_jar")]
    static SceneObject Figure()
    {
        var jar = Make.Template("jam_jar").Mesh(m =>
        {
            m.Cone(new(0, 0.08f, 0), Radius * 0.76f, Height - 0.3f, Amber, 12, topRadius: Radius * 0.76f);
            // The negative height builds downwards, from 0.14 to the ground at 0, and narrows from
            // 0.97 to 0.9 of the radius.
            m.Cone(new(0, 0.14f, 0), Radius * 0.97f, -0.14f, s_glass, 16, topRadius: Radius * 0.9f);
            m.Cone(new(0, 0.14f, 0), Radius * 0.97f, 0.02f, s_glass, 16);
            AddCloth(m);
        });

        // The label faces half forwards, half towards the viewer.
        var label = jar.Node("label", Vector3.Zero).Mesh(AddLabel);
        // AddLabel bends the paper round local +x, so this turn alone decides which way it faces.
        // The star is a child of the label and turns with it.
        label.LocalEulerAngles = new(0, 48, 0);
        // The star sits 0.01 outside the paper, at half its height: 0.42 + 0.76 / 2 = 0.8.
        var star = label.Node("star", new(Radius + 0.03f, 0.8f, 0)).Mesh(m => FishedStar.AddStar(m, 0.28f, 0.03f));
        // AddStar makes a star that faces along z; a quarter turn points it outwards along x.
        star.LocalEulerAngles = new(0, 90, 0);
        // Five rows of nine make 45 coins. They are only for show, and have no bearing on how many
        // the pack holds.
        for (var row = 0; row < 5; row++)
            for (var i = 0; i < 9; i++) AddCoin(jar, row, i);
        return jar.With<ModelMesh>().Child("glass", Vector3.Zero, glass => glass.Mesh(m =>
        {
            // The wall ends at 0.02 + Height - 0.2 = Height - 0.18, just where the shoulder
            // begins. Change both lines together, or the glass comes apart.
            m.Cone(new(0, 0.02f, 0), Radius, Height - 0.2f, s_glass, 16, topRadius: Radius);
            m.Cone(new(0, Height - 0.18f, 0), Radius, 0.22f, s_glass, 16, topRadius: Radius * 0.84f);
        }, new Material("glass", Shading.Ice) { IsTransparent = true, DrawOrder = 2500 }));
    }

    static readonly Colour s_glass = Colour.Hex("#BFE6F4"), s_berry = Colour.Hex("#D8364A");

    static void AddCoin(SceneObject jar, int row, int i)
    {
        // The scatter comes from a hash of row and place, not from a random generator.
        var chance = FacetMesh.Hash(row * 3.7f, i * 1.9f);
        // Coins in a row are 40 degrees apart. Each row is shifted by half a step, 20 degrees, so
        // its coins stand over the gaps in the row below.
        var angle = (i + row * 0.5f + chance * 0.3f) * MathF.Tau / 9;
        var coin = jar.Node("coin", new(MathF.Cos(angle) * Radius * 0.74f, 0.3f + row * 0.25f + chance * 0.1f, MathF.Sin(angle) * Radius * 0.74f));
        // Turns the coin's face outwards wherever it sits: at angle 0, on the x axis, it is turned
        // by 90 degrees, and a quarter of the way round by 0. Angles are in radians until this
        // line, which needs degrees.
        coin.LocalEulerAngles = new(chance * 70 - 35, 90 - angle * 180 / MathF.PI + chance * 30 - 15, 0);
        coin.Place("Props/coin", Vector3.Zero, scale: 0.25f);
    }

    /// <summary>Adds the checked cloth over the jar, tied with a string.</summary>
    static void AddCloth(FacetMesh m)
    {
        // Must be even. Colours and hem alternate from segment to segment, and with an odd number
        // the last would not match the first.
        const int Sides = 20;
        m.Ring(new(0, Height + 0.02f, 0), Radius * 0.92f, Radius * 0.92f, 0.09f, Cream, 16);
        for (var i = 0; i < Sides; i++)
        {
            var (sinA, cosA) = MathF.SinCos(i * MathF.Tau / Sides);
            var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / Sides);
            Vector3 a = new(cosA, 0, sinA), b = new(cosB, 0, sinB), top = new(0, Height + 0.34f, 0), neck = new(0, Height + 0.06f, 0);
            // The hem goes in and out: even corners reach 1.24 of the radius, odd ones 1.08. One
            // segment's hemB equals the next one's hemA, which keeps the edge closed.
            float hemA = Radius * (i % 2 == 0 ? 1.24f : 1.08f), hemB = Radius * (i % 2 == 0 ? 1.08f : 1.24f);
            var isRed = i % 2 == 0;
            // From here four bands run from the middle to the hem: top, outer top, side down to
            // the neck, and skirt. Each band swaps the two colours of the one before, which gives
            // the checks. Neighbouring bands repeat the same corner points, so edit those in
            // pairs.
            m.Triangle(top, top + a * Radius * 0.45f, top + b * Radius * 0.45f, isRed ? s_berry : Snow, Vector3.UnitY);
            m.Quad(top + a * Radius * 0.45f, top + b * Radius * 0.45f, top + b * Radius * 0.88f - new Vector3(0, 0.06f, 0),
                top + a * Radius * 0.88f - new Vector3(0, 0.06f, 0), isRed ? Snow : s_berry, Vector3.UnitY);
            m.Quad(top + a * Radius * 0.88f - new Vector3(0, 0.06f, 0), top + b * Radius * 0.88f - new Vector3(0, 0.06f, 0), neck + b * Radius * 0.95f,
                neck + a * Radius * 0.95f, isRed ? s_berry : Snow, a + b);
            m.Quad(neck + a * Radius * 0.95f, neck + b * Radius * 0.95f, neck + b * hemB - new Vector3(0, 0.3f, 0), neck + a * hemA - new Vector3(0, 0.3f, 0),
                isRed ? Snow : s_berry, a + b + Vector3.UnitY);
        }
    }

    /// <summary>Adds the paper of the label, bent round the side that the jar shows.</summary>
    static void AddLabel(FacetMesh m)
    {
        // Four flat strips of 0.27 radians each, from -0.54 to 0.54, cover about 62 degrees of the
        // jar.
        for (var i = -2; i < 2; i++)
        {
            Vector3 a = Round(i * 0.27f, 0.42f), b = Round((i + 1) * 0.27f, 0.42f), up = new(0, 0.76f, 0);
            m.Quad(a, b, b + up, a + up, Snow, a + b);
        }

        // The extra 0.02 keeps the paper clear of the glass.
        static Vector3 Round(float angle, float height) => new(MathF.Cos(angle) * (Radius + 0.02f), height, MathF.Sin(angle) * (Radius + 0.02f));
    }

    // Two names: the shop's list says how many coins there are, the stage says what they come in.
    [Asset("Texts/coin_pack")]
    static TextTable Texts() => new("""
        ITEM_PRODUCT_COINPACK1_NAME | Jam Jar | Marmeladenglas | Pot de confiture | Vasetto di marmellata | Tarro de mermelada | 果酱罐
        ITEM_PRODUCT_COINPACK1_NAME_AND | 200 Coins | 200 Münzen | 200 pièces | 200 monete | 200 monedas | 200 枚金币
        ITEM_PRODUCT_COINPACK1_DESC | 200 coins, put up last summer. | 200 Münzen, im Sommer eingekocht. | 200 pièces, mises en pot cet été. | 200 monete, sotto vetro dall’estate. | 200 monedas, en conserva desde el verano. | 200 枚金币，去年夏天腌的。
        ITEM_PRODUCT_COINPACK1_FLAVOUR | Best before the next avalanche. | Mindestens haltbar bis zur nächsten Lawine. | À consommer avant la prochaine avalanche. | Da consumarsi prima della prossima valanga. | Consumir antes del próximo alud. | 请在下一场雪崩前食用。
        """);
}
