using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The world map: a table with small worlds, and a sheet about the place in view.</summary>
static class MapScreen
{
    /// <summary>From this canvas width on, there is room for the arrows beside the table.</summary>
    public const float RoomyWidth = 2800;

    /// <summary>How far the arrows to the other places are from the left and the right edge, and the room that each needs on either side.</summary>
    const float LeftArrow = 1110, RightArrow = 170, ArrowRoom = 125;

    /// <summary>Distance from the left edge to the middle of the panels that the tabs open.</summary>
    const float SettingsPlace = 1670;

    [Asset("Texts/map")]
    static TextTable Texts() => new("""
        MAP_INTRO | Six mountains. One of them is yours. | Sechs Berge. Einer davon gehört dir. | Six montagnes. L’une d’elles est à toi. | Sei montagne. Una è tua. | Seis montañas. Una es tuya. | 六座山，其中一座是你的。
        MAP_INTRO_GOAT | The rest are for sale. I get nothing out of it. | Die anderen sind zu verkaufen. Ich krieg nichts ab. | Les autres sont à vendre. Moi, je ne touche rien. | Le altre sono in vendita. Io non ci guadagno. | Las demás se venden. Yo no me llevo nada. | 其余的都卖，我可没有抽成。
        MAP_TRAVEL | Go there | Hinreisen | Y aller | Vacci | Ir allí | 去那里
        MAP_HERE | You are here | Du bist hier | Tu es ici | Sei qui | Estás aquí | 你在这里
        MAP_MOUNT | Choose your ride | Gefährt wählen | Choisir une monture | Scegli il mezzo | Elegir montura | 选择坐骑
        MAP_DIRECTION | Turn the mountain round | Berg umdrehen | Retourner la montagne | Gira la montagna | Girar la montaña | 把山转过来
        MAP_MUSIC | Choose the music | Musik wählen | Choisir la musique | Scegli la musica | Elegir la música | 选择音乐
        MAP_PARCEL_LATER | Comes with the mountain | Kommt mit dem Berg | Livré avec la montagne | Arriva con la montagna | Viene con la montaña | 随山附赠
        UNLOCK_MAP_NAME | Yours now: {0}! | Jetzt deins: {0}! | À toi : {0} ! | Per te: {0}! | ¡Para ti: {0}! | {0}归你了！
        """);

    [Asset("Screens/HubMainMissions")]
    static SceneObject Map()
    {
        var screen = Screen<GUIScreen_HubMainMissions>("GUIScreen_HubMainMissions", depth: 10);
        screen.cameraTargetSettings = Cabin.View;
        screen.music = SoundTemplates.Load("music_run");
        var root = screen.Object;

        // The table is drawn by a camera of its own, behind everything that belongs to the interface.
        var table = root.Node("Table", new Vector3(0, -5000, 0));
        table.Layer = Layers.GUI_Scene;
        screen.mapModel = table.Add<ModelRenderer>();
        screen.mapModel.model = new Model("map", AssetStore.Load<ModelMesh>("Figures/map"));

        AddTouch(root, screen);
        EasterEggs.HideOnMap(root, screen.mapModel);
        AddSheet(root, screen);
        AddParcel(root, screen);
        AddArrows(root, screen);
        AddTabs(root, screen);
        AddIntro(root, screen);
        AddUnlocked(root, screen);
        screen.backButtonTransition = Hidden(BackButton(root));
        return root;
    }

    static void AddTouch(SceneObject root, GUIScreen_HubMainMissions screen)
    {
        var touch = root.AddGroup("Touch");
        touch.anchor = new Anchor { stretchWidth = true, stretchHeight = true };
        touch.depth = -100;

        // The signs of the places are behind the panels, but in front of this area.
        touch.Object.Add<TouchArea>().isLast = true;
        screen.touchInteraction = touch.Object.Add<GUITouchInteraction>();
        screen.touchInteraction.dragSettings = [new() { name = "look", dragX = Swing(14), dragSensitivityX = -20, dragY = Swing(4), dragSensitivityY = -10 }];
        screen.touchInteraction.zoom.limit = new FloatRange(0, 14);
        screen.touchInteraction.zoomSensitivity = 30;
        (screen.missionChangeDragDistance, screen.missionChangeDragSpeed) = (10, 90);

        static MomentumScalar Swing(float degrees) => new() { limit = new FloatRange(-degrees, degrees), returnToDefault = true, returnToDefaultDelay = 0.2f };
    }

