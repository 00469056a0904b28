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

    Item_Booster? m_booster;

    public Item_Booster? BoosterItem
    {
        get => m_booster;
        set
        {
            m_booster = value;
            if (value is null) return;
            if (iconSprite is not null) iconSprite.spriteName = value.IconName;
            if (tokenCostLabel is not null) tokenCostLabel.text = $"x{Mission.Instance?.GetSecondchanceCost()}";
            if (countLabel is not null) countLabel.text = $"{Math.Max(0, value.CurrentCount):N0}";
            countLabel?.Object.SetActive(true);
            emptyObject?.SetActive(false);
        }
    }

    /// <param name="onClick">Heard once for each click, however often this element is used again.</param>
    public void Offer(Item_Booster booster, Action<GUIButton> onClick)
    {
        BoosterItem = booster;
        headIcon?.SetActive(false);
        GUIUtils.Listen(button, onClick);
    }
}
