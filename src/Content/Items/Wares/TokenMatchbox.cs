/*
 * Sells five tokens as a matchbox with its drawer pushed up. Figure builds the sleeve, the drawer
 * and the printed picture as one mesh on a tilted node, then hangs token props on that node: one
 * as the sun in the picture, five standing in the drawer. Item sets what the pack holds, and Texts
 * names it in the shop and on the stage.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>Packs of tokens, sold in a matchbox, heads up.</summary>
static class TokenMatchbox
{
    static readonly Colour s_card = Colour.Hex("#3D7CE0"), s_cardShade = Colour.Hex("#2C57B0"), s_drawer = Colour.Hex("#E9C9A0"),
        s_strip = Colour.Hex("#6B4A52");

    /// <summary>
    /// The five here is repeated by the loop in Figure and by the wording in Texts, so the three
    /// must change together.
    /// </summary>
    [Asset("Items/product/tokens")]
    static SceneObject Item() => Goods.Ware<Item_TokenPack>("Item_Product_TokenPack1", "ware_token_pack", Figure, 800, 0, [new("token", 5)]);

    [Asset("Figures/matchbox")]
    static SceneObject Figure()
    {
        var figure = Make.Template("matchbox");
        var box = figure.Node("box", new(0, 0.08f, 0));
        // The props below are children of the box, so they take on this turn and tilt as well.
        box.LocalEulerAngles = new(0, -38, 4);
        box.Mesh(m =>
        {
            // The sleeve, and the drawer pushed up out of it.
            m.Box(new(0, 0.8f, 0), new(1.5f, 1.6f, 0.66f), s_card);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Box(new(side * 0.76f, 0.8f, 0), new(0.03f, 1.5f, 0.56f), s_strip);
                // The drawer's sides start at 1.8 - 0.22 = 1.58, a little below the sleeve's edge
                // at 1.6, so no gap shows between them.
                m.Box(new(side * 0.64f, 1.8f, 0), new(0.08f, 0.44f, 0.54f), s_drawer);
            }
            m.Box(new(0, 1.8f, 0.24f), new(1.3f, 0.44f, 0.06f), s_drawer);
            // The front wall ends at 1.89 and the back at 2.02. The lower front leaves more of the
            // tokens in view.
            m.Box(new(0, 1.74f, -0.24f), new(1.3f, 0.3f, 0.06f), s_drawer);
            m.Box(new(0, 1.62f, 0), new(1.2f, 0.06f, 0.46f), s_strip);

            // The picture on the box: a peak, and a sun that is a token.
            m.Box(new(0, 0.8f, -0.34f), new(1.26f, 1.34f, 0.03f), Cream);
            // Each layer of the picture lies a little further forward than the last, from -0.34 to
            // -0.39, so that it is not hidden. This one is smaller than the cream behind it and
            // leaves a border of 0.07 all round.
            m.Box(new(0, 0.8f, -0.355f), new(1.12f, 1.2f, 0.03f), s_cardShade);
            m.Prism([new(-0.56f, 0.2f), new(-0.1f, 0.98f), new(0.5f, 0.2f)], 0.03f, Snow, -0.38f);
            m.Prism([new(-0.1f, 0.2f), new(0.26f, 0.66f), new(0.56f, 0.2f)], 0.03f, Ice, -0.39f);
        });
        box.Node("sun", new(0.24f, 1.08f, -0.39f)).Place("Props/token", Vector3.Zero, scale: 0.2f);
        for (var i = 0; i < 5; i++)
        {
            // The tokens stand from x = -0.46 to 0.46. Neighbours alternate between z = -0.05 and
            // 0.05, so they can overlap from the front without sharing a plane, and the hash makes
            // their heights uneven.
            var token = box.Node("token", new(-0.46f + i * 0.23f, 2.02f + FacetMesh.Hash(i, 4) * 0.12f, i % 2 * 0.1f - 0.05f));
            // A hash from 0 to 1 would give a lean of -15 to 15 degrees. It depends only on the
            // token's number.
            token.LocalEulerAngles = new(0, 0, FacetMesh.Hash(i, 7) * 30 - 15);
            token.Place("Props/token", Vector3.Zero, 62 - i * 9, 0.29f);
        }
        return figure.With<ModelMesh>();
    }

    // Two names: the shop's list says how many tokens there are, the stage says what they come in.
    [Asset("Texts/token_pack")]
    static TextTable Texts() => new("""
        ITEM_PRODUCT_TOKENPACK1_NAME | Matchbox | Zündholzschachtel | Boîte d’allumettes | Scatola di fiammiferi | Caja de cerillas | 火柴盒
        ITEM_PRODUCT_TOKENPACK1_NAME_AND | 5 Tokens | 5 Marken | 5 jetons | 5 gettoni | 5 fichas | 5 枚代币
        ITEM_PRODUCT_TOKENPACK1_DESC | 5 tokens. Do not strike them. | 5 Marken. Bitte nicht anreißen. | 5 jetons. Ne pas les craquer. | 5 gettoni. Non sfregare. | 5 fichas. No las frotes. | 5 枚代币，请勿划燃。
        ITEM_PRODUCT_TOKENPACK1_FLAVOUR | Nobody remembers where the matches went. It has been cold since. | Wo die Hölzer sind, weiß keiner mehr. Seitdem ist es kalt. | Personne ne sait où sont les allumettes. Depuis, il fait froid. | Nessuno sa dove siano finiti i fiammiferi. Da allora fa freddo. | Nadie sabe dónde están las cerillas. Desde entonces hace frío. | 没人记得火柴去哪儿了，从那以后就一直冷。
        """);
}
