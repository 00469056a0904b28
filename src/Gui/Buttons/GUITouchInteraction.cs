/*
 * Reads the fingers each frame and feeds their movement into MomentumScalar values, which other
 * code can read. OnFrame first calls CollectTouches, which compares the fingers with those of the
 * last frame and hands steady ones to Feed; then Advance updates each value, with or without
 * fingers. OnPress opens and closes the area through IsPressed, which matters only if
 * requireOnPress is set. Single drags go to the current DragSettings, which can be swapped by
 * name; drags with several fingers, zoom and rotation have one value each.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>Turns what fingers do on its touch area into drags with one finger or several, pinches and twists.</summary>
public sealed class GUITouchInteraction : Component, IUiEvents
{
    public sealed class DragSettings
    {
        public string name = "";
        public MomentumScalar dragX = new();
        public float dragSensitivityX = 1;
        public MomentumScalar dragY = new();
        public float dragSensitivityY = 1;
        public bool allowMultipleTouches;
    }

    /// <summary>
    /// Marks that there is no earlier angle to compare with. It cannot be 0, as a real angle may
    /// come close to that.
    /// </summary>
    const float NoRotation = float.MaxValue;

    /// <summary>Whether fingers count only while the area itself is pressed.</summary>
    public bool requireOnPress = true;
    public List<DragSettings> dragSettings = [];
    public bool allowMultiDrag = true;
    public MomentumScalar multiDragX = new();
    public float multiDragSensitivityX = 1;
    public MomentumScalar multiDragY = new();
    public float multiDragSensitivityY = 1;
    public bool allowZoom = true;
    public MomentumScalar zoom = new();
    public float zoomSensitivity = 1;
    public bool allowRotate;
    public MomentumScalar rotate = new();

    public event Action<bool>? Pressed;

    /// <summary>Raised when the area has been pressed and released without a drag.</summary>
    public event Action? Clicked;

    readonly List<Vector2> m_touches = [];
    bool m_isPressed, m_isTouchDataStable;
    Vector2 m_lastTouchCenter;
    float m_lastTouchCenterDist, m_lastTouchRotation = NoRotation;
    DragSettings? m_currentDragSettings;

    public DragSettings? CurrentDragSettings => m_currentDragSettings;

    public MomentumScalar? DragX => m_currentDragSettings?.dragX;

    public MomentumScalar? DragY => m_currentDragSettings?.dragY;

    /// <summary>
    /// Setting this, even to the same value, makes the touch data unstable, so IsHeld stays false
    /// until a later frame has found the same fingers still in place.
    /// </summary>
    public bool IsPressed
    {
        get => m_isPressed;
        set
        {
            m_isPressed = value;
            m_isTouchDataStable = false;
        }
    }

    /// <summary>Whether there is something under the pointer that can be clicked.</summary>
    public bool InvitesPress { get; set; }

    public bool IsHeld => m_isPressed && m_isTouchDataStable;

    public Vector2 LastTouchCenter => m_lastTouchCenter;

    protected override void OnCreated() => Reset();

    /// <summary>
    /// An unknown name leaves the current settings as they are. If a name occurs twice, the first
    /// entry wins.
    /// </summary>
    public void ApplyDragSettings(string name)
    {
        if (dragSettings.Find(s => s.name == name) is { } settings) m_currentDragSettings = settings;
    }

    public void ResetDrag(float xVal, float yVal)
    {
        DragX?.Reset(xVal);
        DragY?.Reset(yVal);
    }

    /// <summary>
    /// Goes back to the first entry of dragSettings, or to none if the list is empty; DragX and
    /// DragY are then null. Values of gestures that are not allowed are left untouched.
    /// </summary>
    public void Reset()
    {
        m_currentDragSettings = dragSettings.Count > 0 ? dragSettings[0] : null;
        foreach (var settings in dragSettings)
        {
            settings.dragX.Reset();
            settings.dragY.Reset();
        }
        if (allowMultiDrag)
        {
            multiDragX.Reset();
            multiDragY.Reset();
        }
        if (allowZoom) zoom.Reset();
        if (allowRotate) rotate.Reset();
        ForgetLastTouches();
    }

    public void OnPress(bool pressed)
    {
        IsPressed = pressed;
        Pressed?.Invoke(pressed);
    }

    /// <summary>
    /// Uses the same limit as buttons in a draggable view: in a window 1000 high, a total drag of
    /// 40 or more is no longer a click.
    /// </summary>
    public void OnClick()
    {
        if (UiInput.TotalDrag.Length() < GUIButton.DragScrollViewCancelDistance * Runtime.Platform.Window.Height) Clicked?.Invoke();
    }

    void ForgetLastTouches()
    {
        m_lastTouchCenterDist = 0;
        m_lastTouchRotation = NoRotation;
    }

    protected override void OnFrame()
    {
        // With a controller, the values are not updated at all, so any movement left in them stops
        // here too.
        if (UiInput.Scheme == ControlScheme.Controller) return;
        CollectTouches();
        var isTouched = m_touches.Count > 0;
        if (m_currentDragSettings is { } drag)
        {
            Advance(drag.dragX, isTouched);
            Advance(drag.dragY, isTouched);
        }
        // Lifting all but one finger ends this drag, while zoom and rotation count as pressed
        // until the last finger is gone.
        if (allowMultiDrag)
        {
            Advance(multiDragX, m_touches.Count > 1);
            Advance(multiDragY, m_touches.Count > 1);
        }
        if (allowZoom) Advance(zoom, isTouched);
        if (allowRotate) Advance(rotate, isTouched);
    }

    static void Advance(MomentumScalar value, bool isPressed)
    {
        value.SetIsPressed(isPressed);
        value.Update();
    }

    void CollectTouches()
    {
        // Must be read before the list is cleared, as it is compared with the new number of
        // fingers below.
        var lastCount = m_touches.Count;
        m_touches.Clear();
        // The list stays empty here, so OnFrame tells every value that it is no longer pressed.
        if (!m_isPressed && requireOnPress)
        {
            ForgetLastTouches();
            return;
        }

        // When a finger is added or lifted, the middle of all fingers jumps. That frame only notes where they are.
        m_isTouchDataStable = Input.TouchCount == lastCount;
        var center = Vector2.Zero;
        for (var i = 0; i < Input.TouchCount; i++)
        {
            var touch = Input.GetTouch(i);
            if (touch.phase != TouchPhase.Held) m_isTouchDataStable = false;
            m_touches.Add(touch.position);
            center += touch.position;
        }
        if (m_touches.Count > 0) center /= m_touches.Count;
        // The old distance and angle belong to other fingers now. The centre is still stored
        // below, so that the next steady frame has something to measure from.
        if (m_touches.Count == 0 || !m_isTouchDataStable) ForgetLastTouches();
        else Feed(center);
        m_lastTouchCenter = center;
    }

    void Feed(Vector2 center)
    {
        var screenHeight = Runtime.Platform.Window.Height;
        // Both directions are divided by the height, so a movement counts the same whichever way
        // it goes: 50 in a window 1000 high gives 0.05.
        var moved = (center - m_lastTouchCenter) / screenHeight;
        var hasSeveral = m_touches.Count > 1;
        // With allowMultipleTouches, several fingers feed this drag and the multi-drag below at
        // the same time.
        if (m_currentDragSettings is { } drag && (!hasSeveral || drag.allowMultipleTouches))
        {
            drag.dragX.Drag(moved.X * drag.dragSensitivityX);
            drag.dragY.Drag(moved.Y * drag.dragSensitivityY);
        }
        if (allowMultiDrag && hasSeveral)
        {
            multiDragX.Drag(moved.X * multiDragSensitivityX);
            multiDragY.Drag(moved.Y * multiDragSensitivityY);
        }
        if (allowZoom)
        {
            // The distance is the fingers' average distance from their centre. Two fingers that go
            // from 200 to 300 apart change it from 100 to 150, which in a window 1000 high zooms
            // by 0.05. A single finger stores 0, which means that there is nothing to compare with
            // yet.
            var distance = 0f;
            if (hasSeveral)
            {
                foreach (var touch in m_touches) distance += Vector2.Distance(touch, center);
                distance /= m_touches.Count;
                if (m_lastTouchCenterDist != 0) zoom.Drag((distance - m_lastTouchCenterDist) * zoomSensitivity / screenHeight);
            }
            m_lastTouchCenterDist = distance;
        }
        if (allowRotate) FeedRotation(center, hasSeveral);
    }

    // Angles run from 0 to 180: a line through two fingers has no front.
    void FeedRotation(Vector2 center, bool hasSeveral)
    {
        if (!hasSeveral)
        {
            m_lastTouchRotation = NoRotation;
            return;
        }
        var angle = 0f;
        foreach (var touch in m_touches)
        {
            var way = touch - center;
            var degrees = MathF.Atan2(way.Y, way.X) * 57.29578f;
            // Folds opposite directions together: two fingers at 30 and -150 degrees both give 30,
            // so their average is the angle of the line between them.
            angle += degrees <= 0 ? degrees + 180 : degrees;
        }
        angle /= m_touches.Count;
        if (m_lastTouchRotation != NoRotation)
        {
            // A line that turns from 179 to 1 has crossed the fold. The 1 becomes 181, so the step
            // is 2 degrees and not -178.
            if (MathF.Abs(angle - m_lastTouchRotation) > 90) angle += 180;
            rotate.Drag(-MathF.IEEERemainder(angle - m_lastTouchRotation, 360));
        }
        m_lastTouchRotation = angle;
    }
}
