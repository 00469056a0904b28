/*
 * Builds a small two-legged passenger that the rider can pick up. Alone gives the animal on the
 * slope, which gives way to Aboard's seated form when it hops on; both draw the model that Figure
 * builds. Hopped supplies the reward for the hop, and Words its caption. The pieces find each
 * other through asset paths and names that repeat Name, so a change to it must be made in the
 * attributes, the text term and the sound names too.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A quick little saurian with an egg that is not its own. Whoever comes by is the getaway driver.</summary>
static class EggThief
{
    const string Name = "egg_thief";
    const float Size = 0.55f;

    static readonly Colour s_skin = Colour.Hex("#8C5CB4"), s_belly = Colour.Hex("#F2C48A"), s_crest = Colour.Hex("#FF8A48"), s_egg = Colour.Hex("#FFF4DC");

    [Asset("Creatures/egg_thief")]
    static SceneObject Alone() => Passengers.Alone(Name, "Figures/egg_thief", Name, Size);

    /// <summary>
    /// Being upright adds a Perch, which copies the carrier's rotation after each frame and so
    /// overrides the 62 degree tilt of the seat.
    /// </summary>
    [Asset("Attachments/egg_thief")]
    static SceneObject Aboard() => Passengers.Aboard(Name, "Figures/egg_thief", Name, Size, isUpright: true);

    [Asset("Stunts/attach_egg_thief")]
    static Stunt_Attach.AttachmentDescriptor Hopped() => Passengers.Hop(Name);

    /// <summary>
    /// The term has to equal "STUNT_ATTACH_" plus Name in upper case, since Hop builds it that way.
    /// </summary>
    [Asset("Texts/egg_thief")]
    static TextTable Words() => new("""
        STUNT_ATTACH_EGG_THIEF | Getaway driver! | Fluchtfahrer! | Complice ! | Complice in fuga! | ¡Cómplice! | 帮凶！
        """);

    [Asset("Figures/egg_thief")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Name);
        var all = figure.Node("all", new(0, 1, 0)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(0.78f, 0.42f, 0.4f), s_skin, 1, 7, 9, 0.02f);
            m.Boulder(new(0.08f, -0.12f, 0), new(0.66f, 0.34f, 0.34f), s_belly, 2, 6, 9, 0);

            // The egg, clasped in both arms.
            m.Boulder(new(0.72f, -0.34f, 0), new(0.34f, 0.44f, 0.34f), s_egg, 1, 7, 9, 0);
            // The spots' centres lie just under the shell, so only part of each small ball stands
            // out. All have a negative z; the other side stays plain.
            foreach (var (x, y, z) in (ReadOnlySpan<(float, float, float)>)[(0.78f, -0.14f, -0.26f), (0.62f, -0.44f, -0.28f), (0.9f, -0.46f, -0.2f)])
                m.Boulder(new(x, y, z), new(0.08f), s_crest, 1, 4, 6, 0);
            // The arms are part of the body's mesh and have no joints, so no clip can pull them
            // off the egg.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Limb(new(0.42f, 0, side * 0.32f), new(0.86f, -0.36f, side * 0.34f), 0.11f, 0.08f, s_skin, 5);
        });
        all.Node("tail", new(-0.6f, 0.08f, 0)).Mesh(m => m.Limb(Vector3.Zero, new(-1.35f, 0.2f, 0), 0.3f, 0.02f, s_skin, 7));
        all.Node("head", new(0.55f, 0.18f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0.35f, 0.72f, 0), 0.26f, 0.18f, s_skin, 7);
            m.Boulder(new(0.45f, 0.86f, 0), new(0.34f, 0.28f, 0.26f), s_skin, 2, 6, 9, 0);
            m.Limb(new(0.6f, 0.82f, 0), new(1.06f, 0.7f, 0), 0.2f, 0.08f, s_belly, 6);
            // Each spike starts lower and further back than the one before: the bases go from
            // (0.34, 1.06) to (0.14, 0.82).
            for (var i = 0; i < 3; i++)
                m.Limb(new(0.34f - i * 0.1f, 1.06f - i * 0.12f, 0), new(0.02f - i * 0.12f, 1.42f - i * 0.2f, 0), 0.1f, 0.01f, s_crest, 5);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.56f, 0.96f, side * 0.2f), new(0.14f), Snow, 1, 5, 7, 0);
                m.Boulder(new(0.62f, 0.97f, side * 0.28f), new(0.07f, 0.08f, 0.06f), Dark, 1, 5, 6, 0);
            }
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            all.Node(side < 0 ? "leg_l" : "leg_r", new(-0.1f, -0.2f, side * 0.26f)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(0.16f, -0.4f, 0), 0.2f, 0.11f, s_skin, 6);
                m.Limb(new(0.16f, -0.4f, 0), new(-0.04f, -0.74f, 0), 0.1f, 0.07f, s_skin, 6);
                m.Limb(new(-0.08f, -0.76f, 0), new(0.3f, -0.77f, 0), 0.1f, 0.05f, s_belly, 5);
            });

        // It runs on tiptoe. On somebody's back, it keeps looking behind it.
        var run = new Clip("run", 0.28f, loops: true)
            .Move("all", (0, Vector3.Zero), (0.07f, new(0, 0.14f, 0)), (0.14f, Vector3.Zero), (0.21f, new(0, 0.14f, 0)), (0.28f, Vector3.Zero))
            .Turn("tail", (0, 8), (0.14f, -8), (0.28f, 8)).Turn("head", 0, 24, -10)
            .Turn("leg_l", (0, 60), (0.14f, -56), (0.28f, 60)).Turn("leg_r", (0, -56), (0.14f, 60), (0.28f, -56));
        // The head whips round by 160 degrees in 0.15 s, stays there until 0.5, and faces forward
        // again from 0.65 to the end.
        var aboard = new Clip("aboard", 1, loops: true).Turn("all", 22).Move("all", 0, -0.45f).Turn("leg_l", 50).Turn("leg_r", 50)
            .Turn("tail", (0, 20), (0.5f, 40), (1, 20))
            .Turn("head", (0, Vector3.Zero), (0.15f, new(0, 160, 0)), (0.5f, new(0, 160, 0)), (0.65f, Vector3.Zero), (1, Vector3.Zero));
        return figure.AddPassengerParts(Name, run, aboard);
    }

    /// <summary>
    /// Four plucks, each 12% of the base pitch above the last: from 620, they start at 620, 694,
    /// 769 and 843. Within a pluck the pitch rises or falls with the order of from and to.
    /// </summary>
    static Sound Chirp(string name, float from, float to) => Track.Cook(name, 0.5f, -19, t =>
    {
        for (var i = 0; i < 4; i++) t.Tone(i * 0.09f, 0.08f, from * (1 + i * 0.12f), to * (1 + i * 0.12f), 0.3f, Wave.Pluck, 0.006f, 3);
    });

    [Asset("Sounds/egg_thief_joy")]
    static Sound Joy() => Chirp("egg_thief_joy", 620, 820);

    [Asset("Sounds/egg_thief_woe")]
    static Sound Woe() => Chirp("egg_thief_woe", 900, 420);
}
