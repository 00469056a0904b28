namespace Vornhale.Gui;

/// <summary>The Go button that screens share.</summary>
public sealed class GUIPiece_CommonGoButton : GUIPiece
{
    public GUIButton? button;
}
