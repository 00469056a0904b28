namespace Vornhale.Gui;

/// <summary>Leads from the title into the cabin.</summary>
public sealed class GUIButton_WorldHub : GUIButton;
