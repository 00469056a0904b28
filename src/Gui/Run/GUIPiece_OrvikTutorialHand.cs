namespace Vornhale.Gui;

/// <summary>The lesson of the flip: a large key that presses itself.</summary>
public sealed class GUIPiece_OrvikTutorialHand : GUIPiece
{
    public Picture? backgroundTexture;
}
