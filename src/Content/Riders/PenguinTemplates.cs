namespace Vornhale.Content;

/// <summary>A penguin that toboggans down on its belly, and the rider who jumps onto it.</summary>
static class PenguinTemplates
{
    /// <summary>A grown penguin, which is too big for any back but a yeti's.</summary>
    public const string Grown = "penguin_grown";

    [Asset("Traits/penguin")]
    static Traits About() => new() { Swims = true, Companion = "chick" };

    /// <summary>The penguin as a mount: faster than skis, and it takes the first blow.</summary>
    [Asset("Players/penguin")]
    static SceneObject Rider()
    {
        var player = Mounts.Ride(Kinds.Penguin, SkierTemplates.Radius, 71, "STUNT_TRICK_ROLL");
        player.Skier!.groundPhysics.drag = 0.3f;
        player.Skier.waterPhysics = Swimming.AsPenguin();
        player.dismountSettings.speedKick = 5;

        // If they are knocked off, rider and penguin roll on separately. A rider who leaps onto something larger takes the penguin along if it can come;
        // otherwise it goes its own way.
        player.dismountSettings.mounteePrefab = Left("penguin_thrown", "tumble");
        player.dismountSettings.mounteeAttachments = [StandsBehind(player)];
        return player.Object;
    }

    static SceneObject Left(string name, params string[] flags)
    {
        var penguin = Creatures.Make(name, "Figures/penguin", SkierTemplates.Radius, 20, 1, flags);
        penguin.Get<Actor_Skier>()!.waterPhysics = Swimming.AsPenguin();
        return penguin;
    }

    [Asset("Creatures/penguin")]
    static SceneObject Big()
    {
        var penguin = Creatures.Make("penguin", "Figures/penguin", 0.75f, 24);
        penguin.Get<Actor_Skier>()!.waterPhysics = Swimming.AsPenguin();
        Creatures.AddTrigger(penguin, Kinds.Penguin, 0).FromAbove().mountConfig.prefab = AssetStore.Load<Player>("Players/penguin");
        Creatures.AddTrigger(penguin, Grown, 2.2f).attachConfig.prefab = AssetStore.Load<Attachment>("Attachments/" + Grown);
        return penguin.With<Rescuer>();
    }

    [Asset("Attachments/" + Grown)]
    static SceneObject Aboard() => AssetStore.Load<Player_Mounted>("Players/penguin")!.dismountSettings.mounteeAttachments[0].Object;

    /// <summary>The penguin that rides along behind him on a yeti. When he loses the yeti, he sits on the penguin.</summary>
    static Attachment StandsBehind(Player ride)
    {
        var seated = Passengers.Aboard(Grown, "Figures/penguin", Grown, 0.85f);
        var grown = seated.Get<Attachment>()!;

        // It stands further into the screen, as chicks sit in front of it.
        grown.model!.Object.LocalPosition = new(-0.3f, 0.3f, 0.8f);

        // It takes no hits for him, as it still has to be there when the yeti is gone.
        (grown.isPlayer, grown.priority) = (true, 1);
        var back = grown.interactionTrigger = Make.Template("penguin_back").Add<InteractionTrigger>();
        (back.category, back.initialDelay, back.mountConfig.prefab) = (Kinds.Penguin, 0, ride);
        grown.detachedPrefab = Left("penguin_free");
        return grown;
    }

    [Asset("Stunts/attach_" + Grown)]
    static Stunt_Attach.AttachmentDescriptor Hopped() => Passengers.Hop(Grown);

    [Asset("Texts/" + Grown)]
    static TextTable Texts() => new("""
        STUNT_ATTACH_PENGUIN_GROWN | Spare penguin! | Ersatzpinguin! | Manchot de secours ! | Pinguino di scorta! | ¡Pingüino de repuesto! | 备用企鹅！
        """);

    [Asset("Stunts/glide_penguin")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Kinds.Penguin);

    [Asset("Stunts/mount_penguin")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Kinds.Penguin, "STUNT_MOUNT");
}
