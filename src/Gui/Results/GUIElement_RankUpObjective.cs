/*
 * Fills one row of a list of goals. Setup picks one of three layouts by the kind of goal (a medal,
 * a starting mount or a plain description), writes the texts, colours the row by whether the goal
 * is complete and leaves the star or reward to ShowEnd. A row can be set up again for another
 * goal: the containers are switched afresh, and Return fetches back a star or picture that an
 * animation has moved away. OnCreated must run before Setup, because it notes the defaults used
 * for goals without a picture of their own.
 */
using System.Numerics;

namespace Vornhale.Gui;

/// <summary>A goal in the list after a run, with its star or reward.</summary>
public sealed class GUIElement_RankUpObjective : GUIElement_Base
{
    public Widget? background;
    public Sprite? icon;
    public Label? descriptionLabel;
    public GUILabelTheme? descriptionNormalTheme, descriptionCompleteTheme;

    /// <summary>Shows how far the player has come with a goal that takes several runs. The description makes room for it.</summary>
    public Label? countLabel;

    /// <summary>Colours of the paper, and of the disc behind the gift, before and after the goal is reached.</summary>
    public Colour normalColour = Colour.White, completeColour = Colour.White, normalGiftColour = Colour.White, completeGiftColour = Colour.White;
    public Widget? fadeWidget;
    public SceneObject? medalObjectiveContainer;
    public Sprite? medalIcon;
    public Label? medalNameLabel, medalMissionNameLabel;
    public string medalMissionNameTerm = "ON_MISSION_NAME";
    public SceneObject? starCountObjectiveContainer;
    public Label? starCountLabel, starCountMissionLabel;
    public string starCountMissionTerm = "ON_MISSION_NAME";
    public SceneObject? starContainer;
    public Sprite? starSprite, starGlowSprite, starBackgroundSprite;
    public SceneObject? rewardContainer;
    public Sprite? rewardIconSprite, rewardIconBackgroundSprite;

    /// <summary>Shown instead of a reward that is not earned yet.</summary>
    public Sprite? rewardAheadSprite;

    /// <summary>Size of the reward's picture: the first for signs, whose names begin with "icon", the second for everything else, such as mounts.</summary>
    public float rewardSignSize = 80, rewardPictureSize = 170;

    const float WordGap = 24;

    /// <summary>
    /// Read once at creation, because Setup overwrites the sprites and their first names could not
    /// be read back later.
    /// </summary>
    string m_usualIcon = "", m_usualGift = "";
    float m_descriptionWidth;

    public IObjective? Objective { get; private set; }

    protected override void OnCreated() =>
        (m_usualIcon, m_usualGift, m_descriptionWidth) = (icon?.spriteName ?? "", rewardIconSprite?.spriteName ?? "", descriptionLabel?.width ?? 0);

