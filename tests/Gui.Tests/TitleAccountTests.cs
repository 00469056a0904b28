/*
 * Builds a bare title screen by hand and walks through its account panels: introduction, list,
 * error and the way back. The constructor makes the save data, one account and the canvas, fills a
 * template with views and buttons, and keeps the screen that the manager has opened. The test then
 * clicks or goes back, and compares four visibility flags after each move.
 */
namespace Vornhale.Gui.Tests;

/// <summary>The title's panels for accounts elsewhere, which no title shows yet.</summary>
public sealed class TitleAccountTests : GameTest
{
    readonly GUIScreen_Title m_title;
    readonly OnlineAccount_Test m_account;

    public TitleAccountTests()
    {
        Make<SaveGameManager>();
        m_account = Make<OnlineAccount_Test>("toy");
        Canvas.MakeCamera(new SceneObject("Canvas"));
        var stack = new SceneObject("Screens") { Layer = Canvas.Layer }.Add<GUIScreenManager>();
        var title = SceneObject.NewTemplate("Title").Add<GUIScreen_Title>();
        title.mainTransitions = [View("main")];
        // View has just turned autoShow off, so it is set again here, after the call; the other
        // panels stay hidden until asked for.
        title.mainTransitions[0].autoShow = true;
        (title.accountsTransition, title.accountsIntroTransition, title.accountErrorTransition) = (View("accounts"), View("intro"), View("error"));
        (title.accountsButton, title.accountsIntroOkayButton) = (Button(title.Object, "open"), Button(title.Object, "okay"));
        title.accountErrorLabel = title.Object.AddLabel("", 50);
        title.accountList = title.Object.AddNode("list").Add<GUIElementList>();
        var row = SceneObject.NewTemplate("row").Add<GUIElement_HubSettingsAccount>();
        row.toggleButton = Button(row.Object, "link");
        title.accountList.elementPrefab = row;
        stack.initialScreen = title;
        Seconds(1);
        // Looked up after a second of running, not taken from the template above, so that the
        // clicks reach the screen on show.
        m_title = GUIScreen.Get<GUIScreen_Title>()!;

        GUITransition View(string name)
        {
            // With durations of zero no panel is caught halfway, and the flags can be compared a
            // few frames after a click.
            var view = title.Object.AddNode(name).Add<GUITransition>();
            (view.autoShow, view.showDuration, view.hideDuration) = (false, 0, 0);
            return view;
        }
    }

    static GUIButton Button(SceneObject parent, string name) => parent.AddNode(name).Add<GUIButton>();

    static void Click(GUIButton? button)
    {
        // A press and its release make one click; the two frames let the panels change before
        // anything is compared.
        button!.OnPress(true);
        button.OnPress(false);
        Frames(2);
    }

    (bool Main, bool Intro, bool Accounts, bool Error) Shown =>
        (m_title.mainTransitions[0].IsShowing, m_title.accountsIntroTransition!.IsShowing, m_title.accountsTransition!.IsShowing,
            m_title.accountErrorTransition!.IsShowing);

    [Fact]
    public void Introduced_once_then_the_list_and_each_error_before_the_way_back()
    {
        Click(m_title.accountsButton);
        Assert.Equal((false, true, false, false), Shown);
        Click(m_title.accountsIntroOkayButton);
        Assert.Equal((false, false, true, false), Shown);
        Assert.Equal(m_account, m_title.accountList!.GetElementAt<GUIElement_HubSettingsAccount>(0)!.Account);

        // Nobody is signed in there.
        m_account.ManualLink();
        Frames(3);
        Assert.Equal((false, false, false, true), Shown);
        // By the time the panel shows, the account itself no longer holds the error.
        Assert.False(m_account.HasError);
        m_title.OnBack();
        Assert.Equal((false, false, true, false), Shown);
        m_title.OnBack();
        Assert.Equal((true, false, false, false), Shown);

        // Nobody is introduced twice.
        Click(m_title.accountsButton);
        Assert.Equal((false, false, true, false), Shown);
    }
}
