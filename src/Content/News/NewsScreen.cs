/*
 * Builds the news page and its clippings, and keeps the porch behind them in step with what is
 * shown. Paper lays out the page and gives the screen separate transitions for the news, no news,
 * a failure and the wait. Its list takes its entries from Elements/NewsItem, which Clipping
 * builds. After that, components do the work: DownToTheFloor fits the scrolling column to the
 * window, Nailed puts up a clipping whenever it is enabled, and Readers checks the transitions in
 * each frame to tell the porch who is wanted and where to look.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>"The Downhill Post": a column of clippings, nailed to the wall of the porch.</summary>
static class NewsScreen
{
    /// <summary>
    /// The text leaves (1150 - 1024) / 2 = 63 of bare paper on either side.
    /// </summary>
    const float PaperWidth = 1150, TextWidth = 1024;

    static readonly Colour s_quiet = Colour.Hex("#7B82B8"), s_paper = Colour.Hex("#F3E9F0"), s_paperDark = Colour.Hex("#DED6EE");

    [Asset("Screens/HubNews")]
    static SceneObject Paper()
    {
        AddSprites();
        var screen = Screen<GUIScreen_HubNews>("GUIScreen_HubNews", depth: 10);
        var root = screen.Object;
        screen.pieces = [AssetStore.Load<GUIPiece>("Pieces/HubScreenTitle")];
        AddClippings(root, screen);

        // Both notes come back hidden, already carrying the transition that Get fetches here. Only
        // the failure keeps its second label, for the reason.
        var note = Note(root, "NEWS_NONE");
        screen.noNewsTransition = note.Get<GUITransition>();
        var failure = Note(root, "NEWS_FAILED", out screen.errorReasonLabel);
        screen.errorTransition = failure.Get<GUITransition>();
        var waiting = Term(root.AddGroup("On its way").Object, "NEWS_COMING", 90).Outline(18).Fit(1300, 260);
        screen.loadingTransition = Hidden(Fade(waiting.Object));
        screen.loadingTransition.showDelay = 0.6f;
        BackButton(root);
        // Readers uses page in its frames without a check for null, so it has to be set as the
        // component is added.
        root.With<Readers>(readers => readers.page = screen);
        return root;
    }

    internal static void AddSprites()
    {
        // Paper and Clipping both call this, whichever is built first. One name stands for the
        // whole set, so the four sprites have to be added together.
        if (SpriteAtlas.Has("clipping")) return;
        SpriteAtlas.Add("clipping", new SpriteDrawing(300, 300).Box(5, s_paper, s_paperDark));
        // The negative margins let this frame reach 18 beyond the sheet. It is drawn behind the
        // paper, so that rim is what shows of it.
        SpriteAtlas.Add("clipping focused", new SpriteDrawing(300, 300).Box(26, Sun, Ember, left: -18, above: -18, right: -18, below: -18));
        SpriteAtlas.Add("nail", new SpriteDrawing().Paint(Shape.Circle(5, -7, 36), Engraving.Ink.WithAlpha(0.35f), Engraving.Ink.WithAlpha(0.35f))
            .Paint(Shape.Circle(0, 0, 34), Colour.Hex("#A4A6C4"), Colour.Hex("#5E6088")).Paint(Shape.Circle(-9, 11, 9), Colour.White, Colour.White));
        // The second box is 10 smaller on each side, which leaves a red border around a field of
        // 280 by 100.
        SpriteAtlas.Add("stamp", new SpriteDrawing(300, 120).Box(20, Engraving.Red, Engraving.Red)
            .Box(12, s_paper, s_paper, left: 10, above: 10, right: 10, below: 10));
    }

    static void AddClippings(SceneObject root, GUIScreen_HubNews screen)
    {
        var place = root.AddGroup("Wall").Object;
        screen.newsTransition = Hidden(Fade(place, 0.15f));

        // The column can be dragged from anywhere on this ground.
        var ground = place.AddGroup("Ground", 0, 0, 1700, 1800).Object;
        // The ground is a neighbour of the column and not its child, so it stays put while the
        // column moves, and has to be told which view it drags.
        ground.Add<TouchArea>();
        var content = place.AddNode("Scroll");
        var panel = content.Add<Panel>();
        (panel.depth, panel.clips, panel.clipSize, panel.clipSoftness) = (1, true, new Vector2(1500, 1560), new Vector2(0, 26));
        screen.scrollView = content.Add<ScrollView>();
        ground.Add<DragScrollView>().scrollView = screen.scrollView;
        // Comes after the panel and the scroll view, as Adapt fetches both from this object and
        // relies on finding them.
        content.With<DownToTheFloor>();
        screen.newsItemList = content.AddNode("Clippings", 0, 0).AddList("Elements/NewsItem", GUIElementList.Alignment.Top, 0, 6);

        // Gives everything in the light of the lamp a warmer colour.
        var light = Fade(Corner(root, 0.5f, 1, -700, -460, "Lamp light")).Object.AddSprite("glow", 0, 0, 1900, 1700, Colour.Hex("#FF9040").WithAlpha(0.24f), "Glow");
        light.depth = 60;
    }

    /// <summary>Makes the column as tall as the window allows: from below the title down to the lower edge.</summary>
    sealed class DownToTheFloor : Adaptive
    {
        const float Above = 232;

        protected override void Adapt()
        {
            var panel = Object.Get<Panel>()!;
            var high = Canvas.Height - Above;
            if (panel.clipSize.Y == high) return;

            // Moves the column along, so that what is being read stays below the title.
            var column = Object.Get<ScrollView>()!;
            // The upper edge moves by half of what the height gains, so the column does too: a
            // window 100 taller lifts both by 50.
            column.MoveBy(new Vector2(0, (high - panel.clipSize.Y) / 2));
            panel.clipSize.Y = high;
            // Worked out after the move, as it cancels the column's own position. The middle of
            // the opening thus stays at -116: in a window 1800 high it is 1568 tall and reaches
            // from 668, which is 232 below the top, down to -900.
            panel.clipOffset.Y = -Above / 2 - Object.LocalPosition.Y;
            // Comes last, because the bounds depend on the new size and offset.
            column.RestrictWithinBounds(instant: true);
        }
    }

    // ---- a clipping ----

    [Asset("Elements/NewsItem")]
    static SceneObject Clipping()
    {
        AddSprites();
        var root = ListTemplates.Root("NewsItem");
        var item = root.Add<GUIElement_HubNewsItem>();
        (item.outerSpacing, item.innerSpacing, item.imageStartOffset, item.imageEndOffset, item.linkButtonHeight) = (44, 88, 0, 40, 200);
        var sheet = root.AddNode("Sheet");

        // Hangs from its upper edge, so a change of height moves only the lower one. The sheets
        // made by Under are anchored to it and follow.
        var paper = sheet.AddBox("clipping", 0, 0, PaperWidth, 600, name: "Paper");
        (paper.pivot, paper.depth) = (Pivot.Top, 2);
        item.background = paper;
        paper.Object.Add<TouchArea>();
        paper.Object.Add<DragScrollView>();

        // There were no scissors at hand: two more sheets, each turned a little, make the edge ragged.
        Under("Torn", "clipping", 1, new(4, -5), 0.35f);
        Under("Torn", "clipping", 1, new(2, 2), -0.3f);
        Under("Shadow", "shadow", 0, new(-34, -46), 0).colour = Colour.White.WithAlpha(0.55f);

        // The button has no picture of its own until it is focused; then the theme shows the frame
        // around the paper. It shares the depth of the torn sheets, one below the paper.
        item.hiddenButton = Under("Selected", "", 1, new(0), 0).Object.Add<GUIButton>();
        item.hiddenButton.sprite = item.hiddenButton.Object.Get<Sprite>();
        item.hiddenButton.Theme = new GUIButtonTheme("clipping")
        {
            normalSpriteName = "", pressedSpriteName = "", normalFocusedSpriteName = "clipping focused",
            pressedFocusedSpriteName = "clipping focused"
        };

        item.titleLabel = Text("Headline", 86, -66, Engraving.Ink);
        item.dateLabel = Text("Date", 52, -190, s_quiet);
        item.messageLabel = Text("Message", 64, -300, Engraving.Ink);
        item.imageTexture = sheet.AddNode("Picture", 0, -300).Add<Picture>();
        (item.imageTexture.pivot, item.imageTexture.depth, item.imageTexture.texture) = (Pivot.Top, 4, Texture.Nothing);
        item.imageLoader = item.imageTexture.Object.Add<TextureResourceLoader>();

        item.linkButton = Button<GUIButton>(sheet, "go", 0, -600, 660, 185, name: "Go there");
        item.linkButton.Object.Get<Sprite>()!.depth = 5;
        item.linkButtonLabel = item.linkButton.content!.AddLabel("", 92, 0, 10, name: "Where").Fit(540, 130);
        item.linkButtonLabel.depth = 6;

        // The stamp stays beside the date, however long the headline is.
        var stamp = item.dateLabel.Object.AddBox("stamp", 860, -30, 280, 92, name: "Stamp");
        (stamp.depth, stamp.Object.LocalRotation) = (6, Rotations.AboutZ(4));
        Term(stamp.Object, "NEWS_PERSONAL", 52, colour: Engraving.Red).Fit(240, 70).depth = 6;
        item.personalLabel = stamp;

        sheet.AddSprite("nail", 14, -22, 44, 44, name: "Nail").depth = 7;
        // OnEnabled scales the sheet at once, so the component must know it by then.
        root.With<Nailed>(nailed => nailed.sheet = sheet);
        return root;

        Sprite Under(string name, string sprite, int depth, Vector2 margin, float turn)
        {
            // Starts at the middle of a paper 600 high that hangs from 0, hence -300. From then on
            // the anchor stretches it along with the paper in both directions.
            var under = sheet.AddBox(sprite, 0, -300, PaperWidth, 600, name: name);
            (under.depth, under.anchor) = (depth, new Anchor { target = paper, stretchWidth = true, stretchHeight = true, margin = margin });
            under.Object.LocalRotation = Rotations.AboutZ(turn);
            return under;
        }

        // The upper left corner is fixed at -1024 / 2 = -512, so a longer text wraps at the right
        // margin and grows downwards.
        Label Text(string name, float size, float y, Colour colour)
        {
            // This text comes from outside, so brackets in it are just brackets and do not change its colour.
            var text = sheet.AddLabel("", size, -TextWidth / 2, y, Pivot.TopLeft, colour, name);
            (text.wrapWidth, text.colourMarks, text.depth) = (TextWidth, false, 4);
            return text;
        }
    }

    /// <summary>Nails the clipping to the wall: one blow, a little crooked, and the next clipping is already in hand.</summary>
    sealed class Nailed : Component
    {
        const float Delay = 0.13f;

        public SceneObject sheet = null!;

        float m_time;
        bool m_isUp;

        /// <summary>
        /// Runs each time the clipping is enabled, so one that is used again is nailed up again. A
        /// time of -1 means that the blow has not been planned yet.
        /// </summary>
        protected override void OnEnabled()
        {
            (m_time, m_isUp) = (-1, false);
            sheet.LocalScale = Vector3.Zero;
        }

        protected override void OnFrame()
        {
            if (m_isUp) return;

            // By now, the list has put the clipping in its place.
            var place = Object.LocalPosition.Y;
            if (m_time < 0)
            {
                // Clippings further down come later: one at -1400 waits 0.13 * 2 = 0.26 seconds,
                // and from -2800 on the wait stays at 0.52. The one at 0 does not wait and goes up
                // in this same frame.
                m_time = Time.RealNow + Delay * Math.Min(4, -place / 700);
                // The tilt is drawn from the place, not from chance, so the same place gives the
                // same tilt. Only the sheet is turned and scaled; the root keeps the position that
                // the list gave it.
                sheet.LocalRotation = Rotations.AboutZ(2.2f * (FacetMesh.Hash(place * 0.01f, 3) - 0.5f));
            }
            if (Time.RealNow < m_time) return;
            m_isUp = true;
            sheet.LocalScale = Vector3.One;
            // This far down, the clipping is simply there at full size, without the blow and its
            // sound.
            if (place < -1800) return;
            sheet.LocalScale = new Vector3(1.06f);
            Tween.Scale(sheet, Vector3.One, 0.16f).Ease(EaseKind.BackOut);
            SoundManager.Instance?.PlaySound(SoundTemplates.Load("nail"), SoundGroup.UI);
        }
    }

    // ---- when there is nothing to read ----

    static SceneObject Note(SceneObject root, string term) => Note(root, term, out _);

    static SceneObject Note(SceneObject root, string term, out Label reason)
    {
        var note = root.AddGroup("Note", 0, -60, PaperWidth, 620).Object;
        note.LocalRotation = Rotations.AboutZ(-1.4f);
        note.AddBox("shadow", 0, -14, PaperWidth + 80, 720, Colour.White.WithAlpha(0.5f), "Shadow");
        note.AddBox("clipping", 0, 0, PaperWidth, 620, name: "Paper").depth = 1;
        note.AddSprite("nail", 0, 280, 44, 44, name: "Nail").depth = 3;
        Term(note, term, 104, 0, 70, colour: Engraving.Ink).Fit(980, 300).depth = 2;
        reason = note.AddLabel("", 62, 0, -170, colour: s_quiet, name: "Reason").Fit(980, 200);
        reason.depth = 2;
        // Has to happen before the note is returned, as Paper takes the transition from it.
        Hidden(Pop(note));
        return note;
    }

    /// <summary>Lets the visitor who leans on the rail read along. Until the paper has arrived, only the pigeon is there.</summary>
    sealed class Readers : Component
    {
        public GUIScreen_HubNews page = null!;

        bool m_hasFailed;

        protected override void OnFrame()
        {
            // If the news cannot be fetched, the pigeon coos: it is sorry.
            var hasFailed = page.errorTransition is { IsShowing: true };
            // Compares with the frame before, so the coo sounds once when the failure appears and
            // not for as long as it shows. It comes before the check for the porch and does not
            // depend on it.
            if (hasFailed && !m_hasFailed) SoundManager.Instance?.PlaySound(SoundTemplates.Load("coo"), SoundGroup.UI);
            m_hasFailed = hasFailed;
            if (PorchView.Instance is not { } porch) return;
            var isFetched = page.newsTransition is { IsShowing: true } || page.noNewsTransition is { IsShowing: true };
            // The pigeon also stays through a failure, since only news or the lack of it counts as
            // fetched. With the page closed, neither visitor is wanted.
            porch.pigeon.IsWanted = page.IsOpen && !isFetched;
            porch.snowman.IsWanted = page.IsOpen && isFetched;
            var read = FindRead();
            // Aims 300 below the middle of the window as zero: a clipping 500 above the middle
            // gives 200, one 500 below gives -800, which is held at -700.
            porch.Focus = read is null ? Vector2.Zero : new Vector2(0, Math.Clamp(read.Object.Position.Y - Canvas.Centre.Y - 300, -700, 700));

            // That is his hat!
            porch.snowman.IsThrilled = read?.NewsItem?.ImageResourceName == "news_hat";
        }

        /// <summary>The selected clipping, or else the one nearest to the middle.</summary>
        GUIElement_HubNewsItem? FindRead()
        {
            if (page.newsItemList is not { } list || page.newsTransition is not { IsShowing: true }) return null;
            GUIElement_HubNewsItem? best = null;
            var distance = float.MaxValue;
            for (var i = 0; i < list.ElementCount; i++)
            {
                var item = list.GetElementAt<GUIElement_HubNewsItem>(i)!;
                // With a mouse, the focus is passed over and the distance decides.
                if (UiInput.Scheme != ControlScheme.Mouse && item.Button is { IsFocused: true }) return item;
                var away = MathF.Abs(item.Object.Position.Y + item.SizeOffset.Y / 2 - Canvas.Centre.Y);
                // Equal distances go to the later clipping: of 400, 120 and 120, the third wins.
                // An empty list leaves best at null.
                if (away > distance) continue;
                (best, distance) = (item, away);
            }
            return best;
        }
    }
}
