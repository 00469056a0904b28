namespace Vornhale.Gui;

/// <summary>The score to beat.</summary>
public sealed class GUIElement_GameTargetScore : GUIElement_Base
{
    public Sprite? iconSprite, medalSprite;
    public Label? nameLabel, scoreLabel;
    public GUILabelTheme? normalNameLabelTheme, completeNameLabelTheme;
    public GUITransition? tickTransition, starTransition, rewardTransition;
    public SceneObject? unitsIndicatorSeconds;

    public int PlayerScore { get; set; }

    public LeaderboardSorting Sorting { get; set; } = LeaderboardSorting.Descending;

    public void SetupScore(TargetScore targetScore) { }

    public void UpdateScoreText() { }
}
