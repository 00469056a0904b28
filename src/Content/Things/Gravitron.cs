using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// A fairground ring that somebody forgot to switch off. Once a rider has passed under it, everything is light for a while, and then heavy again all at once.
/// </summary>
static class Gravitron
{
    const string Category = "gravitron";

    const float Height = 9.5f, Radius = 6.4f;

    [Asset("Course/gravitron")]
    static SceneObject Build()
    {
        var fair = Make.Template("gravitron", Layers.Trigger_Player);

        // Only what is seen stands upright. The area in which riders become light is tilted like the slope.
        var beam = fair.Node("beam", Vector3.Zero).With<Upright>().Mesh(AddStand);

        // The ring leans towards the viewer, so that it can be seen going round.
        var hub = beam.Node("hub", new(0, Height, 3.4f));
        hub.LocalEulerAngles = new(-24, 0, 5);
        var ring = hub.Node("ring", Vector3.Zero).Mesh(AddRing).With<LowGravityRotator>(turning => turning.rotationSpeed = -240);
        ring.Node("lamps", Vector3.Zero).Mesh(AddLamps, Make.Shining);

        var glow = fair.Node("glow", new(0, 0.2f, 0)).With<ParticleSystem>(p =>
        {
            Rise(p);
            p.rate = 26; p.burst = 24; p.maxParticles = 50; p.speed = (7, 15); p.box = new(9, 3, 4);
            p.size = (0.4f, 1.3f); p.endColour = Colour.Hex("#9C8CF2");
        });
        return fair.Circle(6, isTrigger: true, at: new(0, 5)).With<EffectTrigger>(fun => fun.effectCategory = Category)
            .With<MultiEffectTrigger>(whirl => (whirl.category, whirl.enableOnTrigger) = (Category, [glow])).SweptAway("Effects/metal_burst");
    }

