using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// The rider in the hands of the avalanche: thrown out of his helmet and one ski, turned over and over, and stuck head first into a heap of snow. His things
/// fly beside him as parts of the figure and come down around him. The lava flow uses the same figure, with movements of its own.
/// </summary>
static class SkierCaught
{
    /// <summary>Seconds for which the caught rider flies before he comes down.</summary>
    public const float DiveTime = 0.44f;

    /// <summary>How deep in the screen he flies: nearer to the viewer than everything that rolls down the avalanche's front.</summary>
    const float Near = -9;

    static readonly Vector3 s_grave = new(2, 0, Near);

    static AnimatorRules? s_rules;

    [Asset("Figures/skier_caught")]
    static SceneObject Usual() => Build(new Costume());

    public static SceneObject Build(Costume costume) => RiderFigures.Build("skier_caught", costume, s_rules ??= Rules(), (figure, stance) =>
    {
        // Flat, and with its dark inside towards the viewer, or it would look like his head.
        var helmet = figure.Node("helmet", new(0, 1.5f, 0)).Mesh(m =>
        {
            costume.Hat(m);
            if (costume.HatOpening is { } height) m.Limb(new(0, height + 0.14f, 0), new(0, height, 0), 0.58f, 0.54f, Palette.Dark, 12);
        });
        (helmet.LocalScale, helmet.LocalEulerAngles) = (new(1, 0.6f, 1), new(55, 0, 0));
        figure.Node("lost_ski", new(0, 0.6f, 0)).Wears(Worn.Board);
        stance.poles.Add(figure.Node("lost_pole_l", new(0, 1, 0)).Mesh(RiderFigures.AddPole));
        stance.poles.Add(figure.Node("lost_pole_r", new(0, 1, 0)).Mesh(RiderFigures.AddPole));
        figure.Node("heap", s_grave).Mesh(m =>
        {
            for (var i = 0; i < 9; i++)
            {
                float along = i - 4, near = i % 2 == 0 ? -0.9f : 0.5f, size = 1.7f - MathF.Abs(along) * 0.22f;
                m.Boulder(new(along * 0.85f, -0.55f - MathF.Abs(along) * 0.2f, near), new(size * 1.1f, size, size),
                    Colour.Lerp(AvalancheTemplate.Light, AvalancheTemplate.Shade, i % 3 * 0.12f), i, 5, 8, 0.12f);
            }
        }, AvalancheTemplate.Lumps);
    });

    static AnimatorRules Rules() => new AnimatorRules("skier_caught")
        .State("flung", Flung()).State("stuck", Stuck()).Go("flung", "stuck", "", 0.06f, after: 1).SinksIn();

    static Clip Flung() => Things(new Clip("flung", DiveTime)).Ease(EaseKind.SineOut)
        .Scale("heap", (0, Vector3.Zero), (DiveTime - 0.05f, Vector3.Zero), (DiveTime, Vector3.One))
        .Move("all", (0, Vector3.Zero), (0.2f, new(0.8f, 4.2f, Near)), (0.3f, new(1.5f, 4, Near)), (DiveTime, s_grave with { Y = -0.4f }))
        .Ease(EaseKind.Linear).Turn("all", (0, 0), (0.3f, -330), (DiveTime, -540))
        .Ease(EaseKind.SineInOut).Turn("torso", (0, -18), (0.2f, 44), (DiveTime, 10)).Turn("head", (0, 15), (0.2f, -30), (DiveTime, 20))
        .Turn("arm_l", (0, new(14, 0, 12)), (0.16f, new(100, 0, -60)), (0.32f, new(40, 0, 170)), (DiveTime, new(20, 0, 180)))
        .Turn("arm_r", (0, new(-14, 0, 12)), (0.18f, new(-60, 0, 170)), (0.34f, new(-110, 0, -20)), (DiveTime, new(-20, 0, 170)))
        .Turn("elbow_l", (0, 62), (0.16f, 14)).Turn("elbow_r", (0, 62), (0.18f, 20))
        .Move("ski_l", (0, Vector3.Zero), (0.2f, new(0.9f, 0.5f, 0)), (DiveTime, new(0.4f, 0.1f, 0))).Turn("ski_l", (0, 0), (0.2f, 70), (DiveTime, -30))
        .Move("ski_r", (0, Vector3.Zero), (0.2f, new(-0.9f, 0.7f, 0)), (DiveTime, new(-0.5f, 0.4f, 0))).Turn("ski_r", (0, 0), (0.2f, -80), (DiveTime, 20));

    /// <summary>Only his legs stick out, and they want to get away.</summary>
    static Clip Stuck() => Landed(new Clip("stuck", 0.5f, loops: true)).Ease(EaseKind.SineInOut)
        .Move("all", s_grave.X, -0.4f, Near).Turn("all", (0, -534), (0.25f, -547), (0.5f, -534)).Turn("torso", 10)
        .Turn("arm_l", 20, 0, 180).Turn("arm_r", -20, 0, 170)
        .Move("ski_l", (0, new(0.7f, 0.1f, 0)), (0.25f, new(-0.3f, 0.6f, 0)), (0.5f, new(0.7f, 0.1f, 0))).Turn("ski_l", (0, -40), (0.25f, 24), (0.5f, -40))
        .Move("ski_r", (0, new(-0.5f, 0.7f, 0)), (0.25f, new(0.6f, 0.1f, 0)), (0.5f, new(-0.5f, 0.7f, 0))).Turn("ski_r", (0, 30), (0.25f, -40), (0.5f, 30));

    // ---- what he has lost ----

    static readonly (string Node, Vector3 Start, Vector3 Peak, Vector3 End, float Turn, float EndTurn)[] s_things =
    [
        ("helmet", new(0.08f, 0.24f, 0), new(-2.5f, 6, Near), new(-0.7f, -2.1f, Near - 1.4f), 700, 745),
        ("lost_ski", new(-0.07f, -0.6f, 0.25f), new(4, 6, Near), new(5.4f, 0.2f, Near), -500, -648),
        ("lost_pole_l", new(0.2f, 0, -0.4f), new(-5, 4, Near), new(-3.6f, 0, Near), 400, 460),
        ("lost_pole_r", new(0.2f, 0, 0.4f), new(2, 8, Near), new(7, -0.6f, Near), -600, -745),
    ];

    static Clip Things(Clip clip)
    {
        foreach (var (node, start, peak, end, turn, _) in s_things)
        {
            clip.Ease(EaseKind.SineOut).Move(node, (0, start), (0.26f, peak), (DiveTime, Vector3.Lerp(peak, end, 0.7f)));
            clip.Ease(EaseKind.Linear).Turn(node, (0, 0), (DiveTime, turn));
        }
        return clip;
    }

    static Clip Landed(Clip clip)
    {
        foreach (var (node, _, _, end, _, endTurn) in s_things) clip.Move(node, end.X, end.Y, end.Z).Turn(node, endTurn);
        return clip;
    }
}
