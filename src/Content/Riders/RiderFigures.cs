using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

/// <summary>
/// The rider: big head, coat, scarf. One figure for each way in which he is seen, all of them drawn by his <see cref="Costume"/>. He looks along x;
/// limbs are built hanging straight down, so a positive turn swings them forward, and a negative turn of the torso leans forward.
/// </summary>
static class RiderFigures
{
    const float LegLength = 0.72f;

    [Asset("Figures/skier")]
    static SceneObject Usual() => OnFeet(new Costume());

    [Asset("Figures/rider_rolled")]
    static SceneObject UsualRolled() => Rolled(new Costume());

    /// <summary>The rider on his skis, board or ball. The figure's origin is at their underside.</summary>
    public static SceneObject OnFeet(Costume costume) => Build("skier", costume, SkierMoves.Rules);

    /// <param name="lose">
    /// Adds the things that he has lost, such as his helmet, as parts of the figure that move by themselves. If null, he has lost nothing.
    /// </param>
    internal static SceneObject Build(string name, Costume costume, AnimatorRules rules, Action<SceneObject, Stance>? lose = null)
    {
        var figure = Make.Template(name);
        var stance = figure.Add<Stance>();
        stance.lifted = figure.Node("lifted", Vector3.Zero);

        // Somersaults and spins turn about the middle of the body.
        var all = stance.lifted.Node("all", new(0, 1.5f, 0));
        var ground = all.Node("board", new(0, -1.5f, 0));
        var isComplete = lose is null;
        var hips = AddBody(all, new(-0.25f, -0.1f, 0), costume, isComplete, isComplete);
        var board = ground.Node("single_board", Vector3.Zero);
        stance.onBoard.Add(board);
        if (isComplete)
        {
            board.Node(Stance.Board, Vector3.Zero).Wears(Worn.Board);
            stance.onBall.Add(figure.Node("ball", Vector3.Zero).Wears(Worn.Board));
        }
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var end = side < 0 ? "l" : "r";
            var boot = ground.Node("ski_" + end, new(-0.1f, 0, side * 0.34f)).Mesh(m => costume.Boot(m, side));
            if (isComplete || side < 0) stance.skis.Add(boot.Node("ski", Vector3.Zero).Wears(Worn.Board));
            stance.onSkis.Add(boot);
            var strapped = board.Node("strap_" + end, new(-0.05f + side * 0.48f, 0, 0)).Mesh(m => costume.Boot(m, side));
            strapped.LocalEulerAngles = new(0, 68, 0);
            var foot = boot.Node("foot_" + end, new(0, 0.42f, 0));
            stance.legs.Add(new Stance.Leg
            {
                solver = AddLeg(figure, hips, side, foot, costume), skiFoot = foot,
                boardFoot = strapped.Node("strapped_" + end, new(0, 0.42f, 0))
            });
            if (figure.FindBelow("pole_" + end) is { } pole) stance.poles.Add(pole);
        }
        stance.twisted = [figure.FindBelow("pelvis")!, figure.FindBelow("chest")!];
        lose?.Invoke(figure, stance);
        return Complete(figure, costume, rules, "hips", "torso", "head", "harness", "scarf", "board", "hand_l", "hand_r", "foot_l", "foot_r");
    }

    /// <summary>What sticks out of a ball of radius 1: head, hands and the tips of the rider's skis. Each is pushed outwards as the ball grows.</summary>
    public static SceneObject Rolled(Costume costume)
    {
        var figure = Make.Template("rider_rolled");

        // The head is attached at its own middle here, and not above the hips as on a torso.
        AddHead(figure.Node("neck", new(0.1f, 0.9f, -0.3f)).Node("collar", new(-0.1f, -1.52f, 0)), costume, hasHat: true);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var end = side < 0 ? "l" : "r";
            figure.Node("hand_" + end, new(side * 0.95f, 0.1f, -0.35f)).Mesh(m => costume.Hand(m, side));
            var tip = figure.Node("tip_" + end, new(-0.6f - side * 0.12f, -0.5f, 0.2f * side));
            tip.LocalEulerAngles = new(0, 0, 215);
            tip.Node("ski", new(-1.1f, 0, 0)).Wears(Worn.Board);
        }
        return Complete(figure, costume, null, "neck", "head", "hand_l", "hand_r", "tip_l", "tip_r");
    }

    /// <summary>Completes a figure: gives it these movements, and lets other code find these joints by name.</summary>
    internal static SceneObject Complete(SceneObject figure, Costume costume, AnimatorRules? rules, params string[] joints)
    {
        if (rules is not null) figure.With<Animator>(a => a.rules = rules).AddFootsteps().AddGestureSounds(costume.Voice);
        figure.With<ModelMesh>(mesh =>
        {
            mesh.category = Kinds.Skier;
            mesh.animator = figure.Get<Animator>();
            mesh.floatParams = rules is null ? [] : [new() { name = "speed" }, new() { name = "rotation" }];
            mesh.nodes = FigureParts.Nodes(figure, joints);
        });
        figure.With<ModelEventRelay>(relay => relay.pieces = [.. figure.GetAllBelow<ModelRenderer>(includeInactive: true)]);
        figure.LooksAround(yaw: 70, back: 1);
        figure.FindBelow("head")!.With<ModelLookTarget>().With<TurnsHeads>();
        figure.Add<StiffInIce>();
        figure.Speaks(costume.Voice.Learn);

        // He sounds the same wherever the camera is.
        figure.Get<VOSource>()!.defaultAudioSourceSettings = AssetStore.Load<AudioSourceSettings>("Sounds/settings_rider");
        costume.Complete(figure);
        return figure;
    }

    internal static LimbSolver AddLeg(SceneObject figure, SceneObject hips, int side, SceneObject foot, Costume costume)
    {
        var end = side < 0 ? "l" : "r";
        var thigh = hips.FindBelow("pelvis")!.Node("thigh_" + end, new(0, 0, side * 0.27f)).Mesh(m => costume.Thigh(m, side));
        var shin = thigh.Node("shin_" + end, new(0, -LegLength, 0)).Mesh(m => costume.Shin(m, side));
        var leg = figure.Add<LimbSolver>();
        (leg.upper, leg.lower, leg.target) = (thigh, shin, foot);
        leg.upperLength = leg.lowerLength = LegLength;
        return leg;
    }

    /// <summary>Everything from the hips upwards. Pelvis and chest only turn about the spine, for a rider who stands sideways.</summary>
    internal static SceneObject AddBody(SceneObject parent, Vector3 at, Costume costume, bool hasPoles = true, bool hasHat = true)
    {
        var hips = parent.Node("hips", at);
        hips.Node("pelvis", Vector3.Zero).Mesh(costume.Hips);
        var torso = hips.Node("torso", Vector3.Zero);
        var chest = torso.Node("chest", Vector3.Zero).Mesh(costume.Torso);
        torso.Node("harness", new(-0.5f, 0.7f, 0)).With<BackpackNode>();
        AddHead(torso, costume, hasHat);
        torso.Node("scarf", new(-0.1f, 1.03f, 0)).Wears(Worn.Scarf);
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) AddArm(chest, side, costume, hasPoles);
        return hips;
    }

    static void AddHead(SceneObject torso, Costume costume, bool hasHat) => torso.Node("head", new(0.05f, 1.02f, 0)).Mesh(m =>
    {
        costume.Face(m);
        if (hasHat) costume.Hat(m);
        else costume.Hair(m);
    });

    static void AddArm(SceneObject chest, int side, Costume costume, bool hasPole)
    {
        var end = side < 0 ? "l" : "r";
        var arm = chest.Node("arm_" + end, new(0.02f, 0.86f, side * 0.5f)).Mesh(m => costume.UpperArm(m, side));
        var elbow = arm.Node("elbow_" + end, new(0, -0.5f, 0)).Mesh(m => costume.Forearm(m, side));
        var hand = elbow.Node("hand_" + end, new(0, -0.56f, 0)).Mesh(m => costume.Hand(m, side));

        // The pole hangs down from the fist when the arm points forward.
        if (hasPole) hand.Node("pole_" + end, Vector3.Zero).Mesh(AddPole);
    }

    internal static void AddPole(FacetMesh m)
    {
        m.Limb(new(0.2f, 0, 0), new(-1.75f, 0, 0), 0.04f, 0.03f, Dark, 5);
        m.Limb(new(0.26f, 0, 0), new(-0.16f, 0, 0), 0.06f, 0.06f, Coat, 5);
        m.Limb(new(-1.52f, 0, 0), new(-1.56f, 0, 0), 0.15f, 0.15f, Sun, 7);
    }
}
