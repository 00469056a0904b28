namespace Vornhale.Gui;

/// <summary>A row of actions in the middle of the title. The title has buttons of its own, so nobody builds the row yet.</summary>
public sealed class GUIPiece_TitleCenter : GUIPiece
{
    public int wide = 200;
    public float height = -480;
    public SceneObject? TitleButton;
}
