namespace Vornhale.Gui;

/// <summary>Draws the cover of a full-screen transition after everything else. Belongs on the object of the camera that draws last.</summary>
public sealed class ScreenTransitionRenderer : Component
{
    Camera? m_camera;

    protected override void OnEnabled()
    {
        m_camera = Object.Get<Camera>();
        if (m_camera is not null) m_camera.AfterDraw += OnDrawn;
    }

    protected override void OnDisabled()
    {
        if (m_camera is not null) m_camera.AfterDraw -= OnDrawn;
    }

    void OnDrawn(Camera camera)
    {
        // Only covers what is drawn on screen: captures for photos and covers go into textures of their own.
        if (camera.target is null) ScreenTransitionManager.Instance?.PostRender();
    }
}
