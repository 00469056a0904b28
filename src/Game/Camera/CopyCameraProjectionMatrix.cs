namespace Vornhale.Game;

/// <summary>Gives its camera the projection of another camera.</summary>
public sealed class CopyCameraProjectionMatrix : Component
{
    public Camera? targetCamera;

    Camera? m_camera;

    protected override void OnAfterFrame()
    {
        if ((m_camera ??= Object.Get<Camera>()) is { } camera && targetCamera is not null) camera.customProjection = targetCamera.ProjectionMatrix;
    }
}
