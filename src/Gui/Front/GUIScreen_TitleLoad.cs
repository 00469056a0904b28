namespace Vornhale.Gui;

/// <summary>The way back to the title: frames the start of the course and opens whatever has to come next.</summary>
public sealed partial class GUIScreen_TitleLoad : GUIScreen
{
    const int MaxCourseCount = 21;

    public float tutorialShowDelay = 3;
    public float autoShowHubDelay = 1;

    bool m_shouldAutomaticallyOpenHub, m_loadMissionAfterFadeIn;
    float m_transitionTimer;

    public override void OnOpening()
    {
        base.OnOpening();
        Begin();
    }

    void Begin()
    {
        if (!IsOnTheWay) SaveGameManager.TakeBack();
        WelcomeBack();
        if (IsInMatch) GUIPiece.Get<GUIPiece_GameNetPoints>()?.Show();

        // Hides the name of the game from new players, who find two beds in the snow. The name appears later.
        if (IsInMatch || !GUIScreen_Tutorials.HasShownIntro) Title.Hide();
        else Title.Show(true);
        m_transitionTimer = 0;
        m_shouldAutomaticallyOpenHub = m_loadMissionAfterFadeIn = false;

        // If a run begins at once, the backdrop stays for now, and the run waits until the player can see its start.
        if (Mission.Instance is not { StartAutomatically: true }) GUIPiece.Get<GUIPiece_HubScreenBackground>()?.SnapHide();
    }

    static bool IsInMatch => NetClient.Instance is { IsConnected: true, ClientBlackboard.IsInGame: true };

    /// <summary>Marks questions and lessons as done if the save game is new, but this is not the player's first start.</summary>
    static void WelcomeBack()
    {
        if (GUIScreen_Tutorials.HasShownIntro || GUIScreen_Tutorials.IsFirstStart) return;
        GUIScreen_Tutorials.HasShownIntro = true;
        OrvikTutorialManager.Step = OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_EAGLEDone;
        SaveGameManager.TutorialReward = true;
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!IsTransitioning && Location.Instance is not null) UpdateTransitionToNextScreen();
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget) =>
        FrameStart(currentTarget);

    /// <summary>Frames the start of the course as the title will show it.</summary>
    internal static bool FrameStart(CameraTarget currentTarget)
    {
        if (Mission.Instance is not { } mission) return false;
        currentTarget.pos = mission.StartPos;
        if (Get<GUIScreen_Title>() is { } title) currentTarget.ApplySettings(title.FittingSettings);
        return true;
    }

    /// <summary>Leads back to the title after another save game has taken the place of this one.</summary>
    public static bool ShowAndTranisitionToHub()
    {
        if (!GUIScreenManager.SetScreen<GUIScreen_TitleLoad>()) return false;
        Get<GUIScreen_TitleLoad>()!.m_shouldAutomaticallyOpenHub = true;
        return true;
    }

    static void FadeIn() => ScreenTransitionManager.Instance?.FadeIn();

    void UpdateTransitionToNextScreen()
    {
        if (TellOfProfile()) return;
        if (Mission.Instance is { StartAutomatically: true } mission)
        {
            if (GUIPiece.Get<GUIPiece_HubScreenBackground>() is { IsShowing: true } backdrop)
            {
                m_loadMissionAfterFadeIn = true;
                backdrop.SnapHide();
            }
            FadeIn();
            if (m_loadMissionAfterFadeIn && ScreenTransitionManager.Instance is { IsRunning: true }) return;
            LogEvent();
            mission.Begin();
        }
        else if (Conflicts.OpenScreen())
        {
            // Stays covered if the server's copy of the save game is about to replace this one.
            if (!GUIScreen_SaveGameConflict.ShouldShow) FadeIn();
        }
        else if (GUIScreen_Tutorials.HasNewTutorials && !IsInMatch)
        {
            m_transitionTimer += Time.Delta;
            if (m_transitionTimer > tutorialShowDelay) GUIScreenManager.PushScreen<GUIScreen_Tutorials>();
            FadeIn();
        }
        else if (!GUIScreen_Rank.CanSkipScreen())
        {
            GUIScreen_Rank.Show();
            FadeIn();
        }
        else if (GUIScreen_Rating.ShouldShow)
        {
            GUIScreenManager.SetScreens(Get<GUIScreen_Rating>(), Get<GUIScreen_Title>());
            FadeIn();
        }
        else if (m_shouldAutomaticallyOpenHub)
        {
            if (TimeSinceOpen >= autoShowHubDelay) GUIScreenManager.SetScreen<GUIScreen_Title>();
            FadeIn();
        }
        else
        {
            SaveGameManager.Synchronise(false);
            GUIScreenManager.SetScreen<GUIScreen_Title>();
            FadeIn();
        }
    }

    /// <summary>Counts the runs that begin from here, up to <see cref="MaxCourseCount"/> on each mountain. The moon is not counted.</summary>
    public static void LogEvent()
    {
        if (MissionManager.Instance?.CurrentMainMission is not { } mission) return;
        var count =
            Is("FrostPeaks", SaveGameManager.FrostPeaksCount) ? ++SaveGameManager.FrostPeaksCount :
            Is("FossilValley", SaveGameManager.FossilValleyCount) ? ++SaveGameManager.FossilValleyCount :
            Is("StormCanyon", SaveGameManager.StormCanyonCount) ? ++SaveGameManager.StormCanyonCount :
            Is("BeastMountain", SaveGameManager.BeastMountainCount) ? ++SaveGameManager.BeastMountainCount :
            Is("NorthPole", SaveGameManager.NorthPoleCount) ? ++SaveGameManager.NorthPoleCount : 0;
        if (count > 0) OrvikSDKManager.EventWithSwitchScreenAndType($"{mission.Name.ToUpperInvariant()}_COUNT_{count}", OrvikSDKManager.EventKind.NONE, null);
        SaveGameManager.Save();

        bool Is(string course, int soFar) => soFar < MaxCourseCount && mission.Name.Contains(course, StringComparison.Ordinal);
    }
}
