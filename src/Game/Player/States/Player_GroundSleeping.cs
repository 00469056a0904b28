using System.Numerics;

namespace Vornhale.Game;

/// <summary>Falls asleep when it stops, until something hits it.</summary>
public sealed class Player_GroundSleeping : Player_Skier
{
    public ParticleSystem? sleepingEffect;

    /// <summary>Whoever is slower falls asleep.</summary>
    public float sleepSpeed = 1;

    bool m_sleeping;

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

    // Or he would slide on, and downhill is everywhere.
    void LieStill(ref float gravity)
    {
        if (m_sleeping) gravity = 0;
    }

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_sleeping = false;
        sleepingEffect?.Object.SetActive(false);
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (IsDisabling || m_sleeping || !Mover.OnGround || Mover.Velocity.Length() >= sleepSpeed) return;
        m_sleeping = true;
        Mover.Velocity = Vector2.Zero;
        if (sleepingEffect is null) return;
        sleepingEffect.Clear();
        sleepingEffect.Object.SetActive(true);
    }
}
