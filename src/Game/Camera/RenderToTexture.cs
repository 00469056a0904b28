namespace Vornhale.Game;

/// <summary>Makes a second camera draw the same view into a texture.</summary>
public sealed class RenderToTexture : Component
{
    /// <summary>Draws into its own target, right after this object's camera has drawn.</summary>
    public Camera? subCamera;

    protected override void OnCreated()
    {
        if (subCamera is not null) subCamera.Enabled = false;
        if (Object.Get<Camera>() is { } camera) camera.AfterDraw += DrawSubCamera;
    }

    void DrawSubCamera(Camera camera)
    {
        if (subCamera is null) return;
        subCamera.customProjection = camera.ProjectionMatrix;
        subCamera.Draw();
    }
}
