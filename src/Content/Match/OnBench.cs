using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Somebody on the chairlift, in his costume. His origin is the seat, and he looks along x. Each costume knows how to sit there. A player whose face is that of
/// a beast wears its head, unless the beast sits there itself, as the hen does.
/// </summary>
sealed class OnBench : Component
{
    static AnimatorRules? s_rules;

    /// <summary>Draws a new figure of him. This takes a while, and may be done on a background thread.</summary>
    public Func<SceneObject>? draw;

    /// <summary>
    /// Returns the method that draws the player with this face, which is an item of the set "avatar". If this game does not know the face, the method draws
    /// somebody in the plain jacket.
    /// </summary>
    public static Func<SceneObject> Behind(string avatar)
    {
        var face = ListUtils.FindByName(ItemManager.Instance?.GetItemSet("avatar")?.itemsList ?? [], avatar);
        if (face?.requirements.item?.Object.Get<OnBench>()?.draw is { } dressed) return dressed;
        if (face?.Object.Get<OnBench>()?.draw is { } masked) return masked;
        return static () => Draw(new Costume());
    }

    /// <summary>Makes a figure for the bench out of a beast, which needs no jacket.</summary>
    public static SceneObject Sit(SceneObject beast)
    {
        var figure = Make.Template("beast_on_bench", Layers.GUI_Scene);
        beast.SetParent(figure, keepWorldPose: false);
        TransformUtils.SetLayerRecursively(figure, Layers.GUI_Scene);
        return figure;
    }

    public static SceneObject Draw(Costume costume, SceneObject? mask = null)
    {
        var figure = Make.Template("rider_on_bench", Layers.GUI_Scene);
        var all = figure.Node("all", Vector3.Zero);
        var hips = RiderFigures.AddBody(all, new(0, 0.3f, 0), mask is null ? costume : new Headless(), hasPoles: false);
        if (mask is not null)
        {
            var head = hips.FindBelow("head")!;
            mask.SetParent(head, keepWorldPose: false);
            mask.LocalPosition = new(0.05f, 0.55f, 0);
        }

        // A collar takes the place of the scarf, which would stream behind him as on the slope, and across his neighbour's face.
        var scarf = hips.FindBelow("scarf")!;
        scarf.SetActive(false);
        scarf.Parent!.Node("collar", scarf.LocalPosition).Mesh(m => Scarf.AddWrap(m, Palette.Sun));
        var dangling = figure.Add<Dangling>();
        foreach (var side in (ReadOnlySpan<int>)[-1, 1])
        {
            var foot = all.Node(side < 0 ? "boot_l" : "boot_r", new(0.95f, -0.5f, side * 0.34f)).Mesh(m =>
            {
                m.Origin = new(0, -0.4f, 0);
                costume.Boot(m, side);

                // Short skis: nobody lets long ones swing in front of other people's knees.
                m.Box(new(0.3f, -0.05f, 0), new(1.5f, 0.09f, 0.3f), Palette.Amber);
                m.Box(new(1.1f, 0.02f, 0), new(0.22f, 0.12f, 0.3f), Palette.Sun);
            });
            dangling.feet.Add(foot);
            RiderFigures.AddLeg(figure, hips, side, foot, costume);
        }
        var done = RiderFigures.Complete(figure, costume, s_rules ??= MakeRules(), "hips", "torso", "head", "scarf", "hand_l", "hand_r");
        TransformUtils.SetLayerRecursively(done, Layers.GUI_Scene);
        return done;
    }

    static AnimatorRules MakeRules()
    {
        var sit = new Clip("sit", 3.2f, loops: true).Ease(EaseKind.SineInOut).Turn("torso", (0, 2), (1.6f, -2), (3.2f, 2))
            .Turn("head", (0, -2), (1.6f, 3), (3.2f, -2))
            .Turn("arm_l", 12, 0, 34).Turn("arm_r", -12, 0, 34).Turn("elbow_l", (0, 40), (1.6f, 46), (3.2f, 40))
                .Turn("elbow_r", (0, 40), (1.6f, 46), (3.2f, 40));
        var talk = new Clip("talk", 0.7f, loops: true).Ease(EaseKind.SineInOut).Turn("torso", (0, -4), (0.35f, -10), (0.7f, -4))
            .Turn("head", (0, 6), (0.17f, 14), (0.35f, 4), (0.52f, 13), (0.7f, 6))
            .Turn("arm_l", (0, new Vector3(30, 0, 60)), (0.35f, new(44, 0, 80)), (0.7f, new(30, 0, 60))).Turn("arm_r", -12, 0, 34).Turn("elbow_l", 60)
                .Turn("elbow_r", 42);
        var hold = new Clip("hold", 2.6f, loops: true).Ease(EaseKind.SineInOut).Turn("torso", (0, 2), (1.3f, 5), (2.6f, 2))
            .Turn("head", (0, -4), (1.3f, 6), (2.6f, -4))
            .Turn("arm_l", -14, 0, 52).Turn("arm_r", 14, 0, 52).Turn("elbow_l", 52).Turn("elbow_r", 52);
        return new AnimatorRules("rider_on_bench").Parameter("speed").Parameter("rotation").State("sit", sit).State("talk", talk).State("hold", hold)
            .Go("sit", "talk", "talks").Go("talk", "sit", "!talks").Go("sit", "hold", "holds").Go("hold", "sit", "!holds");
    }

    /// <summary>A jacket whose collar waits for another head.</summary>
    sealed class Headless : Costume
    {
        public override void Face(FacetMesh m) { }

        public override void Hat(FacetMesh m) { }
    }

    /// <summary>Swings the feet, as feet that do not reach the ground never keep still.</summary>
    sealed class Dangling : Component
    {
        public List<SceneObject> feet = [];

        Vector3[] m_rest = [];
        float m_phase;

        protected override void OnCreated()
        {
            m_rest = [.. feet.Select(foot => foot.LocalPosition)];
            m_phase = Random.Shared.NextSingle() * 6;
        }

        protected override void OnFrame()
        {
            for (var i = 0; i < feet.Count; i++)
            {
                var swing = MathF.Sin(Time.RealNow * 2.3f + m_phase + i * 2.4f);
                feet[i].LocalPosition = m_rest[i] + new Vector3(0.1f * swing, 0.04f * swing, 0);
                feet[i].LocalEulerAngles = new(0, 0, 6 * swing);
            }
        }
    }
}
