using System.Numerics;

namespace Vornhale.Content;

/// <summary>A yeti jumps like a goat and takes no notice of rocks. It tires of its rider.</summary>
static class YetiTemplates
{
    const float Radius = 1.1f;

    [Asset("Traits/yeti")]
    static Traits About() => new() { IsLarge = true, BurstsBalls = true, Tramples = true, Seats = Seating.Own };

    [Asset("Players/yeti")]
    static SceneObject Rider()
    {
        var player = Mounts.Ride(Kinds.Yeti, Radius, 69, "STUNT_TRICK_ROAR");
        Footprints.Behind(player, 0.5f);
        var actor = player.Skier!;
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (34, 44);
        actor.airPhysics.minInputRotationSpeed = 130;
        actor.airPhysics.maxInputRotationSpeed = 250;
        player.invulnerabilitySettings.hazardImmunities = [Kinds.Rock, Kinds.Fence];
        actor.basePhysics.breakOnTouchCategories = [Kinds.Rock];
        player.attachmentSettings.seats = Passengers.AddSeats(player.Object, actor.model!, 3);

        // From a yeti, the rider cannot mount grown penguins. They get on as passengers instead, and take over when he loses the yeti.
        player.attachmentSettings.seats[0].nodes[0].allowedCategories.Add(PenguinTemplates.Grown);
        player.mountSettings.allowedCategories.Remove(Kinds.Penguin);
        player.dismountSettings.allowTransferToAttachments = true;
        player.autoDismountSettings.delay = 15;
        player.dismountSettings.speedKick = 8;
        player.dismountSettings.offset = new Vector2(0, 1.2f);
        player.dismountSettings.effectPrefab = AssetStore.Load<SceneObject>("Effects/snow_thump");

        // The tired yeti stays behind, and nobody mounts it a second time.
        player.dismountSettings.mounteePrefab = Creatures.Make("yeti_tired", "Figures/yeti", Radius, 14);
        return player.Object;
    }

    [Asset("Creatures/yeti")]
    static SceneObject Alone() => Mounts.Alone(Kinds.Yeti, Radius, 22).With<Rescuer>();

    [Asset("Stunts/glide_yeti")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Kinds.Yeti, 2, 2.5f, 3);

    [Asset("Stunts/mount_yeti")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Kinds.Yeti, "STUNT_MOUNT_YETI");

    [Asset("Stunts/bypass_yeti")]
    static Stunt_BypassMount.MountDescriptor Dodged() => new() { category = Kinds.Yeti, description = "STUNT_BYPASS_YETI" };
}
