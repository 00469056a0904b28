/*
 * Plays mouse, keys and typed letters to the UI by setting Platform.Devices and running frames,
 * then checks who heard what. The constructor sets up a canvas with its camera and a root on the
 * canvas layer; the tests hang their widgets below that root. Ear writes down the events of a
 * widget as letters, so one string shows which came and in what order. Devices keep their state
 * until it is changed, so a key or button stays down over the following frames until a test lets
 * it go.
 */
using System.Numerics;

namespace Vornhale.Engine.Tests;

public sealed class UiInputTests : EngineTest
{
    /// <summary>
    /// Capitals stand for the beginning of a state and small letters for its end: P and p for
    /// pressing, S and s for selection, H and h for hovering. C is a click, D a drag, O leaving the
    /// widget while dragging.
    /// </summary>
    sealed class Ear : Component, IUiEvents
    {
        public string heard = "";

        public void OnPress(bool isPressed) => heard += isPressed ? "P" : "p";
        public void OnClick() => heard += "C";
        public void OnDrag(Vector2 delta) => heard += "D";
        public void OnDragOut() => heard += "O";
        public void OnSelect(bool isSelected) => heard += isSelected ? "S" : "s";
        public void OnHover(bool isOver) => heard += isOver ? "H" : "h";

        /// <summary>
        /// Empties the record, so that the next check sees only what came after this one.
        /// </summary>
        public string Take()
        {
            var all = heard;
            heard = "";
            return all;
        }
    }

    readonly SceneObject m_root;

    public UiInputTests()
    {
        Canvas.MakeCamera(new SceneObject("Canvas"));
        m_root = new SceneObject("Screen") { Layer = Canvas.Layer };
        Frames(1);
    }

    // 1280 x 720 pixels show 3200 x 1800 units.
    void Mouse(float x, float y, bool isDown)
    {
        // Takes canvas units from the middle of the window and turns them into pixels: x = 100
        // becomes 640 + 40 = 680.
        Platform.Devices.mouse = new Vector2(640 + x / 2.5f, 360 + y / 2.5f);
        Platform.Devices.leftButton = isDown;
        Frames(1);
    }

    /// <summary>
    /// The square lies around its middle: with size 100 it reaches 50 units to each side of x and
    /// y.
    /// </summary>
    Ear Button(SceneObject parent, float x, float y, float size = 100)
    {
        var widget = parent.AddGroup("button", x, y, size, size);
        widget.Object.Add<TouchArea>();
        return widget.Object.Add<Ear>();
    }

    [Fact]
    public void The_topmost_widget_hears_press_release_and_click()
    {
        var low = Button(m_root, 0, 0, 300);
        var high = Button(m_root, 0, 0);
        Mouse(10, 10, false);
        Mouse(10, 10, true);
        Mouse(10, 10, false);
        Assert.Equal("HSPpC", high.Take());
        Assert.Equal("", low.Take());

        // The release goes to the one that was pressed, wherever it happens.
        Mouse(10, 10, true);
        Mouse(100, 0, true);
        Mouse(100, 0, false);
        // At x = 100 the mouse has left the small button, which reaches to 50, but is still on the
        // large one, which reaches to 150. The small one gets drag, drag-out and release, but no
        // click. The large one is hovered only after the button is let go.
        Assert.Equal("PDOph", high.Take());
        Assert.Equal("H", low.Take());

        // A greater depth lifts the large button above the small one, so the next press selects
        // it.
        low.Object.Get<Widget>()!.depth = 1;
        Mouse(10, 10, true);
        Assert.Same(low.Object, UiInput.Selected);
    }

