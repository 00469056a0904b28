/*
 * Builds a striped scarf from six pieces and registers it as an item and a table of texts. Scarf()
 * holds the shape: Wrap makes the ring around the neck and Piece makes one length of the hanging
 * end, told apart by its number. Item() hands that method to Goods.Scarf, then ties the result to
 * the football suit and gives it its effect.
 */
namespace Vornhale.Content;

/// <summary>A football fan's scarf. It goes with the footballer's costume and the giant ball.</summary>
static class FanScarf
{
    static readonly Colour s_home = Dressed.Home, s_band = Colour.Hex("#FF8A3C");

    static Scarf Scarf() => new(s_home, s_band)
    {
        Pieces = 6,
        Wrap = m =>
        {
            m.Limb(new(0.12f, -0.14f, 0), new(0.14f, 0, 0), 0.49f, 0.47f, s_band, 10);
            // Starts where the lower half ends, with the same radius of 0.47, so the two colours
            // meet without a step.
            m.Limb(new(0.14f, 0, 0), new(0.16f, 0.14f, 0), 0.47f, 0.43f, s_home, 10);
        },
        Piece = (m, number) =>
        {
            // Stripes across, in another colour than those of the shirt, or it would look like a third sleeve.
            for (var i = 0; i < 2; i++)
            {
                // Two stripes fill the piece: 0.04 to -0.22, then -0.22 to -0.48.
                float from = 0.04f - i * 0.26f, to = from - 0.26f;
                m.Prism([new(from, -0.26f), new(from, 0.26f), new(to, 0.26f), new(to, -0.26f)], 0.09f, i == 0 ? s_band : s_home);
            }
            // Pieces count from 0, so with six of them only number 5 gets the fringe. Its nine
            // threads start at -0.47, just inside the cloth's edge.
            if (number < 5) return;
            for (var i = 0; i < 9; i++) m.Limb(new(-0.47f, -0.24f + i * 0.06f, 0), new(-0.6f, -0.24f + i * 0.06f, 0), 0.02f, 0.02f, s_band, 4);
        },
    };

    [Asset("Items/scarf/fan")]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Fan", 600, Scarf).BelongsTo(SuitManager.SuitType.Football)
        .Does<Modifier_PlayerDismountIgnite>("STAT_SUBSTITUTE", m => (m.dismountPlayerCategory, m.ignitionLevel) =
            ([.. Mounts.All(), Kinds.Reindeer], FlamePowerup.Level.Yellow));

    [Asset("Texts/scarf_fan")]
    static TextTable Texts() => new("""
        ITEM_SCARF_FAN_NAME | Twelfth Man | Zwölfter Mann | Douzième homme | Dodicesimo uomo | Jugador número 12 | 第十二人
        ITEM_SCARF_FAN_DESC | Sings at away games. Off key. | Singt auswärts. Und daneben. | Chante à l’extérieur. Faux. | Canta in trasferta. Stonata. | Canta fuera de casa. Y de tono. | 客场也唱，跑调地唱。
        ITEM_SCARF_FAN_FLAVOUR | The referee is a goat. | Der Schiedsrichter ist eine Ziege. | L’arbitre est une chèvre. | L’arbitro è una capra. | El árbitro es una cabra. | 裁判是只山羊。
        STAT_SUBSTITUTE | Dismounts in flames | Steigt brennend ab | Descend de monture, en feu | Smonta in fiamme | Se baja en llamas | 下坐骑时燃起火焰
        """);
}
