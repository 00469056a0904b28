namespace Vornhale.Gui;

/// <summary>A goal on offer.</summary>
public sealed class GUIElement_HubChallenge : GUIElement_Base
{
    public Sprite? iconSprite, medalIconSprite;
    public Label? descriptionLabel;
    public GUILabelTheme? descriptionEnabledTheme, descriptionDisabledTheme;
    public GUIButton? skipButton;

    IObjective? m_objective;

    public IObjective? Objective
    {
        get => m_objective;
        set
        {
            m_objective = value;
            if (value is MissionMedal medal) Show(medal, GUIUtils.GetTermTranslation(medal.Description), canBeReached: true, canBeSkipped: false);
            else if (value is Challenge challenge) Show(challenge, challenge.Description, challenge.HasBasicRequirements, challenge.HasBasicRequirements);
        }
    }

    /// <summary>Buys this goal.</summary>
    public Item_ChallengeStar? ChallengeStar { get; set; }

    void Show(IObjective objective, string description, bool canBeReached, bool canBeSkipped)
    {
        GUIUtils.SetSprite(medalIconSprite, objective.IconName, objective is MissionMedal);
        GUIUtils.SetSprite(iconSprite, objective.IconName, objective is not MissionMedal);
        if (iconSprite is not null) iconSprite.flipX = objective is Challenge { mirrorMode: true };
        if (descriptionLabel is not null) descriptionLabel.text = description;
        descriptionLabel?.ApplyTheme(canBeReached ? descriptionEnabledTheme : descriptionDisabledTheme);
        skipButton?.Object.SetActive(canBeSkipped);
    }
}
