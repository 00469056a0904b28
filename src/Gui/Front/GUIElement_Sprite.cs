namespace Vornhale.Gui;

/// <summary>An entry that is nothing but a picture.</summary>
public sealed class GUIElement_Sprite : GUIElement_Base
{
    public Sprite? sprite;
}