    // ---- the place in view ----

    static void AddSheet(SceneObject root, GUIScreen_HubMainMissions screen)
    {
        var sheet = Corner(root, 0, 0.5f, 540, -10, "Place").WhenTall(0, 0, 540, 655).AddGroup("Sheet", 0, 0, 860, 1130).Object;
        screen.mainTransitions = [Hidden(Slide(sheet, -1200, 0))];
        Sheet(sheet, 0, 0, 860, 1130);
        var header = screen.missionHeader.missionButton = Button<GUIButton>(sheet, "usual", 0, 405, 780, 190, name: "Name");
        header.navigation.ignoreRepeatHorizontal = true;
        header.Theme = new GUIButtonTheme("place name")
        {
            normalSpriteName = "", normalFocusedSpriteName = "button off focused", pressedSpriteName = "",
            pressedFocusedSpriteName = "button off focused"
        };
        header.navigation.priority = 6;
        screen.missionHeader.nameLabel = sheet.AddLabel("", 118, 0, 412, colour: Ink, name: "Place").Fit(730, 186);
        screen.missionHeader.nameLabel.depth = 5;
        sheet.AddSprite("disc", 0, 130, 330, 330, Colour.Hex("#8FB4FF"), "Sky");
        screen.missionHeader.iconSprite = sheet.AddSprite("", 0, 130, 240, 240, Paper, "Icon");
        screen.missionHeader.iconSprite.depth = 2;
        screen.missionHeader.descriptionLabel = sheet.AddLabel("", 62, 0, -115, colour: Quiet, name: "Description").Fit(760, 130);
        screen.missionHeader.starRef = ListTemplates.Put(sheet, "Elements/StarCountOnPaper", -75, -245, 1.05f);

        var buttons = screen.missionButtons;
        buttons.selectContainer = sheet.AddNode("Travel", 0, -425);
        buttons.selectButton = TextButton(buttons.selectContainer, "go", "MAP_TRAVEL", 0, 0, 740, 210);
        buttons.selectButton.navigation.priority = 3;
        buttons.selectSound = SoundTemplates.Load("run_start");
        buttons.selectedContainer = sheet.AddNode("Here", 0, -425);
        buttons.selectedContainer.AddBox("pill", 0, 0, 740, 160, Quiet.WithAlpha(0.14f));
        Term(buttons.selectedContainer, "MAP_HERE", 80, 0, 4, colour: Ink).Fit(660, 120);
    }

    /// <summary>A parcel beside the sheet, until it has been opened.</summary>
    static void AddParcel(SceneObject root, GUIScreen_HubMainMissions screen)
    {
        var parcel = Corner(root, 0, 0.5f, 1105, 520, "Parcel").WhenTall(0, 0, 1650, 720).AddGroup("Parcel").Object;
        screen.missionGiftTransition = Hidden(Pop(parcel, 0.15f));
        var button = GiftRow.AddButton(parcel, 270);
        button.icon!.spriteName = "icon_giftbag_LuxuryGiftBag";
        screen.missionGiftButton = button;
        screen.missionGiftIcon = button.content!.AddSprite("", 78, -72, 110, 110, name: "From there");
        screen.missionGiftIcon.depth = 4;
        screen.missionGiftName = parcel.AddLabel("", 64, -60, 250, name: "Name").Outline(15).Fit(520, 90);
        screen.missionGiftHint = Term(parcel, "MAP_PARCEL_LATER", 52, -60, 172).Outline(14).Fit(600, 84).Object;
    }

