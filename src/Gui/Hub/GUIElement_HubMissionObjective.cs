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
        GUIUtils.SetTerm(descriptionLabel, objective.Description);
        descriptionLabel?.ApplyTheme(objective.IsComplete ? descriptionCompleteTheme : descriptionNormalTheme);
        GUIUtils.SetSprite(giftSprite, "", objective.Reward is not null && reward is null);
        GUIUtils.SetSprite(rewardSprite, reward?.iconName, reward is not null);
        tickObject?.SetActive(reward is not null);
    }
}
