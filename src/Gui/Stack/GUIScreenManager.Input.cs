using System.Numerics;

namespace Vornhale.Gui;

// Presses, swipes and directions that no widget takes.
public sealed partial class GUIScreenManager
{
    /// <summary>gestureSpeed: the minimum speed of a swipe, in inches per second. gestureDistance: its minimum length, in inches.</summary>
    public float gestureSpeed = 4;
    public float gestureDistance = 0.3f;

    int m_pressCount;
    float m_gestureStartTime;
    Vector2 m_gestureDelta;
    bool m_gestureDetected;

    /// <summary>How many presses are being held that did not hit a widget. During a ride, any such press counts as holding the jump key.</summary>
    public static int FallThroughPressCount => Instance?.m_pressCount ?? 0;

    public SceneObject GetTransform() => Object;

    // Forgets all presses when the window loses the focus.
    protected override void OnFocusChanged(bool focused)
    {
        if (!focused) m_pressCount = 0;
    }

    public void OnPress(bool isPressed)
    {
        if (isPressed)
        {
            m_gestureStartTime = Time.Now;
            m_gestureDelta = Vector2.Zero;
            m_gestureDetected = false;
            m_pressCount++;
        }
        else
        {
            m_pressCount = Math.Max(0, m_pressCount - 1);
        }
        CurrentScreen?.OnPress(isPressed);
    }

    public void OnDrag(Vector2 delta)
    {
        if (m_gestureDetected) return;
        m_gestureDelta += delta;
        var elapsed = Time.Now - m_gestureStartTime;

        // The tutorial asks for a swipe while the game's clock is stopped.
        var isTutorial = OrvikTutorialManager.Step == OrvikTutorialManager.OrvikTutorialStep.OrvikTutorialStep_Up_Down_Left_Right;
        if (elapsed <= 0 && !isTutorial) return;

        var inches = m_gestureDelta / GUIUtils.ScreenDPI;
        var speed = elapsed > 0 ? inches.Length() / elapsed : float.MaxValue;
        if (gestureSpeed > speed)
        {
            m_gestureDelta = Vector2.Zero;
            m_gestureStartTime = Time.Now;
            return;
        }
        if (inches.X > gestureDistance) Register(GUIGestureType.SwipeRight);
        else if (inches.X < -gestureDistance) Register(GUIGestureType.SwipeLeft);
        else if (inches.Y > gestureDistance) Register(GUIGestureType.SwipeUp);
        else if (inches.Y < -gestureDistance) Register(GUIGestureType.SwipeDown);
    }

    void Register(GUIGestureType gesture)
    {
        m_gestureDetected = true;
        CurrentScreen?.OnGesture(gesture);
    }

    public bool Navigate(GUINavigationDir navigationDir, bool isRepeat)
    {
        if (isRepeat || navigationDir == GUINavigationDir.None) return false;
        Register(navigationDir switch
        {
            GUINavigationDir.Up => GUIGestureType.SwipeUp,
            GUINavigationDir.Down => GUIGestureType.SwipeDown,
            GUINavigationDir.Left => GUIGestureType.SwipeLeft,
            _ => GUIGestureType.SwipeRight,
        });
        return true;
    }

    /// <summary>
    /// Called for the back key, which is ignored while screens change. If a dialog is open, only the dialog is told: otherwise, Escape would also resume the
    /// run behind it.
    /// </summary>
    public void OnBack()
    {
        if (IsBlocked) return;
        if (TopDialog is { } dialog) dialog.OnBack();
        else CurrentScreen?.OnBack();
    }
}
