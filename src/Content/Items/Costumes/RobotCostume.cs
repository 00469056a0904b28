/*
 * Defines a costume that lights flames from ghosts, and builds a robot out of cardboard boxes. The
 * Asset methods provide item, portrait and texts; the constructor sets the inherited colours, of
 * which Boot reads boots again. Body and legs are drawn straight into their parts. The head is
 * different: Hat stays empty, and Complete hangs AddHead's mesh on the figure as an object, since
 * it has to be turned as a whole. Both halves of the arm share AddHose.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The costume of a robot, built of boxes on a rainy afternoon.</summary>
sealed class RobotCostume : Costume
{
    /// <summary>
    /// The tuple sets two fields of the modifier in one expression. The 12 fills {0} in CHAL_BOX.
    /// </summary>
    [Asset("Items/costume/box")]
    static SceneObject Item() => Goods.Costume<RobotCostume>("Item_Costume_Box", 800, "costume_box").BelongsTo(SuitManager.SuitType.SixOne)
        .Does<Modifier_PlayerSpawnGhostIgnite>("STAT_GHOSTS", m => (m.minLevel, m.timeBetweenIgnitions) = (FlamePowerup.Level.Yellow, 10))
        .Asks<Challenge_PassThroughDoor>("Parcel", "CHAL_BOX", 12, null, ("cabin", 2.5f))
        .OnlyAt(nameof(FrostPeaks), nameof(StormCanyon));

    [Asset("Common/Textures/costume_box")]
    static Texture Portrait() => Goods.Portrait<RobotCostume>();

    [Asset("Texts/costume_box")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_BOX_NAME | Out of the Box | Pappkamerad | Un vrai carton | Rompiscatole | Caja de sorpresas | 跳出框框
        ITEM_COSTUME_BOX_DESC | This way up. Usually. | Hier oben. Meistens. | Haut. En général. | Alto. Di solito. | Este lado arriba. Casi siempre. | 此面朝上，一般来说。
        ITEM_COSTUME_BOX_FLAVOUR | The future, held together by tape. | Die Zukunft, von Klebeband gehalten. | L’avenir, tenu par du scotch. | Il futuro, tenuto insieme col nastro. | El futuro, pegado con cinta. | 用胶带粘起来的未来。
        CHAL_BOX | Deliver yourself through {0} front doors | Stell dich selbst zu, durch {0} Haustüren | Livre-toi toi-même par {0} portes d’entrée | Consegnati a domicilio: entra in {0} case | Entrégate a domicilio: cruza {0} puertas | 把自己送货上门，穿过 {0} 座房子
        STAT_GHOSTS | Ghosts light flames | Fängt bei Geistern Feuer | Les fantômes t’enflamment | I fantasmi accendono fiamme | Los fantasmas encienden llamas | 见鬼就起火
        """);

    static readonly Colour s_card = Colour.Hex("#D9A566"), s_dark = Colour.Hex("#B07C48"), s_tape = Colour.Hex("#F2DCA8"), s_ink = Palette.Dark,
        s_foil = Colour.Hex("#C9D4EA"), s_red = Colour.Hex("#E8483A"), s_blue = Colour.Hex("#3E8BE0");

    /// <summary>
    /// Stripe is not set here and keeps the value it has from Costume.
    /// </summary>
    public RobotCostume() => (coat, coatShade, trousers, gloves, boots, buckles) = (s_card, s_foil, s_dark, s_red, s_blue, s_tape);

    public override void Torso(FacetMesh m)
    {
        m.Box(new(0.02f, 0.46f, 0), new(1.02f, 1.02f, 1), s_card);
        // Tape is a box slightly larger than the card, here by 0.01 on each face. At equal size
        // the two surfaces would coincide and flicker. Head and shins use the same trick.
        m.Box(new(0.02f, 0.46f, 0), new(0.2f, 1.04f, 1.02f), s_tape);

        // Knobs in front. On each side is an arrow that would point up, had he been packed the right way round.
        for (var i = -1; i <= 1; i++)
            m.Boulder(new(0.54f, 0.56f, i * 0.26f), new(0.05f, 0.09f, 0.09f), i == 0 ? Palette.Sun : i < 0 ? s_red : s_blue, 1, 5, 8, 0);
        m.Box(new(0.54f, 0.26f, 0), new(0.04f, 0.12f, 0.62f), s_ink);
        foreach (var side in Sides)
        {
            // The tip is the point at y 0.1, below the wide edge at 0.34, so the arrow points
            // down. At z 0.51 it is half sunk into the side of the box, which lies at 0.5.
            m.Prism([new(-0.3f, 0.1f), new(-0.46f, 0.34f), new(-0.14f, 0.34f)], 0.03f, s_red, side * 0.51f);
            m.Box(new(-0.3f, 0.44f, side * 0.51f), new(0.1f, 0.22f, 0.03f), s_red);
        }
    }

    protected override void Eyes(FacetMesh m) => AddEyes(m, s_ink);

    /// <summary>Draws nothing: the head is added in <see cref="Complete"/>, turned a little towards the viewer, so that its face can be seen.</summary>
    public override void Hat(FacetMesh m) { }

    public override void Complete(SceneObject figure)
    {
        // Hang may return null, and then there is nothing to turn. The angle applies to the head
        // with its eyes, mouth and ears at once, as they are one mesh.
        if (Hang(figure, Crown, new(0.06f, 0.62f, 0), AddHead) is { } head) head.LocalEulerAngles = new(0, 24, 0);
        // The aerial is hung on the crown and not on the head, so it does not take part in the
        // head's turn.
        Hang(figure, Crown, new(-0.1f, 1.26f, 0.1f), m =>
        {
            m.Curve(Vector3.Zero, new(0.2f, 0.2f, 0), new(-0.24f, 0.36f, 0), new(0, 0.66f, 0), 0.035f, 0.03f, s_ink, 5);
            // The ball's underside is at y 0.61, so it covers the end of the wire at 0.66.
            m.Boulder(new(0, 0.74f, 0), new(0.13f, 0.13f, 0.13f), s_red, 1, 6, 8, 0);
        }, new(0, 0, 14), 0.3f);
    }

    static void AddHead(FacetMesh m)
    {
        // The box is centred on zero, so its front is at x 0.66. Whatever is put on the face must
        // start close to that: eyes and mouth use 0.67.
        m.Box(Vector3.Zero, new(1.32f, 1.14f, 1.26f), s_card);
        m.Box(Vector3.Zero, new(1.34f, 1.16f, 0.18f), s_tape);
        m.Box(new(-0.4f, 0.66f, 0.5f), new(0.6f, 0.04f, 0.5f), s_dark, 0.5f);

        // Two bottle caps for eyes, from different bottles, and a mouth in felt pen.
        Disc(new(0.67f, 0.16f, -0.3f), 0.25f, Colour.White);
        // Starts at x 0.7, exactly where the white cap ends, as a disc is 0.03 thick. It is off
        // the cap's centre, which gives the squint.
        Disc(new(0.7f, 0.13f, -0.26f), 0.11f, s_ink);
        Disc(new(0.67f, 0.18f, 0.32f), 0.18f, Colour.White);
        Disc(new(0.7f, 0.22f, 0.3f), 0.08f, s_ink);
        // A zigzag of five strokes. Start and end swap between y -0.26 and -0.38, and each stroke
        // ends where the next begins: the first at z -0.21, where the second starts.
        for (var i = 0; i < 5; i++)
            m.Limb(new(0.67f, -0.26f - i % 2 * 0.12f, -0.36f + i * 0.15f), new(0.67f, -0.26f - (i + 1) % 2 * 0.12f, -0.21f + i * 0.15f), 0.035f, 0.035f, s_ink,
                4);

        // Ears that used to be lids.
        foreach (var side in Sides) m.Limb(new(-0.1f, 0, side * 0.62f), new(-0.1f, 0, side * 0.74f), 0.2f, 0.17f, s_blue, 10);

        // A disc is a very short limb along x, so its flat side faces forwards.
        void Disc(Vector3 at, float radius, Colour colour) => m.Limb(at, at + new Vector3(0.03f, 0, 0), radius, radius, colour, 12);
    }

    /// <summary>Hose from a tumble dryer.</summary>
    public override void UpperArm(FacetMesh m, int side) => AddHose(m, 0.52f);

    public override void Forearm(FacetMesh m, int side) => AddHose(m, 0.46f);

    static void AddHose(FacetMesh m, float length)
    {
        // Each of four rings fills 0.85 of its quarter and narrows from 0.2 to 0.15, which gives
        // the ribbed look. For a length of 0.52 a ring takes about 0.11 of 0.13, and the rest
        // stays open. The float length keeps the division from rounding down.
        for (var i = 0; i < 4; i++)
            m.Limb(new(0, -i * length / 4, 0), new(0, -(i + 0.85f) * length / 4, 0), 0.2f, 0.15f, i % 2 == 0 ? s_foil : Colour.Hex("#A9B6D6"), 8);
    }

    public override void Hips(FacetMesh m) => m.Box(new(0, 0, 0), new(0.7f, 0.3f, 0.8f), s_dark);

    public override void Thigh(FacetMesh m, int side) => m.Box(new(0, -0.34f, 0), new(0.44f, 0.62f, 0.42f), s_card);

    public override void Shin(FacetMesh m, int side)
    {
        m.Box(new(0, -0.36f, 0), new(0.4f, 0.62f, 0.38f), s_card);
        m.Box(new(0, -0.36f, 0), new(0.42f, 0.1f, 0.4f), s_tape);
    }

    /// <summary>Shoe boxes.</summary>
    public override void Boot(FacetMesh m, int side)
    {
        m.Box(new(0.1f, 0.25f, 0), new(0.78f, 0.32f, 0.4f), boots);
        // The lid begins at y 0.35, below the box's top at 0.41, and is wider all round, so it
        // grips the box like a real one.
        m.Box(new(0.1f, 0.4f, 0), new(0.84f, 0.1f, 0.44f), Colour.White);
    }
}
