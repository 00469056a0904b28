/*
 * Registers one snowboard mesh twice, as a bare figure and as an item, so a change in Draw shows
 * in both.
 */
namespace Vornhale.Content;

/// <summary>The plain snowboard, which all players have from the start.</summary>
static class FirstSnowboard
{
    static readonly Colour s_deck = Colour.Hex("#2FB5B0"), s_edge = Colour.Hex("#1E6F8A"), s_flash = Colour.Hex("#FFE066");

    [Asset("Figures/snowboard")]
    static SceneObject Figure() => Goods.Thing("board", Draw);

    [Asset("Items/equipment/snowboard")]
    static SceneObject Item() => Goods.Board("Item_Equipment_Snowboard", 0, Stance.Board, Draw);

    static void Draw(FacetMesh m)
    {
        m.Box(new(0, 0.05f, 0), new(2.3f, 0.1f, 0.62f), s_deck);
        // The edge is 0.06 wider and 0.04 longer than the deck but lies lower, so it shows as a
        // thin rim around it.
        m.Box(new(0, 0.02f, 0), new(2.34f, 0.05f, 0.68f), s_edge);
        foreach (var end in (ReadOnlySpan<int>)[-1, 1])
        {
            // The sign of end turns the tilt as well as the place, so both tips rise. At 0.42
            // radians the inner end drops to about x = 1.07, inside the deck, which ends at 1.15.
            m.Box(new(end * 1.3f, 0.12f, 0), new(0.5f, 0.1f, 0.6f), s_flash, end * 0.42f);
            m.Box(new(end * 0.48f, 0.11f, 0), new(0.34f, 0.05f, 0.5f), Palette.Dark);
        }
        m.Box(new(0, 0.11f, 0), new(0.16f, 0.03f, 0.5f), s_flash, 0);
    }

    [Asset("Texts/equipment_snowboard")]
    static TextTable Texts() => new("""
        ITEM_EQUIPMENT_SNOWBOARD_NAME | Sideways | Quertreiber | De travers | Di traverso | De lado | 侧着走
        ITEM_EQUIPMENT_SNOWBOARD_DESC | One less board to lose. | Halb so viel zu verlieren. | Une planche de moins à perdre. | Una tavola in meno da perdere. | Una tabla menos que perder. | 少一块板可丢。
        ITEM_EQUIPMENT_SNOWBOARD_FLAVOUR | Steers by changing its mind. | Lenkt, indem es sich umentscheidet. | Tourne en changeant d’avis. | Sterza cambiando idea. | Gira cambiando de opinión. | 靠改主意来转弯。
        """);
}
