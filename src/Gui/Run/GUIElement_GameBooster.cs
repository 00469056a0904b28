namespace Vornhale.Gui;

/// <summary>A booster to choose, and how many there are.</summary>
public sealed class GUIElement_GameBooster : GUIElement_Base
{
    public Sprite? iconSprite;
    public Label? countLabel;
    public SceneObject? emptyObject;
    public GUIButton? button;
    public Label? tokenCostLabel;

    /// <summary>The hint to use it.</summary>
    public SceneObject? headIcon;

    public Item_Booster? BoosterItem { get; set; }
}
