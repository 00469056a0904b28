namespace Vornhale.Gui;

/// <summary>The radio in the cabin: four tabs of settings.</summary>
public sealed partial class GUIScreen_HubSettings : GUIScreen
{
    public class Tab
    {
        public string title = "";
        public GUIButton? tabButton;
        public GUITransition? transition;
        public Action? Selected, Deselected;
    }

    public sealed class InfoTab : Tab
    {
        public GUIButton? creditsButton, supportButton, newsButton, tutorialsButton;
    }

    public sealed class GeneralSettingsTab : Tab
    {
        public GUIButton? musicButton, musicTrackHintWorldMapButton, sfxButton, hqPhotosButton, automaticPhotosButton;
        public GUITransition? musicTrackHintTransition;
    }

    public sealed class LanguageButtonData
    {
        public string languageName = "";
        public GUIButton? languageButton;
    }

    public sealed class LanguageSettingsTab : Tab
    {
        public LanguageButtonData[] languageButtons = [];
        public TermLabel[] refreshOnLanguageChanged = [];
    }

    public InfoTab infoTab = new();
    public GeneralSettingsTab generalSettingsTab = new();
    public OnlineSettingsTab onlineSettingsTab = new();
    public LanguageSettingsTab languageSettingsTab = new();
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.CubicOut;
    public float cameraEaseDuration = 0.5f;

    Tab? m_currentTab;

    /// <summary>The tab to begin with when the screen opens next.</summary>
    public void SetCurrentTab(Tab tab) => m_currentTab = tab;

    public void SelectTab(Tab tab, bool force)
    {
        if (force || tab != m_currentTab) m_currentTab = tab;
    }
}
