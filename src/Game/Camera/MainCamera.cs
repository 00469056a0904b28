using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Places the world camera, and adds shake and mirroring. Several guides can say where the camera goes: they are asked in turn, and the first answer counts.
/// </summary>
public sealed partial class MainCamera : Component
{
    public float defaultFOV = 26.56f, maxFOV = 50;

    /// <summary>The camera never goes further in front of the course than this.</summary>
    public float minOffsetZ = -121;
    public AudioListener? audioListener;

    /// <summary>x and y are relative to the camera, z is absolute.</summary>
    public Vector3 audioListenerOffset = new(0, 0, -10);
    public CameraTransitionHelper? transitionHelper;
    public float flipTweenDuration = 1;
    public EaseKind flipTweenEaseType = EaseKind.QuadInOut;
    public float headLookAtOffset = -3;

    /// <summary>Raised with the point that models look at, and whether they should turn to it at once.</summary>
    public static event Action<Vector3, bool>? ModelLookAtUpdated;

    public static event Action? ModelLookAtDisabled;

    static readonly CameraTargetSettings s_plainView = new();

    static MainCamera? s_instance;

    Camera? m_camera;
    readonly CameraTarget m_target = new(), m_lastGuideTarget = new(), m_scratchTarget = new();
    ICameraGuide? m_currentGuide;
    float m_currentGuideElapsed;
    bool m_snapNextUpdate;
    float m_shakeTimer, m_shakeDuration = 1, m_shakeMagnitude;
    Vector3 m_temporaryOldPosition;
    Quaternion m_temporaryOldRotation;
    bool m_isModelLookAtEnabled, m_isModelLookAtFixed;
    Vector3 m_modelLookAtPoint;
    bool m_flipHorizontal, m_flipVertical;
    Tween? m_horizontalTween, m_verticalTween;

    public static MainCamera? Instance => s_instance.OrNull();

    public Camera? Camera => m_camera;

    /// <summary>Whether this guide's view is the one shown.</summary>
    public bool IsGuidedBy(ICameraGuide guide) => ReferenceEquals(guide, m_currentGuide);

    /// <summary>Horizontal scale of the view: 1, or -1 if it is mirrored, and in between while it is flipping.</summary>
    public float HPerspScale { get; set; } = 1;

    public float VPerspScale { get; set; } = 1;

    public bool RevertBackfacing => (HPerspScale < 0) != (VPerspScale < 0);

    public bool IsDrawingEnabled
    {
        get => m_camera is { Enabled: true };
        set { if (m_camera is not null) m_camera.Enabled = value; }
    }

    public bool IsAudioListenerEnabled
    {
        get => audioListener is { Enabled: true };
        set { if (audioListener is not null) audioListener.Enabled = value; }
    }

    protected override void OnCreated()
    {
        s_instance = this;
        m_camera = Object.Get<Camera>();
        Camera.Main = m_camera;

        // Hides the interface from this camera: it is measured in other units, and its buttons would be as large as hills.
        if (m_camera is not null) m_camera.mask = new LayerMask(m_camera.mask.Bits & ~(1u << Canvas.Layer));
        Location.Loaded += OnLocationLoaded;
        Location.OriginChanged += OnOriginChanged;
        Location.PostOriginChanged += Snap;
    }

    protected override void OnDestroyed()
    {
        Location.Loaded -= OnLocationLoaded;
        Location.OriginChanged -= OnOriginChanged;
        Location.PostOriginChanged -= Snap;
    }

    void OnLocationLoaded()
    {
        Object.SetPose(Vector3.Zero, Quaternion.Identity);
        m_shakeTimer = m_shakeMagnitude = 0;
        m_snapNextUpdate = true;
    }

    void OnOriginChanged(Vector3 offset)
    {
        Object.Position += offset;
        m_target.pos += offset;
        m_lastGuideTarget.pos += offset;
        m_scratchTarget.pos += offset;
        m_temporaryOldPosition += offset;
        m_modelLookAtPoint += offset;
    }

    protected override void OnAfterFrame() => UpdateView(Time.RealDelta);

