namespace Vornhale.Gui;

/// <summary>All parcels that wait, and those that were taken.</summary>
public sealed class GUIPiece_GiftList : GUIDialog;
