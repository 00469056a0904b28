/*
 * Defines a costume as an item, a portrait and a text table, and builds the body of a snowman from
 * balls and twigs. It replaces more of the figure than a coat would: arms, hands, hips and thighs
 * have their own overrides, each drawing one part into the mesh it is given. Parts without an
 * override here are left to Costume, which is why the constructor still sets inherited colours.
 * Neighbouring parts must agree on where they meet, as at the elbow.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>The costume of a snowman.</summary>
sealed class SnowmanCostume : Costume
{
    /// <summary>
    /// The coin effect is loaded inside the lambda, so only when the modifier is set up. nameof
    /// yields the text "FrostPeaks" and lets the compiler notice if that class is renamed.
    /// </summary>
    [Asset("Items/costume/snowman")]
    static SceneObject Item() => Goods.Costume<SnowmanCostume>("Item_Costume_Snowman", 1200, "costume_snowman")
        .Does<Modifier_PlayerSnowball>("STAT_BALL", m => m.lifetimeMultiplier = 1.5f)
        .Does<Modifier_Fuwa>("STAT_BALL_PAYS", m => m.effect = AssetStore.Load<SceneObject>("Effects/coin_glitter"))
        .Asks<Challenge_TriggerPass>("Family", "CHAL_SNOWMAN", 30, goal => goal.triggerPassRequirements.interactionCategory = Kinds.Snowman,
            (Kinds.Snowman, 1.5f))
        .OnlyAt(nameof(FrostPeaks));

    [Asset("Common/Textures/costume_snowman")]
    static Texture Portrait() => Goods.Portrait<SnowmanCostume>();

    [Asset("Texts/costume_snowman")]
    static TextTable Texts() => new("""
        ITEM_COSTUME_SNOWMAN_NAME | Cool Head | Kühler Kopf | Tête froide | Sangue freddo | Cabeza fría | 冷静
        ITEM_COSTUME_SNOWMAN_DESC | Comes apart in three. Rolls on in one. | Zerfällt in drei Teile. Rollt in einem. | Se démonte en trois. Roule en un. | Si smonta in tre. Rotola in uno. | Se parte en tres piezas. Rueda en una. | 拆开是三个球，滚起来是一个。
        ITEM_COSTUME_SNOWMAN_FLAVOUR | Please do not eat the nose. | Bitte nicht die Nase essen. | Merci de ne pas manger le nez. | Si prega di non mangiare il naso. | Se ruega no comerse la nariz. | 请勿食用鼻子。
        STAT_BALL_PAYS | Rolling pays coins | Rollen bringt Münzen | Rouler paie | Rotolare dà monete | Rodar da monedas | 滚起来有金币
        CHAL_SNOWMAN | Ride through {0} snowmen, all of them relatives | Fahr durch {0} Schneemänner, alles Verwandte | Passe à travers {0} bonshommes de neige, tous cousins | Attraversa {0} pupazzi di neve, tutti parenti | Atraviesa {0} muñecos de nieve, todos parientes | 从 {0} 个雪人亲戚身上穿过去
        """);

    static readonly Colour s_snow = Colour.Hex("#FBFCFF"), s_shade = Colour.Hex("#D8E4FB"), s_coal = Colour.Hex("#2A2A44"), s_carrot = Colour.Hex("#FF8A1E"),
        s_twig = Colour.Hex("#7A4E3A"), s_pail = Colour.Hex("#5C86E8"), s_rim = Colour.Hex("#C4D6FF");

    /// <summary>
    /// Stripe, gloves and hair keep what Costume gives them. The overrides below use the s_
    /// colours, so a change here does not recolour them.
    /// </summary>
    public SnowmanCostume() => (coat, coatShade, trousers, boots, buckles) = (s_snow, s_shade, s_snow, s_coal, s_carrot);

    public override void Torso(FacetMesh m)
    {
        m.Boulder(new(0, 0.44f, 0), new(0.7f, 0.66f, 0.62f), s_snow, 3, 9, 12, 0.015f);
        // The sine makes the buttons follow the belly: x is 0.6, then about 0.7, then 0.61, at
        // heights 0.1, 0.37 and 0.64. They sit at z -0.14, off the middle.
        for (var i = 0; i < 3; i++) m.Boulder(new(0.6f + 0.1f * MathF.Sin(i * 1.5f), 0.1f + i * 0.27f, -0.14f), new(0.09f, 0.1f, 0.1f), s_coal, i, 4, 6, 0.1f);
    }

    public override void Face(FacetMesh m)
    {
        m.Boulder(new(0.06f, 0.56f, 0), new(0.68f, 0.64f, 0.66f), s_snow, 4, 9, 12, 0.01f);
        m.Limb(new(0.64f, 0.52f, 0), new(1.42f, 0.46f, -0.1f), 0.15f, 0.01f, s_carrot, 8);
        // A groove in the carrot, drawn as a darker band. At x 0.86 the carrot is about 0.11
        // thick, so the band's 0.115 only just shows; a thinner one would vanish inside.
        m.Limb(new(0.86f, 0.5f, -0.03f), new(0.9f, 0.5f, -0.03f), 0.115f, 0.11f, Colour.Hex("#E06A10"), 8);
        foreach (var side in Sides) m.Boulder(new(0.62f, 0.76f, side * 0.26f), new(0.09f, 0.12f, 0.1f), s_coal, 2, 5, 7, 0);
        // Five coals make a smile: i * i lifts the outer ones, from 0.22 in the middle to 0.25 and
        // 0.34, and Abs moves them back around the head.
        for (var i = -2; i <= 2; i++)
            m.Boulder(new(0.64f - MathF.Abs(i) * 0.05f, 0.22f + i * i * 0.03f, i * 0.13f), new(0.05f, 0.05f, 0.05f), s_coal, 2, 4, 6, 0);
    }

    /// <summary>A pail, a little askew.</summary>
    public override void Hat(FacetMesh m)
    {
        // The pail stands upside down, wide end first, and leans back 0.2 over a height of 0.6.
        // The rims below have to follow that slant.
        m.Limb(new(0, 1.02f, 0), new(-0.2f, 1.62f, 0), 0.5f, 0.36f, s_pail, 12);
        m.Limb(new(0.02f, 0.98f, 0), new(-0.01f, 1.08f, 0), 0.55f, 0.54f, s_rim, 12);
        m.Limb(new(-0.2f, 1.6f, 0), new(-0.215f, 1.65f, 0), 0.38f, 0.38f, s_rim, 12);
        m.Curve(new(0, 1.08f, -0.53f), new(-0.7f, 0.9f, -0.6f), new(-0.7f, 0.9f, 0.6f), new(0, 1.08f, 0.53f), 0.035f, 0.035f, s_coal, 8);
    }

    public override float? HatOpening => 0.9f;

    /// <summary>A few twigs instead of hair, for when the pail is off.</summary>
    public override void Hair(FacetMesh m)
    {
        // The twigs start at 1.1, just under the top of the head at 1.2, so their lower ends are
        // hidden in the snow.
        foreach (var lean in (ReadOnlySpan<float>)[-0.3f, 0.05f, 0.34f]) m.Limb(new(0, 1.1f, 0), new(lean, 1.5f, lean * 0.4f), 0.045f, 0.02f, s_twig, 5);
    }

    /// <summary>A twig for an arm, stuck into his side. It bends outwards, as he is so round.</summary>
    public override void UpperArm(FacetMesh m, int side)
    {
        m.Limb(new(0, 0, side * 0.08f), new(0, -0.52f, side * 0.28f), 0.1f, 0.085f, s_twig, 6);
        m.Limb(new(0, -0.3f, side * 0.2f), new(-0.24f, -0.44f, side * 0.34f), 0.05f, 0.02f, s_twig, 5);
    }

    /// <summary>
    /// Starts at the same sideways offset, 0.28, and thickness, 0.085, at which UpperArm ends, so
    /// that the elbow closes. Change both together.
    /// </summary>
    public override void Forearm(FacetMesh m, int side) => m.Limb(new(0, 0.03f, side * 0.28f), new(0, -0.52f, 0), 0.085f, 0.07f, s_twig, 6);

    public override void Hand(FacetMesh m, int side)
    {
        // This knot hides the place where the three fingers meet.
        m.Boulder(Vector3.Zero, new(0.1f, 0.1f, 0.1f), s_twig, 2, 4, 6, 0);
        for (var finger = -1; finger <= 1; finger++)
            m.Limb(Vector3.Zero, new(finger * 0.17f + 0.06f, -0.28f + MathF.Abs(finger) * 0.08f, finger * 0.05f), 0.05f, 0.03f, s_twig, 5);
    }

    public override void Hips(FacetMesh m) => m.Boulder(new(0, -0.08f, 0), new(0.62f, 0.46f, 0.6f), s_shade, 5, 7, 11, 0.015f);

    public override void Thigh(FacetMesh m, int side)
    {
        m.Limb(new(0, 0.05f, 0), new(0, -0.72f, 0), 0.36f, 0.28f, s_snow, 9);
        // A ball as thick as the thigh's lower end, 0.28, rounds off the knee, which would
        // otherwise show a flat cut when bent.
        m.Boulder(new(0, -0.72f, 0), new(0.28f, 0.28f, 0.28f), s_snow, 1, 5, 8, 0);
    }
}
