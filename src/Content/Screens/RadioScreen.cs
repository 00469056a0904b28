/*
 * Assembles the settings screen, its four pages, its texts and the sound of tuning. Build creates
 * one node for the radio and one for the pages, gives both to Layout, which places them to suit
 * the window, and then fills them. The methods for the pages store their buttons, labels and
 * transitions in the tabs of GUIScreen_HubSettings, and that is how the screen gets hold of them.
 * Page and Panel give each sheet the same size, tilt and pegs, so any of them can hang in the same
 * spot on the line.
 */
using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>A close-up of the radio, with a page for each of its four keys. The page hangs on a line, and the line on the aerial, who is a penguin.</summary>
static partial class RadioScreen
{
    /// <summary>
    /// Size of a sheet before Layout scales it. Pegs and rows are derived from it, but the points
    /// in AddLine and most positions on the pages are plain numbers and have to be adjusted by
    /// hand.
    /// </summary>
    const float PageWidth = 1400, PageHeight = 1190;

    /// <summary>
    /// Each row holds a key and then English, German, French, Italian, Spanish and Chinese, in that
    /// order. The pages refer to the keys as strings, so a renamed key must be changed there too.
    /// {0} is a placeholder and has to survive in each translation.
    /// </summary>
    [Asset("Texts/radio")]
    static TextTable Texts() => new("""
        RADIO_ABOUT | The mountain | Der Berg | La montagne | La montagna | La montaña | 这座山
        RADIO_YOU | You | Du | Toi | Tu | Tú | 你
        RADIO_PASS | Lift pass | Liftkarte | Forfait | Skipass | Forfait | 缆车票
        RADIO_PASS_VALID | Valid until the snow is gone | Gültig, bis der Schnee weg ist | Valable jusqu’à la fonte | Valido finché c’è neve | Válido hasta que se vaya la nieve | 雪化之前有效
        RADIO_NAME | Another name | Anderer Name | Autre nom | Altro nome | Otro nombre | 换名字
        RADIO_FACE | Another face | Anderes Gesicht | Autre tête | Altra faccia | Otra cara | 换头像
        ORVIK_NAME | Those who made this | Wer das gemacht hat | Ceux qui ont fait ça | Chi ha fatto il gioco | Quienes hicieron esto | 做这个游戏的人
        CUSTOMER_SERVICE | Write a letter. Penguins deliver slowly, but they deliver. | Schreib einen Brief. Pinguine liefern langsam, aber sie liefern. | Écris une lettre. Les manchots livrent lentement, mais ils livrent. | Scrivi una lettera. I pinguini consegnano piano, ma consegnano. | Escribe una carta. Los pingüinos tardan, pero llegan. | 写封信吧，企鹅送得慢，但总会送到。
        ACCOUNT_STATUS_CONNECT | Connect | Verbinden | Connecter | Collega | Conectar | 连接
        ACCOUNT_STATUS_CONNECTED | Connected | Verbunden | Connecté | Collegato | Conectado | 已连接
        ACCOUNT_AUTH_FAILED_REASON | That account does not know you. | Dieses Konto kennt dich nicht. | Ce compte ne te connaît pas. | Questo account non ti conosce. | Esa cuenta no te conoce. | 那个账号不认识你。
        NOT_CONNECTED | Not connected | Nicht verbunden | Non connecté | Non collegato | Sin conectar | 未连接
        SETTINGS_PLAYER | Player {0} | Spieler {0} | Joueur {0} | Giocatore {0} | Jugador {0} | 玩家 {0}
        """);

