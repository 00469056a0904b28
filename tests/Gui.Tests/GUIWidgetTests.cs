/*
 * Checks single widgets: lists, draw order, dragged values, turntables, touch gestures, speech
 * bubbles, badges and the name editor. A test builds its widget in code, feeds it input or
 * settings, lets frames pass and reads the result. Time matters throughout: Frames and Seconds run
 * the usual 60 frames a second, while Runtime.Frame takes the length of one frame, for tests that
 * compare other rates. Some state is static, such as the touches, the control scheme and the saved
 * player name, so a test sets what it relies on before it acts.
 */
using System.Numerics;

namespace Vornhale.Gui.Tests;

public sealed class GUIWidgetTests : GameTest
{
    /// <summary>
    /// An entry whose extra size a test can set; the list adds it to the entry's normal step of
    /// 100.
    /// </summary>
    sealed class Entry : GUIElement_Base
    {
        public Vector2 extra;
        public override Vector2 SizeOffset => extra;
    }

    /// <summary>
    /// The list is set up on a template and then copied, so the copy starts with its settings
    /// complete. The height of 77 is there to show that a horizontal layout changes only the width.
    /// </summary>
    static GUIElementList List(GUIElementList.Alignment alignment, bool reversed = false)
    {
        var template = SceneObject.NewTemplate("list");
        template.Add<Group>().height = 77;
        var list = template.Add<GUIElementList>();
        list.elementPrefab = SceneObject.NewTemplate("entry").Add<Entry>();
        list.alignment = alignment;
        list.reverseElementOrder = reversed;
        return template.Copy().Get<GUIElementList>()!;
    }

    /// <summary>
    /// Entries are 100 apart. Three from the left end at 300, and from the right the same runs into
    /// the negative. Centred, they spread from -100 to 100, an extent of 200. Reversed, the first
    /// entry gets the furthest place.
    /// </summary>
    [Theory]
    [InlineData(GUIElementList.Alignment.Left, false, "0 100 200", 300)]
    [InlineData(GUIElementList.Alignment.Right, false, "0 -100 -200", -300)]
    [InlineData(GUIElementList.Alignment.CentreHorizontal, false, "-100 0 100", 200)]
    [InlineData(GUIElementList.Alignment.CentreHorizontal, true, "200 100 0", 300)]
    public void Lists_lay_out_their_entries(GUIElementList.Alignment alignment, bool reversed, string places, float extent)
    {
        var list = List(alignment, reversed);
        list.Resize(3);
        list.UpdateElementPositions();
        Assert.Equal(places, string.Join(" ", Enumerable.Range(0, 3).Select(i => list.GetElementAt<Entry>(i)!.Object.LocalPosition.X)));
        Assert.Equal(extent, list.AccumulatedSizeOffset.X);
        var widget = list.Object.Get<Widget>()!;
        // The extent may be negative, but a width may not, hence the absolute value.
        Assert.Equal((MathF.Abs(extent), 77), (widget.width, widget.height));
    }

    [Fact]
    public void Entries_are_used_again()
    {
        var list = List(GUIElementList.Alignment.Top);
        for (var i = 0; i < 5; i++) list.AddElement<Entry>()!.Object.Name = "e" + i;
        // Entry 1 is now 140 high, so entry 2 begins at -(100 + 140) = -240.
        list.GetElementAt<Entry>(1)!.extra = new Vector2(0, -40);
        list.UpdateElementPositions();
        Assert.Equal(-240, list.GetElementAt<Entry>(2)!.Object.LocalPosition.Y);
        Assert.Equal(5, list.Object.ChildCount);
        // Without e2 the order is e0 e1 e3 e4; moving index 0 to 2 makes it e1 e3 e0 e4.
        list.RemoveElement<Entry>(e => e.Name == "e2");
        list.MoveElement(0, 2);
        Assert.Equal(2, list.FindElementIndex<Entry>(e => e.Name == "e0"));
        // The removed entry comes back, name included, so whoever adds an entry must set it up
        // anew. Removed ones stay children of the list, which is why ChildCount keeps at 5 while
        // ElementCount falls to 0.
        Assert.Equal("e2", list.AddElement<Entry>()!.Name);
        Assert.Equal(5, list.RemoveAllElements<Entry>(_ => true));
        Assert.Equal((0, 5), (list.ElementCount, list.Object.ChildCount));
    }

