/*
 * Fills one row from either a Challenge or a MissionMedal, whichever property is set. Each setter
 * writes the description and then picks the mark: a star when complete, otherwise a dark sprite
 * or, for challenges only, a running count. Setting null clears the stored value but leaves the
 * visuals as they were. SizeOffset gives the list the row's size, which depends on the height of
 * the description.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A goal or medal, for a list below the row of its item.</summary>
public sealed class GUIElement_GameChallenge_Orvik : GUIElement_Base
{
    const float LowText = 57, LowRow = 102, HighRow = 158, CountX = 360, NoCountX = 290;

    public Label? descriptionLabel;
    public Sprite? starSprite, darkSprite, bgSprite;
    public SceneObject? countContainer;
    public Label? countLabel;

    Challenge? m_challenge;
    MissionMedal? m_medal;

    /// <summary>
    /// Computed on each read, so ask for it after the description is set. A text height of 56 gives
    /// a row of 102, and 57 gives 158; a missing label counts as 0.
    /// </summary>
    public override Vector2 SizeOffset => new(bgSprite?.width ?? 0, (descriptionLabel?.LocalRect.Height ?? 0) < LowText ? LowRow : HighRow);

    public Challenge? Challenge
    {
        get => m_challenge;
        set
        {
            m_challenge = value;
            if (value is null) return;
            if (descriptionLabel is not null) descriptionLabel.text = value.Description;
            // An open goal that needs 3 shows its count and moves the container to X 360. One that
            // needs just 1 shows the dark sprite instead, with X at 290.
            var counts = !value.IsComplete && value is Challenge_Count { countRequirements.count: > 1 };
            if (counts) ShowCount((Challenge_Count)value);
            if (countContainer is not null)
            {
                countContainer.SetActive(counts);
                countContainer.LocalPosition = countContainer.LocalPosition with { X = counts ? CountX : NoCountX };
            }
            starSprite?.Object.SetActive(value.IsComplete);
            darkSprite?.Object.SetActive(!counts && !value.IsComplete);
        }
    }

    public MissionMedal? Medal
    {
        get => m_medal;
        set
        {
            m_medal = value;
            if (value is null) return;
            // A medal's description is a term to be translated, whereas a challenge's is written
            // as it stands.
            GUIUtils.SetTerm(descriptionLabel, value.Description);
            countContainer?.SetActive(false);
            starSprite?.Object.SetActive(value.IsComplete);
            darkSprite?.Object.SetActive(!value.IsComplete);
        }
    }

    // Shows the progress of a goal that takes several runs. A goal for a single run always shows 0, as each run begins anew.
    void ShowCount(Challenge_Count challenge)
    {
        if (countLabel is null || challenge.Count == -1) return;
        var soFar = challenge.countRequirements.persistentMode == Challenge_Count.PersistentMode.MultipleRuns
            ? SaveGameManager.GetChallengeValue(challenge.Name) : 0;
        countLabel.text = $"{soFar}/{challenge.countRequirements.count}";
    }
}
