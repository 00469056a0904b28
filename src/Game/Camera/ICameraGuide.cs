namespace Vornhale.Game;

/// <summary>Tells the main camera what to look at.</summary>
public interface ICameraGuide
{
    /// <summary>Fills <paramref name="currentTarget"/> and returns true; false leaves the camera to the next guide.</summary>
    bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget);

    bool UseCameraShake();

    /// <summary>Whether figures look at the interface's camera, and so at the viewer, instead of at the world's camera.</summary>
    bool ShouldLookAtUICamera { get; }
}
