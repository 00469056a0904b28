using System.Numerics;

namespace Vornhale.Content;

/// <summary>Makes animals, and mounts without a rider, for the slope and the air above it.</summary>
static class Creatures
{
    /// <param name="speed">The animal's top speed. It is usually lower than the rider's, so that he catches up.</param>
    public static SceneObject Make(string name, string figurePath, float radius, float speed, float scale = 1, params string[] flags)
    {
        var creature = Begin(name, radius);

        // Swimmers wait for the rider by default, but not on the slope.
        if (Traits.Of(name).Swims) creature.With<AI_Swimmer>(driver => driver.initialSpeedRatio = driver.speedRatioWhenFar = 1);
        else creature.Add<AI_Skier>();
        var actor = creature.Add<Actor_Skier>();
        SkierTemplates.Slide(actor);
        return Finish(actor, figurePath, radius, speed, scale, flags);
    }

    /// <summary>An animal that keeps off the snow and rises now and then, but stays so low that the rider can leap onto its back.</summary>
    public static SceneObject MakeWinged(string name, string figurePath, float radius, float speed, params string[] flags)
    {
        var creature = Begin(name, radius);
        var driver = creature.Add<AI_Flyer>();
        driver.whiskerLayerMask = Layers.Ground;
        (driver.groundWhiskerLength, driver.ceilingWhiskerLength) = (10, 8);

        // Its nose never points above level, or it would shoot up into the sky from every lip.
        driver.facingAngleRange = new(-60, 0);

        // A lift of 0.5 would only hold its nose where it is.
        driver.randomTakeOffStrength = new(0.6f, 0.75f);

        var actor = creature.Add<Actor_Flyer>();
        (actor.defaultSpeed, actor.acceleration) = (speed, 20);
        actor.minGravityRotationSpeed = actor.maxGravityRotationSpeed = 160;
        actor.minInputRotationSpeed = actor.maxInputRotationSpeed = 330;
        actor.basePhysics.initialVelocity = new(15, 0);
        return Finish(actor, figurePath, radius, speed, 1, flags);
    }

    static SceneObject Begin(string name, float radius)
    {
        var creature = SceneObject.NewTemplate(name);
        creature.Layer = Layers.Actor_NPC;
        var circle = creature.Add<CircleCollider>();
        circle.radius = radius;
        circle.material = Surfaces.Snow;
        creature.Add<Body>();
        return creature;
    }

    static SceneObject Finish(Actor actor, string figurePath, float radius, float speed, float scale, string[] flags)
    {
        actor.basePhysics.maxSpeed = speed;
        actor.basePhysics.sweepTestLayerMask = LayerMask.None;
        actor.basePhysics.groundRaycastLayerMask = Layers.Ground;
        var creature = actor.Object;
        creature.Add<ThreatDestroyable>().allowLavaBurn = true;
        creature.Add<Forgotten>();
        creature.CastsShadow(radius / SkierTemplates.Radius);

        var figure = creature.Node("figure", new Vector3(0, -radius, 0)).Add<ModelRenderer>();
        figure.model = Worn.ModelOf(figurePath);
        figure.scale = scale * DrawnSize.Figure;
        figure.initialBooleans = Array.ConvertAll(flags, flag => new ModelMesh.InitialBoolean { name = flag, value = true });
        actor.model = figure;
        return creature;
    }

    /// <summary>
    /// Removes an animal once it is far behind the rider. The rules of a place take back only the animals that they have sent, not the mounts and passengers
    /// that he has lost.
    /// </summary>
    sealed class Forgotten : Component
    {
        const float Distance = 90;

        protected override void OnFixedStep()
        {
            if (Player.Instance is { } rider && rider.Object.Position.X - Object.Position.X > Distance) Pool.Despawn(Object);
        }
    }

    /// <summary>The same trick for every direction: a creature has one idea, whichever way it is pushed.</summary>
    public static Player.Trick[] Tricks(string description) =>
        Array.ConvertAll(Enum.GetValues<Player.TrickDirection>(), direction => SkierTemplates.Trick(direction, description));

    /// <summary>Adds a trigger for the player's touch. What happens then is up to the caller.</summary>
    public static InteractionTrigger AddTrigger(SceneObject creature, string category, float radius)
    {
        var trigger = new SceneObject("touch", creature) { Layer = Layers.Trigger_Player }.Add<InteractionTrigger>();
        trigger.category = category;
        trigger.radius = radius;

        // The trigger works almost as soon as the creature appears, as a burning rider can reach it within a second.
        trigger.initialDelay = 0.2f;
        return trigger;
    }
}
