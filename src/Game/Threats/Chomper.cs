using System.Numerics;

namespace Vornhale.Game;

/// <summary>A round maw that bounds down the course and swallows what it overtakes.</summary>
public sealed partial class Chomper : Threat
{
    public new sealed class DistanceModifier : Threat.DistanceModifier
    {
        public float radiusIncrease = 1;
    }

    public float radius = 3;

    /// <summary>The chomper catches within this share of its initial radius, however much it grows.</summary>
    public float coreRatio = 0.5f;

    /// <summary>How far below its middle the chomper still catches.</summary>
    public float height = 6;

    /// <summary>How quickly the chomper brakes once the player is behind it.</summary>
    public float stopSpeedFilter = 4;
    public float gravity = -40;
    public LayerMask groundLayerMask;
    public DistanceModifier[] distanceModifiers = [new()];

    /// <summary>Node that holds head and body, and is turned towards the player. They look along the node's right axis.</summary>
    public SceneObject? rotationPivot;
    public float rotationFilter = 5;

    /// <summary>Gets the flag "near_player", and "holds_player" once the rider has been caught.</summary>
    public Animator? animator;
    public float nearPlayerDistance = 15, nearPlayerHeight = 30;

    /// <summary>Switched on only while the chomper snaps at the player.</summary>
    public SceneObject? nearPlayerEffect;

    /// <summary>Where a caught rider sticks between the chomper's teeth.</summary>
    public SceneObject? mouth;
    public SceneObject? swallowEffect;

    Body m_body = null!;

    /// <summary>Plays the thumps of its feet, apart from the chomper's own sound.</summary>
    AudioSource? m_thumps;
    float m_currentSpeed, m_coreRadius, m_initialRadius;
    bool m_playerIsDead, m_isOnGround;
    Vector2 m_groundNormal = Vector2.UnitY;

    /// <summary>Catches everything inside a ball, and below it.</summary>
    public override bool Contains(Vector3 point)
    {
        var offset = point - Object.Position;
        return (MathF.Abs(offset.X) <= m_coreRadius && offset.Y >= -height && offset.Y <= m_coreRadius)
            || offset.LengthSquared() <= m_coreRadius * m_coreRadius;
    }

    public override float GetDistanceToPoint(Vector3 point) => base.GetDistanceToPoint(point) - radius;

    protected override void OnCreated()
    {
        base.OnCreated();
        m_body = Object.Get<Body>() ?? throw new InvalidOperationException("A chomper needs a body.");
        m_coreRadius = radius * coreRatio;
    }

    protected override void OnStarted()
    {
        base.OnStarted();
        m_initialRadius = radius;
        m_thumps = animator?.Object.Get<AudioSource>();
    }

    protected override void OnFrame()
    {
        if (Time.Delta == 0) return;
        var distance = Mission.Instance?.CurrentDistance ?? 0;
        UpdateDistanceModifiers(distanceModifiers, distance);
        radius = GetStagedValue(m_initialRadius, distanceModifiers, static stage => stage.radiusIncrease);
        if (distance >= 1)
        {
            Modifier_ThreatSpeed.Apply(ref closeSpeed, ref farSpeed);
            SwallowThings();
            HoldPlayer();
        }
        FadeSound();
        Fade(m_thumps);
    }

    void SwallowThings()
    {
        var free = ThreatDestroyable.FreeInstances;
        for (var i = 0; i < free.Count;)
        {
            var thing = free[i];
            if (!Contains(thing.TargetPos))
            {
                i++;
                continue;
            }
            thing.ContainByThreat(true);
            thing.Despawn();
            Burp();
        }
    }

    void Burp()
    {
        if (swallowEffect is not null) Pool.Spawn(swallowEffect, Object.Position, Quaternion.Identity);
    }

    /// <summary>Keeps the caught rider between its teeth as it bounds on. The view glides after them.</summary>
    void HoldPlayer()
    {
        if (Player.Instance is not Player_Dead player)
        {
            m_playerIsDead = false;
            return;
        }
        var lookAtPos = player.LookAtPos;
        player.Object.Position = Object.Position;
        if (m_playerIsDead) return;
        m_playerIsDead = true;
        if (player.Object.Get<Body>() is { } body) body.Simulated = false;
        Player.HandOverCamera(player, lookAtPos);
        Burp();
    }

    protected override void OnAfterFrame()
    {
        if (Time.Delta == 0) return;
        var player = Player.Instance;
        var isNear = TurnHead(player is Player_Dead ? null : player);
        animator?.SetBool("near_player", isNear);
        animator?.SetBool("holds_player", m_playerIsDead);
        nearPlayerEffect?.SetActive(isNear);
        if (m_playerIsDead && mouth is not null) player?.model?.Object.SetPose(mouth.Position, mouth.Rotation);
    }

    /// <summary>Turns the head, and returns whether it has an eye on the player.</summary>
    bool TurnHead(Player? player)
    {
        var velocity = m_body.Velocity;

        // While it stands still, it has no direction to look in.
        Quaternion? wanted = velocity.LengthSquared() > 0.01f ? GeometryUtils.QuaternionFromRight(-Vector2.Normalize(velocity)) : null;
        var nearness = 0f;
        if (player is not null)
        {
            var offset = player.Object.Position - Object.Position;
            nearness = MathUtils.Clamp01(1 - (offset.X - m_coreRadius) / nearPlayerDistance) * MathUtils.Clamp01(1 - (offset.Y
                - m_coreRadius) / nearPlayerHeight);
            if (nearness > 0)
            {
                var way = GeometryUtils.Normalised(new Vector2(offset.X, offset.Y));
                var share = m_isOnGround ? nearness * MathF.Max(0, Vector2.Dot(way, m_groundNormal)) : nearness;
                if (way != Vector2.Zero)
                    wanted = Quaternion.Slerp(wanted ?? rotationPivot?.Rotation ?? Quaternion.Identity, GeometryUtils.QuaternionFromRight(-way), share);
            }
        }
        if (rotationPivot is not null && wanted is { } rotation)
            rotationPivot.Rotation = Quaternion.Lerp(rotationPivot.Rotation, rotation, MathUtils.Clamp01(rotationFilter * Time.Delta));
        return nearness > 0;
    }
}
