/*
 * Builds the sledge vehicle, whose figure is also an asset of its own. Item passes Figure to
 * Goods.Vehicle, while Figures/sledge gives out the same drawing without the item, so a change to
 * the mesh shows in both. The colours come from Palette through the static using, and nothing here
 * moves by a clip.
 */
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The sledge, Gran's own: runners, slats, a cushion and a bell.</summary>
static class Sledge
{
    [Asset("Items/vehicle/sledge", Order = -1)]
    static SceneObject Item() => Goods.Vehicle("Item_Vehicle_Sledge", 0, Figure).Does<Modifier_PlayerHardLanding>("STAT_LANDING", m => m.speedToAdd = 15);

    [Asset("Figures/sledge")]
    static SceneObject Figure() => Make.Template("sledge").Mesh(m =>
    {
        foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.5f])
        {
            m.Box(new(-0.1f, 0.07f, side), new(2.5f, 0.12f, 0.12f), Amber);
            m.Limb(new(1.1f, 0.08f, side), new(1.55f, 0.36f, side), 0.08f, 0.08f, Amber, 6);
            m.Limb(new(1.55f, 0.36f, side), new(1.42f, 0.74f, side), 0.08f, 0.06f, Amber, 6);
            // Posts reach from 0.09 to 0.55, so that they end inside both the runner below and the
            // slats above and leave no gap.
            foreach (var post in (ReadOnlySpan<float>)[-1, 0, 0.85f]) m.Box(new(post, 0.32f, side), new(0.12f, 0.46f, 0.1f), WoodDark);
        }
        // Slats are 0.18 wide and 0.23 apart, with 0.05 of air between. Five of them make both
        // outer ones light.
        for (var i = 0; i < 5; i++) m.Box(new(0, 0.58f, -0.46f + i * 0.23f), new(2.3f, 0.09f, 0.18f), i % 2 == 0 ? WoodLight : Wood);
        m.Boulder(new(-0.3f, 0.74f, 0), new(0.72f, 0.17f, 0.46f), Coat, 3, 5, 10, 0.02f);
        m.Limb(new(1.42f, 0.7f, -0.5f), new(1.42f, 0.7f, 0.5f), 0.05f, 0.05f, WoodDark, 5);
        // The point lies just above the cushion, whose top is at 0.74 + 0.17 = 0.91.
        m.Cone(new(1.46f, 0.4f, 0), 0.17f, 0.24f, Sun, 8, topRadius: 0.07f);
    }).AddVehicleParts(new(-0.3f, 0.95f, 0));

    [Asset("Texts/vehicle_sledge")]
    static TextTable Texts() => new("""
        ITEM_VEHICLE_SLEDGE_NAME | Gran’s Sledge | Omas Schlitten | La luge de mamie | Slitta della nonna | Trineo de la abuela | 奶奶的雪橇
        ITEM_VEHICLE_SLEDGE_DESC | The cushion has seen worse landings. | Das Kissen hat schlimmere Landungen erlebt. | Le coussin a connu pire. | Il cuscino ha visto atterraggi peggiori. | El cojín ha visto aterrizajes peores. | 垫子见过更糟的着陆。
        ITEM_VEHICLE_SLEDGE_FLAVOUR | She wants it back by spring. | Im Frühling will sie ihn zurück. | Elle veut la ravoir au printemps. | La rivuole per primavera. | Lo quiere de vuelta en primavera. | 她说春天要还。
        """);
}
