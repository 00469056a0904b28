using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The body of the rider when he is stuck head first in soft ground: two legs pedal in the air. Every tap wriggles him, and he pops out like a cork.
/// </summary>
static class Stuck
{
    /// <summary>A flag that is set for as long as he has this body, whatever he does in it.</summary>
    const string Flag = "head_first";

    /// <summary>The kinds of ground that he gets stuck in. Ice and stone hurt as usual.</summary>
    static readonly (string Ground, SurfaceMaterial Material)[] s_grounds =
        [("snow", Surfaces.Snow), ("sand", Surfaces.Sand), ("mud", Surfaces.Mud), ("dust", Surfaces.Dust)];

    [Asset("Players/skier_stuck")]
    static SceneObject Body()
    {
        var player = SkierTemplates.Make<Player_Piledrive, Actor>("skier_stuck", "Figures/skier", SkierTemplates.Radius, Flag);
        player.model!.initialEvents = [new() { name = Stance.BesideBall }];
        var up = player.getUpSettings;
        (up.recoverDelay, up.delayDecayPerTap, up.delayBetweenTaps) = (0.6f, 0.3f, 0.1f);
        up.recoverKickForwardSpeed = 40;
        (up.animationDuration, up.tapAnimBoolDuration) = (0.4f, 0.16f);
        player.materialEffects = [.. s_grounds.Select(row => new Player_Piledrive.MaterialEffects
        {
            material = row.Material,
            tapEffect = Thrown("wriggle_" + row.Ground, row.Ground, 0.6f, "wriggle"),
            getUpEffect = Thrown("pop_" + row.Ground, row.Ground, 1.3f, "pop"),
        })];
        return player.Object;
    }

    /// <summary>Lets a body get stuck when it lands on its head.</summary>
    public static void LetStick(Player_Skier player)
    {
        player.playerPrefabs.piledrive = AssetStore.Load<Player_Piledrive>("Players/skier_stuck");
        player.piledriveSettings.angle = 140;
        player.piledriveSettings.allowedMaterials = [.. s_grounds.Select(row =>
            new Player_Skier.PiledriveMaterial { material = row.Material, effectPrefab = Thrown("stuck_" + row.Ground, row.Ground, 1, "stuck") })];
    }

    /// <summary>A burst of the ground itself, of the given size.</summary>
    static SceneObject Thrown(string name, string ground, float size, string sound)
    {
        var colours = AssetStore.Load<SurfaceEffect>("Surfaces/" + ground)!.impactEffect!.Get<ParticleSystem>()!;
        return SnowEffects.Burst(name, colours.startColour, colours.endColour, size, (int)(26 * size), ground == "snow" ? SnowEffects.Loose : null)
            .Sounds(sound);
    }

    // ---- how it looks ----

    [Asset("Moves/stuck")]
    static RiderMove Pedalling() => new(Pedal("stuck", 0.7f, 1, sway: 5), "piledrive & !piledrive_tap", "!" + Flag) { Blend = 0 };

    [Asset("Moves/wriggle")]
    static RiderMove Wriggling() => new(Pedal("wriggle", 0.16f, 1.5f, sway: 22, pull: 0.6f), "piledrive & piledrive_tap", "!" + Flag) { Blend = 0.03f };

    /// <summary>The move that frees him: down once more, and out.</summary>
    [Asset("Moves/pop")]
    static RiderMove Popping() => new(new Clip("pop", 0.4f).Ease(EaseKind.SineOut)
        .Move("all", (0, s_depth), (0.1f, s_depth - new Vector3(0, 0.4f, 0)), (0.28f, new(0, 1.3f, 0)), (0.4f, new(0, 0.6f, 0)))
        .Turn("all", (0, 180), (0.1f, 180), (0.4f, 360)).Turn("arm_l", (0, new(20, 0, 180)), (0.4f, new(30, 0, 120)))
            .Turn("arm_r", (0, new(-20, 0, 180)), (0.4f, new(-30, 0, 120))), Flag + " & !piledrive", "!" + Flag)
    { Blend = 0.04f };

    static readonly Vector3 s_depth = new(0.1f, -0.85f, 0);

    /// <param name="pull">How far he comes out before he sinks back.</param>
    static Clip Pedal(string name, float length, float reach, float sway, float pull = 0) => new Clip(name, length, loops: true)
        .Move("all", (0, s_depth), (length * 0.4f, s_depth + new Vector3(0, pull, 0)), (length, s_depth))
            .Turn("all", (0, 180 - sway), (length / 2, 180 + sway), (length, 180 - sway))
        .Turn("torso", 10).Turn("arm_l", 20, 0, 180).Turn("arm_r", -20, 0, 170)
        .Move("ski_l", (0, new Vector3(0.6f, 0.1f, 0) * reach), (length / 2, new Vector3(-0.4f, 0.55f, 0) * reach),
            (length, new Vector3(0.6f, 0.1f, 0) * reach)).Turn("ski_l", (0, -34 * reach), (length / 2, 26 * reach), (length, -34 * reach))
        .Move("ski_r", (0, new Vector3(-0.4f, 0.55f, 0) * reach), (length / 2, new Vector3(0.6f, 0.1f, 0) * reach),
            (length, new Vector3(-0.4f, 0.55f, 0) * reach)).Turn("ski_r", (0, 26 * reach), (length / 2, -34 * reach), (length, 26 * reach));

    // ---- how it sounds ----

    /// <summary>A cushion that somebody has thrown himself onto.</summary>
    [Asset("Sounds/stuck")]
    static Sound Thump() => Track.Cook("stuck", 0.6f, -16.5f, t => t.Tone(0, 0.3f, 150, 52, 0.6f, fall: 5).Noise(0, 0.5f, 620, 240, 0.7f, 0.2f, 0.004f, 5)
        .Noise(0.05f, 0.4f, 1800, 900, 0.2f, 0.1f, 0.02f, 5));

    [Asset("Sounds/wriggle")]
    static Sound Wriggle() => Track.CookThree("wriggle", 0.24f, -20, t => t.Noise(0, 0.1f, 900, 1700, 0.5f, 0.3f, 0.01f, 4)
        .Noise(0.09f, 0.12f, 1500, 800, 0.5f, 0.3f, 0.01f, 4));

    /// <summary>A cork, and all that was in the bottle.</summary>
    [Asset("Sounds/pop")]
    static Sound Pop() => Track.Cook("pop", 0.5f, -16.5f, t =>
        t.Tone(0, 0.07f, 180, 420, 0.2f, Wave.Triangle, 0.02f, 0).Tone(0.08f, 0.12f, 420, 1150, 0.7f, Wave.Sine, 0.002f, 5)
            .Noise(0.08f, 0.06f, 1500, 900, 0.5f, 0.3f, 0.001f, 6).Noise(0.1f, 0.35f, 900, 2600, 0.25f, 0.1f, 0.02f, 5));
}
