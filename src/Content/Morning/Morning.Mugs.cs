/*
 * Lets the player pick the difficulty by taking one of two mugs from a yeti's tray. AddMugs builds
 * the yeti, the mugs and three steam jets, and hands them to Waiter, which walks the yeti in while
 * the question is open and out after the first click. That click runs Drink, which hides the mug
 * and plays its sound; the hard mug also sets off the steam at the rider, who then sinks into the
 * snow frame by frame. The easy mug must stay first in the array, as Waiter tells the two apart by
 * mugs[0].
 */
using System.Numerics;
using static Vornhale.Content.Palette;

namespace Vornhale.Content;

// How hard should the ride be? A yeti on tiptoe brings two mugs: one calms, the other one does not.
static partial class Morning
{
    /// <summary>
    /// AddMug creates the node under this name, and Waiter finds it again by it.
    /// </summary>
    const string MugName = "Name";

    static void AddMugs(SceneObject stage, GUIScreen_Tutorials screen, MorningScene scene)
    {
        screen.chooseDifficultyTransition = Question(stage, "Mug", 0.2f, 0.7f);
        var waiter = stage.Node("Waiter", new(0, 0, Front));
        var yeti = waiter.Node("Yeti", Vector3.Zero).Place("Figures/yeti", Vector3.Zero, scale: 1.45f);
        yeti.LocalEulerAngles = new(0, 76, 0);
        // The turns with timed keys end on the value they start with, so the loop has no jump. The
        // legs swing in opposite phase: one goes from -62 to -56 while the other goes from -56 to
        // -62.
        yeti.Plays(new Clip("tray", 1.4f, loops: true).Ease(EaseKind.SineInOut).Move("all", 0, 0.75f).Turn("all", (0, 58), (0.7f, 61), (1.4f, 58))
            .Turn("head", (0, -44), (0.7f, -50), (1.4f, -44))
            .Turn("arm_l", -6, 0, 8).Turn("arm_r", 6, 0, 8).Turn("elbow_l", 38).Turn("elbow_r", 38).Turn("leg_l", (0, -62), (0.7f, -56), (1.4f, -62))
                .Turn("leg_r", (0, -56), (0.7f, -62), (1.4f, -56)));

        // The tray hangs from the waiter node and not from the yeti, so it shares the walk but not
        // the clip's movement.
        var tray = waiter.Node("Tray", new(0, 3.3f, -3.2f)).Mesh(m =>
        {
            m.Box(Vector3.Zero, new(5.2f, 0.16f, 1.7f), Colour.Hex("#C8CCE6"));
            m.Box(new(0, 0.1f, 0), new(4.8f, 0.08f, 1.4f), Colour.Hex("#F2F3FB"));
        });
        screen.easyButton = AddMug(tray, "DIFFICULTY_EASY", -1.6f, Colour.Hex("#3E9C7C"), m =>
        {
            // A sprig: one leaf up, one to each side.
            var mint = Colour.Hex("#8CE88E");
            m.Limb(new(0, 1.2f, -0.1f), new(0.03f, 1.9f, -0.1f), 0.05f, 0.04f, mint, 5);
            foreach (var tip in (ReadOnlySpan<Vector3>)[new(-0.66f, 1.8f, -0.16f), new(0.66f, 1.74f, -0.16f), new(0.08f, 2.4f, -0.1f)])
            {
                // The upright leaf starts near the top of the stem, the two side leaves lower
                // down. Each widens to its middle and then tapers to a point.
                var stalk = new Vector3(0, tip.Y > 2 ? 1.8f : 1.45f, -0.1f);
                var middle = Vector3.Lerp(stalk, tip, 0.5f);
                m.Limb(stalk, middle, 0.05f, 0.19f, mint, 6, 0.4f);
                m.Limb(middle, tip, 0.19f, 0.01f, mint, 6, 0.4f);
            }
        });
        screen.hardButton = AddMug(tray, "DIFFICULTY_HARD", 1.4f, Coat, m =>
        {
            m.Limb(new(0, 1.2f, -0.1f), new(0.32f, 1.75f, -0.1f), 0.15f, 0.17f, Colour.Hex("#E83426"), 7);
            m.Limb(new(0.32f, 1.75f, -0.1f), new(0.2f, 2.02f, -0.1f), 0.17f, 0.08f, Colour.Hex("#E83426"), 7);
            m.Limb(new(0.2f, 2, -0.1f), new(0.06f, 2.2f, -0.1f), 0.05f, 0.04f, Colour.Hex("#4FB065"), 5);
        });
        // The jets belong to the stage and not to the waiter, since they have to stay with the
        // rider while the yeti leaves and is hidden.
        var heat = stage.Node("Heat", Vector3.Zero);
        ParticleSystem[] steam = [Steam(heat, new(-1.5f, 7.7f, 0), new(-1, 0.3f, 0)), Steam(heat, new(1.5f, 7.7f, 0), new(1, 0.3f, 0)),
            Steam(heat, new(0, 0.6f, -0.8f), Vector3.UnitY)];
        stage.With<Waiter>(w => (w.scene, w.root, w.mugs, w.heat, w.steam) = (scene, waiter, [screen.easyButton, screen.hardButton], heat, steam));
    }

