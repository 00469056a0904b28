namespace Vornhale.Gui;

/// <summary>Belongs to the camera that draws last; the cover of a full-screen transition comes after it.</summary>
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
        // Captures for photos and covers draw into pictures of their own.
        if (camera.target is null) ScreenTransitionManager.Instance?.PostRender();
    }
}
