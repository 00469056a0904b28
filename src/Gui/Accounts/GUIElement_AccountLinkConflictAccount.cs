namespace Vornhale.Gui;

/// <summary>An account that a player has linked.</summary>
public sealed class GUIElement_AccountLinkConflictAccount : GUIElement_Base;
