/*
 * Drives a screen manager step by step and checks the order in which screens, pieces, dialogs,
 * gestures and transitions react. The constructor builds a canvas and a manager with screen A on
 * the stack, lets A finish opening and empties the log, so a test starts from a settled A. Screens
 * and buttons append short marks to the static s_log; Take hands them over and clears them. Frames
 * run at 60 a second, so a template's half-second transition needs 30, and the counts of 20, 35
 * and 40 fall before or after its end.
 */
using System.Numerics;

namespace Vornhale.Gui.Tests;

public sealed class GUIScreenManagerTests : GameTest
{
    static string s_log = "";

    abstract class Screen : GUIScreen
    {
        /// <summary>
        /// The mark follows the screen's name: A opening, opened, closing and closed read A+, A++,
        /// A- and A--.
        /// </summary>
        void Note(string what) => s_log += $"{Name}{what} ";

        public override void OnOpening() { base.OnOpening(); Note("+"); }
        public override void OnOpened() { base.OnOpened(); Note("++"); }
        public override void OnClosing() { base.OnClosing(); Note("-"); }
        public override void OnClosed() { base.OnClosed(); Note("--"); }
        public override void OnGesture(GUIGestureType gesture) => Note(":" + gesture);
        /// <summary>
        /// True tells the manager that the press has been dealt with, so the screen stays on the
        /// stack.
        /// </summary>
        public override bool OnBack() { Note("<"); return true; }
    }

    sealed class A : Screen;
    sealed class B : Screen;
    sealed class C : Screen;
    sealed class D : Screen;
    sealed class Counter : GUIPiece;

    sealed class Question : GUIDialog
    {
        public GUIButton? no;

        protected override GUIButton? SafeAnswer => no;
    }

    readonly GUIScreenManager m_manager;
    /// <summary>
    /// Calls name a screen by its template; GUIScreen.Get gives the one that is really on the
    /// stack.
    /// </summary>
    readonly GUIScreen m_a = Template<A>(), m_b = Template<B>(), m_c = Template<C>();

    public GUIScreenManagerTests()
    {
        Canvas.MakeCamera(new SceneObject("Canvas"));
        m_manager = new SceneObject("Screens") { Layer = Canvas.Layer }.Add<GUIScreenManager>();
        // The first screen must be known before frames run. 40 frames are 0.67 seconds and outlast
        // its opening, whose marks Take then throws away.
        m_manager.initialScreen = m_a;
        Frames(40);
        Take();
    }

    /// <summary>
    /// The type's name becomes the screen's name, which the log and Stack are read by.
    /// </summary>
    static GUIScreen Template<T>() where T : GUIScreen, new()
    {
        var screen = SceneObject.NewTemplate(typeof(T).Name).Add<T>();
        screen.minTransitionDuration = 0.5f;
        return screen;
    }

    static string Take()
    {
        var log = s_log.Trim();
        s_log = "";
        return log;
    }

    /// <summary>
    /// Index 0 is the top, so B pushed over A reads BA.
    /// </summary>
    static string Stack => string.Join("", Enumerable.Range(0, GUIScreenManager.ScreenCount).Select(i => GUIScreenManager.GetScreen(i)!.Name));

