namespace Vornhale.Gui;

/// <summary>
/// The title: the slope, the game's name in the snow, one big button, and five round ones that lead everywhere. Each subject has its own file; this one opens
/// and closes the screen, and puts the buttons away while a panel is open.
/// </summary>
public sealed partial class GUIScreen_Title : GUIScreen
{
    /// <summary>A panel and the button that opens it.</summary>
    public class SubScreen
    {
        public GUIButton? button;
        public GUITransition? transition;
    }

    public GUITransition[] mainTransitions = [];
    public GUITransition? backButtonTransition, quitConfirmTransition;

    /// <summary>Dims the slope behind an open panel.</summary>
    public GUITransition? panelGroundTransition;
    public GUIButton? backButton, quitConfirmOkayButton, quitConfirmCancelButton;
    public GUITouchInteraction? touchInteraction;

    /// <summary>Seconds without input after which the commentator tries to get the player going.</summary>
    public float noInteractionCommentDelay = 30;
    public CommentMessageBag? commentMessageBag;

    static bool s_hasToldOfLostSaves;

    GUIButton? m_autoSelectButton;

    /// <summary>What was selected by keys when the player was asked whether to quit.</summary>
    SceneObject? m_chosenBeforeQuitting;
    SubScreen[] m_panels = [];
    float m_nextIdleCommentTime;

