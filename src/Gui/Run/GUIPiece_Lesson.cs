namespace Vornhale.Gui;

/// <summary>
/// The sign of a lesson on the first course. It is hidden on the pause screen, where it would cover the buttons, and on the photo screen, where it would cover
/// the view.
/// </summary>
public abstract class GUIPiece_Lesson : GUIPiece
{
    bool m_isAside;

    /// <summary>Seconds that the sign has been on screen, without those for which it was hidden on the pause screen or the photo screen.</summary>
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
