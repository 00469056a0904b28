namespace Vornhale.Game;

/// <summary>Draws a photo as a postcard.</summary>
public sealed class PostcardRenderer : Component
{
    public PrefabReference? renderCameraPrefab;
    public MeshRenderer? screenshotMeshRenderer;
    public float renderHeight = 800, renderAspectRatio = 1.6f, aspectCorrectionAmount = 0.5f;

    public Texture? Tex => null;

    public bool IsTexValid => false;

    public void Setup(Texture? screenshotTexture) { }

    public Routine? Render() => null;
}
