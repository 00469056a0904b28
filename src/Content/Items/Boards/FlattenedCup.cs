/*
 * Builds a snowboard from a squashed trophy, laid along x with the bowl at the nose and the foot
 * at the tail. Item passes Draw to Goods.Board and chains on the stars, stat line, challenge and
 * places. Draw makes one rigid mesh out of overlapping pieces, so moving one piece can open a gap
 * beside its neighbour.
 */
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A snowboard that was a trophy until somebody found a hammer.</summary>
static class FlattenedCup
{
    static readonly Colour s_silver = Colour.Hex("#B4C2E4"), s_shade = Colour.Hex("#7E90C0"), s_base = Colour.Hex("#5A3C4C");

    /// <summary>
    /// The challenge asks for one success, and the three flips in a row are set in the goal's own
    /// requirement.
    /// </summary>
    [Asset("Items/equipment/champions_cup")]
    static SceneObject Item() => Goods.Board("Item_Equipment_Snowboard_ChampionsCup", 6000, Stance.Board, Draw).Stars(120, free: 200)
        .But(item => item.statLines = ["STAT_COINS"])
        .Asks<Challenge_Backflip>("Triple", "CHAL_MIS_MAIN_MOON_FLIPS", 1, goal => goal.backflipRequirements.consecutiveCount = 3)
        .OnlyAt(nameof(FrostPeaks), nameof(Moon));

    static void Draw(FacetMesh m)
    {
        // The bowl is its nose, bent up by the first rock; the foot is its tail.
        m.Slab([new(1.2f, -0.4f), new(0.7f, -0.42f), new(0, -0.32f), new(-0.5f, -0.12f), new(-0.5f, 0.12f), new(0, 0.32f), new(0.7f, 0.42f), new(1.2f, 0.4f)],
            0.02f, 0.18f, s_silver);
        // The 0.84 is the bowl's greatest width, 0.42 to each side, so the bend continues it
        // without a step. The rim below is 0.94 wide and stands out by 0.05 on both sides.
        m.Prism([new(1.12f, 0.03f), new(1.34f, 0.03f), new(1.88f, 0.5f), new(1.76f, 0.64f), new(1.14f, 0.2f)], 0.84f, s_silver);
        m.Prism([new(1.92f, 0.42f), new(2.08f, 0.56f), new(1.88f, 0.78f), new(1.72f, 0.64f)], 0.94f, Sun);
        m.Slab([new(-0.45f, -0.12f), new(-1, -0.11f), new(-1, 0.11f), new(-0.45f, 0.12f)], 0.03f, 0.15f, s_shade);
        m.Boulder(new(-0.74f, 0.13f, 0), new(0.16f, 0.14f, 0.24f), Sun, 1, 5, 8, 0);
        m.Slab([new(-1, -0.2f), new(-1.24f, -0.36f), new(-1.24f, 0.36f), new(-1, 0.2f)], 0.02f, 0.2f, s_silver);
        m.Slab([new(-1.24f, -0.4f), new(-1.6f, -0.4f), new(-1.6f, 0.4f), new(-1.24f, 0.4f)], 0.01f, 0.44f, s_base);
        // The foot is 0.8 wide and this box 0.83, while its length and height stay within the
        // foot. So it shows as a thin plate on each side.
        m.Box(new(-1.42f, 0.26f, 0), new(0.22f, 0.2f, 0.83f), Sun);

        // Both handles still stand up: the hammer missed them.
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            m.Curve(new(1.6f, 0.44f, side * 0.4f), new(1.4f, 1.06f, side * 0.72f), new(0.7f, 0.94f, side * 0.72f), new(0.62f, 0.16f, side * 0.4f), 0.08f, 0.08f,
                Sun, 7);

        // A star for the winner, and dents.
        for (var i = 0; i < 5; i++)
        {
            // The five points are 72 degrees apart, and the first one, at i = 0, points to the
            // nose.
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 5);
            m.Limb(new(0.8f, 0.2f, 0), new(0.8f + cos * 0.26f, 0.205f, sin * 0.26f), 0.1f, 0.01f, Amber, 4);
        }
        // The dents are flat, darker discs from 0.195 to 0.21, just over the bowl's top at 0.2.
        // They must stay inside the outline: at x = -0.1 the bowl reaches 0.28 to the side, and
        // the dent 0.24.
        foreach (var (x, z) in (ReadOnlySpan<(float, float)>)[(0.3f, 0.2f), (1.1f, -0.24f), (-0.1f, -0.14f)])
            m.Limb(new(x, 0.195f, z), new(x, 0.21f, z), 0.1f, 0.07f, s_shade, 7);
    }

    [Asset("Texts/equipment_champions_cup")]
    static TextTable Texts() => new("""
        ITEM_EQUIPMENT_SNOWBOARD_CHAMPIONSCUP_NAME | Silverware | Tafelsilber | Argenterie | Argenteria | La vajilla de plata | 扁平银杯
        ITEM_EQUIPMENT_SNOWBOARD_CHAMPIONSCUP_DESC | Won fairly. Flattened personally. | Ehrlich gewonnen. Selbst geplättet. | Gagnée loyalement. Aplatie à la main. | Vinta onestamente. Appiattita a mano. | Ganada con honor. Aplastada a mano. | 赢得光明正大，敲扁亲自动手。
        ITEM_EQUIPMENT_SNOWBOARD_CHAMPIONSCUP_FLAVOUR | The runner-up got a spoon. | Der Zweite bekam einen Löffel. | Le deuxième a eu une cuillère. | Il secondo ha avuto un cucchiaio. | El segundo se llevó una cuchara. | 亚军得了一把勺子。
        """);
}
