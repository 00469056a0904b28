/*
 * Fills a row with one target score and marks it once the player's score reaches it. SetupScore
 * stores the target and puts the row back to its unmet look; OnFrame then checks PlayerScore, set
 * from outside, against the target in the direction given by Sorting, and shows one mark. Only
 * another SetupScore takes the mark away.
 */
namespace Vornhale.Gui;

/// <summary>The score to beat.</summary>
public sealed class GUIElement_GameTargetScore : GUIElement_Base
{
    public Sprite? iconSprite, medalSprite;
    public Label? nameLabel, scoreLabel;
    public GUILabelTheme? normalNameLabelTheme, completeNameLabelTheme;
    public GUITransition? tickTransition, starTransition, rewardTransition;
    public SceneObject? unitsIndicatorSeconds;

    int m_targetScore, m_rewardStars;
    Reward? m_reward;

    public int PlayerScore { get; set; }

    public LeaderboardSorting Sorting { get; set; } = LeaderboardSorting.Descending;

    static bool IsInSeconds => Mission.Instance is { Units: LeaderboardUnits.Second };

    public void SetupScore(TargetScore targetScore)
    {
        (m_targetScore, m_rewardStars, m_reward) = (targetScore.Score, targetScore.RewardStars, targetScore.Reward);
        if (nameLabel is not null)
        {
            nameLabel.text = targetScore.DisplayName;
            normalNameLabelTheme?.ApplyToLabel(nameLabel);
        }
        UpdateScoreText();
        var isMedal = targetScore.Source == TargetScoreSource.Medal;
        Picture(medalSprite, isMedal, targetScore.IconName);
        Picture(iconSprite, !isMedal && targetScore.IconName.Length > 0, targetScore.IconName);
        unitsIndicatorSeconds?.SetActive(IsInSeconds);
        // OnFrame only ever shows these, so a row used again would keep the mark of its former
        // target.
        tickTransition?.SnapHide();
        starTransition?.SnapHide();
        rewardTransition?.SnapHide();
    }

    static void Picture(Sprite? sprite, bool isShown, string name)
    {
        if (sprite is null) return;
        sprite.Object.SetActive(isShown);
        if (isShown) sprite.spriteName = name;
    }

    public void UpdateScoreText()
    {
        // Times are held in thousandths of a second: 83450 is written as 83.45.
        if (IsInSeconds) scoreLabel?.Write($"{m_targetScore / 1000f:N2}");
        else scoreLabel?.Write($"{m_targetScore:N0}");
    }

    protected override void OnFrame()
    {
        // A target of 0 is never met, and a tie counts as met in either order. Stars take
        // precedence over a reward, and the tick is left for targets with neither.
        if (m_targetScore == 0 || (Sorting == LeaderboardSorting.Descending ? PlayerScore < m_targetScore : PlayerScore > m_targetScore)) return;
        (m_rewardStars >= 1 ? starTransition : m_reward is not null ? rewardTransition : tickTransition)?.Show();
        if (nameLabel is not null) completeNameLabelTheme?.ApplyToLabel(nameLabel);
    }
}
