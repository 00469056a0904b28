namespace Vornhale.Gui;

/// <summary>A goal on offer, or the next medal to win.</summary>
public sealed class GUIElement_HubChallenge : GUIElement_Base
{
    public Sprite? iconSprite, medalIconSprite;
    public Label? descriptionLabel;
    public GUILabelTheme? descriptionEnabledTheme, descriptionDisabledTheme;
    public GUIButton? skipButton;

    /// <summary>What the goal's star costs in the shop.</summary>
    public Label? skipPriceLabel;
    public Sprite? skipMoneySprite;

    /// <summary>The progress of a goal that takes several runs; the description makes room for it.</summary>
    public Label? countLabel;

    const float CountGap = 24;

    IObjective? m_objective;
    string m_usualIcon = "";
    float m_descriptionWidth;

    protected override void OnCreated() => (m_usualIcon, m_descriptionWidth) = (iconSprite?.spriteName ?? "", descriptionLabel?.width ?? 0);

    public IObjective? Objective
    {
        get => m_objective;
        set
        {
            m_objective = value;
            if (value is MissionMedal medal)
                Show(medal, $"{GUIUtils.GetTermTranslation(medal.Description)}: {medal.ScoreUnits.FormatScore(medal.Score)}", canBeReached: true,
                    canBeSkipped: false);
            else if (value is Challenge challenge) Show(challenge, challenge.Description, challenge.HasBasicRequirements, challenge.HasBasicRequirements);
        }
    }

    /// <summary>The item with which this goal can be bought.</summary>
    public Item_ChallengeStar? ChallengeStar { get; set; }

    /// <param name="goal">A goal that is on offer.</param>
    /// <param name="number">Index of the goal among all those on offer. Each index has its own star in the shop.</param>
    public void Show(Challenge goal, int number)
    {
        Objective = goal;
        ChallengeStar = ItemManager.Instance?.GetItemSet("challenge_star")?.itemsList.ElementAtOrDefault(number) as Item_ChallengeStar;
        if (ChallengeStar is null) skipButton?.Object.SetActive(false);
        else if (skipPriceLabel is not null) skipPriceLabel.text = ChallengeStar.Price.ToString("N0", Localisation.NumberFormat);
        GUIUtils.SetSprite(skipMoneySprite, ChallengeStar is { IsPaidWithTokens: false } ? "gui_icon_coin" : "gui_icon_token");
        skipButton?.ShowWhetherAffordable(ChallengeStar);
    }

    /// <summary>Opens the shop on the star of this goal. Returns false if there is no star, or if another screen is just opening.</summary>
    public bool GoToStar()
    {
        if (ChallengeStar is not { } star || GUIScreen.Get<GUIScreen_HubShop>() is not { } shop) return false;
        shop.SetPruductTabs(true);
        shop.SelectItem(star);
        return GUIScreen_HubScreenTransition.TransitionTo(shop, "shop");
    }

    /// <summary>
    /// Whether there are open goals for riding the mountain in the other direction. Goals that are only offered once the player owns more mountains do not
    /// count yet.
    /// </summary>
    public static bool WaitOtherWay(Mission? mission) => mission is not null
        && mission.challenges.Exists(goal => goal.mirrorMode != mission.MirrorMode && !goal.IsDone && goal.CheckUnlockChallenge());

    /// <summary>Says why there are no goals, in the place where they would be listed.</summary>
    public static void ShowNone(SceneObject? notice, bool isShown)
    {
        notice?.SetActive(isShown);
        notice?.Get<TermLabel>()?.Show(WaitOtherWay(Mission.Instance) ? "PROFILE_NO_GOALS" : "GOALS_NONE_HERE");
    }

    void Show(IObjective objective, string description, bool canBeReached, bool canBeSkipped)
    {
        GUIUtils.SetSprite(medalIconSprite, objective.IconName, objective is MissionMedal);

        // A goal without a picture gets the usual one, as the row may have shown another goal with its own.
        GUIUtils.SetSprite(iconSprite, objective.IconName.Length > 0 ? objective.IconName : m_usualIcon, objective is not MissionMedal);
        if (iconSprite is not null) iconSprite.flipX = objective is Challenge { mirrorMode: true };
        if (descriptionLabel is not null) descriptionLabel.text = description;
        ShowCount((objective as Challenge)?.Tally ?? default, countLabel, descriptionLabel, m_descriptionWidth);
        if (descriptionLabel is not null) GUIUtils.Balance(descriptionLabel);
        descriptionLabel?.ApplyTheme(canBeReached ? descriptionEnabledTheme : descriptionDisabledTheme);
        skipButton?.Object.SetActive(canBeSkipped);
    }

    /// <summary>Writes "3/4", or nothing if there is nothing to count.</summary>
    /// <param name="width">Width of the description if there is no count beside it.</param>
    internal static void ShowCount((int SoFar, int Target) tally, Label? count, Label? description, float width)
    {
        if (count is null) return;
        count.text = tally.Target > 0 ? $"{tally.SoFar}/{tally.Target}" : "";
        if (description is not null) description.width = width - (tally.Target > 0 ? count.PrintedSize.X + CountGap : 0);
    }
}
