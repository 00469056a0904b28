using System.Numerics;

namespace Vornhale.Game;

/// <summary>A sign, a snowman, a house: gone once a threat reaches it or somebody breaks it.</summary>
public sealed class AvalancheDestroyable : Component
{
    public enum DestroyMode { Despawn = 0, Disable = 1 }

    public string category = "";
    public DestroyMode mode;

    /// <summary>The point that the threat must reach, in local space.</summary>
    public Vector3 offset;
    public SceneObject? destroyEffect;

    public static event Action<AvalancheDestroyable, Player>? DestroyedByPlayer;

    bool m_isTakenWhole;

    // Whatever a threat can shake, lift or throw is carried off whole, and must not burst first.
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

/// <summary>An arm of snow that shoots ahead along the ground.</summary>
public sealed class AvalancheTendril : Component
{
    public float speed = 50;

    /// <summary>Share of the speed lost per second.</summary>
    public float drag = 0.1f;
    public float gravity = -40;
    public float lifetime = 5;

    /// <summary>How quickly the hand at the tip turns to follow the arm's path. If it turned at once, it would twitch at each bump.</summary>
    const float Turning = 8;

    float m_timer, m_currentSpeed, m_initialWidth;
    Vector2 m_way;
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
        m_way = new Vector2(Object.Right.X, Object.Right.Y);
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
        var velocity = m_way * m_currentSpeed;
        var next = Object.Position + new Vector3(velocity * seconds, 0);
        var height = 0f;
        var normal = Vector2.UnitY;
        if (PhysicsManager.Instance is { } physics && physics.GetGroundHeightAndNormal(next.X, ref height, ref normal))
        {
            if (next.Y > height)
            {
                m_way = GeometryUtils.Normalised(velocity + new Vector2(0, gravity * seconds));
            }
            else
            {
                next.Y = height;
                m_way = GeometryUtils.RotateRight(normal);
            }
        }
        var ahead = GeometryUtils.QuaternionFromUp(new Vector2(-m_way.Y, m_way.X));
        Object.SetPose(next, Quaternion.Slerp(Object.Rotation, ahead, 1 - MathF.Exp(-Turning * seconds)));
    }
}
