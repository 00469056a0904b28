/*
 * Adds a changing acceleration to the velocity of the player's actor, sliding in a straight line
 * between two random vectors over a random period.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Gusts that push the player about.</summary>
public sealed class DisorientAcceleration : Component
{
    public Vector2Range accelRange = new(-10, -20, 20, 20);
    public FloatRange period = new(0.3f, 1);

    Vector2 m_from, m_to;
    float m_time, m_length;

    public float Strength { get; set; } = 1;

    protected override void OnEnabled()
    {
        Strength = 1;
        BeginGust();
    }

    void BeginGust()
    {
        (m_from, m_to) = (accelRange.GetRandomValue(), accelRange.GetRandomValue());
        (m_time, m_length) = (0, period.GetRandomValue());
    }

    protected override void OnFixedStep()
    {
        if (Player.Instance?.Actor is not { } actor) return;
        // Renewing first keeps the share below 1. The new gust does not start from the old one's
        // end, so the push may jump.
        if (m_time >= m_length) BeginGust();
        actor.Velocity += Vector2.Lerp(m_from, m_to, m_time / m_length) * (Time.FixedDelta * Strength);
        m_time += Time.FixedDelta;
    }
}
