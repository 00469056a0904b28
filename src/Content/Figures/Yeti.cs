/*
 * Builds the yeti's figure and the rules that animate it. Figure sets up the tree of nodes, with
 * the elbows below the arms and the jaw below the head, then adds the animator, footsteps, model
 * data and voice in one chain of calls. MakeRules moves the nodes by name, and the model data
 * looks some of them up by name too, so a new name has to be changed in each of these places.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>The yeti: big, pale, and slower of mind than of foot. He runs along x on his knuckles; his origin is on the ground below him.</summary>
static class Yeti
{
    [Asset("Figures/yeti")]
    static SceneObject Figure()
    {
        var figure = Make.Template("yeti");
        // The height of 1.7 brings fists and feet down to the ground together: the middle of a
        // fist is at 1.7 + 0.35 - 0.95 - 0.9 = 0.2, that of a foot at 1.7 - 0.45 - 1.1 = 0.15.
        // Change it only along with the limbs.
        var all = figure.Node("all", new(0, 1.7f, 0)).Mesh(m =>
        {
            m.Boulder(new(-0.1f, 0, 0), new(1.45f, 1.05f, 1.15f), Fur, 3, 7, 10, 0.07f);
            m.Boulder(new(0.5f, 0.35f, 0), new(1.15f, 0.95f, 1.25f), Fur, 6, 7, 10, 0.07f);
            m.Boulder(new(0.1f, -0.3f, 0), new(1.15f, 0.8f, 0.95f), FurShade, 8, 6, 9, 0.05f);
        });
        // An empty node that marks a place on the back; the model data below asks for it by name.
        all.Node("harness", new(-1.3f, 0.4f, 0));
        var head = all.Node("head", new(1.35f, 0.75f, 0)).Mesh(m =>
        {
            m.Boulder(new(0.2f, 0.1f, 0), new(0.78f, 0.74f, 0.8f), Fur, 12, 7, 10, 0.05f);
            // The bare face reaches x = 0.5 + 0.58 = 1.08, a little beyond the fur at 0.2 + 0.78 =
            // 0.98. If it were set further back, the fur would swallow it.
            m.Boulder(new(0.5f, 0.06f, 0), new(0.58f, 0.52f, 0.6f), DeepIce, 1, 6, 9, 0);
            m.Box(new(0.78f, 0.44f, 0), new(0.5f, 0.16f, 0.95f), FurShade, -0.15f);
            m.Boulder(new(1.05f, 0.08f, 0), new(0.14f, 0.12f, 0.18f), Trousers, 1, 5, 7, 0);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1])
            {
                m.Limb(new(0.1f, 0.62f, side * 0.5f), new(0.32f, 1.15f, side * 0.82f), 0.15f, 0.02f, Cream, 6);
                m.Boulder(new(0.84f, 0.24f, side * 0.3f), new(0.2f, 0.17f, 0.2f), Snow, 1, 5, 7, 0);
                // The pupil ends at x = 1.07 and the white of the eye at 1.04, so it stands out by
                // only 0.03. Move the two together.
                m.Boulder(new(0.98f, 0.23f, side * 0.33f), new(0.09f, 0.1f, 0.12f), Dark, 1, 5, 7, 0);
            }
        });
        head.Node("jaw", new(0.45f, -0.28f, 0)).Mesh(m =>
        {
            m.Box(new(0.3f, -0.08f, 0), new(0.72f, 0.26f, 0.86f), DeepIce);
            // The teeth belong to the mesh of the jaw, so they move with it when the mouth opens.
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Cone(new(0.58f, 0, side * 0.3f), 0.1f, 0.32f, Snow, 5);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            // Negative z is the left side, as he looks along x. The ending completes the names
            // that the clips use for arm, elbow and leg.
            var end = side < 0 ? "l" : "r";
            var arm = all.Node("arm_" + end, new(0.85f, 0.35f, side * 1.05f)).Mesh(m =>
            {
                m.Boulder(Vector3.Zero, new(0.5f, 0.5f, 0.42f), Fur, 2, 5, 8, 0.06f);
                m.Limb(Vector3.Zero, new(0, -1, 0), 0.42f, 0.34f, Fur, 8);
            });
            // The elbow is a child of the arm and so adds its own bend to the swing of the
            // shoulder. The forearm starts 0.1 above the joint and overlaps the upper arm, which
            // keeps the bend closed.
            arm.Node("elbow_" + end, new(0, -0.95f, 0)).Mesh(m =>
            {
                m.Limb(new(0, 0.1f, 0), new(0, -0.75f, 0), 0.36f, 0.46f, FurShade, 8);
                m.Boulder(new(0.05f, -0.9f, 0), new(0.4f, 0.3f, 0.36f), DeepIce, 2, 5, 7, 0.05f);
            });
            all.Node("leg_" + end, new(-0.8f, -0.45f, side * 0.6f)).Mesh(m =>
            {
                m.Limb(new(0, 0.1f, 0), new(0, -0.95f, 0), 0.46f, 0.36f, Fur, 8);
                m.Boulder(new(0.18f, -1.1f, 0), new(0.52f, 0.2f, 0.34f), DeepIce, 2, 5, 7, 0.04f);
            });
        }
        all.Node("saddle", new(-0.45f, 1.36f, 0));
        return figure.LooksAround(back: 0.3f).With<Animator>(a => a.rules = MakeRules()).AddFootsteps().With<ModelMesh>(mesh =>
        {
            (mesh.category, mesh.iconName) = (Kinds.Yeti, "icon yeti");
            // This finds the animator that With<Animator> set up earlier in the chain, so that
            // call has to stay ahead of this one.
            mesh.animator = figure.Get<Animator>();
            // The names must be those of the nodes created above.
            mesh.nodes = FigureParts.Nodes(figure, "all", "harness", "saddle", "head");
        }).Speaks(says => says.Answer("yeti_roar", "yeti_grumble"));
    }

    static AnimatorRules MakeRules()
    {
        // The keys of "run" are written as parts of this length. Changing it alters the pace
        // without pulling body, limbs and footsteps apart.
        const float stride = 0.56f;
        // Arms and legs swing against each other: at the start the left arm is at 46 and the left
        // leg at -42. Left and right differ by 14 degrees at most, so he bounds instead of
        // walking. The front steps fall at 0 and 0.07, the back ones half a stride later, at 0.28
        // and 0.35.
        var run = new Clip("run", stride, loops: true)
            .Move("all", (0, Vector3.Zero), (stride / 2, new(0, 0.28f, 0)), (stride, Vector3.Zero)).Turn("all", (0, -6), (stride / 2, 7), (stride, -6))
                .Turn("head", (0, 8), (stride / 2, -8), (stride, 8))
            .Turn("arm_l", (0, 46), (stride / 2, -36), (stride, 46)).Turn("arm_r", (0, 32), (stride / 2, -46), (stride, 32))
                .Turn("elbow_l", (0, 6), (stride / 2, 40), (stride, 6)).Turn("elbow_r", (0, 6), (stride / 2, 40), (stride, 6))
            .Turn("leg_l", (0, -42), (stride / 2, 40), (stride, -42)).Turn("leg_r", (0, -32), (stride / 2, 48), (stride, -32))
                .Turn("jaw", (0, -4), (stride / 2, -12), (stride, -4))
            .Steps(Footsteps.Front, 0, 0.07f).Steps(Footsteps.Back, stride / 2, stride / 2 + 0.07f);
        // The arms paddle against each other: the left goes from 96 to 110 and back while the
        // right goes from 108 to 92 and back.
        var leap = new Clip("leap", 0.8f, loops: true).Turn("all", 10).Turn("head", 6).Turn("jaw", (0, -22), (0.4f, -30), (0.8f, -22))
            .Turn("arm_l", (0, 96), (0.4f, 110), (0.8f, 96)).Turn("arm_r", (0, 108), (0.4f, 92), (0.8f, 108)).Turn("leg_l", -50).Turn("leg_r", -36);
        // He sticks out his chest and beats it with one fist after the other.
        var roar = new Clip("trick", 0.7f).Ease(EaseKind.BackOut).Turn("all", (0, 0), (0.15f, 46)).Turn("head", (0, 0), (0.15f, -14))
            .Turn("jaw", (0, 0), (0.15f, -38))
            .Turn("arm_l", (0, new(0, 0, 40)), (0.15f, new(60, 0, 30)), (0.35f, new(10, 0, 40)), (0.55f, new(60, 0, 30)))
                .Turn("arm_r", (0, new(0, 0, 40)), (0.15f, new(-10, 0, 40)), (0.35f, new(-60, 0, 30)), (0.55f, new(-10, 0, 40)))
            .Turn("elbow_l", 96).Turn("elbow_r", 96).Turn("leg_l", -50).Turn("leg_r", -40);
        // Only jaw and limbs move here; the clip does not turn "all". Arms and legs swing in
        // opposite senses, and the equal first and last keys close the loop.
        var tumble = new Clip("tumble", 0.7f, loops: true).Turn("jaw", -30)
            .Turn("arm_l", (0, new(30, 0, 120)), (0.35f, new(70, 0, -60)), (0.7f, new(30, 0, 120)))
            .Turn("arm_r", (0, new(-60, 0, -50)), (0.35f, new(-20, 0, 130)), (0.7f, new(-60, 0, -50)))
            .Turn("leg_l", (0, 60), (0.35f, -60), (0.7f, 60)).Turn("leg_r", (0, -60), (0.35f, 50), (0.7f, -60));
        // Either "tumble" or "flail" brings him into the tumbling state from any other, but he
        // leaves it only when both are off. If "flail" ends while "tumble" is still set, he goes
        // on tumbling. Afterwards he enters "run", and from there "leap" if he is not on the
        // ground.
        return new AnimatorRules("yeti").Parameter("speed").Parameter("rotation")
            .State("run", run).State("leap", leap).State("trick", roar).State("tumble", tumble)
            .Go(null, "tumble", "tumble", 0.1f).Go(null, "tumble", "flail", 0.1f).Go("tumble", "run", "!tumble & !flail", 0.2f)
            .Go("leap", "trick", "trick", 0.08f).Go("trick", "leap", "!trick", 0.15f).Go("leap", "run", "on_ground", 0.1f)
                .Go("run", "leap", "!on_ground", 0.18f);
    }
}
