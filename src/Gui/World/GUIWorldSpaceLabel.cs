/*
 * Shows a tag that follows a world object, fades in and out, and flashes a warning a few times.
 * ShowLabel and HideLabel start the fades and set the state, and OnFrame turns Hiding into Hidden
 * and times the warnings. OnAfterFrame then moves the tag to its target, fades the icon once that
 * target is on screen, and limits the position last.
 */
namespace Vornhale.Gui;

/// <summary>A tag over a thing in the world, with the name of whoever has sent it. It stays inside the screen.</summary>
public sealed class GUIWorldSpaceLabel : Component, IOwnerLabel
{
    public enum State { Init = 0, Showing = 1, Hiding = 2, Hidden = 3 }

    public Sprite? costumeIcon;
    public Label? label;
    public Sprite? icon;

    /// <summary>The widget that holds the whole tag, which fades in and out with it.</summary>
    public Widget? root;

    /// <summary>As wide as the text needs, within limits.</summary>
    public Widget? background;
    public float showDuration = 0.15f, hideDuration = 0.4f;
    public float baseWidth = 200, minWidth = 400, maxWidth = 600;
    public bool constrainToScreen = true;
    public float screenPaddingLeft = 150, screenPaddingRight = 150, screenPaddingTop = 400, screenPaddingBottom = 150;
    public SceneObject? warningObject;
    public Sound? warningSound;
    public float warningInterval = 0.5f;
    public int warningCount = 3;

    /// <summary>
    /// Seconds at the end of each interval in which the warning is off. With an interval of 0.5, it
    /// shows for about 0.3 and is gone for 0.2.
    /// </summary>
    const float WarningGap = 0.2f;

    readonly SimpleStateMachine<State> m_state = new();
    GUISceneObjectFollower? m_follower;
    float m_warningsShown, m_timeUntilWarning;
    bool m_iconIsVisible;

    public bool IsShowing => m_state.State == State.Showing;

    public bool IsHidden => m_state.State == State.Hidden;

    public GUISceneObjectFollower? Follower => m_follower;

    public float Width => background?.width ?? 0;

    public string Text
    {
        get => label?.text ?? "";
        set
        {
            if (label is null) return;
            label.text = value;
            // Measured after the text is set. With the default limits, a text 250 wide gives 450,
            // one of 100 is raised to 400, and one of 500 is cut to 600.
            if (background is not null) background.width = Math.Clamp(label.PrintedSize.X + baseWidth, minWidth, maxWidth);
        }
    }

    public string IconName
    {
        get => icon?.spriteName ?? "";
        set { if (icon is not null) icon.spriteName = value; }
    }

    public string CostumeIconName
    {
        get => costumeIcon?.spriteName ?? "";
        set { if (costumeIcon is not null) costumeIcon.spriteName = value; }
    }

    protected override void OnCreated() => m_follower = Object.Get<GUISceneObjectFollower>();

    protected override void OnEnabled()
    {
        SetRootAlpha(0);
        m_state.SetState(State.Init, true);
        // With the timer at 0, the first warning is due in the next frame, unless ShowLabel is
        // called before and puts it off by warningInterval.
        m_warningsShown = m_timeUntilWarning = 0;
        warningObject?.SetActive(false);
    }

    protected override void OnDisabled()
    {
        SetRootAlpha(0);
        m_state.SetState(State.Hidden, true);
    }

    void SetRootAlpha(float alpha)
    {
        if (root.OrNull() is not { } faded) return;
        Tween.StopAll(faded);
        faded.Alpha = alpha;
    }

    public void ShowLabel()
    {
        m_timeUntilWarning = warningInterval;
        // Arms the icon again: it stays fully visible until OnAfterFrame finds the target on
        // screen.
        m_iconIsVisible = true;
        if (icon.OrNull() is { } sign)
        {
            Tween.StopAll(sign);
            sign.Alpha = 1;
        }
        // Also stops a fade left over from HideLabel, which would work against the new one.
        SetRootAlpha(0);
        if (root is not null) Tween.Alpha(root, 1, showDuration);
        m_state.SetState(State.Showing, true);
    }

    public void HideLabel()
    {
        if (root.OrNull() is { } faded)
        {
            Tween.StopAll(faded);
            Tween.Alpha(faded, 0, hideDuration);
        }
        m_state.SetState(State.Hiding, true);
    }

    public void ShowWarning()
    {
        warningObject?.SetActive(true);
        SoundManager.Instance?.PlaySound(warningSound, SoundGroup.UI);
    }

    public void HideWarning() => warningObject?.SetActive(false);

    protected override void OnFrame()
    {
        m_state.UpdateState();
        // Waits as long as the fade takes, so that IsHidden is not true while the tag can still be
        // seen.
        if (m_state.State == State.Hiding && m_state.StateRealTime >= hideDuration) m_state.SetState(State.Hidden, false);

        // The timer has to run out as well, because the last warning is only taken away during the
        // interval that follows it.
        if (m_warningsShown >= warningCount && m_timeUntilWarning <= 0) return;
        m_timeUntilWarning -= Time.Delta;
        if (m_timeUntilWarning <= 0 && m_warningsShown < warningCount)
        {
            m_timeUntilWarning = warningInterval;
            m_warningsShown++;
            ShowWarning();
        }
        else if (m_timeUntilWarning < WarningGap && warningObject is { ActiveSelf: true })
        {
            HideWarning();
        }
    }

    protected override void OnAfterFrame()
    {
        // Moves the tag to its target first, so that it does not matter which of the two components runs first.
        m_follower.OrNull()?.Follow();
        if (m_iconIsVisible && m_follower is { IsOnScreen: true })
        {
            // Cleared so that the fade starts once for each ShowLabel, and not again in every
            // frame.
            m_iconIsVisible = false;
            if (icon is not null) Tween.Alpha(icon, 0, hideDuration);
        }
        if (!constrainToScreen) return;
        float halfWidth = (int)(Canvas.Width / 2), halfHeight = (int)(Canvas.Height / 2);
        var position = Object.LocalPosition;
        // On a canvas 1920 wide, a tag of width 400 keeps X between -810 and 710: 960 less the
        // padding of 150, and on the right less another 100 for the width above 300. If the limits
        // cross, the right one wins.
        position.X = MathF.Min(MathF.Max(position.X, -halfWidth + screenPaddingLeft), halfWidth - screenPaddingRight - Math.Max(Width - 300, 0));
        position.Y = MathF.Min(MathF.Max(position.Y, -halfHeight + screenPaddingBottom), halfHeight - screenPaddingTop);
        Object.LocalPosition = position;
    }
}