    public void Setup(IObjective objective)
    {
        // Must be set before the layouts are filled, as Dress reads it without a null check.
        Objective = objective;
        GUIUtils.SetSprite(icon, objective.IconName.Length > 0 ? objective.IconName : m_usualIcon);
        medalObjectiveContainer?.SetActive(objective is MissionMedal);
        starCountObjectiveContainer?.SetActive(objective is MissionStartingMount);
        descriptionLabel?.Object.SetActive(objective is not MissionMedal and not MissionStartingMount);
        // Only a challenge that is not complete passes its tally; other goals pass the default
        // value. The width noted at creation gives each goal the same starting point, whatever the
        // row showed before.
        GUIElement_HubChallenge.ShowCount(objective is Challenge { IsComplete: false } goal ? goal.Tally : default, countLabel, descriptionLabel,
            m_descriptionWidth);
        switch (objective)
        {
            case MissionMedal medal:
                // Replaces the icon set above: the medal's own icon goes into medalIcon, while the
                // row's icon shows the mission.
                GUIUtils.SetSprite(icon, medal.mission?.IconName);
                GUIUtils.SetSprite(medalIcon, medal.IconName);
                if (medalNameLabel is not null)
                    medalNameLabel.text = $"{GUIUtils.GetTermTranslation(medal.Description)}  {medal.ScoreUnits.FormatScore(medal.score)}";
                Dress(medalNameLabel);
                // The mission is named only if it differs from the current one.
                medalMissionNameLabel?.Object.SetActive(medal.mission?.Name != Mission.Instance?.Name);
                NameMission(medalMissionNameLabel, medalMissionNameTerm, medal.mission);
                break;
            case MissionStartingMount mount:
                NameMission(starCountMissionLabel, starCountMissionTerm, mount.mission);
                Dress(starCountMissionLabel);
                if (starCountLabel is null) break;
                // The text must be set before the label is measured for the mission's name beside
                // it. A number at X 10 that prints 40 wide puts the name at 10 + 40 + 24 = 74.
                starCountLabel.text = mount.requiredStars.ToString();
                if (starCountMissionLabel?.Object is { } place)
                    place.LocalPosition = place.LocalPosition with { X = starCountLabel.Object.LocalPosition.X + starCountLabel.PrintedSize.X + WordGap };
                break;
            default:
                if (descriptionLabel is not null)
                {
                    descriptionLabel.text = objective.Description;
                    GUIUtils.Balance(descriptionLabel);
                }
                Dress(descriptionLabel);
                break;
        }
        if (background is not null) background.colour = objective.IsComplete ? completeColour : normalColour;
        if (rewardIconBackgroundSprite is not null) rewardIconBackgroundSprite.colour = objective.IsComplete ? completeGiftColour : normalGiftColour;
        ShowEnd(objective);
    }

    void Dress(Label? label)
    {
        if (label is not null) (Objective!.IsComplete ? descriptionCompleteTheme : descriptionNormalTheme)?.ApplyToLabel(label);
    }

    static void NameMission(Label? label, string term, Mission? mission) => GUIUtils.SetTerm(label, term, GUIUtils.GetTermTranslation(mission?.DisplayName));

    // Shows the star or reward at the end of the row. If it has flown away from there, it is brought back.
    void ShowEnd(IObjective objective)
    {
        // Stars go before a reward: a goal with stars does not show its reward, and shows the star
        // only once it is complete. A reward has its place from the start, with rewardAheadSprite
        // enabled until the goal is reached.
        var hasStars = objective.RewardStars != 0;
        starContainer?.SetActive(hasStars && objective.IsComplete);
        rewardContainer?.SetActive(!hasStars && objective.Reward is not null);
        if (hasStars && objective.IsComplete)
        {
            Return(starSprite, starContainer);
            if (starBackgroundSprite is not null) starBackgroundSprite.Enabled = true;
            if (starGlowSprite is not null) starGlowSprite.Enabled = false;
        }
        else if (!hasStars && objective.Reward is { } reward)
        {
            Return(rewardIconSprite, rewardContainer);
            GUIUtils.SetSprite(rewardIconSprite, reward.iconName.Length > 0 ? reward.iconName : m_usualGift, objective.IsComplete);
            // The space belongs to the test: "icon hat" gets rewardSignSize, "iconhat" gets
            // rewardPictureSize. The reward's own name is tested, so an empty name, which shows
            // the usual gift, also gets rewardPictureSize.
            if (rewardIconSprite is { } picture)
                picture.width = picture.height = reward.iconName.StartsWith("icon ", StringComparison.Ordinal) ? rewardSignSize : rewardPictureSize;
            if (rewardIconBackgroundSprite is not null) rewardIconBackgroundSprite.Enabled = true;
            if (rewardAheadSprite is not null) rewardAheadSprite.Enabled = !objective.IsComplete;
        }
    }

    static void Return(Sprite? sprite, SceneObject? home)
    {
        if (sprite is null || home is null) return;
        // A tween that is still running would pull the sprite away again. The new parent comes
        // before the local values, since they are relative to it.
        Tween.StopAll(sprite.Object);
        sprite.Object.SetActive(true);
        sprite.Object.SetParent(home, keepWorldPose: false);
        (sprite.Object.LocalPosition, sprite.Object.LocalRotation, sprite.Object.LocalScale) = (Vector3.Zero, Quaternion.Identity, Vector3.One);
        sprite.Enabled = true;
    }
}
