using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Makes a scarf trail behind its wearer, whichever way he goes and however he turns. While figures look at the viewer, the scarf turns towards him, too.
/// </summary>
public sealed class ScarfAnimation : Component
{
    const float Backwards = 180, Upwards = 90;

    /// <summary>How far a weightless scarf rises, as a share of the whole way up.</summary>
    const float Floating = 0.6f;

    public SceneObject? pivot;
    public string freezeModelEvent = "freeze", thawModelEvent = "thaw", attachedModelEvent = "attached", shopModelEvent = "shop";
    public FloatRange animationSpeedRange = new(0.1f, 2), movementSpeedRange = new(0, 50);
    public float secondaryRotationSpeedThreshold = 5, secondaryRotationFilter = 5;
    public float lookAtYaw = 45, lookAtYawFilter = 15;

    /// <summary>Rotation of the cloth when it trails to the right.</summary>
    public Vector3 rotationOffset;

    ModelMesh? m_modelMesh;
    bool m_isAttached, m_isOnStage, m_needsFixRotation, m_isTargetCalculated;
    Vector2 m_lastPosition;
    Vector3 m_filteredRotation;
    float m_targetAngle;

    // Subscribed for good: each body has a scarf of its own, and each subscription allocates.
    protected override void OnCreated()
    {
        m_modelMesh = Object.Get<ModelMesh>();
        MainCamera.ModelLookAtUpdated += OnModelLookAtUpdated;
        Location.OriginChanged += OnOriginChanged;
    }

    protected override void OnDestroyed()
    {
        MainCamera.ModelLookAtUpdated -= OnModelLookAtUpdated;
        Location.OriginChanged -= OnOriginChanged;
    }

    protected override void OnEnabled()
    {
        if (m_isAttached) Attach();
    }

    public void SetNeedFixRotation() => m_needsFixRotation = true;

    public void OnModelEvent(ModelMesh.ModelEvent modelEvent)
    {
        if (modelEvent.name == freezeModelEvent) m_modelMesh?.SetBool(freezeModelEvent, true);
        else if (modelEvent.name == thawModelEvent) m_modelMesh?.SetBool(freezeModelEvent, false);
        else if (modelEvent.name == shopModelEvent) m_isOnStage = true;
        else if (modelEvent.name == attachedModelEvent && !m_isAttached) Attach();
    }

    Vector2 Place => new(pivot!.Position.X, pivot.Position.Y);

    void Attach()
    {
        if (pivot is null) return;
        m_isAttached = true;
        m_lastPosition = Place;
        m_targetAngle = Backwards;
        m_filteredRotation = new Vector3(0, 0, Backwards);
        Turn();
    }

    void OnOriginChanged(Vector3 offset) => m_lastPosition += new Vector2(offset.X, offset.Y);

    void OnModelLookAtUpdated(Vector3 point, bool snap)
    {
        if (!snap || !m_isAttached || !IsActiveAndEnabled) return;
        m_filteredRotation.Y = lookAtYaw;
        Turn();
    }

    protected override void OnAfterFrame()
    {
        if (!m_isAttached) return;
        var isWatched = MainCamera.Instance is { EnableModelLookAt: true };
        m_filteredRotation.Y = MathUtils.Lerp(m_filteredRotation.Y, isWatched ? lookAtYaw : 0, lookAtYawFilter * Time.RealDelta);

        // On a stage the scarf always blows backwards, however the figure drops onto it and shakes there.
        if (m_isOnStage) m_targetAngle = Backwards;
        else if (Time.Delta > 0) Follow();

        // A rider may be moved during a pause, which must not count as riding.
        else m_lastPosition = Place;
        m_filteredRotation.Z = GeometryUtils.LerpAngle(m_filteredRotation.Z, m_targetAngle, secondaryRotationFilter * Time.Delta);
        Turn();
    }

    void Follow()
    {
        var place = Place;
        var movement = place - m_lastPosition;
        var speed = movement.Length() / Time.Delta;
        m_modelMesh?.SetFloat("speed", animationSpeedRange.GetValue(movementSpeedRange.GetNormalisedValue(speed)));
        var isOwed = m_needsFixRotation && !m_isTargetCalculated && movement != Vector2.Zero;
        if (speed >= secondaryRotationSpeedThreshold || isOwed)
        {
            m_targetAngle = GeometryUtils.RotationFromRight(-movement);
            if (LowGravity.Instance is { IsActive: true }) m_targetAngle = GeometryUtils.LerpAngle(m_targetAngle, Upwards, Floating);
            m_isTargetCalculated |= isOwed;
        }
        m_lastPosition = place;
    }

    void Turn() => pivot!.Rotation = Rotations.FromEuler(m_filteredRotation) * Rotations.FromEuler(rotationOffset);
}