    [Fact]
    public void What_hits_nothing_falls_through_and_lost_focus_clicks_nothing()
    {
        var other = new SceneObject("Manager").Add<Ear>();
        UiInput.FallThrough = other.Object;
        Mouse(500, 500, true);
        Mouse(500, 500, false);
        // The object for missed clicks hears them without being selected, hence no S.
        Assert.Equal("PpC", other.Take());
        Assert.Null(UiInput.Selected);

        var button = Button(m_root, 0, 0);
        Mouse(0, 0, true);
        Platform.IsFocused = false;
        Frames(1);
        // Losing the focus in mid-press ends selection and press but gives no C. The hover letters
        // are taken out, as they do not matter here.
        Assert.Equal("SPsp", button.Take().Replace("H", "").Replace("h", ""));
    }

    [Fact]
    public void Invisible_and_clipped_widgets_are_not_touched()
    {
        var panel = m_root.AddNode("list").Add<Panel>();
        panel.clips = true;
        panel.clipSize = new Vector2(200, 200);
        var inside = Button(panel.Object, 0, 0, 600);
        // The button reaches to 300, but the panel shows only 100 to each side, so 250 hits
        // nothing and 50 does.
        Mouse(250, 0, true);
        Mouse(250, 0, false);
        Assert.Equal("", inside.Take());
        Mouse(50, 0, false);
        Assert.Equal("H", inside.Take());
        panel.alpha = 0;
        Mouse(52, 0, false);
        Assert.Equal("h", inside.Take());
    }

    [Fact]
    public void A_mouse_that_moves_takes_over_from_the_keys_and_leaves_the_selection()
    {
        var button = Button(m_root, 0, 0);
        Mouse(600, 700, false);
        UiInput.Scheme = ControlScheme.Controller;
        UiInput.Selected = button.Object;
        // The same place as before, so nothing has moved and the controller keeps control. The 100
        // units that follow are 40 pixels and hand over to the mouse.
        Mouse(600, 700, false);
        Assert.Equal(ControlScheme.Controller, UiInput.Scheme);
        Mouse(700, 700, false);
        Assert.Equal(ControlScheme.Mouse, UiInput.Scheme);
        Assert.Same(button.Object, UiInput.Selected);
        button.Object.DestroyNow();
        Assert.Null(UiInput.Selected);
    }

    // 3 % of the window are 54 units.
    [Theory]
    [InlineData(true, 0, 0, false), InlineData(true, 0, 50, false), InlineData(true, 0, 58, true)]
    [InlineData(true, 200, 0, false), InlineData(true, 200, -200, false), InlineData(true, 200, -260, true)]
    [InlineData(false, 200, 0, false), InlineData(false, 200, 58, true)]
    public void What_slides_under_the_mouse_can_be_hit_once_the_mouse_has_moved_further_than_hands_do(bool isClick, float pull, float move, bool isHit)
    {
        // With isClick the mouse is pressed at 0 and let go at pull; otherwise it only glides
        // there. The button that then appears reaches 500 to each side, so a miss can come only
        // from the demand for aim.
        Mouse(0, 0, isClick);
        Mouse(pull, 0, isClick);
        Mouse(pull, 0, false);
        var button = Button(m_root, 0, 0, 1000);
        button.Object.Get<TouchArea>()!.needsAim = true;
        Frames(2);
        Assert.Equal("", button.Take());

        // A pen arrives and presses in the same frame.
        Mouse(pull + move, 0, true);
        // After a click the mouse must be away from both the place of the press and that of the
        // release. With pull 200, a move of -200 leads back to the press at 0 and misses; -260
        // ends 60 beyond it, more than 54, and hits.
        Assert.Equal(isHit, button.heard.Contains('P'));
        if (!isHit) return;

        // What is still under the mouse can be hit again.
        Mouse(pull + move, 0, false);
        button.Take();
        Mouse(pull + move, 0, true);
        Assert.Equal("P", button.Take());
    }

