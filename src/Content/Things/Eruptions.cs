using System.Numerics;

namespace Vornhale.Content;

/// <summary>Things that go off as they come into view: a geyser that throws whoever is over its mouth, and a crack in the rock that only frightens.</summary>
static class Eruptions
{
    static readonly Colour s_white = Colour.Hex("#F4FFFC"), s_blue = Colour.Hex("#BFEDEA"), s_deepBlue = Colour.Hex("#5CBCC4"), s_rim = Colour.Hex("#FFE6B0"),
        s_rimShade = Colour.Hex("#E9C48C");

    /// <summary>Water that is bright by itself, so that it stands out in the valley.</summary>
    static readonly Material s_water = new("Geyser") { Emission = 0.7f };

    // ---- the geyser ----

    /// <summary>Seconds until the geyser bursts, and until its column falls back.</summary>
    const float Bulge = 0.35f, Fall = Bulge + 3;

    const float Top = 11;

    /// <summary>How far the geyser throws riders, and a little further. The rules put no other things within this distance, only animals.</summary>
    const float Flight = 78;

    [Asset("Course/geyser")]
    static SceneObject Geyser() => Geyser("geyser");

    static SceneObject Geyser(string name)
    {
        var geyser = Make.Template(name).SweptAway("Effects/steam").With<SpawnBlocker>(free => free.distance = Flight);
        var upright = geyser.Node("upright", new(0, 0, 3.4f)).With<Upright>();
        upright.Node("terrace", Vector3.Zero).Mesh(Terrace);
        upright.Node("pool", new(0, 0.9f, 0)).Mesh(m => m.Boulder(Vector3.Zero, new(2, 0.3f, 1.5f), s_deepBlue, 1, 4, 12, 0.04f), s_water);
        upright.Node("column", new(0, 0.8f, 0)).Mesh(Column, s_water);
        upright.Particles("drops", new(0, Top - 3, 0), p => Water(p, 95, 4, 12, new(10, 3, 4), 1.1f))
            .Particles("spray", new(0, 1.2f, 0), p => Water(p, 34, 6, 15, new(2.4f, 0.2f, 1.6f), 0.9f));

        // The mouth lies in the track, in front of the column, so that a rider who is thrown stays in sight. It also throws him forward a little, or each
        // flight would bring the hunter nearer, and there would be nothing he could do about it.
        var mouth = upright.Node("mouth", new(0, 0, -3.4f)).Circle(1.9f, isTrigger: true, at: new(0, 0.6f))
            .With<JumpPad>(pad => pad.pushVelocity = new(20, 46));
        mouth.Layer = Layers.Trigger_Actor;
        var ride = mouth.Node("ride", Vector3.Zero).Circle(1.9f, isTrigger: true, at: new(0, 0.6f))
            .With<EffectTrigger>(effect => effect.effectCategory = "geyser");
        ride.Layer = Layers.Trigger_Player;

        var quiet = Mouth(Rates(new Clip("quiet", 1.6f, loops: true), (0, 0)), (0, 0)).Scale("column", (0, Vector3.Zero)).Ease(EaseKind.SineInOut)
            .Scale("pool", (0, Vector3.One), (0.8f, new(1.04f, 1.5f, 1.04f)), (1.6f, Vector3.One));
        var burst = Mouth(Rates(new Clip("burst", Fall + 0.6f), (0, 0), (Bulge, 0), (Bulge + 0.05f, 1), (Fall - 0.3f, 1), (Fall, 0)), (0, 0), (Bulge, 0),
            (Bulge + 0.02f, 1), (Fall - 0.1f, 1), (Fall, 0))
            .Ease(EaseKind.SineOut).Scale("pool", (0, Vector3.One), (Bulge, new(0.95f, 8.5f, 0.95f)), (Bulge + 0.1f, new(1.1f, 2, 1.1f)), (Fall, new(1, 2, 1)),
                (Fall + 0.5f, Vector3.One))
            .Scale("column", (0, Vector3.Zero), (Bulge, new(0.7f, 0, 0.7f)), (Bulge + 0.22f, new(0.8f, 1.2f, 0.8f)), (Bulge + 0.45f, new(1.06f, 0.92f, 1.06f)),
                (1.2f, new(0.95f, 1.08f, 0.95f)), (1.7f, new(1.06f, 0.94f, 1.06f)),
                (2.2f, new(0.95f, 1.07f, 0.95f)), (2.7f, new(1.05f, 0.97f, 1.05f)), (Fall, new(0.94f, 1, 0.94f)), (Fall + 0.5f, new(1.1f, 0, 1.1f)),
                    (Fall + 0.6f, Vector3.Zero))
            .Ease(EaseKind.Linear).Turn("column", (0, Vector3.Zero), (Fall + 0.6f, new(0, 400, 0)));
        return geyser.GoesOff(quiet, burst, "Sounds/geyser", "Effects/geyser_jolt");
    }

