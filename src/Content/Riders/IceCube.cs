/*
 * Builds the ice cube in two forms, the body that is ridden and the one that waits on the slope,
 * along with the assets they need. The waiting form loads "Players/ice_cube" through Mounts.Alone,
 * so it hands over exactly the body that Ride sets up. The figure holds only the hat and the
 * joints. Both forms therefore call AddIce, which hangs the same block mesh on the figure's node
 * "all", and the clips in Figure turn that node.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// A block of ice as a mount, with somebody's hat frozen into it. Nothing brakes it and nothing steers it. It cracks every three seconds, and at every hit and
/// every hard landing, each time a note higher. After the third crack, the next hit shatters it.
/// </summary>
static class IceCube
{
    public const string Name = "ice_cube";

    const float Radius = 0.9f;

    static readonly Mesh s_block = IceBlock.Build(Name, 3.1f, 1.9f, 1.7f);

    /// <summary>
    /// Mounts.All leaves this mount out for any body that is itself a mount, so a rider on a horse,
    /// for example, does not have it among his allowed categories.
    /// </summary>
    [Asset("Traits/ice_cube")]
    static Traits About() => new() { OnlyFromSkis = true };

    [Asset("Players/ice_cube")]
    static SceneObject Ride()
    {
        // This comes first, as it applies the slide settings common to all such mounts, and the
        // lines below override some of them.
        var player = Mounts.Ride<Player_IceCube>(Name, Radius, 66, "STUNT_TRICK_ICE_CUBE");
        var actor = player.Skier!;
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (15, 18);
        actor.groundPhysics.drag = 0;
        (actor.groundPhysics.minSpeed, actor.groundPhysics.acceleration) = (16, 4);

        // The flag on the next line belongs to the object assigned here, so the order matters.
        actor.waterPhysics = Swimming.AsIce();
        actor.waterPhysics.allowWaterJump = true;

        // It can land on any side, as it is a cube.
        (actor.rotateTowardsVelocity, actor.airPhysics.airRotationFilter, actor.airPhysics.maxLateralDrag) = (true, 2, 5);
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 1000);

        player.iceCubeMesh = AddIce(player.Object, player.model!);
        player.crackShaderCutoffValues = [0.72f, 0.42f, 0.08f];
        // Counts from 1 to match the sound names: with three hits, crack_1 to crack_3 play
        // block_crack_1 to block_crack_3. A higher count needs more sounds, and the cutoffs above
        // are a separate list of three.
        for (var i = 1; i <= player.hitsToShatter; i++) player.crackObjects.Add(player.Object.Node("crack_" + i, Vector3.Zero).Sounds("block_crack_" + i));
        player.mountEffectPrefab = AssetStore.Load<SceneObject>("Effects/ice_splinters");
        player.crackEffectPrefab = AssetStore.Load<SceneObject>("Effects/ice_splinters");
        player.shatterEffectPrefab = AssetStore.Load<SceneObject>("Effects/ice_shatter");
        (player.dismountSettings.speedKick, player.dismountSettings.offset) = (12, new(0, 1));
        return player.Object;
    }

    /// <summary>Puts the ice around the hat, so that they turn together.</summary>
    static MeshRenderer AddIce(SceneObject o, ModelRenderer figure) =>
        o.Node("around", Vector3.Zero).With<ModelExternalNode>(at => (at.model, at.nodeName) = (figure, "all")).Node("ice", Vector3.Zero)
            .Mesh(s_block, IceBlock.Material()).Get<MeshRenderer>()!;

    [Asset("Creatures/ice_cube")]
    static SceneObject Alone()
    {
        var cube = Mounts.Alone(Name, Radius, 0);
        // Without this, only the hat would be waiting on the slope.
        AddIce(cube, cube.Get<Actor>()!.model!);
        // Mounts.Alone has already set the effect for mounting; this one is separate and leaves
        // that as it is.
        cube.GetBelow<InteractionTrigger>(includeInactive: true)!.passConfig.effect = AssetStore.Load<SceneObject>("Effects/ice_splinters");
        return cube;
    }

    [Asset("Figures/ice_cube")]
    static SceneObject Figure()
    {
        var (figure, felt) = (Make.Template(Name), Palette.Sun);
        var all = figure.Node("all", Vector3.Zero);
        var hat = all.Node("hat", new(0.72f, 0.4f, -0.15f)).Mesh(m =>
        {
            // It was a good hat.
            m.Limb(Vector3.Zero, new(0, 0.09f, 0), 0.66f, 0.64f, felt, 12);
            m.Boulder(new(0, 0.34f, 0), new(0.42f, 0.46f, 0.42f), felt, 1, 7, 11, 0);
            m.Limb(new(0, 0.1f, 0), new(0, 0.25f, 0), 0.45f, 0.45f, Palette.Coat, 12);
        });
        hat.LocalEulerAngles = new(14, 0, -16);
        // Hangs below "all", so the rider turns with the ice.
        all.Node("saddle", new(-0.75f, 1.95f, 0));

        // Without a rudder it turns as it likes.
        var slide = new Clip("slide", 3.4f, loops: true).Turn("all", (0, new Vector3(0, -26, 0)), (1.7f, new(0, 26, 0)), (3.4f, new(0, -26, 0)));
        // One full turn ends facing the way it began, at 0.62 of 0.7 seconds, so going back to the
        // slide does not unwind it.
        var spin = new Clip("trick", 0.7f).Ease(EaseKind.SineInOut).Turn("all", (0, Vector3.Zero), (0.62f, new(0, 360, 0)));
        return figure.AddMountParts(Name, new AnimatorRules(Name).Parameter("speed").Parameter("rotation").State("slide", slide).State("trick", spin)
            .Go("slide", "trick", "trick", 0.08f).Go("trick", "slide", "!trick", 0.2f), "ice_clink", "block_crack_1");
    }

    /// <summary>
    /// Used for mounting, for each crack and for the waiting cube's trigger, so a change here shows
    /// in all three.
    /// </summary>
    [Asset("Effects/ice_splinters")]
    static SceneObject Splinters() => SnowEffects.Burst("ice_splinters", Colour.Hex("#F2FCFF"), Palette.Ice, 0.55f, 14);

    /// <summary>Ice in a glass.</summary>
    [Asset("Sounds/ice_clink")]
    static Sound Clink() => Track.Cook("ice_clink", 0.6f, -18, t =>
    {
        // The gaps widen, with notes at 0, 0.022, 0.088 and 0.198 seconds. The remainder keeps the
        // steps within 20 to 26: 20, 23, 26, 22. The pan runs from -0.45 to 0.45.
        for (var i = 0; i < 4; i++) t.Note(i * i * 0.022f, 0.4f, Scale.Pitch(20 + i * 3 % 7), 0.2f, Wave.Bell, 0.001f, 7, pan: (i - 1.5f) * 0.3f);
    });

    /// <summary>
    /// Mounts.All collects the mounts from these rows, so without this one no body would list the
    /// cube as allowed.
    /// </summary>
    [Asset("Stunts/mount_ice_cube")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_ICE_CUBE");

    /// <summary>
    /// The keys must match the strings passed to StuntTemplates.Mount and Mounts.Ride.
    /// </summary>
    [Asset("Texts/ice_cube")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_ICE_CUBE | Broke the ice! | Eis gebrochen! | La glace est rompue ! | Ghiaccio rotto! | ¡Rompiendo el hielo! | 破冰！
        STUNT_MOUNT_ICE_CUBE_TRANSFER | On the rocks! | Auf Eis! | Avec des glaçons ! | Con ghiaccio! | ¡Con hielo! | 加冰！
        STUNT_MOUNT_ICE_CUBE_AIR | Cold drop! | Kalt erwischt! | Chute de glace ! | Caduta glaciale! | ¡Caída helada! | 冷不防！
        STUNT_MOUNT_ICE_CUBE_AIRTRANSFER | Cool change! | Coole Sache! | Changement glacial ! | Cambio freddo! | ¡Cambio fresco! | 冰上换乘！
        STUNT_TRICK_ICE_CUBE | Ice dance! | Eistanz! | Danse sur glace ! | Danza sul ghiaccio! | ¡Danza sobre hielo! | 冰上舞蹈！
        """);
}