    /// <summary>A jet of steam. There are three: one out of each ear, and one where the boots stand.</summary>
    static ParticleSystem Steam(SceneObject heat, Vector3 place, Vector3 direction) => heat.Node("Steam", place).With<ParticleSystem>(p =>
    {
        p.shape = ParticleShape.Lump;
        p.playOnEnable = false; p.rate = 46; p.duration = 0.9f; p.maxParticles = 50;
        p.lifetime = (0.35f, 0.6f); p.size = (0.7f, 1.3f); p.scale = (0.3f, 1, 0);
        // A direction without any X marks the jet at the boots: it spreads widely, and below it
        // also gets a slower speed and a broad box to start from. The jets from the ears stay
        // narrow and fast.
        p.direction = Vector3.Normalize(direction); p.spread = direction.X == 0 ? 58 : 9; p.speed = (7, 9);
        (p.startColour, p.endColour) = (Colour.White, SnowShade);
        if (direction.X == 0) (p.speed, p.box) = ((1.5f, 3), new Vector3(3, 0.1f, 0.5f));
    }).Get<ParticleSystem>()!;

    static GUIButton AddMug(SceneObject tray, string name, float x, Colour colour, Action<FacetMesh> inIt)
    {
        var mug = tray.Node("Mug", new(x, 0.15f, 0));
        mug.Mesh(m =>
        {
            m.Limb(Vector3.Zero, new(0, 1.25f, 0), 0.52f, 0.58f, colour, 12);
            m.Limb(new(0, 1.25f, 0), new(0, 1.28f, 0), 0.48f, 0.48f, Colour.Hex("#7A4632"), 12);
            m.Limb(new(0.55f, 0.3f, 0), new(0.95f, 0.5f, 0), 0.11f, 0.11f, colour, 6);
            m.Limb(new(0.95f, 0.5f, 0), new(0.95f, 0.85f, 0), 0.11f, 0.11f, colour, 6);
            m.Limb(new(0.95f, 0.85f, 0), new(0.55f, 1, 0), 0.11f, 0.11f, colour, 6);
            inIt(m);
        });

        // The name is on the side away from the yeti's face, however long it is.
        var (outwards, pivot) = x < 0 ? (0, Pivot.Right) : (0.3f, Pivot.Left);
        // Waiter.OnFrame centres the word's click area on the same height of 2.9, so change both
        // together.
        ScreenKit.Term(Painted(mug, MugName, new(outwards, 2.9f, -0.3f)), name, 110, 0, 0, pivot).Outline(24);
        // This area reaches up to 0.9 + 1.3 = 2.2, just where the word's area begins (2.9 - 0.7),
        // which leaves no gap in height between them.
        return Touchable(mug, new(0.1f, 0.9f), new(2.3f, 2.6f));
    }

