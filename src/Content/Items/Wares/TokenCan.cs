/*
 * Sells five tokens as an opened tin can. Figure hangs everything on one turned node: the can with
 * its label, a token as the picture, the lid at the back and a heap of tokens on top. The heap and
 * the picture use the same token prop, so they follow its looks. Item sets what the pack holds,
 * and Texts repeats that number in words for the shop.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>Packs of tokens, sold in a can, which is open already.</summary>
static class TokenCan
{
    static readonly Colour s_label = Colour.Hex("#3D7CE0"), s_tin = Colour.Hex("#C9D2EC"), s_tinShade = Colour.Hex("#8E9AC4");

    [Asset("Items/product/tokens")]
    static SceneObject Item() => Goods.Ware<Item_TokenPack>("Item_Product_TokenPack1", "ware_token_pack", Figure, 800, 0, [new("token", 5)]);

    [Asset("Figures/token_can")]
    static SceneObject Figure()
    {
        // Shared by the can, its rims and the lid, so that their corners are equally many. It is a
        // constant, which lets the static Disc use it.
        const int sides = 16;
        var figure = Make.Template("token_can");
        var can = figure.Node("can", new(0, 0.08f, 0));
        can.LocalEulerAngles = new(0, -38, 0);
        can.Mesh(m =>
        {
            m.Cone(Vector3.Zero, 0.86f, 1.5f, s_tin, sides, topRadius: 0.86f);
            // The label is 0.02 wider than the can and the stripes 0.01 wider than the label, so
            // each layer covers the one beneath.
            m.Cone(new(0, 0.2f, 0), 0.88f, 1.1f, s_label, sides, topRadius: 0.88f);
            m.Cone(new(0, 0.28f, 0), 0.89f, 0.08f, Cream, sides, topRadius: 0.89f);
            m.Cone(new(0, 1.14f, 0), 0.89f, 0.08f, Cream, sides, topRadius: 0.89f);
            foreach (var y in (ReadOnlySpan<float>)[0.05f, 1.5f]) m.Ring(new(0, y, 0), 0.92f, 0.92f, 0.1f, s_tin, sides);
            m.Cone(new(0, 1.4f, 0), 0.84f, 0.06f, s_tinShade, sides);
        });
        // Sits at half the label's height, 0.2 + 1.1 / 2 = 0.75, and just outside the stripes'
        // radius of 0.89.
        can.Node("picture", new(0, 0.75f, -0.9f)).Place("Props/token", Vector3.Zero, scale: 0.3f);

        // The lid still hangs on at the back.
        var lid = can.Node("lid", new(0, 1.5f, 0.84f));
        // The disc touches the node's origin with its edge, so this turn bends the lid about the
        // can's rim.
        lid.LocalEulerAngles = new(18, 0, 0);
        lid.Mesh(m =>
        {
            m.Prism(Disc(0.8f), 0.05f, s_tin);
            m.Prism(Disc(0.62f), 0.05f, s_tinShade, -0.02f);
        });
        for (var i = 0; i < 7; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 6);
            // Tokens 0 to 5 form a ring, 60 degrees apart. The seventh ignores the angle and lies
            // on top in the middle.
            var token = can.Node("token", i == 6 ? new(0, 1.82f, 0) : new(0.5f * cos, 1.6f, 0.5f * sin));
            token.LocalEulerAngles = new(0, 0, FacetMesh.Hash(i, 7) * 50 - 25);
            // The third argument drops by 9 each time, from 62 to 8, so that no two tokens are
            // placed alike.
            token.Place("Props/token", Vector3.Zero, 62 - i * 9, 0.3f);
        }
        return figure.With<ModelMesh>();

        // The centre is at 0.8, which puts the lowest point of the large disc at 0.8 - 0.8 = 0.
        // The small disc has the same centre and leaves an even border.
        static Vector2[] Disc(float radius) => [.. Enumerable.Range(0, sides).Select(i => i * MathF.Tau / sides)
            .Select(angle => new Vector2(radius * MathF.Cos(angle), 0.8f + radius * MathF.Sin(angle)))];
    }

    // Two names: the shop's list says how many tokens there are, the stage says what they come in.
    [Asset("Texts/token_pack")]
    static TextTable Texts() => new("""
        ITEM_PRODUCT_TOKENPACK1_NAME | Tin Can | Konservendose | Boîte de conserve | Barattolo di latta | Lata de conservas | 罐头
        ITEM_PRODUCT_TOKENPACK1_NAME_AND | 5 Tokens | 5 Marken | 5 jetons | 5 gettoni | 5 fichas | 5 枚代币
        ITEM_PRODUCT_TOKENPACK1_DESC | 5 tokens in their own juice. | 5 Marken im eigenen Saft. | 5 jetons au naturel. | 5 gettoni al naturale. | 5 fichas al natural. | 5 枚代币，原汁原味。
        ITEM_PRODUCT_TOKENPACK1_FLAVOUR | Sold open. Nobody up here has a tin opener. | Kommt schon offen. Einen Dosenöffner hat hier keiner. | Vendue ouverte : ici, personne n’a d’ouvre-boîte. | Si vende già aperto: qui nessuno ha un apriscatole. | Se vende abierta: aquí nadie tiene abrelatas. | 开着卖，因为这里没人有开罐器。
        """);
}
