using System.Numerics;

namespace Vornhale.Gui;

// The camera follows the hunter, which moves on behind the result.
public sealed partial class GUIScreen_GameOver
{
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.QuintOut;
    public float cameraEaseDuration = 2;
    public float threatCameraVerticalOffset = 5;

    /// <summary>How far beyond the window's edge the caught rider may get before he is removed.</summary>
    public float cullPlayerOffScreenThreshold = 10;

    readonly ThreatView m_threatView = new();

    public override bool UseCameraShake() => false;

    public override void OnLocationOriginChanged(Vector3 offset) => m_threatView.Shift(offset);

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        var goal = m_threatView.Follow(deltaTime, threatCameraVerticalOffset) ?? Player.Instance?.Object.Position ?? currentTarget.pos;
        currentTarget.Copy(initialTarget);
        currentTarget.EaseToSettings(cameraTargetSettings, cameraEaseType, elapsedTime, cameraEaseDuration);

        // The hunter has to stay on the same side of the window in a mirrored view, because the result itself is never mirrored.
        var centre = cameraTargetSettings.centre;
        if (MainCamera.Instance is { FlipHorizontal: true }) centre.X = 1 - centre.X;
        currentTarget.centre = MathUtils.Ease(initialTarget.centre, centre, cameraEaseType, elapsedTime, cameraEaseDuration);
        currentTarget.pos = MathUtils.Ease(initialTarget.pos, goal with { Z = 0 }, cameraEaseType, elapsedTime, cameraEaseDuration);
        return true;
    }

    void CullPlayer()
    {
        if (Player.Instance is not { } player || MainCamera.Instance is not { } camera) return;
        var x = player.Object.Position.X;
        if (x < camera.GetCameraLeftPosX(0) - cullPlayerOffScreenThreshold || x > camera.GetCameraRightPosX(0) + cullPlayerOffScreenThreshold)
            PlayerManager.RemovePlayer(PlayerManager.PlayerType.Human_Local);
    }
}
