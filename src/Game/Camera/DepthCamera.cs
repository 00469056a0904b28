/*
 * Renders the parent camera's view through a child camera with a replacement material into a
 * texture, which is published with the depth range as defaults for materials.
 */
namespace Vornhale.Game;

/// <summary>Draws how far away everything in its camera's view is, for materials that need to know.</summary>
public sealed class DepthCamera : Component
{
    public Material? shader;
    public RenderTexture? renderTexture;
    public float maxDepth = 50;

    Camera m_camera = null!, m_depthCamera = null!;

    protected override void OnCreated()
    {
        m_camera = Object.Get<Camera>()!;
        var child = new SceneObject("DepthCamera");
        // Without keeping its world pose, the child follows this object, so both cameras look from
        // the same place.
        child.SetParent(Object, keepWorldPose: false);
        m_depthCamera = child.Add<Camera>();
        (m_depthCamera.clear, m_depthCamera.clearColour) = (ClearMode.ColourAndDepth, new Colour(0, 1, 0, 0));
        (m_depthCamera.near, m_depthCamera.far) = (m_camera.near, m_camera.far);
        (m_depthCamera.mask, m_depthCamera.order) = (m_camera.mask, m_camera.order - 1);
        (m_depthCamera.replacement, m_depthCamera.target) = (shader, renderTexture);
        Material.Defaults.SetTexture("_DepthTexture", renderTexture);
        Material.Defaults.SetFloat("_MaxDepth", maxDepth);
    }

    /// <summary>
    /// Only the projection is renewed each frame; clip planes, mask and order are copied once, at
    /// creation.
    /// </summary>
    protected override void OnAfterFrame() => m_depthCamera.customProjection = m_camera.ProjectionMatrix;
}
