namespace Vornhale.Gui;

/// <summary>The server's copy of the save game takes the place of this one, behind a cover; then the game begins anew from its front.</summary>
public sealed class GUIScreen_SaveGameConflict : GUIScreen
{
    /// <summary>Seconds.</summary>
    public float delayBeforeResolve = 2;

    /// <summary>Of no effect by itself: it comes and goes with the screen, if it is told to on the template.</summary>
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
