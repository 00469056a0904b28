namespace Vornhale.Content;

/// <summary>A pale edge wherever something stands in the sea. A depth picture tells the water where that is.</summary>
public sealed class SeaFoam : ExtraPicture
{
    /// <summary>The depth picture reaches this far.</summary>
    const float Furthest = 600;

    /// <summary>Draw order of the water's surface and of the deep water: after all that is solid, and before the water's face.</summary>
    const int Order = 2300;

    /// <summary>
    /// Materials of the water's surface, from the horizon to the viewer, and of the deep water below. Neither counts as something that stands in the sea.
    /// </summary>
    public Material[] water = [], depths = [];

    Camera? m_depth;
    RenderTexture? m_picture;

    protected override void Begin(Camera view)
    {
        m_picture = new RenderTexture("depth of the sea", 1, 1);

        // Inactive until everything has been set up.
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
        m_depth.BeforeDraw += Fit;
        Painters = [m_depth];
        Turn(true);
    }

    protected override void End()
    {
        if (m_depth.OrNull() is { } depth)
        {
            depth.BeforeDraw -= Fit;
            depth.Object.Parent!.SetActive(false);
            depth.Object.Parent!.Destroy();
        }
        if (m_picture is not null) Runtime.Platform.Graphics.Release(m_picture);
        Material.Defaults.SetTexture("_DepthTexture", null);
        (m_depth, m_picture) = (null, null);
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

    void Fit(Camera depth)
    {
        // The picture is as large as the window, since each of its pixels shows in the edge of the foam.
        var window = Runtime.Platform.Window;
        if (m_picture!.Width != window.Width || m_picture.Height != window.Height) m_picture.Resize(window.Width, window.Height);
        depth.customProjection = View!.ProjectionMatrix;
        Remember();
    }

    protected override void Draw() => m_depth!.Draw();
}
