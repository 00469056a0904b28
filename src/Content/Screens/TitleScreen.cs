/*
 * Builds the title screen as one object tree and fills the fields of GUIScreen_Title, which runs
 * it. Build draws the sprites first, then adds the row of buttons with its columns, the back
 * button, the ground behind the pages, and at last the pages themselves. Columns and pages are
 * wrapped in Hidden transitions that are stored in the screen, so it can bring them in when their
 * button is used. Dialog and BesideBack are the common start for pages, and ClearOfBack moves a
 * page down if it would get in the way of the back button.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>
/// The title: five round buttons, three of which open a column of smaller ones. The pages behind the buttons are in other files, one for each subject.
/// </summary>
static partial class TitleScreen
{
    /// <summary>Distance from button to button. It is small enough for all five to fit beside the Go button, even in a narrow window.</summary>
    const float Step = 250;

    /// <summary>
    /// Number of steps in the ring around the star. The sprites "rank 0" to "rank 10", the angle
    /// between dots and the list of renderers all depend on it.
    /// </summary>
    const int RankSteps = 10;

    [Asset("Screens/Title")]
    static SceneObject Build()
    {
        // Has to come first, since the buttons, columns and rank below ask for these sprites by
        // name.
        AddSprites();
        var screen = Screen<GUIScreen_Title>("GUIScreen_Title");
        screen.commentMessageBag = Remarks.Bag("TITLE", CommentExpression.Blank_Half, lines: 6);
        screen.music = SoundTemplates.Load("music_title");
        var root = screen.Object;

        screen.touchInteraction = FrontScreens.AddView(root, 14, 5);
        screen.touchInteraction.zoom.limit = new FloatRange(0, 15);
        screen.touchInteraction.zoomSensitivity = 30;
        screen.cameraTargetSettings = new CameraTargetSettings { offset = new Vector3(8, 3, -62), centre = new Vector2(0.5f, 0.5f) };
        // The lower and upper bound for z are both -6, so the idle camera varies only sideways and
        // in height.
        screen.cameraIdleOffset = new Vector3Range(-0.4f, -0.3f, -6, 0.4f, 0.3f, -6);

        AddButtons(Corner(root, 0, 0, 225, 215), screen);
        AddGifts(root, screen);

        screen.backButtonTransition = Hidden(BackButton(root));
        // The button component sits on the object that the transition moves, so it can be fetched
        // from there.
        screen.backButton = screen.backButtonTransition.Object.Get<GUIButton_Back>();
        screen.panelGroundTransition = Hidden(Fade(root.AddGroup("Ground").Object));
        Ground(screen.panelGroundTransition.Object, 0.3f).depth = -50;
        AddSettings(root, screen);
        AddProfile(root, screen);
        AddGoals(root, screen);
        return root;
    }

    // ---- the row at the bottom ----

    static void AddButtons(SceneObject corner, GUIScreen_Title screen)
    {
        // The columns come out from behind the row of buttons.
        var settings = Column(corner, 0,
            (screen.generalSettings.button = Small("icon sliders"), "SETTINGS_GENERAL"),
                (screen.languages.button = Small("icon language"), "SETTINGS_LANGUAGE"),
            (screen.info.button = Small("icon info"), "TITLE_INFO"), (screen.news.button = Small("icon paper"), "TITLE_NEWS"),
                (screen.ExitButton = Small("icon power"), "QUIT"));
        // The assignments inside the arguments run before Column does, so the screen knows its
        // buttons by the time they are moved into the column.
        var goals = Column(corner, 1, (screen.challenges.button = Small("icon star"), "TITLE_GOALS"),
            (screen.novice.noviceButton = Small("icon calendar"), "TITLE_CALENDAR"));
        var profile = Column(corner, 2,
            (screen.progress.button = Small("icon bars"), "TITLE_PROGRESS"), (screen.photosButton = Small("icon camera"), "TITLE_PHOTOS"),
            (screen.leaderboard.button = Small("icon trophy"), "TITLE_SCORES"), (screen.versus.button = Small("gui_icon_versus"), "TITLE_VERSUS"));
        (screen.settingsExpandedTransitions, screen.challengeExpandedTransitions, screen.profileExpandedTransitions) = ([settings], [goals], [profile]);
        screen.news.notificationIndicator = Badge(screen.news.button, 62);
        screen.novice.notificationIndicator = Badge(screen.novice.noviceButton, 62);

        // The row's origin is in its middle.
        var row = corner.AddGroup("Row", 2 * Step).Object;
        // Depth 2 puts the row in front of the columns, which have 1, and behind the name tag,
        // which has 3.
        row.Add<Panel>().depth = 2;
        screen.settingsButton = Head(row, 0, "icon settings");
        screen.settingsNotificationIndicator = Badge(screen.settingsButton, 78);
        screen.challengeButton = Head(row, 1, null);
        screen.challengeNotificationIndicator = Badge(screen.challengeButton, 78);
        AddRank(screen.challengeButton.content!, screen);
        screen.profileButton = Head(row, 2, null);
        screen.profileSprite = screen.profileButton.content!.AddSprite("icon person", 0, 6, 196, 196);
        // Only the three buttons that open a column stay pressed. The map and the shop keep the
        // plain mode.
        foreach (var button in new[] { screen.settingsButton, screen.challengeButton, screen.profileButton }) button.toggleMode = GUIButton.ToggleMode.Toggle;
        screen.locationButton = Head(row, 3, null);
        AddCycler(screen.locationButton, screen.locationItemCycler, "icon mountain");
        screen.shopButton = Head(row, 4, null);
        AddCycler(screen.shopButton, screen.shopItemCycler, "icon bag");
        screen.mainTransitions = [Slide(row, 0, -500)];

        // The name of the selected button, below it. Long names stay within the window, and off the Go button.
        var tag = row.AddNode("Name", 0, -160);
        tag.Add<Panel>().depth = 3;
        row.With<GUINamedButtons>(named =>
        {
            named.buttons = [screen.settingsButton, screen.challengeButton, screen.profileButton, screen.locationButton, screen.shopButton];
            // Belongs to the list of buttons by position: the third name is for the third button.
            // Change both together.
            named.names = ["SETTINGS_GENERAL", "TITLE_GOALS", "CABIN_PROFILE", "CABIN_MAP", "CABIN_SHOP"];
            (named.nameTag, named.nameRoom) = (tag, 1400);
            (named.nameGround, named.nameLabel) = (tag.AddBox("pill", 0, 0, 400, 92, DarkInk), tag.AddLabel("", 62, 0, 3));
        });

        // The column does not exist yet when its buttons are made, so they start in the corner and
        // Column takes them over.
        GUIButton Small(string icon) => IconButton(corner, "usual", icon, 0, 0, 180, isRound: true);
    }

    /// <summary>
    /// Places count from 0 at the left, with 2 in the middle of the row. Place 0 lies at -500 from
    /// the row's origin, which is itself at 500, so it ends up at 0, just where Column puts the
    /// column of the same place.
    /// </summary>
    static GUIButton Head(SceneObject row, int place, string? icon)
    {
        var button = Button<GUIButton>(row, "usual", (place - 2) * Step, 0, 230, 230, isRound: true, name: icon ?? "Button");
        if (icon is not null) button.content!.AddSprite(icon, 0, 8, 130, 130);
        button.navigation.priority = -1;
        return button;
    }

    /// <summary>
    /// Makes a hidden column at one place of the row and moves the given buttons into it. Buttons
    /// and names are split into two lists that match by position.
    /// </summary>
    static GUITransition Column(SceneObject corner, int place, params (GUIButton Button, string Name)[] entries)
    {
        var group = corner.AddGroup("Column", place * Step).Object;
        group.Add<Panel>().depth = 1;
        var column = group.Add<GUIColumn>();
        column.ground = group.AddBox("column", 0, 0, 270, 500);
        column.ground.Object.Add<TouchArea>();
        (column.buttons, column.names) = ([.. entries.Select(entry => entry.Button)], [.. entries.Select(entry => entry.Name)]);
        // Without the world pose, a button keeps its local position of 0, 0 and lands at the
        // column's origin instead of staying in the corner.
        foreach (var (button, _) in entries) button.Object.SetParent(group, keepWorldPose: false);


        // The name of the selected button is to the left of its column if there is room, as somebody is sleeping on the right.
        var (side, pivot) = place < 2 ? (1, Pivot.Left) : (-1, Pivot.Right);
        // For place 2, the name starts at -170, which is 35 beyond the ground's edge at -135, and
        // grows to the left from there. The text keeps another 65 from the chip's edge.
        column.nameTag = group.AddNode("Name", side * 170, 0);
        column.nameGround = column.nameTag.AddBox("chip", 0, 0, 400, 127);
        column.nameGround.pivot = pivot;
        column.nameLabel = column.nameTag.AddLabel("", Text, side * 65, 4, pivot);
        var transition = Hidden(Slide(group, 0, -300));
        (transition.hideColor, transition.showDuration) = (Colour.White.WithAlpha(0), 0.25f);
        return transition;
    }

    /// <summary>A star, the count of stars towards the next rank, and a ring of ten steps around both.</summary>
    static void AddRank(SceneObject content, GUIScreen_Title screen)
    {
        content.AddSprite("rank 0", 0, 0, 222, 222);
        // Each sprite holds all dots up to its number, so entry 6 alone shows seven steps. All of
        // them start disabled, which leaves just the faint ring of "rank 0".
        screen.comboFillRenderers = new Widget?[RankSteps];
        for (var i = 0; i < RankSteps; i++)
        {
            var fill = content.AddSprite($"rank {i + 1}", 0, 0, 222, 222);
            fill.Enabled = false;
            screen.comboFillRenderers[i] = fill;
        }
        content.AddSprite("icon star", 0, 34, 82, 82);
        screen.comboMaxLabel = content.AddLabel("0/3", 54, 0, -32).Fit(140, 60);
    }

    static void AddSprites()
    {
        // One name stands for all of them. "rank 0" is added after the icons, so if it is there,
        // they are too, and building the screen again adds nothing twice.
        if (SpriteAtlas.Has("rank 0")) return;
        SpriteAtlas.Add("column", new SpriteDrawing(300, 300).Box(135, DarkInk.WithAlpha(0.78f), DarkInk.WithAlpha(0.78f)));
        SpriteAtlas.Add("badge", new SpriteDrawing().Paint(Shape.Circle(0, 0, 42), Colour.Hex("#FF7A66"), Colour.Hex("#E0403E"), 6, DarkInk));
        SpriteAtlas.Add("icon sliders", Shape.Path("M-34 24L34 24M-34 0L34 0M-34 -24L34 -24", 4.5f).And(Shape.Circle(14, 24, 11)).And(Shape.Circle(-14, 0, 11))
            .And(Shape.Circle(8, -24, 11)));
        // The middles differ so that all three bars stand on the same line: -18 - 17, -7 - 28 and
        // 3 - 38 are all -35.
        SpriteAtlas.Add("icon bars", Shape.Box(-25, -18, 19, 34, 6).And(Shape.Box(0, -7, 19, 56, 6)).And(Shape.Box(25, 3, 19, 76, 6)));
        SpriteAtlas.Add("icon paper", Shape.Box(0, 0, 72, 62, 9).Without(Shape.Box(0, 17, 52, 10, 3)).Without(Shape.Box(-14, -9, 24, 24, 3))
            .Without(Shape.Path("M10 -1L24 -1M10 -17L24 -17", 3.4f)));
        SpriteAtlas.Add("icon calendar", Shape.Box(0, -4, 72, 62, 11).And(Shape.Path("M-18 24L-18 36M18 24L18 36", 5)).Without(Shape.Box(0, 10, 56, 6, 2))
            .Without(Shape.Circle(0, -14, 9)));
        // Two heads with shoulders. Each body is a rounded box from -52 to -2, and the second box
        // cuts it off flat at -27.
        SpriteAtlas.Add("gui_icon_versus", Shape.Circle(-21, 14, 14).And(Shape.Circle(21, 14, 14))
            .And(Shape.Box(-21, -27, 38, 50, 17).Within(Shape.Box(0, -14, 90, 26, 5)))
            .And(Shape.Box(21, -27, 38, 50, 17).Within(Shape.Box(0, -14, 90, 26, 5))));
        for (var i = 0; i <= RankSteps; i++) SpriteAtlas.Add("rank " + i, Ring(i));
    }

    /// <summary>
    /// Draws the first dots of the ring in the sun's colour, or all ten in faint ink for 0 steps.
    /// So the loop runs at least once and there is always a shape to paint.
    /// </summary>
    static SpriteDrawing Ring(int steps)
    {
        Shape? dots = null;
        for (var i = 0; i < (steps == 0 ? RankSteps : steps); i++)
        {
            // Sine for x and cosine for y start the ring at the top and go clockwise, 36 degrees
            // per step. Dot 1 is at about (24, 33).
            var (sin, cos) = MathF.SinCos(i * MathF.Tau / RankSteps);
            var dot = Shape.Circle(sin * 41, cos * 41, 4.4f);
            dots = dots?.And(dot) ?? dot;
        }
        var colour = steps == 0 ? Ink.WithAlpha(0.55f) : Sun;
        return new SpriteDrawing().Paint(dots!, colour, colour);
    }

    // ---- what they open ----

    /// <summary>Makes a place for a sheet. In a narrow window, a wide sheet hangs lower, so that the back button stays free.</summary>
    static SceneObject BesideBack(SceneObject root, float width, float height) => root.AddNode("Place")
        .With<ClearOfBack>(place => (place.width, place.height) = (width, height));

    /// <summary>
    /// Works on the outer node that BesideBack makes. The page's transition works on a group inside
    /// it, so the two do not disturb each other's position.
    /// </summary>
    sealed class ClearOfBack : Adaptive
    {
        /// <summary>Size of the corner that the back button needs.</summary>
        const float Corner = 350;

        public float width, height;

        protected override void Adapt()
        {
            // There is room if the margin at the side is wider than the corner. For a sheet of
            // 2300 by 1400 on a canvas of 3000 by 1440 it is exactly 350, which is not enough, so
            // the sheet moves by 20 - 350 = -330. Its upper edge is then 350 below that of the
            // canvas. Min keeps a low sheet from being moved up.
            var isBeside = (Canvas.Width - width) / 2 > Corner;
            Object.LocalPosition = new Vector3(0, isBeside ? 0 : MathF.Min(0, (Canvas.Height - height) / 2 - Corner), 0);
        }
    }

    /// <summary>
    /// Makes a hidden page with a sheet and a title, and returns the object that takes the content.
    /// The title is both the name of the group and the term for the text, which may take the
    /// sheet's width less 80 on either side.
    /// </summary>
    internal static SceneObject Dialog(SceneObject root, string title, float width, float height, out GUITransition transition)
    {
        var dialog = BesideBack(root, width, height).AddGroup(title, 0, 0, width, height).Object;
        transition = Hidden(Pop(dialog));
        Sheet(dialog, 0, 0, width, height);
        Term(dialog, title, 110, 0, height / 2 - 150, colour: Ink).Fit(width - 160, 150);
        return dialog;
    }
}
