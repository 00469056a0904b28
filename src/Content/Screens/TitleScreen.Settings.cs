using static Vornhale.Content.ScreenKit;

namespace Vornhale.Content;

// What opens from the column above the gear.
static partial class TitleScreen
{
    static void AddSettings(SceneObject root, GUIScreen_Title screen)
    {
        AddGeneralPanel(root, screen.generalSettings);
        AddLanguagePanel(root, screen.languages);
        AddQuitPanel(root, screen);
    }

    static void AddGeneralPanel(SceneObject root, GUIScreen_Title.GeneralSettings settings)
    {
        var dialog = Dialog(root, "SETTINGS_GENERAL", 1800, 1080, out var transition);
        settings.transition = transition;
        settings.musicButton = Switch<GUIButton_MusicToggle>(dialog, "Music", "icon music", "SETTINGS_MUSIC", -550);
        settings.sfxButton = Switch<GUIButton_SFXToggle>(dialog, "Sounds", "icon sound", "SETTINGS_SFX", 0);
        Switch<GUIButton_EdgesToggle>(dialog, "Edges", "icon edges", "SETTINGS_EDGES", 550);
        TextButton<GUIButton_Credits>(dialog, "usual", "CREDITS", 0, -385, 760, 170);
    }

    static T Switch<T>(SceneObject dialog, string name, string icon, string term, float x) where T : GUIButton_SettingToggle, new()
    {
        var button = Button<T>(dialog, "usual", x, 70, 270, 270, isRound: true, name: name);
        (button.activeSprite, button.inactiveSprite) = Switch(button, icon);
        (button.Theme, button.toggleMode) = (SwitchTheme("off", "usual", isRound: true), GUIButton.ToggleMode.Toggle);
        Term(dialog, term, 70, x, -150, colour: Ink).Fit(540, 110);
        return button;
    }

    /// <summary>One icon while it is on, another while it is off.</summary>
    static (SceneObject On, SceneObject Off) Switch(GUIButton button, string icon) =>
        (button.content!.AddSprite(icon, 0, 8, 150, 150).Object, button.content!.AddSprite(icon + " off", 0, 8, 150, 150, Colour.White.WithAlpha(0.7f)).Object);

    static void AddLanguagePanel(SceneObject root, GUIScreen_Title.Languages languages)
    {
        var dialog = Dialog(root, "SETTINGS_LANGUAGE", 1700, 1200, out var transition);
        languages.transition = transition;
        (string Name, string Own)[] all = [("English", "English"), ("German", "Deutsch"), ("French", "Français"), ("Italian", "Italiano"), ("Spanish", "Español"), ("Chinese", "中文")];
        languages.languageButtons = new GUIScreen_Title.LanguageButtonData[all.Length];
        for (var i = 0; i < all.Length; i++)
        {
            var button = Button<GUIButton_Language>(dialog, "usual", i % 2 == 0 ? -390 : 390, 180 - i / 2 * 270, 700, 220, name: all[i].Name);
            button.languageName = all[i].Name;
            (button.Theme, button.toggleMode) = (SwitchTheme("usual", "go"), GUIButton.ToggleMode.StickyToggle);
            button.content!.AddLabel(all[i].Own, 105, 0, 10).Fit(600, 150);
            languages.languageButtons[i] = new GUIScreen_Title.LanguageButtonData { languageName = all[i].Name, ownName = all[i].Own, languageButton = button };
        }
    }

    static void AddQuitPanel(SceneObject root, GUIScreen_Title screen)
    {
        var dialog = Dialog(root, "QUIT_TITLE", 1500, 700, out var transition);
        screen.quitConfirmTransition = transition;
        screen.quitConfirmCancelButton = TextButton(dialog, "go", "STAY", 345, -130, 620);
        screen.quitConfirmOkayButton = TextButton(dialog, "danger", "QUIT", -345, -130, 620);
    }
}
