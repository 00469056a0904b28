namespace Vornhale.Gui;

using GiftType = GUIPiece_GiftBag.GiftType;

/// <summary>A button of the gift row, of the map, of the results, or of a <see cref="GUIPiece_TitleCenter"/>.</summary>
public sealed partial class Title_Button : GUIButton
{
    public SceneObject? Contain, videoAdContain, headIcon;
    public Label? iconName, TokenCountlabel, Timerlabel, namelabel;
    public Sprite? icon, videoIcon, TokenSprite;
    public Action? action;
    public Action<GiftType>? actionIndexEvent;

    GiftType m_type;

    public GiftType Type
    {
        get => m_type;
        set
        {
            m_type = value;
            Object.Name = "button_" + value;
            if (value == GiftType.videoAd)
            {
                Contain?.SetActive(false);
                videoAdContain?.SetActive(true);
                ShowAsCoins();
                ResetAdWatch();
                return;
            }
            GUIUtils.SetTerm(iconName, "Gift_" + value);
            GUIUtils.SetSprite(icon, "icon_giftbag_" + value);
        }
    }

    /// <summary>Gives the button the name and picture of an action in a <see cref="GUIPiece_TitleCenter"/>.</summary>
    public void Init(string key)
    {
        Object.Name = key + "_Button";
        GUIUtils.SetTerm(iconName, ("title_" + key).ToUpperInvariant());
        GUIUtils.SetSprite(icon, SetIcon(key, false));
    }

    public string SetIcon(string text, bool flag) => "icon_" + text;

    protected override void DoClick()
    {
        action?.Invoke();
        actionIndexEvent?.Invoke(m_type);
    }
}
