/*
 * Builds the rider as a tree of named nodes with simple faceted shapes, and lends parts of him to
 * other figures. Build hangs two branches below the node "all": the board with skis, boots and
 * feet, and the hips with torso, head, scarf and arms. AddLeg joins the branches, since thigh and
 * shin belong to the hips while their target, the foot, belongs to the ski. Animation clips and
 * the list of mesh nodes find the parts by name, so a renamed node must be renamed there too.
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The rider: big head, red coat, golden scarf. He looks along x; his origin is the middle of the skis' underside. Limbs are built
/// hanging straight down, so a positive turn swings them forward; a negative turn of the torso leans forward.
/// </summary>
static class Skier
{
    /// <summary>
    /// Together they reach 1.44. At rest the hips are 1.4 up and the feet 0.42, about 1 apart, so
    /// the knees are bent and the hips can rise by some 0.44 before the legs are straight.
    /// </summary>
    internal const float ThighLength = 0.72f, ShinLength = 0.72f;

    [Asset("Figures/skier")]
    static SceneObject Figure() => Build("skier", SkierMoves.Rules);

    /// <summary>With all that he owns, or with the one ski that the snow has left him.</summary>
    internal static SceneObject Build(string name, AnimatorRules rules, bool isComplete = true)
    {
        var figure = Make.Template(name);

        // Somersaults and spins turn about the middle of the body.
        var all = figure.Node("all", new(0, 1.5f, 0));
        // Undoes the offset of its parent, so the skis lie at the figure's origin although they
        // turn with "all" about the body's middle.
        var board = all.Node("board", new(0, -1.5f, 0));
        var hips = AddBody(all, new(-0.25f, -0.1f, 0), isComplete, isComplete);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var ski = board.Node(side < 0 ? "ski_l" : "ski_r", new(-0.1f, 0, side * 0.34f)).Mesh(m =>
            {
                // The left ski is the one he keeps. The right node and its boot are made either
                // way, so clips and the leg still find ski_r and foot_r.
                if (isComplete || side < 0) AddSki(m);
                AddBoot(m);
            });
            AddLeg(figure, hips, side, ski.Node(side < 0 ? "foot_l" : "foot_r", new(0, 0.42f, 0)));
        }
        figure.With<Animator>(a => a.rules = rules).With<ModelMesh>(mesh =>
        {
            mesh.category = Kinds.Skier;
            mesh.animator = figure.Get<Animator>();
            mesh.floatParams = [new() { name = "speed" }, new() { name = "rotation" }];
            mesh.nodes = FigureParts.Nodes(figure, "hips", "torso", "head", "harness", "scarf", "board", "hand_l", "hand_r", "foot_l", "foot_r");
        });
        return figure;
    }

    internal static void AddSki(FacetMesh m)
    {
        m.Box(new(0.3f, 0.05f, 0), new(3.1f, 0.09f, 0.24f), Sun);
        m.Box(new(0.3f, 0.1f, 0), new(1.5f, 0.03f, 0.16f), Coat);
        m.Box(new(2.02f, 0.2f, 0), new(0.52f, 0.09f, 0.24f), Amber, 0.7f);
    }

    static void AddBoot(FacetMesh m)
    {
        m.Box(new(0.04f, 0.22f, 0), new(0.66f, 0.26f, 0.32f), Dark);
        // The shaft reaches up to 0.56 while the shin ends at the foot, 0.42, so the boot hides
        // the end of the leg.
        m.Limb(new(-0.04f, 0.24f, 0), new(0, 0.56f, 0), 0.21f, 0.23f, Dark, 7);
        m.Box(new(0.1f, 0.37f, 0), new(0.3f, 0.07f, 0.36f), Sun);
    }

    internal static void AddLeg(SceneObject figure, SceneObject hips, int side, SceneObject foot)
    {
        var end = side < 0 ? "l" : "r";
        var thigh = hips.Node("thigh_" + end, new(0, 0, side * 0.27f)).Mesh(m =>
        {
            m.Limb(new(0, 0.05f, 0), new(0, -ThighLength, 0), 0.31f, 0.25f, Trousers, 8);
            // A ball as thick as the thigh's lower end fills the gap that would open at the knee
            // when it bends.
            m.Boulder(new(0, -ThighLength, 0), new(0.25f, 0.25f, 0.25f), Trousers, 1, 5, 8, 0);
        });
        var shin = thigh.Node("shin_" + end, new(0, -ThighLength, 0)).Mesh(m => m.Limb(new(0, 0, 0), new(0, -ShinLength, 0), 0.24f, 0.2f, Trousers, 8));
        figure.With<LimbSolver>(leg =>
        {
            (leg.upper, leg.lower, leg.target) = (thigh, shin, foot);
            (leg.upperLength, leg.lowerLength) = (ThighLength, ShinLength);
        });
    }

    /// <summary>Everything from the hips upwards.</summary>
    internal static SceneObject AddBody(SceneObject parent, Vector3 at, bool hasPoles = true, bool hasHelmet = true)
    {
        var hips = parent.Node("hips", at).Mesh(m => m.Boulder(new(0, 0.02f, 0), new(0.42f, 0.32f, 0.46f), Trousers, 1, 5, 9, 0));
        var torso = hips.Node("torso", Vector3.Zero).Mesh(m =>
        {
            m.Limb(new(0, 0.08f, 0), new(0.03f, 0.62f, 0), 0.49f, 0.54f, Coat, 10);
            m.Limb(new(0.03f, 0.62f, 0), new(0.02f, 1.04f, 0), 0.54f, 0.38f, Coat, 10);
            m.Limb(new(0, 0.06f, 0), new(0, 0.2f, 0), 0.53f, 0.55f, CoatShade, 10);
            // The stripe is a little wider than the coat at its height, 0.56 against about 0.53,
            // or it would vanish inside it.
            m.Limb(new(0.01f, 0.46f, 0), new(0.015f, 0.58f, 0), 0.56f, 0.57f, Cream, 10);
        });
        torso.Node("harness", new(-0.5f, 0.7f, 0));
        AddHead(torso, hasHelmet);
        AddScarf(torso);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) AddArm(torso, side, hasPoles);
        return hips;
    }

    static void AddHead(SceneObject torso, bool hasHelmet) => torso.Node("head", new(0.05f, 1.02f, 0)).Mesh(m =>
    {
        m.Boulder(new(0.1f, 0.5f, 0), new(0.58f, 0.54f, 0.56f), Skin, 1, 8, 11, 0);
        m.Boulder(new(0.66f, 0.38f, 0), new(0.11f, 0.1f, 0.11f), Colour.Hex("#F29E7C"), 1, 4, 6, 0);
        if (hasHelmet) AddHelmet(m);
        else foreach (var hair in (ReadOnlySpan<float>)[-0.5f, 0, 0.5f]) m.Limb(new(0, 0.95f, 0), new(-0.2f + hair * 0.6f, 1.42f, hair * 0.5f), 0.1f, 0.02f, WoodDark, 5);

        // Goggles: a strap around the helmet, a frame, two glasses that catch the sun.
        m.Ring(new(0.04f, 0.66f, 0), 0.67f, 0.655f, 0.17f, Dark, 12);
        m.Limb(new(0.26f, 0.66f, 0), new(0.46f, 0.65f, 0), 0.29f, 0.3f, Dark, 10, depth: 2);
        m.Limb(new(0.4f, 0.65f, 0), new(0.74f, 0.63f, 0), 0.28f, 0.21f, Glass, 10, depth: 1.95f);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Box(new(0.66f, 0.73f, side * 0.22f), new(0.18f, 0.06f, 0.22f), Colour.Hex("#FFE6B0"));
    });

    /// <summary>It sits high and reaches down behind.</summary>
    internal static void AddHelmet(FacetMesh m)
    {
        m.Boulder(new(0.02f, 0.72f, 0), new(0.66f, 0.5f, 0.64f), Coat, 1, 8, 11, 0);
        // This second shell sits further back and ends at x = -0.12 + 0.54 = 0.42, while the face
        // reaches 0.68, so it covers the nape and leaves the face open.
        m.Boulder(new(-0.12f, 0.5f, 0), new(0.54f, 0.46f, 0.6f), Coat, 2, 7, 11, 0);
        foreach (var side in (ReadOnlySpan<float>)[-1, 1]) m.Limb(new(0, 0.46f, side * 0.5f), new(0, 0.46f, side * 0.66f), 0.21f, 0.18f, CoatShade, 8);
        m.Boulder(new(-0.06f, 1.34f, 0), new(0.22f, 0.22f, 0.22f), Cream, 4, 5, 7, 0.14f);
    }

    static void AddScarf(SceneObject torso)
    {
        var scarf = torso.Node("scarf", new(-0.1f, 1.03f, 0)).Mesh(m => m.Limb(new(0.12f, -0.12f, 0), new(0.16f, 0.14f, 0), 0.47f, 0.42f, Sun, 9));
        var last = scarf.Node("scarf_1", new(-0.3f, 0, -0.12f));
        for (var i = 0; i < 5; i++)
        {
            // Each piece starts as wide as the last one ended: 0.19 to 0.205, then 0.205 to 0.22.
            // The variables live inside the loop, so each lambda keeps its own.
            float from = 0.19f + i * 0.015f, to = from + 0.015f;
            var colour = i % 2 == 0 ? Sun : Amber;
            last.Mesh(m =>
            {
                m.Prism([new(0.04f, -from), new(0.04f, from), new(-0.48f, to), new(-0.48f, -to)], 0.09f, colour);
            });
            // Each piece hangs from the one before, so a turn of one carries the rest along. The
            // step of 0.46 is less than the 0.48 that a piece reaches back, which closes the
            // joints. The fifth piece is the last and gets no successor.
            if (i < 4) last = last.Node("scarf_" + (i + 2), new(-0.46f, 0, 0));
        }
    }

    static void AddArm(SceneObject torso, int side, bool hasPole)
    {
        var end = side < 0 ? "l" : "r";
        var arm = torso.Node("arm_" + end, new(0.02f, 0.86f, side * 0.5f)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(0.24f, 0.24f, 0.22f), Coat, 1, 5, 8, 0);
            m.Limb(Vector3.Zero, new(0, -0.52f, 0), 0.21f, 0.18f, Coat, 8);
        });
        var elbow = arm.Node("elbow_" + end, new(0, -0.5f, 0)).Mesh(m =>
        {
            m.Boulder(Vector3.Zero, new(0.19f, 0.19f, 0.19f), CoatShade, 1, 5, 8, 0);
            m.Limb(Vector3.Zero, new(0, -0.44f, 0), 0.18f, 0.16f, CoatShade, 8);
            m.Limb(new(0, -0.38f, 0), new(0, -0.48f, 0), 0.2f, 0.2f, Cream, 8);
        });
        var hand = elbow.Node("hand_" + end, new(0, -0.56f, 0)).Mesh(m => m.Boulder(Vector3.Zero, new(0.2f, 0.2f, 0.17f), Trousers, 2, 5, 7, 0));

        // Hanging down from the fist when the arm points forward.
        if (!hasPole) return;
        hand.Node("pole_" + end, Vector3.Zero).Mesh(AddPole);
    }

    internal static void AddPole(FacetMesh m)
    {
        // The pole lies along -x. Swinging the arm forward by 90 degrees turns the arm from -y to
        // +x, and with it the pole from -x to -y, so it then points down.
        m.Limb(new(0.2f, 0, 0), new(-1.75f, 0, 0), 0.04f, 0.03f, Dark, 5);
        m.Limb(new(0.26f, 0, 0), new(-0.16f, 0, 0), 0.06f, 0.06f, Coat, 5);
        m.Limb(new(-1.52f, 0, 0), new(-1.56f, 0, 0), 0.15f, 0.15f, Sun, 7);
    }
}
