using System.Numerics;

namespace Vornhale.Content;

/// <summary>Shakes of the ground, one each, for when something heavy happens near the rider.</summary>
static class Jolts
{
    /// <summary>A shake ends by switching its own object off, so it hangs below the effect, which brings it back whenever it is needed again.</summary>
    /// <param name="reach">Units from the middle of the view at which nobody feels it any more.</param>
    /// <param name="after">Seconds from the beginning of the effect.</param>
    public static SceneObject Shakes(this SceneObject effect, float strength, float reach, float after = 0)
    {
        var jolt = effect.Node("jolt", Vector3.Zero).With<FXCameraShake>(shake => (shake.magnitude, shake.duration, shake.radius) = (strength, 0.45f, reach));
        return effect.With<DelayedEnable>(later => (later.objects, later.delay) = ([jolt], after));
    }

    /// <summary>For an <see cref="Erupt"/>, which begins a moment before it is felt.</summary>
    public static SceneObject Alone(string name, float strength, float reach, float after) =>
        Make.Template(name).With<TimedDestroy>(end => end.duration = after + 1).Shakes(strength, reach, after);
}