    [Asset("Screens/HubSettings")]
    static SceneObject Build()
    {
        var screen = Screen<GUIScreen_HubSettings>("GUIScreen_HubSettings", depth: 10);
        var root = screen.Object;
        screen.pieces = [AssetStore.Load<GUIPiece>("Pieces/HubScreenTitle")];
        screen.cameraTargetSettings = Cabin.View;
        // The name is that of the sound which Static makes below, under "Sounds/radio_static".
        screen.tuningSound = SoundTemplates.Load("radio_static");
        BackButton(root);
        var dial = root.AddNode("Dial");
        dial.Add<Panel>().depth = -1;
        var pages = root.AddNode("Pages");
        // Layout needs only the two empty nodes, so it can be attached before anything hangs on
        // them. Whatever is added to them later moves and scales along.
        root.With<Layout>(layout => (layout.dial, layout.pages) = (dial, pages));

        // AddDial must stay ahead of AddLine, which looks below the dial for the tip of the
        // penguin's wing and takes for granted that it is there.
        AddDial(dial, screen);
        AddLine(pages, dial);
        AddAbout(pages, screen);
        AddSwitches(pages, screen);
        AddYou(pages, screen);
        AddLanguages(pages, screen);
        return root;
    }

    /// <summary>Puts radio and page side by side, or one above the other in a tall, narrow window.</summary>
    sealed class Layout : Adaptive
    {
        /// <summary>
        /// Width of the canvas at which radio and page fit at full size, and the height of the radio's feet on the canvas: just below the table's far edge, so
        /// that the radio stands on the table.
        /// </summary>
        const float Room = 3200, TableEdge = -855;

        public SceneObject dial = null!, pages = null!;

        protected override void Adapt()
        {
            // On a canvas narrower than Room, everything shrinks in proportion. At a width of 2400
            // the scale is 0.75, and the radio's centre lies at -855 + 525 * 0.75 = -461.25. Its
            // feet are 525 units below the centre at full size, so they stay at -855 at any scale.
            // The page's offset shrinks by the same factor and keeps its place beside the radio. A
            // tall window uses fixed numbers instead.
            var scale = IsTall ? 0.78f : MathF.Min(1, Canvas.Width / Room);
            (dial.LocalPosition, dial.LocalScale) = (IsTall ? new(0, 358, 0) : new(-830 * scale, TableEdge + 525 * scale, 0), new(scale));
            (pages.LocalPosition, pages.LocalScale) = (IsTall ? new(0, -672, 0) : new Vector3(815, -85, 0) * scale, new(IsTall ? 0.97f : scale));
        }
    }

    // ---- the pages ----

    static SceneObject Page(SceneObject pages, string name, GUIScreen_HubSettings.Tab tab, string title)
    {
        var page = Panel(pages, name, out var transition);
        (tab.transition, tab.title) = (transition, title);
        return page;
    }

    /// <summary>
    /// Makes a sheet that starts out hidden and slides in from 2400 units to the right. The
    /// transition goes to the caller, because the extra sheets in AddYou belong to other fields
    /// than the tab's own transition.
    /// </summary>
    static SceneObject Panel(SceneObject pages, string name, out GUITransition transition)
    {
        var page = pages.AddGroup(name, 0, 0, PageWidth, PageHeight).Object;
        transition = Hidden(Slide(page, 2400, 0));
        page.LocalRotation = Rotations.AboutZ(-0.8f);
        Sheet(page, 0, 0, PageWidth, PageHeight);
        // The pegs sit on the upper edge at 595. After the tilt of -0.8 degrees they lie near 602
        // on the left and 588 on the right, within about 8 units of the line there.
        foreach (var side in (ReadOnlySpan<int>)[-1, 1]) page.AddBox("pill", side * 480, PageHeight / 2, 46, 150, Colour.Hex("#E8A05A"), "Peg").depth = 2;
        return page;
    }

    static void AddAbout(SceneObject pages, GUIScreen_HubSettings screen)
    {
        var (tab, page) = (screen.infoTab, Page(pages, "About", screen.infoTab, "RADIO_ABOUT"));
        // The grid arranges the entries one below the other in the order in which they are added,
        // so they are all created at 0, 0. Cells of 250 leave 40 units between buttons of 210.
        var buttons = page.AddNode("Buttons").Add<Grid>();
        (buttons.maxPerLine, buttons.cellWidth, buttons.cellHeight, buttons.pivot) = (1, 1060, 250, Pivot.Centre);
        tab.newsButton = Entry("TITLE_NEWS");
        tab.creditsButton = Entry("CREDITS");
        tab.tutorialsButton = Entry("TITLE_DRAWINGS");
        tab.supportButton = Entry("TITLE_LETTERS");

        GUIButton Entry(string term) => TextButton(buttons.Object, "usual", term, 0, 0, 1060, 210);
    }

