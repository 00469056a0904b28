namespace Vornhale.Gui;

/// <summary>Something that came with a new place.</summary>
public sealed class GUIElement_UnlockMissionItem : GUIElement_ItemName
{
    protected override string TextFor(string itemName) => GUIUtils.GetTermTranslation("UNLUCK_MAP_MISSION", itemName);
}
