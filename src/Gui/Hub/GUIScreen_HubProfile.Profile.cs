/*
 * Shows the rank, the difficulty and the highest combo on the profile tab. OnProfileTabSelected
 * fills in all three; a click on a difficulty button sets CurrentDifficulty and then runs
 * UpdateDifficulty and UpdateMaxCombo again, as both read it through IsEasy. The window's width
 * depends on the printed name and the stars, so FillWindow runs after the rank's name has been
 * set.
 */
namespace Vornhale.Gui;

// Rank, difficulty, and how far a combo may grow.
public sealed partial class GUIScreen_HubProfile
{
    public const string ShownDifficultyHintKey = "shown_difficulty_hint";

    /// <summary>
    /// Without a RankManager this and IsHard are both false, so neither button is marked.
    /// </summary>
    static bool IsEasy => RankManager.Instance?.CurrentDifficulty == Difficulty.Easy;

    static bool IsHard => RankManager.Instance?.CurrentDifficulty == Difficulty.Hard;

    void OnProfileTabSelected()
    {
        var page = profileTab;
        if (RankManager.Instance is { } ranks)
        {
            if (page.playerRankLabel is not null) page.playerRankLabel.text = ranks.CurrentRank.ToString();
            GUIUtils.SetTerm(page.playerRankNameLabel, ranks.CurrentRankDescriptor?.name);
            FillWindow(page, ranks);
        }
        UpdateDifficulty();
        UpdateMaxCombo();
    }

    void OnProfileTabDeselected() => profileTab.comboTransition?.Hide();

    // Fills the window with the stars of the rank, and makes it as wide as the stars and the rank's name need.
    static void FillWindow(ProfileTab page, RankManager ranks)
    {
        page.starsList?.ClearElements();
        var nameEdge = page.playerRankNameLabel is { } name ? name.Object.LocalPosition.X + name.PrintedSize.X + page.windowNamePadding : 0;
        var hasAll = ChallengeManager.Instance is { HasAllStars: true };
        page.allRanksCompleteObject?.SetActive(hasAll);
        page.starsObject?.SetActive(!hasAll);
        float starEdge = page.allRanksCompleteWindowMinWidth;
        if (!hasAll && page.starsList is { } stars)
        {
            // If there is no descriptor, the comparison with null is false and no star is added.
            // With 5 stars to complete and 3 earned, the indexes 0 to 2 are filled.
            for (var i = 0; i < ranks.CurrentRankDescriptor?.starsToComplete; i++)
                stars.AddElement<GUIElement_CommonStar>()?.Setup(i < ranks.StarsForCurrentRank, glowWhenFilled: true);

            // If there are many stars, they are closer to each other.
            stars.spacing = MathF.Min(page.starStep, page.starsWidth / Math.Max(1, stars.ElementCount));
            // Uses the spacing just set, and has to run before AccumulatedSizeOffset is read. With
            // a starStep of 40, a starsWidth of 200 and 8 stars, the spacing is 25.
            stars.UpdateElementPositions();
            starEdge = stars.Object.LocalPosition.X + stars.AccumulatedSizeOffset.X + page.windowStarsPadding;
        }
        if (page.window is not null) page.window.width = MathF.Max(nameEdge, starEdge);
    }

    void UpdateDifficulty()
    {
        var page = profileTab;
        Choose(page.easyDifficultyButton, page.easyDifficultyLabel, IsEasy);
        Choose(page.hardDifficultyButton, page.hardDifficultyLabel, IsHard);
        // Once a difficulty other than easy has been in use here, the hint does not come back,
        // even on easy.
        if (!IsEasy) Preferences.SetInt(ShownDifficultyHintKey, 1);
        GUITransitionUtils.SetVisibleAll(page.difficultyHintTransitions, IsEasy && Preferences.GetInt(ShownDifficultyHintKey) == 0);
        GUITransitionUtils.SetVisibleAll(page.hardDifficultyTransitions, IsHard);

        void Choose(GUIButton? button, Label? label, bool isChosen)
        {
            if (button is not null) button.IsSelected = isChosen;
            if (label is null) return;
            label.ApplyTheme(isChosen ? page.enabledDifficultyLabelTheme : page.disabledDifficultyLabelTheme);
            label.size = isChosen ? page.enabledDifficultyLabelSize : page.disabledDifficultyLabelSize;
        }
    }

    void OnDifficultyButtonClicked(GUIButton button)
    {
        var (page, isEasy) = (profileTab, button == profileTab.easyDifficultyButton);
        if (RankManager.Instance is not { } ranks) return;
        if (isEasy ? IsEasy : IsHard)
        {
            // The click may have deselected the button, though its difficulty still applies.
            button.IsSelected = true;
            return;
        }
        ranks.CurrentDifficulty = isEasy ? Difficulty.Easy : Difficulty.Hard;
        SoundManager.Instance?.PlaySound(isEasy ? page.easyDifficultySound : page.hardDifficultySound, SoundGroup.UI);
        UpdateDifficulty();
        UpdateMaxCombo();
        GUIMaxCombo.Jolt(page.comboPunchPivot, page.comboPunchScale, page.comboPunchDuration);
    }

    void UpdateMaxCombo()
    {
        // A maximum below the minimum is not shown; the label and the textures stay as they were.
        if (StuntManager.Instance is not { } stunts || stunts.MaxCombo < stunts.MinCombo) return;
        if (profileTab.comboMaxLabel is not null) profileTab.comboMaxLabel.text = stunts.MaxCombo.ToString();
        // Any difficulty but easy gets the hard texture.
        GUIMaxCombo.ShowStep(profileTab.comboFillRenderers, IsEasy ? profileTab.easyComboFillTexture : profileTab.hardComboFillTexture);
        profileTab.comboTransition?.Show();
    }
}
