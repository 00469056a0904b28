namespace Vornhale.Game;

/// <summary>Draws what the background's cameras see, blurred, behind everything else.</summary>
public sealed class BackgroundTextureRenderer : Singleton<BackgroundTextureRenderer>
{
    /// <summary>The background is drawn after this one.</summary>
    public Camera? renderCamera;
    public RenderTexture? rawTexture;
    public Material? blurMaterial;
}