    [Theory]
    [InlineData(true)]
    [InlineData(false)]
    public void Who_only_aims_by_mouse_can_hit_what_slides_under_it_until_he_clicks_anything_else(bool clicksElse)
    {
        Mouse(0, 0, false);
        UiInput.TrustMouse();
        // Lies under the mouse in both cases and needs no aim, so the click on it is all that
        // differs. That click ends the trust, and the button appearing later at the same place
        // cannot be hit without moving.
        var other = Button(m_root, 0, 0);
        if (clicksElse)
        {
            Mouse(0, 0, true);
            Mouse(0, 0, false);
        }
        other.Object.DestroyNow();
        var button = Button(m_root, 0, 0);
        button.Object.Get<TouchArea>()!.needsAim = true;
        Frames(2);
        Mouse(0, 0, true);
        Assert.Equal(!clicksElse, button.heard.Contains('P'));
    }

    [Theory]
    [InlineData(60)]
    [InlineData(144)]
    [InlineData(180)]
    public void On_every_screen_a_calm_mouse_takes_over_from_the_keys_and_one_that_has_just_stopped_does_not(int rate)
    {
        Move(3000);
        UiInput.Scheme = ControlScheme.Controller;
        // The scheme was set right after a fast motion. What is left of that motion must not count
        // as the mouse taking over.
        Move(0);
        Assert.Equal(ControlScheme.Controller, UiInput.Scheme);
        Move(200);
        Assert.Equal(ControlScheme.Mouse, UiInput.Scheme);

        void Move(float pixelsPerSecond)
        {
            // Always a tenth of a second, whatever the rate. At 200 pixels per second a frame
            // moves 3.3 pixels at 60 Hz but only 1.1 at 180 Hz, so a limit in pixels per frame
            // would not work on all screens.
            for (var i = 0; i < rate / 10; i++)
            {
                Platform.Devices.mouse.X += pixelsPerSecond / rate;
                Runtime.Frame(1.0 / rate);
            }
        }
    }

    [Fact]
    public void Dragged_entries_move_their_list_and_do_not_click()
    {
        var panel = m_root.AddNode("list").Add<Panel>();
        panel.clips = true;
        panel.clipSize = new Vector2(400, 300);
        var view = panel.Object.Add<ScrollView>();
        // The entry spans 150 down to -850 and the panel shows 150 to -150, so the top is in view
        // and the list can move up by 1000 - 300 = 700.
        var entry = Button(panel.Object, 0, -350, 1000);
        entry.Object.Add<DragScrollView>();
        view.ResetPosition();
        var start = panel.Object.Position.Y;
        var finished = 0;
        view.DragFinished += () => finished++;
        Mouse(0, 0, true);
        for (var i = 1; i <= 4; i++) Mouse(0, i * 50, true);
        Assert.Equal(start + 200, panel.Object.Position.Y, 1);
        Mouse(0, 200, false);
        Assert.DoesNotContain("C", entry.heard);
        Assert.Equal(1, finished);
        Assert.True(view.Momentum.Y > 100);
        Frames(120);
        // The momentum carries the list on beyond the 200 it was dragged, but its end stops it at
        // 700; one unit is left for rounding.
        Assert.InRange(panel.Object.Position.Y, start + 220, start + 701);
    }

    [Fact]
    public void A_text_input_takes_letters_while_selected()
    {
        var input = m_root.AddGroup("name", 0, 0, 600, 100).Object.Add<TextInput>();
        input.label = input.Object.AddLabel("", 60);
        input.Object.Add<TouchArea>();
        input.maxLength = 5;
        input.validate = (_, _, c) => c == 'x' ? '\0' : char.ToUpperInvariant(c);
        var log = "";
        input.Selected += () => log += "S";
        input.Deselected += () => log += "s";
        input.Submitted += () => log += "!";
        input.Changed += () => log += "c";
        // The letters are cleared after the frame, or the next one would type them again.
        void Type(string text)
        {
            Platform.Devices.typed.AddRange(text);
            Frames(1);
            Platform.Devices.typed.Clear();
        }
        Type("no");
        Mouse(0, 0, true);
        Mouse(0, 0, false);
        // The x is turned into '\0' and dropped, the other four go in as capitals: 4 changes.
        // Backspace takes the A, the fifth. Of "yyy" two fit into the length of 5, which makes 7
        // changes, each reported singly even within one frame.
        Type("mixka");
        Platform.Devices.keys[(int)Key.Backspace] = true;
        Frames(1);
        Platform.Devices.keys[(int)Key.Backspace] = false;
        Type("yyy");
        Assert.Equal("MIKYY", input.Value);
        Assert.Equal("MIKYY", input.label.text);
        Platform.Devices.keys[(int)Key.Return] = true;
        // Without several lines Return submits, and only then is the field deselected.
        Frames(1);
        Assert.Equal("Sccccccc!s", log);
    }

