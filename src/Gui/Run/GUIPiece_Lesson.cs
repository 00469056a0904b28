namespace Vornhale.Gui;

/// <summary>The sign of a lesson in the first ride. On a pause it would lie on the buttons, in the camera on the picture, so
/// it stands aside until the ride goes on.</summary>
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
