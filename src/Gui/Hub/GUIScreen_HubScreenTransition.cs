namespace Vornhale.Gui;

/// <summary>The transition between the hub's pages: a screen that lies under each of them, and changes the backdrop.</summary>
public sealed class GUIScreen_HubScreenTransition : GUIScreen
{
    GUIScreen? m_nextScreen, m_lastScreen, m_poppedScreen;
    string m_backgroundName = "", m_poppedBackgroundName = "";

    /// <summary>Opens a page of the hub. Returns whether the request was accepted.</summary>
    /// <param name="screen">The page to open.</param>
    /// <param name="backgroundName">Name of the page's backdrop.</param>
    /// <param name="snap">Whether to open the page at once, without a transition.</param>
    /// <param name="preserveScreenStack">
    /// Whether to open the page on top of the current screens, instead of replacing them. Has no effect if a page of the hub is open already, or with
    /// <paramref name="snap"/>.
    /// </param>
    public static bool TransitionTo(GUIScreen? screen, string backgroundName, bool snap = false, bool preserveScreenStack = false) =>
        screen is not null && Get<GUIScreen_HubScreenTransition>() is { } way && way.GoTo(screen, backgroundName, snap, preserveScreenStack);

    bool GoTo(GUIScreen screen, string backgroundName, bool snap, bool preserveScreenStack)
    {
        if (GUIScreenManager.IsBlocked || GUIScreenManager.CurrentScreen?.Name == screen.Name) return false;

        // A second page can be requested before the first one is open. The page to go back to is then the one before both, never this screen.
        var isUnderWay = GUIScreenManager.CurrentScreen == this;
        if (!isUnderWay) (m_poppedScreen, m_poppedBackgroundName) = (null, m_backgroundName);
        m_backgroundName = backgroundName;
        if (snap)
        {
            if (Get<GUIScreen_Title>() is { enableWorldHub: true } title && Get<GUIScreen_Hub>() is { } hub)
                GUIScreenManager.SetScreens(screen, this, hub, title);
            else GUIScreenManager.SetScreens(screen, this, Get<GUIScreen_Title>());
            (m_nextScreen, m_lastScreen, m_poppedScreen) = (null, screen, null);
        }
        else
        {
            m_nextScreen = screen;
            if (GUIScreenManager.IsScreenInStack(this))
            {
                if (!isUnderWay) m_poppedScreen = GUIScreenManager.CurrentScreen;
                GUIScreenManager.PopToScreen(this);
            }
            else if (preserveScreenStack)
            {
                GUIScreenManager.PushScreen(this);
            }
            else
            {
                GUIScreenManager.SetScreens(this, Get<GUIScreen_Title>());
            }
        }
        GUIPiece.Get<GUIPiece_HubScreenBackground>()?.ShowBackground(backgroundName, snap);
        return true;
    }

    public override void OnUpdate()
    {
        base.OnUpdate();
        var backdrop = GUIPiece.Get<GUIPiece_HubScreenBackground>();
        if (IsTransitioning || backdrop is { IsTransitioning: true }) return;
        if (m_nextScreen is null && m_poppedScreen is not null)
        {
            (m_nextScreen, m_backgroundName, m_poppedScreen) = (m_poppedScreen, m_poppedBackgroundName, null);
            backdrop?.ShowBackground(m_backgroundName);
        }
        if (m_nextScreen is { } next)
        {
            // A page that is refused is asked for again in the next frame.
            if (!GUIScreenManager.PushScreen(next)) return;
            (m_lastScreen, m_nextScreen) = (next, null);
        }
        else if (GUIScreenManager.PopScreen())
        {
            backdrop?.EnableWorldRenderingAndHide();
        }
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget) =>
        (m_nextScreen ?? m_lastScreen)?.UpdateCameraTarget(deltaTime, elapsedTime, initialTarget, currentTarget) ?? false;
}
