namespace Vornhale.Gui;

/// <summary>A piece without a life of its own, for screens that list it.</summary>
public sealed class GUIPiece_Hub : GUIPiece;
