namespace Vornhale.Gui;

/// <summary>Offers coins for a video.</summary>
public sealed class GUIPiece_TopVideo : GUIPiece;