    static void AddStand(FacetMesh m)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Limb(new(side * 5.4f, -3, 7.5f), new(side * 0.5f, Height + 0.3f, 4), 0.34f, 0.24f, side < 0 ? Coat : Cream, 6);
            for (var i = 0; i < 4; i++)
            {
                Vector3 from = new(side * 5.4f, -3, 7.5f), to = new(side * 0.5f, Height + 0.3f, 4);
                m.Limb(Vector3.Lerp(from, to, 0.25f + i * 0.18f), Vector3.Lerp(from, to, 0.33f + i * 0.18f), 0.37f, 0.35f, side < 0 ? Cream : Coat, 6);
            }
        }
    }

    static void AddRing(FacetMesh m)
    {
        const int sides = 20, seats = 10;
        m.Boulder(Vector3.Zero, new(0.9f, 0.6f, 0.9f), Sun, 1, 6, 10, 0);
        for (var i = 0; i < sides; i++)
            m.Limb(Rim(i, sides, 0), Rim(i + 1, sides, 0), 0.42f, 0.42f, i % 2 == 0 ? Colour.Hex("#7A5CE0") : Colour.Hex("#5A78E6"), 6);
        for (var i = 0; i < seats; i++)
        {
            var at = Rim(i, seats, 0);
            if (i % 2 == 0) m.Limb(Vector3.Zero, at, 0.16f, 0.12f, Cream, 5);

            // Seats like little shells, all of them empty.
            m.Limb(at, at - new Vector3(0, 1.1f, 0), 0.05f, 0.05f, Dark, 4);
            m.Cone(at - new Vector3(0, 1.9f, 0), 0.35f, 0.8f, i % 3 == 0 ? Coat : i % 3 == 1 ? Sun : Token, 8, topRadius: 0.6f);
        }
    }

    static void AddLamps(FacetMesh m)
    {
        const int count = 30;
        for (var i = 0; i < count; i++)
            m.Boulder(Rim(i, count, 0.12f) * 1.06f, new(0.17f), i % 3 == 0 ? Flame : i % 3 == 1 ? TokenLight : Colour.Hex("#FF9AC8"), 1, 4, 6, 0);
    }

    static Vector3 Rim(int i, int sides, float up)
    {
        var (sin, cos) = MathF.SinCos(i * MathF.Tau / sides);
        return new(cos * Radius, up, sin * Radius);
    }

    // ---- what it does to everybody ----

    [Asset("Managers/LowGravity")]
    static SceneObject Manager()
    {
        var manager = Make.Template("LowGravity");
        var around = manager.Node("around", Vector3.Zero);
        var dust = around.Node("dust", new(22, -6, -3)).With<ParticleSystem>(p =>
        {
            Rise(p);

            // There are many particles, as the rider soon passes each of them.
            p.rate = 90; p.burst = 80; p.maxParticles = 260; p.lifetime = (1.4f, 2.4f);
            p.speed = (5, 14); p.box = new(110, 46, 18);
            p.size = (0.8f, 2.1f); p.endColour = Colour.Hex("#9C8CF2");
        });

        // The coins that people have dropped here rise as well, and glitter.
        dust.Node("glitter", Vector3.Zero).With<ParticleSystem>(p =>
        {
            Rise(p);
            p.rate = 26; p.burst = 30; p.maxParticles = 80; p.lifetime = (1.2f, 2); p.size = (0.9f, 1.5f); p.scale.End = 0;
            p.speed = (8, 17); p.box = new(100, 44, 14); p.spin = 240;
            (p.startColour, p.endColour) = (Sun, Flame);
        });
        var tremble = around.Node("tremble", Vector3.Zero)
            .With<FXCameraShake>(shake => (shake.magnitude, shake.duration, shake.radius, shake.persistent) = (0.22f, 0.2f, 0, true));

        // Without weight, nothing drives the rider down the slope, and his hunter would pass below him. So a wind pushes him from behind, and the hunter is
        // slower, as it has lost its footing.
        var gusts = around.Node("gusts", Vector3.Zero).With<DisorientAcceleration>(wind => wind.accelRange = new(2, -20, 24, 20));
        around.With<Modifier_ThreatSpeed>(hunter =>
        {
            (hunter.closeSpeedMultiplier, hunter.farSpeedMultiplier) = (0.6f, 0.6f);
            (hunter.heightIncrease, hunter.closeSpeedIncrease, hunter.farSpeedIncrease) = (0, 0, 0);
        });
        return manager.With<LowGravity>(low =>
        {
            // Low enough to be felt even on the Moon, where gravity is low already.
            (low.multiEffectTriggerCategory, low.gravity, low.effectsNode) = (Category, -12, around);
            (low.particleSystem, low.cameraShake, low.disorientAccel) =
                (dust.Get<ParticleSystem>(), tremble.Get<FXCameraShake>(), gusts.Get<DisorientAcceleration>());
            (low.soundOnEnable, low.soundBeforeDisable) = (SoundTemplates.Load("weightless"), SoundTemplates.Load("heavy_again"));
        });
    }

    /// <summary>Makes particles rise from the ground: whatever lay about there.</summary>
    static void Rise(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.SharedMaterial = SnowEffects.Loose;
        p.lifetime = (4, 7); p.size = (0.16f, 0.7f); p.scale = (0.4f, 1, 0.6f); p.spin = 50;
        p.direction = Vector3.UnitY; p.spread = 25; p.speed = (2, 6);
        (p.startColour, p.endColour) = (FreshSnow, SnowShade);
    }

    /// <summary>Everything goes up, the stomach last.</summary>
    [Asset("Sounds/weightless")]
    static Sound Up() => Track.Cook("weightless", 2.2f, -16, t =>
    {
        t.Tone(0, 1.8f, 90, 520, 0.3f, Wave.Triangle, 0.1f, 1, tremble: 0.05f).Noise(0, 2, 300, 2400, 0.2f, 0.5f, 0.5f, 1.5f);
        for (var i = 0; i < 9; i++) t.Note(i * 0.15f, 1, Scale.Pitch(10 + i), 0.1f, Wave.Bell, 0.01f, 4, pan: i % 2 - 0.5f);
    });

    /// <summary>Warns the rider that his weight is coming back. He has a second to think about it.</summary>
    [Asset("Sounds/heavy_again")]
    static Sound Down() => Track.Cook("heavy_again", 1.5f, -15.5f, t => t.Tone(0, 1, 620, 80, 0.35f, Wave.Triangle, 0.05f, 0.5f, tremble: 0.04f)
        .Tone(1, 0.4f, 90, 40, 0.8f, fall: 5).Noise(1, 0.4f, 500, 200, 0.6f, 0.3f, 0.002f, 5));

    [Asset("Stunts/gravitron")]
    static Stunt_TriggerEffect.TriggerDescriptor Lifted() => new() { category = Category, description = "STUNT_GRAVITRON", score = 100 };

    [Asset("Texts/gravitron")]
    static TextTable Texts() => new("""
        STUNT_GRAVITRON | Weight off! | Erleichtert! | Allégé ! | Alleggerito! | ¡Más ligero! | 轻松了！
        """);
}