    /// <summary>A frame late, the shadow below a parcel would lie over it.</summary>
    [Fact]
    public void Models_keep_before_their_widget_in_the_very_frame_in_which_others_come_and_go()
    {
        static Group Part(string name, SceneObject? above = null)
        {
            var part = new SceneObject(name, above);
            part.Add<Panel>();
            return part.Add<Group>();
        }

        var page = new SceneObject("page");
        var early = Part("early", page);
        // Switched on later, this part is drawn before the target and pushes the target's draw
        // order up.
        early.Object.SetActive(false);
        var target = Part("target", page);
        var model = new SceneObject("model").Add<MeshRenderer>();
        model.SharedMaterial = new Material("model");
        model.Object.Add<SetUIRenderQueue>().m_target = target;
        Frames(3);
        var before = target.DrawOrder;
        early.Object.SetActive(true);
        // Just one frame: the model must take its place from the target's new order, not from that
        // of the frame before.
        Frames(1);
        Assert.True(target.DrawOrder > before);
        Assert.Equal(target.DrawOrder + 1, model.OwnMaterial!.DrawOrder);
    }

    [Fact]
    public void Dragged_values_slide_bounce_and_settle()
    {
        var value = new MomentumScalar();
        // A drag of 0 stands for a finger lifted, any other for one held down. The press state and
        // the drag come before Update, which works with both.
        void Run(int frames, float drag = 0)
        {
            for (var i = 0; i < frames; i++)
            {
                Frames(1);
                value.SetIsPressed(drag != 0);
                if (drag != 0) value.Drag(drag);
                value.Update();
            }
        }
        // Five frames of 0.05 bring it to about 0.25, and after release it must slide on by more
        // than 0.1.
        Run(5, 0.05f);
        var released = value.FilteredValue;
        Run(10);
        Assert.True(value.FilteredValue > released + 0.1f);
        // 30 frames of 0.1 would add 3, far over the end at 1, where the value stops and loses its
        // speed.
        Run(30, 0.1f);
        Assert.Equal(0, value.Speed);
        Assert.InRange(value.FilteredValue, 0.9f, 1);

        // With the soft limit it comes to rest at 0.5, and with returnToDefault it goes on to 0.
        value.useSoftLimit = true;
        Run(200);
        Assert.Equal(0.5f, value.FilteredValue, 2);
        value.returnToDefault = true;
        Run(400);
        Assert.Equal(0, value.FilteredValue, 2);
    }

    /// <summary>
    /// 0.02 in a frame of 1/144 second is a speed of 2.88. The last frame brings 0, and a speed
    /// taken from that frame alone would be lost; over all four frames it is still about 2.2.
    /// </summary>
    [Fact]
    public void A_flick_slides_on_though_the_mouse_had_no_news_for_the_last_frame_of_a_fast_screen()
    {
        var value = new MomentumScalar();
        foreach (var drag in (float[])[0.02f, 0.02f, 0.02f, 0])
        {
            Runtime.Frame(1 / 144.0);
            value.Drag(drag);
            value.Update();
        }
        Assert.True(value.Speed > 1);
    }

