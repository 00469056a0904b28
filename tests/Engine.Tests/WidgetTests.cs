/*
 * Exercises the widget side of the engine: geometry, anchors, alpha, draw order, labels and
 * glyphs, batching and scrolling. A test builds a small tree under Root, changes widgets through
 * their members, and then reads the result at once or first runs Frames so that layout and
 * rendering can catch up. Canvas, UiRenderer and Runtime are reached through static members, so
 * what one step does to them is seen by the steps after it. WithFonts wraps the test platform and
 * is put in place by restarting Runtime, for the one test that needs glyphs drawn by the system.
 */
using System.Numerics;
using Vornhale.Engine.Desktop;

namespace Vornhale.Engine.Tests;

public sealed class WidgetTests : EngineTest
{
    /// <summary>
    /// Makes a canvas camera only when there is none, so a test may ask for a second root, as the
    /// draw order test does, and both trees share one camera.
    /// </summary>
    static SceneObject Root(string name = "Screen")
    {
        var root = new SceneObject(name) { Layer = Canvas.Layer };
        if (Canvas.Camera.OrNull() is null) Canvas.MakeCamera(new SceneObject("Canvas"));
        return root;
    }

    /// <summary>
    /// The scale of 2 turns 200 by 80 into 400 by 160. With the pivot at the top left the box
    /// reaches right and down from (100, 50), so corner 0 is the bottom left at (100, -110) and
    /// corner 2 the top right at (500, 50).
    /// </summary>
    [Fact]
    public void Corners_follow_pivot_and_scale_and_bounds_hold_the_whole_tree()
    {
        var root = Root();
        var box = root.AddGroup("box", 100, 50, 200, 80);
        box.pivot = Pivot.TopLeft;
        box.Object.LocalScale = new Vector3(2);
        Span<Vector3> corners = stackalloc Vector3[4];
        box.GetWorldCorners(corners);
        Assert.Equal(new Vector3(100, -110, 0), corners[0]);
        Assert.Equal(new Vector3(500, 50, 0), corners[2]);

        // This group keeps the default pivot in its centre: -300 less half of 20 gives the left
        // edge of -310 in the bounds below. The hidden one would reach 5000 + 5, which shows only
        // when inactive objects are asked for.
        root.AddGroup("other", -300, 0, 20, 20);
        var hidden = root.AddGroup("hidden", 5000, 0, 10, 10);
        hidden.Object.SetActive(false);
        Assert.Equal(new Bounds(new(-310, -110, 0), new(500, 50, 0)), Widget.BoundsOf(root, root));
        Assert.Equal(5005, Widget.BoundsOf(root, root, includeInactive: true).Max.X);
    }

    /// <summary>
    /// The canvas takes the shape of the window. At 1280 by 720 it is 3200 wide and reaches 900 up
    /// and down from the middle, so the corner lies at (1500, 800), the bar is 3000 wide and the
    /// inner group sits at (-1490, -900).
    /// </summary>
    [Fact]
    public void Anchored_widgets_keep_to_their_edge_when_the_window_changes()
    {
        var root = Root();
        var corner = root.AddGroup("corner").At(new Vector2(1, 1), -100, -100);
        var bar = root.AddGroup("bar").At(new Vector2(0.5f, 0));
        bar.anchor!.stretchWidth = true;
        bar.anchor.margin = new Vector2(100, 0);
        // Hangs on the bar and not on the screen. The left end of the bar is 100 in from the edge
        // because of the margin, and the offset adds 10, hence the 110 in the last assert.
        var inner = root.AddGroup("inner");
        inner.anchor = new Anchor { target = bar, at = new Vector2(0, 0.5f), offset = new Vector2(10, 0) };
        foreach (var (width, height, canvas, top) in new[] { (1280, 720, 3200f, 900f), (900, 900, 2400f, 1200f) })
        {
            Platform.Width = width;
            Platform.Height = height;
            Frames(2);
            Assert.Equal(new Vector3(canvas / 2 - 100, top - 100, 0), corner.Object.Position);
            Assert.Equal(canvas - 200, bar.width);
            Assert.Equal(new Vector3(-canvas / 2 + 110, -top, 0), inner.Object.Position);
        }
    }