    /// <summary>The yeti comes with both mugs, and goes with what is left.</summary>
    sealed class Waiter : Component
    {
        const float Away = 46, Seconds = 0.8f;

        public MorningScene scene = null!;
        public SceneObject root = null!, heat = null!;
        public GUIButton[] mugs = [];
        public ParticleSystem[] steam = [];

        /// <summary>
        /// Second touch area of each mug, in the order of mugs. Offer switches just one area per
        /// mug, so OnFrame looks after these.
        /// </summary>
        TouchArea[] m_words = [];
        GUIButton? m_taken;
        /// <summary>
        /// 0 is in front of the player, 1 is out of the picture. It starts at 1 so that the yeti
        /// has to walk in.
        /// </summary>
        float m_way = 1;

        protected override void OnCreated()
        {
            foreach (var mug in mugs) mug.Clicked += Drink;

            // The words above the mugs take a click as well.
            m_words = [.. mugs.Select(static mug => mug.Object.Add<TouchArea>())];
        }

        void Drink(GUIButton mug)
        {
            if (m_taken is not null) return;
            m_taken = mug;
            mug.Object.SetActive(false);
            SoundManager.Instance?.PlaySound(SoundTemplates.Load(mug == mugs[0] ? "mint" : "chilli"), SoundGroup.UI);
            // The easy mug brings no steam, and without a rider there is no place for it.
            if (mug == mugs[0] || scene.Hero is not { } hero) return;

            heat.Position = hero.rider.Object.Position;
            foreach (var jet in steam) jet.Play();
        }

        /// <summary>
        /// The sinking comes before the early return, so it goes on after the yeti has gone. From
        /// 0, it reaches its limit of 0.34 after 0.68 seconds.
        /// </summary>
        protected override void OnFrame()
        {
            // After the hot mug, the snow around his boots gives way.
            if (m_taken is not null && m_taken != mugs[0] && scene.Hero is { } hero) hero.Sunken = MathF.Min(0.34f, hero.Sunken + 0.5f * Time.RealDelta);
            var isAsked = scene.State == GUIScreen_Tutorials.State.ChoosingDifficulty;
            // After a choice the yeti stays visible until the way out is complete, even though the
            // question is over.
            root.SetActive(isAsked || (m_taken is not null && m_way < 1));
            if (!root.IsActive) return;
            // Coming takes 0.8 seconds. Leaving runs at 0.8 of that speed and takes a full second.
            m_way = Math.Clamp(m_way + (m_taken is null ? -1 : 0.8f) * Time.RealDelta / Seconds, 0, 1);
            var share = MathUtils.Ease(0, 1, EaseKind.SineInOut, m_way, 1);

            // The yeti walks on tiptoe: up and down with each step.
            root.LocalPosition = new Vector3(Away * share, 0.35f * MathF.Abs(MathF.Sin(m_way * 14)), root.LocalPosition.Z);
            for (var i = 0; i < mugs.Length; i++)
            {
                var mug = mugs[i];
                Offer(mug, isAsked);

                // A word can only be clicked while it is shown.
                var (name, area) = (mug.Object.Find(MugName)!, m_words[i]);
                // One value both shows the word and enables its area, so the two cannot drift
                // apart.
                name.SetActive(area.Enabled = isAsked && mug.IsFocused);
                // The width depends on the text, so it is measured, in the mug's own space because
                // the area belongs to the mug.
                var box = Widget.BoundsOf(name, mug.Object);
                (area.centre, area.size) = (new(box.Centre.X, 2.9f), new(box.Size.X, 1.4f));
                // 0.15 is the height at which AddMug puts the mug on the tray. The focused one is
                // lifted to 0.75.
                mug.Object.LocalPosition = mug.Object.LocalPosition with
                {
                    Y = MathUtils.Lerp(mug.Object.LocalPosition.Y, mug.IsFocused ? 0.75f : 0.15f, 12 * Time.RealDelta)
                };
            }
        }
    }
}
