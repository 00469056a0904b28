namespace Vornhale.Gui;

/// <summary>A target of an event, and what it pays.</summary>
public sealed class GUIElement_HubMissionObjective : GUIElement_Base
{
    public Sprite? iconSprite;
    public Label? descriptionLabel;
    public GUILabelTheme? descriptionNormalTheme, descriptionCompleteTheme;

    /// <summary>Wrapped as long as the target is not reached.</summary>
    public Sprite? giftSprite, rewardSprite;
    public SceneObject? tickObject;

    public void Setup(IObjective objective)
    {
        // What was once paid stays taken, also where more is asked for by now.
        var isReached = objective.IsComplete || objective.IsFinalised;
        var reward = isReached ? objective.Reward : null;
        GUIUtils.SetSprite(iconSprite, objective.IconName);
        if (objective is MissionMedal { Reward: Reward_Coins pay } medal)
        {
            // Its metal can be seen. Its coins are paid once, however often the ride comes again.
            var target = $"{medal.ScoreUnits.FormatScore(medal.Score)} {LeaderboardManager.Instance?.GetUnitsString(medal.ScoreUnits, medal.Score)}";
            if (!isReached) GUIUtils.SetTerm(descriptionLabel, "EVENT_TARGET", target, pay.coins.ToString("N0", Localisation.NumberFormat));
            else if (descriptionLabel is not null) descriptionLabel.text = target;
        }
        else
        {
            GUIUtils.SetTerm(descriptionLabel, objective.Description);
        }
        descriptionLabel?.ApplyTheme(isReached ? descriptionCompleteTheme : descriptionNormalTheme);
        GUIUtils.SetSprite(giftSprite, "", objective.Reward is not null && reward is null);
        GUIUtils.SetSprite(rewardSprite, reward?.iconName, reward is not null);
        tickObject?.SetActive(reward is not null);
    }
}
