namespace Vornhale.Game;

/// <summary>The soft shadow on the ground below a body.</summary>
public sealed class FXBlobShadow : Component
{
    public Renderer? sprite;
    public float maxDistance = 50;
}
