namespace Vornhale.Game;

/// <summary>Keeps its camera on exactly the view of another.</summary>
public sealed class CopyCameraProjectionMatrix : Component
{
    public Camera? targetCamera;
}
