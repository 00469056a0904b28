namespace Vornhale.Gui;

/// <summary>A target of an event, and what it pays.</summary>
public sealed class GUIElement_HubMissionObjective : GUIElement_Base
{
    public Sprite? iconSprite;
    public Label? descriptionLabel;
    public GUILabelTheme? descriptionNormalTheme, descriptionCompleteTheme;
    public Sprite? giftSprite, rewardSprite;
    public SceneObject? tickObject;

    public void Setup(IObjective objective) { }
}