    static void AddSwitches(SceneObject pages, GUIScreen_HubSettings screen)
    {
        // Rows returns its buttons by position, so the order of this tuple decides which switch
        // does what. The third one is not handed to the tab.
        var (tab, page) = (screen.generalSettingsTab, Page(pages, "Switches", screen.generalSettingsTab, "SETTINGS_GENERAL"));
        (tab.musicButton, tab.sfxButton, _, tab.automaticPhotosButton, tab.hqPhotosButton) = SettingRows.Rows(page, 424, 176, PageWidth - 240);

        // A button beside the switch for music. It leads to the map, where players can choose another tune.
        var hint = page.AddGroup("Tunes", 470, 424, 400, 170).Object;
        tab.musicTrackHintTransition = Hidden(Pop(hint));
        tab.musicTrackHintWorldMapButton = Button<GUIButton>(hint, "go", 0, 0, 290, 150, name: "Other tunes");
        tab.musicTrackHintWorldMapButton.content!.AddSprite("icon music", -62, 8, 84, 84);
        tab.musicTrackHintWorldMapButton.content!.AddSprite("icon mountain", 50, 8, 100, 100);
    }

    static void AddLanguages(SceneObject pages, GUIScreen_HubSettings screen)
    {
        var page = Page(pages, "Languages", screen.languageSettingsTab, "SETTINGS_LANGUAGE");
        // The spread runs through the query once and stores the result, so each language gets one
        // button and its data keeps pointing to it.
        screen.languageSettingsTab.languageButtons = [.. SettingRows.Languages<GUIButton>(page, 275, 590)
            .Select(one => new GUIScreen_HubSettings.LanguageButtonData { languageName = one.Name, ownName = one.Own, languageButton = one.Button })];
    }