    [Fact]
    public void A_picture_that_nobody_shows_any_more_leaves_the_memory()
    {
        var photo = ShowFor(Root().Add<Picture>());
        // Runs after ShowFor has returned, when no local variable refers to the texture any more.
        // If the engine still held it somewhere, the weak reference would stay alive.
        GC.Collect();
        Assert.False(photo.IsAlive);

        // Must not be inlined: its locals and temporaries would then belong to the caller's frame
        // and could keep the texture reachable during the collection.
        [System.Runtime.CompilerServices.MethodImpl(System.Runtime.CompilerServices.MethodImplOptions.NoInlining)]
        static WeakReference ShowFor(Picture picture)
        {
            (picture.width, picture.height) = (100, 100);
            picture.texture = new Texture("photo", 4, 4) { Pixels = new uint[16] };
            Frames(2);
            var photo = new WeakReference(picture.texture);
            // The weak reference does not keep the texture alive. The frames after this line give
            // the renderer the chance to let go of what it drew before.
            picture.texture = null;
            picture.Enabled = false;
            Frames(2);
            return photo;
        }
    }

    /// <summary>
    /// The factors multiply from the panel down: 0.5 * 0.5 * 0.8 = 0.2.
    /// </summary>
    [Fact]
    public void Alpha_passes_down_through_widgets_and_panels()
    {
        var root = Root();
        root.Add<Panel>().alpha = 0.5f;
        var outer = root.AddGroup("outer");
        outer.Alpha = 0.5f;
        var inner = outer.Object.AddSprite("disc", 0, 0, 10, 10);
        inner.Alpha = 0.8f;
        Assert.Equal(0.2f, inner.FinalAlpha, 4);
    }

    /// <summary>
    /// Both paths describe the same triangle, the first without its last edge. The point (8, 3)
    /// lies under the diagonal and 2 from the right side, and a distance below zero means inside.
    /// </summary>
    [Theory]
    [InlineData("M0 0L10 0L10 10")]
    [InlineData("M0 0L10 0L10 10L0 0")]
    public void A_filled_path_has_all_its_corners_whether_it_is_closed_or_not(string path) => Assert.True(Shape.Filled(path, 0).DistanceTo(new(8, 3)) < 0);

    [Fact]
    public void Labels_grow_shrink_wrap_and_mind_colour_marks()
    {
        var root = Root();
        var label = root.AddLabel("Frost Peaks", 100);
        var whole = label.PrintedSize;
        Assert.Equal(whole, new Vector2(label.width, label.height));

        // Colour marks take no room, so the width must stay that of the plain text. With the marks
        // turned off their characters are printed like any others.
        label.text = "[ff0000]Frost[-] [00FF00aa]Peaks[-]";
        Assert.Equal(whole.X, label.PrintedSize.X, 2);
        label.colourMarks = false;
        Assert.True(label.PrintedSize.X > whole.X * 1.5f);
        label.colourMarks = true;
        // Brackets that hold no colour are ordinary text, so this is wider than the plain label.
        label.text = "[beta] Frost";
        Assert.True(label.PrintedSize.X > whole.X);

        label.text = "Frost Peaks";
        // Too narrow for both words but wide enough for either, so the line breaks at the space.
        // Line breaks in the text count as well, which gives three lines further down.
        label.wrapWidth = whole.X * 0.8f;
        Assert.Equal(2, label.LineCount);
        Assert.True(label.PrintedSize.X < whole.X * 0.6f);
        label.text = "Frost\nPeaks\n!";
        Assert.Equal(3, label.LineCount);

        // Wrapping is turned off first, as otherwise the text could fit the narrow box by breaking
        // instead of shrinking.
        label.wrapWidth = 0;
        label.text = "Frost Peaks";
        label.overflow = LabelOverflow.Shrink;
        (label.width, label.height) = (whole.X / 2, 200);
        Assert.InRange(label.PrintedSize.X, 1, whole.X / 2 + 1);
        Assert.Equal(200, label.height);
    }

