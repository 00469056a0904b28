namespace Vornhale.Content;

/// <summary>
/// The horse as a mount. It leaps far instead of high and always lands on its hooves. After a while it tires, slows down, and lets him get off.
/// </summary>
static class Horse
{
    public const string Name = "horse";

    const float Radius = 0.95f;

    [Asset("Traits/horse")]
    static Traits About() => new() { BurstsBalls = true };

    [Asset("Players/horse")]
    static SceneObject Ride()
    {
        var player = Mounts.Ride(Name, Radius, 68, "STUNT_TRICK_HORSE");
        Footprints.Behind(player, 0.32f);
        var actor = player.Skier!;

        // Light in the air: a low leap goes on and on, and the nose follows it.
        actor.basePhysics.gravityScale = 0.55f;
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (15, 21);
        actor.rotateTowardsVelocity = true;
        actor.airPhysics.airRotationFilter = 9;
        actor.airPhysics.drag = 0.2f;
        actor.groundPhysics.minSpeed = 22;

        // On its hooves it is no slower than he is on skis.
        actor.groundPhysics.acceleration = 24;
        player.hardLandingSettings.angle = 180;
        player.hardLandingSettings.speed = 1000;

        var ending = player.autoDismountSettings;
        (ending.delay, ending.onlyWhenStopped) = (11, true);
        (ending.slowAnimationBool, ending.stoppedAnimationBool) = ("tired", "stopped");
        ending.groundDragWhenSlowing = 0.9f;

        // He gets off before it stands quite still, as his hunter would not wait.
        (ending.stoppedMinSpeed, ending.delayAfterStopped) = (22, 0.2f);
        player.dismountSettings.speedKick = 12;
        player.dismountSettings.offset = new(0, 1);

        // The horse stays behind, and has earned that.
        player.dismountSettings.mounteePrefab = Creatures.Make("horse_tired", "Figures/horse", Radius, 5, 1, "tired");
        return player.Object;
    }

    [Asset("Creatures/horse")]
    static SceneObject Alone() => Mounts.Alone(Name, Radius, 30).With<Rescuer>();

    [Asset("Stunts/mount_horse")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_HORSE");

    [Asset("Texts/horse")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_HORSE | Giddy-up! | Hüa! | Hue ! | Al galoppo! | ¡Arre! | 驾！
        STUNT_MOUNT_HORSE_TRANSFER | Pony express! | Pferdewechsel! | Relais de poste ! | Cambio cavalli! | ¡Cambio de caballo! | 驿站换马！
        STUNT_MOUNT_HORSE_AIR | High horse! | Hohes Ross! | Grands chevaux ! | A caval donato! | ¡Caballo alado! | 天降骑手！
        STUNT_MOUNT_HORSE_AIRTRANSFER | Horse in mid-stream! | Im Galopp gewechselt! | Changement au galop ! | Cambio al volo! | ¡Relevo al galope! | 半空换马！
        STUNT_TRICK_HORSE | Buck up! | Hinten hoch! | Ruade ! | Sgroppata! | ¡Corcovo! | 尥蹶子！
        """);
}
