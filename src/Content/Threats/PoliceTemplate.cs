namespace Vornhale.Content;

/// <summary>The night patrol, a hunter: a boxy car on caterpillar tracks that has all the time in the world, and a policeman on it who has not.</summary>
static partial class PoliceTemplate
{
    const string Kind = "police";

    [Asset("Threats/police")]
    static SceneObject Patrol()
    {
        var police = Hunter.Make<Police>(Kind, caught: "skier_arrested");
        police.policemanPrefab = Officer();

        // The car is heavy, or it would sail down the slope instead of driving.
        police.vehicles = [new() { prefab = Car(), gravity = 240, standPosition = new(-0.3f, 4.35f, 0) }];
        (police.closeSpeed, police.farSpeed, police.farDistance) = (25, 52, 80);
        police.distanceModifiers = [Hunter.Stage(1000, 2, 2), Hunter.Stage(2600, 9, 10), Hunter.Stage(14000, 12, 12)];
        police.seenHeight = 15;
        police.attackPlayerDistance = police.slowDistance;
        return police.Trembles(0.32f, radius: 48).Sounds(Kind).Object;
    }

    [Asset("Stunts/escape_police")]
    static Stunt_NarrowEscape.ThreatDescriptor Escaped() => Hunter.Escape(Kind);

    [Asset("Texts/police")]
    static TextTable Words() => new("""
        GAME_DEAD_POLICE | Ski pass, please! | Die Papiere, bitte! | Vos papiers ! | Documenti, prego! | ¡Documentación! | 请出示证件！
        STUNT_NARROWESCAPE_POLICE | Never saw me! | Nie gesehen! | Ni vu ni connu ! | Mai visto! | ¡Nadie me ha visto! | 谁也没看见我！
        """);

    /// <summary>The patrol's sign: a cap and a moustache, in the light of its lamps.</summary>
    [Asset("Signs/police")]
    static SpriteDrawing Sign() => Hunter.Sign(Colour.Hex("#2E48C8"), Colour.Hex("#E8506A"))
        .Inside(Shape.Box(0, -52, 74, 44, 18), s_coat, s_coat)
        .Inside(Shape.Circle(0, -4, 27), s_skin, Colour.Hex("#E89A86"))
        .Inside(Shape.Box(-9, -15, 22, 9, 4).Turn(14).And(Shape.Box(9, -15, 22, 9, 4).Turn(-14)), s_hair, s_hair)
        .Inside(Shape.Circle(-10, 0, 4), Palette.Dark, Palette.Dark).Inside(Shape.Circle(10, 0, 4), Palette.Dark, Palette.Dark)
        .Inside(Shape.Circle(0, -7, 7), Colour.Hex("#FF9A8A"), Colour.Hex("#F07A72"))
        .Inside(Shape.Box(0, 24, 58, 20, 9), s_coat, s_coat)
        .Inside(Shape.Box(0, 11, 62, 8, 4), Palette.Dark, Palette.Dark)
        .Inside(Shape.Circle(0, 24, 7), s_brass, s_brass);

    // ---- sounds ----

    /// <summary>A siren that wails up and down, and an engine that purrs.</summary>
    [Asset("Sounds/police")]
    static Sound Siren() => Track.Cook(Kind, 4.8f, -20.5f, t =>
    {
        for (var i = 0; i < 3; i++)
        {
            t.Tone(i * 1.6f, 0.9f, 520, 1080, 0.3f, Wave.Triangle, 0.02f, 0).Tone(i * 1.6f, 0.9f, 523, 1086, 0.1f, Wave.Square, 0.02f, 0);
            t.Tone(i * 1.6f + 0.9f, 0.7f, 1080, 520, 0.3f, Wave.Triangle, 0.005f, 0).Tone(i * 1.6f + 0.9f, 0.7f, 1086, 523, 0.1f, Wave.Square, 0.005f, 0);
        }
        t.Tone(0, 4.8f, 43.75f, 43.75f, 0.5f, Wave.Sine, 0, 0);
        for (var i = 0; i < 96; i++) t.Tone(i * 0.05f, 0.05f, 74, 58, 0.34f, Wave.Saw, 0.004f, 3).Noise(i * 0.05f, 0.03f, 300, 200, 0.12f, 0.3f, 0.002f, 5);
    });

    [Asset("Sounds/police_whistle")]
    static Sound Whistle() => Track.Cook("police_whistle", 0.48f, -16.5f, t =>
    {
        // The pea in the whistle.
        for (var i = 0; i < 12; i++) t.Tone(i * 0.037f, 0.04f, i % 2 == 0 ? 2500 : 2180, i % 2 == 0 ? 2180 : 2500, 0.5f, Wave.Triangle, 0.002f, 1);
        t.Noise(0, 0.46f, 3000, 3000, 0.15f, 0.8f, 0.01f, 1);
    });

    // ---- the rider it has caught ----

    /// <summary>He sits in the road with his hands up, and it wasn't him.</summary>
    [Asset("Players/skier_arrested")]
    static SceneObject Arrested()
    {
        var player = Hunter.Holds("skier_arrested", does: "surrender");
        var ground = player.Object.Get<Actor_Skier>()!.groundPhysics;
        (ground.acceleration, ground.drag) = (0, 14);

        // Shows more of the road ahead of him.
        player.cameraSettings.cameraOffset = new(16, 0, 0);
        return player.Object;
    }

    [Asset("Moves/surrender")]
    static RiderMove Surrendering() => new(new Clip("surrender", 1.2f, loops: true).Body(0.1f, -0.72f, -8, 8).Ease(EaseKind.SineInOut)
        .Turn("arm_l", (0, new(38, 0, 150)), (0.6f, new(48, 0, 142)), (1.2f, new(38, 0, 150)))
            .Turn("arm_r", (0, new(-48, 0, 142)), (0.6f, new(-38, 0, 150)), (1.2f, new(-48, 0, 142)))
        .Turn("elbow_l", 0).Turn("elbow_r", 0).Scale("pole_l", (0, new(0.001f))).Scale("pole_r", (0, new(0.001f))).Move("ski_l", 1.1f, 0).Move("ski_r", 1.3f, 0)
            .Turn("ski_l", 0, 14, 0).Turn("ski_r", 0, -14, 0), "surrender");
}
