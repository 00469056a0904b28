/*
 * Builds a pup that lies flat, both on the snow and on the back that carries it. Alone and Aboard
 * hand the shared passenger code their names and size, and it loads the model from Figure. Since
 * the pup is not upright, Figure has to keep to the rule of AddPassengerParts: body along x, belly
 * at the origin. The clips then only bend the joints around that pose.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A seal pup. It slides on its belly, and takes any back for its mother's.</summary>
static class SealPup
{
    public const string Name = "seal_pup";

    const float Size = 0.55f;

    static readonly Colour s_coat = Colour.Hex("#7E9AE0"), s_belly = Colour.Hex("#D6E4FF");

    [Asset("Traits/seal_pup")]
    static Traits About() => new() { Swims = true };

    [Asset("Creatures/seal_pup")]
    static SceneObject Alone() => Passengers.Alone(Name, "Figures/seal_pup", Name, Size);

    /// <summary>
    /// Without isUpright there is no Perch, so the pup keeps the tilt of its seat and follows the
    /// back as it bends.
    /// </summary>
    [Asset("Attachments/seal_pup")]
    static SceneObject Aboard() => Passengers.Aboard(Name, "Figures/seal_pup", Name, Size);

    [Asset("Stunts/attach_seal_pup")]
    static Stunt_Attach.AttachmentDescriptor Hopped() => Passengers.Hop(Name);

    [Asset("Texts/seal_pup")]
    static TextTable Words() => new("""
        STUNT_ATTACH_SEAL_PUP | Signed and sealed! | Rangerobbt! | Bébé à bord ! | Cucciolo a bordo! | ¡Bebé a bordo! | 小海豹上车！
        """);

    [Asset("Figures/seal_pup")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Name);
        // The height equals the body's upright radius of 0.55, which puts the belly at zero, where
        // the seat holds it.
        var all = figure.Node("all", new(0, 0.55f, 0)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(1.15f, 0.55f, 0.58f), s_coat, 1, 7, 10, 0.01f);
            m.Boulder(new(0.1f, -0.14f, 0), new(1, 0.44f, 0.5f), s_belly, 2, 6, 10, 0);
        });
        var head = all.Node("head", new(0.85f, 0.3f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.15f, 0.12f, 0), new(0.52f, 0.48f, 0.5f), s_coat, 3, 7, 10, 0);
            m.Boulder(new(0.62f, 0.1f, 0), new(0.09f, 0.08f, 0.1f), Dark, 1, 5, 7, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.5f, 0, side * 0.13f), new(0.2f, 0.15f, 0.17f), s_belly, 1, 5, 7, 0);
                m.Boulder(new(0.46f, 0.28f, side * 0.3f), new(0.15f, 0.17f, 0.12f), Dark, 1, 6, 8, 0);
                m.Boulder(new(0.56f, 0.35f, side * 0.35f), new(0.05f), Snow, 1, 4, 6, 0);
            }
        });
        head.LocalEulerAngles = new(0, 30, 0);

        // In front of somebody in a football shirt, it sometimes shows what it can do.
        head.Mimics("jersey", m => Dressed.Ball(m, new(0.74f, 0.62f, 0), 0.44f));
        // Both flukes hang on one joint and beat together, while each flipper below has its own.
        all.Node("tail", new(-1, 0, 0)).Mesh(m =>
        {
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Limb(Vector3.Zero, new(-0.6f, 0.1f, side * 0.32f), 0.16f, 0.2f, s_coat, 5);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
            all.Node(side < 0 ? "flipper_l" : "flipper_r", new(0.4f, -0.18f, side * 0.5f))
                .Mesh(m => m.Limb(Vector3.Zero, new(-0.3f, -0.22f, side * 0.46f), 0.14f, 0.2f, s_coat, 5));
        // This clip goes in as the "run" state, whatever its own name. The flippers are mirrored,
        // so -40 on one side and 40 on the other make the same stroke.
        var slide = new Clip("slide", 0.5f, loops: true).Turn("all", (0, -3), (0.25f, 4), (0.5f, -3)).Turn("head", (0, 6), (0.25f, 16), (0.5f, 6))
            .Turn("tail", (0, 16), (0.25f, -16), (0.5f, 16))
            .Turn("flipper_l", (0, Vector3.Zero), (0.25f, new(-40, 0, 0)), (0.5f, Vector3.Zero))
                .Turn("flipper_r", (0, Vector3.Zero), (0.25f, new(40, 0, 0)), (0.5f, Vector3.Zero));
        // No Move here, unlike for passengers that stand on their feet: the belly is at the origin
        // already. The raised head only sways, between -34 and -24.
        var aboard = new Clip("aboard", 0.8f, loops: true).Turn("all", -14).Turn("head", (0, -34), (0.4f, -24), (0.8f, -34))
            .Turn("tail", (0, 20), (0.4f, -10), (0.8f, 20));
        return figure.AddPassengerParts(Name, slide, aboard);
    }

    /// <summary>
    /// Two barks, the second wider at its start and lower at its end: 420 to 620 is followed by 462
    /// to 558, and 560 to 300 by 616 to 270. They are over at 0.37 of the 0.4 s.
    /// </summary>
    static Sound Bark(string name, float from, float to) => Track.Cook(name, 0.4f, -18, t =>
        t.Tone(0, 0.14f, from, to, 0.3f, Wave.Saw, 0.01f, 3).Tone(0.17f, 0.2f, from * 1.1f, to * 0.9f, 0.3f, Wave.Saw, 0.01f, 3));

    [Asset("Sounds/seal_pup_joy")]
    static Sound Joy() => Bark("seal_pup_joy", 420, 620);

    [Asset("Sounds/seal_pup_woe")]
    static Sound Woe() => Bark("seal_pup_woe", 560, 300);
}
