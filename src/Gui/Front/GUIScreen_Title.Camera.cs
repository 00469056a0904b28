/*
 * Moves the camera in two phases. For the first cameraEaseDuration seconds UpdateCameraTarget
 * eases from the view it was given to the start of the course. After that it sets the target anew
 * in each frame, and AddView puts the drift and the player's dragging and zooming on top. Drift
 * moves in legs between random points, and a touch freezes it until cameraIdleTouchDelay has
 * passed.
 */
using System.Numerics;

namespace Vornhale.Gui;

// The title's camera. It shows the start of the course, and drifts a little while nobody moves the view.
public sealed partial class GUIScreen_Title
{
    public CameraTargetSettings cameraTargetSettings = new();
    public EaseKind cameraEaseType = EaseKind.SineInOut;
    public float cameraEaseDuration = 0.5f;

    /// <summary>Added to the camera's position, in proportion to how far the player has zoomed in.</summary>
    public Vector3 cameraOffsetFromMaxZoom = new(0, -3, 0);
    public FloatRange cameraIdlePeriod = new(2, 4);
    /// <summary>
    /// Both ends have the same depth, -20, so chance only moves the camera sideways and up or down.
    /// </summary>
    public Vector3Range cameraIdleOffset = new(-0.25f, -0.15f, -20, 0.25f, 0.15f, -20);
    public Vector3Range cameraIdleRotation;
    public float cameraIdleTouchDelay = 3;

    Vector3 m_cameraIdleStartOffset, m_cameraIdleEndOffset, m_cameraIdleCurrentOffset;
    Vector3 m_cameraIdleStartRotation, m_cameraIdleEndRotation, m_cameraIdleCurrentRotation;
    float m_cameraIdlePeriod, m_cameraIdleTimer, m_lastTouchTime;

    readonly CameraTargetSettings m_fittingSettings = new();

    /// <summary>
    /// The camera settings, fitted to the window: in a narrow one the camera backs off, so that the name of the game still fits on screen and the cabin's
    /// window is visible.
    /// </summary>
    internal CameraTargetSettings FittingSettings
    {
        get
        {
            // Starts from a fresh copy each time. Scaling the configured settings themselves would
            // move the camera further off with each read. Callers share the one returned object,
            // which the next read overwrites.
            m_fittingSettings.Copy(cameraTargetSettings);
            m_fittingSettings.offset.Z *= GUIScreen_Hub.BackOff;
            return m_fittingSettings;
        }
    }

    public override bool UpdateCameraTarget(float deltaTime, float elapsedTime, CameraTarget initialTarget, CameraTarget currentTarget)
    {
        var start = Mission.Instance?.StartPos ?? Vector3.Zero;
        var settings = FittingSettings;
        if (elapsedTime < cameraEaseDuration)
        {
            currentTarget.Copy(initialTarget);
            currentTarget.EaseToSettings(settings, cameraEaseType, elapsedTime, cameraEaseDuration);
            currentTarget.pos = MathUtils.Ease(initialTarget.pos, start, cameraEaseType, elapsedTime, cameraEaseDuration);
            // With both at zero, the first call of Drift finds its leg finished and picks a new
            // one, which starts from the zero offset set below.
            m_cameraIdlePeriod = m_cameraIdleTimer = 0;
            m_cameraIdleEndOffset = m_cameraIdleEndRotation = Vector3.Zero;
            return true;
        }
        // Position and settings are set again in each frame, so what AddView adds does not pile
        // up.
        currentTarget.pos = start;
        currentTarget.ApplySettings(settings);
        if (touchInteraction is { IsPressed: true })
        {
            m_lastTouchTime = Time.RealNow;
            // Makes the present point the end of a finished leg. A drift stopped halfway thus goes
            // on from there after the touch, without a jump.
            m_cameraIdleEndOffset = m_cameraIdleCurrentOffset;
            m_cameraIdleEndRotation = m_cameraIdleCurrentRotation;
            m_cameraIdleTimer = m_cameraIdlePeriod;
        }
        if (Time.RealNow - m_lastTouchTime > cameraIdleTouchDelay) Drift(deltaTime);
        AddView(currentTarget);
        return true;
    }

    void Drift(float deltaTime)
    {
        m_cameraIdleTimer += deltaTime;
        // Each leg starts where the last one ended, which keeps the movement continuous.
        if (m_cameraIdleTimer >= m_cameraIdlePeriod)
        {
            m_cameraIdleStartOffset = m_cameraIdleEndOffset;
            m_cameraIdleStartRotation = m_cameraIdleEndRotation;
            m_cameraIdleEndOffset = cameraIdleOffset.GetRandomValue();
            m_cameraIdleEndRotation = cameraIdleRotation.GetRandomValue();
            m_cameraIdlePeriod = cameraIdlePeriod.GetRandomValue();
            m_cameraIdleTimer = 0;
        }
        var progress = MathUtils.Ease(0, 1, EaseKind.SineInOut, m_cameraIdleTimer, m_cameraIdlePeriod);
        m_cameraIdleCurrentOffset = Vector3.Lerp(m_cameraIdleStartOffset, m_cameraIdleEndOffset, progress);
        m_cameraIdleCurrentRotation = Vector3.Lerp(m_cameraIdleStartRotation, m_cameraIdleEndRotation, progress);
    }

    void AddView(CameraTarget target)
    {
        var offset = m_cameraIdleCurrentOffset;
        var rotation = m_cameraIdleCurrentRotation;
        if (touchInteraction is { } touch)
        {
            float zoom = touch.zoom;
            // The zoom moves the camera in depth, and its share of the limit scales the extra
            // offset: at 0.5, the default adds -1.5 to the height.
            offset += new Vector3(0, 0, zoom) + cameraOffsetFromMaxZoom * touch.zoom.limit.GetNormalisedValue(zoom);
            rotation += new Vector3(touch.DragY?.FilteredValue ?? 0, touch.DragX?.FilteredValue ?? 0, 0);
        }
        // In a mirrored picture left and right are swapped, so the sideways parts change sign.
        // This has to happen before the offset is turned below.
        if (MainCamera.Instance is { FlipHorizontal: true })
        {
            rotation.Y = -rotation.Y;
            offset.X = -offset.X;
        }
        // Turning the offset along with the view makes the camera circle the start of the course
        // instead of turning on the spot.
        target.offset = Vector3.Transform(target.offset + offset, Rotations.FromEuler(rotation));
        target.rotation += rotation;
    }
}
