namespace Vornhale.Content;

/// <summary>A penguin that toboggans down on its belly, and the rider who jumps onto it.</summary>
static class PenguinTemplates
{
    /// <summary>Faster than skis, and it takes the first blow.</summary>
    [Asset("Players/penguin")]
    static SceneObject Rider()
    {
        var player = Mounts.Ride(Kinds.Penguin, SkierTemplates.Radius, 71, "STUNT_TRICK_ROLL");
        player.Skier!.groundPhysics.drag = 0.3f;
        player.Skier.waterPhysics = Swimming.AsPenguin();
        player.dismountSettings.speedKick = 5;
        return player.Object;
    }

    [Asset("Creatures/penguin")]
    static SceneObject Big()
    {
        var penguin = Creatures.Make("penguin", "Figures/penguin", 0.75f, 24);
        penguin.Get<Actor_Skier>()!.waterPhysics = Swimming.AsPenguin();
        Creatures.AddTrigger(penguin, Kinds.Penguin, 0).FromAbove().mountConfig.prefab = AssetStore.Load<Player>("Players/penguin");
        return penguin;
    }

    [Asset("Stunts/glide_penguin")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Kinds.Penguin);

    [Asset("Stunts/mount_penguin")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Kinds.Penguin, "STUNT_MOUNT");
}
