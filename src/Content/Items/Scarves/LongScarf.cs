/*
 * Builds a scarf of eleven pieces in three repeating colours and registers it as an item with its
 * texts. Scarf() sets no Wrap, so the neck keeps the Scarf type's own. Item() adds one stat line
 * by hand and then one modifier for each kind of thing the rider can slide on.
 */
namespace Vornhale.Content;

/// <summary>A very long scarf, whose end arrives later.</summary>
static class LongScarf
{
    static readonly Colour s_plum = Colour.Hex("#7A4FA8"), s_mint = Colour.Hex("#8FE3C4"), s_rose = Colour.Hex("#FF8FA3");

    static Scarf Scarf() => new(s_plum, s_mint)
    {
        Pieces = 11,
        Piece = (m, number) =>
        {
            // The colours run plum, mint, rose; piece 10 is mint, so the plum fringe stands out
            // against it.
            Content.Scarf.Cloth(m, number, 0.17f, 0.006f, number % 3 == 0 ? s_plum : number % 3 == 1 ? s_mint : s_rose);
            if (number < 10) return;

            // A fringe, once it is over at last.
            for (var i = -2; i <= 2; i++) m.Limb(new(-0.46f, i * 0.1f, 0), new(-0.74f, i * 0.12f, 0), 0.035f, 0.02f, s_plum, 4);
        },
    };

    [Asset("Items/scarf/long")]
    static SceneObject Item()
    {
        // The line is added here and not along with a modifier, or the three modifiers below would
        // list the same text three times. Spreading the old array keeps the lines that the item
        // already has.
        var scarf = Goods.Scarf("Item_Scarf_Long", 300, Scarf).But(item => item.statLines = [.. item.statLines, "STAT_SPARKS"]);

        // Sliding over any of these lights a flame. Some places have rails, and Fossil Valley has bones.
        foreach (var kind in (ReadOnlySpan<string>)[Kinds.Rock, Kinds.Rail, FossilValley.Bone])
            scarf.With<Modifier_PlayerSlideIgnite>(sparks => sparks.collisionCategory = kind);
        return scarf;
    }

    [Asset("Texts/scarf_long")]
    static TextTable Texts() => new("""
        ITEM_SCARF_LONG_NAME | Long Story | Lange Geschichte | Longue histoire | Storia lunga | Larga historia | 说来话长
        ITEM_SCARF_LONG_DESC | You arrive. The scarf follows. | Du kommst an. Der Schal kommt nach. | Tu arrives. L’écharpe suit. | Tu arrivi. La sciarpa segue. | Tú llegas. La bufanda te sigue. | 你先到，围巾后到。
        ITEM_SCARF_LONG_FLAVOUR | Nobody has ever heard the end of it. | Das Ende hat noch keiner erlebt. | Personne n’en a jamais vu la fin. | Nessuno ne ha mai visto la fine. | Nadie ha visto nunca el final. | 没人见过它的结尾。
        STAT_SPARKS | Rocks and rails light flames | Fängt auf Felsen und Balken Feuer | Rochers et rails t’enflamment | Rocce e travi accendono fiamme | Rocas y raíles encienden llamas | 滑过岩石和滑杆会起火
        """);
}
