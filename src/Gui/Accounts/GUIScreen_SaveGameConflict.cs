namespace Vornhale.Gui;

/// <summary>Replaces this save game with the server's copy, behind a cover; then the game goes back to the title.</summary>
public sealed class GUIScreen_SaveGameConflict : GUIScreen
{
    /// <summary>Seconds.</summary>
    public float delayBeforeResolve = 2;

    /// <summary>No code uses this: it shows and hides with the screen, if the template says so.</summary>
    public GUITransition? loadingTransition;

    bool m_hasFadedOut;

    public static bool ShouldShow => OnlineManager.Instance is { CurrentTask: OnlineTask_DownloadSaveGame { HasIdConflict: true } };

    public override void OnOpening()
    {
        base.OnOpening();
        m_hasFadedOut = false;
        if (ScreenTransitionManager.Instance is { } cover) cover.FadeOut(() => m_hasFadedOut = true, Mission.Instance?.transitionName ?? "");
        else m_hasFadedOut = true;
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        if (!m_hasFadedOut || IsTransitioning || TimeSinceOpen <= delayBeforeResolve) return;
        if (OnlineManager.Instance?.CurrentTask is OnlineTask_DownloadSaveGame { Status: not OnlineTaskStatus.Finished } task) task.ResolveIdConflict();
        else GUIScreenManager.SetScreen<GUIScreen_TitleLoad>();
    }
}