    void UpdateView(float deltaTime)
    {
        AskGuides(deltaTime);
        Place(deltaTime);
        BuildProjection(m_target.centre);
        PublishModelLookAt(false);
        m_snapNextUpdate = false;
    }

    /// <summary>Jumps to the final view at once, without easing or shaking.</summary>
    public void Snap()
    {
        m_shakeTimer = m_shakeMagnitude = 0;
        m_snapNextUpdate = true;
        UpdateView(0);
    }

    void AskGuides(float deltaTime)
    {
        m_currentGuideElapsed += deltaTime;
        var depth = 0;
        for (; Screens.Current.CameraGuide(depth) is { } guide; depth++)
        {
            var isCurrent = ReferenceEquals(guide, m_currentGuide);
            m_scratchTarget.Copy(isCurrent ? m_lastGuideTarget : m_target);
            var elapsed = m_snapNextUpdate ? float.MaxValue : isCurrent ? m_currentGuideElapsed : 0;
            if (!guide.UpdateCameraTarget(deltaTime, elapsed, m_scratchTarget, m_target)) continue;
            if (!isCurrent)
            {
                m_currentGuide = guide;
                m_lastGuideTarget.Copy(m_scratchTarget);
            }
            m_currentGuideElapsed = elapsed;
            return;
        }
        if (depth == 0) KeepToRider();
    }

    void KeepToRider()
    {
        m_target.ApplySettings(s_plainView);
        m_target.pos = Player.Instance?.LookAtPos ?? Mission.Instance?.StartPos ?? m_target.pos;
    }

    void Place(float deltaTime)
    {
        var shake = ShakeOffset(deltaTime);
        var position = m_target.pos + m_target.offset;
        if (audioListener is not null)
        {
            audioListener.Object.Position = new Vector3(position.X + audioListenerOffset.X, position.Y + audioListenerOffset.Y, audioListenerOffset.Z);
            audioListener.side = HPerspScale;
        }
        position += shake;
        position.Z = MathF.Max(position.Z, minOffsetZ);
        Object.SetPose(position, Rotations.FromEuler(m_target.rotation));
        if (m_camera is not null) m_camera.fieldOfView = MathF.Min(maxFOV, defaultFOV * m_target.fovScale);
    }

    void BuildProjection(Vector2 centre)
    {
        if (m_camera is null) return;
        m_camera.lensCentre = centre;
        m_camera.lensScale = new Vector2(HPerspScale, VPerspScale);

        // Leaves the background to the sky camera, if there is one.
        m_camera.clear = SkyDomeCamera.Instance is null ? ClearMode.Sky : ClearMode.Depth;
    }

    /// <summary>Shakes the view, unless a stronger shake is still running.</summary>
    public void Shake(float duration, float magnitude)
    {
        if (m_shakeMagnitude * m_shakeTimer / m_shakeDuration >= magnitude) return;
        m_shakeTimer = m_shakeDuration = duration;
        m_shakeMagnitude = magnitude;
    }

    Vector3 ShakeOffset(float deltaTime)
    {
        if (m_shakeTimer <= 0) return Vector3.Zero;
        var offset = Vector3.Zero;
        if (Screens.Current.CameraGuide(0) is not { } guide || guide.UseCameraShake())
        {
            var reach = m_shakeMagnitude * (m_shakeTimer / m_shakeDuration);
            offset = new Vector3(Rng.Range(-reach, reach), Rng.Range(-reach, reach), 0);
        }
        m_shakeTimer -= deltaTime;
        return offset;
    }

    /// <summary>Shows a different view until <see cref="RevertFromTemporaryTarget"/> is called, so that a photo can be taken from there.</summary>
    public void SnapToTemporaryTarget(CameraTarget target)
    {
        m_temporaryOldPosition = Object.Position;
        m_temporaryOldRotation = Object.Rotation;
        Object.SetPose(target.pos + target.offset, Rotations.FromEuler(target.rotation));
        BuildProjection(target.centre);
        PublishModelLookAt(true);
    }

    public void RevertFromTemporaryTarget()
    {
        BuildProjection(m_target.centre);
        Object.SetPose(m_temporaryOldPosition, m_temporaryOldRotation);
    }
}
