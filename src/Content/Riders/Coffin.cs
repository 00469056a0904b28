/*
 * Builds a coffin to ride downhill, with its riderless twin, figure, sounds, stunts and texts. The
 * methods marked with an asset path don't call each other: they are tied together by those paths
 * and by the shared name. The ride takes the player that Mounts.Ride makes and tunes it. The
 * figure is built in order: box, lid, joints for the rider, clips that turn these nodes by name,
 * and rules that pick a clip by ground contact, speed and trick.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The coffin as a mount: it skims far and flat, and its lid claps. But it must not stop: a rider who stops in it falls asleep, and sleeps until something hits
/// him.
/// </summary>
static class Coffin
{
    /// <summary>
    /// The asset paths, sound names and text keys below spell this word out by hand, so a new name
    /// has to be changed there too.
    /// </summary>
    public const string Name = "coffin";

    const float Radius = 0.8f;

    [Asset("Players/coffin")]
    static SceneObject Ride()
    {
        var player = Mounts.Ride<Player_GroundSleeping>(Name, Radius, 54, "STUNT_TRICK_COFFIN");
        player.playerPrefabs.collision = AssetStore.Load<Player>("Players/skier_tumble");
        var actor = player.Skier!;

        // Nothing pushes it. Its speed comes from the slope, and lasts for a long time.
        (actor.groundPhysics.minSpeed, actor.groundPhysics.acceleration, actor.groundPhysics.drag) = (0, 0, 0.2f);
        (actor.minJumpImpulse, actor.maxJumpImpulse) = (14, 20);
        (actor.basePhysics.gravityScale, actor.airPhysics.drag) = (0.85f, 0.5f);
        (actor.rotateTowardsVelocity, actor.airPhysics.airRotationFilter) = (true, 8);
        (player.hardLandingSettings.angle, player.hardLandingSettings.speed) = (180, 1000);
        // With no least speed and no push of its own, the coffin can really get this slow where
        // the slope runs out.
        player.sleepSpeed = 2.5f;
        player.sleepingEffect = Snores.Add(player.Object, new(-0.6f, 5.2f, -2));
        return player.Object;
    }

    /// <summary>
    /// The last argument is its speed: at zero it waits where it was put.
    /// </summary>
    [Asset("Creatures/coffin")]
    static SceneObject Alone() => Mounts.Alone(Name, Radius, 0);

    [Asset("Figures/coffin")]
    static SceneObject Figure()
    {
        Colour wood = Colour.Hex("#7A4A6A"), dark = Colour.Hex("#5E3858"), lining = Colour.Hex("#A8E05A"), brass = Colour.Hex("#FFC84A");
        var figure = Make.Template(Name);
        var all = figure.Node("all", Vector3.Zero).Mesh(m =>
        {
            // Outline from above, narrow at the foot (x = -2) and widest at the shoulders (x =
            // 0.75). The second number becomes z.
            Vector2[] plan = [new(-2, -0.5f), new(0.75f, -0.95f), new(1.75f, -0.55f), new(1.75f, 0.55f), new(0.75f, 0.95f), new(-2, 0.5f)];
            for (var i = 0; i < plan.Length; i++)
            {
                Vector2 a = plan[i], b = plan[(i + 1) % plan.Length];
                // Points from near the middle of the box, x = -0.1, to the middle of this side.
                // The outer wall faces along it, the lining against it.
                var outward = new Vector3((a.X + b.X) / 2 + 0.1f, 0, (a.Y + b.Y) / 2);
                m.Quad(At(a, 0.94f, 0.88f, 0), At(b, 0.94f, 0.88f, 0), At(b, 1, 1, 0.95f), At(a, 1, 1, 0.95f), i % 2 == 0 ? wood : dark, outward);
                m.Quad(At(a, 1, 1, 0.95f), At(b, 1, 1, 0.95f), At(b, 0.9f, 0.86f, 0.95f), At(a, 0.9f, 0.86f, 0.95f), brass, Vector3.UnitY);
                m.Quad(At(a, 0.9f, 0.86f, 0.95f), At(b, 0.9f, 0.86f, 0.95f), At(b, 0.86f, 0.8f, 0.15f), At(a, 0.86f, 0.8f, 0.15f), lining, -outward);
                // The floor reaches 0.9 of the length, but the sloping lining is only at about
                // 0.87 at this height, so the edge is buried in the wall and leaves no gap.
                m.Triangle(new(0, 0.4f, 0), At(a, 0.9f, 0.86f, 0.4f), At(b, 0.9f, 0.86f, 0.4f), lining, Vector3.UnitY);
            }
            foreach (var x in (ReadOnlySpan<float>)[-1.1f, 0.3f])
            {
                m.Limb(new(x - 0.22f, 0.6f, -0.92f), new(x + 0.22f, 0.6f, -0.98f), 0.055f, 0.055f, brass, 5);
                foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(x + side * 0.24f, 0.66f, -0.88f), new(0.09f), brass, 1, 4, 6, 0);
            }
            m.Boulder(new(1.05f, 1, 0), new(0.42f, 0.2f, 0.46f), Colour.Hex("#D8CCFF"), 1, 5, 8, 0.05f);

            // Scales a corner about the origin: (-2, -0.5) at the bottom becomes (-1.88, 0,
            // -0.44).
            static Vector3 At(Vector2 corner, float length, float width, float y) => new(corner.X * length, y, corner.Y * width);
        });

        // The lid is hinged along the far side, so that its shape can be seen.
        all.Node("lid", new(0, 0.98f, 0.72f)).Mesh(m =>
        {
            // The plan again, stood upright and raised by about 0.95, so that the shoulder at y =
            // 0 lies on the hinge. A turn of 0 is therefore a lid standing straight up.
            Vector2[] face = [new(-2, 0.42f), new(-2, 1.42f), new(0.75f, 1.9f), new(1.75f, 1.5f), new(1.75f, 0.38f), new(0.75f, 0)];
            m.Prism(face, 0.2f, dark, 0.1f);
            // Shrinks the outline about its middle, so that a dark border remains: the shoulder at
            // y = 1.9 comes to 1.729, the one at 0 to 0.171.
            m.Prism(Array.ConvertAll(face, p => new Vector2((p.X + 0.12f) * 0.9f - 0.1f, (p.Y - 0.95f) * 0.82f + 0.95f)), 0.06f, lining, -0.04f);
        });
        all.Node("saddle", new(-0.5f, 1, 0));
        // Footrest looks for this joint by name. Without it, the rider would sit astride.
        all.Node("footrest", new(0.85f, 0.85f, 0));

        // The lid falls from 42 to -6 degrees, bounces to 2 and opens again. First and last keys
        // are equal, so the loop has no jump.
        var clap = new Clip("clap", 0.36f, loops: true).Ease(EaseKind.SineInOut)
            .Turn("lid", (0, new Vector3(42, 0, 3)), (0.14f, new(-6, 0, 0)), (0.2f, new(2, 0, 0)), (0.36f, new(42, 0, 3)))
            .Turn("all", (0, 1), (0.18f, -1), (0.36f, 1));
        var sail = new Clip("sail", 0.7f, loops: true).Turn("lid", (0, new Vector3(20, 0, 5)), (0.35f, new(8, 0, 2)), (0.7f, new(20, 0, 5)))
            .Turn("all", (0, 3), (0.35f, 6), (0.7f, 3));

        // The lid goes down to his back, and no further.
        var shut = new Clip("shut", 2.2f, loops: true).Turn("lid", (0, new Vector3(-14, 0, 0)), (1.1f, new(-9, 0, 0)), (2.2f, new(-14, 0, 0)));
        var trick = new Clip("trick", 0.7f).Ease(EaseKind.BackOut)
            .Turn("lid", (0, Vector3.Zero), (0.12f, new(80, 0, 0)), (0.28f, Vector3.Zero), (0.42f, new(80, 0, 0)), (0.6f, Vector3.Zero))
            .Turn("all", (0, 0), (0.2f, 24), (0.6f, 0));
        // The gap between 0.02 and 0.05 keeps the lid from flickering between open and shut at a
        // crawl. A trick starts only from "sail", and a landing in mid-trick passes through "sail"
        // on its way to "clap".
        return figure.AddMountParts(Name, new AnimatorRules(Name).Parameter("rotation").State("clap", clap).State("sail", sail).State("shut", shut)
            .State("trick", trick)
            .Go("clap", "shut", "on_ground & speed<0.02", 0.5f).Go("shut", "clap", "speed>0.05", 0.2f).Go("shut", "clap", "!on_ground", 0.2f)
            .Go("clap", "sail", "!on_ground", 0.15f).Go("sail", "trick", "trick", 0.06f).Go("trick", "sail", "!trick", 0.15f)
                .Go("sail", "clap", "on_ground", 0.06f), "coffin_creak", "coffin_slam");
    }

    [Asset("Sounds/coffin_creak")]
    static Sound Creak() => Track.Cook("coffin_creak", 0.9f, -18, t => t.Tone(0, 0.8f, 190, 420, 0.3f, Wave.Saw, 0.08f, 1, tremble: 0.14f)
        .Tone(0.1f, 0.6f, 283, 610, 0.12f, Wave.Saw, 0.08f, 1, tremble: 0.2f));

    /// <summary>
    /// The second, weaker knock at 0.13 seconds is the lid bouncing.
    /// </summary>
    [Asset("Sounds/coffin_slam")]
    static Sound Slam() => Track.Cook("coffin_slam", 0.6f, -17, t => t.Tone(0, 0.3f, 140, 62, 0.6f, fall: 6).Noise(0, 0.12f, 900, 420, 0.7f, 0.4f, 0.001f, 6)
        .Noise(0.13f, 0.1f, 700, 380, 0.3f, 0.4f, 0.001f, 6));

    [Asset("Stunts/mount_coffin")]
    static Stunt_Mount.MountDescriptor Mounted() => StuntTemplates.Mount(Name, "STUNT_MOUNT_COFFIN");

    [Asset("Stunts/glide_coffin")]
    static Stunt_Glide.GlideDescriptor Glide() => StuntTemplates.Glide(Name);

    /// <summary>
    /// Each row is a key, then English, German, French, Italian, Spanish and Chinese, in this
    /// order.
    /// </summary>
    [Asset("Texts/coffin")]
    static TextTable Texts() => new("""
        STUNT_MOUNT_COFFIN | Dead on time! | Todsicher! | Ponctuel à mourir ! | Puntuale da morire! | ¡De muerte! | 准时入殓！
        STUNT_MOUNT_COFFIN_TRANSFER | Over your dead body! | Nur über Leichen! | Changement mortel ! | Trasloco eterno! | ¡Mudanza eterna! | 搬进新居！
        STUNT_MOUNT_COFFIN_AIR | Dropped in for good! | Für immer gelandet! | Dernière demeure ! | Ultima dimora! | ¡Última morada! | 从天而葬！
        STUNT_MOUNT_COFFIN_AIRTRANSFER | Life after death! | Leben nach dem Tod! | Une vie après la mort ! | Vita dopo la morte! | ¡Hay vida después! | 来世再见！
        STUNT_TRICK_COFFIN | Open casket! | Deckel auf! | Couvercle ouvert ! | Coperchio aperto! | ¡Tapa abierta! | 开盖有喜！
        """);
}
