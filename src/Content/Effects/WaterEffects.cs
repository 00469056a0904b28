using System.Numerics;

namespace Vornhale.Content;

/// <summary>What the sea does around somebody who skips over it, swims in it, or has fallen in.</summary>
static class WaterEffects
{
    static readonly Colour s_foam = Colour.Hex("#F2FFFB"), s_water = Colour.Hex("#5FD8CC");

    /// <summary>A ring that lies flat on the water, seen from just above it.</summary>
    static readonly Material s_ring = new("Skim ring", Shading.Unlit)
    {
        IsTransparent = true, IsTwoSided = true, DrawOrder = 2520,
        MainTexture = Sea.Paint("skim ring", 128, 128, (u, v) =>
        {
            var away = new Vector2((u - 0.5f) / 0.49f, (v - 0.5f) / 0.13f).Length();
            return s_foam.WithAlpha(away is > 0.74f and < 1 ? 1 : away is > 0.4f and < 0.5f ? 0.6f : 0);
        }),
    };

    /// <summary>Splashes around a rider who is on his own feet.</summary>
    [Asset("Effects/water")]
    static SceneObject Small() => Water("water", 1.6f, 1);

    /// <summary>Splashes around anyone who swims. He counts as under water only when he dives, not in every wave.</summary>
    [Asset("Effects/water_swimmer")]
    static SceneObject Large() => Water("water_swimmer", 4, 1.5f);

    static SceneObject Water(string name, float radius, float size)
    {
        var o = Make.Template(name);
        var surface = o.Node("surface", Vector3.Zero);
        return o.With<FXWaterEffects>(water =>
        {
            water.radius = radius;
            water.surfacePivot = surface;
            water.skimParticles = Spray(surface.Node("skim", Vector3.Zero), 26, 0.85f * size, 15);
            Ring(surface[0].Node("ring", new(0, 0.1f, -1)).Add<ParticleSystem>(), size);
            water.enterSplashParticles = Spray(surface.Node("enter", Vector3.Zero), 46, 1.1f * size, 25);
            water.exitSplashParticles = Spray(surface.Node("exit", Vector3.Zero), 30, 0.9f * size, 19);
            water.dripParticles = Drips(o.Node("drips", Vector3.Zero), size);
            water.wakeParticles = Wake(o.Node("wake", Vector3.Zero), size);
            water.underwaterParticles = Bubbles(o.Node("bubbles", Vector3.Zero), size);
            water.audioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_place");
            (water.jumpSound, water.landSound, water.splashSound, water.underwaterSound) =
                (SoundTemplates.Load("water_jump"), SoundTemplates.Load("water_hiss"), SoundTemplates.Load("splash"), SoundTemplates.Load("underwater"));
            water.skimScale = s_scale;
            water.minTimeBetweenLands = 0.14f;
        });
    }

    static ParticleSystem Spray(SceneObject o, int count, float size, float speed)
    {
        var p = o.Add<ParticleSystem>();
        p.shape = ParticleShape.Lump;
        p.rate = 0; p.burst = count; p.maxParticles = 2 * count; p.duration = 0.05f; p.lifetime = (0.4f, 1); p.playOnEnable = false;
        p.size = (0.25f * size, size); p.scale = (1, 0.8f, 0);
        p.direction = new Vector3(0.35f, 1, 0); p.spread = 38; p.speed = (0.35f * speed, speed); p.gravity = 42;
        (p.startColour, p.endColour) = (s_foam, s_water); p.box = new Vector3(2, 0.1f, 2);
        return p;
    }

    static void Ring(ParticleSystem p, float size)
    {
        p.SharedMaterial = s_ring;
        p.rate = 0; p.burst = 1; p.maxParticles = 6; p.duration = 0.05f; p.lifetime = (0.7f, 0.7f); p.playOnEnable = false;
        p.size = (9 * size, 9 * size); p.scale = (0.2f, 0.75f, 1);

        // The ring has to move, however slowly: moving particles lie along their flight, and others are turned at random.
        p.direction = Vector3.UnitX; p.spread = 0; p.speed = (0.1f, 0.1f); p.stretch = 0.01f;
        (p.startColour, p.endColour) = (Colour.White, Colour.White.WithAlpha(0));
    }

