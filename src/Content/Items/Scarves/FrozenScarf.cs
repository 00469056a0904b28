/*
 * Builds a frozen scarf with icicles and registers the item, its texts and the sound it makes.
 * Wrap and Piece start from the shared cloth shapes of the Scarf type and hang icicles on them
 * through AddIcicle. Item() refers to the sound by the name "icicles", so that name has to match
 * the one Ring() is registered under.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A scarf that froze when it was wet: icicles hang from it, and chime.</summary>
static class FrozenScarf
{
    static readonly Colour s_wool = Colour.Hex("#7FB8F0"), s_frost = Colour.Hex("#D6F2FF"), s_ice = Colour.Hex("#B4ECFF"), s_tip = Colour.Hex("#F4FDFF");

    static Scarf Scarf() => new(s_wool, s_frost)
    {
        Wrap = m =>
        {
            // The type needs its namespace in front, because the method Scarf() hides its name
            // inside this class.
            Content.Scarf.AddWrap(m, s_wool);
            for (var i = 0; i < 9; i++)
            {
                var (sin, cos) = MathF.SinCos(i * MathF.Tau / 9);
                // Nine icicles stand 40 degrees apart around the neck, with lengths of 0.2, 0.3
                // and 0.4 in turn.
                AddIcicle(m, new(0.12f + cos * 0.46f, -0.1f, sin * 0.46f), 0.2f + i % 3 * 0.1f);
            }
        },
        Piece = (m, number) =>
        {
            Content.Scarf.Cloth(m, number, 0.16f, 0.012f, number % 2 == 0 ? s_frost : s_wool);
            // The start drops by 0.012 a piece, the same step that Cloth is given. Adding number
            // to i shifts the pattern of lengths: piece 0 has 0.26, 0.39, 0.52 and piece 1 has
            // 0.39, 0.52, 0.26.
            for (var i = 0; i < 3; i++) AddIcicle(m, new(-0.08f - i * 0.16f, -0.14f - number * 0.012f, 0), 0.26f + (number + i) % 3 * 0.13f);
        },
    };

    static void AddIcicle(FacetMesh m, Vector3 from, float length)
    {
        m.Limb(from, from - new Vector3(0, length * 0.55f, 0), 0.075f, 0.05f, s_ice, 5);
        // The tip starts at half the length while the body reaches 0.55, so they overlap and no
        // gap shows.
        m.Limb(from - new Vector3(0, length * 0.5f, 0), from - new Vector3(0, length, 0), 0.05f, 0.005f, s_tip, 5);
    }

    [Asset("Items/scarf/frost")]
    static SceneObject Item() => Goods.Scarf("Item_Scarf_Frost", 700, Scarf)
        .Does<Modifier_PlayerInputRotationSpeed>("STAT_TURN", m => m.inputRotationSpeedToAdd = 40).Rattles("icicles");

    [Asset("Sounds/icicles")]
    static Sound Ring() => Track.CookThree("icicles", 0.9f, -26, t =>
    {
        ReadOnlySpan<int> steps = [18, 21, 16, 23, 20];
        // The odd notes come 0.03 late, which makes the chime uneven: starts are 0, 0.1, 0.14,
        // 0.24 and 0.28.
        for (var i = 0; i < steps.Length; i++)
            t.Note(i * 0.07f + i % 2 * 0.03f, 0.6f, Scale.Pitch(steps[i]), 0.2f, Wave.Bell, fall: 8, pan: (i % 3 - 1) * 0.5f);
    });

    [Asset("Texts/scarf_frost")]
    static TextTable Texts() => new("""
        ITEM_SCARF_FROST_NAME | Cold Shoulder | Kalte Schulter | Coup de froid | Doccia fredda | Corazón de hielo | 冷若冰霜
        ITEM_SCARF_FROST_DESC | Warms nobody, sounds lovely. | Wärmt nicht, klingt aber schön. | Ne réchauffe pas, mais sonne bien. | Non scalda, ma suona bene. | No abriga, pero suena de maravilla. | 不保暖，但很好听。
        ITEM_SCARF_FROST_FLAVOUR | Lick at your own risk. | Lecken auf eigene Gefahr. | À lécher à vos risques et périls. | Leccare a proprio rischio. | Lamer bajo tu propia responsabilidad. | 舔了后果自负。
        """);
}
