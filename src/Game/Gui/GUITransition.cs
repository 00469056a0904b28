/*
 * Moves an object between a hidden and a shown end of position, scale and colour. Show and Hide
 * record the starting values through Begin and return the seconds that callers have to wait;
 * OnFrame then blends towards the target and finishes with SnapShow or SnapHide. Time.RealDelta
 * drives the progress.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Lets its object appear and vanish: from one place, size and colour to another, in real time.</summary>
public sealed class GUITransition : Component
{
    public enum State { Hidden, Showing, Shown, Hiding }

    public bool autoShow = true;
    public float showDelay;
    public float showDuration = 0.5f, hideDuration = 0.5f;
    public Vector3 showPos, hidePos;
    public float showScale = 1, hideScale = 1;
    public Colour showColor = Colour.White, hideColor = Colour.White;
    public bool deactivateOnHide = true;
    public EaseKind easeType = EaseKind.QuintOut;
    public TransitionSoundType soundType;

    State m_state;
    float m_elapsed, m_duration, m_delay;
    Vector3 m_fromPos;
    float m_fromScale;
    Colour m_fromColor;
    Widget? m_widget;

    public bool IsShown => m_state == State.Shown;

    public bool IsHidden => m_state == State.Hidden;

    public bool IsShowing => m_state is State.Showing or State.Shown;

    public bool IsTransitioning => m_state is State.Showing or State.Hiding;

    /// <summary>
    /// Compares squared distance, so ends closer than about 0.00001 units count as equal and the
    /// position is left to others.
    /// </summary>
    bool AnimatesPosition => Vector3.DistanceSquared(showPos, hidePos) > 1e-10f;

    bool AnimatesScale => showScale != hideScale;

    /// <summary>
    /// Alpha is set to 1 on both sides, so only red, green and blue are compared. White fading to
    /// transparent white has no change of hue, and Place then writes the alpha alone.
    /// </summary>
    bool AnimatesHue => showColor.WithAlpha(1) != hideColor.WithAlpha(1);

    bool AnimatesColour => showColor != hideColor;

    protected override void OnCreated()
    {
        // Must come before Place, which needs the widget to set the colour.
        m_widget = Object.Get<Widget>();
        Place(hidePos, hideScale, hideColor);
    }

    protected override void OnStarted()
    {
        // A Show that came before the start is kept, not undone.
        if (!IsShowing) SnapHide();
    }

    /// <summary>Only what differs between the two ends is touched, and alone the alpha when the hue stays.</summary>
    void Place(Vector3 position, float scale, Colour colour)
    {
        if (AnimatesPosition) Object.LocalPosition = position;
        if (AnimatesScale) Object.LocalScale = new Vector3(scale);
        if (!AnimatesColour || m_widget is null) return;
        if (AnimatesHue) m_widget.colour = colour;
        else m_widget.Alpha = colour.A;
    }

    /// <summary>Seconds until it has appeared; 0 when it already has or is about to.</summary>
    public float Show()
    {
        if (IsShowing) return 0;
        // Without a duration the delay is skipped too, and no sound plays.
        if (showDuration <= 0)
        {
            SnapShow();
            return 0;
        }
        Object.SetActive(true);
        // Starts from the hidden end, even when a Hide is still under way, and stays there during
        // the delay.
        Place(hidePos, hideScale, hideColor);
        Begin(State.Showing, showDelay, showDuration);
        PlaySound(SoundManager.Instance?.GetTransitionShowSound(soundType));
        return showDelay + showDuration;
    }

    /// <summary>Seconds until it has vanished; 0 when it already has or is about to.</summary>
    public float Hide()
    {
        if (!IsShowing) return 0;
        if (hideDuration <= 0)
        {
            SnapHide();
            return 0;
        }
        // Starts from wherever the object is now, so hiding in the middle of appearing does not
        // jump.
        Begin(State.Hiding, 0, hideDuration);
        PlaySound(SoundManager.Instance?.GetTransitionHideSound(soundType));
        return hideDuration;
    }

    void Begin(State state, float delay, float duration)
    {
        m_state = state;
        m_elapsed = 0;
        m_delay = delay;
        m_duration = duration;
        m_fromPos = Object.LocalPosition;
        // X stands for all three axes, as Place writes one uniform scale.
        m_fromScale = Object.LocalScale.X;
        m_fromColor = m_widget?.colour ?? default;
    }

    static void PlaySound(Sound? sound)
    {
        if (sound is not null) SoundManager.Instance?.PlaySound(sound, SoundGroup.UI);
    }

    public void SnapShow()
    {
        m_state = State.Shown;
        Object.SetActive(true);
        Place(showPos, showScale, showColor);
    }

    public void SnapHide()
    {
        m_state = State.Hidden;
        Place(hidePos, hideScale, hideColor);
        // With deactivateOnHide off, the object stays active at its hidden end.
        if (deactivateOnHide) Object.SetActive(false);
    }

    /// <summary>Seconds until the change is done; 0 when it is made at once.</summary>
    public float SetVisible(bool show, bool snap)
    {
        // Snapping applies the end values whatever the state, while Show and Hide do nothing when
        // already heading there.
        if (!snap) return show ? Show() : Hide();
        if (show) SnapShow();
        else SnapHide();
        return 0;
    }

    protected override void OnFrame()
    {
        if (!IsTransitioning) return;
        m_elapsed += Time.RealDelta;
        // The delay counts as part of the whole: 0.2 of delay and 0.5 of duration end at 0.7.
        // Ending through a snap sets the exact end values and, for hiding, may deactivate the
        // object.
        if (m_elapsed >= m_delay + m_duration)
        {
            if (m_state == State.Showing) SnapShow();
            else SnapHide();
            return;
        }
        if (m_elapsed <= m_delay) return;
        // Only time after the delay is eased: at 0.45 elapsed with a delay of 0.2, the curve gets
        // 0.25 of 0.5.
        var ratio = MathUtils.GetEaseRatio(easeType, m_elapsed - m_delay, m_duration);
        var isShowing = m_state == State.Showing;
        var toScale = isShowing ? showScale : hideScale;
        Place(
            m_fromPos + ((isShowing ? showPos : hidePos) - m_fromPos) * ratio,
            m_fromScale + (toScale - m_fromScale) * ratio,
            Colour.Lerp(m_fromColor, isShowing ? showColor : hideColor, ratio));
    }
}
