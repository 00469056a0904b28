/*
 * Wires up the buttons in the gear button's column and handles their clicks. OnCreated calls
 * ListenToSettings once. After that, a click in the column prepares a panel and hands it to
 * ShowPanel, which puts the menu away, or it leads to the news or the question about quitting.
 * Clicks inside a panel go to that panel's own handler, which ignores them while the panel is not
 * up. The way back runs through OnBack, where LeaveDifficulty has its turn before the panels are
 * closed.
 */
namespace Vornhale.Gui;

// The panels behind the gear button: about the game, its language, and its switches.
public sealed partial class GUIScreen_Title
{
    public sealed class Info : SubScreen
    {
        /// <summary>
        /// Height that one row takes up in SetupInfo, both for each active button in the list and
        /// for the row with the terms and the policy.
        /// </summary>
        public const int ButtonStep = 225;

        public Widget? background;
        public GUIButton? creditsButton, tutorialsButton, supportButton, termsButton, policyButton;

        /// <summary>The version of the game, at the lower edge of the panel.</summary>
        public Label? versionLabel;
    }

    /// <summary>
    /// Ties a language to its button. The handlers search by languageName to find the button and by
    /// button to find the name, so both have to be unique in the array.
    /// </summary>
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
        public GUIButton? showChallengesButton, automaticPhotosButton, highQualityPhotosButton, musicButton, sfxButton, difficultyButton, showAccountButton,
            personalizedButton;
        public GUIDifficultyWidget? difficultyWidget;
    }

    /// <summary>
    /// OnCreated copies the references to these three panels into m_panels, which OnBack and
    /// IsAnyPanelShowing go through. A panel object assigned later would open but not be found
    /// there.
    /// </summary>
    public Info info = new();
    public Languages languages = new();
    public GeneralSettings generalSettings = new();
    public GUIButton? GMGButton, CommunityButton, AboutButton, ExitButton, GradeAwardButton;

    /// <summary>
    /// Set by ChooseDifficulty and read by LeaveDifficulty: true leads back to the general
    /// settings, false to the progress panel.
    /// </summary>
    bool m_pressedDifficultyButtonFromSettings;

    /// <summary>Whether the player wants personalised offers. Has no effect.</summary>
    public static bool IsPersonalizedActive
    {
        // Counts as switched on until something has been stored, as the default is 1. Any stored
        // number other than 1 reads as off.
        get => Preferences.GetInt("IsPersonalizedActive", 1) == 1;
        set => Preferences.SetInt("IsPersonalizedActive", value ? 1 : 0);
    }

    static int NewNewsCount => GUIScreen_HubNews.NewNewsCount;

    /// <summary>
    /// Null if no entry matches the current language or the entry has no button. ShowPanel then
    /// opens the panel with nothing selected.
    /// </summary>
    SceneObject? CurrentLanguageButton => Array.Find(languages.languageButtons, language =>
        LocManager.IsCurrentLanguage(language.languageName))?.languageButton?.Object;

    void ListenToSettings()
    {
        // ExitButton has no panel of its own and is recognised in the handler only by being none
        // of the others. A button added here without a branch there would therefore ask whether to
        // quit.
        foreach (var button in new[] { info.button, news.button, languages.button, generalSettings.button, ExitButton })
            GUIUtils.Listen(button, OnSettingsSubButtonClicked, OnSettingsSubButtonNavigate);
        foreach (var button in new[] { info.creditsButton, info.tutorialsButton, info.supportButton }) GUIUtils.Listen(button, OnInfoSubButtonClicked);
        foreach (var language in languages.languageButtons) GUIUtils.Listen(language.languageButton, OnLanguageButtonClicked);
        var general = generalSettings;
        // Only the difficulty and personalised buttons have a branch in the handler. For the other
        // five, a click merely puts off the idle comment there.
        foreach (var button in new[] { general.showChallengesButton, general.automaticPhotosButton, general.highQualityPhotosButton, general.musicButton,
            general.sfxButton, general.difficultyButton, general.personalizedButton })
            GUIUtils.Listen(button, OnGeneralSettingsSubButtonClicked);
        GUIUtils.Listen(info.termsButton, _ => OrvikSDKManager.GetTermsLink());
        GUIUtils.Listen(info.policyButton, _ => OrvikSDKManager.GetPolicyLink());
        GUIUtils.Listen(GMGButton, ShowGMG);
        GUIUtils.Listen(CommunityButton, ShowCommunity);
        GUIUtils.Listen(AboutButton, ShowAbout);
        GUIUtils.Listen(GradeAwardButton, GradeAwardButtonClicked);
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
        else if (button == info.button)
        {
            SetupInfo();
            ShowPanel(info, info.creditsButton?.Object);
        }
        else if (button == generalSettings.button)
        {
            SetupGeneralSettings();
            ShowPanel(generalSettings, generalSettings.musicButton?.Object);
        }
        else if (button == news.button)
        {
            // ShowPanel remembers the button for panels. The news is a screen of its own and
            // bypasses ShowPanel, so the button is remembered here.
            m_autoSelectButton = button;
            SetExpandedButton(null);
            GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubNews>(), "news");
        }
        else
        {
            OnExit(button);
        }
    }

    bool OnSettingsSubButtonNavigate(GUIButton button, GUINavigationDir direction, bool isRepeat) => NavigateColumn(settingsButton, direction);

    // ---- about the game ----

    void SetupInfo()
    {
        // Which buttons are active has to be settled before the layout below, which counts only
        // those with ActiveSelf set.
        GUIScreen_HubSettings.HideDeadEnds(info.tutorialsButton, info.supportButton);
        GMGButton?.Object.SetActive(OrvikSDKManager.isShowMoreGame());
        AndroidLaunch.OfferPages(info.termsButton, info.policyButton);
        // Without a background, or a credits button with a parent, the layout stays as it was, but
        // the buttons have been updated by then.
        if (info.background is not { } sheet || info.creditsButton?.Object.Parent is not { } buttons) return;
        buttons.Get<Grid>()?.Reposition();
        // Y of the first free row under the buttons. With the list at 0 and three active buttons,
        // this is 0 - 225 * 3 = -675.
        var y = buttons.LocalPosition.Y - Info.ButtonStep * buttons.Children.Count(static button => button.ActiveSelf);
        if (info.termsButton?.Object.Parent is { } pages)
        {
            // The terms and the policy share one row, so they add a single step even if both are
            // offered, here down to -900. If neither is active, the row is still moved but takes
            // up no space.
            pages.LocalPosition = pages.LocalPosition with { Y = y };
            if (pages.Children.Any(static page => page.ActiveSelf)) y -= Info.ButtonStep;
        }
        // In the example, the label ends up at -900 + 75 = -825.
        if (info.versionLabel?.Object is { } version) version.LocalPosition = version.LocalPosition with { Y = y + 75 };
        // Y runs downwards into the negative, so subtracting it gives a height: 15 + 900 = 915 in
        // the example. The parent then goes to half of that, 457.5, so a longer list raises the
        // whole panel.
        sheet.height = 15 - y;
        if (sheet.Object.Parent is { } top) top.LocalPosition = top.LocalPosition with { Y = sheet.height / 2 };
    }

    void OnInfoSubButtonClicked(GUIButton button)
    {
        if (info.transition is not { IsShown: true }) return;
        ResetIdleTime();
        if (button == info.creditsButton)
        {
            backButtonTransition?.Hide();
            // ShowPanel stored the button of this panel. The credits leave the menu as a mission
            // of their own, so that button is forgotten.
            m_autoSelectButton = null;
            if (MissionManager.Instance is { creditsMission: { } credits } missions) missions.StartTemporaryMission(credits);
            return;
        }

        // The screen stack opens nothing while it is busy. The panel then stays as it is.
        var isOpened = button == info.tutorialsButton ? GUIScreenManager.PushScreen(Get<GUIScreen_Tutorials>())
            : GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubSupport>(), "news");
        if (isOpened) backButtonTransition?.Hide();
    }

    public void ShowAbout(GUIButton button) => GUIPiece.Get<GUIPiece_OrvikHelp>()?.Show();

    // ---- its language ----

    void MarkLanguage()
    {
        foreach (var language in languages.languageButtons) GUIButton_Language.Mark(language.languageButton, language.languageName, language.ownName);
    }

    void OnLanguageButtonClicked(GUIButton button)
    {
        if (languages.transition is not { IsShown: true }) return;
        ResetIdleTime();
        GUIButton_Language.Choose(Array.Find(languages.languageButtons, language => language.languageButton == button)?.languageName);
        // Closes the panel the same way as the back button: Close hides it, and
        // ShowMainTransitions brings the menu back.
        OnBack();
    }

    // ---- its switches, most of which need no handler ----

    void SetupGeneralSettings()
    {
        // Runs before each showing of the panel, also on the way back from the choice of
        // difficulty, so that the widget and the switch follow what has changed meanwhile.
        generalSettings.difficultyWidget?.Refresh();
        if (generalSettings.personalizedButton is { } personal) personal.IsSelected = IsPersonalizedActive;
    }

    void OnGeneralSettingsSubButtonClicked(GUIButton button)
    {
        // A missing transition fails this test as well, so the buttons of a panel without one do
        // nothing here.
        if (generalSettings.transition is not { IsShowing: true }) return;
        ResetIdleTime();
        if (button == generalSettings.difficultyButton) ChooseDifficulty(generalSettings, fromSettings: true);
        else if (button == generalSettings.personalizedButton) button.IsSelected = IsPersonalizedActive = !IsPersonalizedActive;
    }

    /// <summary>
    /// Swaps the panel for the choice without bringing the menu back in between. IsAnyPanelShowing
    /// counts the choice as a panel too, so OnUpdate keeps offering the back button.
    /// </summary>
    void ChooseDifficulty(SubScreen panel, bool fromSettings)
    {
        ResetIdleTime();
        panel.transition?.Hide();
        GUIPiece.Get<GUIPiece_HubChooseDifficulty>()?.Show();
        m_pressedDifficultyButtonFromSettings = fromSettings;
    }

    /// <summary>Goes from the choice of difficulty back to the panel that led there.</summary>
    bool LeaveDifficulty()
    {
        // False lets OnBack try its next step. True ends it there, so going back from the choice
        // reopens only the panel, and it takes another step back to reach the menu.
        if (GUIPiece.Get<GUIPiece_HubChooseDifficulty>() is not { IsShowing: true } choice) return false;
        choice.Hide();
        if (m_pressedDifficultyButtonFromSettings)
        {
            SetupGeneralSettings();
            generalSettings.transition?.Show();
            Select(generalSettings.difficultyButton);
        }
        else
        {
            SetupProgress();
            progress.transition?.Show();
            Select(progress.difficultyButton);
        }
        return true;
    }

    // ---- the publisher's own buttons ----

    public void ShowGMG(GUIButton button)
    {
        OrvikSDKManager.ShowMoreGame();
        OrvikSDKManager.EventWithJson("TITLECENTER", "MOREGAME");
    }

    public void ShowCommunity(GUIButton button)
    {
        CommunityManager.ShowCommunity();
        OrvikSDKManager.EventWithJson("PRESS_CMTYPLAY", "");
        Tell("CLICK_CMTY", "CLICK_CMTYPLAY");
    }

    public void OnExit(GUIButton button)
    {
        // Asking puts the menu away, and the button is noted after that. If the player stays,
        // Close runs ShowMainTransitions, which calls CheckAutoSelectButton, and then selects
        // whatever a controller had selected before the question.
        AskWhetherToQuit();
        m_autoSelectButton = button;
    }

    public void GradeAwardButtonClicked(GUIButton button) => GUIPiece.Get<GUIPiece_GradeAward>()?.Show();

    // Starts the title's music when a tune has been loaded, but only while the title is the current screen, as tunes are also chosen elsewhere.
    void OnMusicTrackLoaded()
    {
        // The subscription lasts from OnCreated to OnDestroyed rather than from opening to
        // closing, so the event also arrives while another screen is open.
        if (GUIScreenManager.CurrentScreen == this) SoundManager.Instance?.PlayMusic(music, true);
    }
}
