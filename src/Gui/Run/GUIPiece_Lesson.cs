namespace Vornhale.Gui;

/// <summary>
/// The sign of a lesson on the first course. It is hidden on the pause screen, where it would cover the buttons, and on the photo screen, where it would cover
/// the view.
/// </summary>
public abstract class GUIPiece_Lesson : GUIPiece
{
    bool m_isAside;

    /// <summary>For how many seconds the sign has been on screen. While it makes way for the pause screen or the camera, this does not count.</summary>
    protected float TimeOnScreen { get; private set; }

    protected override void OnShowing() => (m_isAside, TimeOnScreen) = (false, 0);

    protected override void OnUpdate()
    {
        var isAside = Mission.Instance is { IsPaused: true } || GUIScreenManager.CurrentScreen is GUIScreen_GamePhoto;
        if (!isAside) TimeOnScreen += Time.RealDelta;
        if (isAside == m_isAside) return;
        m_isAside = isAside;
        if (isAside) GUITransitionUtils.HideAll(LocalTransitions);
        else GUITransitionUtils.AutoShowAll(LocalTransitions);
    }
}
