using System.Numerics;

namespace Vornhale.Game;

/// <summary>A body that falls asleep when it stops, until something hits it.</summary>
public sealed class Player_GroundSleeping : Player_Skier
{
    public ParticleSystem? sleepingEffect;

    /// <summary>A body slower than this falls asleep.</summary>
    public float sleepSpeed = 1;

    /// <summary>
    /// Higher than this above the course, a sleeper may be out of the hunter's reach. Nothing up there carries him for longer than this many seconds.
    /// </summary>
    const float OutOfReach = 4, Bears = 2;

    static readonly LayerMask s_course = LayerMask.Of(Layers.Terrain);

    bool m_sleeping;
    float m_restSeconds;

    /// <summary>Nobody jumps in his sleep.</summary>
    public override float LiftInput
    {
        get => base.LiftInput;
        set => base.LiftInput = m_sleeping ? 0 : value;
    }

    protected override void OnCreated()
    {
        base.OnCreated();
        Mover.basePhysics.gravityScale.multiplyCallback += LieStill;
    }

    // Takes the weight off a sleeper, or he would slide on: downhill is everywhere.
    void LieStill(ref float gravity)
    {
        if (m_sleeping && Mover.OnGround) gravity = 0;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        (m_sleeping, m_restSeconds) = (false, 0);
        sleepingEffect?.Object.SetActive(false);
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (m_sleeping) TireBed();
        if (IsDisabling || m_sleeping || !Mover.OnGround || Mover.Velocity.Length() >= sleepSpeed) return;
        m_sleeping = true;
        Mover.Velocity = Vector2.Zero;
        if (sleepingEffect is null) return;
        sleepingEffect.Clear();
        sleepingEffect.Object.SetActive(true);
    }

    /// <summary>
    /// Drops a sleeper from what holds him out of the hunter's reach, such as a roof, a rope or the top of a cave, where his run might never end.
    /// </summary>
    void TireBed()
    {
        m_restSeconds = Mover.OnGround ? m_restSeconds + Time.FixedDelta : 0;
        if (m_restSeconds < Bears || Mover.LastGroundContactCollider is not { } bed || Object.Get<Collider>() is not { } own) return;
        m_restSeconds = 0;
        if (PhysicsManager.Instance?.GetDynamicHeight(Object.Position.X, s_course, out var ground) == true && Object.Position.Y - ground > OutOfReach)
            Physics.IgnoreCollision(own, bed);
    }
}
