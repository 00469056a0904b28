/*
 * Builds a vehicle out of a crate of fireworks: the item, which is a piece of the New Year suit,
 * its figure, its sparks and its texts. Item gives Figure to Goods.Vehicle, and Figure draws
 * crate, warning signs, rockets and crackers into a single mesh, with Rocket called once per
 * rocket. The glowing spark is a node of its own, since it uses another material. That node and
 * the particles from Sparks share s_spark, so they move together when it changes.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A crate of fireworks, with the rider sitting on it. It goes with the silk costume and the dragon scarf.</summary>
static class FireworksCrate
{
    static readonly Colour s_plank = Colour.Hex("#C98A58"), s_dark = Colour.Hex("#8C5640"), s_red = Colour.Hex("#E0203A"), s_gold = Colour.Hex("#FFC83A"),
        s_blue = Colour.Hex("#3E8BE0"), s_green = Colour.Hex("#2FB57A"), s_paper = Colour.Hex("#FFF3DC");

    [Asset("Items/vehicle/crackers")]
    static SceneObject Item() => Goods.Vehicle("Item_Vehicle_Crackers", 1800, Figure).Does<Modifier_Paozhu>("STAT_RED_FLAMES")
        .BelongsTo(SuitManager.SuitType.NewYear);

    /// <summary>Where the sparks come from, just behind the crate.</summary>
    static readonly Vector3 s_spark = new(-1.28f, 0.86f, -0.3f);

    static SceneObject Figure()
    {
        var crate = Make.Template("crackers").Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.5f])
            {
                m.Box(new(-0.05f, 0.1f, side), new(2.6f, 0.14f, 0.14f), s_dark);
                m.Limb(new(1.2f, 0.1f, side), new(1.62f, 0.34f, side), 0.08f, 0.07f, s_dark, 6);
            }
            // Planks are 0.21 high and 0.25 apart, which leaves gaps of 0.04. The middle one gets
            // the darker colour, as i % 2 is 0 for the first and the last.
            for (var i = 0; i < 3; i++) m.Box(new(0, 0.32f + i * 0.25f, 0), new(2.2f, 0.21f, 1.12f), i % 2 == 0 ? s_plank : Colour.Hex("#B87A4C"));
            foreach (var x in (ReadOnlySpan<float>)[-1, 1]) m.Box(new(x * 0.98f, 0.56f, 0), new(0.16f, 0.76f, 1.18f), s_dark);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                // A warning that nobody read.
                m.Prism([new(-0.32f, 0.28f), new(0.32f, 0.28f), new(0, 0.86f)], 0.04f, s_gold, side * 0.57f);
                m.Box(new(0, 0.6f, side * 0.6f), new(0.08f, 0.2f, 0.03f), Palette.Dark);
                m.Box(new(0, 0.4f, side * 0.6f), new(0.08f, 0.07f, 0.03f), Palette.Dark);
            }

            // Rockets behind him, just as they were thrown in.
            Rocket(m, new(-0.84f, 0.8f, -0.3f), new(-0.5f, 1, -0.1f), 1.25f, s_red);
            Rocket(m, new(-0.74f, 0.8f, 0.1f), new(-0.28f, 1, 0.05f), 1.5f, s_blue);
            Rocket(m, new(-0.9f, 0.8f, 0.34f), new(-0.62f, 1, 0.2f), 1.1f, s_green);
            Rocket(m, new(-0.94f, 0.8f, -0.06f), new(-0.95f, 1, -0.05f), 1.2f, s_blue);
            Rocket(m, new(-0.66f, 0.8f, -0.36f), new(-0.1f, 1, -0.3f), 1.05f, s_green);

            // Crackers on a string, which hang over the edge.
            for (var i = 0; i < 7; i++)
            {
                // The string drops 0.11 per cracker and swings between Z -0.44 and -0.34. From the
                // fifth on it moves 0.06 forward, to clear the front of the crate: i = 5 lands at
                // X 1.10, Y 0.43, Z -0.34.
                Vector3 at = new(1.04f + (i > 3 ? 0.06f : 0), 0.98f - i * 0.11f, -0.44f + i % 2 * 0.1f);
                m.Limb(at + new Vector3(-0.02f, 0, -0.13f), at + new Vector3(0.14f, -0.04f, 0.13f), 0.065f, 0.065f, s_red, 6);
            }
        });

        // The fuse has been lit.
        crate.Node("spark", s_spark).Mesh(m => m.Boulder(Vector3.Zero, new(0.1f, 0.1f, 0.1f), Palette.Flame, 3, 4, 6, 0.3f), Make.Shining);
        return crate.Particles("sparks", s_spark, Sparks).AddVehicleParts(new(-0.02f, 1.02f, 0));
    }

    /// <summary>
    /// Draws one rocket from the stick's foot along lean, of which only the direction counts; a
    /// zero lean has none and would normalise to NaN. The tip ends 0.2 beyond length. With length
    /// 1.25 the stick ends at 0.81, the body at 1.19 and the cone at 1.45. Keep length above 0.44,
    /// or the stick would run backwards. The feet passed in have Y 0.8, inside the top plank, so
    /// the lower ends stay hidden.
    /// </summary>
    static void Rocket(FacetMesh m, Vector3 foot, Vector3 lean, float length, Colour colour)
    {
        var way = Vector3.Normalize(lean);
        Vector3 neck = foot + way * (length - 0.44f), shoulder = foot + way * (length - 0.06f), tip = foot + way * (length + 0.2f);
        m.Limb(foot, neck, 0.035f, 0.035f, s_paper, 5);
        m.Limb(neck, shoulder, 0.13f, 0.13f, colour, 8);
        // The paper band is 0.008 wider than the body, so that it shows on top of the colour and
        // not inside it.
        m.Limb(neck + way * 0.12f, neck + way * 0.22f, 0.138f, 0.138f, s_paper, 8);
        m.Limb(shoulder, tip, 0.19f, 0.01f, s_gold, 8);
    }

    static void Sparks(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        // At most 40 * 0.5 = 20 sparks are alive at once, below the limit of 26. Gravity bends
        // them down behind the crate, and the last scale value of 0 shrinks them away before they
        // go.
        p.rate = 40; p.maxParticles = 26; p.lifetime = (0.2f, 0.5f);
        p.size = (0.06f, 0.16f); p.scale = (1, 1, 0);
        p.direction = new(-1, 0.8f, 0); p.spread = 60; p.speed = (3, 7); p.gravity = 9; p.inheritVelocity = 0.5f;
        (p.startColour, p.endColour) = (Colour.Hex("#FFF6C0"), Palette.Ember);
    }

    /// <summary>
    /// STAT_RED_FLAMES is the key that Item passes to Does, so the two spellings must agree.
    /// </summary>
    [Asset("Texts/vehicle_crackers")]
    static TextTable Texts() => new("""
        ITEM_VEHICLE_CRACKERS_NAME | Big Bang | Urknall | Big bang | Big bang | Gran petardo | 大爆竹
        ITEM_VEHICLE_CRACKERS_DESC | Keep away from fire. Or don’t. | Von Feuer fernhalten. Oder eben nicht. | Tenir loin du feu. Ou pas. | Tenere lontano dal fuoco. O anche no. | Mantener lejos del fuego. O no. | 请远离火源，不远离也行。
        ITEM_VEHICLE_CRACKERS_FLAVOUR | The instructions were the first to burn. | Zuerst verbrannte die Anleitung. | La notice a brûlé en premier. | Le istruzioni sono bruciate per prime. | Lo primero que ardió fueron las instrucciones. | 最先烧掉的是说明书。
        STAT_RED_FLAMES | Flames start red | Flammen gleich rot | Flammes rouges d’emblée | Fiamme subito rosse | Llamas rojas desde el inicio | 火焰直接变红
        """);
}
