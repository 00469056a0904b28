namespace Vornhale.Gui;

/// <summary>A card that tells of an offer.</summary>
public sealed class GUIPiece_PushPromotion : GUIPiece;
