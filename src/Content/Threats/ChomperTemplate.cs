using System.Numerics;

namespace Vornhale.Content;

/// <summary>The chomper, a hunter: a round, furry maw on two short feet. It is mostly mouth, and what is not mouth is eyes.</summary>
static partial class ChomperTemplate
{
    const string Kind = "chomper", Thump = "chomper_thump";

    /// <summary>Radius of the body that touches the ground, and of the ball that players see, without its fur. It looks much larger than it bites.</summary>
    const float Radius = 3, Ball = 7;

    /// <summary>Seconds from one thump to the next.</summary>
    const float Bound = 0.56f;

    [Asset("Threats/chomper")]
    static SceneObject Chomper()
    {
        var chomper = Hunter.Make<Chomper>(Kind, caught: "skier_chomped");
        var o = chomper.Object;
        o.Layer = Layers.Actor_NPC;
        o.Circle(Radius).With<Body>(body => body.fixedRotation = true);
        o.Get<CircleCollider>()!.material = Surfaces.Snow;
        chomper.radius = Radius;
        chomper.seenHeight = 15;
        chomper.groundLayerMask = LayerMask.Of(Layers.Terrain);

        // At first it is slow when it is near the rider, but if he leaves it far behind, it soon catches up: nobody rides for long with nothing behind him.
        (chomper.closeSpeed, chomper.farSpeed, chomper.farDistance) = (23.3f, 64.7f, 160);
        chomper.distanceModifiers = [Stage(1600, 9.5f, 9.5f), Stage(2400, 5, 8), Stage(14000, 14, 14)];

        AddFigure(chomper);
        chomper.swallowEffect = AssetStore.Load<SceneObject>("Effects/burp");
        chomper.nearPlayerEffect = o.Node("teeth", Vector3.Zero).Sounds("chomper_teeth", loop: true);
        chomper.nearPlayerEffect.SetActive(false);
        o.Particles("clods", new(-1, -Radius + 0.4f, -1), Clods);
        return chomper.Darkens().Trembles(0.65f, radius: 60).Sounds(Kind).Object;
    }

    /// <summary>A stage of the run, in which the chomper gets quicker. It does not grow: it has eaten enough.</summary>
    static Chomper.DistanceModifier Stage(float length, float closeSpeed, float farSpeed) =>
        new() { distance = length, closeSpeedIncrease = closeSpeed, farSpeedIncrease = farSpeed, radiusIncrease = 0 };

    [Asset("Stunts/escape_chomper")]
    static Stunt_NarrowEscape.ThreatDescriptor Escaped() => Hunter.Escape(Kind);

    [Asset("Texts/chomper")]
    static TextTable Words() => new("""
        GAME_DEAD_CHOMPER | Swallowed whole! | Im Ganzen verschluckt! | Avalé tout rond ! | Inghiottito intero! | ¡Tragado entero! | 整个吞下去了！
        STUNT_NARROWESCAPE_CHOMPER | Smelled its breath! | Mundgeruch! | Quelle haleine ! | Che alito! | ¡Vaya aliento! | 好大的口气！
        """);

    /// <summary>The chomper's sign: all teeth, and one eye on whoever looks at it.</summary>
    [Asset("Signs/chomper")]
    static SpriteDrawing Sign()
    {
        var sign = Hunter.Sign(Colour.Hex("#3A2670"), Colour.Hex("#9C82F0")).Inside(Shape.Circle(28, 26, 13), Colour.Hex("#FFF6DA"), Colour.Hex("#F2E2C0"));
        for (var i = 0; i < 13; i++)
        {
            var (sin, cos) = MathF.SinCos(0.35f + i * 0.42f);
            sign.Inside(Shape.Polygon(1, new Vector2(-6, -4) + new Vector2(cos, sin) * 43,
                new Vector2(-6, -4) + new Vector2(-sin, cos) * 12 + new Vector2(cos, sin) * 28,
                new Vector2(-6, -4) - new Vector2(-sin, cos) * 12 + new Vector2(cos, sin) * 28), s_fur, s_shade);
        }
        var maw = Shape.Polygon(4, new(-24, -4), new(36, 8), new(34, -26), new(6, -36));
        sign.Inside(Shape.Circle(-6, -4, 34), s_fur, s_shade).Inside(maw, s_lip, s_lip)
            .Inside(Shape.Polygon(3, new(-17, -6), new(34, 3), new(30, -23), new(6, -31)), s_gum, s_throat);
        for (var i = 0; i < 4; i++)
            sign.Inside(Shape.Polygon(0.5f, new(-8 + i * 11, -4 + i * 2), new(1 + i * 11, -2 + i * 2), new(-2 + i * 11, -14 + i * 2)), s_tooth, s_tooth);
        for (var i = 0; i < 2; i++)
            sign.Inside(Shape.Polygon(0.5f, new(6 + i * 12, -31 + i * 4), new(15 + i * 12, -28 + i * 4), new(10 + i * 12, -19 + i * 4)), s_tooth, s_tooth);
        return sign.Inside(Shape.Circle(-2, 17, 12), s_eyeball, s_eyeball).Inside(Shape.Circle(2, 15, 7.5f), s_iris, s_iris)
            .Inside(Shape.Circle(4, 14, 3.5f), Palette.Dark, Palette.Dark)
            .Inside(Shape.Box(-2, 28, 27, 7, 3).Turn(-18), s_lip, s_lip);
    }

