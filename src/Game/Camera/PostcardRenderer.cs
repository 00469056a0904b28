using System.Collections;
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Puts a photo on a postcard, and can draw the card into a picture of its own.</summary>
public sealed class PostcardRenderer : Component
{
    /// <summary>Holds the camera that looks at the card.</summary>
    public PrefabReference? renderCameraPrefab;

    /// <summary>The photo's place on the card. Its scale gives the photo's width and height there.</summary>
    public MeshRenderer? screenshotMeshRenderer;
    public float renderHeight = 800, renderAspectRatio = 1.6f;

    /// <summary>If the photo and its place have different shapes, the photo is squeezed at 0. The higher this is, the more of it is cropped instead.</summary>
    public float aspectCorrectionAmount = 0.5f;

    Camera? m_camera;
    RenderTexture? m_target;

    /// <summary>The last postcard drawn.</summary>
    public Texture? Tex { get; private set; }

    public bool IsTexValid => Tex is not null;

    protected override void OnEnabled()
    {
        m_target = new RenderTexture(Name, (int)(renderHeight * renderAspectRatio), (int)renderHeight);
        m_camera = renderCameraPrefab?.Instance?.GetBelow<Camera>(includeInactive: true);
        if (m_camera is null) return;
        m_camera.target = m_target;
        m_camera.Enabled = false;
    }

    protected override void OnDisabled()
    {
        StopAllRoutines();
        if (m_camera.OrNull() is { } camera) camera.target = null;
        if (m_target is { } target) Runtime.Platform.Graphics.Release(target);
        m_target = null;
    }

    public void Setup(Texture? screenshotTexture)
    {
        if (screenshotMeshRenderer.OrNull() is not { OwnMaterial: { } material } surface) return;
        material.MainTexture = screenshotTexture;
        if (screenshotTexture is null) return;
        var meshAspect = surface.Object.LocalScale.X / surface.Object.LocalScale.Y;
        var photoAspect = screenshotTexture.Width / (float)screenshotTexture.Height;
        var cut = new Vector2(Math.Max(0, photoAspect - meshAspect), Math.Max(0, meshAspect - photoAspect)) * aspectCorrectionAmount;
        material.MainTextureOffset = cut / 2;
        material.MainTextureScale = Vector2.One - cut;
    }

    /// <summary>Draws the postcard. It is ready when the routine has ended, at the end of this frame.</summary>
    public Routine Render() => StartRoutine(Draw());

    IEnumerator Draw()
    {
        yield return WaitEndOfFrame.Instance;
        if (m_camera.OrNull() is not { } camera || m_target is not { } target) yield break;
        camera.Draw();
        var pixels = Runtime.Platform.Graphics.ReadPixels(target, 0, 0, target.Width, target.Height);
        for (var i = 0; i < pixels.Length; i++) pixels[i] |= 0xFF000000;
        Tex = new Texture("postcard", target.Width, target.Height) { Pixels = pixels };
    }
}
