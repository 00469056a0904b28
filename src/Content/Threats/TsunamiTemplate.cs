using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The great wave, a hunter that can be flown over: a curling green wall that comes straight on, whatever the ground does. Gulls flee ahead of it.
/// </summary>
static class TsunamiTemplate
{
    const string Kind = "tsunami";

    /// <summary>Depth of the wave. It is just behind the cut face, as the wave rises out of the sea behind the ice.</summary>
    internal const float Depth = -4.8f;

    static readonly Colour s_foam = WaveShape.Foam, s_mint = WaveShape.Layers[0], s_green = WaveShape.Layers[1], s_deep = WaveShape.Layers[3],
        s_ink = WaveShape.Layers[4];

    /// <summary>Water that light falls through.</summary>
    static readonly Material s_water = new("Great wave") { Emission = 0.62f, IsTwoSided = true }, s_gull = new("Gull") { Emission = 0.6f, IsTwoSided = true },
        s_froth = new("Froth") { Emission = 0.85f };

    [Asset("Threats/tsunami")]
    static SceneObject Tsunami()
    {
        var wave = Hunter.Make<Game.Tsunami>(Kind, caught: "skier_in_wave");

        // On level ice a rider does 35 units a second, and less with each fall. At first, anyone who stays on his feet keeps his lead, and anyone who does not
        // is soon caught.
        (wave.closeSpeed, wave.farSpeed, wave.farDistance) = (29.5f, 41, 110);
        wave.distanceModifiers = [Stage(2000, 1, 3), Stage(5000, 3.5f, 4), Stage(14000, 16, 16)];
        (wave.initialHeight, wave.minHeightAboveTerrain, wave.maxHeightAboveOcean) = (14, 28, 45);

        var body = wave.Object.Node("body", Vector3.Zero).Mesh(WaveShape.Draw, s_water).Add<RisesFromSea>();
        AddGulls(wave.Object);
        wave.Object.Particles("spray", Vector3.Zero, Spray).Particles("foot", new(1, 1, Depth - 2), Foot).Particles("rain", new(46, 22, -7), Rain);
        body.spray = wave.Object.FindBelow("spray");
        return wave.Darkens(fall: 0).Trembles(0.5f, radius: 90).Sounds(Kind).Object;

        static Game.Tsunami.DistanceModifier Stage(float length, float closeSpeed, float farSpeed) =>
            new() { distance = length, closeSpeedIncrease = closeSpeed, farSpeedIncrease = farSpeed, heightIncrease = 2 };
    }

    [Asset("Stunts/escape_tsunami")]
    static Stunt_NarrowEscape.ThreatDescriptor Escaped() => Hunter.Escape(Kind);

    [Asset("Texts/tsunami")]
    static TextTable Words() => new("""
        GAME_DEAD_TSUNAMI | Washed away! | Weggespült! | Emporté par la vague ! | Spazzato via! | ¡Te llevó la ola! | 被巨浪卷走了！
        STUNT_NARROWESCAPE_TSUNAMI | Wet behind the ears! | Salz im Nacken! | Du sel dans le cou ! | Sale sul collo! | ¡Sal en la nuca! | 脖子上全是盐！
        """);

    /// <summary>The wave's sign: a curl that reaches for a floe, on which a penguin is looking the other way.</summary>
    [Asset("Signs/tsunami")]
    static SpriteDrawing Sign()
    {
        var hollow = Shape.Circle(8, 0, 25);
        var curl = Shape.Circle(-4, 4, 42).And(Shape.Box(-40, -10, 60, 110, 4)).Without(hollow).Without(Shape.Box(34, -20, 50, 60, 2));
        var lip = Shape.Circle(30, 25, 8).And(Shape.Circle(36, 15, 5.5f)).And(Shape.Circle(20, 33, 8)).And(Shape.Circle(37, 6, 3));
        return Hunter.Sign(Colour.Hex("#0B1030"), Colour.Hex("#2E93A0"))
            .Inside(curl, s_mint, s_green)
            .Inside(Shape.Circle(-6, 2, 35).And(Shape.Box(-42, -14, 56, 104, 4)).Without(hollow.Grow(6)).Without(Shape.Box(36, -14, 50, 70, 2)),
                Colour.Hex("#1A8580"), s_deep)
            .Inside(lip, s_foam, s_mint)
            .Inside(Shape.Box(10, -48, 120, 30, 4), s_deep, s_ink)
            .Inside(Shape.Box(20, -32, 42, 9, 4), s_foam, Colour.Hex("#A9DCE8"))
            .Inside(Shape.Box(20, -20, 11, 18, 5), Palette.Dark, Palette.Dark)
            .Inside(Shape.Box(22.5f, -22, 6, 11, 3), s_foam, s_foam)
            .Inside(Shape.Polygon(0.5f, new(24, -13), new(31, -15), new(24, -17)), Palette.Sun, Palette.Sun);
    }

