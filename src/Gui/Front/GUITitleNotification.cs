using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A banner on the title that leads to something new.</summary>
public abstract class GUITitleNotification : Component
{
    public GUITransition? transition;
    public GUIButton? button;
    public GUIScreen? subScreen;
    public string subScreenBackgroundName = "";

    bool m_isShowing;

    public bool IsShowing => m_isShowing;

    public abstract bool ShouldShow { get; }

    protected abstract void OnButtonClicked();

    protected abstract void OnShow();

    public void Show(Vector3 localPosition)
    {
        Object.LocalPosition = localPosition;
        if (m_isShowing) return;
        m_isShowing = true;
        transition?.Show();
        OnShow();
    }

    protected override void OnDisabled() => m_isShowing = false;
}
