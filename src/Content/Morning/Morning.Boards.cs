/*
 * Lets the player pick skis or a snowboard. AddBoards builds a penguin between the two and stores
 * both as the screen's buttons, and Porter animates them from the state that the scene reports.
 * They rise while the question is loading or open. The first click sets m_taken, which splits the
 * animation: the chosen one shrinks away towards the rider, while the other is hung on a sliding
 * penguin and leaves with it.
 */
using System.Numerics;

namespace Vornhale.Content;

// Skis or board? A penguin pulls both out of the snow, and has plans for what is left.
static partial class Morning
{
    static void AddBoards(SceneObject stage, GUIScreen_Tutorials screen, MorningScene scene)
    {
        screen.chooseEquipmentTransition = Question(stage, "Board", 0.2f, 0.6f);
        (screen.defaultSkis, screen.defaultSnowboard) = (AssetStore.Load<Item>("Items/equipment/ski"), AssetStore.Load<Item>("Items/equipment/snowboard"));

        var porter = stage.Node("Porter", new(0, 0, Front));
        var penguin = porter.Node("Penguin", Vector3.Zero).Scaled(1.35f);
        penguin.LocalEulerAngles = new(0, 84, 0);
        penguin.With<ModelRenderer>(model => model.model = new Model("porter", AssetStore.Load<ModelMesh>("Figures/shop_penguin")));

        var skis = porter.Node("Skis", new(-2.5f, 0, 0));
        foreach (var side in Sides)
        {
            var ski = skis.Node("ski", new(side * 0.32f, 2.5f, side * 0.12f)).Scaled(1.6f).Place("Figures/ski", new(-0.3f, 0, 0));
            // The skis lean at 83 and 97 degrees. The two turns do not commute, so the order of
            // the factors matters.
            ski.LocalRotation = Rotations.FromEuler(0, 0, 90 + side * 7) * Rotations.FromEuler(-62, 0, 0);
        }
        var board = porter.Node("Snowboard", new(2.5f, 0, 0));
        var deck = board.Node("deck", new(0, 2.3f, 0)).Scaled(1.6f).Place("Figures/snowboard", Vector3.Zero);
        deck.LocalRotation = Rotations.FromEuler(0, 0, 84) * Rotations.FromEuler(-78, 0, 0);
        // The button sits on the parent of both skis, so they count as one answer.
        screen.skisButton = Touchable(skis, new(0, 2.4f), new(2.4f, 5));
        screen.snowboardButton = Touchable(board, new(0, 2.4f), new(2.4f, 5));

        var slider = porter.Node("Slider", new(0, 0.3f, 0)).Scaled(1.1f);
        slider.With<ModelRenderer>(model => model.model = new Model("slider", AssetStore.Load<ModelMesh>("Figures/penguin")));
        // OnCreated reads slider and boards, so they must be set before it runs. Porter sits on
        // the stage and not on root, because it has to switch root on again.
        stage.With<Porter>(p => (p.scene, p.root, p.penguin, p.slider, p.boards) =
            (scene, porter, penguin, slider, [screen.skisButton, screen.snowboardButton]));
    }

    /// <summary>The penguin comes out of the snow with skis and board, and leaves on whichever nobody wanted.</summary>
    sealed class Porter : Component
    {
        const float Below = -5.6f, Away = 34, Seconds = 0.6f;

        public MorningScene scene = null!;
        public SceneObject root = null!, penguin = null!, slider = null!;
        public GUIButton[] boards = [];

        float m_risen;
        double m_leftAt;
        GUIButton? m_taken;

        protected override void OnCreated()
        {
            slider.SetActive(false);
            foreach (var board in boards)
                board.Clicked += taken =>
                {
                    if (m_taken is not null) return;
                    (m_taken, m_leftAt) = (taken, Time.RealNowExact);
                    penguin.SetActive(false);
                    slider.SetActive(true);
                    foreach (var left in boards)
                        if (left != taken) LieDown(left.Object);
                };
        }

        void LieDown(SceneObject left)
        {
            // As a child of the slider, it is moved and hidden along with it.
            left.SetParent(slider, keepWorldPose: false);
            left.LocalPosition = new Vector3(2.2f, -0.35f, 0);
            left.LocalEulerAngles = new Vector3(0, 0, 90);
        }

        protected override void OnFrame()
        {
            var isAsked = scene.State is GUIScreen_Tutorials.State.LoadingEquipment or GUIScreen_Tutorials.State.ChoosingEquipment;
            root.SetActive(isAsked || m_taken is not null);
            if (!root.IsActive) return;
            // The step depends on elapsed time, not on the frame rate: after 0.25 seconds, 1 -
            // e^-2.25, or about 0.89 of the way, is done.
            m_risen += (1 - m_risen) * (1 - MathF.Exp(-9 * Time.RealDelta));
            root.LocalPosition = root.LocalPosition with { Y = Below * (1 - m_risen) };
            foreach (var board in boards)
            {
                Offer(board, isAsked);
                // Once one is taken, LieDown and the flight below set the positions, so the lift
                // of the focused one must stop.
                if (m_taken is null)
                    board.Object.LocalPosition = board.Object.LocalPosition with
                    {
                        Y = MathUtils.Lerp(board.Object.LocalPosition.Y, board.IsFocused ? 0.7f : 0, 12 * Time.RealDelta)
                    };
            }
            if (m_taken is not { } taken) return;
            // After 0.3 seconds share is 0.5, and the slider is at 34 * 0.25 = 8.5, as squaring
            // makes it start slowly.
            var share = Math.Clamp((float)(Time.RealNowExact - m_leftAt) / Seconds, 0, 1);
            slider.LocalPosition = slider.LocalPosition with { X = Away * share * share };
            slider.SetActive(share < 1);

            // The chosen skis or board fly to the rider, and shrink to nothing on the way.
            if (scene.Hero is { } hero) taken.Object.Position = Vector3.Lerp(taken.Object.Position, hero.rider.Object.Position, share);
            taken.Object.LocalScale = new Vector3(1 - share);
        }
    }
}