    /// <summary>
    /// Each pair has equally many letters, so kerning can show in the width, while figures must
    /// share one width to keep columns of numbers in line.
    /// </summary>
    [Fact]
    public void Letters_are_kerned_and_figures_are_not()
    {
        var root = Root();
        float Width(string text) => root.AddLabel(text, 100).PrintedSize.X;
        Assert.True(Width("AVAV") < Width("AAAA"));
        Assert.True(Width("To") < Width("Ho"));
        Assert.Equal(Width("1111"), Width("8888"), 2);
        // U+FFFF is no character, so what Find returns for it is the fallback, and a sign that
        // gets the same glyph has none of its own. The question mark is exempt from the
        // comparison.
        foreach (var c in "ABCxyz0189!?.,:;'\"()[]{}<>@#$%&*+-=/\\|_~^`àâäáçèéêëîïìíñòóôöùûüúÿæœßÀÂÄÇÈÉÊËÎÏÑÖÔÙÛÜŸÆŒ“”‘’„–—…€×¿¡«»")
            Assert.True(c == '?' || Glyph.Find(c) != Glyph.Find('\uFFFF'), $"No glyph for {c}");
    }

    [Fact]
    public void Names_of_all_Europe_need_no_font_of_the_system()
    {
        var others = "ȘșȚțƏəẀẁẂẃẄẅỲỳẞǦǧǨǩǤǥƷʒǮǯǴǵḰḱǾǿḂḃḊḋḞḟṀṁṖṗṠṡṪṫ";
        // Adds the letters of Latin-1 and Latin Extended-A. The assert joins those without a glyph
        // into a string, so a failure names them.
        for (var c = '\u00A1'; c < '\u0180'; c++)
            if (char.IsLetter(c)) others += c;
        Assert.Equal("", string.Concat(others.Where(static c => Glyph.IsMissing(c))));

        // Whatever is beyond 16 bits is no letter of ours, however its lower half reads.
        Assert.True(Glyph.IsMissing(0x10000 + 'ł'));

        // Each start would draw them all.
        Assert.DoesNotContain('ł', Alphabet.Characters);
    }

    /// <summary>A system with fonts. If none of them knows Chinese, each character is a square.</summary>
    sealed class WithFonts(HeadlessPlatform other) : IPlatform, ISystem
    {
        readonly SystemFont m_font = new();

        public IWindow Window => other;
        public IGraphics Graphics => other;
        public IInputSource Input => other;
        /// <summary>
        /// Returns itself, so that requests for glyphs arrive at DrawGlyph here while window,
        /// graphics and input stay with the wrapped platform.
        /// </summary>
        public ISystem System => this;
        public INetwork Network => other.Network;
        public string DataPath => other.DataPath;
        public string PackagePath => other.PackagePath;
        public string LanguageCode => "zh";
        public void OpenWebPage(string address) { }

        /// <summary>
        /// The fallback is a filled square of 80 by 80, which takes 6400 bytes. Each sign then
        /// still has a width, so wrapping can be tested on a machine without Chinese fonts.
        /// </summary>
        public GlyphPicture? DrawGlyph(int character, int lineHeight) =>
            m_font.Draw(character, lineHeight) ?? new(80, 80, [.. Enumerable.Repeat((byte)255, 6400)], 10, 10, 100);
    }

    [Fact]
    public void Chinese_signs_come_from_a_font_of_the_system_and_lines_end_between_them()
    {
        Runtime.Stop();
        Runtime.Start(new WithFonts(Platform));
        Assert.True(Font.Knows("雪山"));
        var label = Root().AddLabel("雪山雪山雪山", 100);
        // There is no space to break at. With signs of equal width, 0.6 of six leaves room for
        // three, which makes two lines.
        label.wrapWidth = label.PrintedSize.X * 0.6f;
        Assert.Equal(2, label.LineCount);
    }

