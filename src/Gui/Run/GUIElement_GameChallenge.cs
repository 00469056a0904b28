/*
 * Shows one goal with either a bar, a counter or, once it is reached, a mark. Setting Challenge
 * lays everything out anew through SetupChallenge, and from then on OnFrame calls UpdateCompletion
 * to follow the progress. The description gives way to whatever stands to its right: its width
 * only shrinks until the next setup restores it.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A goal of the run, and its progress.</summary>
public sealed class GUIElement_GameChallenge : GUIElement_Base
{
    public Label? descriptionLabel;
    public int descriptionPadding = 10, defaultDescriptionWidth = 300;
    public GUILabelTheme? descriptionNormalTheme, descriptionCompleteTheme;

    /// <summary>The mark of a goal that has been reached: a tick, or a star if the goal brings one.</summary>
    public Sprite? tickSprite, starSprite;
    public Sprite? barWindow, barCurrentFillSprite, barBestFillSprite;
    public SceneObject? countContainer;
    public Label? countLabel;

    /// <summary>The mark comes down like a stamp, from this many times its size.</summary>
    public float stampScale = 2.4f, stampDuration = 0.25f;
    public Sound? stampSound;

    Challenge? m_challenge;
    /// <summary>
    /// The count that the label shows now, so that the text is rebuilt only when the number
    /// changes.
    /// </summary>
    int m_lastCount;
    float m_descriptionSize;

    public Challenge? Challenge
    {
        get => m_challenge;
        set
        {
            m_challenge = value;
            if (value is not null) SetupChallenge();
        }
    }

    protected override void OnCreated()
    {
        // Remembers the label's own width and size, which replace the default width above. This
        // must run before the first setup, which would otherwise give the letters a size of 0.
        if (descriptionLabel is not null) (defaultDescriptionWidth, m_descriptionSize) = ((int)descriptionLabel.width, descriptionLabel.size);
    }

    /// <summary>Shows a fixed text in place of a goal.</summary>
    public void ChallengeFinish(string term)
    {
        // Without a goal UpdateCompletion returns at once, so the frames that follow leave the
        // fixed text alone.
        m_challenge = null;
        if (descriptionLabel is not null)
        {
            descriptionLabel.width = defaultDescriptionWidth;
            GUIUtils.SetTerm(descriptionLabel, term);
            GUIUtils.Balance(descriptionLabel);
            descriptionCompleteTheme?.ApplyToLabel(descriptionLabel);
        }
        countContainer?.SetActive(false);
        Show(barWindow, false);
        Show(tickSprite, false);
        Show(starSprite, false);
    }

    public void SetupChallenge()
    {
        if (m_challenge is not { } challenge) return;
        var count = challenge as Challenge_Count;
        // A goal that counts to 1 gets neither counter nor bar, as "0/1" would say no more than
        // the missing mark does.
        countContainer?.SetActive(count is { countRequirements.count: > 1 });
        Show(barWindow, count is null);
        Show(tickSprite, false);
        Show(starSprite, false);
        // No real count is expected to be -1, so the first update writes the label even at 0.
        m_lastCount = -1;
        if (descriptionLabel is not null)
        {
            descriptionNormalTheme?.ApplyToLabel(descriptionLabel);

            // Goes back to the usual size, as the list may have made the letters smaller for another goal.
            (descriptionLabel.width, descriptionLabel.size) = (defaultDescriptionWidth, m_descriptionSize);
            descriptionLabel.text = challenge.Description;
        }
        // Comes after the width was restored, as ShrinkLabelToFit never widens the label.
        if (count is null && barWindow is not null) ShrinkLabelToFit(barWindow);
        UpdateCompletion();
        if (descriptionLabel is not null) GUIUtils.Balance(descriptionLabel);
    }

    protected override void OnFrame() => UpdateCompletion();

    public void UpdateCompletion()
    {
        if (m_challenge is not { } challenge) return;
        if (challenge.CompletionRatio >= 1)
        {
            ShowComplete(challenge, challenge.RewardStars < 1 ? tickSprite : starSprite);
        }
        else if (challenge is not Challenge_Count count)
        {
            if (barCurrentFillSprite is not null) barCurrentFillSprite.fillAmount = challenge.CompletionRatio;
            if (barBestFillSprite is not null) barBestFillSprite.fillAmount = challenge.BestCompletionRatio;
        }
        else if (count.countRequirements.count >= 2 && count.Count != m_lastCount && countLabel is not null)
        {
            m_lastCount = count.Count;
            countLabel.text = $"{count.Count}/{count.countRequirements.count}";
            // A longer number, such as 10 after 9, can reach further to the left, so the room is
            // measured again after each change.
            ShrinkLabelToFit(countLabel);
        }
    }

    void ShowComplete(Challenge challenge, Sprite? sign)
    {
        // The visible mark doubles as the sign that completion has been handled, so this runs once
        // per setup although UpdateCompletion calls it on each frame.
        if (sign is null || sign.Object.ActiveSelf) return;
        countContainer?.SetActive(false);
        Show(barWindow, false);
        Show(sign, true);
        // Measured while the mark has its normal size, before the stamp enlarges it.
        ShrinkLabelToFit(sign);
        if (descriptionLabel is not null) descriptionCompleteTheme?.ApplyToLabel(descriptionLabel);
        // The flag belongs to the goal, not to this element, so setting up the same goal again
        // shows the mark without stamp or sound.
        if (challenge.IsStamped) return;
        challenge.IsStamped = true;
        sign.Object.LocalScale = new Vector3(stampScale);
        Tween.Scale(sign.Object, Vector3.One, stampDuration).Ease(EaseKind.QuadIn);
        SoundManager.Instance?.PlaySound(stampSound, SoundGroup.UI);
    }

    static void Show(Sprite? sprite, bool isShown)
    {
        if (sprite is null) return;
        // Ends a stamp still in progress, which would otherwise go on changing the scale that is
        // reset here.
        Tween.StopAll(sprite.Object);
        sprite.Object.LocalScale = Vector3.One;
        sprite.Object.SetActive(isShown);
    }

    /// <summary>Keeps the text clear of a widget to the right of it.</summary>
    public void ShrinkLabelToFit(Widget widget)
    {
        if (descriptionLabel is null) return;
        // The room runs from the label's position to the widget's left edge, less the padding.
        // With the edge at 260 and the label at 20, it is 240 - 10 = 230, so a label 300 wide is
        // narrowed to 230.
        var room = MathF.Round(Widget.BoundsOf(widget.Object, Object).Min.X - descriptionLabel.Object.LocalPosition.X) - descriptionPadding;
        if (room >= descriptionLabel.width) return;
        descriptionLabel.width = room;
        GUIUtils.Balance(descriptionLabel);
    }
}
