/*
 * Builds two nearly equal reindeer, one loose and one with a line, through the same Build method,
 * so a change to the body reaches both. Build hangs neck, head and legs on "all", gives the figure
 * its noses, and then adds the animator and the components that depend on it. The clips in
 * MakeRules find their parts by node name. When a "detach" event arrives, DetachHop sets the
 * trigger that starts the "buck" clip.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A reindeer that gallops along x; its origin is on the ground.</summary>
static class Reindeer
{
    /// <summary>
    /// This is also the name of the red-nosed variant in AddNoses, so whoever picks a variant by
    /// this constant cannot misspell it.
    /// </summary>
    public const string Rudolf = "rudolf";

    /// <summary>
    /// Made by the first figure that needs it and then shared by both kinds, so a change to this
    /// object shows in either.
    /// </summary>
    static AnimatorRules? s_rules;

    [Asset("Managers/RudolfManager")]
    static SceneObject Chooser() => Make.Template("RudolfManager").With<RudolfManager>();

    [Asset("Figures/reindeer")]
    static SceneObject Free() => Build("reindeer", false);

    /// <summary>A reindeer with a line behind it. The line is one unit long, and is stretched until it reaches the next one in the team.</summary>
    [Asset("Figures/reindeer_harnessed")]
    static SceneObject Harnessed() => Build("reindeer_harnessed", true);

    static SceneObject Build(string figureName, bool hasLine)
    {
        var figure = Make.Template(figureName);
        var all = figure.Node("all", new(0, 1.6f, 0)).Mesh(m =>
        {
            m.Limb(new(-1.05f, 0, 0), new(0.95f, 0.1f, 0), 0.52f, 0.6f, Hide, 9);
            m.Boulder(new(0.95f, 0.1f, 0), new(0.56f, 0.6f, 0.54f), Hide, 2, 6, 9, 0.03f);
            m.Boulder(new(-1.05f, 0.02f, 0), new(0.5f, 0.53f, 0.5f), Hide, 4, 6, 9, 0.03f);
            m.Boulder(new(1.2f, -0.08f, 0), new(0.46f, 0.52f, 0.42f), Cream, 6, 6, 9, 0.06f);
            m.Boulder(new(-1.52f, 0.25f, 0), new(0.2f, 0.26f, 0.16f), Cream, 2, 5, 7, 0.1f);

            // A blanket and a girth.
            m.Limb(new(-0.45f, 0.05f, 0), new(0.35f, 0.1f, 0), 0.57f, 0.62f, Coat, 9);
            m.Limb(new(0.32f, 0.1f, 0), new(0.46f, 0.1f, 0), 0.65f, 0.65f, Sun, 9);
        });
        // The harness node is there even without a line, because Build later looks it up by name
        // for the ModelMesh.
        var harness = all.Node("harness", new(-0.6f, 0.6f, 0));
        // The box is centred at z = 0.5 and is 1 long, so it starts exactly at the node's origin.
        // Stretching the node along z therefore moves the far end only, and the near end stays on
        // the reindeer's back.
        if (hasLine) harness.Mesh(m => m.Box(new(0, 0, 0.5f), new(0.09f, 0.09f, 1), Coat));
        var neck = all.Node("neck", new(1.2f, 0.35f, 0)).Mesh(m => m.Limb(new(-0.1f, -0.15f, 0), new(0.5f, 0.72f, 0), 0.38f, 0.27f, Hide, 8));
        var head = neck.Node("head", new(0.5f, 0.75f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.05f, 0.08f, 0), new(0.42f, 0.38f, 0.36f), Hide, 1, 6, 9, 0);
            m.Limb(new(0.15f, 0.03f, 0), new(0.78f, -0.16f, 0), 0.29f, 0.22f, Hide, 8);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.28f, 0.2f, side * 0.3f), new(0.1f, 0.12f, 0.08f), Dark, 1, 5, 7, 0);
                m.Limb(new(-0.1f, 0.28f, side * 0.3f), new(-0.3f, 0.42f, side * 0.7f), 0.13f, 0.03f, HideDark, 5);
                // Each antler is a beam from root over fork to tip, with three side branches
                // measured from those points, so moving one point takes its branches along. For
                // side 1, the last branch starts halfway between fork and tip, at (-0.26, 1.375,
                // 0.675).
                Vector3 root = new(-0.02f, 0.36f, side * 0.18f), fork = new(-0.42f, 1, side * 0.55f), tip = new(-0.1f, 1.75f, side * 0.8f);
                m.Limb(root, fork, 0.09f, 0.075f, Cream, 5);
                m.Limb(fork, tip, 0.075f, 0.03f, Cream, 5);
                m.Limb(root + new Vector3(-0.08f, 0.2f, side * 0.06f), new(0.42f, 0.85f, side * 0.34f), 0.07f, 0.025f, Cream, 5);
                m.Limb(fork, fork + new Vector3(-0.42f, 0.42f, side * 0.12f), 0.07f, 0.025f, Cream, 5);
                m.Limb((fork + tip) / 2, (fork + tip) / 2 + new Vector3(0.4f, 0.26f, side * 0.05f), 0.06f, 0.025f, Cream, 5);
            }
        });
        AddNoses(figure, head);
        // The left side is at negative z. These names are used again by the clips, and the knee's
        // name is derived from them.
        foreach (var (name, x, z) in (ReadOnlySpan<(string, float, float)>)[("fore_l", 0.95f, -0.3f), ("fore_r", 0.95f, 0.3f), ("hind_l", -1, -0.3f),
            ("hind_r", -1, 0.3f)])
        {
            var leg = all.Node(name, new(x, -0.25f, z)).Mesh(m => m.Limb(new(0, 0.15f, 0), new(0, -0.68f, 0), 0.27f, 0.15f, Hide, 7));
            // The heights add up to the ground: 1.6 for "all", less 0.25 for the hip, 0.66 for the
            // knee and 0.69 for the hoof, gives 0. The shin starts 0.04 above the knee and so
            // overlaps the thigh, which keeps the joint closed when it bends.
            leg.Node(FourLegs.Knee(name), new(0, -0.66f, 0)).Mesh(m =>
            {
                m.Limb(new(0, 0.04f, 0), new(0, -0.55f, 0), 0.15f, 0.11f, HideDark, 6);
                m.Limb(new(0.02f, -0.5f, 0), new(0.05f, -0.69f, 0), 0.13f, 0.17f, Dark, 6);
            });
        }
        // The Animator has to be added before the ModelMesh, whose setup fetches it from the
        // figure.
        return figure.Breathes(new(0.95f, -0.2f, 0), pause: 1.1f).LooksAround().With<Animator>(a => a.rules = s_rules ??= MakeRules()).AddFootsteps()
            .With<ModelMesh>(mesh =>
        {
            mesh.category = Kinds.Reindeer;
            mesh.animator = figure.Get<Animator>();
            mesh.floatParams = [new() { name = "rotation" }];
            mesh.nodes = FigureParts.Nodes(figure, "all", "harness", "head");
        }).With<DetachHop>().Speaks(says =>
        {
            says.Answer("reindeer_joy", "reindeer_woe");
            // This reads the warning's sounds as they are at this moment, so whatever sets them
            // has to come first.
            says.detach.sounds = says.dismountWarning.sounds;
        });
    }

    /// <summary>A plain nose, and a red one that shines through any snowstorm. Only one reindeer at a time has the red one.</summary>
    static void AddNoses(SceneObject figure, SceneObject head)
    {
        Vector3 tip = new(0.9f, -0.14f, 0);
        var plain = head.Node("nose", tip).Mesh(m => m.Boulder(Vector3.Zero, new(0.17f, 0.17f, 0.18f), Dark, 1, 5, 8, 0));
        var red = head.Node("red_nose", tip).Mesh(m => m.Boulder(Vector3.Zero, new(0.24f, 0.24f, 0.25f), Colour.Hex("#FF2E2E"), 1, 6, 9, 0), Make.Shining);
        red.Node("glow", Vector3.Zero).Mesh(m => Halo.Draw(m, Vector3.Zero, 1.3f, Colour.Hex("#FF4A3A")), Halo.Light);
        // Both noses sit at the same spot, so one has to be off. Until a variant is chosen, the
        // plain one shows; the glow is a child of the red nose and goes dark with it.
        red.SetActive(false);
        figure.With<ModelMakeup>(makeup => (makeup.category, makeup.variants) =
            (Kinds.Reindeer, [new() { name = "plain", objects = [plain] }, new() { name = Rudolf, objects = [red] }]));
    }

    /// <summary>Makes the reindeer jump for joy when it is let loose.</summary>
    sealed class DetachHop : Component
    {
        public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
        {
            // Other events are ignored, and without an Animator nothing happens. The event and the
            // trigger merely share a name.
            if (modelEvent.name == "detach") Object.Get<Animator>()?.SetTrigger("detach");
        }
    }

    static AnimatorRules MakeRules()
    {
        // The body's keys are derived from this length, so the gallop can be made faster or slower
        // here alone. The fore legs start 0.14 of a cycle apart and the hind legs 0.12, so each
        // pair lands almost together.
        const float stride = 0.46f;
        var gallop = new Clip("gallop", stride, loops: true)
            .Move("all", (0, Vector3.Zero), (stride / 2, new(0, 0.3f, 0)), (stride, Vector3.Zero)).Turn("all", (0, 6), (stride / 2, -7), (stride, 6))
                .Turn("neck", (0, -10), (stride / 2, 8), (stride, -10))
            .Stride("fore_l", 0, 48, 48, 74).Stride("fore_r", 0.86f, 48, 48, 74).Stride("hind_l", 0.5f, 48, 48, 74).Stride("hind_r", 0.38f, 48, 48, 74);
        var leap = new Clip("leap", 0.7f, loops: true).Turn("all", (0, 6), (0.35f, 2), (0.7f, 6)).Turn("neck", -8).Turn("fore_l", 62).Turn("fore_knee_l", -80)
            .Turn("fore_r", 44).Turn("fore_knee_r", -66).Turn("hind_l", -56).Turn("hind_r", -42);
        // The full turn is over at 0.62, and as 360 degrees look the same as 0, the reindeer faces
        // forwards again for the rest of the clip.
        var trick = new Clip("trick", 0.7f).Turn("all", (0, Vector3.Zero), (0.62f, new(0, 360, 0))).Turn("neck", 14).Turn("fore_l", 70).Turn("fore_r", 70)
            .Turn("fore_knee_l", -110).Turn("fore_knee_r", -110).Turn("hind_l", -60).Turn("hind_r", -60);
        // Each track begins and ends at zero, so the jump starts from the rest pose and comes back
        // to it before the gallop takes over.
        var buck = new Clip("buck", 0.7f).Turn("all", (0, 0), (0.2f, 26), (0.45f, -22), (0.7f, 0))
            .Move("all", (0, Vector3.Zero), (0.3f, new(0, 0.9f, 0)), (0.7f, Vector3.Zero)).Turn("neck", (0, 0), (0.2f, 20), (0.45f, -26), (0.7f, 0))
            .Turn("hind_l", (0, 0), (0.45f, -86), (0.7f, 0)).Turn("hind_r", (0, 0), (0.45f, -78), (0.7f, 0)).Turn("fore_l", (0, 0), (0.2f, 70), (0.7f, 0))
                .Turn("fore_r", (0, 0), (0.2f, 60), (0.7f, 0));
        var stand = new Clip("stand", 1.6f, loops: true).Turn("neck", (0, 0), (0.8f, -8), (1.6f, 0)).Turn("head", (0, 0), (0.5f, 6), (1.6f, 0));
        // Leaping and standing are both entered from "gallop", and a trick starts in the leap and
        // returns to it.
        return new AnimatorRules("reindeer").Parameter("rotation").Parameter("speed")
            .State("gallop", gallop).State("leap", leap).State("trick", trick).State("buck", buck).State("stand", stand)
            .Go(null, "buck", "detach", 0.08f).Go("buck", "gallop", "", 0.12f, after: 1)
            .Go("leap", "trick", "trick", 0.08f).Go("trick", "leap", "!trick", 0.15f).Go("leap", "gallop", "on_ground", 0.1f)
                .Go("gallop", "leap", "!on_ground", 0.15f)
            .Go("gallop", "stand", "idle", 0.2f).Go("stand", "gallop", "!idle", 0.2f);
    }
}
