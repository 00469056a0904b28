using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Draws what is on the background's layer out of focus, and shows that picture in its place: in front of the hills and the moon, behind all that is nearer.
/// Without this component the same things are there, but sharp.
/// </summary>
public sealed class OutOfFocus : ExtraPicture
{
    /// <summary>How far behind the track the picture is: a little further than what it shows.</summary>
    const float Depth = 78;

    const float Radius = 3.5f;

    /// <summary>Size of the picture in pixels. It can be small, as it is not sharp anyway.</summary>
    const int Width = 960, Height = 540;

    /// <summary>In front of the far hills and their mist, which are painted first.</summary>
    const int Order = 2200;

    static readonly Material s_blur = Blur("Out of focus", Radius), s_picture = Blur("Background", 0);

    SceneObject? m_rig, m_picture;
    Camera? m_behind, m_wipes, m_draws;

    static Material Blur(string name, float radius)
    {
        var blur = new Material(name, Shading.Blur) { IsTransparent = true, IsTwoSided = true, DrawOrder = Order };
        blur.SetFloat("_Radius", radius);
        blur.SetFloat("_DepthTest", radius == 0 ? 1 : 0);
        return blur;
    }

    protected override void Begin(Camera view)
    {
        view.mask = new LayerMask(view.mask.Bits & ~(1u << Layers.Vexo_Background));

        // Inactive until everything has been set up.
        var rig = m_rig = new SceneObject("out of focus", view.Object);
        rig.SetActive(false);
        RenderTexture raw = new("background", Width, Height), soft = new("background out of focus", Width, Height);

        m_behind = Add("behind", 0, LayerMask.Of(Layers.Vexo_Background), null);
        m_behind.Object.Add<BackgroundTextureCamera>();
        m_wipes = Add("wipes", -2, default, soft);
        m_draws = Add("draws", -1, default, soft);
        var renderer = m_draws.Object.Add<BackgroundTextureRenderer>();
        (renderer.renderCamera, renderer.rawTexture, renderer.blurMaterial) = (m_draws, raw, s_blur);
        Painters = [m_wipes, m_draws, renderer];
        s_picture.MainTexture = soft;
        m_picture = new SceneObject("picture", rig).Mesh(Sheet(), s_picture);
        m_wipes.BeforeDraw += Fit;
        rig.SetActive(true);

        Camera Add(string name, int order, LayerMask mask, RenderTexture? target)
        {
            var camera = new SceneObject(name, rig).Add<Camera>();
            (camera.order, camera.mask, camera.target, camera.clearColour, camera.near, camera.far) =
                (view.order + order, mask, target, Colour.Clear, view.near, view.far);
            return camera;
        }
    }

    protected override void End()
    {
        if (View.OrNull() is { } view) view.mask = new LayerMask(view.mask.Bits | (1u << Layers.Vexo_Background));
        foreach (var texture in (ReadOnlySpan<RenderTexture?>)[m_draws?.target, m_draws?.Object.Get<BackgroundTextureRenderer>()?.rawTexture])
            if (texture is not null) Runtime.Platform.Graphics.Release(texture);
        if (m_rig.OrNull() is { } rig)
        {
            rig.SetActive(false);
            rig.Destroy();
        }
        m_rig = null;
    }

    /// <summary>Uses the main camera's view, and makes the picture fill it.</summary>
    void Fit(Camera wipes)
    {
        var view = View!;
        m_behind!.customProjection = view.ProjectionMatrix;
        Remember();
        var distance = Depth - view.Object.Position.Z;
        Vector3 low = view.ViewportToWorld(new(0, 0, distance)), high = view.ViewportToWorld(new(1, 1, distance));
        var size = Vector3.Transform(high - low, Quaternion.Conjugate(view.Object.Rotation));
        m_picture!.Position = (low + high) / 2;
        m_picture.LocalScale = new Vector3(size.X, size.Y, 1);
    }

    protected override void Draw()
    {
        m_wipes!.Draw();
        m_draws!.Draw();
    }

    static Mesh Sheet()
    {
        var mesh = new Mesh("sheet")
        {
            positions = [new(-0.5f, -0.5f, 0), new(-0.5f, 0.5f, 0), new(0.5f, -0.5f, 0), new(0.5f, 0.5f, 0)],
            texCoords = [new(0, 0), new(0, 1), new(1, 0), new(1, 1)],
            normals = new Vector3[4], colours = new uint[4], triangles = [0, 1, 2, 2, 1, 3], isFinished = true,
        };
        Array.Fill(mesh.normals, -Vector3.UnitZ);
        Array.Fill(mesh.colours, uint.MaxValue);
        mesh.RecalculateBounds();
        return mesh;
    }
}
