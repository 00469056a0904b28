namespace Vornhale.Gui;

/// <summary>Waits for the location, in the view of the hub.</summary>
public sealed class GUIScreen_HubLoad : GUIScreen;
