/*
 * Keeps the rider asleep while a timer, counted in fixed steps, runs down to the waking animation.
 * That flag does not end the state: only the damage handler does so here, by swapping him through
 * LeapOut for the mission's default body.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>The rider in his bed. The first hit only throws him out of it.</summary>
public sealed class Player_Sleeping : Player_Skier
{
    public ModelRenderer? playerModel;
    public float delayBeforeWake = 2;
    public float breakOutKickForwardSpeed = 20, breakOutKickUpSpeed = 3;
    public SceneObject? breakOutEffect;

    float m_wakeTimer;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_wakeTimer = delayBeforeWake;
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        // Zero marks the timer as spent, so the flag is set once per enabling; a delay of zero or
        // less never sets it.
        if (IsDisabling || m_wakeTimer <= 0) return;
        m_wakeTimer -= Time.FixedDelta;
        if (m_wakeTimer <= 0) playerModel?.SetBool("sleep_wake", true);
    }

    protected override bool HandleDamageCollision(DamageFlags flags)
    {
        if (!Enabled || Mission.Instance?.GetDefaultPlayerPrefab() is not { } template) return false;
        var body = LeapOut(template, Vector3.Zero, breakOutKickForwardSpeed, breakOutKickUpSpeed, FlamePowerup.Level.None);
        body.LiftInput = 1;
        if (breakOutEffect is not null) Pool.Spawn(breakOutEffect, body.Object.Position, body.Object.Rotation);
        return true;
    }
}
