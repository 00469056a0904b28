namespace Vornhale.Gui;

/// <summary>The lesson of the tricks: a small snowboarder who does one.</summary>
public sealed class GUIPiece_OrvikTutorialTrick : GUIPiece
{
    public SceneObject? skier, boardNode;
    public Picture? backgroundTexture;

    public void StartTrick() { }
}
