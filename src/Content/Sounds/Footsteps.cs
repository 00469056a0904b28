namespace Vornhale.Content;

/// <summary>Footsteps of hooves, paws and boots. The movements of a figure say when a foot comes down, and the ground decides what that sounds like.</summary>
static class Footsteps
{
    public const string Front = "front", Back = "back";

    /// <summary>Gives footsteps to a figure that has feet. Call it on the object with the animator.</summary>
    public static SceneObject AddFootsteps(this SceneObject figure) => figure.With<AnimatorEventHandler>(steps => steps.footstepEvents =
        [new() { name = Front, footstepType = FootstepType.Front }, new() { name = Back, footstepType = FootstepType.Back }]);

    /// <param name="foot"><see cref="Front"/> or <see cref="Back"/>. Figures that walk upright have back feet only.</param>
    /// <param name="times">Seconds into the clip at which such a foot touches the ground.</param>
    public static Clip Steps(this Clip clip, string foot, params ReadOnlySpan<float> times)
    {
        foreach (var time in times) clip.At(time, nameof(AnimatorEventHandler.HandleEvent), foot);
        return clip;
    }

    public static SurfaceEffect.FootstepSoundConfig[] On(SurfaceMaterial ground)
    {
        var sound = ground == Surfaces.Mud ? "mud" : ground == Surfaces.Ice || ground == Surfaces.Stone || ground == Surfaces.Wood || ground == Surfaces.Metal
            ? "hard" : "soft";
        return [new() { footstepType = FootstepType.Front, sounds = [SoundTemplates.Load("step_" + sound)] },
            new() { footstepType = FootstepType.Back, sounds = [SoundTemplates.Load($"step_{sound}_back")] }];
    }

    static Sound Soft(string name, float pitch) =>
        Track.CookThree(name, 0.16f, -31, t => t.Tone(0, 0.1f, 105 * pitch, 60 * pitch, 0.5f, Wave.Triangle, 0.003f, 5)
        .Noise(0, 0.13f, 1500 * pitch, 700, 0.4f, 0.2f, 0.004f, 5));

    [Asset("Sounds/step_soft")]
    static Sound SoftFront() => Soft("step_soft", 1.2f);

    [Asset("Sounds/step_soft_back")]
    static Sound SoftBack() => Soft("step_soft_back", 0.9f);

    static Sound Hard(string name, float pitch) =>
        Track.CookThree(name, 0.12f, -31, t => t.Tone(0, 0.06f, 620 * pitch, 410 * pitch, 0.4f, Wave.Triangle, 0.001f, 6)
        .Tone(0, 0.08f, 190 * pitch, 120 * pitch, 0.4f, Wave.Triangle, 0.001f, 6).Noise(0, 0.04f, 2400, 1700, 0.3f, 0.4f, 0.001f, 6));

    [Asset("Sounds/step_hard")]
    static Sound HardFront() => Hard("step_hard", 1.15f);

    [Asset("Sounds/step_hard_back")]
    static Sound HardBack() => Hard("step_hard_back", 0.9f);

    static Sound Wet(string name, float pitch) =>
        Track.CookThree(name, 0.2f, -30, t => t.Noise(0, 0.08f, 300, 900 * pitch, 0.5f, 0.6f, 0.004f, 3)
        .Tone(0.05f, 0.1f, 150 * pitch, 420 * pitch, 0.3f, Wave.Sine, 0.006f, 4));

    [Asset("Sounds/step_mud")]
    static Sound MudFront() => Wet("step_mud", 1.2f);

    [Asset("Sounds/step_mud_back")]
    static Sound MudBack() => Wet("step_mud_back", 0.9f);
}