    /// <summary>
    /// Measures how far a thing turns after release, at 60 frames a second and then at 30 and 180,
    /// which may differ from it by 15 percent. The shop pedestal and the free turntable must both
    /// pass.
    /// </summary>
    [Theory]
    [InlineData(false)]
    [InlineData(true)]
    public void What_is_let_go_turns_on_as_far_on_every_screen(bool isInShop)
    {
        var usual = TurnsOn(60);
        Assert.InRange(usual, 20, 30);
        foreach (var rate in new[] { 30, 180 }) Assert.InRange(TurnsOn(rate) / usual, 0.85f, 1.15f);

        // Degrees, after a mouse that tells 125 times a second where it is.
        float TurnsOn(int rate)
        {
            var (table, o, told) = (new SceneObject("table"), new SceneObject("thing"), 0);
            // Kept inactive until its nodes are assigned, so that the components do not start
            // without them.
            o.SetActive(false);
            IUiEvents hand;
            if (isInShop)
            {
                var stage = o.Add<GUIShopItemPedestal>();
                stage.modelRotationNode = table;
                hand = stage.modelDragProxy = o.Add<GUIDragProxy>();
            }
            else
            {
                var turntable = o.Add<GUIDragRotation>();
                turntable.rotationNode = table;
                hand = turntable;
            }
            o.SetActive(true);
            Runtime.Frame(1.0 / rate);
            hand.OnPress(true);
            for (var frame = 1; frame <= rate / 4; frame++)
            {
                // Whole mouse reports up to this frame. At 60 frames a second the first frame has
                // 2; at 180 it has none and the second has 1, so some frames pass without a drag.
                var news = frame * 125 / rate;
                if (news > told) hand.OnDrag(new(-4 * (news - told), 0));
                told = news;
                Runtime.Frame(1.0 / rate);
            }
            hand.OnPress(false);
            for (var i = 0; i < 3 * rate; i++) Runtime.Frame(1.0 / rate);
            // The drag itself is taken off, a full turn for the width of the screen, which leaves
            // only the turning after release.
            return table.LocalEulerAngles.Y - 4f * told * 360 / Platform.Width;
        }
    }

    [Fact]
    public void Two_fingers_zoom_and_turn_without_a_jump()
    {
        UiInput.Scheme = ControlScheme.Touch;
        var area = new SceneObject("area").Add<GUITouchInteraction>();
        area.requireOnPress = false;
        area.allowRotate = true;
        area.rotate.limit = new FloatRange(-360, 360);
        area.dragSettings.Add(new GUITouchInteraction.DragSettings());
        area.Reset();
        // Replaces all touches and runs one frame. The index serves as id, so a finger keeps its
        // identity from one call to the next.
        void Put(params Vector2[] fingers)
        {
            Platform.Devices.touches.Clear();
            for (var i = 0; i < fingers.Length; i++) Platform.Devices.touches.Add(new Touch { id = i, position = fingers[i] });
            Frames(1);
        }
        // The same place twice lets the finger rest, so the speed below comes from the third call
        // alone: 36 pixels count as 0.05 in one frame, or 3 a second.
        Put(new Vector2(600, 300));
        Put(new Vector2(600, 300));
        Put(new Vector2(636, 300));
        Assert.Equal(0.05f * 60, area.DragX!.Speed, 2);
        // The second finger must not count as a sudden change of distance, so zoom stays at rest.
        Put(new Vector2(636, 300), new Vector2(836, 300));
        Put(new Vector2(636, 300), new Vector2(836, 300));
        Assert.Equal(0, area.zoom.Speed);
        // Both fingers move 36 pixels outwards, which zooms as fast as the single finger moved
        // before.
        Put(new Vector2(600, 300), new Vector2(872, 300));
        Assert.Equal(0.05f * 60, area.zoom.Speed, 2);

        // A line between fingers turned by 20 degrees in steps, over the fold at 180.
        for (var i = 0; i <= 10; i++)
        {
            var (sin, cos) = MathF.SinCos((170 + i * 2) * MathF.PI / 180);
            Put(new Vector2(600 + 100 * cos, 300 + 100 * sin), new Vector2(600 - 100 * cos, 300 - 100 * sin));
            // The first two steps are left out, as the fingers still come from their former places
            // there. Afterwards 2 degrees a frame make 120 a second, with no leap where the angle
            // passes from 180 to -180.
            if (i > 1) Assert.Equal(-2 * 60, area.rotate.Speed, 0);
        }
    }

