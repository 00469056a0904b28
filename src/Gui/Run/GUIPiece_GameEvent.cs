namespace Vornhale.Gui;

/// <summary>The name of the event that is being ridden, and at first its rule.</summary>
public sealed class GUIPiece_GameEvent : GUIPiece
{
    public Sprite? iconSprite;
    public Label? nameLabel, descriptionLabel;
    public GUITransition? descriptionTransition;
    public float descriptionShowDuration = 5;
}
