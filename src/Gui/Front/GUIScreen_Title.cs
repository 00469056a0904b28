namespace Vornhale.Gui;

/// <summary>The title: the slope, the name in the snow, one big button, and the settings.</summary>
public sealed partial class GUIScreen_Title : GUIScreen
{
    /// <summary>A panel and the button that opens it.</summary>
    public class SubScreen
    {
        public GUIButton? button;
        public GUITransition? transition;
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
        public GUIButton? musicButton, sfxButton;
    }

    public GUITransition[] mainTransitions = [], settingsExpandedTransitions = [];
    public GUITransition? backButtonTransition, quitConfirmTransition;

    /// <summary>Dims the slope behind an open panel.</summary>
    public GUITransition? panelGroundTransition;
    public GUIButton? backButton, quitConfirmOkayButton, quitConfirmCancelButton, settingsButton, exitButton;
    public Languages languages = new();
    public GeneralSettings generalSettings = new();
    public GUITouchInteraction? touchInteraction;

    /// <summary>Seconds after which the commentator tries to get the player going.</summary>
    public float noInteractionCommentDelay = 30;
    public CommentMessageBag? commentMessageBag;

    static bool s_hasToldOfLostSaves;

    GUIButton? m_autoSelectButton;
    float m_nextIdleCommentTime;

    bool IsMainMenuShown => mainTransitions.Length > 0 && mainTransitions[0].IsShowing;

    protected override void OnCreated()
    {
        base.OnCreated();
        GUIUtils.Listen(settingsButton, OnHubButtonClicked);
        GUIUtils.Listen(languages.button, OnSettingsSubButtonClicked);
        GUIUtils.Listen(generalSettings.button, OnSettingsSubButtonClicked);
        GUIUtils.Listen(exitButton, OnExitButtonClicked);
        GUIUtils.Listen(quitConfirmOkayButton, OnQuitConfirmButtonClicked);
        GUIUtils.Listen(quitConfirmCancelButton, OnQuitConfirmButtonClicked);
        foreach (var language in languages.languageButtons) GUIUtils.Listen(language.languageButton, OnLanguageButtonClicked);
        MissionManager.MissionLoaded += ClearAutoSelectButton;
    }

    protected override void OnDestroyed()
    {
        MissionManager.MissionLoaded -= ClearAutoSelectButton;
        base.OnDestroyed();
    }

    public override void OnOpening()
    {
        base.OnOpening();
        PutMatchAway();
        if (GUIPiece.Get<GUIPiece_CommonGoButton>() is { } go)
        {
            GUIUtils.Listen(go.button, OnGoButtonClicked);

            // The cabin stands too far to the left to be found by its direction.
            if (go.button is { } button) button.navigation.up = GUIWorldHub.Instance?.hubButton;
            go.Show();
        }
        SetExpandedButton(null);
        touchInteraction?.Reset();
        CheckAutoSelectButton();
        ResetIdleTime();
        CheckDay();
        SaveGameManager.Save();
    }

    public override void OnOpened()
    {
        base.OnOpened();
        SaveGameManager.Synchronise(false);
        HandOverPresent();
    }

