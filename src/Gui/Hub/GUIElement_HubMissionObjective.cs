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
        var reward = objective.IsComplete ? objective.Reward : null;
        GUIUtils.SetSprite(iconSprite, objective.IconName);
        if (objective is MissionMedal { Reward: Reward_Coins pay } medal)
        {
            // Its metal can be seen. Its coins are paid once, however often the ride comes again.
            var target = $"{medal.ScoreUnits.FormatScore(medal.Score)} {LeaderboardManager.Instance?.GetUnitsString(medal.ScoreUnits, medal.Score)}";
            if (!medal.IsComplete) GUIUtils.SetTerm(descriptionLabel, "EVENT_TARGET", target, pay.coins.ToString("N0", Localisation.NumberFormat));
            else if (descriptionLabel is not null) descriptionLabel.text = target;
        }
        else
        {
            GUIUtils.SetTerm(descriptionLabel, objective.Description);
        }
        descriptionLabel?.ApplyTheme(objective.IsComplete ? descriptionCompleteTheme : descriptionNormalTheme);
        GUIUtils.SetSprite(giftSprite, "", objective.Reward is not null && reward is null);
        GUIUtils.SetSprite(rewardSprite, reward?.iconName, reward is not null);
        tickObject?.SetActive(reward is not null);
    }
}
