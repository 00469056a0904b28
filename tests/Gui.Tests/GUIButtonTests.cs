/*
 * Tests how a button answers to presses, double clicks, themes and steps in a direction. The
 * constructor sets up a canvas with one root node and chooses the controller scheme; Make places
 * buttons under that root, and the tests call their methods directly or through Pointer.
 * Navigation is judged by two results together, what Navigate returns and what UiInput.Selected
 * holds afterwards, so the order of the steps within a test matters.
 */
using System.Numerics;

namespace Vornhale.Gui.Tests;

public sealed class GUIButtonTests : GameTest
{
    readonly SceneObject m_root;

    public GUIButtonTests()
    {
        Canvas.MakeCamera(new SceneObject("Canvas"));
        m_root = new SceneObject("Screen") { Layer = Canvas.Layer };
        UiInput.Scheme = ControlScheme.Controller;
    }

    GUIButton Make(string name, float x = 0, float y = 0, int priority = 0)
    {
        var button = m_root.AddGroup(name, x, y, 100, 100).Object.Add<GUIButton>();
        button.navigation.priority = priority;
        return button;
    }

    /// <param name="pause">Seconds between what the hand does. A switch takes a double click for one, however long its second half is held.</param>
    [Theory]
    [InlineData(GUIButton.ToggleMode.None, false, 0, "PNPN", 2)]
    [InlineData(GUIButton.ToggleMode.Toggle, false, 0.35f, "PSSN", 2)]
    [InlineData(GUIButton.ToggleMode.Toggle, false, 0.25f, "PSSS", 1)]
    [InlineData(GUIButton.ToggleMode.StickyToggle, false, 0, "PSSS", 1)]
    [InlineData(GUIButton.ToggleMode.Toggle, true, 0, "PNPN", 0)]
    public void Presses_and_releases_change_the_state(GUIButton.ToggleMode mode, bool isDisabled, float pause, string states, int clicks)
    {
        var button = Make("button");
        button.toggleMode = mode;
        button.IsDisabled = isDisabled;
        var heard = 0;
        button.Clicked += _ => heard++;
        var seen = "";
        for (var i = 0; i < 4; i++)
        {
            // Even steps press, odd ones release. With a pause of 0.35 a switch goes on at the
            // first release and off at the second (PSSN, two clicks); with 0.25 the second release
            // belongs to a double click and is dropped (PSSS, one click). A disabled button still
            // shows the press but reports no click and does not switch on.
            button.OnPress(i % 2 == 0);
            seen += button.CurrentState.ToString()[0];
            Seconds(pause);
        }
        Assert.Equal((states, clicks), (seen, heard));
    }

    [Fact]
    public void After_a_double_click_a_switch_takes_the_next_click_when_it_comes_again()
    {
        var music = Make("music");
        music.toggleMode = GUIButton.ToggleMode.Toggle;
        for (var i = 0; i < 2; i++) Pointer.Click(music);
        Assert.True(music.IsSelected);
        music.Object.SetActive(false);
        Seconds(1);

        // A pause, in the middle of the ride.
        UiInput.Scheme = ControlScheme.Mouse;
        Intent.HearJump();
        music.Object.SetActive(true);
        // No frame passes between the button's return and this click, so nothing of the earlier
        // double click may still block it.
        Pointer.Click(music);
        Assert.False(music.IsSelected);
    }

    [Fact]
    public void Keys_reach_nothing_in_the_world_through_a_veil()
    {
        Camera.Main = new SceneObject("Eye") { LocalPosition = new(0, 0, -10) }.Add<Camera>();
        var here = Make("here", 0, -300);
        var thing = new SceneObject("thing") { LocalPosition = new(0, 1, 0) };
        thing.Add<TouchArea>().size = new(1, 1);
        thing.Add<GUIButton>();
        Frames(2);
        Assert.True(here.Navigate(GUINavigationDir.Up, isRepeat: false));
        Assert.Same(thing, UiInput.Selected);
        // The box lies over the canvas and takes touches. Nothing else has changed, so it alone
        // makes the same step up fail.
        m_root.AddBox("box", 0, 0, 5000, 5000).Object.Add<TouchArea>();
        Frames(2);
        Assert.False(here.Navigate(GUINavigationDir.Up, isRepeat: false));
    }

