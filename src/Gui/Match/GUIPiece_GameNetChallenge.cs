/*
 * Presents the current dare and follows it frame by frame. ShowChallenge sets a dare up at once if
 * the panel is hidden; otherwise it shrinks the pivot, and Swap sets up the new dare and grows it
 * again. OnUpdate then reads progress and status from the client blackboard, moves the bar, lamps
 * and timer, and sets the state. Entering a state plays its sound through OnStateEntered. Flash
 * and the transitions are started by callers and do not affect that state.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The dare that counts now: what is to be done, how far the player has got, and the time that is left.</summary>
public sealed class GUIPiece_GameNetChallenge : GUIPiece
{
    public new enum State { Active = 0, NearTimeout = 1, Success = 2, Fail = 3 }

    public GUITransition? attentionTransition, pauseTransition;
    public Widget? window;

    /// <summary>Shrinks and grows as one dare gives way to the next.</summary>
    public SceneObject? pivot;
    public float shrinkDuration = 0.25f, growDuration = 0.25f;
    public Widget? flashWidget;
    public Sound? flashSound;
    public float flashDuration = 0.5f;
    public int flashCount = 3;
    public Label? descriptionText;
    public GUILabelTheme? normalDescriptionTextTheme, completeDescriptionTextTheme, failDescriptionTextTheme;
    public float descTextWindowLeftOffset = 96, descTextWindowRightOffset = 16, descTextValueOffset = 16;
    public float descTextHeightBase = 90, descTextHeightSubtract = 50, descTextHeightScale = 0.4f, descTextHeightMinimum = 180;
    public Sprite? timerSprite, timerFailSprite;

    /// <summary>Seconds before the end of a dare at which the ticking begins.</summary>
    public float tickingSoundDelay = 2.5f;
    public Sprite? barWindow, barCurrentFillSprite, barBestFillSprite;
    public GUIElementList? countToggleList;
    public Sprite? failStrikeoutSprite;
    public int failStrikeoutWidth = 600;
    public float failStrikeoutDuration = 0.25f;
    public Sound? tickingSound, completedSound, timeoutSound, failedSound;

    readonly SimpleStateMachine<State> m_state = new();
    /// <summary>
    /// m_nextChallenge waits while the pivot shrinks. m_challenge is null during that time, so
    /// OnUpdate does not draw the new dare's progress on the old one.
    /// </summary>
    Challenge? m_challenge, m_nextChallenge;
    /// <summary>
    /// m_lastCount is the count for which the lamps were last lit, so they are touched only when it
    /// changes.
    /// </summary>
    int m_lastCount, m_flashesLeft;
    float m_flashStep;

    static ClientBlackboard? Match => NetClient.Instance?.ClientBlackboard;

    public State CurrentState => m_state.State;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_state.StateEntered = OnStateEntered;
    }

    protected override void OnShowing()
    {
        CancelFlash();
        m_state.SetState(State.Active, false);
    }

    protected override void OnHiding()
    {
        CancelFlash();
        // Stops a change of dares halfway, so that Swap does not run on a hidden panel.
        if (pivot is not null) Tween.StopAll(pivot);
        attentionTransition?.Hide();

        // If the panel is hidden while one dare replaces another, it forgets both.
        m_nextChallenge = null;
    }

    protected override void OnUpdate()
    {
        if (m_challenge.OrNull() is { } challenge && Match is { } match) UpdateChallenge(challenge, match);
    }

    // ---- one dare after another ----

    public void ShowChallenge(Challenge challenge)
    {
        // Asking again for the dare on show, or for the one on its way in, must not restart the
        // change.
        if (challenge == m_challenge || (IsShowing && challenge == m_nextChallenge))
        {
            Show();
            return;
        }
        // A hidden panel has nothing to shrink, and without a pivot there is nothing to scale, so
        // the dare is set up directly.
        if (!IsShowing || pivot is null)
        {
            SetupChallenge(challenge);
            Show();
            return;
        }
        m_challenge = null;
        m_nextChallenge = challenge;
        // If a third dare arrives during the shrinking, the old tween and its Swap give way, and
        // the new one goes on from the present scale.
        Tween.StopAll(pivot);
        Tween.Scale(pivot, Vector3.Zero, shrinkDuration).Ease(EaseKind.CubicIn).Then(Swap);
    }

    void Swap()
    {
        // If the waiting dare is gone by now, the pivot still grows back, so the panel does not
        // stay shrunk.
        if (m_nextChallenge.OrNull() is { } next) SetupChallenge(next);
        // SetupChallenge has just put the scale to 1, so it has to return to zero before the
        // growth. ShowChallenge starts a swap only when there is a pivot.
        pivot!.LocalScale = Vector3.Zero;
        Tween.Scale(pivot, Vector3.One, growDuration).Ease(EaseKind.CubicOut);
    }

    void SetupChallenge(Challenge challenge)
    {
        (m_challenge, m_nextChallenge, m_lastCount) = (challenge, null, 0);
        // A change cut short by hiding may have left the pivot small.
        if (pivot is not null) pivot.LocalScale = Vector3.One;
        m_state.SetState(State.Active, false);
        // A dare that counts beyond 1 gets lamps, one that counts to 1 gets neither lamps nor bar,
        // and one that is not a count gets the bar.
        var count = challenge is Challenge_Count counted ? counted.countRequirements.count : 0;
        countToggleList?.Object.SetActive(count > 1);
        barWindow?.Object.SetActive(challenge is not Challenge_Count);
        if (count > 1) HangLamps(count);
        Write(challenge, RightEdge(challenge, count));
        if (timerSprite is not null) timerSprite.fillAmount = 1;
        timerSprite?.Object.SetActive(true);
        timerFailSprite?.Object.SetActive(false);
        HideStrikeout();
    }

    void HangLamps(int count)
    {
        if (countToggleList is not { } lamps) return;
        lamps.ClearElements();
        for (var i = 0; i < count; i++) lamps.AddElement<GUIElement_CommonToggleSprite>()?.SetToggled(false, false);
        lamps.UpdateElementPositions();
    }

    /// <summary>Where the text has to end: at whatever stands to the right of it.</summary>
    float RightEdge(Challenge challenge, int count)
    {
        // Half a step past the last lamp's centre is the edge of the row. With the list at 300, a
        // step of -40, 3 lamps and an offset of 16, the text ends at 300 - 100 - 16 = 184.
        if (count > 1 && countToggleList is { } lamps) return lamps.Object.LocalPosition.X + lamps.elementOffset.X * (count - 0.5f) - descTextValueOffset;
        if (challenge is not Challenge_Count && barWindow is { } bar) return bar.Object.LocalPosition.X + bar.LocalRect.X - descTextValueOffset;
        return window is null ? 0 : window.Object.LocalPosition.X + window.LocalRect.Right - descTextWindowRightOffset;
    }

    void Write(Challenge challenge, float right)
    {
        if (descriptionText is not { } text || window is null) return;
        var left = window.Object.LocalPosition.X + window.LocalRect.X + descTextWindowLeftOffset;
        // The text is placed by its middle: edges at 100 and 500 give a position of 300 and a
        // width of 400.
        text.Object.LocalPosition = text.Object.LocalPosition with { X = (left + right) / 2 };
        text.width = MathF.Round(right - left);
        text.text = challenge.Description;
        GUIUtils.Balance(text);
        normalDescriptionTextTheme?.ApplyToLabel(text);
        // Measured last, because the width, words, line breaks and theme all affect the printed
        // size. With the default values a printed height of 300 gives 90 + 0.4 * 250 = 190, and
        // anything up to 275 stays at the minimum of 180.
        window.height = MathF.Round(MathF.Max(descTextHeightMinimum, descTextHeightBase + descTextHeightScale * (text.PrintedSize.Y - descTextHeightSubtract)));
    }

    // ---- while a dare counts ----

    void UpdateChallenge(Challenge challenge, ClientBlackboard match)
    {
        if (challenge is not Challenge_Count counted)
        {
            if (barCurrentFillSprite is not null) barCurrentFillSprite.fillAmount = challenge.CompletionRatio;
            if (barBestFillSprite is not null) barBestFillSprite.fillAmount = challenge.BestCompletionRatio;
        }
        else if (counted.countRequirements.count > 1 && counted.Count != m_lastCount)
        {
            m_lastCount = counted.Count;
            // Starts from the first lamp each time; those already lit ignore the request, so only
            // the new ones flash.
            for (var i = 0; i < Math.Min(m_lastCount, countToggleList?.ElementCount ?? 0); i++)
                countToggleList!.GetElementAt<GUIElement_CommonToggleSprite>(i)?.SetToggled(true, true);
        }
        // Comes before the return, so that the result still appears once the dare is resolved, and
        // before the ticking check, which needs the state it sets.
        ShowStatus(match.GetLocalPlayer().challengeStatus);
        if (match.IsChallengeResolved()) return;
        var left = MathF.Max(0, match.ChallengeEndTime - match.GetCurrentGameTime());
        // With 3 seconds left of 12 the timer is a quarter full. The clamp covers a remaining time
        // longer than the active duration.
        if (timerSprite is not null) timerSprite.fillAmount = Math.Clamp(left / challenge.multiplayerRequirements.activeDuration, 0, 1);
        // The ticking must not replace a result that is already in.
        if (left <= tickingSoundDelay && CurrentState is not (State.Success or State.Fail)) m_state.SetState(State.NearTimeout, false);
    }

    /// <summary>
    /// Runs each frame while a dare is followed, so whatever it starts must bear being asked for
    /// again.
    /// </summary>
    void ShowStatus(BlackboardPlayer.ChallengeStatus status)
    {
        var theme = status switch
        {
            BlackboardPlayer.ChallengeStatus.Failed => failDescriptionTextTheme,
            BlackboardPlayer.ChallengeStatus.Successful => completeDescriptionTextTheme,
            _ => normalDescriptionTextTheme,
        };
        if (descriptionText is not null) theme?.ApplyToLabel(descriptionText);
        if (status == BlackboardPlayer.ChallengeStatus.Failed)
        {
            // Only a hidden stroke is started; otherwise each frame would set it back to width 1
            // and it would never be drawn out.
            if (failStrikeoutSprite is { Object.ActiveSelf: false } stroke)
            {
                stroke.Object.SetActive(true);
                stroke.width = 1;
                Tween.Size(stroke, new Vector2(failStrikeoutWidth, stroke.height), failStrikeoutDuration);
            }
            timerFailSprite?.Object.SetActive(true);
            timerSprite?.Object.SetActive(false);
            m_state.SetState(State.Fail, false);
        }
        else if (status == BlackboardPlayer.ChallengeStatus.Successful)
        {
            HideStrikeout();
            m_state.SetState(State.Success, false);
        }
    }

    void HideStrikeout()
    {
        if (failStrikeoutSprite is null) return;
        // Ends a stroke that is still growing, so that the next failure starts without an old
        // tween on it.
        Tween.StopAll(failStrikeoutSprite);
        failStrikeoutSprite.Object.SetActive(false);
    }

    void OnStateEntered(State state)
    {
        // The sound of time running out means failure, unless the dare forbids something: the player has then held out, and succeeds.
        var isForbidden = Match is { ChallengeFailOnComplete: true };
        var sound = state switch
        {
            State.NearTimeout => tickingSound,
            State.Success => isForbidden ? timeoutSound : completedSound,
            State.Fail => isForbidden ? failedSound : timeoutSound,
            _ => null,
        };
        SoundManager.Instance?.PlaySound(sound, SoundGroup.UI);
    }

    // ---- called from elsewhere ----

    public void ShowPauseTransition() => pauseTransition?.Show();

    public void HidePauseTransition() => pauseTransition?.Hide();

    public void ShowAttention() => attentionTransition?.Show();

    public void HideAttention() => attentionTransition?.Hide();

    /// <param name="speedScale">How many times as fast as usual the dare flashes.</param>
    public void Flash(float speedScale)
    {
        // Clears the flashes left over from an earlier call, so that two runs do not overlap.
        CancelFlash();
        (m_flashesLeft, m_flashStep) = (flashCount, flashDuration / 2 / speedScale);
        FlashOnce();
    }

    /// <summary>
    /// Calls itself at the end of each flash until the counter runs out: with m_flashesLeft at 3 it
    /// flashes three times, and the fourth call returns.
    /// </summary>
    void FlashOnce()
    {
        if (flashWidget is null || m_flashesLeft-- <= 0) return;
        SoundManager.Instance?.PlaySound(flashSound, SoundGroup.UI);
        Tween.Alpha(flashWidget, 1, m_flashStep).Ease(EaseKind.QuadInOut).PingPong(1).Then(FlashOnce);
    }

    public void CancelFlash()
    {
        // Dropping the counter as well as the tween means that a late call to FlashOnce does
        // nothing.
        m_flashesLeft = 0;
        if (flashWidget is null) return;
        Tween.StopAll(flashWidget);
        flashWidget.Alpha = 0;
    }

    /// <summary>
    /// Matches the time that Flash takes: 3 flashes of 0.5 seconds last 1.5 seconds at speed 1 and
    /// 0.75 at speed 2. The scale must be above zero.
    /// </summary>
    public float CalculateFlashAudioDuration(float speedScale) => flashDuration * flashCount / speedScale;
}
