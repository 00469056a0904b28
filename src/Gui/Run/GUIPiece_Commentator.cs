namespace Vornhale.Gui;

/// <summary>The commentator and what he says.</summary>
public sealed class GUIPiece_Commentator : GUIPiece;
