namespace Vornhale.Content;

/// <summary>A penguin that toboggans down on its belly, and the rider who jumps onto it.</summary>
static class PenguinTemplates
{
    /// <summary>Faster than skis, and it takes the first blow.</summary>
    [Asset("Players/penguin")]
    static SceneObject Rider()
    {
        var player = SkierTemplates.Make<Player_Mounted>("penguin", "Figures/penguin");
        player.category = Kinds.Penguin;
        var actor = player.Object.Get<Actor_Skier>()!;
        SkierTemplates.Slide(actor);
        actor.basePhysics.maxSpeed = 71;
        actor.groundPhysics.drag = 0.3f;
        player.invulnerabilitySettings.flamePowerupPrefab = AssetStore.Load<FlamePowerup>("Effects/flames");
        player.mountSettings.allowedCategories = Mounts.All(except: Kinds.Penguin);
        player.dismountSettings.speedKick = 5;
        Passengers.AddSaddle(player);
        player.tricks = Creatures.Tricks("STUNT_TRICK_ROLL");
        return player.Object;
    }

    [Asset("Creatures/penguin")]
    static SceneObject Big()
    {
        var penguin = Creatures.Make("penguin", "Figures/penguin", 0.75f, 24);
        Creatures.AddTrigger(penguin, Kinds.Penguin, 1.6f).mountConfig.prefab = AssetStore.Load<Player>("Players/penguin");
        return penguin;
    }

    [Asset("Stunts/glide_penguin")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Kinds.Penguin);

    [Asset("Stunts/mount_penguin")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Kinds.Penguin, "STUNT_MOUNT");
}
