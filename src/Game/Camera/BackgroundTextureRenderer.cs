/*
 * Collects the images of the active background cameras in one raw texture, then covers the target
 * of the render camera with it through the blur material. The drawing hangs on that camera's
 * AfterDraw event, and after each frame the camera is switched on or off depending on whether a
 * background camera is active.
 */
namespace Vornhale.Game;

/// <summary>Draws what the background's cameras see, blurred, into the target of <see cref="renderCamera"/>.</summary>
public sealed class BackgroundTextureRenderer : Singleton<BackgroundTextureRenderer>
{
    /// <summary>Camera after which the background is drawn.</summary>
    public Camera? renderCamera;
    public RenderTexture? rawTexture;
    public Material? blurMaterial;

    protected override void OnCreated()
    {
        base.OnCreated();
        if (renderCamera is null) return;
        renderCamera.clear = ClearMode.Depth;
        renderCamera.AfterDraw += DrawBackground;
    }

    protected override void OnAfterFrame()
    {
        if (renderCamera is null) return;
        var isWanted = false;
        // With no active background camera, this stays false and the render camera is switched
        // off.
        foreach (var camera in BackgroundTextureCamera.Instances) isWanted |= camera.Object.IsActive;
        renderCamera.Enabled = isWanted;
    }

    void DrawBackground(Camera camera)
    {
        if (rawTexture is null || blurMaterial is null) return;
        foreach (var background in BackgroundTextureCamera.Instances)
        {
            if (!background.Object.IsActive || background.Camera is not { mask.IsEmpty: false } own) continue;
            // The camera's own target is only borrowed for this draw and put back afterwards.
            var target = own.target;
            own.target = rawTexture;
            own.Draw();
            own.target = target;
        }
        blurMaterial.MainTexture = rawTexture;
        Drawing.Cover(blurMaterial, camera.target);
    }
}
