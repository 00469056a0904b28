namespace Vornhale.Gui;

/// <summary>A target of an event, and what it pays.</summary>
public sealed class GUIElement_HubMissionObjective : GUIElement_Base
{
    public Sprite? iconSprite;
    public Label? descriptionLabel;
    public GUILabelTheme? descriptionNormalTheme, descriptionCompleteTheme;

    /// <summary>The reward: wrapped until the target is reached, then unwrapped.</summary>
    public Sprite? giftSprite, rewardSprite;
    public SceneObject? tickObject;

    public void Setup(IObjective objective)
    {
        // Once its reward has been paid, a target stays reached, even if the target has been raised since.
        var isReached = objective.IsComplete || objective.IsFinalised;
        var reward = isReached ? objective.Reward : null;
        GUIUtils.SetSprite(iconSprite, objective.IconName);
        if (objective is MissionMedal { Reward: Reward_Coins pay } medal)
        {
            // The icon shows which medal it is. The text names the score and, until it has been reached, the coins for it, which are only paid once.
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