    [Theory]
    [InlineData("Dear editor, the goat has eaten my left ski. ")]
    [InlineData("AAAAAAAAAA")]
    public void A_sheet_on_which_the_writing_shrinks_has_room_for_all_that_may_be_typed(string text)
    {
        var input = m_root.AddGroup("sheet", 0, 0, 900, 600).Object.Add<TextInput>();
        var sheet = input.label = input.Object.AddLabel("", 84, 0, 0, Pivot.TopLeft);
        (sheet.overflow, sheet.width, sheet.height, sheet.breaksWords) = (LabelOverflow.Shrink, 900, 600, true);
        (input.maxLength, input.maxLines) = (600, 16);
        // Both texts run past 600 letters long before the 100 rounds are over, so the limit is
        // tested too. The one without spaces fits only because words may be broken. The size is
        // checked after every round, as the writing shrinks step by step.
        input.Select();
        for (var i = 0; i < 100; i++)
        {
            Platform.Devices.typed.AddRange(text);
            Frames(1);
            Platform.Devices.typed.Clear();
            Assert.InRange(sheet.PrintedSize.X, 1, 901);
            Assert.InRange(sheet.PrintedSize.Y, 1, 601);
        }
        Assert.Equal(string.Concat(Enumerable.Repeat(text, 100))[..600], input.Value);
        Assert.InRange(sheet.LineDistance, 30, 100);
    }

    [Fact]
    public void Up_and_down_lead_through_the_lines_of_a_letter_and_out_of_it()
    {
        var input = m_root.AddGroup("sheet", 0, 0, 900, 400).Object.Add<TextInput>();
        input.label = input.Object.AddLabel("", 60);
        (input.label.wrapWidth, input.label.pivot, input.maxLines) = (900, Pivot.TopLeft, 4);
        var left = 0;
        input.LeftBehind += direction => left += direction;
        // The frame after letting go matters: without it, two presses of the same key in a row
        // would look like one long one.
        void Press(Key key)
        {
            Platform.Devices.keys[(int)key] = true;
            Frames(1);
            Platform.Devices.keys[(int)key] = false;
            Frames(1);
        }
        void Type(string text)
        {
            Platform.Devices.typed.AddRange(text);
            Frames(1);
            Platform.Devices.typed.Clear();
        }
        input.Select();
        Type("ooooo");
        Press(Key.Return);
        Press(Key.Return);
        Type("ooo");
        // The caret comes from column 3 of the last line and crosses the empty one. It must
        // remember its column, so the dash lands after the third letter: "ooo-oo".
        Press(Key.Up);
        Press(Key.Up);
        Type("-");
        Press(Key.Home);
        Type("'");
        Press(Key.Up);
        Assert.Equal("'ooo-oo\n\nooo", input.Value);
        foreach (var key in (Key[])[Key.Down, Key.Down, Key.Down]) Press(key);
        // The Up on the first line and the third Down, on the last line, lead out in opposite
        // directions, which add up to 0.
        Assert.Equal(0, left);

        // Below the last line nothing is written.
        Press(Key.End);
        // Here Return breaks the line. There are three lines, so the first press makes the fourth
        // and the other two are refused.
        foreach (var key in (Key[])[Key.Return, Key.Return, Key.Return]) Press(key);
        Assert.Equal(4, input.label.LineCount);
    }
}
