namespace Vornhale.Gui;

/// <summary>The challenge of a match.</summary>
public sealed class GUIPiece_GameNetChallenge : GUIPiece;