    [Fact]
    public void A_page_that_another_overtakes_on_its_way_does_not_come_back()
    {
        var way = new SceneObject("Way", m_manager.Object).Add<GUIScreen_HubScreenTransition>();
        var backdrop = new SceneObject("Backdrop", m_manager.Object).Add<GUIPiece_HubScreenBackground>();
        foreach (var name in (string[])["B", "C"])
            backdrop.backgrounds.Add(new() { name = name, transition = new SceneObject(name, backdrop.Object).Add<GUITransition>() });
        // Index 1 is the backdrop of C. Its two seconds keep the way in front after 1.5 seconds,
        // so D is asked for while C has not come up yet.
        backdrop.backgrounds[1].transition!.showDuration = 2;
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(m_b, "B", preserveScreenStack: true));
        Seconds(4);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(m_c, "C"));
        Seconds(1.5f);
        Assert.Equal(way, GUIScreenManager.CurrentScreen);
        Assert.True(GUIScreen_HubScreenTransition.TransitionTo(Template<D>(), "C"));
        // C is missing from what the pops uncover: D lies directly on B, and B on A. The four
        // seconds let one change end before the next pop, which would be refused during it.
        foreach (var page in (string[])["D", "B", "A"])
        {
            Seconds(4);
            Assert.Equal(page, GUIScreenManager.CurrentScreen!.Name);
            GUIScreenManager.PopScreen();
        }
    }

    [Fact]
    public void Screens_change_in_order_and_refuse_everything_meanwhile()
    {
        Assert.Equal("A", Stack);
        Assert.True(GUIScreenManager.PushScreen(m_b));
        Assert.Equal("A- B+", Take());
        Assert.True(GUIScreenManager.IsBlocked);
        // All three are called, since || goes on only while the result so far is false.
        Assert.False(GUIScreenManager.PushScreen(m_c) || GUIScreenManager.PopScreen() || GUIScreenManager.SetScreens(m_c));
        // B is already on its way in, so asking for it again is accepted and logs nothing.
        Assert.True(GUIScreenManager.PushScreen(m_b));
        m_manager.OnBack();
        // 20 frames are a third of a second, short of the half; 15 more make 0.58 seconds, past
        // it.
        Frames(20);
        Assert.Equal("", Take());
        Frames(15);
        Assert.Equal("A-- B++", Take());
        m_manager.OnBack();
        Assert.Equal("B<", Take());
        Assert.Same(GUIScreen.Get<B>(), GUIScreenManager.CurrentScreen);
        Assert.False(GUIScreen.Get<A>()!.Object.IsActive);
    }

    [Fact]
    public void The_stack_follows_each_operation()
    {
        // What is done, whether it is accepted, and the stack from the top.
        (Func<bool> Do, bool Result, string Stack)[] steps =
        [
            (() => GUIScreenManager.PushScreen(null), false, "A"),
            (() => GUIScreenManager.PushScreen(m_a), true, "A"),
            (() => GUIScreenManager.PushScreen(m_b), true, "BA"),
            (() => GUIScreenManager.PopAndPushScreen(m_a), false, "BA"),
            (() => GUIScreenManager.PopAndPushScreen(m_c), true, "CA"),
            (() => GUIScreenManager.PushScreen(m_b), true, "BCA"),
            (() => GUIScreenManager.PopToScreen(m_a), true, "A"),
            (() => GUIScreenManager.PopToScreen(m_b), false, "A"),
            (() => GUIScreenManager.SetScreens(m_b, m_c, m_a), true, "BCA"),
            (() => GUIScreenManager.SetScreens(m_b, m_a), true, "BA"),
            (() => GUIScreenManager.PopToAndPushScreen(m_a, m_c), true, "CA"),
            (() => GUIScreenManager.PopAllAndPushScreen(m_c), true, "C"),
            (() => GUIScreenManager.SetScreen<A>(), true, "A"),
            (() => GUIScreenManager.PopScreen(), true, ""),
            (() => GUIScreenManager.PopScreen(), true, ""),
        ];
        for (var i = 0; i < steps.Length; i++)
        {
            // The tuple is filled from the left, so Do has run before Stack is read: the stack
            // changes within the call, not at the end of the transition. The index tells which
            // step failed.
            Assert.Equal((i, steps[i].Result, steps[i].Stack), (i, steps[i].Do(), Stack));
            // A change still under way would make the manager refuse the next step.
            Frames(40);
        }
        Assert.False(GUIScreenManager.IsInitialised);
    }

    /// <summary>
    /// Screens list the template, yet the live copy is what shows. B and C share it, so going from
    /// one to the other raises no Hiding; going back to A, which lists none, raises it once.
    /// </summary>
    [Fact]
    public void Pieces_stay_between_screens_that_share_them()
    {
        var template = SceneObject.NewTemplate("Counter").Add<Counter>();
        var piece = template.Object.Copy().Get<Counter>()!;
        Frames(2);
        Assert.False(piece.Object.IsActive);
        m_b.pieces = m_c.pieces = [template];
        var hides = 0;
        piece.Hiding += () => hides++;
        GUIScreenManager.PushScreen(m_b);
        Assert.True(piece.IsShowing && piece.Object.IsActive);
        Frames(40);
        GUIScreenManager.PushScreen(m_c);
        Frames(40);
        Assert.True(piece.IsShown);
        Assert.Equal(0, hides);
        GUIScreenManager.PopToScreen(m_a);
        Frames(40);
        Assert.False(piece.Object.IsActive);
        Assert.Equal(1, hides);
    }

    GUIButton Button(string name, SceneObject parent)
    {
        var button = parent.AddGroup(name).Object.Add<GUIButton>();
        button.Clicked += _ => s_log += name + " ";
        return button;
    }

    /// <summary>
    /// A dialog ignores clicks until minShowDuration has passed. 0.3 seconds are 18 frames, so a
    /// click straight after this call is lost and one after 20 frames counts.
    /// </summary>
    Question Ask(string name)
    {
        var question = new SceneObject(name, m_manager.Object).Add<Question>();
        question.minShowDuration = 0.3f;
        question.no = Button(name, question.Object);
        // The answer must be in place by now, because showing the dialog selects it.
        question.Show();
        return question;
    }

    [Fact]
    public void The_dialog_in_front_has_all_input_and_gives_it_back()
    {
        var behind = Button("behind", GUIScreen.Get<A>()!.Object);
        UiInput.Selected = behind.Object;
        var first = Ask("first");
        var second = Ask("second");
        behind.OnHover(false);
        Assert.Same(second.no!.Object, UiInput.Selected);

        // Nobody has seen it yet.
        Click(second.no);
        Frames(20);
        // Clicks and hovering on the two lower buttons come to nothing; the one mark below is from
        // the dialog in front.
        foreach (var button in new[] { behind, first.no, second.no })
        {
            Click(button);
            button!.OnHover(true);
        }
        Assert.Equal("second", Take());
        UiInput.Selected = null;
        GUIButton.SelectDefault();
        Assert.Same(second.no.Object, UiInput.Selected);
        // Back closes the front dialog without clicking its button, as the log shows only A< at
        // the end. The third press finds no dialog and reaches the screen.
        m_manager.OnBack();
        Assert.Same(first.no!.Object, UiInput.Selected);
        m_manager.OnBack();
        Assert.Same(behind.Object, UiInput.Selected);
        m_manager.OnBack();
        Assert.Equal("A<", Take());

        // However the lower one goes, the upper one gives back what was selected before both.
        first = Ask("third");
        second = Ask("fourth");
        first.Hide();
        second.Hide();
        Assert.Same(behind.Object, UiInput.Selected);
        first.Show();
        // The push closes the open dialog within the call, with no frame in between.
        GUIScreenManager.PushScreen(m_b);
        Assert.False(first.IsShowing);
        Assert.Null(GUIScreenManager.TopDialog);
    }

    [Fact]
    public void Only_fast_drags_are_swipes()
    {
        // 100 dots an inch: 0.3 inches are 30 pixels, 4 inches a second 6.7 pixels a frame.
        void Drag(Vector2 step, int frames)
        {
            m_manager.OnPress(true);
            for (var i = 0; i < frames; i++)
            {
                Frames(1);
                m_manager.OnDrag(step);
            }
            m_manager.OnPress(false);
        }
        // 180 pixels are far enough, but 3 a frame are too slow.
        Drag(new Vector2(3, 0), 60);
        Assert.Equal("", Take());
        // 100 pixels left against 120 up: the longer axis decides. In the next drag both are
        // equal, and the sideways one wins.
        Drag(new Vector2(-10, 12), 10);
        Assert.Equal("A:SwipeUp", Take());
        Drag(new Vector2(12, 12), 10);
        Assert.Equal("A:SwipeRight", Take());
        // Two presses and one release leave one; the drags before were balanced and left none.
        m_manager.OnPress(true);
        m_manager.OnPress(true);
        m_manager.OnPress(false);
        Assert.Equal(1, GUIScreenManager.FallThroughPressCount);
    }

    [Fact]
    public void A_transition_ends_exactly_where_it_should()
    {
        var template = SceneObject.NewTemplate("Template");
        template.Add<Panel>();
        var tuned = template.Add<GUITransition>();
        (tuned.hidePos, tuned.showPos, tuned.hideColor, tuned.showDelay) = (new Vector3(0, -500, 0), new Vector3(0, 10, 0), Colour.White.WithAlpha(0), 0.1f);
        var live = template.Copy().Get<GUITransition>()!;
        Frames(2);
        Assert.True(live.IsHidden && !live.Object.IsActive);
        Assert.Equal(0, live.Object.Get<Panel>()!.alpha);
        // 0.1 seconds of delay and 0.5 of movement. A second Show has nothing left to start and
        // gives 0; Hide has no delay here and gives 0.5.
        Assert.Equal(0.6f, live.Show(), 3);
        Assert.Equal(0, live.Show());
        // 20 frames are 0.33 seconds, so it is between both places; 20 more pass the 0.6 seconds.
        Frames(20);
        Assert.InRange(live.Object.LocalPosition.Y, -499, 9.9f);
        Frames(20);
        Assert.True(live.IsShown);
        Assert.Equal((10, 1), (live.Object.LocalPosition.Y, live.Object.Get<Panel>()!.alpha));
        Assert.Equal(0.5f, live.Hide());
        Frames(35);
        Assert.True(live.IsHidden && !live.Object.IsActive);
    }
}
