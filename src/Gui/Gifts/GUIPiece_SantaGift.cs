namespace Vornhale.Gui;

/// <summary>What was in the sleigh driver's parcel.</summary>
public sealed class GUIPiece_SantaGift : GUIPiece;
