namespace Vornhale.Game;

/// <summary>The backdrop of the hub's pages.</summary>
public sealed class GUIPiece_HubScreenBackground : GUIPiece;
