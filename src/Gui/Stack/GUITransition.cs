using System.Numerics;

namespace Vornhale.Gui;

/// <summary>How one object of the interface comes and goes: it slides, grows, fades or changes colour, in real time.</summary>
public class GUITransition : Component
{
    public enum State { Hidden, Showing, Shown, Hiding }

    /// <summary>Whether the object is shown automatically when its screen opens or its piece is shown.</summary>
    public bool autoShow = true;
    public float showDelay;
    public float showDuration = 0.5f;
    public float hideDuration = 0.5f;
    public Vector3 showPos, hidePos;
    public float showScale = 1;
    public float hideScale = 1;
    public Colour showColor = Colour.White;
    public Colour hideColor = Colour.White;
    public bool deactivateOnHide = true;
    public EaseKind easeType = EaseKind.QuintOut;
    public TransitionSoundType soundType = TransitionSoundType.Silent;

    State m_state = State.Hidden;
    float m_timer;
    bool m_animatePosition, m_animateScale, m_animateColor, m_animateAlpha;

    // The object's panel, if it has one. Fading the panel also fades all of the object's children.
    Panel? m_alphaPanel;
    Widget? m_widget;

    public bool IsShown => m_state == State.Shown;

    public bool IsHidden => m_state == State.Hidden;

    public bool IsShowing => m_state is State.Showing or State.Shown;

    public bool IsTransitioning => m_state is State.Showing or State.Hiding;

    protected override void OnCreated()
    {
        m_animatePosition = Vector3.DistanceSquared(showPos, hidePos) > 1e-10f;
        m_animateScale = showScale != hideScale;
        m_animateColor = showColor.WithAlpha(1) != hideColor.WithAlpha(1);
        m_animateAlpha = !m_animateColor && showColor.A != hideColor.A;
        m_alphaPanel = Object.Get<Panel>();
        m_widget = Object.Get<Widget>();
        SetPose(hidePos, hideScale);
        SetColour(hideColor);
    }

    protected override void OnStarted()
    {
        if (!IsShowing) SnapHide();
    }

    protected override void OnFrame()
    {
        if (!IsTransitioning) return;
        m_timer -= Time.RealDelta;
        if (m_timer > 0) return;

        // The transition ends when the time is up, whether the tweens have arrived or not.
        if (m_state == State.Showing) SnapShow();
        else SnapHide();
    }

    /// <summary>Shows the object. Returns how many seconds that takes; 0 if it is shown already or on its way in, or appears at once.</summary>
    public float Show()
    {
        if (IsShowing) return 0;
        if (showDuration <= 0)
        {
            SnapShow();
            return 0;
        }
        m_state = State.Showing;
        Object.SetActive(true);
        StopTweens();
        SetPose(hidePos, hideScale);
        SetColour(hideColor);
        Animate(showPos, showScale, showColor, showDuration, showDelay);
        SoundManager.Instance?.PlaySound(SoundManager.Instance.GetTransitionShowSound(soundType), SoundGroup.UI);
        return m_timer = showDelay + showDuration;
    }

    /// <summary>Hides the object. Returns how many seconds that takes; 0 if it is hidden already or on its way out, or disappears at once.</summary>
    public float Hide()
    {
        if (!IsShowing) return 0;
        if (hideDuration <= 0)
        {
            SnapHide();
            return 0;
        }
        StopTweens();
        Animate(hidePos, hideScale, hideColor, hideDuration, 0);
        m_state = State.Hiding;
        SoundManager.Instance?.PlaySound(SoundManager.Instance.GetTransitionHideSound(soundType), SoundGroup.UI);
        return m_timer = hideDuration;
    }

    public void SnapShow()
    {
        m_state = State.Shown;
        Object.SetActive(true);
        StopTweens();
        SetPose(showPos, showScale);
        SetColour(showColor);
    }

    public void SnapHide()
    {
        StopTweens();
        SetPose(hidePos, hideScale);
        SetColour(hideColor);
        m_state = State.Hidden;
        if (deactivateOnHide) Object.SetActive(false);
    }

    public float SetVisible(bool show, bool snap)
    {
        if (!snap) return show ? Show() : Hide();
        if (show) SnapShow();
        else SnapHide();
        return 0;
    }

    void Animate(Vector3 position, float scale, Colour colour, float seconds, float delay)
    {
        if (m_animatePosition) Tween.LocalPosition(Object, position, seconds).Ease(easeType).Delay(delay);
        if (m_animateScale) Tween.Scale(Object, new Vector3(scale), seconds).Ease(easeType).Delay(delay);
        if (m_animateAlpha && m_alphaPanel.OrNull() is { } panel) Tween.Alpha(panel, colour.A, seconds).Ease(easeType).Delay(delay);
        else if (m_animateAlpha && m_widget.OrNull() is { } faded) Tween.Alpha(faded, colour.A, seconds).Ease(easeType).Delay(delay);
        else if (m_animateColor && m_widget.OrNull() is { } tinted) Tween.Colour(tinted, colour, seconds).Ease(easeType).Delay(delay);
    }

    void SetPose(Vector3 position, float scale)
    {
        if (m_animatePosition) Object.LocalPosition = position;
        if (m_animateScale) Object.LocalScale = new Vector3(scale);
    }

    void SetColour(Colour colour)
    {
        if (m_animateAlpha && m_alphaPanel.OrNull() is { } panel) panel.alpha = colour.A;
        else if (m_animateAlpha && m_widget.OrNull() is { } faded) faded.Alpha = colour.A;
        else if (m_animateColor && m_widget.OrNull() is { } tinted) tinted.colour = colour;
    }

    void StopTweens()
    {
        Tween.StopAll(Object);
        if (m_animateAlpha && m_alphaPanel.OrNull() is { } panel) Tween.StopAll(panel);
        else if ((m_animateAlpha || m_animateColor) && m_widget.OrNull() is { } widget) Tween.StopAll(widget);
    }
}
