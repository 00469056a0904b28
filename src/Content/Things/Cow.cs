/*
 * Makes the cow in two layers: a placed object that can be carried off, and an animated figure
 * that it shows through a ModelRenderer. Build hands Shows to CarriedOff, Shows loads the figure,
 * and Figure joins the body's nodes to the rules from MakeRules. The boolean "flail" chooses
 * between chewing and kicking. Clips address nodes by name, so a node and its tracks must be
 * renamed together.
 */
using System.Numerics;

namespace Vornhale.Content;

/// <summary>A cow beside the track, who goes on chewing until something picks her up.</summary>
static class Cow
{
    /// <summary>
    /// Shared by the model, the mesh's category and the animator rules, so that they stay in step.
    /// </summary>
    const string Kind = "cow";

    static readonly Colour s_hide = Colour.Hex("#FFF2E4"), s_patch = Colour.Hex("#6A4A5E"), s_nose = Colour.Hex("#FFA8A0"), s_horn = Colour.Hex("#FFE6B0");

    /// <summary>
    /// The height of 1.75 sets her on her feet: the hooves end 1.42 below the figure's middle,
    /// which is about 1.78 at the scale of 1.25.
    /// </summary>
    [Asset("Course/cow")]
    static SceneObject Build() => Make.Template(Kind).CarriedOff("Effects/snow_puff", new(0, 1.75f, 4), body => body.Shows(isRunning: false));

    public static SceneObject Shows(this SceneObject o, bool isRunning) => o.With<ModelRenderer>(cow =>
    {
        (cow.model, cow.scale) = (new Model(Kind, AssetStore.Load<ModelMesh>("Figures/cow")), 1.25f);
        // Must match the condition in MakeRules. When it is not set, the rules lead to chewing.
        if (isRunning) cow.initialBooleans = [new() { name = "flail", value = true }];
    });