    void ResetIdleTime() => m_nextIdleCommentTime = Time.RealNow + noInteractionCommentDelay;

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (languages.transition is { IsShowing: true } || generalSettings.transition is { IsShowing: true }) GUITransitionUtils.ShowUnlessByKeys(backButtonTransition);
        if (Time.RealNow >= m_nextIdleCommentTime && IsMainMenuShown)
        {
            commentMessageBag?.Speak(false);
            ResetIdleTime();
        }
        if (s_hasToldOfLostSaves || !DataFolder.CannotWrite || !IsMainMenuShown) return;
        s_hasToldOfLostSaves = true;
        GameTools.PopWindows("SAVE_FAILED_TITLE", "SAVE_FAILED", null);
    }

    public override void OnClosing()
    {
        base.OnClosing();
        if (GUIPiece.Get<GUIPiece_CommonGoButton>() is not { } go) return;
        if (go.button is { } button)
        {
            button.Clicked -= OnGoButtonClicked;
            button.navigation.up = null;
        }
        go.Hide();
    }

    public override void OnPress(bool isPressed)
    {
        base.OnPress(isPressed);
        ResetIdleTime();
        if (isPressed && IsMainMenuShown) SetExpandedButton(null);
    }

    // The button itself begins the run.
    void OnGoButtonClicked(GUIButton button)
    {
        SetExpandedButton(null);
        m_autoSelectButton = null;
    }

    public void ClearAutoSelectButton() => m_autoSelectButton = null;

    void CheckAutoSelectButton()
    {
        if (m_autoSelectButton is not { } button) return;
        m_autoSelectButton = null;
        if (button == languages.button || button == generalSettings.button || button == settingsButton) SetExpandedButton(settingsButton);
        UiInput.Selected = button.Object;
    }

    /// <summary>Unfolds the row of a button; null folds it.</summary>
    public void SetExpandedButton(GUIButton? button)
    {
        if (settingsButton is null) return;
        settingsButton.IsSelected = button == settingsButton;
        GUITransitionUtils.SetVisibleAll(settingsExpandedTransitions, settingsButton.IsSelected);
    }

    void OnHubButtonClicked(GUIButton button)
    {
        if (!IsMainMenuShown) return;
        ResetIdleTime();

        // The click has turned the button over already.
        SetExpandedButton(button.IsSelected ? button : null);
    }

    void OnSettingsSubButtonClicked(GUIButton button)
    {
        if (settingsButton is not { IsSelected: true }) return;
        if (button == languages.button)
        {
            languages.transition?.Show();
            ShowBackButtonAndSelect(MarkLanguage());
        }
        else
        {
            generalSettings.transition?.Show();
            ShowBackButtonAndSelect(generalSettings.musicButton?.Object);
        }
        HideMainTransitions();
        m_autoSelectButton = button;
    }

    SceneObject? MarkLanguage()
    {
        SceneObject? current = null;
        foreach (var language in languages.languageButtons)
        {
            if (language.languageButton is not { } button) continue;

            // A language whose letters no font of this system has would be nothing but empty boxes.
            button.Object.SetActive(Font.Knows(language.ownName));
            button.IsSelected = LocManager.IsCurrentLanguage(language.languageName);
            if (button.IsSelected) current = button.Object;
        }
        return current;
    }

    void OnLanguageButtonClicked(GUIButton button) => MarkLanguage();

    public void ShowBackButtonAndSelect(SceneObject? selected)
    {
        GUITransitionUtils.ShowUnlessByKeys(backButtonTransition);
        UiInput.Selected = selected;
    }

    public void HideMainTransitions()
    {
        GUITransitionUtils.HideAll(mainTransitions);
        SetExpandedButton(null);
        panelGroundTransition?.Show();
        Title.Hide();
        GUIPiece.Get<GUIPiece_CommonGoButton>()?.Hide();
    }

    public void ShowMainTransitions()
    {
        ResetIdleTime();
        GUITransitionUtils.ShowAll(mainTransitions);
        backButtonTransition?.Hide();
        panelGroundTransition?.Hide();
        Title.Show(false);
        GUIPiece.Get<GUIPiece_CommonGoButton>()?.Show();
        CheckAutoSelectButton();
    }

    public override bool OnBack()
    {
        if (Close(languages.transition) || Close(generalSettings.transition) || Close(quitConfirmTransition)) return true;
        if (settingsButton is { IsSelected: true }) SetExpandedButton(null);
        else AskWhetherToQuit();
        return true;
    }

    void AskWhetherToQuit()
    {
        quitConfirmTransition?.Show();
        HideMainTransitions();
        UiInput.Selected = quitConfirmCancelButton?.Object;
    }

    void OnExitButtonClicked(GUIButton button)
    {
        if (settingsButton is { IsSelected: true }) AskWhetherToQuit();
    }

    bool Close(GUITransition? panel)
    {
        if (panel is not { IsShowing: true }) return false;
        panel.Hide();
        ShowMainTransitions();
        return true;
    }

    void OnQuitConfirmButtonClicked(GUIButton button)
    {
        if (quitConfirmTransition is not { IsShown: true }) return;
        if (button == quitConfirmOkayButton) OrvikSDKManager.ShowExitGame("");
        else Close(quitConfirmTransition);
    }
}
