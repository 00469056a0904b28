/*
 * Fills a row in one of two ways: Setup shows a given name as it stands, while SetupCustom shows a
 * term and its own icon.
 */
namespace Vornhale.Gui;

/// <summary>A name that the player has used before, or the button for a new one.</summary>
public sealed class GUIElement_RecentPlayer : GUIElement_Base
{
    public Sprite? iconSprite;
    public Label? nameLabel;
    public GUIButton? button;
    public string defaultIconName = "", customIconName = "", customNameTerm = "";

    public void Setup(string? iconName, string playerName)
    {
        if (iconSprite is not null) iconSprite.spriteName = string.IsNullOrEmpty(iconName) ? defaultIconName : iconName;
        if (nameLabel is null) return;
        // A name is a player's own text, so colour marks are turned off for it.
        nameLabel.colourMarks = false;
        nameLabel.text = playerName;
    }

    public void SetupCustom()
    {
        if (iconSprite is not null) iconSprite.spriteName = customIconName;
        GUIUtils.SetTerm(nameLabel, customNameTerm);
    }
}
