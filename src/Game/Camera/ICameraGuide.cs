namespace Vornhale.Game;

/// <summary>Tells the main camera what to look at.</summary>
public interface ICameraGuide
{
    /// <summary>Fills <paramref name="currentTarget"/> and says so; false leaves the camera to the next guide.</summary>
    bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget);

    bool UseCameraShake();

    /// <summary>Figures look out of the picture at the player, not at the camera of the world.</summary>
    bool ShouldLookAtUICamera { get; }
}
