namespace Vornhale.Content;

/// <summary>Animals that are in the sea already when a rider comes.</summary>
static class BathingAnimals
{
    public const string Bear = "bathing_bear", Pup = "bathing_pup", Chick = "bathing_chick";

    /// <summary>A bear that treads water. Anyone who jumps onto it gets a ride.</summary>
    [Asset("Creatures/" + Bear)]
    static SceneObject BathingBear()
    {
        var bear = Mounts.Alone(PolarBear.Name, PolarBear.Radius, 20);
        var actor = bear.Get<Actor_Skier>()!;
        actor.basePhysics.initialVelocity = default;
        (actor.waterPhysics.acceleration, actor.waterPhysics.drag) = (0, 1);
        return bear;
    }

    [Asset("Creatures/" + Pup)]
    static SceneObject BathingPup() => Playful(AssetStore.MakeAnother<SceneObject>("Creatures/" + SealPup.Name)!);

    [Asset("Creatures/" + Chick)]
    static SceneObject BathingChick() => Playful(AssetStore.MakeAnother<SceneObject>("Creatures/chick")!);

    /// <summary>Makes an animal wait until somebody skips past, and leap beside him for as long as it can keep up.</summary>
    static SceneObject Playful(SceneObject creature)
    {
        var (actor, driver) = (creature.Get<Actor_Skier>()!, creature.Get<AI_Swimmer>()!);
        actor.basePhysics.initialVelocity = default;
        actor.basePhysics.maxSpeed = 34;
        (driver.closeDistance, driver.farDistance, driver.speedRatioWhenFar) = (8, 34, 0.04f);
        return creature;
    }
}