    /// <summary>The button that buys the place in view, at the bottom of the sheet while that place is locked.</summary>
    [Asset("Pieces/HubMissionButtons")]
    static SceneObject Sale()
    {
        var piece = Piece<GUIPiece_HubMissionButtons>("HubMissionButtons");
        var place = Corner(piece.Object, 0, 0.5f, 540, -435).WhenTall(0, 0, 540, 230).AddGroup("Sale", 0, 0, 740, 210).Object;
        piece.CollectOffsetTransition = Pop(place);
        piece.BuyButtonLeft = Button<GUIButton>(place, "buy", 0, 0, 740, 210, name: "Buy");
        (piece.BuyButtonLeft.isDear, piece.BuyButtonLeft.navigation.priority) = (true, 4);
        piece.ButtonIconSprite = piece.BuyButtonLeft.content!.AddSprite("gui_icon_coin", -190, 8, 130, 130, name: "Money");
        piece.CostLabel = piece.BuyButtonLeft.content!.AddLabel("", 130, 70, 8, name: "Price").Fit(420, 160);
        piece.m_BuySound = SoundTemplates.Load("rank_cheer");
        return piece.Object;
    }

    static void AddArrows(SceneObject root, GUIScreen_HubMainMissions screen)
    {
        screen.missionLeftButton = Arrow(0, LeftArrow, 180);
        screen.missionRightButton = Arrow(1, -RightArrow, 0);
        (screen.missionLeftIndicator, screen.missionRightIndicator) = (Badge(screen.missionLeftButton, 70), Badge(screen.missionRightButton, 70));
        screen.mainTransitions.Add(Hidden(Pop(screen.missionLeftButton.Object.Parent!)));
        screen.mainTransitions.Add(Hidden(Pop(screen.missionRightButton.Object.Parent!)));

        GUIButton Arrow(float at, float x, float turn) =>
            ArrowButton(Corner(root, at, 0.5f, x, -140).WhenTall(at, 0, at == 0 ? 145 : -145, 1370).AddNode("Height").With<OffTheTable>().AddGroup("Arrow")
            .Object, turn);
    }

    /// <summary>
    /// Keeps the arrows to the other places off the round map table. In a narrow window, the table fills all the room beside the sheet about the place, so the
    /// arrows go below the table. In a somewhat wider window, opening a tab moves the table up, and the arrows then go above the place names on it.
    /// </summary>
    sealed class OffTheTable : Component
    {
        const float WideEnough = 3100, Quickness = 5;

        static float Height => IsTall || Canvas.Width > WideEnough ? 0 : Canvas.Width < RoomyWidth ? -300
            : GUIScreen.Get<GUIScreen_HubMainMissions>() is { HasOpenTab: true } ? 200 : 0;

        protected override void OnEnabled() => Object.LocalPosition = new Vector3(0, Height, 0);

        protected override void OnFrame() =>
            Object.LocalPosition += new Vector3(0, (Height - Object.LocalPosition.Y) * MathF.Min(1, Quickness * Time.RealDelta), 0);
    }

    // ---- mount, direction and music ----

