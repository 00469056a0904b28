using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A booster that gives the rider the hottest flame at once.</summary>
static class JarredFlame
{
    static readonly Colour s_metal = Colour.Hex("#C9D2EA"), s_blue = Colour.Hex("#58B4FF"), s_deepBlue = Colour.Hex("#2F6BE8");

    [Asset("Items/booster/super_blue")]
    static SceneObject Item() => Goods.Ware<Item_SuperBlueBoost>("Item_Booster_SuperBlueBoost", "booster_flame", Figure, 0, 0);

    [Asset("Figures/booster_flame")]
    static SceneObject Figure()
    {
        var figure = Make.Template("booster_flame");
        Add(figure.Node("jar", Vector3.Zero).Scaled(2.6f));
        return figure.With<ModelMesh>();
    }

    /// <summary>Adds the jar with its flame, 0.74 high.</summary>
    public static void Add(SceneObject o)
    {
        o.Mesh(m =>
        {
            m.Cone(Vector3.Zero, 0.27f, 0.1f, s_metal, 12, topRadius: 0.27f);
            m.Cone(new(0, 0.1f, 0), 0.27f, 0.001f, s_metal, 12);
            m.Cone(new(0, 0.62f, 0), 0.25f, 0.12f, s_metal, 12, topRadius: 0.22f);
            m.Cone(new(0, 0.74f, 0), 0.22f, 0.001f, s_metal, 12);
        });
        var fire = o.Node("fire", new(0, 0.12f, 0)).Mesh(m =>
        {
            // Three tongues, or it would be a drop.
            m.Boulder(new(0, 0.12f, 0), new(0.18f, 0.12f, 0.17f), s_deepBlue, 1, 5, 8, 0);
            m.Limb(new(0, 0.12f, 0), new(0.03f, 0.5f, 0), 0.15f, 0.01f, s_deepBlue, 8);
            m.Limb(new(-0.09f, 0.12f, 0), new(-0.19f, 0.38f, 0), 0.1f, 0.01f, s_deepBlue, 8);
            m.Limb(new(0.1f, 0.12f, 0), new(0.2f, 0.31f, 0), 0.09f, 0.01f, s_deepBlue, 8);
            m.Boulder(new(0, 0.1f, -0.12f), new(0.11f, 0.08f, 0.09f), s_blue, 1, 5, 8, 0);
            m.Limb(new(0, 0.1f, -0.12f), new(0.02f, 0.33f, -0.12f), 0.1f, 0.01f, s_blue, 7);
            m.Boulder(new(0, 0.08f, -0.17f), new(0.07f, 0.06f, 0.06f), TokenLight, 1, 5, 7, 0);
        }, Make.Shining);

        // Turned a little, as the icon shows the jar from one side, and the shop's stage shows it from the front.
        fire.LocalEulerAngles = new(0, -15, 0);
        o.Node("glass", Vector3.Zero).Mesh(m => m.Cone(new(0, 0.1f, 0), 0.25f, 0.52f, TokenLight, 12, topRadius: 0.25f),
            new Material("glass", Shading.Ice) { IsTransparent = true, DrawOrder = 2500 });
    }

    [Asset("Texts/booster_flame")]
    static TextTable Texts() => new("""
        ITEM_BOOSTER_SUPERBLUEBOOST_NAME | Jarred Flame | Eingemachte Flamme | Flamme en bocal | Fiamma in barattolo | Llama en conserva | 罐装火焰
        ITEM_BOOSTER_SUPERBLUEBOOST_DESC | You set out in blue fire. | Du startest in blauem Feuer. | Tu pars dans un feu bleu. | Parti avvolto da un fuoco blu. | Sales envuelto en fuego azul. | 身披蓝焰出发。
        ITEM_BOOSTER_SUPERBLUEBOOST_FLAVOUR | Do not open near curtains. | Nicht neben Gardinen öffnen. | Ne pas ouvrir près des rideaux. | Non aprire vicino alle tende. | No abrir cerca de las cortinas. | 请勿在窗帘旁打开。
        """);
}
