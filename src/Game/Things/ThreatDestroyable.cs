using System.Numerics;

namespace Vornhale.Game;

/// <summary>Something that is gone once the threat has passed.</summary>
public sealed class ThreatDestroyable : Component
{
    public bool allowTornadoShake;
    public bool allowTornadoLift = true;
    public bool allowLavaBurn;

    /// <summary>The part that is shaken, lifted and hidden; if null, the object itself.</summary>
    public SceneObject? target;

    /// <summary>Effect that the object leaves behind where it disappears.</summary>
    public SceneObject? despawnEffect;

    static List<ThreatDestroyable> s_freeInstances = [];

    AI? m_ai;
    Actor? m_actor;
    ModelRenderer? m_model;
    Body? m_rigidBody;

    /// <summary>
    /// Only for objects without a body. The first list holds all their colliders, hazards and live wires, the second those that were switched off when the
    /// object was caught.
    /// </summary>
    readonly List<Component> m_obstacles = [], m_disabledObstacles = [];
    Vector3 m_initialPosition;
    Quaternion m_initialRotation;
    bool m_isContainedByThreat;

    /// <summary>All instances that are in play and have not been caught. A threat that goes through this list removes entries as it does so.</summary>
    public static List<ThreatDestroyable> FreeInstances => s_freeInstances;

    public Vector3 TargetPos => Object.Position;

    public Actor? Actor => m_actor;

    protected override void OnCreated()
    {
        m_ai = Object.Get<AI>();
        m_actor = Object.Get<Actor>();
        m_model = m_actor?.model ?? Object.GetBelow<ModelRenderer>();
        m_rigidBody = Object.Get<Body>();
        if (m_rigidBody is null)
        {
            m_obstacles.AddRange(Object.GetAllBelow<Collider>(true));
            m_obstacles.AddRange(Object.GetAllBelow<Hazard>(true));
            m_obstacles.AddRange(Object.GetAllBelow<ElectricityTrigger>(true));
            m_disabledObstacles.EnsureCapacity(m_obstacles.Count);
        }
        if (target is null) return;
        m_initialPosition = target.LocalPosition;
        m_initialRotation = target.LocalRotation;
    }

    protected override void OnEnabled()
    {
        SetAlive(true);
        if (m_rigidBody is not null) m_rigidBody.Simulated = true;
        foreach (var obstacle in m_disabledObstacles) obstacle.Enabled = true;
        m_disabledObstacles.Clear();
        s_freeInstances.Add(this);
        m_isContainedByThreat = false;
        if (target is null) return;
        target.LocalPosition = m_initialPosition;
        target.LocalRotation = m_initialRotation;
        target.SetActive(true);
    }

    protected override void OnDisabled() => s_freeInstances.Remove(this);

    void SetAlive(bool alive)
    {
        if (m_ai is not null) m_ai.Enabled = alive;
        if (m_actor is not null) m_actor.Enabled = alive;
    }

    /// <summary>Called when the threat has caught the object.</summary>
    public void ContainByThreat(bool disablePhysics)
    {
        if (m_isContainedByThreat) return;
        SetAlive(false);
        m_model?.SetBool("flail", true);
        m_model?.Mesh?.VO?.HandleVOEvent(VOEvent.KnockOver);
        if (disablePhysics) DisablePhysics();
        s_freeInstances.Remove(this);
        m_isContainedByThreat = true;
    }

    /// <summary>Switches off the object's body, or its colliders and hazards, as something that is being carried about must not knock anybody over.</summary>
    void DisablePhysics()
    {
        if (m_rigidBody is not null) m_rigidBody.Simulated = false;
        foreach (var obstacle in m_obstacles)
        {
            if (obstacle == null || !obstacle.Enabled) continue;
            obstacle.Enabled = false;
            m_disabledObstacles.Add(obstacle);
        }
    }

    public void Despawn()
    {
        if (despawnEffect is not null) Pool.Spawn(despawnEffect, (target ?? Object).Position, Quaternion.Identity);
        if (target is not null) target.SetActive(false);
        else if (Object.Get<Player>() is null) Pool.Despawn(Object);
    }
}

/// <summary>Breaks the hazards on its object and on the object's children when the threat reaches it.</summary>
public sealed class ThreatHittable : Component
{
    public Vector3 offset;
    public bool isHit;

    protected override void OnEnabled() => isHit = false;

    protected override void OnFixedStep()
    {
        if (isHit || Threat.Instance is not { } threat || !threat.Contains(Object.TransformPoint(offset))) return;
        isHit = true;
        HitBelow(Object);
    }

    static void HitBelow(SceneObject o)
    {
        if (!o.ActiveSelf) return;
        for (var i = 0; i < o.Components.Count; i++)
            if (o.Components[i] is Hazard hazard) hazard.OnHit(true);
        for (var i = 0; i < o.ChildCount; i++) HitBelow(o[i]);
    }
}
