/*
 * Makes the penguin that slides along by itself and the body a rider gets by mounting it. The free
 * one carries a trigger that loads the rider's template by its asset path, so that path must stay
 * the same in both methods. Both bodies go through SkierTemplates.Slide and then set a top speed
 * of their own.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A penguin that toboggans down on its belly, and the rider who jumps onto it.</summary>
static class PenguinTemplates
{
    /// <summary>Faster than skis, and it takes the first blow.</summary>
    [Asset("Players/penguin")]
    static SceneObject Rider()
    {
        var player = SkierTemplates.Make<Player_Mounted>("penguin", "Figures/penguin_rider");
        player.category = "penguin";
        var actor = player.Object.Get<Actor_Skier>()!;
        SkierTemplates.Slide(actor);
        actor.basePhysics.maxSpeed = 52;
        actor.groundPhysics.drag = 0.3f;
        player.invulnerabilitySettings.flamePowerupPrefab = SkierTemplates.Flames();
        player.mountSettings.allowedCategories = ["yeti", "eagle"];
        player.dismountSettings.speedKick = 5;
        return player.Object;
    }

    [Asset("Creatures/penguin")]
    static SceneObject Creature()
    {
        var penguin = SceneObject.NewTemplate("penguin");
        penguin.Layer = Layers.Actor_NPC;
        var circle = penguin.Add<CircleCollider>();
        circle.radius = 0.75f;
        circle.material = Surfaces.Snow;
        penguin.Add<Body>();
        penguin.Add<AI_Skier>();
        var actor = penguin.Add<Actor_Skier>();
        SkierTemplates.Slide(actor);

        // Slow enough to be caught up with.
        actor.basePhysics.maxSpeed = 24;
        actor.basePhysics.sweepTestLayerMask = LayerMask.None;
        penguin.Add<ThreatDestroyable>();

        // Lowered by the circle's radius, 0.75, so that the figure's origin lies at the bottom of
        // the circle. Change both together.
        var figure = penguin.Node("figure", new Vector3(0, -0.75f, 0)).Add<ModelRenderer>();
        figure.model = new Model("penguin", AssetStore.Load<ModelMesh>("Figures/penguin"));
        actor.model = figure;

        // A node of its own, since the trigger needs another layer than the body. Its radius is
        // more than twice the body's.
        var saddle = new SceneObject("saddle", penguin) { Layer = Layers.Trigger_Player }.Add<InteractionTrigger>();
        saddle.category = "penguin";
        saddle.radius = 1.6f;
        saddle.mountConfig.prefab = AssetStore.Load<Player>("Players/penguin");
        return penguin;
    }
}
