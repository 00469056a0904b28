/*
 * Shows a linked account as a row with name and icon; Setup may run again, as it also switches the
 * strikeout off.
 */
namespace Vornhale.Gui;

/// <summary>An account that a player has linked.</summary>
public sealed class GUIElement_AccountLinkConflictAccount : GUIElement_Base
{
    public Label? nameLabel;
    public Sprite? iconSprite, strikeoutSprite;

    public void Setup(string accountName, string accountSpriteName, bool strikeout)
    {
        if (nameLabel is not null) nameLabel.text = accountName;
        GUIUtils.SetSprite(iconSprite, accountSpriteName);
        strikeoutSprite?.Object.SetActive(strikeout);
    }
}
