/*
 * Builds the general settings, language, info and quit pages and stores their controls in the
 * title screen. The rows of switches, languages and difficulty come from SettingRows, so these
 * methods mostly connect the results to the right fields. Info makes its own sheet, which hangs
 * from its upper edge, while the others use Dialog.
 */
using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// The pages that open from the column above the gear.
static partial class TitleScreen
{
    static void AddSettings(SceneObject root, GUIScreen_Title screen)
    {
        AddGeneralPanel(root, screen.generalSettings);
        AddLanguagePanel(root, screen.languages);
        AddInfoPanel(root, screen);
        AddQuitPanel(root, screen);
    }

    /// <summary>
    /// The switches are taken over by position, so the order of the fields must match the order in
    /// which SettingRows.Switches returns them. A swap would connect a button to the wrong setting.
    /// </summary>
    static void AddGeneralPanel(SceneObject root, GUIScreen_Title.GeneralSettings settings)
    {
        var dialog = Dialog(root, "SETTINGS_GENERAL", 1900, 1400, out var transition);
        settings.transition = transition;
        (settings.musicButton, settings.sfxButton, settings.showChallengesButton, settings.automaticPhotosButton,
            settings.highQualityPhotosButton) = SettingRows.Switches(dialog, 290);
        (settings.difficultyButton, settings.difficultyWidget) = SettingRows.Difficulty(dialog, 0, -515);
    }

    static void AddLanguagePanel(SceneObject root, GUIScreen_Title.Languages languages)
    {
        var dialog = Dialog(root, "SETTINGS_LANGUAGE", 1700, 1200, out var transition);
        languages.transition = transition;
        // Turns the name, own name and button of each language into the record that the screen
        // expects. Spreading into the collection runs the query here, once.
        languages.languageButtons = [.. SettingRows.Languages<GUIButton>(dialog, 180)
            .Select(one => new GUIScreen_Title.LanguageButtonData { languageName = one.Name, ownName = one.Own, languageButton = one.Button })];
    }

    static void AddInfoPanel(SceneObject root, GUIScreen_Title screen)
    {
        var dialog = root.AddGroup("Info", 0, 0, 1300, 900).Object;
        screen.info.transition = Hidden(Pop(dialog));

        // Everything is placed relative to the upper edge of the sheet, which is shorter if some of the buttons are missing.
        var top = dialog.AddNode("Top");
        var sheet = Sheet(top, 0, 0, 1300, 900);
        (sheet.pivot, screen.info.background) = (Pivot.Top, sheet);
        Term(top, "TITLE_INFO", 110, 0, -150, colour: Ink).Fit(1140, 150);
        // One button per line, counted down from the top. The cell height comes from the screen's
        // own class, so the spacing here follows when that constant changes.
        var buttons = top.AddNode("Buttons", 0, -370).Add<Grid>();
        (buttons.maxPerLine, buttons.cellWidth, buttons.cellHeight, buttons.pivot) = (1, 960, GUIScreen_Title.Info.ButtonStep, Pivot.Top);
        // The order of these calls is the order in which the buttons are added to the grid.
        screen.info.creditsButton = Entry("CREDITS");
        screen.AboutButton = Entry("HELP_TITLE");
        screen.info.tutorialsButton = Entry("TITLE_DRAWINGS");
        screen.info.supportButton = Entry("TITLE_LETTERS");
        screen.GMGButton = Entry("TITLE_MORE_GAMES");
        (screen.info.termsButton, screen.info.policyButton) = LaunchScene.Pages(top, 0, 460);
        // The label starts empty and is handed to the component on the same object, which needs it
        // to show the version.
        var version = screen.info.versionLabel = top.AddLabel("", 60, 0, 0, colour: Quiet, name: "Version").Fit(960, 80);
        version.Object.Add<GUIVersionLabel>().label = version;

        // Position 0, 0 is only a start, as the grid places its children. The width equals that of
        // a cell.
        GUIButton Entry(string term) => TextButton(buttons.Object, "usual", term, 0, 0, 960, 190);
    }

    static void AddQuitPanel(SceneObject root, GUIScreen_Title screen)
    {
        var dialog = Dialog(root, "QUIT_TITLE", 1500, 700, out var transition);
        screen.quitConfirmTransition = transition;
        // The harmless choice has the "go" look and stands on the right. Both buttons are 620 wide
        // with middles at 345 and -345, which leaves a gap of 70 between them.
        screen.quitConfirmCancelButton = TextButton(dialog, "go", "STAY", 345, -130, 620);
        screen.quitConfirmOkayButton = TextButton(dialog, "danger", "QUIT", -345, -130, 620);
    }

    /// <summary>
    /// {0} is the place for the version number and has to stay in the text of every language.
    /// </summary>
    [Asset("Texts/title_settings")]
    static TextTable SettingTexts() => new("""
        SETTINGS_GOALS | Show goals | Ziele zeigen | Objectifs | Mostra obiettivi | Mostrar retos | 显示目标
        SETTINGS_PHOTOS | Auto photos | Automatische Fotos | Photos automatiques | Foto automatiche | Fotos automáticas | 自动拍照
        SETTINGS_LARGE_PHOTOS | Large photos | Große Fotos | Grandes photos | Foto grandi | Fotos grandes | 大尺寸照片
        TITLE_DRAWINGS | The yeti’s drawings | Was der Yeti malt | Les dessins du yéti | I disegni dello yeti | Los dibujos del yeti | 雪怪的画
        TITLE_MORE_GAMES | More games | Mehr Spiele | D’autres jeux | Altri giochi | Más juegos | 更多游戏
        VERSION | Version {0} | Version {0} | Version {0} | Versione {0} | Versión {0} | 版本 {0}
        TITLE_LETTERS | Write to us | Schreib uns | Écris-nous | Scrivici | Escríbenos | 给我们写信
        """);
}