    [Asset("Effects/geyser_jolt")]
    static SceneObject Jolt() => Jolts.Alone("geyser_jolt", 0.9f, 100, Bulge);

    /// <summary>A geyser with two hornbacks further on, which run the same way as the rider. Once it has thrown him, he soon catches up with them.</summary>
    [Asset("Course/geyser_herd")]
    static SceneObject Herd() => Geyser("geyser_herd").With<SpawnSeed>(herd =>
    {
        (herd.spawnParams, herd.count) = (Rules.Creature(Hornback.Name, 2, 6).Slope(-10, 42), 2);
        herd.spawnFlags = SpawnManager.SpawnFlags.IgnoreDistance | SpawnManager.SpawnFlags.IgnoreSpawnLimit;
    });

    static Clip Rates(Clip clip, params (float, float)[] keys) => clip.Ease(EaseKind.Linear)
        .Field<ParticleSystem>("drops", (p, on) => p.Emission = on > 0.5f, keys).Field<ParticleSystem>("spray", (p, on) => p.Emission = on > 0.5f, keys);

    static Clip Mouth(Clip clip, params (float, float)[] keys) => clip.Field<CircleCollider>("mouth", (c, on) => c.Enabled = on > 0.5f, keys)
        .Field<CircleCollider>("ride", (c, on) => c.Enabled = on > 0.5f, keys);

    static SceneObject GoesOff(this SceneObject thing, Clip quiet, Clip burst, string sound, string? effect = null) =>
        thing.With<ClipPlayer>(player => player.clips = [quiet, burst]).With<Erupt>(erupt =>
    {
        (erupt.eruptAnimation, erupt.eruptAnimationClip, erupt.soundOnErupt) = (thing.Get<ClipPlayer>(), burst, AssetStore.Load<Sound>(sound));
        if (effect is not null) erupt.eruptEffect = AssetStore.Load<SceneObject>(effect);
    });

