namespace Vornhale.Gui;

// Behind the gear: about the game, its language, and its switches.
public sealed partial class GUIScreen_Title
{
    public sealed class Info : SubScreen
    {
        public Widget? background;
        public GUIButton? creditsButton, tutorialsButton, supportButton;
    }

    public sealed class LanguageButtonData
    {
        public string languageName = "", ownName = "";
        public GUIButton? languageButton;
    }

    public sealed class Languages : SubScreen
    {
        public LanguageButtonData[] languageButtons = [];
    }

    public sealed class GeneralSettings : SubScreen
    {
        public GUIButton? showChallengesButton, automaticPhotosButton, highQualityPhotosButton, musicButton, sfxButton, difficultyButton, showAccountButton, personalizedButton;
        public GUIDifficultyWidget? difficultyWidget;
    }

    public Info info = new();
    public Languages languages = new();
    public GeneralSettings generalSettings = new();
    public GUIButton? GMGButton, AboutButton, ExitButton;

    bool m_pressedDifficultyButtonFromSettings;

    int NewNewsCount => 0;

    SceneObject? CurrentLanguageButton => Array.Find(languages.languageButtons, language => LocManager.IsCurrentLanguage(language.languageName))?.languageButton?.Object;

    void ListenToSettings()
    {
        foreach (var button in new[] { info.button, news.button, languages.button, generalSettings.button, ExitButton }) GUIUtils.Listen(button, OnSettingsSubButtonClicked, OnSettingsSubButtonNavigate);
        foreach (var language in languages.languageButtons) GUIUtils.Listen(language.languageButton, OnLanguageButtonClicked);
        GUIUtils.Listen(generalSettings.difficultyButton, _ => ChooseDifficulty(generalSettings, fromSettings: true));
    }

    void OnSettingsSubButtonClicked(GUIButton button)
    {
        if (settingsButton is not { IsSelected: true }) return;
        ResetIdleTime();
        if (button == languages.button)
        {
            MarkLanguage();
            ShowPanel(languages, CurrentLanguageButton);
        }
        else if (button == ExitButton)
        {
            AskWhetherToQuit();
        }
        else if (button == generalSettings.button)
        {
            ShowPanel(generalSettings, generalSettings.musicButton?.Object);
        }
    }

    bool OnSettingsSubButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat) => NavigateColumn(settingsButton, direction);

    void MarkLanguage()
    {
        foreach (var language in languages.languageButtons)
        {
            if (language.languageButton is not { } button) continue;

            // A language whose letters no font of this system has would be nothing but empty boxes.
            button.Object.SetActive(Font.Knows(language.ownName));
            button.IsSelected = LocManager.IsCurrentLanguage(language.languageName);
        }
    }

    void OnLanguageButtonClicked(GUIButton button) => MarkLanguage();

    void OnMusicTrackLoaded() { }

    void ChooseDifficulty(SubScreen panel, bool fromSettings)
    {
        ResetIdleTime();
        panel.transition?.Hide();
        GUIPiece.Get<GUIPiece_HubChooseDifficulty>()?.Show();
        m_pressedDifficultyButtonFromSettings = fromSettings;
    }

    /// <summary>From the choice of difficulty back to the panel that led there.</summary>
    bool LeaveDifficulty()
    {
        if (GUIPiece.Get<GUIPiece_HubChooseDifficulty>() is not { IsShowing: true } choice) return false;
        choice.Hide();
        if (m_pressedDifficultyButtonFromSettings) generalSettings.transition?.Show();
        else progress.transition?.Show();
        return true;
    }
}
