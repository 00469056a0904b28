using System.Numerics;

namespace Vornhale.Gui;

// The flight into the cabin, and a camera that never quite stands still.
public sealed partial class GUIScreen_Hub
{
    /// <summary>
    /// The views are made for a window of this shape (width divided by height). In a narrower one, the camera backs off until both walls are visible.
    /// </summary>
    const float WrittenAspect = 16f / 9;

    /// <summary>How far the camera tilts up in tall windows, in degrees for each unit of <see cref="BackOff"/> above 4/3.</summary>
    const float HighTilt = 4.2f;

    public Clip? cameraTransitionAnim;
    public float cameraTransitionAnimSpeed = 1.5f;
    public float cameraTransitionBlendDuration = 0.25f;

    /// <summary>If a page was asked for, it opens after this share of the flight.</summary>
    public float cameraTransitionFinishedRatio = 0.8f;
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.SineInOut;
    public float cameraEaseDuration = 0.5f;
    public FloatRange cameraIdlePeriod = new(2, 4);
    public Vector3Range cameraIdleOffset = new(-0.25f, -0.15f, -20, 0.25f, 0.15f, -20);
    public Vector3Range cameraIdleRotation;

    static readonly CameraTargetSettings s_fittingSettings = new();

    Vector3 m_cameraIdleOffset, m_cameraIdleTargetOffset, m_cameraIdleRotation, m_cameraIdleTargetRotation;
    float m_cameraIdlePeriod, m_cameraIdleTimer;
    bool m_hasUpdatedCameraSinceClosing;

    public static float BackOff => MathF.Max(1, WrittenAspect * Canvas.Height / Canvas.Width);

    /// <summary>
    /// Fits a view to the shape of the window. The pages of the cabin use this for their views as well. Otherwise, the room would slide about behind them as
    /// they close.
    /// </summary>
    internal static CameraTargetSettings Fit(CameraTargetSettings settings)
    {
        s_fittingSettings.Copy(settings);
        s_fittingSettings.offset.Z *= BackOff;

        // In windows narrower than 4:3, the camera tilts up, so that the cabin is in the middle, under more sky.
        s_fittingSettings.rotation.X -= HighTilt * MathF.Max(0, BackOff - 4 / 3f);
        return s_fittingSettings;
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        currentTarget.Copy(initialTarget);
        currentTarget.pos = Mission.Instance?.StartPos ?? Vector3.Zero;
        if (MainCamera.Instance?.transitionHelper is { IsPlaying: true } flight)
        {
            var share = MathUtils.Ease(0, 1, cameraEaseType, MathF.Min(elapsedTime, cameraTransitionBlendDuration), cameraTransitionBlendDuration);
            currentTarget.offset = Vector3.Lerp(currentTarget.offset, flight.offset with { Z = flight.offset.Z * BackOff }, share);
            currentTarget.rotation = Vector3.Lerp(currentTarget.rotation, flight.rotation, share);
            currentTarget.fovScale = MathUtils.Lerp(currentTarget.fovScale, flight.fovScale, share);
        }
        else
        {
            currentTarget.EaseToSettings(Fit(cameraTargetSettings), cameraEaseType, elapsedTime, MathF.Max(0.1f, cameraEaseDuration));
            Drift(deltaTime, currentTarget);

            // When the view is mirrored, the room still follows the finger.
            var side = MainCamera.Instance is { FlipHorizontal: true } ? -1 : 1;
            currentTarget.rotation += new Vector3(touchInteraction?.DragY?.FilteredValue ?? 0, side * (touchInteraction?.DragX?.FilteredValue ?? 0), 0);
        }
        m_hasUpdatedCameraSinceClosing = true;
        return true;
    }

    void ResetDrift()
    {
        m_cameraIdlePeriod = m_cameraIdleTimer = 0;
        m_cameraIdleOffset = m_cameraIdleTargetOffset = m_cameraIdleRotation = m_cameraIdleTargetRotation = Vector3.Zero;
    }

    void Drift(float deltaTime, CameraTarget target)
    {
        m_cameraIdleTimer += deltaTime;
        if (m_cameraIdleTimer >= m_cameraIdlePeriod)
        {
            (m_cameraIdleOffset, m_cameraIdleRotation) = (m_cameraIdleTargetOffset, m_cameraIdleTargetRotation);
            (m_cameraIdleTargetOffset, m_cameraIdleTargetRotation) = (cameraIdleOffset.GetRandomValue(), cameraIdleRotation.GetRandomValue());
            m_cameraIdlePeriod = cameraIdlePeriod.GetRandomValue();
            m_cameraIdleTimer = 0;
        }
        if (m_cameraIdlePeriod <= 0) return;
        var progress = MathUtils.Ease(0, 1, EaseKind.SineInOut, m_cameraIdleTimer, m_cameraIdlePeriod);
        target.offset += Vector3.Lerp(m_cameraIdleOffset, m_cameraIdleTargetOffset, progress);
        target.rotation += Vector3.Lerp(m_cameraIdleRotation, m_cameraIdleTargetRotation, progress);
    }
}
