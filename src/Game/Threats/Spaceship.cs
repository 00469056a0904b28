using System.Numerics;

namespace Vornhale.Game;

/// <summary>A saucer that draws riders and things up its beam.</summary>
public sealed partial class Spaceship : WallThreat
{
    /// <summary>Node at the foot of the beam.</summary>
    public SceneObject? beam;
    public float beamHeight = 10;
    public SceneObject? saucer;

    /// <summary>Forward acceleration of bodies that are higher up than the saucer, and how far ahead of its middle they are still pushed.</summary>
    public float aboveSaucerPushAcceleration = 50, aboveSaucerPushRegionWidth = 0.5f;
    public ClipPlayer? saucerRotateAnim;

    /// <summary>How fast the saucer spins. It gets faster as the run gets longer.</summary>
    public FloatRange saucerRotateAnimSpeed = new(1, 3);
    public float saucerRotateAnimMaxDistance = 20000;

    /// <summary>The saucer's dome. Riders can land on it.</summary>
    public Collider? collision;
    public ParticleSystem[] groundParticles = [];

    /// <summary>Once the run is over, the camera drifts up and down the beam.</summary>
    public EaseKind cameraEaseType = EaseKind.QuadInOut;
    public float cameraEaseDuration = 10;
    public Vector3Range cameraOffsetRange = new(0, 0, 0, 0, 10, 0);

    /// <summary>A rider who has been rescued out of the saucer passes through its dome until he is this far away.</summary>
    const float RescueDistance = 20;

    float m_cameraEaseStartTime, m_cameraOffsetPercent;
    bool m_cameraEaseReversed;
    Player? m_rescued;

    public static new Spaceship? Instance => Threat.Instance as Spaceship;

    public Vector3 GroundPosition => (beam ?? Object).Position;

    public Vector3 SaucerPosition => (saucer ?? Object).Position;

    public float BeamHeight => beamHeight;

    /// <summary>Catches everything in the beam, and a little beyond both of its ends.</summary>
    public override bool Contains(Vector3 point)
    {
        var offset = point - Object.Position;
        return destroyDistance.IsInRange(offset.X) && offset.Y >= -destroyHeightBelowTolerance && offset.Y <= beamHeight + destroyHeightAboveTolerance;
    }

    public override Vector3 GetCameraTarget() => Object.Position + Vector3.Lerp(cameraOffsetRange.min, cameraOffsetRange.max, m_cameraOffsetPercent);

    protected override void OnEnabled()
    {
        Mission.PlayerKilled += OnPlayerKilled;
        PlayerManager.PlayerAdded += OnPlayerAdded;

        // The dome only becomes solid once the run has begun.
        if (collision is not null) collision.Enabled = false;
    }

    protected override void OnDisabled()
    {
        base.OnDisabled();
        Mission.PlayerKilled -= OnPlayerKilled;
        PlayerManager.PlayerAdded -= OnPlayerAdded;
        Spare(null);
    }

    protected override void OnDestroyed()
    {
        LetGo();
        base.OnDestroyed();
    }

    protected override void OnFrame()
    {
        base.OnFrame();
        if (Time.Delta == 0) return;
        UpdateEffects();
        UpdateCamera();
        TakeRider();
        UpdateDebris();
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (collision is { Enabled: false } && Mission.Instance is { CurrentDistance: > 0 }) collision.Enabled = true;
        if (m_rescued.OrNull() is { } rider && MathF.Abs(rider.Object.Position.X - Object.Position.X) > RescueDistance) Spare(null);
        PushOn();
    }

    /// <summary>Pushes bodies off the dome, and forwards.</summary>
    void PushOn()
    {
        var (middle, actors) = (SaucerPosition, Actor.AllActors);
        for (var i = 0; i < actors.Count; i++)
        {
            var offset = actors[i].Object.Position - middle;
            if (offset.Y <= 0 || offset.X >= aboveSaucerPushRegionWidth) continue;
            var share = 1 - MathUtils.Clamp01(offset.X / aboveSaucerPushRegionWidth);
            actors[i].Velocity += new Vector2(share * aboveSaucerPushAcceleration * Time.FixedDelta, 0);
        }
    }

    void UpdateEffects()
    {
        foreach (var particles in groundParticles)
        {
            particles.Emission = IsOnGround;
            particles.Object.Position = particles.Object.Position with { Y = LastGroundHeight };
        }
        if (saucerRotateAnim is not null && Mission.Instance is { } mission)
            saucerRotateAnim.Speed = MathUtils.Lerp(saucerRotateAnimSpeed.min, saucerRotateAnimSpeed.max,
                MathUtils.Clamp01(mission.CurrentDistance / saucerRotateAnimMaxDistance));
    }

    // ---- the view after the run ----

    void UpdateCamera()
    {
        if (Time.Now > m_cameraEaseStartTime + cameraEaseDuration) (m_cameraEaseReversed, m_cameraEaseStartTime) = (!m_cameraEaseReversed, Time.Now);
        var way = MathUtils.Ease(0, 1, cameraEaseType, Time.Now - m_cameraEaseStartTime, cameraEaseDuration);
        m_cameraOffsetPercent = m_cameraEaseReversed ? 1 - way : way;
    }

    /// <summary>After the run, the view starts at the top of the beam.</summary>
    void OnPlayerKilled() => (m_cameraEaseStartTime, m_cameraEaseReversed, m_cameraOffsetPercent) = (Time.Now, true, 1);

    // ---- the rescue ----

    void OnPlayerAdded(Player player, Player? previous)
    {
        if (player is not Player_Dead && (previous is Player_Dead || (previous is not null && ReferenceEquals(previous, m_rescued)))) Spare(player);
    }

    /// <summary>Lets a rescued rider pass through the dome; null stands for nobody. Called again whenever his body changes on his way out.</summary>
    void Spare(Player? rider)
    {
        if (collision is null) return;
        if (m_rescued.OrNull() is { } last) last.Actor?.IgnoreCollision(collision, false);
        m_rescued = rider;
        rider?.Actor?.IgnoreCollision(collision, true);
    }
}