    // ---- sounds ----

    /// <summary>Panting: in, and out.</summary>
    [Asset("Sounds/chomper")]
    static Sound Panting() => Track.Cook(Kind, Bound * 8, -24.2f, t =>
    {
        for (var i = 0; i < 8; i++)
        {
            var at = i * Bound;
            t.Noise(at + 0.2f, 0.15f, 900, 1500, 0.2f, 0.7f, 0.06f, 2).Noise(at + 0.36f, 0.19f, 1000, 520, 0.34f, 0.6f, 0.03f, 3)
                .Tone(at + 0.36f, 0.17f, 150, 105, 0.16f, Wave.Saw, 0.03f, 3, tremble: 0.05f);
        }
    });

    /// <summary>A landing. The figure plays it each time its feet hit the ground.</summary>
    [Asset("Sounds/" + Thump)]
    static Sound Landing() => Track.CookThree(Thump, 0.34f, -18.9f, t =>
        t.Tone(0, 0.34f, 75, 30, 1.1f, Wave.Sine, 0.003f, 3).Noise(0, 0.14f, 420, 160, 0.5f, 0.3f, 0.002f, 6));

    [Asset("Sounds/chomper_teeth")]
    static Sound Teeth() => Track.Cook("chomper_teeth", Snap * 4, -20.5f, t =>
    {
        for (var i = 0; i < 4; i++)
            t.Tone(i * Snap, 0.05f, 1500 - 130 * (i % 2), 900, 0.5f, Wave.Triangle, 0.001f, 7).Noise(i * Snap, 0.04f, 3200, 1800, 0.5f, 0.6f, 0.001f, 7)
                .Tone(i * Snap, 0.09f, 260, 180, 0.3f, Wave.Sine, 0.002f, 5);
    });

    [Asset("Sounds/burp")]
    static Sound Burp() => Track.Cook("burp", 0.75f, -17, t =>
        t.Tone(0, 0.1f, 240, 520, 0.5f, Wave.Sine, 0.01f, 3).Tone(0.2f, 0.42f, 118, 74, 0.6f, Wave.Saw, 0.03f, 2, tremble: 0.16f)
            .Noise(0.2f, 0.45f, 520, 260, 0.4f, 0.6f, 0.03f, 3));

    // ---- what flies about ----

    [Asset("Effects/burp")]
    static SceneObject Puff() => Make.Template("burp").With<PooledParticles>().Particles("puff", new(3.4f, 2.2f, -2.5f), p =>
    {
        p.shape = ParticleShape.Lump;
        p.rate = 0; p.burst = p.maxParticles = 14; p.duration = 0.1f; p.lifetime = (0.5f, 1.1f);
        p.size = (0.5f, 1.5f); p.scale = (0.3f, 1, 0); p.spin = 90;
        p.direction = new(1, 0.9f, 0); p.spread = 28; p.speed = (28, 46); p.drag = 1.4f; p.gravity = -3;
        (p.startColour, p.endColour) = (Colour.Hex("#D8F6A0"), Colour.Hex("#8FBF6A"));
    }).Sounds("burp", isPlaced: true);

    /// <summary>Whatever its claws tear out of the ground.</summary>
    static void Clods(ParticleSystem p)
    {
        p.shape = ParticleShape.Lump;
        p.rate = 34; p.maxParticles = 40; p.lifetime = (0.4f, 0.9f);
        p.size = (0.25f, 0.85f); p.scale = (1, 1, 0); p.spin = 260;
        p.direction = new(-0.3f, 1, 0); p.spread = 42; p.speed = (5, 14); p.gravity = 30; p.inheritVelocity = 0.5f; p.box = new(2.4f, 0.3f, 2);
        (p.startColour, p.endColour) = (Colour.Hex("#A99CEC"), Colour.Hex("#5E4FA0"));
    }

    // ---- the rider it has caught ----

    /// <summary>He went in head first. Only his legs are left to complain.</summary>
    [Asset("Players/skier_chomped")]
    static SceneObject Chomped()
    {
        var player = Hunter.Holds("skier_chomped", does: "kick");

        // Keeps him clear of the dialog that offers a second chance.
        player.cameraSettings.cameraOffset = new(19, 5, 0);
        return player.Object;
    }

    [Asset("Moves/kick")]
    static RiderMove Kicking() => new(new Clip("kick", 0.44f, loops: true).Ease(EaseKind.SineInOut).Arm("l", 170, 10).Arm("r", 170, 10)
        .Scale("scarf", (0, new(0.001f)))
        .Move("ski_l", (0, new(0.55f, 0.1f, -0.1f)), (0.22f, new(-0.35f, 0.35f, -0.1f)), (0.44f, new(0.55f, 0.1f, -0.1f)))
            .Move("ski_r", (0, new(-0.35f, 0.35f, 0.1f)), (0.22f, new(0.55f, 0.1f, 0.1f)), (0.44f, new(-0.35f, 0.35f, 0.1f)))
        .Turn("ski_l", (0, 24), (0.22f, -30), (0.44f, 24)).Turn("ski_r", (0, -30), (0.22f, 24), (0.44f, -30)), "kick");
}
