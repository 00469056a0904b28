/*
 * Parses each colour from its hex string once, when the class is initialised, and keeps it in a
 * read-only field, so editing a string here recolours whatever reads that name.
 */
namespace Vornhale.Content;

/// <summary>The colours of the Frost Peaks and of those who live there.</summary>
static class Palette
{
    /// <summary>
    /// Shade is bluer, not just darker: from Snow to SnowShade red drops by 35 (240 to 205), but
    /// blue only by 9 (255 to 246).
    /// </summary>
    public static readonly Colour Snow = Colour.Hex("#F0F2FF"), FreshSnow = Colour.Hex("#FFFDFF"), SnowShade = Colour.Hex("#CDD6F6"),
        Ice = Colour.Hex("#A9CDF4"), DeepIce = Colour.Hex("#6E96DC");
    public static readonly Colour Coat = Colour.Hex("#E8483A"), CoatShade = Colour.Hex("#BE3038"), Trousers = Colour.Hex("#2C3462"),
        Dark = Colour.Hex("#202242");
    public static readonly Colour Skin = Colour.Hex("#FAC4A0"), Cream = Colour.Hex("#FFECC8"), Sun = Colour.Hex("#FFBE34"), Amber = Colour.Hex("#F09628"),
        Glass = Colour.Hex("#FFA83C");
    public static readonly Colour Spruce = Colour.Hex("#225462"), SpruceLight = Colour.Hex("#3A7C76"), Trunk = Colour.Hex("#5C3E42");
    /// <summary>
    /// WoodDark equals Trunk in value but is separate: changing one leaves the other as it was.
    /// </summary>
    public static readonly Colour Rock = Colour.Hex("#70749A"), RockDark = Colour.Hex("#565A82"), Wood = Colour.Hex("#8A5A50"),
        WoodLight = Colour.Hex("#B47C62"), WoodDark = Colour.Hex("#5C3E42");
    public static readonly Colour Ember = Colour.Hex("#FF6A2E"), Flame = Colour.Hex("#FFD257"), Token = Colour.Hex("#6FD3E8"),
        TokenLight = Colour.Hex("#C4F4FF"), TokenDark = Colour.Hex("#2E86B4");
    public static readonly Colour Fur = Colour.Hex("#DCE4FF"), FurShade = Colour.Hex("#A8B6EA"), Hide = Colour.Hex("#9A6650"), HideDark = Colour.Hex("#6E4640");
}
