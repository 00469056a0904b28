using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// A white edge wherever something stands in the sea. The water learns from a picture of depth what that is, and the picture is drawn again with every
/// view; where the processor draws, that is too dear, and there is no foam.
/// </summary>
public sealed class SeaFoam : Component
{
    const int Width = 960, Height = 540;

    /// <summary>Beyond, nothing stands in the water any more.</summary>
    const float Furthest = 600;

    /// <summary>After all that is solid, before the water's face.</summary>
    const int Order = 2300;

    /// <summary>The water, from the horizon to the viewer, and what lies below it: it is nothing that stands in it.</summary>
    public Material[] water = [], depths = [];

    Camera? m_view, m_depth;
    RenderTexture? m_picture;
    Matrix4x4 m_drawn;

    protected override void OnFrame()
    {
        var isWanted = OutOfFocus.IsForced || !Runtime.Platform.Graphics.IsSoftware;
        if (m_depth is not null) m_depth.Enabled = m_view!.Enabled;
        if (isWanted == m_view is not null) return;
        if (isWanted) Begin();
        else End();
    }

    protected override void OnDisabled() => End();

    void Begin()
    {
        if (MainCamera.Instance?.Camera is not { } view) return;
        m_view = view;
        m_picture = new RenderTexture("depth of the sea", Width, Height);

        // It wakes up once all of it is there.
        var rig = new SceneObject("foam", view.Object);
        rig.SetActive(false);
        var eye = rig.Add<Camera>();
        (eye.mask, eye.near, eye.far, eye.order) = (view.mask, view.near, view.far, view.order);
        eye.Enabled = false;
        rig.With<CopyCameraProjectionMatrix>(copy => copy.targetCamera = view);
        var paint = new Material("Depth", Shading.Depth) { IsTwoSided = true };
        rig.With<DepthCamera>(depth => (depth.shader, depth.renderTexture, depth.maxDepth) = (paint, m_picture, Furthest));
        rig.SetActive(true);
        m_depth = rig.FindBelow("DepthCamera")!.Get<Camera>()!;
        m_depth.BeforeDraw += Remember;
        view.BeforeDraw += DrawAgain;
        Turn(true);
    }

    void End()
    {
        if (m_view is null) return;
        if (m_view.OrNull() is { } view) view.BeforeDraw -= DrawAgain;
        if (m_depth.OrNull() is { } depth)
        {
            depth.BeforeDraw -= Remember;
            depth.Object.Parent!.SetActive(false);
            depth.Object.Parent!.Destroy();
        }
        if (m_picture is not null) Runtime.Platform.Graphics.Release(m_picture);
        Material.Defaults.SetTexture("_DepthTexture", null);
        (m_view, m_depth, m_picture) = (null, null, null);
        Turn(false);
    }

    void Turn(bool hasFoam)
    {
        var order = Order;
        foreach (var material in depths) Sort(material);
        foreach (var material in water)
        {
            Sort(material);
            material.Shading = hasFoam ? Shading.Water : Shading.Unlit;
        }

        void Sort(Material material) => (material.IsTransparent, material.DrawOrder) = (hasFoam, hasFoam ? order++ : 2000);
    }

    void Remember(Camera depth)
    {
        depth.customProjection = m_view!.ProjectionMatrix;
        m_drawn = m_view.ViewMatrix * m_view.ProjectionMatrix;
    }

    /// <summary>Whoever draws once more, as for a photo, may do so from elsewhere.</summary>
    void DrawAgain(Camera view)
    {
        if (view.ViewMatrix * view.ProjectionMatrix != m_drawn) m_depth!.Draw();
    }
}
