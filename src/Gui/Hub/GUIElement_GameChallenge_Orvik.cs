namespace Vornhale.Gui;

/// <summary>A goal or medal below the row of its item.</summary>
public sealed class GUIElement_GameChallenge_Orvik : GUIElement_Base
{
    public Label? descriptionLabel;
    public Sprite? starSprite, darkSprite, bgSprite;
    public SceneObject? countContainer;
    public Label? countLabel;

    public Challenge? Challenge { get; set; }

    public MissionMedal? Medal { get; set; }
}
