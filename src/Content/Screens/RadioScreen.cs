using System.Numerics;
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

/// <summary>The radio from near: four worn buttons below a glowing dial, and a page for each station.</summary>
static class RadioScreen
{
    const float PageWidth = 1800, PageHeight = 1180, DialWidth = 1080;

    static readonly Colour s_amber = Colour.Hex("#FFC25A");

    [Asset("Texts/radio")]
    static TextTable Texts() => new("""
        RADIO_ABOUT | The mountain | Der Berg | La montagne | La montagna | La montaña | 这座山
        RADIO_YOU | You | Du | Toi | Tu | Tú | 你
        RADIO_PASS | Lift pass | Liftkarte | Forfait | Skipass | Forfait | 缆车票
        RADIO_PASS_VALID | Valid until the snow is gone | Gültig, bis der Schnee weg ist | Valable jusqu’à la fonte | Valido finché c’è neve | Válido hasta que se vaya la nieve | 雪化之前有效
        RADIO_NAME | Another name | Anderer Name | Autre nom | Altro nome | Otro nombre | 换名字
        RADIO_FACE | Another face | Anderes Gesicht | Autre tête | Altra faccia | Otra cara | 换头像
        RADIO_TUNES | The map has other tunes. | Die Karte hat andere Lieder. | La carte a d’autres airs. | La mappa ha altre canzoni. | El mapa tiene otras canciones. | 地图上还有别的曲子。
        ORVIK_NAME | Those who made this | Die das gemacht haben | Ceux qui ont fait ça | Chi ha fatto questo | Quienes hicieron esto | 做这个游戏的人
        CUSTOMER_SERVICE | Write a letter. Penguins deliver slowly, but they deliver. | Schreib einen Brief. Pinguine liefern langsam, aber sie liefern. | Écris une lettre. Les pingouins livrent lentement, mais ils livrent. | Scrivi una lettera. I pinguini consegnano piano, ma consegnano. | Escribe una carta. Los pingüinos tardan, pero llegan. | 写封信吧，企鹅送得慢，但总会送到。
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
        screen.tuningSound = SoundTemplates.Load("radio_static");
        BackButton(root);
        var dial = root.AddNode("Dial");
        var pages = root.AddNode("Pages");
        root.With<Layout>(layout => (layout.dial, layout.pages) = (dial, pages));

        AddAbout(pages, screen);
        AddSwitches(pages, screen);
        AddYou(pages, screen);
        AddLanguages(pages, screen);
        AddDial(dial, screen);
        return root;
    }

    /// <summary>The dial stands beside the pages, or on top of them where there is no room.</summary>
    sealed class Layout : Component
    {
        public SceneObject dial = null!, pages = null!;

        protected override void OnEnabled() => OnFrame();

        protected override void OnFrame()
        {
            var isNarrow = Canvas.Width < PageWidth + DialWidth + 200;
            var isLow = isNarrow && Canvas.Height < 2000;
            dial.LocalPosition = isNarrow ? new(0, isLow ? 464 : 530, 0) : new(-(PageWidth + 80) / 2, -60, 0);
            dial.LocalScale = new(isLow ? 0.8f : 1);
            pages.LocalPosition = isNarrow ? new(0, -305, 0) : new((Canvas.Width - PageWidth) / 2 - 80, -90, 0);
            pages.LocalScale = new(isNarrow ? 0.94f : 1);
        }
    }

    // ---- the dial ----

    static void AddDial(SceneObject place, GUIScreen_HubSettings screen)
    {
        var dial = place.AddGroup("Front", 0, 0, DialWidth, 480).Object;
        Slide(dial, -1400, 0);
        dial.AddBox("round box", 0, 0, DialWidth, 440, Colour.Hex("#4A2A22"), "Rim");
        dial.AddBox("round box", 0, 96, DialWidth - 60, 190, Colour.Hex("#7A4418"), "Glass").depth = 1;
        dial.AddSprite("glow", 0, 96, DialWidth + 120, 420, s_amber.WithAlpha(0.55f), "Lamp").depth = 2;

        // Stations that nobody has ever heard, and between them the marks.
        for (var i = 0; i < 33; i++) dial.AddBox("pill", (i - 16) * 30, 60, 5, i % 4 == 0 ? 62 : 34, s_amber, "Mark").depth = 3;
        string[] stations = ["88", "92", "96", "100", "104"];
        for (var i = 0; i < stations.Length; i++) dial.AddLabel(stations[i], 44, (i - 2) * 232, 132, colour: s_amber, name: "Station").depth = 3;
        var needle = dial.AddBox("pill", 0, 96, 11, 176, Colour.Hex("#FF5A46"), "Needle");
        needle.depth = 4;

        GUIScreen_HubSettings.Tab[] tabs = [screen.infoTab, screen.generalSettingsTab, screen.onlineSettingsTab, screen.languageSettingsTab];
        string[] icons = ["icon info", "icon sliders", "icon person", "icon language"];
        for (var i = 0; i < tabs.Length; i++)
        {
            var tab = tabs[i].tabButton = IconButton(dial, "usual", icons[i], (i - 1.5f) * 250, -112, 176, isRound: true);
            (tab.Theme, tab.toggleMode, tab.soundType) = (SwitchTheme("off", "go", isRound: true), GUIButton.ToggleMode.StickyToggle, ButtonSoundType.Switch);
        }
        dial.With<Needle>(turns => (turns.needle, turns.tabs) = (needle.Object, [.. tabs.Select(tab => tab.tabButton!)]));
    }

    /// <summary>Runs to the chosen button, a little too far, and trembles there.</summary>
    sealed class Needle : Component
    {
        public SceneObject needle = null!;
        public GUIButton[] tabs = [];

        float m_x, m_speed;

        protected override void OnFrame()
        {
            var target = 0f;
            foreach (var tab in tabs)
                if (tab.IsSelected) target = tab.Object.LocalPosition.X;
            var seconds = MathF.Min(0.03f, Time.RealDelta);
            m_speed += ((target - m_x) * 160 - m_speed * 15) * seconds;
            m_x += m_speed * seconds;
            needle.LocalPosition = needle.LocalPosition with { X = m_x + 1.6f * MathF.Sin(Time.RealNow * 19) };
        }
    }

    // ---- its pages ----

    static SceneObject Page(SceneObject pages, string name, GUIScreen_HubSettings.Tab tab, string title)
    {
        var page = Panel(pages, name, out var transition);
        (tab.transition, tab.title) = (transition, title);
        return page;
    }

    static SceneObject Panel(SceneObject pages, string name, out GUITransition transition)
    {
        var page = pages.AddGroup(name, 0, 0, PageWidth, PageHeight).Object;
        transition = Hidden(Slide(page, 2400, 0));
        Sheet(page, 0, 0, PageWidth, PageHeight);
        return page;
    }

    static void AddAbout(SceneObject pages, GUIScreen_HubSettings screen)
    {
        var (tab, page) = (screen.infoTab, Page(pages, "About", screen.infoTab, "RADIO_ABOUT"));
        var buttons = page.AddNode("Buttons").Add<Grid>();
        (buttons.maxPerLine, buttons.cellWidth, buttons.cellHeight, buttons.pivot) = (1, 1100, 250, Pivot.Centre);
        tab.newsButton = Entry("TITLE_NEWS");
        tab.creditsButton = Entry("CREDITS");
        tab.tutorialsButton = Entry("TITLE_DRAWINGS");
        tab.supportButton = Entry("TITLE_LETTERS");

        GUIButton Entry(string term) => TextButton(buttons.Object, "usual", term, 0, 0, 1100, 210);
    }

    static void AddSwitches(SceneObject pages, GUIScreen_HubSettings screen)
    {
        var (tab, page) = (screen.generalSettingsTab, Page(pages, "Switches", screen.generalSettingsTab, "SETTINGS_GENERAL"));
        (tab.musicButton, tab.sfxButton, _, tab.automaticPhotosButton, tab.hqPhotosButton) = SettingRows.Switches(page, 360);
        var hint = page.AddGroup("Tunes", 0, -455).Object;
        tab.musicTrackHintTransition = Hidden(Pop(hint));
        Term(hint, "RADIO_TUNES", 72, -130, 0, colour: Quiet).Fit(1180, 120);
        tab.musicTrackHintWorldMapButton = IconButton(hint, "usual", "icon mountain", 590, 0, 170, isRound: true);
    }

    static void AddLanguages(SceneObject pages, GUIScreen_HubSettings screen)
    {
        var page = Page(pages, "Languages", screen.languageSettingsTab, "SETTINGS_LANGUAGE");
        screen.languageSettingsTab.languageButtons = [.. SettingRows.Languages(page, 275).Select(one => new GUIScreen_HubSettings.LanguageButtonData { languageName = one.Name, ownName = one.Own, languageButton = one.Button })];
    }

    /// <summary>A lift pass with his name and his face.</summary>
    static void AddYou(SceneObject pages, GUIScreen_HubSettings screen)
    {
        var tab = screen.onlineSettingsTab;
        var page = Page(pages, "You", tab, "RADIO_YOU");
        var pass = page.AddNode("Pass", 0, 130);
        pass.LocalRotation = Rotations.AboutZ(2);
        pass.AddBox("round box", 0, 0, 1500, 700, Colour.Hex("#3E62C8"), "Card").depth = 1;
        pass.AddBox("round box", 0, -70, 1440, 500, Colour.Hex("#F4F7FF"), "Paper").depth = 2;
        pass.AddBox("pill", 0, 322, 190, 30, Colour.Hex("#23306E"), "Slit").depth = 2;
        Top(Term(pass, "RADIO_PASS", 96, -690, 250, Pivot.Left).Fit(900, 120));
        tab.playerAvatarSprite = pass.AddSprite("", -490, -70, 400, 400, name: "Face");
        tab.playerAvatarSprite.depth = 3;
        tab.playerNameLabel = pass.AddLabel("", 130, -250, -10, Pivot.Left, Ink, "Name").Fit(920, 190);
        Top(tab.playerNameLabel);
        Top(Term(pass, "RADIO_PASS_VALID", 62, -250, -160, Pivot.Left, Quiet).Fit(920, 100));
        for (var i = 0; i < 26; i++) pass.AddBox("box", 180 + i * 19, 250, i % 3 == 0 ? 12 : 6, 84, Colour.White, "Code").depth = 2;
        tab.playerNameEditButton = TextButton(page, "usual", "RADIO_NAME", -400, -430, 740, 190);
        tab.playerAvatarEditButton = TextButton(page, "usual", "RADIO_FACE", 400, -430, 740, 190);

        var name = Panel(pages, "Name", out tab.playerNameTransition);
        Term(name, "RADIO_NAME", 110, 0, 420, colour: Ink).Fit(1300, 150);
        var strip = name.AddGroup("Strip", -70, 100, 1280, 190).Object;
        tab.customPlayerNameInput = NameEditor.AddStrip(strip, 1280, 1200);
        tab.customPlayerNameButton = IconButton(name, "usual", "icon pen", 690, 100, 190, isRound: true);
        (tab.customPlayerNameButton.Theme, tab.customPlayerNameButton.toggleMode) = (SwitchTheme("usual", "go", isRound: true), GUIButton.ToggleMode.StickyToggle);
        tab.playerNameBackButton = TextButton(name, "go", "OK", 0, -380, 620);

        var faces = Panel(pages, "Faces", out tab.playerAvatarTransition);
        Term(faces, "RADIO_FACE", 110, 0, 450, colour: Ink).Fit(1300, 150);
        tab.playerAvatarGrid = faces.AddNode("Grid", 0, 40).Add<Grid>();
        (tab.playerAvatarGrid.cellWidth, tab.playerAvatarGrid.cellHeight, tab.playerAvatarGrid.maxPerLine, tab.playerAvatarGrid.pivot) = (215, 205, 7, Pivot.Centre);
        tab.playerAvatarTemplate = AssetStore.Load<GUIElement_HubPlayerAvatar>("Elements/Avatar");
        tab.playerAvatarBackButton = TextButton(faces, "go", "OK", 0, -440, 620, 190);

        static void Top(Label label) => label.depth = 3;
    }

    // ---- behind them ----

    /// <summary>Its case of old wood, and the cloth before the loudspeaker.</summary>
    internal static GUIPiece_HubScreenBackground.Background Backdrop(SceneObject piece)
    {
        var radio = piece.AddGroup("settings").Object;
        radio.Add<Panel>().depth = -500;
        var ground = Ground(radio, 1);
        ground.colour = Colour.Hex("#5A3024");
        for (var i = -5; i <= 5; i++) ground.Object.AddBox("box", 0, i * 270, 5600, 262, Colour.Lerp(Colour.Hex("#7A4430"), Colour.Hex("#8E5438"), FacetMesh.Hash(i, 3)), "Wood").depth = 1;

        var cloth = ground.Object.AddNode("Cloth");
        cloth.AddBox("round box", 0, 0, 5200, 1500, Colour.Hex("#3C2020"), "Frame").depth = 2;
        cloth.AddBox("round box", 0, 0, 5120, 1420, Colour.Hex("#B88A58"), "Weave").depth = 3;
        for (var i = 0; i < 44; i++) cloth.AddBox("box", (i - 21.5f) * 118, 0, 54, 1380, Colour.Hex("#A0744A"), "Thread").depth = 4;
        for (var i = 0; i < 14; i++) cloth.AddBox("box", 0, (i - 6.5f) * 98, 5060, 40, Colour.Hex("#7E5838").WithAlpha(0.35f), "Thread").depth = 5;
        var light = ground.Object.AddSprite("glow", -900, 200, 4200, 2800, s_amber.WithAlpha(0.3f), "Light");
        light.depth = 6;
        return new() { name = "settings", transition = Hidden(Fade(radio, 0.3f)), screenOverlay = ground };
    }

    [Asset("Sounds/radio_static")]
    static Sound Static() => Track.Cook("radio_static", 0.75f, -24, t =>
    {
        // Past a whistle, and past somebody who was about to say something.
        t.Noise(0, 0.6f, 2400, 3600, 0.5f, 0.7f, 0.01f, 1.5f).Tone(0.05f, 0.3f, 2400, 700, 0.1f, Wave.Sine, 0.03f, 2);
        for (var i = 0; i < 4; i++) t.Tone(0.28f + 0.055f * i, 0.05f, 190 + 40 * (i % 3), 170, 0.16f, Wave.Saw, 0.01f, 2);
    });
}
