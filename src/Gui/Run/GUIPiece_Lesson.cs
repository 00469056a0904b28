namespace Vornhale.Gui;

/// <summary>
/// The sign of a lesson on the first course. It is hidden on the pause screen, where it would cover the buttons, and on the photo screen, where it would cover
/// the view.
/// </summary>
public abstract class GUIPiece_Lesson : GUIPiece
{
    bool m_isAside;

    protected override void OnShowing() => m_isAside = false;

    protected override void OnUpdate()
    {
        var isAside = Mission.Instance is { IsPaused: true } || GUIScreenManager.CurrentScreen is GUIScreen_GamePhoto;
        if (isAside == m_isAside) return;
        m_isAside = isAside;
        if (isAside) GUITransitionUtils.HideAll(LocalTransitions);
        else GUITransitionUtils.AutoShowAll(LocalTransitions);
    }
}