    /// <summary>A roar that seems to come from below, with gravel in it, and hiss on top.</summary>
    [Asset("Sounds/tsunami")]
    static Sound Sound() => Track.Cook(Kind, 8, -20.7f, t =>
    {
        t.Noise(0, 9.5f, 62, 62, 1, 0.55f, 0, 0, 0.35f).Noise(0, 9.5f, 150, 150, 0.5f, 0.4f, 0, 0, 0.8f).Noise(0, 9.5f, 2600, 2600, 0.12f, 0.15f, 0, 0, 0.5f);
        t.Tone(0, 9.5f, 41, 41, 0.45f, Wave.Sine, 0, 0).Tone(0, 9.5f, 41.6f, 41.6f, 0.4f, Wave.Sine, 0, 0);

        // Ice breaks somewhere inside.
        for (var i = 0; i < 14; i++)
        {
            var at = 8.6f * FacetMesh.Hash(i, 21);
            t.Noise(at, 0.3f, 700 + 500 * FacetMesh.Hash(i, 22), 180, 0.22f, 0.5f, 0.004f, 7);
        }
    }, seam: 1.5f);

    // ---- what flies ahead of it ----

    /// <summary>Adds gulls, which pass over the rider before he sees the wave.</summary>
    static void AddGulls(SceneObject wave)
    {
        var flap = new Clip("flap", 0.62f, loops: true).Ease(EaseKind.SineInOut)
            .Turn("left", (0, new Vector3(-46, 0, 0)), (0.31f, new(28, 0, 0)), (0.62f, new(-46, 0, 0)))
                .Turn("right", (0, new Vector3(46, 0, 0)), (0.31f, new(-28, 0, 0)), (0.62f, new(46, 0, 0)))
            .Move("", (0, Vector3.Zero), (0.31f, new(0, -0.5f, 0)), (0.62f, Vector3.Zero));
        for (var i = 0; i < 6; i++)
        {
            var gull = wave.Node("gull", new(30 + 8 * i + 5 * FacetMesh.Hash(i, 5), 19 + 5 * FacetMesh.Hash(i, 3), -2 + 9 * FacetMesh.Hash(i, 8)))
                .Node("bird", Vector3.Zero).Scaled(1.7f);
            gull.Mesh(m =>
            {
                m.Limb(new(-0.7f, 0, 0), new(0.5f, 0.06f, 0), 0.08f, 0.22f, Colour.White, 6);
                m.Limb(new(0.5f, 0.08f, 0), new(0.9f, 0, 0), 0.11f, 0.01f, Palette.Amber, 5);
            }, s_gull);
            foreach (var (name, side) in (ReadOnlySpan<(string, int)>)[("left", -1), ("right", 1)])
                gull.Node(name, new(0, 0.08f, side * 0.12f)).Mesh(m =>
                {
                    m.Quad(new(0.28f, 0, 0), new(-0.26f, 0, 0), new(-0.1f, 0, side * 0.9f), new(0.34f, 0, side * 0.8f), Colour.White, Vector3.UnitY);
                    m.Triangle(new(0.34f, 0, side * 0.8f), new(-0.1f, 0, side * 0.9f), new(-0.4f, 0, side * 1.8f), Colour.Hex("#B8D4E4"), Vector3.UnitY);
                }, s_gull);
            gull.Plays(flap);
        }
    }

    static void Spray(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.rate = 70; p.maxParticles = 100; p.lifetime = (0.6f, 1.3f);
        p.size = (0.15f, 0.8f); p.scale = (0.6f, 1, 0); p.spin = 160;
        p.direction = new Vector3(1, 0.3f, 0); p.spread = 40; p.speed = (3, 13); p.gravity = 22; p.inheritVelocity = 0.95f;
        (p.startColour, p.endColour) = (s_foam, s_mint); p.box = new Vector3(4, 3, 10);
    }

    static void Foot(ParticleSystem p)
    {
        Spray(p);
        p.rate = 60; p.size = (0.5f, 1.9f); p.direction = new Vector3(0.8f, 1, 0); p.gravity = 30; p.box = new Vector3(7, 1.5f, 6);
    }

    /// <summary>Rain that is there before the wave is.</summary>
    static void Rain(ParticleSystem p)
    {
        p.rate = 70; p.maxParticles = 70; p.lifetime = (0.5f, 0.9f);
        p.size = (0.09f, 0.2f); p.scale = (0, 1, 0); p.stretch = 0.03f;
        p.direction = new Vector3(0.5f, -1, 0); p.spread = 8; p.speed = (26, 40); p.inheritVelocity = 1;
        (p.startColour, p.endColour) = (s_foam, s_mint); p.box = new Vector3(80, 10, 6);
    }

