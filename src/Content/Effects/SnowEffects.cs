using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>What flies up where somebody slides, falls or is thrown. Much of it takes on the colour of the place's ground.</summary>
static class SnowEffects
{
    /// <summary>A material for things that fly up. Each place tints it to match its ground.</summary>
    public static readonly Material Loose = new("Loose", Shading.Unlit) { IsTwoSided = true };

    /// <summary>Lumps thrown up behind the skis: they start wide and low and fall back into the track.</summary>
    [Asset("Effects/snow_spray")]
    static SceneObject Spray() => Make.Template("snow_spray").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 190; p.maxParticles = 190; p.lifetime = (0.4f, 1.1f);
        p.size = (0.3f, 1.35f); p.scale = (0.5f, 1, 0);
        p.direction = new Vector3(-0.35f, 1, 0); p.spread = 36; p.speed = (3.5f, 14);
        p.gravity = 23; p.drag = 0.9f; p.inheritVelocity = 0.72f; p.spin = 260;
        (p.startColour, p.endColour) = (FreshSnow, SnowShade); p.box = new Vector3(2.2f, 0.1f, 1.2f);
    });

    /// <summary>Chips of ice, which are small and quick.</summary>
    [Asset("Effects/ice_spray")]
    static SceneObject Chips() => Make.Template("ice_spray").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 80; p.maxParticles = 60; p.lifetime = (0.25f, 0.7f);
        p.size = (0.16f, 0.6f); p.scale = (1, 1, 0); p.direction = new Vector3(-0.4f, 1, 0); p.spread = 40; p.speed = (5, 16);
        p.gravity = 16; p.inheritVelocity = 0.6f; p.spin = 400; (p.startColour, p.endColour) = (Colour.Hex("#F2FBFF"), Ice);
    });

    /// <summary>The usual puff of snow, for landings and much else.</summary>
    [Asset("Effects/snow_puff")]
    static SceneObject Puff() => Make.Template("snow_puff").With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.SharedMaterial = Loose;
        p.rate = 0; p.burst = p.maxParticles = 32; p.duration = 0.1f; p.lifetime = (0.35f, 0.85f);
        p.size = (0.45f, 1.7f); p.scale = (0.5f, 1, 0);
        p.direction = new Vector3(0.6f, 1, 0); p.spread = 70; p.speed = (9, 30); p.gravity = 38; p.drag = 1.5f; p.spin = 200;
        (p.startColour, p.endColour) = (FreshSnow, SnowShade); p.box = new Vector3(1.6f, 0.1f, 1);
    });

    /// <summary>The puff of snow below anyone as heavy as a yeti.</summary>
    [Asset("Effects/snow_thump")]
    static SceneObject Thump()
    {
        var thump = Puff().With<ScaleParticles>(all => all.ScaleSize = 1.1f);
        thump.Name = "snow_thump";
        return thump;
    }

    /// <summary>A cloud of churned-up snow, as around somebody who rolls down the slope.</summary>
    public static void Churn(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.SharedMaterial = Loose;
        p.rate = 55; p.maxParticles = 50; p.lifetime = (0.3f, 0.8f);
        p.size = (0.36f, 1.4f); p.scale = (0.4f, 1, 0); p.spin = 260;
        p.spread = 120; p.speed = (3.5f, 15); p.gravity = 23; p.inheritVelocity = 0.7f; p.box = new Vector3(2.8f, 2.2f, 1.8f);
        (p.startColour, p.endColour) = (FreshSnow, SnowShade);
    }

    /// <summary>Snow that is thrown up high, for example where the avalanche strikes somebody.</summary>
    public static void Wave(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.SharedMaterial = Loose;
        p.rate = 0; p.burst = p.maxParticles = 46; p.duration = 0.1f; p.lifetime = (0.35f, 0.9f);
        p.size = (0.6f, 2.2f); p.scale = (0.3f, 1, 0); p.spin = 200;
        p.direction = new Vector3(0.4f, 1, 0); p.spread = 60; p.speed = (8, 30); p.gravity = 26; p.drag = 1.2f;
        (p.startColour, p.endColour) = (FreshSnow, SnowShade); p.box = new Vector3(3, 2, 2);
    }

    [Asset("Effects/burst_out")]
    static SceneObject BurstOut() => Make.Template("burst_out").With<PooledParticles>().Particles("snow", new(0, 0, -9), Wave).Sounds("powder");

    [Asset("Effects/crash")]
    static SceneObject Crash() => Burst("crash", FreshSnow, SnowShade, 0.8f, 30, Loose).Breaks("crash");

    /// <summary>A burst of pieces in two colours, such as a smashed thing leaves behind.</summary>
    internal static SceneObject Burst(string name, Colour light, Colour dark, float size, int count, Material? material = null) => Make.Template(name)
        .With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        if (material is not null) p.SharedMaterial = material;
        p.rate = 0; p.burst = p.maxParticles = count; p.duration = 0.1f; p.lifetime = (0.5f, 1.1f);
        p.size = (size * 0.35f, size); p.scale = (1, 0.9f, 0);
        p.direction = new Vector3(0.7f, 1, 0); p.spread = 70; p.speed = (6, 19); p.gravity = 26; p.spin = 420;
        (p.startColour, p.endColour) = (light, dark); p.box = new Vector3(1.6f, 1.6f, 1.2f);
    });

    [Asset("Effects/rubble")]
    static SceneObject Rubble() => Burst("rubble", Rock, RockDark, 0.9f, 26).Breaks("rock");

    [Asset("Effects/splinters")]
    static SceneObject Splinters() => Burst("splinters", WoodLight, WoodDark, 0.5f, 30).Breaks("wood");

    [Asset("Effects/powder")]
    static SceneObject Powder() => Burst("powder", FreshSnow, SnowShade, 1.1f, 40).Breaks("powder");

    [Asset("Effects/shards")]
    static SceneObject Shards() => Burst("shards", Colour.Hex("#E2F4FF"), DeepIce, 0.6f, 30).Breaks("ice");

    /// <summary>A twinkle that hangs in the air for a moment where something has been collected.</summary>
    /// <param name="seconds">How long the effect lasts at least: as long as its sound, which ends with it.</param>
    static SceneObject Glitter(string name, Colour light, Colour dark, int count, float speed, float seconds = 0.1f) => Make.Template(name)
        .With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 0; p.burst = p.maxParticles = count; p.duration = seconds; p.lifetime = (0.25f, 0.55f);
        p.size = (0.14f, 0.4f); p.scale = (1, 0.8f, 0);
        p.spread = 180; p.speed = (speed * 0.4f, speed); p.drag = 3; p.spin = 360;
        (p.startColour, p.endColour) = (light, dark); p.SharedMaterial = Make.Shining;
    });

    [Asset("Effects/coin_glitter")]
    static SceneObject CoinGlitter() => Glitter("coin_glitter", Flame, Amber, 9, 9);

    [Asset("Effects/token_glitter")]
    static SceneObject TokenGlitter() => Glitter("token_glitter", TokenLight, Token, 14, 11, 1).Sounds("token");

    /// <summary>Sparks for the last coin of a whole row.</summary>
    [Asset("Effects/jackpot")]
    static SceneObject Jackpot() => Glitter("jackpot", Flame, Ember, 40, 24, 1.3f).Sounds("chain");

    /// <summary>The rider's shadow: a flat dark patch that shows how high he is.</summary>
    [Asset("Effects/shadow")]
    static SceneObject Shadow() => Make.Template("shadow").Mesh(m =>
    {
        for (var i = 0; i < 14; i++)
        {
            var (sinA, cosA) = MathF.SinCos(i * MathF.Tau / 14);
            var (sinB, cosB) = MathF.SinCos((i + 1) * MathF.Tau / 14);
            m.Triangle(new(0, 0.07f, 0), new(cosA * 2.5f, 0.07f, sinA * 1.5f), new(cosB * 2.5f, 0.07f, sinB * 1.5f), Colour.Hex("#4650A0").WithAlpha(0.5f),
                Vector3.UnitY);
        }
    }, new Material("Shadow", Shading.Unlit) { IsTransparent = true, DrawOrder = 2400 });

    /// <summary>Adds a shadow like the rider's below another body.</summary>
    public static void CastsShadow(this SceneObject body, float size)
    {
        var rider = AssetStore.Load<MeshRenderer>("Effects/shadow")!;
        var shadow = body.Node("shadow", Vector3.Zero).Add<FXBlobShadow>();
        var patch = shadow.Object.Node("patch", Vector3.Zero).Mesh(rider.mesh!, rider.SharedMaterial);

        // The shadow is stretched into the screen, as the camera is so low.
        patch.LocalScale = new Vector3(size, 1, 2 * size);
        (shadow.sprite, shadow.maxDistance) = (patch.Get<MeshRenderer>(), 20);
    }
}
