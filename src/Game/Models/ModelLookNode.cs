using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Turns a figure's head towards a point: usually the one that the main camera makes all figures look at. The figure's animation goes on underneath. Most
/// figures hardly turn towards a point behind them.
/// </summary>
public sealed class ModelLookNode : Component
{
    public sealed class Segment
    {
        public SceneObject? transform;

        /// <summary>The bone's local rotation at rest, in degrees. The look is measured relative to it.</summary>
        public Vector3 baseLocalRotation;

        /// <summary>The bone's rotation in the world while the figure looks along x, in degrees.</summary>
        public Vector3 baseWorldRotation = new(-90, 90, 0);

        /// <summary>Other bones that turn along with this one.</summary>
        public SceneObject[] slaveTransforms = [];
        public FloatRange yawConstraint = new(-30, 30), pitchConstraint = new(-30, 30);
        public bool useRoll;
        public FloatRange rollConstraint = new(-30, 30);

        internal Quaternion baseRotation, filteredRotation, lastRotation;
        internal Vector3 up, right, forward;
        internal float filteredStrength;
    }

    const float EaseDuration = 0.35f;

    /// <summary>Points closer to the head than this are ignored, as they are in no meaningful direction.</summary>
    const float InsideTheHead = 0.1f;

    /// <summary>The bones that turn. The head comes first, as the direction in which the figure should look is measured from there.</summary>
    public Segment[] segments = [];
    public bool debugForceInit;
    public float LookAtFilter = 8;
    public float LookStrengthOffset = 0.5f;

    Vector3 m_lookDirection;
    bool m_hasLookDirection, m_snapNextUpdate;
    float m_easeRatio;

    public bool IsLookAtEnabled { get; set; } = true;

    // Subscribed for good: creatures come and go all the time, and each subscription allocates.
    protected override void OnCreated()
    {
        foreach (var segment in segments) InitSegment(segment);
        MainCamera.ModelLookAtUpdated += OnModelLookAtUpdated;
        MainCamera.ModelLookAtDisabled += OnModelLookAtDisabled;
    }

    protected override void OnDestroyed()
    {
        MainCamera.ModelLookAtUpdated -= OnModelLookAtUpdated;
        MainCamera.ModelLookAtDisabled -= OnModelLookAtDisabled;
    }

    protected override void OnEnabled()
    {
        IsLookAtEnabled = true;
        m_hasLookDirection = false;
        m_easeRatio = 0;
    }

    public void OnModelLookAtUpdated(Vector3 lookAtPos, bool snap)
    {
        if (!IsActiveAndEnabled || segments.Length == 0 || segments[0].transform is not { } head) return;
        var way = lookAtPos - head.Position;
        if (way.LengthSquared() < InsideTheHead * InsideTheHead) return;
        m_lookDirection = Vector3.Normalize(way);
        m_hasLookDirection = true;
        if (!snap) return;
        m_snapNextUpdate = true;
        Look();
    }

    public void OnModelLookAtDisabled() => m_hasLookDirection = false;

    protected override void OnAfterFrame() => Look();

    void Look()
    {
        if (m_hasLookDirection && IsLookAtEnabled)
        {
            if (m_snapNextUpdate)
            {
                m_easeRatio = 1;
            }
            else if (m_easeRatio < 1)
            {
                if (m_easeRatio <= 0)
                    foreach (var segment in segments) (segment.filteredStrength, segment.filteredRotation) = (0, segment.transform!.LocalRotation);
                m_easeRatio = Math.Min(1, m_easeRatio + Time.RealDelta / EaseDuration);
            }
            foreach (var segment in segments) UpdateSegment(segment);
        }
        else if (m_easeRatio > 0)
        {
            m_easeRatio = Math.Max(0, m_easeRatio - Time.RealDelta / EaseDuration);
            foreach (var segment in segments) SmoothResetSegment(segment);
        }
        m_snapNextUpdate = false;
        if (!debugForceInit) return;
        foreach (var segment in segments) InitSegment(segment);
        debugForceInit = false;
    }

    /// <summary>Works out the world's axes in the bone's local space, as they are while the figure looks along x.</summary>
    static void InitSegment(Segment segment)
    {
        segment.baseRotation = Rotations.FromEuler(segment.baseLocalRotation);
        var toBone = Quaternion.Inverse(Rotations.FromEuler(segment.baseWorldRotation));
        segment.up = Vector3.Transform(Vector3.UnitY, toBone);
        segment.right = Vector3.Transform(Vector3.UnitX, toBone);
        segment.forward = Vector3.Transform(Vector3.UnitZ, toBone);
    }

    float Eased => Easing.Evaluate(EaseKind.SineInOut, m_easeRatio);

    void UpdateSegment(Segment segment)
    {
        var bone = segment.transform!;
        var animated = bone.LocalRotation;
        var toBone = Quaternion.Inverse((bone.Parent?.Rotation ?? Quaternion.Identity) * segment.baseRotation);
        var look = Vector3.Transform(m_lookDirection, toBone);

        var yaw = About(segment.up, segment.yawConstraint.Clamp(GeometryUtils.AngleAroundAxis(segment.right, look, segment.up)));
        Vector3 right = Vector3.Transform(segment.right, yaw), forward = Vector3.Transform(segment.forward, yaw);
        var pitch = About(segment.forward, segment.pitchConstraint.Clamp(GeometryUtils.AngleAroundAxis(right, look, forward)));
        var target = segment.baseRotation * yaw * pitch;
        if (segment.useRoll)
        {
            var up = Vector3.Transform(Vector3.UnitY, toBone);
            target *= About(segment.right, segment.rollConstraint.Clamp(GeometryUtils.AngleAroundAxis(segment.up, up, segment.right)));
        }

        var strength = Math.Min(1, LookStrengthOffset + Vector3.Dot(segment.right, look));
        if (m_snapNextUpdate)
        {
            (segment.filteredRotation, segment.filteredStrength) = (target, strength);
        }
        else
        {
            var share = Math.Min(1, Time.RealDelta * LookAtFilter);
            segment.filteredRotation = Quaternion.Slerp(segment.filteredRotation, Quaternion.Slerp(animated, target, Eased), share);
            segment.filteredStrength = MathUtils.Lerp(segment.filteredStrength, strength, share);
        }
        segment.lastRotation = segment.filteredStrength < 1 ? Quaternion.Slerp(animated, segment.filteredRotation, Math.Max(0, segment.filteredStrength))
            : segment.filteredRotation;
        Turn(segment, segment.lastRotation);
    }

    /// <summary>Eases a bone back to its animation.</summary>
    void SmoothResetSegment(Segment segment)
    {
        segment.filteredRotation = Quaternion.Slerp(segment.transform!.LocalRotation, segment.lastRotation, Eased);
        Turn(segment, segment.filteredRotation);
    }

    static void Turn(Segment segment, Quaternion rotation)
    {
        segment.transform!.LocalRotation = rotation;
        foreach (var slave in segment.slaveTransforms) slave.LocalRotation = rotation;
    }

    static Quaternion About(Vector3 axis, float degrees) => Quaternion.CreateFromAxisAngle(axis, degrees * MathF.PI / 180);
}
