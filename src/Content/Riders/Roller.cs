using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The roller, an armadillo that sleeps on the slope. When somebody lands on it, it curls up around him: a ball that nothing hurts, until it slows down or its
/// time is up.
/// </summary>
static class Roller
{
    public const string Name = "roller";

    const float Radius = 2.1f;

    [Asset("Players/roller")]
    static SceneObject Ride()
    {
        var player = Rolled.Ball(Name, "Figures/roller_curled", Name, Radius);
        var ball = (Actor_Snowball)player.Actor!;
        Mounts.AddIcon(player.model!.model!.mesh!, Name);

        // The rider peeps out where its plates do not meet.
        ball.rotationNode!.Node("rider", Vector3.Zero).With<ModelRenderer>(rider => (rider.model, rider.scale) = (Worn.Ball, DrawnSize.Figure));

        // It picks up speed slowly, and jumps high.
        (ball.basePhysics.maxSpeed, ball.groundAcceleration) = (57, 9);
        (ball.minJumpImpulse, ball.maxJumpImpulse) = (26, 34);
        player.tricks = Creatures.Tricks("STUNT_TRICK_ROLLER");
        (player.breakSettings.lifeTime, player.breakSettings.minSpeed) = (14, 12);
        player.breakSettings.effect = AssetStore.Load<SceneObject>("Effects/snow_puff");

        // After the ride, it turns over and sleeps on.
        player.breakSettings.mounteePrefab = Creatures.Make("roller_done", "Figures/roller", 0.8f, 3);
        return player.Object;
    }

    [Asset("Creatures/roller")]
    static SceneObject Alone() => Mounts.Alone(Name, 0.8f, 0);

    [Asset("Stunts/mount_roller")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_ROLLER");

    [Asset("Texts/roller")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_ROLLER | Rolled up! | Eingerollt! | Bien enroulé ! | Arrotolato! | ¡Enrollado! | 卷起来！
        STUNT_MOUNT_ROLLER_TRANSFER | High roller! | Umgerollt! | Ça roule ! | Cambio palla! | ¡A rodar! | 滚滚换乘！
        STUNT_MOUNT_ROLLER_AIR | Hole in one! | Hole-in-one! | Trou en un ! | Buca in uno! | ¡Hoyo en uno! | 一杆进洞！
        STUNT_MOUNT_ROLLER_AIRTRANSFER | Volley! | Volley! | Reprise de volée ! | Al volo! | ¡Volea! | 凌空抽射！
        STUNT_TRICK_ROLLER | Backspin! | Rückdrall! | Effet rétro ! | Vade retro! | ¡Retroceso! | 倒旋！
        """);
}