    [Fact]
    public void The_theme_dresses_the_button_for_its_state()
    {
        var button = Make("button");
        button.sprite = m_root.AddBox("", 0, 0, 256, 512);
        button.content = button.Object.AddNode("content");
        var label = button.content.AddLabel("Go", 100);
        button.contentLabels = [label];
        // The parts are set before the theme, because assigning it dresses the button at once, as
        // the next check shows.
        button.Theme = new GUIButtonTheme("test")
        {
            normalSpriteName = "up", pressedSpriteName = "down", normalFocusedSpriteName = "up bright", pressedFocusedSpriteName = "down bright",
            normalContentLabelTheme = new GUILabelTheme("plain"), normalFocusedContentLabelTheme = new GUILabelTheme("bright") { color = Colour.Black },
        };
        Assert.Equal("up", button.sprite.spriteName);
        button.OnPress(true);
        Assert.Equal(("down", -15f), (button.sprite.spriteName, button.content.LocalPosition.Y));
        button.OnPress(false);
        UiInput.Selected = button.Object;
        button.OnSelect(true);
        Assert.Equal(("up bright", Colour.Black, 0f), (button.sprite.spriteName, label.colour, button.content.LocalPosition.Y));
    }

    [Fact]
    public void Directions_lead_to_the_nearest_button_and_round_hidden_ones()
    {
        var middle = Make("middle");
        var right = Make("right", 300, 40);
        Make("far right", 900, 0);
        Make("off the path", 100, 300, priority: -2);
        var up = Make("up", 0, 500);
        var hidden = Make("hidden", -300, 0);
        var behind = Make("behind", 0, -700);
        hidden.navigation.left = behind.Object;
        middle.navigation.left = hidden.Object;
        hidden.Object.SetActive(false);

        Assert.True(middle.Navigate(GUINavigationDir.Right, false));
        // The button 300 across and 40 up beats the one 900 straight ahead: being nearer outweighs
        // a small deviation.
        Assert.Same(right.Object, UiInput.Selected);
        Assert.True(middle.Navigate(GUINavigationDir.Up, false));
        // The one off the path is nearer, about 316 away against 500, but its priority of -2 puts
        // it behind.
        Assert.Same(up.Object, UiInput.Selected);
        Assert.True(middle.Navigate(GUINavigationDir.Left, false));
        // The explicit link leads to hidden, which is inactive, so hidden's own left link is
        // followed to behind, although that one lies below and not to the left.
        Assert.Same(behind.Object, UiInput.Selected);
        middle.navigation.ignoreRepeatVertical = true;
        // The same step succeeded above as a first press; only the repeat of a held key is
        // ignored.
        Assert.False(middle.Navigate(GUINavigationDir.Up, true));

        // The first of equals, chosen ones before others.
        GUIButton.SelectDefault();
        Assert.Same(middle.Object, UiInput.Selected);
        up.IsSelected = true;
        GUIButton.SelectDefault();
        Assert.Same(up.Object, UiInput.Selected);
    }
    [Fact]
    public void Rows_scrolled_out_of_sight_are_reached_from_within_their_list_only()
    {
        var list = m_root.AddNode("list");
        list.Add<ScrollView>();
        var panel = list.Get<Panel>() ?? list.Add<Panel>();
        (panel.clips, panel.clipSize) = (true, new Vector2(400, 300));
        var rows = new GUIButton[4];
        // The rows are centred at 75, -75, -225 and -375, and the clip is 300 high, so the first
        // two are in sight and the other two are not.
        for (var i = 0; i < 4; i++) rows[i] = list.AddGroup("row " + i, 0, 75 - i * 150, 300, 100).Object.Add<GUIButton>();

        // Stands where the third row would be, were it not hidden.
        var below = Make("below", 0, -240);
        // rows[2] would be nearest, only 15 above, yet a step from outside the list lands on
        // rows[1], which is in sight.
        Assert.True(below.Navigate(GUINavigationDir.Up, false));
        Assert.Same(rows[1].Object, UiInput.Selected);
        foreach (var next in new[] { rows[2], rows[3] })
        {
            // From within the list the hidden rows can be reached. The outside button starts
            // closer to rows[2] than rows[3] does, 15 against 150, and still must not be chosen.
            Assert.True(UiInput.Selected!.Get<GUIButton>()!.Navigate(GUINavigationDir.Down, false));
            Assert.Same(next.Object, UiInput.Selected);
        }
    }
}
