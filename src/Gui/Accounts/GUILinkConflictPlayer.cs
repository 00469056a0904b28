namespace Vornhale.Gui;

/// <summary>One of the two players between whom the choice is.</summary>
public sealed class GUILinkConflictPlayer : Component;
