namespace Vornhale.Gui;

/// <summary>A touch area for moving the view by hand. Nothing reads its movements, so the view stays where it is.</summary>
public sealed class GUIPiece_DebugCamera : GUIPiece
{
    public GUITouchInteraction? touchInteraction;

    /// <summary>Neither this nor <see cref="overrideInitialZoom"/> has any effect.</summary>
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
