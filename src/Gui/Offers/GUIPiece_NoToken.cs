namespace Vornhale.Gui;

/// <summary>A mountain is still closed; a video would bring coins.</summary>
public sealed class GUIPiece_NoToken : GUIPiece;
