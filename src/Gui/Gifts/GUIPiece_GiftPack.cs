namespace Vornhale.Gui;

/// <summary>A look inside a gift, or at a whole suit. What is free can be taken here.</summary>
public sealed partial class GUIPiece_GiftPack : GUIDialog
{
    public void Init(Item? item) { }
}
