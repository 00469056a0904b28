/*
 * Builds the reporter as a tree of nodes, poses him with two looping clips, and leaves the choice
 * between them to an Animator and a FootballReporerController. The clips find the parts by node
 * name, so a renamed part needs the same change in the clips. Torso, head and arms hang on the
 * hips, but the legs hang on the figure, so he can sway without moving his feet. The stool belongs
 * to the body and is there in both poses.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The reporter by the track, with a microphone. Sometimes he sits on his folding stool, as there is nothing to report. He is built to face along -z, and turns
/// towards the rider.
/// </summary>
static class Reporter
{
    static readonly Colour s_coat = Colour.Hex("#D8B078"), s_coatShade = Colour.Hex("#A8805A"), s_hat = Colour.Hex("#5A6494"), s_fluff = Colour.Hex("#8A8FB4");

    [Asset("Course/reporter")]
    static SceneObject Build()
    {
        var reporter = Make.Template("reporter").SweptAway("Effects/snow_puff");
        var body = reporter.Node("body", new(0, 0, 3.4f));
        var figure = body.Node("figure", Vector3.Zero);
        // Scales the person alone. The stool is a sibling of the figure, so its measures are not
        // affected.
        figure.LocalScale = new(DrawnSize.Figure);
        var hips = figure.Node("hips", new(0, 1.16f, 0)).Mesh(m =>
        {
            // A trench coat, belted.
            m.Limb(new(0, -0.3f, 0), new(0, 0.18f, 0), 0.62f, 0.44f, s_coat, 9);
            m.Limb(new(0, 0.18f, 0), new(0, 1, 0), 0.46f, 0.42f, s_coat, 9);
            // The belt also hides the joint at 0.18, where the skirt of the coat, 0.44 wide, meets
            // the upper part, 0.46 wide.
            m.Limb(new(0, 0.14f, 0), new(0, 0.27f, 0), 0.48f, 0.48f, s_coatShade, 9);
            m.Prism([new(-0.2f, 1), new(0.2f, 1), new(0, 0.56f)], 0.06f, Cream, -0.42f);
            m.Box(new(0, 0.72f, -0.46f), new(0.09f, 0.4f, 0.04f), Coat);
        });
        // Head and arms are children of the hips, so they follow when the clips tip the torso.
        hips.Node("head", new(0, 1.05f, 0)).Mesh(m =>
        {
            m.Boulder(new(0, 0.42f, 0), new(0.46f, 0.46f, 0.46f), Skin, 1, 7, 10, 0);
            m.Boulder(new(0, 0.36f, -0.48f), new(0.1f, 0.1f, 0.12f), Colour.Hex("#F29E7C"), 1, 4, 6, 0);
            m.Limb(new(0, 0.64f, 0), new(0, 0.7f, 0), 0.72f, 0.7f, s_hat, 11);
            m.Limb(new(0, 0.7f, 0), new(0, 1.04f, 0), 0.46f, 0.4f, s_hat, 9);
            m.Box(new(0.22f, 0.92f, -0.42f), new(0.3f, 0.22f, 0.03f), Snow, 0.2f);
            foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Boulder(new(side * 0.17f, 0.5f, -0.41f), new(0.07f, 0.1f, 0.05f), Dark, 1, 5, 7, 0);
        });
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var end = side < 0 ? "_l" : "_r";
            // The leg starts at 1, its knee is 0.48 lower, and the shoe ends 0.54 below that, so
            // the sole is at about -0.02, on the ground. The shin is a child of the leg, which
            // lets the knee bend.
            figure.Node("leg" + end, new(side * 0.24f, 1, 0)).Mesh(m => m.Limb(new(0, 0.06f, 0), new(0, -0.48f, 0), 0.24f, 0.2f, s_hat, 7))
                .Node("shin" + end, new(0, -0.48f, 0)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(0, -0.4f, 0), 0.2f, 0.17f, s_hat, 7);
                m.Boulder(new(0, -0.42f, -0.1f), new(0.17f, 0.12f, 0.3f), Dark, 1, 5, 8, 0);
            });
            var arm = hips.Node("arm" + end, new(side * 0.46f, 0.88f, 0)).Mesh(m =>
            {
                m.Limb(Vector3.Zero, new(side * 0.08f, -0.62f, 0), 0.19f, 0.15f, s_coat, 7);
                m.Boulder(new(side * 0.09f, -0.72f, 0), new(0.15f), Skin, 1, 5, 7, 0);
            });
            // Only the right arm has the microphone. As its child, it points on along the arm and
            // goes wherever the arm is turned.
            if (side > 0)
                arm.Node("microphone", new(0.09f, -0.76f, 0)).Mesh(m =>
                {
                    m.Limb(new(0, 0.1f, 0), new(0, -0.5f, 0), 0.06f, 0.06f, Dark, 6);
                    m.Boulder(new(0, -0.72f, 0), new(0.24f, 0.3f, 0.24f), s_fluff, 4, 6, 9, 0.14f);
                });
        }
        // Stands behind him, so that he has to move back to sit down. Its feet are 0.2 below the
        // body's origin.
        body.Node("stool", new(0.1f, -0.2f, 1.1f)).Mesh(m =>
        {
            m.Box(new(0, 1.3f, 0), new(1.5f, 0.14f, 1.2f), Coat);
            // On each of two sides, two bars run from one end of the seat to the opposite end on
            // the ground, and so cross like those of a folding stool.
            foreach (var side in (ReadOnlySpan<float>)[-0.5f, 0.5f])
                foreach (var lean in (ReadOnlySpan<float>)[-1, 1])
                    m.Limb(new(lean * 0.7f, 1.25f, side), new(-lean * 0.7f, 0, side), 0.06f, 0.06f, WoodLight, 5);
        });

        // Hanging arms point down, so 90 degrees would hold the microphone level, and 92 to 104
        // keep it slightly raised. Turns that change over time end as they began, or the loop
        // would jump at 1.6 seconds.
        var stand = new Clip("stand", 1.6f, loops: true).Turn("arm_r", (0, new(104, 0, 0)), (0.8f, new(92, 0, 0)), (1.6f, new(104, 0, 0)))
            .Turn("arm_l", 0, 0, -14).Turn("hips", (0, new(-5, 0, 0)), (0.8f, new(-10, 0, 0)), (1.6f, new(-5, 0, 0)))
            .Turn("head", (0, 0), (0.4f, 6), (0.8f, 0), (1.2f, -5), (1.6f, 0));
        // Hips and legs are both moved back by 0.7, since the legs are not children of the hips
        // and would stay behind. The left shin turns back by the 84 degrees that its leg is
        // raised, so it hangs straight down; the right one, with 78 and 70, stays 8 degrees off.
        var sit = new Clip("sit", 2.4f, loops: true).Move("hips", 0, -0.22f, 0.7f).Move("leg_l", 0, -0.2f, 0.7f).Move("leg_r", 0, -0.2f, 0.7f)
            .Turn("leg_l", 84, 0, 0).Turn("leg_r", 78, 0, 0).Turn("shin_l", -84, 0, 0).Turn("shin_r", -70, 0, 0)
            .Turn("arm_r", (0, new(86, 0, 0)), (1.2f, new(78, 0, 0)), (2.4f, new(86, 0, 0))).Turn("arm_l", 44, 0, 0)
                .Turn("head", (0, new(4, 0, 0)), (1.2f, new(10, 0, 0)), (2.4f, new(4, 0, 0)));
        // The single flag IsStand drives both ways, so there is no state that he cannot leave.
        body.With<Animator>(a => a.rules = new AnimatorRules("reporter").State("sit", sit).State("stand", stand).Go("sit", "stand", "IsStand", 0)
            .Go("stand", "sit", "!IsStand", 0));
        // Has to come after the Animator, which it looks up on the same node. With gives back the
        // body, so Parent is needed to return the root as the asset.
        return body.With<FootballReporerController>(watch => watch._animator = body.Get<Animator>()).Parent!;
    }
}
