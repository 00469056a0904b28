namespace Vornhale.Gui;

/// <summary>An item that belongs to a mission.</summary>
public sealed class GUIElement_MissionItem : GUIElement_ItemName;
