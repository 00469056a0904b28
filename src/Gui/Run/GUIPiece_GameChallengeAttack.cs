/*
 * Presents one timed goal from its announcement to its end. SetChallenge resets the whole panel
 * for a new goal, UpdateTimer then drains the timer or strikes the goal out, and HideChallenge
 * takes it away. The panel can be hidden and shown in between without losing the goal, because a
 * flag records whether there is one.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>The one goal that counts now, and the time left to reach it.</summary>
public sealed class GUIPiece_GameChallengeAttack : GUIPiece
{
    public GUIElement_GameChallenge? challengeElement;
    public GUITransition? challengeTransition, attentionTransition, pauseTransition;
    public float attentionShowDuration = 3;
    public Sprite? timerSprite, timerFailSprite;
    public Sprite? failStrikeoutSprite;
    public int failStrikeoutWidth = 1200;
    public float failStrikeoutDuration = 0.25f;
    public Label? scoreLabel;
    public Sound? tickSound;

    LastSeconds m_lastSeconds;
    /// <summary>
    /// Changed only by SetChallenge and HideChallenge. OnHiding leaves it alone, so that OnShowing
    /// knows whether to bring the goal back.
    /// </summary>
    bool m_isChallengeThere;

    public void SetChallenge(Challenge challenge)
    {
        if (challengeElement is not null) challengeElement.Challenge = challenge;
        challengeTransition?.Show();
        m_isChallengeThere = true;
        scoreLabel?.Object.SetActive(false);
        if (timerSprite is not null) timerSprite.fillAmount = 1;
        timerSprite?.Object.SetActive(true);
        timerFailSprite?.Object.SetActive(false);
        failStrikeoutSprite?.Object.SetActive(false);
        attentionTransition?.Show();
        // Drops the call left from an earlier goal. With the default 3 seconds, a goal set 2
        // seconds after the last would otherwise lose its attention sign after 1.
        CancelCall(HideAttention);
        CallLater(HideAttention, attentionShowDuration);
    }

    public void ShowChallengePoints(int points)
    {
        if (scoreLabel is null) return;
        scoreLabel.Write($"+{points:N0}");
        scoreLabel.Object.SetActive(true);
        Tween.StopAll(scoreLabel.Object);
        // A punch that was stopped halfway leaves the label at an odd size, and the next one would
        // start from there.
        scoreLabel.Object.LocalScale = Vector3.One;
        Tween.Scale(scoreLabel.Object, new Vector3(1.25f), 0.5f).Ease(EaseKind.Punch);
    }

    /// <param name="ratio">Share of the time that is left.</param>
    public void UpdateTimer(float ratio)
    {
        // Turns the share into seconds: 0.25 of a 20-second goal is 5. Without a goal the result
        // is 0.
        m_lastSeconds.Tick(ratio * (challengeElement?.Challenge?.multiplayerRequirements.activeDuration ?? 0), tickSound);
        timerSprite?.Object.SetActive(ratio > 0);
        timerFailSprite?.Object.SetActive(ratio <= 0);
        if (ratio > 0)
        {
            if (timerSprite is not null) timerSprite.fillAmount = ratio;
        }
        else if (failStrikeoutSprite is { Object.ActiveSelf: false } stroke)
        {
            // Being active also marks the stroke as drawn, so further calls at 0 do not restart
            // it. SetChallenge switches it off again for the next goal.
            stroke.Object.SetActive(true);
            stroke.width = 1;
            Tween.Value(this, 1, failStrikeoutWidth, failStrikeoutDuration, width => stroke.width = width);
        }
    }

    public void HideChallenge()
    {
        m_isChallengeThere = false;
        challengeTransition?.Hide();
    }

    public void HideAttention()
    {
        // When this is called early, the delayed call is still pending and could cut short a later
        // attention sign.
        CancelCall(HideAttention);
        attentionTransition?.Hide();
    }

    /// <summary>Brings back the goal, if there is one, after the panel has made way for a photo.</summary>
    protected override void OnShowing() => challengeTransition?.SetVisible(m_isChallengeThere, snap: false);

    protected override void OnHiding() => challengeTransition?.Hide();

    protected override void OnUpdate() => pauseTransition?.SetVisible(GUIScreen.Get<GUIScreen_GamePause>() is { IsOpen: true }, snap: false);
}
