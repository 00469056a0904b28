using System.Numerics;

namespace Vornhale.Content;

/// <summary>How things on the slope end when the hunter comes over them.</summary>
static class TakenByHunters
{
    /// <summary>
    /// Height of a thing's middle. On sloping ground, its foot never counts as covered by the snow that comes down on it, but its middle does.
    /// </summary>
    const float Middle = 2;

    public static SceneObject SweptAway(this SceneObject thing, string effect) => thing.With<AvalancheDestroyable>(swept =>
        (swept.offset, swept.destroyEffect) = (new Vector3(0, Middle, 0), AssetStore.Load<SceneObject>(effect)));

    /// <summary>Makes a hazard burst, with its own effect, just before the hunter reaches it.</summary>
    public static SceneObject BurstsUnderSnow(this SceneObject hazard) =>
        hazard.With<ThreatDestroyable>().With<ThreatHittable>(hit => hit.offset = new Vector3(-2.5f, Middle, 0));

    /// <summary>
    /// Lets hunters carry the thing off in one piece: it rattles ahead of a storm, circles in it, or burns above the lava. In the end, the thing vanishes, and
    /// only the effect is left.
    /// </summary>
    /// <param name="middle">The point about which the thing turns while it is carried off.</param>
    /// <param name="draw">Draws the thing around that point, in its true size.</param>
    public static SceneObject CarriedOff(this SceneObject thing, string effect, Vector3 middle, Action<SceneObject> draw)
    {
        var body = thing.Node("body", middle * new Vector3(DrawnSize.Thing, DrawnSize.Thing, 1));
        body.LocalScale = new Vector3(DrawnSize.Thing);
        draw(body);
        return thing.TakenWhole(body, effect);
    }

    /// <summary>The same for a thing that has been built already: all its parts so far are carried off.</summary>
    public static SceneObject CarriedOff(this SceneObject thing, string effect, Vector3 middle)
    {
        SceneObject[] parts = [.. thing.Children];
        var body = thing.Node("body", middle);
        foreach (var part in parts) part.SetParent(body, keepWorldPose: true);
        return thing.TakenWhole(body, effect);
    }

    static SceneObject TakenWhole(this SceneObject thing, SceneObject body, string effect) => thing.With<ThreatDestroyable>(taken =>
        (taken.target, taken.allowTornadoShake, taken.allowLavaBurn, taken.despawnEffect) = (body, true, true, AssetStore.Load<SceneObject>(effect)));
}
