namespace Vornhale.Gui;

/// <summary>Moves the view by hand.</summary>
public sealed class GUIPiece_DebugCamera : GUIPiece
{
    public GUITouchInteraction? touchInteraction;

    /// <summary>These two are of no effect.</summary>
    public float blendDuration = 1.5f;
    public float overrideInitialZoom = -20;

    bool m_enableTouch;

    public bool EnableTouch
    {
        get => m_enableTouch;
        set
        {
            Show();
            m_enableTouch = value;
            touchInteraction.OrNull()?.Object.SetActive(value);
        }
    }
}
