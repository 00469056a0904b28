namespace Vornhale.Gui;

/// <summary>Something that came with a new place.</summary>
public sealed class GUIElement_UnlockMissionItem : GUIElement_Base
{
    public Sprite? icon;
    public Label? name;

    public Item? item { get; set; }
}