    /// <summary>Adds the page about the player: a lift pass with name and face.</summary>
    static void AddYou(SceneObject pages, GUIScreen_HubSettings screen)
    {
        // This tab owns four sheets: the lift pass, the failed login, the name and the faces. They
        // are siblings under the pages, not nested, so each can slide in and out without the
        // others.
        var tab = screen.onlineSettingsTab;
        var page = Page(pages, "You", tab, "RADIO_YOU");
        // The card is laid out at 1500 units and scaled to 1230 to fit on the sheet. Its turn of 2
        // degrees adds to the sheet's -0.8, so it ends up tilted the other way by 1.2.
        var pass = page.AddNode("Pass", 0, 140);
        pass.LocalScale = new Vector3(0.82f);
        pass.LocalRotation = Rotations.AboutZ(2);
        // Depths are stacked by hand: the card at 1, paper, slit and bars at 2, the face and all
        // writing at 3. Top does this for the labels, and a new label on the pass needs it as
        // well.
        pass.AddBox("round box", 0, 0, 1500, 700, Colour.Hex("#3E62C8"), "Card").depth = 1;
        pass.AddBox("round box", 0, -70, 1440, 500, Colour.Hex("#F4F7FF"), "Paper").depth = 2;
        pass.AddBox("pill", 0, 322, 190, 30, Colour.Hex("#23306E"), "Slit").depth = 2;
        Top(Term(pass, "RADIO_PASS", 96, -690, 250, Pivot.Left).Fit(900, 120));
        tab.playerAvatarSprite = pass.AddSprite("", -490, -70, 400, 400, name: "Face");
        tab.playerAvatarSprite.depth = 3;
        tab.playerNameLabel = pass.AddLabel("", 130, -250, -10, Pivot.Left, Ink, "Name").Fit(920, 190);
        Top(tab.playerNameLabel);
        Top(Term(pass, "RADIO_PASS_VALID", 62, -250, -160, Pivot.Left, Quiet).Fit(920, 100));
        pass.With<GUIPlayerIdLabel>(number => Top(number.label = pass.AddLabel("", 48, -250, -262, Pivot.Left, Quiet, "Number").Fit(920, 70)));
        // Mere decoration: the widths follow from the index alone and encode nothing. The bars
        // stand from x = 180 to 655 on the blue band above the paper, which ends at 180 in height,
        // with each third bar twice as wide.
        for (var i = 0; i < 26; i++) pass.AddBox("box", 180 + i * 19, 250, i % 3 == 0 ? 12 : 6, 84, Colour.White, "Code").depth = 2;
        tab.playerNameEditButton = TextButton(page, "usual", "RADIO_NAME", -325, -430, 600, 190);
        tab.playerAvatarEditButton = TextButton(page, "usual", "RADIO_FACE", 325, -430, 600, 190);

        // Shown in place of the lift pass if logging in to the server has failed.
        var failure = Panel(pages, "No answer", out tab.serverErrorTransition);
        tab.serverErrorReasonLabel = failure.AddLabel("", 104, 0, 110, colour: Ink, name: "Why").Fit(1120, 560);
        tab.hideServerErrorButton = TextButton(failure, "go", "OK", 0, -380, 620);

        var name = Panel(pages, "Name", out tab.playerNameTransition);
        Term(name, "RADIO_NAME", 110, 0, 420, colour: Ink).Fit(1150, 150);
        // The strip ends at -100 + 520 = 420 and the round button beside it starts at 545 - 95 =
        // 450, so 30 units remain between them.
        var strip = name.AddGroup("Strip", -100, 100, 1040, 190).Object;
        tab.customPlayerNameInput = NameEditor.AddStrip(strip, 1040, 960);
        tab.customPlayerNameButton = IconButton(name, "usual", "icon pen", 545, 100, 190, isRound: true);
        // Replaces the theme that IconButton has just set, so this must come after it. Both calls
        // ask for the round shape and have to agree.
        tab.customPlayerNameButton.Theme = SwitchTheme("usual", "go", isRound: true);
        tab.playerNameBackButton = TextButton(name, "go", "OK", 0, -380, 620);
        tab.playerNameBackButton.navigation.priority = 3;

        var faces = Panel(pages, "Faces", out tab.playerAvatarTransition);
        Term(faces, "RADIO_FACE", 110, 0, 450, colour: Ink).Fit(1150, 150);
        // Seven cells of 186 make a row of 1302, which just fits the sheet's 1400. No faces are
        // added here: the tab receives the empty grid together with the template for its entries.
        tab.playerAvatarGrid = faces.AddNode("Grid", 0, 40).Add<Grid>();
        (tab.playerAvatarGrid.cellWidth, tab.playerAvatarGrid.cellHeight, tab.playerAvatarGrid.maxPerLine, tab.playerAvatarGrid.pivot) =
            (186, 196, 7, Pivot.Centre);
        tab.playerAvatarTemplate = AssetStore.Load<GUIElement_HubPlayerAvatar>("Elements/Avatar");
        tab.playerAvatarBackButton = TextButton(faces, "go", "OK", 0, -440, 620, 190);

        static void Top(Label label) => label.depth = 3;
    }

    [Asset("Sounds/radio_static")]
    static Sound Static() => Track.Cook("radio_static", 0.75f, -24, t =>
    {
        // The needle passes a whistle, and somebody who was about to say something.
        t.Noise(0, 0.6f, 2400, 3600, 0.5f, 0.7f, 0.01f, 1.5f).Tone(0.05f, 0.3f, 2400, 700, 0.1f, Wave.Sine, 0.03f, 2);
        // Four short buzzes, 0.055 apart and 0.05 long, so each stops just before the next. They
        // start at pitches of 190, 230, 270 and again 190, as the remainder wraps around, and end
        // at 0.495, while the noise is still running.
        for (var i = 0; i < 4; i++) t.Tone(0.28f + 0.055f * i, 0.05f, 190 + 40 * (i % 3), 170, 0.16f, Wave.Saw, 0.01f, 2);
    });
}