    /// <summary>The cow's figure, whose origin is its middle.</summary>
    [Asset("Figures/cow")]
    static SceneObject Figure()
    {
        var figure = Make.Template(Kind);
        // Everything hangs below this node, so that head, legs and tail follow the body, while
        // each can still turn about its own origin.
        var all = figure.Node("all", Vector3.Zero).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(1.35f, 0.8f, 0.72f), s_hide, 2, 6, 10, 0.03f);
            // Patches are lumps sunk into the body and pushed towards negative z, so they break
            // through the hide on that side only: this one reaches z = -0.82, the body -0.72.
            m.Boulder(new(-0.45f, 0.22f, -0.2f), new(0.62f, 0.56f, 0.62f), s_patch, 3, 5, 8, 0.1f);
            m.Boulder(new(0.7f, -0.05f, -0.28f), new(0.4f, 0.42f, 0.5f), s_patch, 4, 5, 8, 0.1f);
            m.Boulder(new(-0.5f, -0.72f, 0), new(0.32f, 0.2f, 0.28f), s_nose, 1, 4, 7, 0);
        });
        var head = all.Node("head", new(1.1f, 0.25f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0.65f, 0.3f, 0), 0.45f, 0.36f, s_hide, 8);
            m.Limb(new(0.6f, 0.3f, 0), new(1.15f, 0.1f, 0), 0.38f, 0.28f, s_hide, 8);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(0.55f, 0.55f, side * 0.2f), new(0.5f, 0.92f, side * 0.45f), 0.09f, 0.02f, s_horn, 5);
                m.Limb(new(0.4f, 0.45f, side * 0.3f), new(0.25f, 0.37f, side * 0.75f), 0.13f, 0.04f, s_patch, 5);
                m.Boulder(new(0.85f, 0.37f, side * 0.32f), new(0.08f, 0.1f, 0.06f), Palette.Dark, 1, 4, 5, 0);
            }
        });
        // The jaw is a child of the head and follows its turns. The flower is part of the jaw's
        // mesh, so it bobs with every bite.
        head.Node("jaw", new(1.05f, 0.05f, 0)).Mesh(m =>
        {
            m.Limb(new(0, 0.04f, 0), new(0.24f, -0.03f, 0), 0.31f, 0.27f, s_nose, 8);

            // A flower that she has been at for a while.
            m.Limb(new(0.2f, -0.1f, -0.22f), new(0.45f, -0.28f, -0.42f), 0.03f, 0.03f, Palette.SpruceLight, 4);
            m.Boulder(new(0.5f, -0.32f, -0.46f), new(0.12f), Palette.Sun, 1, 4, 6, 0);
        });
        // Both right legs stand 0.15 further back than the left ones, so that from the side they
        // are not hidden exactly behind them.
        foreach (var (name, x, side) in (ReadOnlySpan<(string, float, float)>)[("front_l", 0.85f, -1), ("front_r", 0.7f, 1), ("back_l", -0.85f, -1),
            ("back_r", -1, 1)])
            all.Node(name, new(x, -0.4f, side * 0.4f)).Mesh(m =>
            {
                // Starts above the joint, so that the top of the leg stays buried in the body when
                // it swings.
                m.Limb(new(0, 0.1f, 0), new(0, -0.85f, 0), 0.2f, 0.14f, s_hide, 6);
                m.Limb(new(0, -0.85f, 0), new(0, -1.02f, 0), 0.16f, 0.17f, s_patch, 6);
            });
        all.Node("tail", new(-1.16f, 0.3f, 0)).Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(-0.15f, -0.95f, 0), 0.07f, 0.05f, s_hide, 5);
            m.Boulder(new(-0.16f, -1.05f, 0), new(0.14f, 0.2f, 0.14f), s_patch, 1, 4, 6, 0);
        });
        // The Animator has to be added before the ModelMesh, whose setup fetches it from the
        // figure.
        return figure.LooksAround(yaw: 60).With<Animator>(a => a.rules = MakeRules())
            .With<ModelMesh>(mesh => (mesh.category, mesh.animator) = (Kind, figure.Get<Animator>()))
            .Speaks(says => says.knockOver.sounds = [SoundTemplates.Load("moo")]);
    }

    static AnimatorRules MakeRules()
    {
        // Each track ends on the value it began with, so the loop has no jump. The jaw rests from
        // 1.4 to 2, while the head swings over from -8 to 12, and again from 2.8 to the end.
        var chew = new Clip("chew", 3.2f, loops: true).Ease(EaseKind.SineInOut).Turn("head", (0, -14), (1.4f, -8), (1.8f, 12), (2.6f, 8), (3.2f, -14))
            .Turn("tail", (0, -8), (1.1f, -8), (1.35f, -46), (1.6f, 10), (1.9f, -8), (3.2f, -8))
            .Move("jaw", (0, Vector3.Zero), (0.2f, new(0, -0.1f, 0.08f)), (0.4f, new(0, 0, -0.06f)), (0.6f, new(0, -0.1f, 0.08f)), (0.8f, Vector3.Zero),
                (1, new(0, -0.1f, 0.08f)),
                (1.2f, new(0, 0, -0.06f)), (1.4f, Vector3.Zero), (2, Vector3.Zero), (2.2f, new(0, -0.1f, 0.08f)), (2.4f, new(0, 0, -0.06f)),
                    (2.6f, new(0, -0.1f, 0.08f)), (2.8f, Vector3.Zero), (3.2f, Vector3.Zero));

        // No ground anywhere, but the legs keep looking for it.
        var flail = new Clip("flail", 0.5f, loops: true).Turn("head", (0, 22), (0.25f, 34), (0.5f, 22)).Turn("tail", (0, -120), (0.25f, -150), (0.5f, -120))
            .Turn("jaw", -20)
            .Turn("front_l", (0, 70), (0.25f, 10), (0.5f, 70)).Turn("front_r", (0, 10), (0.25f, 70), (0.5f, 10))
                .Turn("back_l", (0, -70), (0.25f, -10), (0.5f, -70)).Turn("back_r", (0, -10), (0.25f, -70), (0.5f, -10));
        // Both ways test the same boolean in opposite senses, so she returns to chewing once it is
        // cleared.
        return new AnimatorRules(Kind).State("chew", chew).State("flail", flail).Go("chew", "flail", "flail", 0.15f).Go("flail", "chew", "!flail");
    }

    [Asset("Sounds/moo")]
    static Sound Moo() => Track.Cook("moo", 1.3f, -17, t =>
    {
        // The second tone lies almost an octave above the first, 302 over 150 and 388 over 196,
        // and the slight mismatch roughens the voice. Both end at 1.25, inside the track's 1.3.
        t.Tone(0, 1.25f, 150, 196, 0.3f, Wave.Saw, 0.12f, 1.4f, tremble: 0.02f).Tone(0, 1.25f, 302, 388, 0.1f, Wave.Saw, 0.2f, 1.6f, tremble: 0.02f);
        t.Noise(0, 1.1f, 620, 900, 0.12f, 0.3f, 0.1f, 2);
    });
}
