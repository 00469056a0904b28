/*
 * Copies icon, name and rule from the current mission once per showing, then checks on each update
 * whether the rule must make way.
 */
namespace Vornhale.Gui;

/// <summary>Shows the name of the event during its run, and at first also its rule.</summary>
public sealed class GUIPiece_GameEvent : GUIPiece
{
    public Sprite? iconSprite;
    public Label? nameLabel, descriptionLabel;
    public GUITransition? descriptionTransition;
    public float descriptionShowDuration = 5;

    protected override void OnShowing()
    {
        // Without a mission, icon and texts keep what they held before.
        if (Mission.Instance is not { } mission) return;
        if (iconSprite is not null) iconSprite.spriteName = mission.IconName;
        GUIUtils.SetTerm(nameLabel, mission.DisplayName);
        if (descriptionLabel is not null) descriptionLabel.text = mission.Description;
    }

    protected override void OnUpdate()
    {
        // A visible combo ends the rule early, even before descriptionShowDuration is over. Once
        // the time is up, Hide is called again on each update.
        if (TimeSinceShow > descriptionShowDuration || Get<GUIPiece_GameScore>() is { comboTransition.IsShowing: true }) descriptionTransition?.Hide();
    }
}