    /// <summary>
    /// A hundred boxes and a hundred labels must share one batch. While nothing changes, frames
    /// neither rewrite it nor allocate, and moving a single child costs exactly one rewrite.
    /// </summary>
    [Fact]
    public void A_still_interface_is_written_once_and_drawn_in_few_calls()
    {
        var root = Root();
        root.Add<Panel>();
        for (var i = 0; i < 100; i++)
        {
            root.AddBox("button go", i * 10, 0, 200, 100);
            root.AddLabel("Go " + i, 60, i * 10, 0);
        }
        Frames(2);
        Assert.Equal(1, UiRenderer.BatchCount);
        var writes = UiRenderer.Rewrites;
        Frames(1);

        // The first frames of a process may still prepare something.
        Assert.Equal(0, Enumerable.Range(0, 5).Min(static _ =>
        {
            // Counts what this thread allocates during ten frames. The smallest of five rounds is
            // compared, so one round without allocations is enough.
            var before = GC.GetAllocatedBytesForCurrentThread();
            Frames(10);
            return GC.GetAllocatedBytesForCurrentThread() - before;
        }));
        Assert.Equal(writes, UiRenderer.Rewrites);

        root[7].LocalPosition += Vector3.UnitX;
        Frames(1);
        Assert.Equal(writes + 1, UiRenderer.Rewrites);
    }

    [Fact]
    public void Models_fit_between_a_widget_and_its_neighbours()
    {
        var root = Root();
        var back = root.AddSprite("disc", 0, 0, 10, 10);
        var middle = root.AddSprite("disc", 0, 0, 10, 10);
        var front = root.AddSprite("disc", 0, 0, 10, 10);
        // Only the read counts, as its value is dropped. It comes before the frame, after which
        // the asserts expect a gap of more than one on either side of middle.
        _ = middle.DrawOrder;
        Frames(1);
        Assert.True(middle.DrawOrder - 1 > back.m_place.drawOrder);
        Assert.True(middle.DrawOrder + 1 < front.m_place.drawOrder);

        // Depth beats the tree, and a panel's depth beats both.
        back.depth = 5;
        var other = Root("Other");
        other.Add<Panel>().depth = -1;
        var low = other.AddSprite("disc", 0, 0, 10, 10);
        // Even this depth cannot lift the widget over the other tree, because its panel lies at
        // -1.
        low.depth = 99;
        Frames(1);
        Assert.True(back.m_place.drawOrder >= front.m_place.drawOrder && back.m_place.drawOrder > middle.DrawOrder);
        Assert.True(low.m_place.drawOrder < middle.DrawOrder);
    }

    /// <summary>
    /// Ten entries of 100 in a window of 300 leave 700 to scroll, while the width of 400 fits
    /// exactly and must not move. The window is centred on zero, so after a reset the content
    /// begins at its upper edge, 150.
    /// </summary>
    [Fact]
    public void Scroll_views_return_inside_and_keep_their_clip_area_in_place()
    {
        var root = Root();
        var panel = root.AddNode("list").Add<Panel>();
        panel.clips = true;
        panel.clipSize = new Vector2(400, 300);
        var view = panel.Object.Add<ScrollView>();
        var grid = panel.Object.AddNode("grid").Add<Grid>();
        (grid.cellWidth, grid.cellHeight, grid.maxPerLine) = (400, 100, 1);
        for (var i = 0; i < 10; i++) grid.Object.AddGroup("entry" + i, 0, 0, 400, 100);
        grid.Reposition();
        Assert.True(view.ShouldMoveY);
        Assert.False(view.ShouldMoveX);

        view.ResetPosition();
        var start = panel.Object.Position.Y;
        Assert.Equal(150, Widget.BoundsOf(grid.Object, root).Max.Y, 2);
        // Far beyond the end on purpose. The clip offset must move against the panel by the same
        // amount, or the visible window would travel with the content.
        view.MoveBy(new Vector2(50, 5000));
        Assert.Equal(Vector2.Zero, panel.clipOffset + new Vector2(panel.Object.Position.X, panel.Object.Position.Y));
        view.RestrictWithinBounds(instant: true);
        Assert.Equal(start + 700, panel.Object.Position.Y, 2);

        view.MoveBy(new Vector2(0, 90));
        // Without instant the view glides back over the following frames, hence the 90 frames and
        // the looser comparison.
        view.RestrictWithinBounds(instant: false);
        Frames(90);
        Assert.Equal(start + 700, panel.Object.Position.Y, 1);
    }
}
