namespace Vornhale.Gui;

/// <summary>A letter to whoever runs the server.</summary>
public sealed class GUIScreen_HubSupport : GUIScreen;
