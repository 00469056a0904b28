namespace Vornhale.Gui;

/// <summary>A booster to choose, and how many of them the player has.</summary>
public sealed class GUIElement_GameBooster : GUIElement_Base
{
    public Sprite? iconSprite;
    public Label? countLabel;
    public SceneObject? emptyObject;
    public GUIButton? button;
    public Label? tokenCostLabel;

    /// <summary>Points at the booster, as a hint to use it or because it is selected.</summary>
    public SceneObject? headIcon;

    /// <summary>The key that uses a booster. Shown only on the one that this key would use.</summary>
    public SceneObject? keySign;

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

    /// <param name="onClick">Called once for each click, even if this element has been set up several times.</param>
    public void Offer(Item_Booster booster, Action<GUIButton> onClick)
    {
        BoosterItem = booster;
        headIcon?.SetActive(false);
        GUIUtils.Listen(button, onClick);
    }
}
