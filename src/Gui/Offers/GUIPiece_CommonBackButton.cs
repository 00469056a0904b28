namespace Vornhale.Gui;

/// <summary>The back button that screens share.</summary>
public sealed class GUIPiece_CommonBackButton : GUIPiece
{
    public GUIButton? button;
}
