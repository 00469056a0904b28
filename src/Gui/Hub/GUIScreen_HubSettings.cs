/*
 * Runs the settings screen: its tabs, the info buttons, the music hint, the language choice and
 * the camera. OnCreated connects the controls; OnOpening connects the tab buttons and the language
 * event, fills the tabs and shows the current one, and OnClosing disconnects those two, stores a
 * typed name and saves the game. SelectTab is the one way to switch tabs and runs their callbacks.
 * The online tab adds panels of its own, which OnBack closes before it leaves the screen.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>
/// The settings, on the radio in the cabin. There are four tabs: about the game, its switches, the player as others see them, and the language. No setting is
/// kept here: each belongs to the class that uses it, as the music switch belongs to <see cref="SoundManager"/>.
/// </summary>
public sealed partial class GUIScreen_HubSettings : GUIScreen
{
    public class Tab
    {
        public string title = "";
        public GUIButton? tabButton;
        public GUITransition? transition;
        /// <summary>
        /// Selected runs after the tab's transition was told to show, and Deselected after the old
        /// one was told to hide. Both are optional.
        /// </summary>
        public Action? Selected, Deselected;
    }

    public sealed class InfoTab : Tab
    {
        public GUIButton? creditsButton, supportButton, newsButton, tutorialsButton;
    }

    /// <summary>The tab with the switches. Each of them changes its setting without a handler here.</summary>
    public sealed class GeneralSettingsTab : Tab
    {
        public GUIButton? musicButton, musicTrackHintWorldMapButton, sfxButton, hqPhotosButton, automaticPhotosButton;
        public GUITransition? musicTrackHintTransition;
    }

    /// <summary>
    /// Ties a button to a language: languageName goes to GUIButton_Language.Choose on a click, and
    /// both names go to Mark when the buttons are refreshed.
    /// </summary>
    public sealed class LanguageButtonData
    {
        public string languageName = "", ownName = "";
        public GUIButton? languageButton;
    }

    public sealed class LanguageSettingsTab : Tab
    {
        public LanguageButtonData[] languageButtons = [];
        /// <summary>
        /// OnLanguageChanged shows each of these again with the term it already has, so their text
        /// follows the new language while the screen is open.
        /// </summary>
        public TermLabel[] refreshOnLanguageChanged = [];
    }

    public InfoTab infoTab = new();
    public GeneralSettingsTab generalSettingsTab = new();
    public OnlineSettingsTab onlineSettingsTab = new();
    public LanguageSettingsTab languageSettingsTab = new();
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.CubicOut;
    public float cameraEaseDuration = 0.5f;

    /// <summary>Played on the way from one tab to another.</summary>
    public Sound? tuningSound;

    Tab[] m_tabs = [];
    /// <summary>
    /// Null until the first opening or SetCurrentTab. It is kept on closing, so the screen comes
    /// back on the same tab.
    /// </summary>
    Tab? m_currentTab;

    /// <summary>Sets the tab that is shown when the screen opens next.</summary>
    public void SetCurrentTab(Tab tab) => m_currentTab = tab;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_tabs = [infoTab, generalSettingsTab, onlineSettingsTab, languageSettingsTab];
        (onlineSettingsTab.Selected, onlineSettingsTab.Deselected) = (OnOnlineSettingsTabSelected, OnOnlineSettingsTabDeselected);
        // The buttons are marked whenever the tab is shown, so a language changed elsewhere in the
        // meantime is shown correctly.
        languageSettingsTab.Selected = UpdateLanguageButtons;
        GUIUtils.Listen(infoTab.creditsButton, OnCreditsButtonClicked);
        GUIUtils.Listen(infoTab.supportButton, OnSupportButtonClicked);
        GUIUtils.Listen(infoTab.newsButton, OnNewsButtonClicked);
        GUIUtils.Listen(infoTab.tutorialsButton, OnTutorialsButtonClicked);
        // The hint depends on whether music is on, so it is worked out again after a click on the
        // switch.
        GUIUtils.Listen(generalSettingsTab.musicButton, _ => UpdateMusicTrackHint());
        GUIUtils.Listen(generalSettingsTab.musicTrackHintWorldMapButton, OnMusicTrackHintWorldMapButtonClicked);
        foreach (var language in languageSettingsTab.languageButtons) GUIUtils.Listen(language.languageButton, OnLanguageButtonClicked);
        ListenToOnlineTab();
    }

    public override void OnOpening()
    {
        base.OnOpening();
        m_currentTab ??= infoTab;
        // Unlike the listeners in OnCreated, these are added at each opening and removed in
        // OnClosing. The two places must stay in step.
        foreach (var tab in m_tabs) GUIUtils.Listen(tab.tabButton, OnTabButtonClicked);
        LocManager.LanguageChanged += OnLanguageChanged;
        SetupInfo();
        // Must come before SelectTab, because the online tab's Selected handler goes through the
        // account rows that are filled here.
        SetupOnlineTab();
        UpdateMusicTrackHint();
        // The tab is already the current one, so only force gets it past the first check in
        // SelectTab.
        SelectTab(m_currentTab, force: true);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        foreach (var tab in m_tabs)
            if (tab.tabButton is { } button) button.Clicked -= OnTabButtonClicked;
        LocManager.LanguageChanged -= OnLanguageChanged;
        // Comes before the save, so that a name still being typed when the screen closes is stored
        // first.
        StoreCustomName();
        SaveGameManager.Save();
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!GUIScreenManager.IsBlocked) Conflicts.OpenScreen();
    }

    /// <summary>Closes the panel that is open in a tab. If there is none, leaves the settings.</summary>
    public override bool OnBack() => LeaveOnlinePanel() || GUIScreenManager.PopScreen();

    // ---- tabs ----

    public void SelectTab(Tab tab, bool force)
    {
        if (tab == m_currentTab && !force) return;
        if (m_currentTab is { } old)
        {
            old.transition?.Hide();
            if (old.tabButton is not null) old.tabButton.IsSelected = false;
            old.Deselected?.Invoke();
        }
        m_currentTab = tab;
        // Sets every button and not just the new tab's, because SetCurrentTab can change the
        // current tab without clearing the button of the one before.
        foreach (var other in m_tabs)
            if (other.tabButton is { } button) button.IsSelected = other == tab;
        // Show must stay ahead of Selected. The online tab's handler opens its error or intro
        // panel through Enter, which refuses while the tab's transition is not showing.
        tab.transition?.Show();
        tab.Selected?.Invoke();
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.SetTitleText(tab.title);
    }

    void OnTabButtonClicked(GUIButton button)
    {
        // Returns before the sound, so a click on the tab that is already open stays silent.
        if (Array.Find(m_tabs, tab => tab.tabButton == button) is not { } tab || tab == m_currentTab) return;
        SoundManager.Instance?.PlaySound(tuningSound, SoundGroup.UI);
        SelectTab(tab, force: false);
    }

    // ---- the first tab: about the game ----

    /// <summary>Hides buttons that lead nowhere, here and on the title.</summary>
    internal static void HideDeadEnds(GUIButton? tutorialsButton, GUIButton? supportButton)
    {
        // SetActive works both ways: the button returns once at least one page set has been
        // viewed. With no TutorialManager it is hidden.
        tutorialsButton?.Object.SetActive(TutorialManager.Instance is { } tutorials && tutorials.GetViewedPageSets().Count > 0);
        supportButton?.Object.SetActive(OrvikSDKManager.IsOpenCustomerService);
    }

    void SetupInfo()
    {
        HideDeadEnds(infoTab.tutorialsButton, infoTab.supportButton);
        // The grid is the parent of the credits button. Laying it out again closes the gaps left
        // by buttons hidden just before.
        infoTab.creditsButton?.Object.Parent?.Get<Grid>()?.Reposition();
    }

    void OnCreditsButtonClicked(GUIButton button)
    {
        if (MissionManager.Instance is { creditsMission: { } credits } missions) missions.StartTemporaryMission(credits);
    }

    void OnSupportButtonClicked(GUIButton button) => GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubSupport>(), "news");

    void OnNewsButtonClicked(GUIButton button) => GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubNews>(), "news");

    void OnTutorialsButtonClicked(GUIButton button)
    {
        // Replaces the whole stack without the hub's transition screen, which would otherwise take
        // the backdrop away. It is therefore hidden here, and only if the new screens were
        // accepted.
        if (GUIScreenManager.SetScreens(Get<GUIScreen_Tutorials>(), Get<GUIScreen_Title>()))
            GUIPiece.Get<GUIPiece_HubScreenBackground>()?.EnableWorldRenderingAndHide();
    }

    // ---- the second tab: switches ----

    void UpdateMusicTrackHint() => generalSettingsTab.musicTrackHintTransition?.SetVisible(
        SoundManager.Instance is { MusicEnabled: true } && Mission.Instance is { musicTracks.Count: > 1 } mission && mission.GetSelectedMusicTrackIndex() == 0,
            snap: false);

    void OnMusicTrackHintWorldMapButtonClicked(GUIButton button) => GUIScreen_HubScreenTransition.TransitionTo(Get<GUIScreen_HubMainMissions>(), "map");

    // ---- the last tab: the language ----

    void OnLanguageButtonClicked(GUIButton button)
    {
        // A button that is in no entry gives a null name. The buttons are marked again afterwards,
        // whatever Choose did.
        GUIButton_Language.Choose(Array.Find(languageSettingsTab.languageButtons, language => language.languageButton == button)?.languageName);
        UpdateLanguageButtons();
    }

    void UpdateLanguageButtons()
    {
        foreach (var language in languageSettingsTab.languageButtons) GUIButton_Language.Mark(language.languageButton, language.languageName, language.ownName);
    }

    void OnLanguageChanged()
    {
        // The title was set as the tab was selected and has to be set again for the new language.
        // Before a tab is chosen it is empty.
        GUIPiece.Get<GUIPiece_HubScreenTitle>()?.SetTitleText(m_currentTab?.title ?? "");
        foreach (var text in languageSettingsTab.refreshOnLanguageChanged) text.Show(text.term);
        ShowOwnName();
    }

    // ---- for templates of a publisher ----

    public void OnNoFriendsAccountsButtonClicked(GUIButton button) => SelectTab(onlineSettingsTab, force: false);

    public static void OnQQWechatLogout(GUIButton button)
    {
        OrvikSDKManager.Instance?.QQAndWechatLogout();
        GUIPiece.Get<GUIPiece_wechatLogin>()?.Show();
    }

    public static void OnContactOrvikButtonClicked(GUIButton button)
    {
        GameTools.PopWindows("ORVIK_NAME", "CUSTOMER_SERVICE", null);
        // Comes after PopWindows, as it adjusts the title of the tip that is on display. If there
        // is no such piece or label, the size and overflow are left alone.
        if (GUIPiece.Get<GUIPiece_Tip>()?.SetLabel() is { } title) (title.size, title.overflow) = (70, LabelOverflow.Free);
    }

    // ---- camera ----

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        // Without the hub in the stack, the target is left as it is and false is returned.
        if (!GUIScreenManager.IsScreenInStack(Get<GUIScreen_Hub>())) return false;
        // Each frame starts again from the initial target, so the result depends on elapsedTime
        // and not on what earlier frames left behind. The position is then the mission's start, or
        // the origin without a mission.
        currentTarget.Copy(initialTarget);
        currentTarget.pos = Mission.Instance?.StartPos ?? Vector3.Zero;
        // The duration has a floor of 0.1, so a setting of 0 still gives a short move and the ease
        // never gets a duration of zero.
        currentTarget.EaseToSettings(GUIScreen_Hub.Fit(cameraTargetSettings), cameraEaseType, elapsedTime, MathF.Max(0.1f, cameraEaseDuration));
        return true;
    }
}
