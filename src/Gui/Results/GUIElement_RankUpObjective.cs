namespace Vornhale.Gui;

/// <summary>A goal in the list after a run, with its star or reward.</summary>
public sealed class GUIElement_RankUpObjective : GUIElement_Base
{
    public Widget? background;
    public Sprite? icon;
    public Label? descriptionLabel;
    public GUILabelTheme? descriptionNormalTheme, descriptionCompleteTheme;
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

    public IObjective? Objective { get; private set; }

    public void Setup(IObjective objective) => Objective = objective;
}
