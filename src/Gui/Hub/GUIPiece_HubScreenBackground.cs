namespace Vornhale.Gui;

/// <summary>The backdrop of the hub's pages.</summary>
public sealed class GUIPiece_HubScreenBackground : GUIPiece;
