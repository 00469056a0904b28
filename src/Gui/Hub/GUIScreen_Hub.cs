namespace Vornhale.Gui;

/// <summary>Where missions, shop and profile meet.</summary>
public sealed class GUIScreen_Hub : GUIScreen;