    static void AddTabs(SceneObject root, GUIScreen_HubMainMissions screen)
    {
        var row = Corner(root, 0, 0, 540, 170, "Tabs").WhenTall(0, 0, 1680, 215).AddGroup("Row", 0, 0, 760, 200).Object;
        screen.settingsButtonTransition = Hidden(Slide(row, 0, -500));
        screen.startingMountTab.button = Tab(row, "icon ski", -245);
        screen.directionTab.button = Tab(row, "icon arrow", 0);
        screen.directionTab.buttonSprite = screen.directionTab.button.content!.Children[0].Get<Sprite>();
        screen.musicTrackTab.button = Tab(row, "icon music", 245);

        // The name of the selected tab. It is at the lower edge of the sheet or, in a tall window, at the lower edge of the panel that the tab opens. It has to
        // stay within the sheet's width, as a long name above the first button would leave the window.
        var tag = row.AddNode("Name", 0, 160);
        tag.Add<Panel>().depth = 1;
        row.With<GUINamedButtons>(tabs =>
        {
            tabs.buttons = [screen.startingMountTab.button, screen.directionTab.button, screen.musicTrackTab.button];
            tabs.names = ["MAP_MOUNT", "MAP_DIRECTION", "MAP_MUSIC"];
            (tabs.nameTag, tabs.nameGround, tabs.nameLabel, tabs.nameRoom) = (tag, tag.AddBox("pill", 0, 0, 400, 100, Ink), tag.AddLabel("", 62, 0, 3), 860);
        });

        // Set by hand, as in a tall window the tabs are beside the sheet.
        (screen.missionHeader.missionButton!.navigation.down, screen.missionButtons.selectButton!.navigation.down) =
            (screen.missionButtons.selectButton.Object, screen.directionTab.button.Object);

        screen.startingMountTab.transition = Window(out var mounts, out var ground);
        (screen.startingMountTab.background, screen.startingMountTab.list) =
            (ground, mounts.AddList("Elements/StartingMount", GUIElementList.Alignment.CentreHorizontal, 270));
        screen.startingMountTab.nameLabel = mounts.AddLabel("", 84, 0, 222, name: "Name").Outline(16).Fit(860, 120);

        screen.directionTab.transition = Window(out var ways, out _);
        screen.directionTab.forward = Way(ways, -290, 0);
        screen.directionTab.reverse = Way(ways, 290, 180);

        // This panel is as tall as the number of tunes requires. Its lower edge is level with that of the other panels.
        const float step = 158, margin = 76;
        screen.musicTrackTab.transition = Window(out var tunes, out var sleeve);
        (sleeve.pivot, sleeve.width, sleeve.Object.LocalPosition, screen.musicTrackTab.background, screen.musicTrackTab.backgroundPadding) =
            (Pivot.Bottom, 1000, new Vector3(0, -165, 0), sleeve, (int)margin);
        sleeve.Object.GetAbove<BesideTheSheet>()!.isAsHighAsArrows = true;
        screen.musicTrackTab.list = tunes.AddList("Elements/Tune", GUIElementList.Alignment.Bottom, step);
        screen.musicTrackTab.list.reverseElementOrder = true;
        screen.musicTrackTab.list.Object.LocalPosition = new Vector3(0, -165 + (margin + step) / 2, 0);

        GUITransition Window(out SceneObject content, out Sprite ground)
        {
            var window = Corner(root, 0, 0, SettingsPlace, 200, "Settings").WhenTall(0, 0, 1680, 540).AddNode("Room").AddGroup("Window", 0, 0, 1300, 330).Object;
            ground = window.AddBox("panel", 0, 0, 1300, 330, name: "Paper");
            var paper = ground;
            window.Parent!.With<BesideTheSheet>(fit => fit.paper = paper);
            content = window.AddNode("Content", 0, 10);
            return Hidden(Pop(window));
        }
    }

    /// <summary>Shrinks the panel that a tab opens if it does not fit beside the sheet: some places have a lot to choose from.</summary>
    sealed class BesideTheSheet : Component
    {
        const float SheetEnd = 1000, Margin = 50;

        public Sprite paper = null!;

        /// <summary>Whether the panel is level with the arrows to the other places, and has to fit between them, unless the window is tall.</summary>
        public bool isAsHighAsArrows;

        protected override void OnFrame()
        {
            var (from, to) = isAsHighAsArrows && !IsTall ? (LeftArrow + ArrowRoom, Canvas.Width - RightArrow - ArrowRoom) : (SheetEnd + Margin, Canvas.Width - Margin);
            var scale = MathF.Min(1, (to - from) / paper.width);
            Object.LocalScale = new Vector3(scale);
            if (isAsHighAsArrows) Object.LocalPosition = new Vector3(IsTall ? 0 : from + paper.width * scale / 2 - SettingsPlace, 0, 0);
        }
    }

    static GUIButton Tab(SceneObject row, string icon, float x)
    {
        var tab = IconButton(row, "usual", icon, x, 0, 190, isRound: true);
        (tab.Theme, tab.toggleMode) = (SwitchTheme("usual", "go", isRound: true), GUIButton.ToggleMode.Toggle);
        return tab;
    }