    /// <summary>Steps of sinter that have grown around the geyser. The slope hides as many of them as it likes.</summary>
    static void Terrace(FacetMesh m)
    {
        for (var i = 0; i < 5; i++)
        {
            var radius = 2.7f + i * 0.75f;
            m.Limb(new(i * 0.3f, -0.6f - i * 0.7f, 0), new(i * 0.3f, 0.7f - i * 0.7f, 0), radius * 1.04f, radius, i % 2 == 0 ? s_rim : s_rimShade, 13, 0.75f);
        }
        for (var i = 0; i < 13; i++)
        {
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / 13);
            m.Boulder(new(cos * 2.35f, 0.8f, sin * 1.75f), new(0.6f, 0.36f, 0.5f), i % 2 == 0 ? s_rim : s_white, i, 4, 6, 0.15f);
        }
    }

    /// <summary>Jets of white and pale blue that fan out from the pool and fall back on all sides.</summary>
    static void Column(FacetMesh m)
    {
        const int jets = 20;
        for (var i = 0; i < jets; i++)
        {
            var (sin, cos) = MathF.SinCos(i * 2.4f);
            Vector3 away = MathF.Sqrt(i + 0.5f) * new Vector3(cos, 0, sin), up = new(0, (Top + 2) * (1 - 0.35f * i / jets), 0);
            m.Curve(0.15f * away, 0.6f * away + 0.8f * up, 1.1f * away + 1.3f * up, 1.5f * away + 0.6f * up, 0.6f, 0.08f, i % 3 == 0 ? s_blue : s_white);
        }
    }

    static void Water(ParticleSystem p, float rate, float minSpeed, float maxSpeed, Vector3 box, float size)
    {
        p.shape = ParticleShape.Lump;
        p.rate = rate; p.maxParticles = (int)(rate * 1.2f); p.lifetime = (0.6f, 1.25f); p.size = (size * 0.35f, size); p.scale = (0.8f, 1, 0.2f);
        p.spread = 24; p.speed = (minSpeed, maxSpeed); p.gravity = 34; p.box = box;
        (p.startColour, p.endColour) = (Colour.White, Colour.Lerp(s_blue, s_white, 0.5f));
    }

    [Asset("Effects/steam")]
    static SceneObject Steam() => SnowEffects.Burst("steam", s_white, s_blue, 1.6f, 30).Sounds("sizzle", isPlaced: true);

    [Asset("Stunts/geyser")]
    static Stunt_TriggerEffect.TriggerDescriptor Thrown() => new() { category = "geyser", description = "STUNT_GEYSER", score = 40 };

    [Asset("Texts/geyser")]
    static TextTable Words() => new("""
        STUNT_GEYSER | Steam lift! | Dampflift! | Ascenseur à vapeur ! | Ascensore a vapore! | ¡Ascensor de vapor! | 蒸汽电梯！
        """);

    /// <summary>A gulp from below, then everything at once, and a long patter.</summary>
    [Asset("Sounds/geyser")]
    static Sound GeyserSound() => Track.Cook("geyser", 4.2f, -18, t =>
    {
        t.Tone(0, 0.34f, 62, 190, 0.6f, Wave.Sine, 0.1f, 0.5f).Tone(Bulge, 0.4f, 130, 46, 0.6f, fall: 5);
        t.Noise(Bulge, 3.2f, 900, 1700, 0.7f, 0.15f, 0.04f, 0.7f, 0.3f).Noise(Bulge, 3.3f, 4200, 5200, 0.35f, 0.1f, 0.06f, 0.8f, 0.4f)
            .Noise(Fall, 0.8f, 2600, 1200, 0.4f, 0.2f, 0.1f, 4);
    });

    // ---- the vent ----

    [Asset("Course/vent")]
    static SceneObject Vent()
    {
        // The vent is behind the track, as nobody should ride through fire that does nothing to him.
        var vent = Make.Template("vent").SweptAway("Effects/rubble").Child("upright", new(0, 0, 5.5f), upright => upright.With<Upright>()
            .Child("rock", Vector3.Zero, rock => rock.Mesh(Rocks)
                .Child("glow", Vector3.Zero, glow => glow.Mesh(Crack, LavaFlowTemplate.Molten))
                .Particles("embers", new(0.2f, 3.4f, 0), p => Fire(p, 4, 2, 6, 0.4f))
                .Particles("fountain", new(0.2f, 3.2f, 0), p => Fire(p, 110, 14, 34, 1.2f))));
        var quiet = Fountain(new Clip("quiet", 1.8f, loops: true), (0, 0)).Ease(EaseKind.SineInOut)
            .Scale("glow", (0, new(0.55f, 0.92f, 1)), (0.9f, new(0.8f, 0.95f, 1)), (1.8f, new(0.55f, 0.92f, 1)));
        var bang = Fountain(new Clip("bang", 2.6f), (0, 0), (0.25f, 0), (0.27f, 1), (1.7f, 1), (1.75f, 0)).Ease(EaseKind.SineOut)
            .Scale("glow", (0, new(0.55f, 0.92f, 1)), (0.25f, new(1.2f, 1, 1)), (0.32f, new(2, 1.08f, 1)), (1.6f, new(1.5f, 1, 1)),
                (2.6f, new(0.55f, 0.92f, 1)))
            .Scale("rock", (0, Vector3.One), (0.25f, new(0.96f, 1.1f, 0.96f)), (0.31f, new(1.12f, 0.84f, 1.12f)), (0.5f, new(0.97f, 1.05f, 0.97f)),
                (0.7f, Vector3.One));
        return vent.GoesOff(quiet, bang, "Sounds/vent");
    }

    static Clip Fountain(Clip clip, params (float, float)[] keys) => clip.Ease(EaseKind.Linear)
        .Field<ParticleSystem>("fountain", (p, on) => p.Emission = on > 0.5f, keys);

    static readonly Colour s_stone = Colour.Hex("#8A6474"), s_darkStone = Colour.Hex("#584040");

    /// <summary>Two halves of a boulder that something has pushed apart.</summary>
    static void Rocks(FacetMesh m)
    {
        foreach (var side in (ReadOnlySpan<float>)[-1, 1])
        {
            m.Boulder(new(side * 1.9f, 0.8f, 0), new(1.9f, 3 - side * 0.4f, 1.7f), s_stone, side < 0 ? 3 : 8, 6, 8, 0.16f);
            m.Boulder(new(side * 3.9f, -0.3f, -0.4f), new(1.5f, 1.9f, 1.5f), s_darkStone, side < 0 ? 5 : 2, 5, 7, 0.2f);
            m.Boulder(new(side * 1.2f, -0.6f, -1.7f), new(1.2f, 1, 0.9f), s_darkStone, side < 0 ? 1 : 6, 5, 7, 0.2f);
        }
        m.Boulder(new(0, -0.4f, 1), new(2, 3, 0.8f), s_darkStone, 4, 5, 7, 0.1f);
    }

    /// <summary>The glowing crack, which is jagged, and brightest at the bottom.</summary>
    static void Crack(FacetMesh m)
    {
        ReadOnlySpan<(float X, float Half)> steps = [(0, 0.6f), (-0.12f, 0.55f), (0.16f, 0.5f), (-0.08f, 0.44f), (0.16f, 0.36f), (0, 0.2f)];
        for (var i = 0; i + 1 < steps.Length; i++)
        {
            var (low, high) = (steps[i], steps[i + 1]);
            float y = -1.2f + i * 0.9f;
            m.Quad(new(low.X - low.Half, y, -0.9f), new(low.X + low.Half, y, -0.9f), new(high.X + high.Half, y + 0.9f, -0.6f),
                new(high.X - high.Half, y + 0.9f, -0.6f),
                i < 2 ? LavaFlowTemplate.Bright : i < 4 ? LavaFlowTemplate.Yellow : LavaFlowTemplate.Orange, -Vector3.UnitZ);
        }
    }

    static void Fire(ParticleSystem p, float rate, float minSpeed, float maxSpeed, float size)
    {
        p.shape = ParticleShape.Lump;
        p.rate = rate; p.maxParticles = (int)(rate * 1.4f) + 4; p.lifetime = (0.6f, 1.5f); p.size = (size * 0.3f, size); p.scale = (1, 1, 0);
        p.spread = 13; p.speed = (minSpeed, maxSpeed); p.gravity = maxSpeed; p.stretch = 0.02f; p.box = new(0.8f, 0, 0.4f);
        (p.startColour, p.endColour) = (LavaFlowTemplate.Bright, LavaFlowTemplate.Orange); p.SharedMaterial = LavaFlowTemplate.Molten;
    }

    [Asset("Sounds/vent")]
    static Sound VentSound() => Track.Cook("vent", 2.4f, -17, t =>
        t.Noise(0, 0.28f, 300, 1400, 0.3f, 0.4f, 0.2f, 0.5f).Tone(0.25f, 0.6f, 120, 38, 0.9f, fall: 5).Noise(0.25f, 0.3f, 1600, 500, 0.9f, 0.2f, 0.001f, 6)
            .Noise(0.3f, 1.9f, 1100, 600, 0.4f, 0.3f, 0.03f, 2, 0.5f).Noise(0.3f, 1.6f, 4600, 3600, 0.15f, 0.4f, 0.05f, 2.4f, 0.7f));
}
