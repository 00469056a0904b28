namespace Vornhale.Gui;

/// <summary>
/// Everything that players are told or asked once: pages that explain something new and, on the very first start, a few questions in the snow. The pages and
/// the questions each have their own file.
/// </summary>
public sealed partial class GUIScreen_Tutorials : GUIScreen
{
    public enum State
    {
        Opening = 0, LoadingPage = 1, ShowingPage = 2, HidingPage = 3, ChoosingLanguage = 4, LoadingEquipment = 5, ChoosingEquipment = 6, HidingEquipment = 7,
        LoadingCostumes = 8, ChoosingCostume = 9, HidingCostumes = 10, PlayName = 11, ChoosingDifficulty = 12, HidingDifficulty = 13, ReturningToTitle = 14,
        StartingMission = 15,
    }

    public float returnToTitleDuration = 1;
    public EaseKind returnToTitleCameraEaseType = EaseKind.CubicInOut;
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.QuintOut;
    public float cameraEaseDuration = 0.5f;

    readonly SimpleStateMachine<State> m_stateMachine = new();
    readonly CameraTargetSettings m_fittingSettings = new();

    public State CurrentState => m_stateMachine.State;

    public static bool HasShownIntro
    {
        get => SaveGameManager.GetProperty("has_shown_intro") == 1;
        set => SaveGameManager.SetProperty("has_shown_intro", value ? 1 : 0);
    }

    /// <summary>Whether the player is new: no ride yet, and the first questions have been neither answered nor skipped.</summary>
    internal static bool IsFirstStart => !HasShownIntro && Preferences.GetInt("has_shown_intro") == 0 && SaveGameManager.PlayGameCount == 0;

    /// <summary>When set, the pages that explain something new do not open by themselves.</summary>
    public static bool IsInHurry { get; set; }

    /// <summary>
    /// Skips the questions, lessons and explanations. Used by tests, by scenes for trying things out, and by starts that lead straight to the title or into a
    /// match.
    /// </summary>
    public static void SkipIntro()
    {
        Preferences.SetInt("has_shown_intro", 1);
        IsInHurry = true;
    }

    public static bool HasNewTutorials => (!IsInHurry && TutorialManager.Instance?.HasUnviewedPageSets() == true) || !HasShownIntro;

    public override bool ShouldLookAtUICamera => true;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_stateMachine.StateUpdated += OnStateUpdated;
        ListenToPages();
        ListenToChoices();
    }

    public override void OnOpening()
    {
        base.OnOpening();
        Preferences.IsAskingStranger = !HasShownIntro;
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.SnapHide();
        m_stateMachine.SetState(State.Opening, true);
        ChoosePages();
        pagePivot?.SetActive(false);
        Title.Hide();
    }

    public override void OnOpened()
    {
        base.OnOpened();
        AnalyticsManager.SendEvent("open_tutorials");
    }

    public override void OnClosing()
    {
        base.OnClosing();
        Preferences.IsAskingStranger = false;
        GUIPiece.Get<GUIPiece_CommonGoButton>()?.Hide();
        GUITransitionUtils.HideAll(pageButtonTransitions);
        m_wasShowingButtonLink = false;
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        m_stateMachine.UpdateState();
    }

    void OnStateUpdated(State state, float stateRealTime, float stateGameTime)
    {
        switch (state)
        {
            case State.Opening when stateRealTime >= firstPageShowDelay && !HasShownIntro && LocManager.IsPlayerForeign: ChooseLanguage(); break;
            case State.Opening when stateRealTime >= firstPageShowDelay: ShowNextPage(); break;
            case State.Opening: PrepareNextPage(); break;
            case State.LoadingPage: LetPageIn(); break;
            case State.ShowingPage: UpdatePage(stateRealTime); break;
            case State.ReturningToTitle when stateRealTime > returnToTitleDuration: Finish(); break;
            default: UpdateChoices(state, stateRealTime); break;
        }
    }

    void Finish()
    {
        if (HasShownIntro)
        {
            if (GUIScreenManager.PopScreen()) Title.Show(false);
            return;
        }
        if (Mission.Instance is not { } mission || GUIScreenManager.IsBlocked) return;
        Title.Show(false);
        HasShownIntro = true;
        SaveGameManager.Save();
        mission.Begin();
        OrvikSDKManager.EventWithSwitchScreenAndType("FIRST_ENTERGAME", OrvikSDKManager.EventKind.NONE, "");
        m_stateMachine.SetState(State.StartingMission, false);
        OrvikDataAnalytics.TrackCustomEvent("BEGIN_FIRST_GAME");
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        currentTarget.Copy(initialTarget);
        currentTarget.pos = Mission.Instance?.StartPos ?? currentTarget.pos;
        currentTarget.EaseToSettings(FittingSettings, cameraEaseType, elapsedTime, MathF.Max(0.1f, cameraEaseDuration));
        if (m_stateMachine.State == State.ReturningToTitle && Get<GUIScreen_Title>() is { } title)
            currentTarget.EaseToSettings(title.FittingSettings, returnToTitleCameraEaseType, m_stateMachine.StateRealTime, returnToTitleDuration);
        return true;
    }

    /// <summary>The camera settings, fitted to the window: in a narrow one the camera backs off until both answers are visible.</summary>
    CameraTargetSettings FittingSettings
    {
        get
        {
            m_fittingSettings.Copy(cameraTargetSettings);
            m_fittingSettings.offset.Z *= GUIScreen_Hub.BackOff;
            return m_fittingSettings;
        }
    }
}
