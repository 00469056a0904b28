using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A scarf with a worm at its end: the gift for a new player's tenth day.</summary>
static class WormScarf
{
    static readonly Colour s_dawn = Colour.Hex("#FF9E7A"), s_sky = Colour.Hex("#FFD9A8"), s_worm = Colour.Hex("#E86A8A");

    static Scarf Scarf() => new(s_dawn, s_sky)
    {
        Pieces = 6,
        Piece = (m, number) =>
        {
            Content.Scarf.Cloth(m, number, 0.19f, 0.015f, number % 2 == 0 ? s_dawn : s_sky);

            // The worm, caught; it looks back.
            if (number != 5) return;
            Vector3[] worm = [new(-0.46f, 0, 0), new(-0.62f, 0.1f, 0), new(-0.76f, 0.02f, 0), new(-0.9f, 0.12f, 0)];
            for (var i = 1; i < worm.Length; i++) m.Limb(worm[i - 1], worm[i], 0.075f, 0.075f, s_worm, 7);
            m.Boulder(worm[^1], new(0.12f, 0.12f, 0.11f), s_worm, 2, 6, 9, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
                m.Boulder(worm[^1] + new Vector3(-0.04f, 0.06f, side * 0.09f), new(0.035f, 0.045f, 0.03f), Dark, 1, 5, 7, 0);
        },
    };

    /// <summary>Gets the rider back up two seconds sooner after a fall. Each tap takes off another second and a half, with any scarf.</summary>
    [Asset("Items/scarf/early")]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Early", 0, Scarf)
        .Does<Modifier_PlayerRecovery>("STAT_GET_UP", m => m.recoveryTimeToAdd = -2).But(item => item.isBuyAble = false);

    [Asset("Texts/scarf_early")]
    static TextTable Texts() => new("""
        ITEM_SCARF_EARLY_NAME | Early Bird | Früher Vogel | Lève-tôt | Mattiniera | Madrugadora | 早起的鸟
        ITEM_SCARF_EARLY_DESC | No shop has it. It was up before they opened. | Bevor der erste Laden aufmachte, war er schon weg. | Aucune boutique ne l’a : levée avant l’ouverture. | Nessun negozio ce l’ha: era sveglia prima che aprissero. | Ninguna tienda la tiene: se levantó antes de que abrieran. | 店里买不到，它起得比开门还早。
        ITEM_SCARF_EARLY_FLAVOUR | The worm would like to go back to bed. | Der Wurm möchte wieder ins Bett. | Le ver aimerait se recoucher. | Il verme vorrebbe tornare a letto. | El gusano querría volver a la cama. | 虫子想回去再睡会儿。
        STAT_GET_UP | Up again sooner | Steht früher auf | Se relève plus tôt | In piedi prima | Se levanta antes | 更早起身
        """);
}
