using System.Numerics;

namespace Vornhale.Content;

/// <summary>Single shakes of the ground, for when something heavy happens near the rider.</summary>
static class Jolts
{
    /// <summary>
    /// Adds a shake of the ground to an effect. A shake ends by switching its own object off, so it is a child of the effect, which switches it on again
    /// whenever it is needed.
    /// </summary>
    /// <param name="reach">Distance from the camera, in units, at which nobody feels the shake any more.</param>
    /// <param name="after">Seconds from the beginning of the effect to the shake.</param>
    public static SceneObject Shakes(this SceneObject effect, float strength, float reach, float after = 0)
    {
        var jolt = effect.Node("jolt", Vector3.Zero).With<FXCameraShake>(shake => (shake.magnitude, shake.duration, shake.radius) = (strength, 0.45f, reach));
        return effect.With<DelayedEnable>(later => (later.objects, later.delay) = ([jolt], after));
    }

    /// <summary>An effect that only shakes the ground, for an <see cref="Erupt"/>: the eruption begins a moment before the shake is felt.</summary>
    public static SceneObject Alone(string name, float strength, float reach, float after) =>
        Make.Template(name).With<TimedDestroy>(end => end.duration = after + 1).Shakes(strength, reach, after);
}
