namespace Vornhale.Gui;

/// <summary>The stars of an item or mission.</summary>
public sealed class GUIElement_HubItemProgress : GUIElement_Base
{
    public GUIButton? button;
    public GUIButtonTheme? normalButtonTheme, lockedButtonTheme, equippedButtonTheme;
    public Sprite? iconSprite;
    public Label? nameLabel;
    public PrefabReference? starRef;
    public Widget? equipppedWidget, lockedWidget;

    public Item? Item { get; set; }
}