    public bool IsMainMenuShown => mainTransitions.Length > 0 && mainTransitions[0].IsShowing;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_panels = [info, languages, generalSettings, progress, friends, challenges, versus, leaderboard];
        GUIUtils.Listen(quitConfirmOkayButton, OnQuitConfirmButtonClicked);
        GUIUtils.Listen(quitConfirmCancelButton, OnQuitConfirmButtonClicked);
        if (backButton is not null) backButton.CustomNavigate = OnBackButtonNavigate;
        if (touchInteraction is not null) touchInteraction.Clicked += OnGroundClicked;
        ListenToColumns();
        ListenToSettings();
        ListenToProfile();
        ListenToChallenges();
        MissionManager.MissionLoaded += ClearAutoSelectButton;
        Mission.MusicTrackLoaded += OnMusicTrackLoaded;
    }

    protected override void OnDestroyed()
    {
        MissionManager.MissionLoaded -= ClearAutoSelectButton;
        Mission.MusicTrackLoaded -= OnMusicTrackLoaded;
        base.OnDestroyed();
    }

    public override void OnOpening()
    {
        base.OnOpening();
        CommunityManager.ShowCommunityAd();
        PutMatchAway();

        // The screen that was open before may have hidden the name of the game.
        Title.Show(false);
        if (GUIPiece.Get<GUIPiece_CommonGoButton>() is { } go)
        {
            GUIUtils.Listen(go.button, OnGoButtonClicked);

            // Set by hand: the cabin is too far to the left for Up to find it, and the badge of the next rank is too high up for Right.
            if (go.button is { } button)
            {
                (button.navigation.up, button.navigation.right) = (GUIWorldHub.Instance?.hubButton, GradeAwardButton?.Object);
                button.CustomNavigate = OnGoButtonNavigate;
            }
            go.Show();
        }
        SetExpandedButton(null);
        touchInteraction?.Reset();
        OpenGifts();
        StartItemCyclers();
        SetupAccounts();
        ShowFace();
        UpdateReWardCombo();
        ListenForNews(true);
        CheckAutoSelectButton();
        ResetIdleTime();
        CheckDay();
        SaveGameManager.Save();
    }

    public override void OnOpened()
    {
        base.OnOpened();
        SaveGameManager.Synchronise(false);
        OfferGifts();
    }

    public void ResetIdleTime() => m_nextIdleCommentTime = Time.RealNow + noInteractionCommentDelay;

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (IsAnyPanelShowing()) GUITransitionUtils.ShowUnlessByKeys(backButtonTransition);
        if (Time.RealNow >= m_nextIdleCommentTime && IsMainMenuShown && GUIScreenManager.TopDialog is null)
        {
            commentMessageBag?.Speak(false);
            ResetIdleTime();
        }
        UpdateVersus();
        UpdateAccounts();
        if (!GUIScreenManager.IsBlocked) OpenWhatWaits();
        if (IsMainMenuShown && GUIScreenManager.TopDialog is null) GUIScreen_TitleLoad.LookForProfile();
        if (s_hasToldOfLostSaves || !DataFolder.CannotWrite || !IsMainMenuShown) return;
        s_hasToldOfLostSaves = true;
        GameTools.PopWindows("SAVE_FAILED_TITLE", "SAVE_FAILED", null);
    }

    static void OpenWhatWaits()
    {
        if (!Conflicts.OpenScreen() && NotificationManager.CanOpenDeepLink()) NotificationManager.OpenNextDeepLink();
    }

    public override void OnClosing()
    {
        base.OnClosing();
        StopAllRoutines();
        ListenForNews(false);
        CloseGifts();
        if (GUIPiece.Get<GUIPiece_CommonGoButton>() is not { } go) return;
        if (go.button is { } button)
        {
            button.Clicked -= OnGoButtonClicked;
            button.navigation.up = button.navigation.right = null;
            button.CustomNavigate = null;
        }
        go.Hide();
    }

    public override void OnPress(bool isPressed)
    {
        base.OnPress(isPressed);
        ResetIdleTime();
        if (isPressed && IsMainMenuShown) FoldColumns();
    }

    void OnGroundClicked()
    {
        ResetIdleTime();
        if (IsMainMenuShown) FoldColumns();
    }

    // Only tidies up the menu, as the player may stay here if something is offered first. The button itself begins the run.
    void OnGoButtonClicked(GUIButton button)
    {
        if (ExpandedButton is not null) ShowOtherButton();
        SetExpandedButton(null);
        m_autoSelectButton = null;
    }

    // ---- panels ----

    bool IsAnyPanelShowing()
    {
        for (var i = 0; i < m_panels.Length; i++)
            if (m_panels[i].transition is { IsShowing: true }) return true;
        return GUIPiece.Get<GUIPiece_HubChooseDifficulty>() is { IsShowing: true };
    }

    /// <summary>Opens a panel in place of the menu. Players who come back find the button that led there selected.</summary>
    void ShowPanel(SubScreen panel, SceneObject? selected)
    {
        panel.transition?.Show();
        ShowBackButtonAndSelect(selected);
        HideMainTransitions();
        m_autoSelectButton = panel.button;
    }

    public void ShowBackButtonAndSelect(SceneObject? selected)
    {
        GUITransitionUtils.ShowUnlessByKeys(backButtonTransition);
        UiInput.Selected = selected;
    }

    public void HideMainTransitions()
    {
        GUITransitionUtils.HideAll(mainTransitions);
        GUIWorldHub.Instance?.hubButton?.SetActive(false);
        SetExpandedButton(null);
        HideOtherButton();
        SelectedFriend = null;
        panelGroundTransition?.Show();
        Title.Hide();
        GUIPiece.Get<GUIPiece_CommonGoButton>()?.Hide();
    }

    public void ShowMainTransitions()
    {
        ResetIdleTime();
        GUITransitionUtils.ShowAll(mainTransitions);
        GUIWorldHub.Instance?.hubButton?.SetActive(true);
        backButtonTransition?.Hide();
        panelGroundTransition?.Hide();
        Title.Show(false);
        GUIPiece.Get<GUIPiece_CommonGoButton>()?.Show();
        CheckAutoSelectButton();
        UpdateNotifications();
    }

    public override bool OnBack()
    {
        if (StopEditingName() || LeaveDifficulty() || LeaveAccounts() || Close(quitConfirmTransition)) return true;
        for (var i = 0; i < m_panels.Length; i++)
            if (Close(m_panels[i].transition)) return true;
        if (!FoldColumns()) AskWhetherToQuit();
        return true;
    }

    bool Close(GUITransition? panel)
    {
        if (panel is not { IsShowing: true }) return false;
        panel.Hide();
        ShowMainTransitions();
        if (panel == quitConfirmTransition && m_chosenBeforeQuitting is { } chosen) UiInput.Selected = chosen;
        return true;
    }

    void AskWhetherToQuit()
    {
        m_chosenBeforeQuitting = UiInput.Scheme == ControlScheme.Controller ? UiInput.Selected : null;
        quitConfirmTransition?.Show();
        HideMainTransitions();
        UiInput.Selected = quitConfirmCancelButton?.Object;
    }

    void OnQuitConfirmButtonClicked(GUIButton button)
    {
        if (quitConfirmTransition is not { IsShown: true }) return;
        if (button == quitConfirmOkayButton) OrvikSDKManager.ShowExitGame("");
        else Close(quitConfirmTransition);
    }
}
