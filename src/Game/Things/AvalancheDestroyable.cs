using System.Numerics;

namespace Vornhale.Game;

/// <summary>A sign, a fence, a hut: gone once a threat reaches it or somebody breaks it.</summary>
public sealed class AvalancheDestroyable : Component
{
    public enum DestroyMode { Despawn = 0, Disable = 1 }

    public string category = "";
    public DestroyMode mode;

    /// <summary>The point that the threat must reach, in the object's own frame.</summary>
    public Vector3 offset;
    public SceneObject? destroyEffect;

    public static event Action<AvalancheDestroyable, Player>? DestroyedByPlayer;

    bool m_isTakenWhole;

    // What a threat can shake, lift or throw is taken whole, and must not burst before.
    protected override void OnCreated() => m_isTakenWhole = Object.Get<ThreatDestroyable>() is not null;

    protected override void OnFixedStep()
    {
        if (!m_isTakenWhole && Threat.Instance is { } threat && threat.Contains(Object.TransformPoint(offset))) Destroy(null);
    }

    public void Destroy(Player? player)
    {
        if (!Object.IsActive) return;
        if (destroyEffect is not null) Pool.Spawn(destroyEffect, Object.Position, Object.Rotation);
        if (mode == DestroyMode.Despawn) Pool.Despawn(Object);
        else Object.SetActive(false);
        if (player is not null) DestroyedByPlayer?.Invoke(this, player);
    }
}

/// <summary>A tongue of snow that shoots ahead along the ground.</summary>
public sealed class AvalancheTendril : Component
{
    public float speed = 50;

    /// <summary>Share of the speed lost a second.</summary>
    public float drag = 0.1f;
    public float gravity = -40;
    public float lifetime = 5;

    float m_timer, m_currentSpeed, m_initialWidth;
    FXTrail? m_trail;

    protected override void OnCreated()
    {
        m_trail = Object.Get<FXTrail>();
        m_initialWidth = m_trail?.startWidth ?? 0;
    }

    protected override void OnEnabled()
    {
        m_timer = 0;
        m_currentSpeed = speed;
        if (m_trail is null) return;
        m_trail.StartWidth = m_initialWidth;
        m_trail.Clear();
    }

    protected override void OnFrame()
    {
        var seconds = Time.Delta;
        m_timer += seconds;
        if (m_timer > lifetime)
        {
            Pool.Despawn(Object);
            return;
        }
        if (m_trail is not null) m_trail.StartWidth = m_initialWidth * (1 - m_timer / lifetime);
        m_currentSpeed -= m_currentSpeed * drag * seconds;
        var velocity = Object.Right * m_currentSpeed;
        var next = Object.Position + velocity * seconds;
        var height = 0f;
        var normal = Vector2.UnitY;
        if (PhysicsManager.Instance is { } physics && physics.GetGroundHeightAndNormal(next.X, ref height, ref normal))
        {
            if (next.Y > height)
            {
                velocity.Y += gravity * seconds;
                normal = new Vector2(-velocity.Y, velocity.X);
            }
            else
            {
                next.Y = height;
            }
            Object.Rotation = GeometryUtils.QuaternionFromUp(normal);
        }
        Object.Position = next;
    }
}
