/*
 * Defines a costume that quickens turning, and draws an owl with a feathered hood, lit eyes and a
 * loose cloak. Item, Portrait and Texts serve the shop; the constructor and the overrides serve
 * the figure. Hat draws the brass cups of the eyes, and Complete fits lamps and pupils into them
 * using the same coordinates, so the two must be changed together. Complete also hangs up the
 * cloak, whose shape comes from AddCloak.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The costume of an owl: a cloak of feathers, and two lamps for eyes.</summary>
sealed class OwlCostume : Costume
{
    /// <summary>
    /// STAT_TURN and the challenge's key have no row in Texts below, so they rely on entries kept
    /// elsewhere.
    /// </summary>
    [Asset("Items/costume/owl")]
    static SceneObject Item() => Goods.Costume<OwlCostume>("Item_Costume_Owl", 1600, "costume_owl").Fits(nameof(BeastMountain)).Stars(5, free: 60)
        .Does<Modifier_PlayerInputRotationSpeed>("STAT_TURN", m => m.inputRotationSpeedToAdd = 60)
        .Asks<Challenge_InteractRopeNPC>("Birds", "CHAL_MIS_MAIN_FOSSILVALLEY_BIRDS", 20)
        .OnlyAt(nameof(FrostPeaks), nameof(FossilValley), nameof(StormCanyon), nameof(BeastMountain), nameof(NorthPole));

    [Asset("Common/Textures/costume_owl")]
    static Texture Portrait() => Goods.Portrait<OwlCostume>();

    [Asset("Texts/costume_owl")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_OWL_NAME | Night Owl | Nachteule | Oiseau de nuit | Nottambulo | Noctámbulo | 夜猫子鹰
        ITEM_COSTUME_OWL_DESC | Turns its head, then the rest. | Dreht erst den Kopf, dann den Rest. | Tourne la tête, puis le reste. | Gira la testa, poi il resto. | Gira la cabeza y luego lo demás. | 先转头，再转身子。
        ITEM_COSTUME_OWL_FLAVOUR | Batteries not included. Nor are mice. | Ohne Batterien. Und ohne Mäuse. | Piles non fournies. Souris non plus. | Pile non incluse. Topi nemmeno. | Pilas no incluidas. Ratones tampoco. | 不含电池，也不含老鼠。
        """);

    static readonly Colour s_plum = Colour.Hex("#6A4E96"), s_dusk = Colour.Hex("#4A3878"), s_pale = Colour.Hex("#B79BDC"), s_belly = Colour.Hex("#F3E2C6"),
        s_lamp = Colour.Hex("#FFE27A"), s_brass = Colour.Hex("#D9902E");

    public OwlCostume()
    {
        (coat, coatShade, stripe, trousers) = (s_plum, s_dusk, s_pale, s_dusk);
        (gloves, boots, buckles, hair) = (s_brass, s_brass, s_lamp, s_dusk);
    }

    public override void Torso(FacetMesh m)
    {
        m.Limb(new(0, 0, 0), new(0.03f, 0.6f, 0), 0.52f, 0.56f, s_belly, 11);
        // Takes over at y 0.6 with the centre and radius of the piece below, 0.03 and 0.56, so the
        // belly has no ledge.
        m.Limb(new(0.03f, 0.6f, 0), new(0.02f, 1.04f, 0), 0.56f, 0.42f, s_belly, 11);
        // Nine feather marks. The outer ones sit 0.06 further back, because the round belly falls
        // away by about 0.05 at z 0.22; at one depth they would float.
        for (var row = 0; row < 3; row++)
            for (var i = -1; i <= 1; i++) m.Box(new(0.53f - MathF.Abs(i) * 0.06f, 0.18f + row * 0.2f, i * 0.22f), new(0.06f, 0.06f, 0.12f), s_pale);
    }

    protected override void Eyes(FacetMesh m) => AddEyes(m, Palette.Dark);

    public override void Hat(FacetMesh m)
    {
        m.Boulder(new(-0.02f, 0.66f, 0), new(0.72f, 0.66f, 0.74f), s_plum, 1, 9, 12, 0);
        m.Limb(new(0.62f, 0.58f, 0), new(0.9f, 0.26f, 0), 0.13f, 0.01f, s_brass, 5);
        foreach (var side in Sides)
        {
            m.Limb(new(0, 1.06f, side * 0.4f), new(-0.22f, 1.62f, side * 0.62f), 0.25f, 0.01f, s_dusk, 5);
            // The cups end with a radius of 0.34 around z 0.36, which leaves a gap of 0.04 between
            // them for the beak.
            m.Limb(new(0.3f, 0.74f, side * 0.3f), new(0.74f, 0.72f, side * 0.36f), 0.36f, 0.34f, s_brass, 12);
        }
    }

    public override void Complete(SceneObject figure)
    {
        // The eyes shine, and have seen something.
        Hang(figure, Crown, Vector3.Zero, m =>
        {
            // Starts at x 0.74, where the cups end. A radius of 0.28 inside their 0.34 leaves a
            // brass rim to be seen.
            foreach (var side in Sides) m.Limb(new(0.74f, 0.72f, side * 0.36f), new(0.8f, 0.72f, side * 0.37f), 0.28f, 0.24f, s_lamp, 12);
        }, material: Make.Shining);
        // A mesh of its own, since the shining material goes with the whole object and the pupils
        // must stay dark.
        Hang(figure, Crown, Vector3.Zero, m =>
        {
            // The pupils lie on the front of the lamps at x 0.8. They sit at z 0.32, not 0.37, and
            // so look slightly inwards.
            foreach (var side in Sides) m.Limb(new(0.8f, 0.72f, side * 0.32f), new(0.83f, 0.72f, side * 0.32f), 0.1f, 0.09f, Palette.Dark, 9);
        });
        Hang(figure, "torso", new(-0.28f, 0.96f, 0), AddCloak, new(0, 3, 7), 0.6f);
    }

    /// <summary>Draws the cloak: rows of feathers that get wider towards the bottom, reach round his shoulders, and stick out at the back.</summary>
    static void AddCloak(FacetMesh m)
    {
        // Rows start 0.24 apart, but a feather drops by 0.5, so each row reaches under the next.
        // The foot's distance grows from 0.46 in the first row to 0.88 in the last.
        for (var row = 0; row < 4; row++)
        {
            for (var i = -2; i <= 2; i++)
            {
                // Zero points straight back. Two steps of 0.62 are about 71°, which brings the
                // outer feathers round to the shoulders.
                var (sin, cos) = MathF.SinCos(i * 0.62f);
                float from = 0.22f + row * 0.14f, to = from + 0.24f;
                m.Limb(new(0.1f - cos * from, -row * 0.24f, sin * from * 1.2f), new(0.1f - cos * to, -row * 0.24f - 0.5f, sin * to * 1.2f), 0.24f, 0.1f,
                    row % 2 == 0 ? s_plum : s_dusk, 6);
            }
        }
    }
}