    // ---- the rider it has caught ----

    /// <summary>All that can be seen of the rider in the wave: a ski and a waving hand, riding in the crest.</summary>
    [Asset("Players/skier_in_wave")]
    static SceneObject InWave()
    {
        var player = Hunter.Holds("skier_in_wave", does: "adrift");

        // The figure is inside the wave: only what is above its crest can be seen.
        player.model!.Object.LocalPosition += new Vector3(0, -3.9f, -3.9f);
        player.Object.Node("foam", new(0, -1.5f, -5.6f)).Mesh(m =>
        {
            for (var i = 0; i < 22; i++)
            {
                var x = 8 * FacetMesh.Hash(i, 1) - 4;
                m.Boulder(new(x, -0.06f * x * x - 0.9f * FacetMesh.Hash(i, 2), 0.8f * FacetMesh.Hash(i, 3)),
                    new Vector3(1, 0.8f, 0.6f) * (0.5f + 0.8f * FacetMesh.Hash(i, 4)), Colour.Lerp(s_foam, s_mint, 0.5f * FacetMesh.Hash(i, 5)), i, 5, 8, 0.1f);
            }
        }, s_froth);
        player.Object.Particles("froth", new(0, -1.4f, -6), p =>
        {
            Spray(p);
            p.rate = 40; p.maxParticles = 50; p.direction = Vector3.UnitY; p.box = new Vector3(6, 0.4f, 0.6f);
        });
        return player.Object.Sounds("splash").With<RidesCrest>(crest =>
            crest.parts = [player.model!.Object, player.Object.FindBelow("foam")!, player.Object.FindBelow("froth")!]);
    }

    [Asset("Moves/adrift")]
    static RiderMove Adrift() => new(new Clip("adrift", 0.9f, loops: true).Body(-0.2f, 0, -24, 10).Arm("l", 40, 30, 30, 20).Ease(EaseKind.SineInOut)
        .Turn("arm_r", (0, new Vector3(-20, 0, 150)), (0.45f, new(20, 0, 196)), (0.9f, new(-20, 0, 150))).Turn("elbow_r", (0, 14), (0.45f, 34), (0.9f, 14))
        .Move("ski_l", 1.5f, 2.7f).Turn("ski_l", (0, 62), (0.45f, 74), (0.9f, 62)), "adrift");
}

/// <summary>Keeps the wave's body at sea level, whatever the ground below it does, and scales it to the wave's height.</summary>
sealed class RisesFromSea : Component
{
    /// <summary>Spray that flies off the wave's lip.</summary>
    public SceneObject? spray;

    protected override void OnAfterFrame()
    {
        if (Tsunami.Instance is not { } wave) return;

        // The wave breathes while it rolls.
        var height = (wave.CurrentHeight + wave.CurrentHeightOffset) * (1 + 0.02f * MathF.Sin(2.3f * Time.Now));
        Object.Position = new Vector3(wave.Object.Position.X, 0, TsunamiTemplate.Depth);
        Object.LocalScale = new Vector3(height * (1 + 0.03f * MathF.Sin(1.7f * Time.Now)), height, height);
        if (spray is not null) spray.Position = Object.Position + new Vector3(0.32f * height, 0.8f * height, 2);
    }
}

/// <summary>Lets a caught rider ride on in the wave's crest, where he can be seen waving.</summary>
sealed class RidesCrest : Component
{
    /// <summary>
    /// How far behind the wave's front the caught rider is carried, how much further back he is drawn to keep him clear of the dialog that offers a second
    /// chance, and how high he is above the crest.
    /// </summary>
    const float Behind = 14.5f, Drift = 13, Rise = 0.7f;

    /// <summary>The visible parts of the caught rider, and the foam around him.</summary>
    public SceneObject[] parts = [];

    float m_share;

    protected override void OnEnabled()
    {
        m_share = 0;
        if (Object.Get<Body>() is { } body) body.Simulated = false;
    }

    protected override void OnFrame()
    {
        if (Tsunami.Instance is not { } wave) return;
        m_share = MathF.Min(1, m_share + Time.Delta * 1.6f);
        var crest = new Vector3(wave.Object.Position.X - Behind, wave.CurrentHeight + wave.CurrentHeightOffset + Rise + 0.5f * MathF.Sin(3.1f * Time.Now), 0);
        Object.SetPose(Vector3.Lerp(Object.Position, crest, m_share * m_share), Quaternion.Identity);
        foreach (var part in parts) part.LocalPosition = part.LocalPosition with { X = -Drift * m_share * m_share };
    }
}
