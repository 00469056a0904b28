/*
 * Defines a costume for collecting coins, with a rattling sound and a round figure of china. The
 * item refers to its sound, picture and texts by name, so those strings must match their Asset
 * paths and table keys. The constructor's colours reach the inherited parts, while the overrides
 * replace head, body, hips and much of the limbs. Hat draws the slot, and Complete hangs a
 * separate coin in it that can hop.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The costume of a piggy bank: pink china with a slot. You can hear what is in it.</summary>
sealed class PiggyBank : Costume
{
    /// <summary>
    /// Rattles names the sound cooked by Savings. The 1000 fills {0} in CHAL_BANK, and the lambda
    /// narrows the challenge to coins, as the text promises.
    /// </summary>
    [Asset("Items/costume/bank")]
    static SceneObject Item() => Goods.Costume<PiggyBank>("Item_Costume_Bank", 3000, "costume_bank").Stars(120)
        .Does<Modifier_PlayerCliderScale>("STAT_WIDE").Rattles("piggy_bank")
        .BelongsTo(SuitManager.SuitType.FreshSuit)
        .Asks<Challenge_Collect>("Savings", "CHAL_BANK", 1000, goal => goal.collectRequirements.collectableCategory = Kinds.Coin);

    [Asset("Sounds/piggy_bank")]
    static Sound Savings() => Track.CookThree("piggy_bank", 0.5f, -24, t =>
    {
        t.Noise(0, 0.08f, 900, 500, 0.3f, 0.6f, 0.002f, 6);
        // Seven clinks that seem random but come out the same each time. The remainder scatters
        // the pitch: 1500, 2113, 2726, 2039 and so on. The bells lag behind an even beat of 0.05
        // by 0, 0.012 or 0.024, while the clicks keep to it.
        for (var i = 0; i < 7; i++)
            t.Note(0.02f + i * 0.05f + i % 3 * 0.012f, 0.12f, 1500 + i * 613 % 1300, 0.2f, Wave.Bell, fall: 12, pan: (i % 3 - 1) * 0.3f)
                .Noise(0.02f + i * 0.05f, 0.03f, 2600, 1800, 0.1f, 0.6f, 0.001f, 6);
    });

    [Asset("Common/Textures/costume_bank")]
    static Texture Portrait() => Goods.Portrait<PiggyBank>();

    [Asset("Texts/costume_bank")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_BANK_NAME | Piggy Bank | Sparschwein | Cochon tirelire | Salvadanaio | Cerdito hucha | 小猪存钱罐
        ITEM_COSTUME_BANK_DESC | Saves money. Not you. | Spart Geld. Rettet keinen. | Sauve l’argent. Pas toi. | Salva i soldi. Te no. | Salva el dinero. A ti no. | 存得住钱，保不住你。
        ITEM_COSTUME_BANK_FLAVOUR | Keep away from hammers and birthdays. | Von Hämmern und Geburtstagen fernhalten. | Tenir loin des marteaux et des anniversaires. | Tenere lontano da martelli e compleanni. | Mantener lejos de martillos y cumpleaños. | 请远离锤子和生日。
        CHAL_BANK | Swallow {0} coins | Schluck {0} Münzen | Avale {0} pièces | Ingoia {0} monete | Trágate {0} monedas | 吞下 {0} 枚金币
        STAT_WIDE | Reaches more coins | Kommt an mehr Münzen ran | Attrape plus de pièces | Arriva a più monete | Alcanza más monedas | 够得着更多金币
        """);

    static readonly Colour s_pink = Colour.Hex("#FF9DB8"), s_light = Colour.Hex("#FFC7D6"), s_deep = Colour.Hex("#EE6E94"), s_hoof = Colour.Hex("#A8446E");

    public PiggyBank() => (coat, coatShade, stripe, trousers, gloves, boots, buckles) = (s_pink, s_pink, s_light, s_pink, s_hoof, s_hoof, s_light);

    /// <summary>One round piece, down to the legs.</summary>
    public override void Torso(FacetMesh m) => m.Boulder(new(0, 0.32f, 0), new(0.84f, 0.8f, 0.78f), s_pink, 3, 10, 14, 0);

    public override void Face(FacetMesh m)
    {
        // Replaces the inherited face without calling it, so snout and eyes are all made here.
        m.Boulder(new(0.04f, 0.56f, 0), new(0.68f, 0.62f, 0.66f), s_pink, 4, 9, 12, 0);
        m.Limb(new(0.56f, 0.46f, 0), new(0.92f, 0.44f, 0), 0.27f, 0.24f, s_deep, 11);
        foreach (var side in Sides)
        {
            m.Boulder(new(0.92f, 0.45f, side * 0.1f), new(0.03f, 0.08f, 0.05f), s_hoof, 1, 5, 7, 0);
            m.Boulder(new(0.58f, 0.76f, side * 0.27f), new(0.08f, 0.12f, 0.09f), Palette.Dark, 1, 6, 8, 0);
            // The glint is set higher and further forwards than the eye. It reaches x 0.68 where
            // the eye ends at 0.66, or it would be swallowed.
            m.Boulder(new(0.65f, 0.81f, side * 0.25f), new(0.03f, 0.035f, 0.035f), Colour.White, 1, 4, 6, 0);
        }
    }

    /// <summary>Two ears, and between them the slot.</summary>
    public override void Hat(FacetMesh m)
    {
        // The top of the slot is at y 1.19, a hair above the head at 1.18, so the dark strip is
        // not buried.
        m.Box(new(-0.12f, 1.15f, 0), new(0.62f, 0.08f, 0.16f), s_hoof, 0.08f);
        foreach (var side in Sides)
        {
            m.Limb(new(-0.06f, 0.98f, side * 0.36f), new(0.16f, 1.48f, side * 0.56f), 0.27f, 0.03f, s_pink, 6);
            m.Limb(new(0.04f, 1.02f, side * 0.36f), new(0.19f, 1.38f, side * 0.5f), 0.17f, 0.02f, s_deep, 5);
        }
    }

    /// <summary>
    /// Null is not zero: whoever reads this has to expect no value at all.
    /// </summary>
    public override float? HatOpening => null;

    /// <summary>A coin that has not quite gone in.</summary>
    public override void Complete(SceneObject figure) => Hang(figure, Crown, new(-0.12f, 1.28f, 0), m =>
    {
        // The coin stands on edge, 0.1 thick in a slot 0.16 wide. Its centre is 0.09 above the
        // slot's top, where it measures about 0.61 across, just within the slot's length of 0.62.
        m.Limb(new(0, 0, -0.05f), new(0, 0, 0.05f), 0.32f, 0.32f, Palette.Sun, 12);
        // Thicker than the coin by 0.015 on each face, so it shows on both sides, yet at 0.13 it
        // still fits the slot.
        m.Limb(new(0, 0, -0.065f), new(0, 0, 0.065f), 0.2f, 0.2f, Palette.Amber, 12);
    })?.Hops(0.4f);

    /// <summary>
    /// Left empty so that no inherited hair is drawn on the china.
    /// </summary>
    public override void Hair(FacetMesh m) { }

    public override void Hips(FacetMesh m)
    {
        m.Boulder(new(0, 0, 0), new(0.5f, 0.36f, 0.6f), s_pink, 5, 7, 11, 0);
        for (var i = 0; i < 8; i++)
        {
            var last = At(i);
            // Lerp does not stop at 1, so 1.1 carries each piece a tenth past its end and into the
            // next, which closes the bends of the curly tail.
            m.Limb(last, Vector3.Lerp(last, At(i + 1), 1.1f), 0.06f, 0.055f, s_deep, 5);
        }

        static Vector3 At(int i)
        {
            // Each step turns by 1.25 radians, about 72°, and moves 0.06 back. Eight steps make
            // some one and a half turns.
            var (sin, cos) = MathF.SinCos(i * 1.25f);
            return new(-0.56f - i * 0.06f, 0.14f + sin * 0.14f, cos * 0.14f);
        }
    }

    /// <summary>Trotters.</summary>
    public override void Hand(FacetMesh m, int side)
    {
        m.Limb(new(0, 0.1f, 0), new(0, -0.16f, 0), 0.17f, 0.2f, s_hoof, 8);
    }

    public override void Thigh(FacetMesh m, int side)
    {
        m.Limb(new(0, 0.05f, 0), new(0, -0.72f, 0), 0.36f, 0.27f, s_pink, 9);
        // A ball with the radius of the thigh's lower end, which rounds off the knee.
        m.Boulder(new(0, -0.72f, 0), new(0.27f, 0.27f, 0.27f), s_pink, 1, 5, 8, 0);
    }
}
