namespace Vornhale.Game;

/// <summary>Paints how far away everything is that its camera sees, for materials that ask.</summary>
public sealed class DepthCamera : Component
{
    public Material? shader;
    public RenderTexture? renderTexture;
    public float maxDepth = 50;
}
