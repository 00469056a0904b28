namespace Vornhale.Gui;

/// <summary>The sign of a lesson in the first ride. On a pause it would lie on the buttons, so it stands aside until the ride goes on.</summary>
public abstract class GUIPiece_Lesson : GUIPiece
{
    bool m_isAside;

    protected override void OnShowing() => m_isAside = false;

    protected override void OnUpdate()
    {
        var isPaused = Mission.Instance is { IsPaused: true };
        if (isPaused == m_isAside) return;
        m_isAside = isPaused;
        if (isPaused) GUITransitionUtils.HideAll(LocalTransitions);
        else GUITransitionUtils.AutoShowAll(LocalTransitions);
    }
}
