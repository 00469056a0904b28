namespace Vornhale.Gui;

/// <summary>Names a place that gained new goals when another one was bought.</summary>
public sealed class GUIElement_UnlockMissionItem : GUIElement_ItemName
{
    protected override string TextFor(string itemName) => GUIUtils.GetTermTranslation("UNLUCK_MAP_MISSION", itemName);
}
