using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A booster: a magnet on the rider's back, which attracts coins, and spoons, for half a minute.</summary>
static class SpoonMagnet
{
    static readonly Colour s_metal = Colour.Hex("#C9D2EA");

    [Asset("Items/booster/magnet")]
    static SceneObject Item() => Goods.Ware<Item_CoinMagnet>("Item_Booster_Magnet", "booster_magnet", Figure, 0, 0)
        .But(item => ((Item_CoinMagnet)item).magnetBackpackPrefab = AssetStore.Load<MagnetBackpack>("Effects/spoon_magnet"));

    [Asset("Figures/booster_magnet")]
    static SceneObject Figure()
    {
        var figure = Make.Template("booster_magnet");
        Add(figure.Node("magnet", new(0, 0.2f, 0)).Scaled(2.2f));
        return figure.With<ModelMesh>();
    }

    /// <summary>Adds the magnet. Its poles point up, and end at a height of 0.8.</summary>
    public static void Add(SceneObject o)
    {
        o.LocalEulerAngles = new(0, 0, 10);
        o.Mesh(m =>
        {
            const int Bends = 6;
            for (var i = 0; i < Bends; i++) m.Limb(Bend(i), Bend(i + 1), 0.13f, 0.13f, Coat, 7);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(side * 0.28f, 0.3f, 0), new(side * 0.28f, 0.56f, 0), 0.13f, 0.13f, Coat, 7);
                m.Limb(new(side * 0.28f, 0.56f, 0), new(side * 0.28f, 0.8f, 0), 0.132f, 0.132f, s_metal, 7);
            }

            // A spoon that came along.
            m.Limb(new(-0.5f, 0.92f, -0.04f), new(0.42f, 0.84f, -0.04f), 0.03f, 0.035f, Snow, 5);
            m.Boulder(new(0.54f, 0.83f, -0.04f), new(0.17f, 0.11f, 0.05f), Snow, 2, 5, 8, 0);

            static Vector3 Bend(int i)
            {
                var (sin, cos) = MathF.SinCos(MathF.PI * (1 + i / (float)Bends));
                return new(cos * 0.28f, 0.3f + sin * 0.28f, 0);
            }
        });
    }

    /// <summary>The magnet at work during a run.</summary>
    [Asset("Effects/spoon_magnet")]
    static SceneObject AtWork()
    {
        var pull = Make.Template("spoon_magnet", Layers.CoinMagnet).Circle(17, isTrigger: true).With<Body>(body => body.kind = BodyKind.Kinematic);
        var back = pull.Node("back", Vector3.Zero);

        // The magnet is tilted back, as the rider leans forward.
        var worn = back.Node("worn", new(-0.75f, -0.7f, 0)).Scaled(2.3f);
        Add(worn);
        worn.LocalEulerAngles = new(0, 0, 24);
        return pull.Sounds("magnet").With<MagnetBackpack>(magnet =>
        {
            magnet.backpack = back;
            magnet.applyEffectPrefab = magnet.expiryEffectPrefab = AssetStore.Load<SceneObject>("Effects/coin_glitter");
            magnet.activeEffectPrefab = AssetStore.Load<SceneObject>("Effects/magnet_field");
        });
    }

    /// <summary>Sounds like every drawer in the kitchen.</summary>
    [Asset("Sounds/magnet")]
    static Sound Drawers() => Track.Cook("magnet", 0.9f, -17, t =>
    {
        for (var i = 0; i < 8; i++) t.Note(i * 0.06f, 0.25f, 2100 + i * i * 97 % 900, 0.3f, Wave.Bell, 0.001f, 8, pan: i % 3 - 1);
        t.Tone(0, 0.6f, 90, 240, 0.4f, Wave.Square, 0.05f, 2);
    });

    /// <summary>Small things that fly past the rider.</summary>
    [Asset("Effects/magnet_field")]
    static SceneObject Field() => Make.Template("magnet_field").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 16; p.maxParticles = 16; p.lifetime = (0.5f, 0.9f);
        p.size = (0.14f, 0.34f); p.scale = (0, 1, 0); p.spin = 400; p.worldSpace = false;
        p.direction = new Vector3(-1, -0.4f, 0); p.spread = 20; p.speed = (6, 10); p.box = new Vector3(5, 6, 2);
        (p.startColour, p.endColour) = (s_metal, Sun); p.SharedMaterial = Make.Shining;
    });

    [Asset("Texts/booster_magnet")]
    static TextTable Texts() => new("""
        ITEM_BOOSTER_MAGNET_NAME | Spoon Magnet | Löffelmagnet | Aimant à cuillères | Calamita da cucchiai | Imán de cucharas | 吸勺磁铁
        ITEM_BOOSTER_MAGNET_DESC | Coins come flying for half a minute. | Eine halbe Minute lang fliegen dir Münzen zu. | Les pièces viennent à toi pendant une demi-minute. | Per mezzo minuto le monete volano da te. | Las monedas vuelan hacia ti medio minuto. | 半分钟内金币自动飞来。
        ITEM_BOOSTER_MAGNET_FLAVOUR | Dinner is late again. | Das Abendessen verspätet sich. | Le dîner sera en retard. | La cena è di nuovo in ritardo. | La cena vuelve a retrasarse. | 晚饭又要迟了。
        """);
}
