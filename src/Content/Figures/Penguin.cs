/*
 * Builds the penguin's template: a body of simple shapes, an animator and the sounds it answers
 * with. AddBody comes first, because the later steps and the clips look its nodes up by name. The
 * animator has to be on the figure before ModelMesh is set up, which fetches it from there.
 * MakeRules then switches between sliding on the ground, flapping in the air, a trick and a
 * tumble.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>A penguin that toboggans on its belly; its origin is under the belly.</summary>
static class Penguin
{
    [Asset("Figures/penguin")]
    static SceneObject Figure()
    {
        var figure = Make.Template("penguin");
        AddBody(figure);
        figure.With<Animator>(a => a.rules = MakeRules()).With<Passengers.FreezesWithHim>();
        return figure.LooksAround().With<ModelMesh>(mesh =>
        {
            mesh.category = Kinds.Penguin;
            mesh.animator = figure.Get<Animator>();
            mesh.nodes = FigureParts.Nodes(figure, "all", "harness", "saddle", "head");
        }).Speaks(says =>
        {
            says.Answer("penguin_joy", "penguin_woe");
            says.attach.sounds = says.attachmentIgnite.sounds = [SoundTemplates.Load("penguin_joy")];
            says.detach.sounds = [SoundTemplates.Load("penguin_woe")];
        });
    }

    static void AddBody(SceneObject figure)
    {
        var all = figure.Node("all", new(0, 0.75f, 0)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(1.7f, 0.78f, 0.92f), Trousers, 1, 7, 10, 0.02f);
            // The white belly sits lower and a little further forward than the dark body: its
            // underside is at -0.80 against -0.78, its top at 0.52 against 0.78. So it shows below
            // and in front, while the back stays dark.
            m.Boulder(new(0.12f, -0.14f, 0), new(1.62f, 0.66f, 0.86f), Snow, 2, 7, 10, 0.02f);
            m.Limb(new(-1.4f, 0.1f, 0), new(-2.05f, 0.3f, 0), 0.32f, 0.06f, Trousers, 5);
        });
        all.Node("harness", new(-1.5f, 0.3f, 0));
        all.Node("saddle", new(-0.3f, 1, 0));
        all.Node("head", new(1.3f, 0.38f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.25f, 0.1f, 0), new(0.66f, 0.6f, 0.6f), Trousers, 3, 7, 10, 0);
            // The same trick gives the head a white face, which reaches 0.96 forward against 0.91
            // for the dark skull.
            m.Boulder(new(0.36f, -0.02f, 0), new(0.6f, 0.44f, 0.56f), Snow, 3, 7, 10, 0);
            m.Limb(new(0.8f, -0.02f, 0), new(1.36f, -0.1f, 0), 0.2f, 0.02f, Glass, 6);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Boulder(new(0.56f, 0.2f, side * 0.46f), new(0.19f, 0.21f, 0.14f), Snow, 4, 5, 7, 0);
                m.Boulder(new(0.63f, 0.2f, side * 0.56f), new(0.09f, 0.12f, 0.08f), Dark, 5, 5, 7, 0);
            }
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var end = side < 0 ? "l" : "r";
            // Wings and feet are drawn from their node's origin, so that a clip turning the node
            // swings them from the shoulder or ankle.
            all.Node("wing_" + end, new(0.5f, 0.05f, side * 0.84f)).Mesh(m => m.Limb(Vector3.Zero, new(-1.5f, 0.1f, side * 0.42f), 0.28f, 0.12f, Trousers, 5));
            all.Node("foot_" + end, new(-1.4f, -0.1f, side * 0.3f)).Mesh(m => m.Limb(Vector3.Zero, new(-0.6f, -0.1f, side * 0.2f), 0.2f, 0.14f, Glass, 5));
        }
    }

    static AnimatorRules MakeRules()
    {
        // The looping clips end on the pose they start with, or they would jerk at each repeat.
        // Here the feet paddle in opposite directions.
        var slide = new Clip("slide", 0.5f, loops: true).Turn("all", (0, 0), (0.25f, 2.5f), (0.5f, 0)).Turn("head", (0, 0), (0.2f, 7), (0.5f, 0))
            .Turn("wing_l", (0, Vector3.Zero), (0.25f, new(14, 0, 0)), (0.5f, Vector3.Zero))
                .Turn("wing_r", (0, Vector3.Zero), (0.25f, new(-14, 0, 0)), (0.5f, Vector3.Zero))
            .Turn("foot_l", (0, 18), (0.25f, -18), (0.5f, 18)).Turn("foot_r", (0, -18), (0.25f, 18), (0.5f, -18));
        // It does believe that it can fly.
        var flap = new Clip("flap", 0.22f, loops: true).Turn("all", 6).Turn("head", 12)
            .Turn("wing_l", (0, new(0, -48, -62)), (0.11f, new(0, -48, 40)), (0.22f, new(0, -48, -62)))
                .Turn("wing_r", (0, new(0, 48, -62)), (0.11f, new(0, 48, 40)), (0.22f, new(0, 48, -62)));
        // Rolls once about the long axis within 0.6 s, then holds for the last 0.1 s.
        var trick = new Clip("trick", 0.7f).Turn("all", (0, Vector3.Zero), (0.6f, new(360, 0, 0))).Turn("head", 10).Turn("wing_l", 0, -50, -60)
            .Turn("wing_r", 0, 50, -60);
        // A turn of -360 looks the same as 0, so the somersault repeats without a jump. The wings
        // get different angles to flail out of step.
        var tumble = new Clip("tumble", 0.6f, loops: true).Turn("all", (0, 0), (0.3f, -180), (0.6f, -360)).Turn("head", (0, -20), (0.3f, 30), (0.6f, -20))
            .Turn("wing_l", (0, new(80, 0, 0)), (0.3f, new(-60, 0, 0)), (0.6f, new(80, 0, 0)))
            .Turn("wing_r", (0, new(50, 0, 0)), (0.3f, new(-80, 0, 0)), (0.6f, new(50, 0, 0)));
        // Either "tumble" or "flail" starts the tumble, but both must be off to end it. It leads
        // to "slide" even in the air, from where "!on_ground" goes on to "flap". A trick starts
        // from "flap" alone and returns there, so a landing during a trick reaches "slide" by way
        // of "flap".
        return new AnimatorRules("penguin").Parameter("speed").Parameter("rotation")
            .State("slide", slide).State("flap", flap).State("trick", trick).State("tumble", tumble)
            .Go(null, "tumble", "tumble", 0.1f).Go(null, "tumble", "flail", 0.1f).Go("tumble", "slide", "!tumble & !flail", 0.2f)
            .Go("flap", "trick", "trick", 0.1f).Go("trick", "flap", "!trick", 0.15f).Go("flap", "slide", "on_ground", 0.1f)
                .Go("slide", "flap", "!on_ground", 0.15f);
    }
}
