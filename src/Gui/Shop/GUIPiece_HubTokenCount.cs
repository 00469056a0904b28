namespace Vornhale.Gui;

/// <summary>The tokens alone.</summary>
public sealed class GUIPiece_HubTokenCount : GUIPiece
{
    public GUIButton? button;
    public Label? tokenCountLabel;

    /// <summary>On which the shop opens.</summary>
    public Item? defaultTokenPack;

    public void UpdateTokenCount() { }
}
