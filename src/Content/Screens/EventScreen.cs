/*
 * Builds the event screen and the assets around it: its texts, the token counter and a few sounds.
 * Events makes the screen object and passes it to AddCabinet, AddPaper and AddNotices, which
 * create the parts and store them in its fields. Most parts start hidden and come with a
 * transition, so that the screen decides what is seen and when. BesideThePaper works out the
 * cabinet's place and size from the canvas, and from these the pose for zooming in.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>A close-up of the arcade cabinet. Its tube shows the event of the week, and a paper says the rest.</summary>
static class EventScreen
{
    /// <summary>
    /// The paper, its tabs, the notices and the cabinet's place are all computed from this size, so
    /// a change here moves all of them.
    /// </summary>
    const float PaperWidth = 1260, PaperHeight = 1130;

    /// <summary>Canvas units per unit of the cabinet's model.</summary>
    const float Size = 385;

    /// <summary>
    /// A row is a key and then English, German, French, Italian, Spanish and Chinese, always in
    /// this order. Numbered placeholders have to survive in each language. One week and one day
    /// have keys of their own, without a placeholder, because the noun changes.
    /// </summary>
    [Asset("Texts/events")]
    static TextTable Texts() => new("""
        EVENTS_TITLE | This week | Diese Woche | Cette semaine | Questa settimana | Esta semana | 本周挑战
        EVENT_TARGET | {0}: {1} coins | {0}: {1} Münzen | {0} : {1} pièces | {0}: {1} monete | {0}: {1} monedas | {0}：{1} 枚金币
        EVENTS_NONE | The machine hums to itself. Come back on Monday. | Der Automat summt vor sich hin. Komm am Montag wieder. | La borne ronronne toute seule. Reviens lundi. | La macchina ronza da sola. Torna lunedì. | La máquina zumba para sí. Vuelve el lunes. | 机器自顾自地嗡嗡响，星期一再来吧。
        EVENTS_NO_TOKENS | It swallows tokens, and your pocket is empty. There are some on every mountain. | Er schluckt Marken, und deine Tasche ist leer. Auf jedem Berg liegen welche. | Elle avale des jetons et ta poche est vide. Il y en a sur chaque montagne. | Inghiotte gettoni, e tu hai le tasche vuote. Ce ne sono su ogni montagna. | Traga fichas y tu bolsillo está vacío. Las hay en cada montaña. | 它只吃代币，而你的口袋空空。每座山上都有代币。
        TIME_REMAINING_WEEKS | {0} weeks left | noch {0} Wochen | encore {0} semaines | ancora {0} settimane | quedan {0} semanas | 还剩 {0} 周
        TIME_REMAINING_WEEK | one week left | noch eine Woche | encore une semaine | ancora una settimana | queda una semana | 还剩一周
        TIME_REMAINING_DAYS | {0} days left | noch {0} Tage | encore {0} jours | ancora {0} giorni | quedan {0} días | 还剩 {0} 天
        TIME_REMAINING_DAY | one day left | noch ein Tag | encore un jour | ancora un giorno | queda un día | 还剩一天
        TIME_REMAINING_HOURS | {0} hours left | noch {0} Stunden | encore {0} heures | ancora {0} ore | quedan {0} horas | 还剩 {0} 小时
        TIME_REMAINING_CLOSING | closing any minute | schließt jeden Moment | ferme d’une minute à l’autre | chiude da un momento all’altro | cierra en cualquier momento | 马上就要结束
        RATING_ASK | How was it? | Wie war’s? | C’était comment ? | Com’è stato? | ¿Qué tal estuvo? | 感觉怎么样？
        RATING_YAWN | Yaaawn. | Gäääähn. | Bof… | Uaaah… | Uaaah… | 哈——欠。
        RATING_GRIN | Not bad! | Nicht übel! | Pas mal ! | Niente male! | ¡No está mal! | 还不错！
        RATING_CHEER | Again! Again! | Noch mal! Noch mal! | Encore ! Encore ! | Ancora! Ancora! | ¡Otra vez! ¡Otra vez! | 再来！再来！
        """);

    [Asset("Screens/HubEventMissions")]
    static SceneObject Events()
    {
        // Sprites are looked up by name, so they are added before the parts that use them.
        // AddRating needs the three faces from AddFaces.
        RunSprites.Add();
        AddFaces();
        var screen = Screen<GUIScreen_HubEventMissions>("GUIScreen_HubEventMissions", depth: 10);
        screen.cameraTargetSettings = Cabin.View;
        (screen.titleText, screen.goButtonClickedSound) = ("EVENTS_TITLE", SoundTemplates.Load("arcade_start"));
        screen.pieces = [AssetStore.Load<GUIPiece>("Pieces/HubScreenTitle")];
        var root = screen.Object;
        AddCabinet(root, screen);
        AddPaper(root, screen);
        AddNotices(root, screen);

        BackButton(root);
        // Two objects, one in the other: the outer one keeps its distance from the window's
        // corner, while the inner one slides. The transition thus never disturbs the placement.
        // The price beside it is made the same way.
        var go = Corner(root, 1, 0, -530, 215, "Go").AddGroup("Button").Object;
        screen.goButton = TextButton(go, "go", "GO", 0, 0, 860, 270);
        (screen.goButton.allowDisabledClicks, screen.goButton.isDear, screen.goButton.navigation.priority) = (true, true, 3);
        screen.goButtonTransition = Hidden(Slide(go, 0, -560));
        // The chip covers -1310 to -1010 from the right edge and the GO button -960 to -100, which
        // leaves 50 between them.
        var price = Corner(root, 1, 0, -1160, 215, "Price").AddGroup("Chip").Object;
        screen.tokensToPlayLabel = Chip(price, "token", "", 0, 0, 300);
        screen.tokensToPlayTransition = Hidden(Slide(price, 0, -560, 0.05f));
        return root;
    }

    [Asset("Pieces/HubTokenCount")]
    static SceneObject Tokens()
    {
        ShopSprites.Add();
        var piece = Piece<GUIPiece_HubTokenCount>("HubTokenCount");
        // This node slides, and the corner that holds it stays put.
        var place = Corner(piece.Object, 1, 1, -260, -140).AddNode("Pull");
        (piece.button, piece.tokenCountLabel, _) = ShopPieces.Counter(place, "gui_icon_token", 40, 300);
        piece.defaultTokenPack = AssetStore.Load<Item>("Items/product/tokens");
        Slide(place, 0, 400);
        return piece.Object;
    }

    // ---- the cabinet ----

    static void AddCabinet(SceneObject root, GUIScreen_HubEventMissions screen)
    {
        // The offset across is 0 because BesideThePaper sets it. In a tall window the cabinet's
        // foot is 1590 above the lower edge, which is 60 above the top of the paper at 1530.
        var place = Corner(root, 0, 0.5f, 0, -745, "Cabinet").WhenTall(0, 0, 0, PaperHeight + 460).AddGroup("Place").Object;
        CloseUp.Add(screen, place, Cabin.CabinetAt, Size);
        // The shadow is also the mark for the cabinet's drawing order, further down, so it has to
        // be made first.
        var floor = Fade(place.AddGroup("Ground").Object).Object.AddSprite("glow", 0, 10, 1150, 190, DarkInk.WithAlpha(0.6f), "Shade");
        var whole = place.AddNode("Whole");
        PopWithFigure(whole);
        // Pivot carries the cabinet and its picture. Shown and Zoomed stay empty and only mark
        // poses: Shown keeps the plain one, and Adapt sets Zoomed.
        var pivot = screen.arcadePivot = whole.AddNode("Pivot");
        screen.arcadeShowNode = whole.AddNode("Shown");
        var zoomed = screen.arcadeZoomNode = whole.AddNode("Zoomed");
        // Adapt writes to the zoomed node without a check, so it must be set before the first
        // layout.
        place.With<BesideThePaper>(fit => fit.zoomed = zoomed);
        (screen.arcadeZoomEaseType, screen.arcadeZoomDuration) = (EaseKind.CubicIn, 0.55f);

        // The cabinet is built and lit on its own, with the light for its place in the cabin and
        // not on the canvas. Then it moves under the pivot without keeping its world pose, and
        // gets position, scale and tilt for the screen.
        var box = Make.Template("Box", root.Layer);
        screen.joystickTransform = ArcadeBox.Build(box);
        Cabin.LightUp(box, Cabin.CabinetAt);
        box.SetParent(pivot, keepWorldPose: false);
        (box.LocalPosition, box.LocalScale) = (new Vector3(0, 0, -600), new Vector3(Size));
        box.LocalEulerAngles = new Vector3(-5, 0, 0);
        screen.joystickRotationAxis = Vector3.UnitZ;
        box.Add<SetUIRenderQueue>().m_target = floor;

        // The event's picture is on the cabinet's tube, with a glow over it.
        var tube = pivot.AddNode("Tube", 0, ArcadeBox.TubeAt.Y * Size + 30);
        tube.Add<Panel>().depth = 2;
        screen.screenImageTexture = tube.AddNode("Picture").Add<Picture>();
        (screen.screenImageTexture.width, screen.screenImageTexture.height) = (ArcadeBox.Tube.X * Size, ArcadeBox.Tube.Y * Size * 0.86f);
        tube.AddSprite("glow", 0, 0, 900, 800, Colour.Hex("#5FF0E8").WithAlpha(0.16f), "Glow").depth = 2;

        // Covers the cabinet from its foot to 1400 above it.
        var touch = place.AddGroup("Joystick", 0, 700, 800, 1400);
        touch.Object.Add<TouchArea>();
        screen.touchInteraction = touch.Object.Add<GUITouchInteraction>();
        // Dragging sideways gives a value from -38 to 38, which returns to its default without
        // delay after letting go.
        screen.touchInteraction.dragSettings = [new() { name = "swing",
            dragX = new() { limit = new FloatRange(-38, 38), returnToDefault = true, returnToDefaultDelay = 0 }, dragSensitivityX = 160 }];
        screen.leftButton = Arrow(place, -640, 180, out screen.leftButtonTransition);
        screen.rightButton = Arrow(place, 640, 0, out screen.rightButtonTransition);
    }

    /// <summary>
    /// The transition belongs to the group around the button, not to the button itself. The arrow
    /// points right when not turned, so the left one gets 180 degrees. Both start hidden.
    /// </summary>
    static GUIButton Arrow(SceneObject place, float x, float turn, out GUITransition? transition)
    {
        var arrow = place.AddGroup("Arrow", x, 800).Object;
        transition = Hidden(Pop(arrow));
        return ArrowButton(arrow, turn, 190);
    }

    /// <summary>Puts the cabinet in the middle of the space that the paper leaves, beside it or above it.</summary>
    sealed class BesideThePaper : Adaptive
    {
        /// <summary>Middle of the tube, in canvas units from the cabinet's foot.</summary>
        static readonly Vector3 s_middle = new(0, ArcadeBox.TubeAt.Y * Size + 30, 0);

        /// <summary>Where the cabinet goes when a token has dropped.</summary>
        public SceneObject zoomed = null!;

        /// <summary>
        /// Runs in this order for a reason: the zoomed pose is computed from the position and scale
        /// set just before.
        /// </summary>
        protected override void Adapt()
        {
            // The cabinet is small enough for its star to stay below the title.
            var room = IsTall ? Canvas.Width : Canvas.Width - PaperWidth - 100;
            // The parent is at the window's left edge, so half the room is its middle. On a canvas
            // 2400 wide, the paper leaves 1040, and the cabinet goes to 520. A tall window has its
            // whole width free.
            Object.LocalPosition = Object.LocalPosition with { X = room / 2 };
            // With 1040 of room the scale is 1040 / 1350, or 0.77. From a room of 1188 on, the
            // limit of 0.88 holds. In a tall window, the height above the paper counts instead.
            Object.LocalScale = new Vector3(MathF.Min(0.88f, IsTall ? (Canvas.Height - PaperHeight - 720) / 1480 : room / 1350));

            // When zoomed in, the cabinet's tube fills the window. The cabinet is flattened, or half of it would be behind the viewer.
            var scale = MathF.Max(Canvas.Width / ArcadeBox.Tube.X, Canvas.Height / ArcadeBox.Tube.Y) / Size / Object.LocalScale.X;
            // The larger of the two ratios wins, so the tube covers the canvas both ways and
            // sticks out in one. Dividing by the object's own scale is needed because this node
            // lies below it and is scaled again.
            zoomed.LocalScale = new Vector3(scale, scale, 0.3f);
            // Scaling moves the tube's middle to scale * s_middle. Subtracting that from the
            // canvas centre, in local units, puts the tube exactly there. The centre takes the
            // object's own depth, so the zoom does not shift it forwards or back.
            zoomed.LocalPosition = Object.InverseTransformPoint(Canvas.Centre with { Z = Object.Position.Z }) - scale * s_middle;
        }
    }

    // ---- the paper ----

    static void AddPaper(SceneObject root, GUIScreen_HubEventMissions screen)
    {
        // In a wide window the sheet's right edge is 90 from the window's. In a tall one it is
        // centred, with its lower edge 400 above the window's.
        var paper = Corner(root, 1, 0.5f, -PaperWidth / 2 - 90, 75, "Paper").WhenTall(0.5f, 0, 0, PaperHeight / 2 + 400)
            .AddGroup("Sheet", 0, 0, PaperWidth, PaperHeight).Object;
        // The tabs move with the paper and reach about 1503 in from the right edge of a wide
        // window, so 1700 is enough to take everything out of sight.
        screen.mainTransitions = [Hidden(Slide(paper, 1700, 0))];
        Sheet(paper, 0, 0, PaperWidth, PaperHeight);
        screen.header = paper.AddGroup("Header", 0, 430, 1100, 200).Object;
        screen.header.AddSprite("disc", -505, 0, 160, 160, Colour.Hex("#7A48C0"), "Ground");
        screen.missionIconSprite = screen.header.AddSprite("", -505, 0, 112, 112, Paper, "Icon");
        screen.missionIconSprite.depth = 2;
        screen.missionNameLabel = screen.header.AddLabel("", 104, -395, 4, Pivot.Left, Ink, "Name").Fit(960, 140);

        // The tabs are at the left edge of the paper.
        var tabs = paper.AddGroup("Tabs", -PaperWidth / 2 - 70, 0).Object;
        screen.tabTransitions = [Hidden(Pop(tabs))];
        screen.infoTab.button = Tab(tabs, "icon info", 190);
        screen.ratingTab.button = Tab(tabs, "heart", 0);
        screen.leaderboardsTab.button = Tab(tabs, "icon trophy", -190);
        AddInfo(Page(paper, "Info", screen.infoTab), screen.infoTab);
        AddRating(Page(paper, "Rating", screen.ratingTab), screen.ratingTab);
        screen.leaderboardsTab.leaderboardRef = ListTemplates.Put(Page(paper, "Scores", screen.leaderboardsTab), "Elements/Leaderboard", 0, -100, 0.87f);
    }

    /// <summary>
    /// A round button that stays down once chosen and changes its theme to show it.
    /// </summary>
    static GUIButton Tab(SceneObject tabs, string icon, float y)
    {
        var tab = IconButton(tabs, "usual", icon, 0, y, 165, isRound: true);
        (tab.Theme, tab.toggleMode) = (SwitchTheme("usual", "go", isRound: true), GUIButton.ToggleMode.StickyToggle);
        return tab;
    }

    /// <summary>
    /// Makes a page over the whole sheet. All pages lie in the same place, so each starts hidden
    /// and gives its fade to its tab, which lets them take turns.
    /// </summary>
    static SceneObject Page(SceneObject paper, string name, GUIScreen_HubEventMissions.Tab tab)
    {
        var page = paper.AddGroup(name).Object;
        tab.transition = Hidden(Fade(page, 0.15f));
        return page;
    }

    static void AddInfo(SceneObject page, GUIScreen_HubEventMissions.InfoTab tab)
    {
        tab.descriptionLabel = page.AddLabel("", 72, 0, 190, colour: Quiet, name: "Description").Fit(1080, 250);
        page.AddSprite("icon clock", -505, -20, 84, 84, Colour.Hex("#C8631A"), "Clock");
        tab.timeRemainingLabel = page.AddLabel("", 78, -440, -18, Pivot.Left, Ink, "Time").Fit(980, 110);
        (tab.timeRemaining.normalColor, tab.timeRemaining.urgentColor) = (Ink, Colour.Hex("#D8404A"));
        var list = page.AddNode("Targets", 0, -175);
        // Shrinks the rows' distance from 155 to about 135. Three rows are then centred near -175,
        // -310 and -445. A fourth would be at -580, below the sheet's edge at -565.
        list.LocalScale = new Vector3(0.87f);
        tab.objectiveList = list.AddList("Elements/EventTarget", GUIElementList.Alignment.Top, 155, 3);
    }

    /// <summary>
    /// Faces, words and sounds belong together by index, so they must stay in the same order. The
    /// stored value is the index plus one: 1 for the yawn, 3 for the cheer.
    /// </summary>
    static void AddRating(SceneObject page, GUIScreen_HubEventMissions.RatingTab tab)
    {
        string[] faces = ["yeti yawns", "yeti grins", "yeti cheers"], words = ["RATING_YAWN", "RATING_GRIN", "RATING_CHEER"],
            sounds = ["rating_yawn", "rating_grin", "rating_cheer"];
        Term(page, "RATING_ASK", 84, 0, 265, colour: Ink).Fit(1080, 120);
        for (var i = 0; i < 3; i++)
        {
            var button = IconButton(page, "usual", faces[i], (i - 1) * 360, -150, 300, isRound: true);
            (button.Theme, button.toggleMode) = (SwitchTheme("usual", "go", isRound: true), GUIButton.ToggleMode.StickyToggle);
            // Bubbles are only half as far apart as the buttons. The left one covers -490 to 130
            // and stays on the sheet; straight above its button it would begin at -670, beyond the
            // edge at -630. They overlap, so show one at a time.
            var speech = page.AddGroup("Speech", (i - 1) * 180, 130, 620, 180).Object;
            speech.AddBox("pill", 0, 0, 620, 170, Colour.Hex("#DCE6FF"), "Bubble");
            Term(speech, words[i], 78, 0, 4, colour: Ink).Fit(540, 120).depth = 2;
            tab.ratings.Add(new() { value = i + 1, button = button, speechTransition = Hidden(Pop(speech)), selectSound = SoundTemplates.Load(sounds[i]) });
        }
    }

    /// <summary>A yeti's face in three moods.</summary>
    static void AddFaces()
    {
        // The atlas outlives the screen, which may be built again. One name stands for all three,
        // as they are added together.
        if (SpriteAtlas.Has("yeti yawns")) return;
        // Eyes and mouths are cut out of the head, so the button's colour shows through them.
        Shape head = RunSprites.YetiHead, eyes = Shape.Circle(-12, 4, 6.5f).And(Shape.Circle(12, 4, 6.5f));
        SpriteAtlas.Add("yeti yawns", head.Without(Shape.Path("M-19 6L-6 4M19 6L6 4", 2.6f)).Without(Shape.Circle(0, -18, 11)));
        SpriteAtlas.Add("yeti grins", head.Without(eyes).Without(Shape.Path("M-14 -14C-6 -24 6 -24 14 -14", 3)));
        // The box keeps only the lower half of the circle, from -27 to -12, which makes an open
        // mouth that is flat on top.
        SpriteAtlas.Add("yeti cheers", head.Without(Shape.Path("M-19 3L-12 9L-6 3M19 3L12 9L6 3", 2.8f))
            .Without(Shape.Circle(0, -12, 15).Within(Shape.Box(0, -22, 40, 20))));
    }

    // ---- other messages ----

    static void AddNotices(SceneObject root, GUIScreen_HubEventMissions screen)
    {
        // Notices appear where the paper is, and on top of each other, so their transitions have
        // to take turns.
        var place = Corner(root, 1, 0.5f, -PaperWidth / 2 - 90, 0, "Notices").WhenTall(0.5f, 0, 0, PaperHeight / 2 + 400);
        screen.loadingIndicatorTransition = Hidden(Fade(place.AddSprite("icon clock", 0, 0, 200, 200, Paper, "Loading").Object));
        screen.noEventsTransition = Notice("EVENTS_NONE", 560, out _);
        // Without a term, the label starts empty. It is kept in a field because the reason is only
        // known later.
        screen.errorTransition = Notice("", 560, out var reason);
        screen.eventsErrorReasonLabel = reason;
        screen.noTokensTransition = Notice("EVENTS_NO_TOKENS", 860, out var words);
        // Makes room for the button: the text's area moves up to between -100 and 320, and the
        // button is centred at -260.
        words.Object.LocalPosition += new Vector3(0, 110, 0);
        screen.noTokensCloseButton = TextButton(screen.noTokensTransition.Object, "go", "OK", 0, -260, 560);
        screen.noTokensCloseButton.navigation.priority = 4;

        // Makes a hidden sheet with one text in its middle. A term is looked up in the text
        // tables; an empty one gives a plain label that the caller fills.
        GUITransition Notice(string term, float height, out Label label)
        {
            var notice = place.AddGroup(term + " notice", 0, 0, 1200, height).Object;
            var transition = Hidden(Pop(notice));
            Sheet(notice, 0, 0, 1200, height);
            label = (term.Length > 0 ? Term(notice, term, 92, colour: Ink) : notice.AddLabel("", 92, colour: Ink)).Fit(1020, 420);
            return transition;
        }
    }

    // ---- sounds ----

    /// <summary>A token drops, rattles and is swallowed; then the machine wakes.</summary>
    [Asset("Sounds/arcade_start")]
    static Sound Start() => Track.Cook("arcade_start", 1.1f, -18, t =>
    {
        // Three strikes at growing distances, each a bell with a short burst of noise.
        foreach (var at in (ReadOnlySpan<float>)[0, 0.07f, 0.16f])
            t.Note(at, 0.12f, Scale.Pitch(25), 0.3f, Wave.Bell, 0.001f, 12).Noise(at, 0.03f, 2400, 1500, 0.3f, 0.4f, 0.001f, 8);
        ReadOnlySpan<int> rise = [7, 11, 14, 18, 21, 25];
        // The six notes start every 0.06 seconds, from 0.3 to 0.6, and overlap. The closing note
        // at 0.68 ends at 1.08, just inside the track's 1.1 seconds.
        for (var i = 0; i < rise.Length; i++) t.Note(0.3f + i * 0.06f, 0.12f, Scale.Pitch(rise[i]), 0.25f, Wave.Triangle, 0.002f, 3);
        t.Note(0.68f, 0.4f, Scale.Pitch(28), 0.25f, Wave.Triangle, 0.002f, 4);
    });

    /// <summary>
    /// One long tone sinks from 320 to 120, with breath under it. Both end at 0.9, before the track
    /// does.
    /// </summary>
    [Asset("Sounds/rating_yawn")]
    static Sound Yawn() => Track.Cook("rating_yawn", 1, -22, t => t.Tone(0, 0.9f, 320, 120, 0.5f, Wave.Triangle, 0.2f, 1.6f, tremble: 0.2f)
        .Noise(0.1f, 0.8f, 500, 260, 0.2f, 0.3f, 0.2f, 2));

    /// <summary>
    /// Two short rising tones with a gap of 0.02 seconds between them.
    /// </summary>
    [Asset("Sounds/rating_grin")]
    static Sound Grin() => Track.Cook("rating_grin", 0.4f, -22, t => t.Tone(0, 0.14f, 180, 230, 0.5f, Wave.Triangle, 0.01f, 4)
        .Tone(0.16f, 0.2f, 220, 260, 0.5f, Wave.Triangle, 0.01f, 4));

    [Asset("Sounds/rating_cheer")]
    static Sound Cheer() => Track.Cook("rating_cheer", 0.9f, -20, t =>
    {
        // Each call starts higher and climbs further: 200 to 330, 260 to 400, 320 to 470. A call
        // lasts 0.24 seconds and the next begins after 0.2, so they run into each other.
        for (var i = 0; i < 3; i++) t.Tone(i * 0.2f, 0.24f, 200 + 60 * i, 330 + 70 * i, 0.5f, Wave.Triangle, 0.02f, 3, tremble: 0.15f);
    });
}