    /// <summary>Water that runs off him once he is out again.</summary>
    static ParticleSystem Drips(SceneObject o, float size)
    {
        var p = o.Add<ParticleSystem>();
        p.shape = ParticleShape.Lump;
        p.rate = 40; p.maxParticles = 40; p.duration = 0.8f; p.lifetime = (0.3f, 0.6f); p.playOnEnable = false;
        p.size = (0.1f * size, 0.26f * size); p.scale = (1, 1, 0.4f); p.speed = (0, 2); p.gravity = 40; p.inheritVelocity = 0.8f;
        (p.startColour, p.endColour) = (s_foam, s_water); p.box = new Vector3(2, 1.6f, 1.6f) * size;
        return p;
    }

    /// <summary>Foam at the chest of whoever swims.</summary>
    static ParticleSystem Wake(SceneObject o, float size)
    {
        var p = o.Add<ParticleSystem>();
        p.shape = ParticleShape.Lump;
        p.rate = 48; p.maxParticles = 60; p.lifetime = (0.5f, 1.1f); p.playOnEnable = false;
        p.size = (0.35f * size, 0.95f * size); p.scale = (0.4f, 1, 0);
        p.direction = new Vector3(0.2f, 1, 0); p.spread = 40; p.speed = (2, 7); p.gravity = 20; p.inheritVelocity = 0.25f;
        (p.startColour, p.endColour) = (s_foam, s_water); p.box = new Vector3(2.6f, 0.1f, 2.6f) * size;
        return p;
    }

    static ParticleSystem Bubbles(SceneObject o, float size)
    {
        var p = o.Add<ParticleSystem>();
        p.shape = ParticleShape.Lump;
        p.rate = 34; p.maxParticles = 40; p.lifetime = (0.5f, 1.1f); p.playOnEnable = false;
        p.size = (0.12f * size, 0.42f * size); p.scale = (0.5f, 1, 0.2f);
        p.direction = Vector3.UnitY; p.spread = 40; p.speed = (1, 5); p.gravity = -8; p.drag = 1;
        (p.startColour, p.endColour) = (Colour.Hex("#D8FFF8"), Colour.Hex("#8FE6D8")); p.box = new Vector3(2, 1.6f, 1) * size;
        return p;
    }

    // ---- sounds ----

    /// <summary>The sounds of his skips across the water. Each is one note higher than the last, so that a good crossing plays a scale.</summary>
    static readonly Sound[] s_scale = [.. Enumerable.Range(0, 8).Select(Skim)];

    /// <summary>A flat stone on water, and a note.</summary>
    static Sound Skim(int step) => Track.Cook("skim_" + (step + 1), 0.9f, -17, t => t
        .Tone(0, 0.07f, 900, 420, 0.5f, Wave.Sine, 0.001f, 7).Noise(0, 0.22f, 3200, 1400, 0.3f, 0.35f, 0.001f, 6)
        .Note(0.012f, 0.8f, Scale.Pitch(10 + step), 0.26f, Wave.Bell, 0.001f, 6)
            .Note(0.03f, 0.5f, Scale.Pitch(15 + step), 0.08f, Wave.Bell, 0.001f, 8, pan: 0.3f));

    /// <summary>Somebody pushes off from water, which cannot bear him.</summary>
    [Asset("Sounds/water_jump")]
    static Sound Leap() => Track.CookThree("water_jump", 0.5f, -20, t => t
        .Noise(0, 0.34f, 700, 2600, 0.5f, 0.35f, 0.02f, 5).Tone(0, 0.2f, 240, 620, 0.25f, Wave.Sine, 0.01f, 5));

    /// <summary>Skis that slide over the water instead of skipping.</summary>
    [Asset("Sounds/water_hiss")]
    static Sound Hiss() => Track.CookThree("water_hiss", 0.24f, -25, t => t.Noise(0, 0.22f, 2600, 3400, 0.4f, 0.4f, 0.03f, 3));

    /// <summary>The sea from inside, and somebody's breath in it.</summary>
    [Asset("Sounds/underwater")]
    static Sound Inside() => Track.Cook("underwater", 3, -23, t =>
    {
        t.Noise(0, 3.6f, 160, 160, 0.6f, 0.4f, 0, 0, 0.4f);
        for (var i = 0; i < 18; i++)
        {
            var pitch = 210 + 330 * FacetMesh.Hash(i, 8);
            t.Tone(3.4f * FacetMesh.Hash(i, 7), 0.09f, pitch, pitch * 1.7f, 0.2f, Wave.Sine, 0.01f, 4, FacetMesh.Hash(i, 9) - 0.5f);
        }
    }, seam: 0.6f);
}