    [Fact]
    public void A_speech_bubble_grows_stays_and_goes()
    {
        // The bubble grows to full size within a second, and a new text starts its time again:
        // still full after 2.2 seconds, gone after 2.8.
        var bubble = Make<GUISpeechBubble>();
        bubble.speechBubbleRoot = new SceneObject("bubble", bubble.Object);
        bubble.speechLabel = bubble.speechBubbleRoot.AddLabel("", 60);
        Localisation.AddTerm("TEST_HELLO", Localisation.Language, "Hello {0}");
        bubble.ShowSpeech("TEST_HELLO", "Mika");
        Assert.Equal("Hello Mika", bubble.speechLabel.text);

        // Another computer may send anything.
        bubble.ShowSpeech("{0,99999999}" + new string('x', 500), "");
        // Of 512 characters 120 are left, and the braces stay plain text instead of being filled
        // in and padded.
        Assert.Equal((120, "{0,99999999}"), (bubble.speechLabel.text.Length, bubble.speechLabel.text[..12]));
        Seconds(1);
        Assert.Equal(1, bubble.speechBubbleRoot.LocalScale.X);
        bubble.ShowSpeech("BYE", "");
        Seconds(2.2f);
        Assert.Equal(1, bubble.speechBubbleRoot.LocalScale.X);
        Seconds(0.6f);
        Assert.Equal(0, bubble.speechBubbleRoot.LocalScale.X);
    }

    [Fact]
    public void Badges_and_counters_show_only_what_is_new()
    {
        var counter = Make<GUINotificationIndicator>();
        counter.label = new SceneObject("label").Add<Label>();
        counter.Count = 0;
        Assert.False(counter.Object.IsActive);
        // The count is written with a comma at the thousands, and any news switches the object on
        // again.
        counter.Count = 1234;
        Assert.Equal((true, "1,234"), (counter.Object.IsActive, counter.label.text));

        var sticker = Make<GUINewSticker>();
        sticker.pivot = new SceneObject("badge");
        sticker.IsShowing = true;
        // Switched on and off before a frame has run, the sticker must still appear when asked
        // again.
        sticker.IsShowing = false;
        Frames(5);
        sticker.IsShowing = true;
        Seconds(0.5f);
        Assert.Equal((true, 1f), (sticker.pivot.IsActive, sticker.pivot.LocalScale.X));
        sticker.IsShowing = false;
        Seconds(0.5f);
        Assert.False(sticker.pivot.IsActive);
    }

    [Fact]
    public void Names_are_cleaned_and_empty_ones_refused()
    {
        Directory.CreateDirectory(Path.Combine(Platform.DataPath, "Config"));
        // The word list must be on disk and PackagePath must point to it before a name is checked.
        File.WriteAllText(Path.Combine(Platform.DataPath, "Config/Mod.txt"), "bad\n");
        Platform.PackagePath = Platform.DataPath;
        SaveGameManager.LocalPlayerName = "Mika";
        var online = new SceneObject("online").Add<OnlineManager>();
        var editor = SceneObject.NewTemplate("editor").Add<GUIPlayerName>();
        editor.nameInput = editor.Object.AddNode("input").Add<TextInput>();
        editor = editor.Object.Copy().Get<GUIPlayerName>()!;
        var names = new List<string>();
        editor.NameChanged += names.Add;

        // What is typed, and what the player is called afterwards.
        foreach (var (typed, name) in new[] { ("Mr.Badbad bad", "MrBad**"), ("...", "MrBad**"), ("", "MrBad**"), ("Jörg 😀", "Jörg"), (" Ana  L. ", "Ana L") })
        {
            editor.nameInput!.Select();
            Assert.True(editor.IsEditing);
            editor.nameInput.Value = typed;
            editor.nameInput.Submit();
            Assert.Equal((false, name, name, name), (editor.IsEditing, SaveGameManager.LocalPlayerName, online.PlayerName, editor.nameInput.Value));
        }
        // NameChanged is raised for refused names as well, once per Submit.
        Assert.Equal(5, names.Count);
        // The null character means that the typed one is not taken.
        Assert.Equal('\0', GUINameInputValidator.OnInputValidate("", 0, '\n'));
    }
}