    static GUIScreen_HubMainMissions.Direction Way(SceneObject parent, float x, float turn)
    {
        var button = Button<GUIButton>(parent, "usual", x, 0, 520, 230);
        (button.Theme, button.toggleMode) = (SwitchTheme("usual", "go"), GUIButton.ToggleMode.StickyToggle);
        button.content!.AddSprite("icon arrow", -165, 8, 120, 120).Object.LocalEulerAngles = new Vector3(0, 0, turn);
        return new() { button = button, starRef = ListTemplates.Put(button.content!, "Elements/StarCount", -30, 8, 0.85f) };
    }

    // ---- the first visit ----

    static void AddIntro(SceneObject root, GUIScreen_HubMainMissions screen)
    {
        var words = Corner(root, 0.5f, 1, 0, -190, "Intro").AddGroup("Words").Object;
        Term(words, "MAP_INTRO", 110, 0, 0).Outline(18).Fit(2200, 160);
        screen.continueButton = IconButton(Corner(root, 0, 0, 340, 210, "Continue").AddGroup("Button").Object, "go", "icon arrow", 0, 0, 260);
        screen.continueButton.sprite!.width = 480;
        screen.continueButton.navigation.priority = 2;
        screen.introTransitions = [Hidden(Slide(words, 0, 500)), Hidden(Slide(screen.continueButton.Object.Parent!, 0, -600))];
        screen.introComments = [new() { text = "MAP_INTRO_GOAT", expression = CommentExpression.Talk_Half }];

        // The goat speaks below the table and its signs.
        screen.introCommentatorPosition = Corner(root, 1, 0, -10, 110, "Goat");
        screen.introMapOverlayList = root.AddNode("Signs").AddList("Elements/PlaceName", GUIElementList.Alignment.Custom, count: 6);
        screen.placeSigns = root.AddNode("Names").AddList("Elements/WorldName", GUIElementList.Alignment.Custom, count: 6);
        screen.placeSigns.Object.Add<Panel>().depth = -1;
    }

    // ---- a place has been bought ----

    static void AddUnlocked(SceneObject root, GUIScreen_HubMainMissions screen)
    {
        var news = Corner(root, 0, 0.5f, 540, 60, "Unlocked").WhenTall(0, 0, 540, 700).AddGroup("News", 0, 0, 920, 900);
        screen.unlockWidget = news;
        screen.unLockTransition = Hidden(Pop(news.Object));
        news.Object.AddSprite("glow", 0, 150, 900, 900, Sun.WithAlpha(0.5f), "Light");
        news.Object.AddSprite("disc", 0, 150, 460, 460, Paper, "Rim").depth = 1;
        screen.unlockMissionIcon = news.Object.AddSprite("", 0, 150, 390, 390, name: "Place");
        screen.unlockMissionIcon.depth = 2;
        screen.unlockMissionLable = news.Object.AddLabel("", 120, 0, -190, name: "Name").Outline(20).Fit(920, 170);
        screen.unlockTable = news.Object.AddNode("Else", 0, -330).Add<Table>();
        screen.unlockTable.pivot = Pivot.Top;
        screen.unlockMissionObj = AssetStore.Load<SceneObject>("Elements/Unlocked");

        screen.goButton = TextButton(Corner(root, 1, 0, -530, 240, "Go").AddGroup("Button").Object, "go", "GO", 0, 0, 860, 295);
        screen.goButton.navigation.priority = 5;
        screen.s_start = screen.goButton.content!.AddSprite("icon ski", -265, 12, 170, 170, name: "Start");
        screen.goButton.contentLabels[0]!.Fit(480, 245).Object.LocalPosition += new Vector3(100, 0, 0);
        screen.m_particle = ResultEffects.AddGlitter(screen.goButton.Object, screen.goButton.sprite!);
        screen.goButtonTransition = Hidden(Slide(screen.goButton.Object.Parent!, 0, -560));
    }
}
