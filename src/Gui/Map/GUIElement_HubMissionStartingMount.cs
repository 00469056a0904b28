namespace Vornhale.Gui;

/// <summary>A mount to start on, or the stars that it still needs.</summary>
public sealed class GUIElement_HubMissionStartingMount : GUIElement_Base
{
    public Sprite? iconSprite;
    public GUIButton? button;
    public Colour disabledSpriteColour = new(0.5f, 0.5f, 0.5f);
    public Label? starCountLabel;

    public MissionStartingMount? MissionStartingMount { get; set; }

    public bool IsSelected { get; set; }
}
