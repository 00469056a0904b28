using System.Numerics;

namespace Vornhale.Content;

/// <summary>How things on the slope end when the hunter comes over them.</summary>
static class TakenByHunters
{
    /// <summary>What stands on falling ground is never above the snow that comes down on it; its middle is.</summary>
    const float Middle = 2;

    public static SceneObject SweptAway(this SceneObject thing, string effect) => thing.With<AvalancheDestroyable>(swept =>
        (swept.offset, swept.destroyEffect) = (new Vector3(0, Middle, 0), AssetStore.Load<SceneObject>(effect)));

    /// <summary>For what has a hazard: it bursts just before the snow is over it, with the hazard's own effect.</summary>
    public static SceneObject BurstsUnderSnow(this SceneObject hazard) =>
        hazard.With<ThreatDestroyable>().With<ThreatHittable>(hit => hit.offset = new Vector3(-2.5f, Middle, 0));

    /// <summary>A hunter takes it along whole: it rattles before a storm, circles in it, burns above the lava. In the end the effect is left of it.</summary>
    /// <param name="middle">About which it turns then.</param>
    /// <param name="draw">Draws it around that point, in its true size.</param>
    public static SceneObject CarriedOff(this SceneObject thing, string effect, Vector3 middle, Action<SceneObject> draw)
    {
        var body = thing.Node("body", middle * new Vector3(DrawnSize.Thing, DrawnSize.Thing, 1));
        body.LocalScale = new Vector3(DrawnSize.Thing);
        draw(body);
        return thing.TakenWhole(body, effect);
    }

    /// <summary>The same for what stands there already: all that it is made of so far goes along.</summary>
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
