namespace Vornhale.Gui;

/// <summary>Sells the place in view of the map.</summary>
public sealed class GUIPiece_HubMissionButtons : GUIPiece
{
    public GUITransition? CollectOffsetTransition;
    public GUIButton? BuyButtonLeft, BuyButtonRight, GiftButton;
    public Label? CostLabel;
    public Sprite? ButtonIconSprite;
    public Sound? m_BuySound;

    public void SetPrice() { }

    public void Set2Button() { }

    public void Set1Button() { }

    /// <summary>Marks as new what the mission makes available.</summary>
    public void ItemRequirementMission(ItemSet itemSet) { }
}
