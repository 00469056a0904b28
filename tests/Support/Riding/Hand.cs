using System.Numerics;

namespace Vornhale.Support;

/// <summary>Somebody with one button. He is asked at every frame whether he holds it.</summary>
public abstract class Hand
{
    public abstract bool Holds(Player rider, Sight sight, float time);

    /// <summary>The key of a trick, where he shows one.</summary>
    public virtual Key? Trick(Player rider) => null;

    protected static bool IsFlying(Player rider) => rider.Actor is { OnGround: false };

    /// <summary>How far the nose points below the slope that lies so far ahead, in degrees.</summary>
    protected static float NoseBelowSlope(Player rider, float ahead)
    {
        var (height, normal) = (0f, Vector2.UnitY);
        PhysicsManager.Instance!.GetGroundHeightAndNormal(rider.Object.Position.X + ahead, ref height, ref normal);
        return GeometryUtils.NormaliseAngle180(GeometryUtils.RotationFromRight(new(normal.Y, -normal.X)) - rider.Object.EulerAngles.Z);
    }
}

/// <summary>Presses and lets go by the clock, whatever happens.</summary>
public sealed class RhythmicHand(float held, float free) : Hand
{
    public override bool Holds(Player rider, Sight sight, float time) => time % (held + free) < held;
}

/// <summary>Keeps the nose a little up in the air and looks at nothing.</summary>
public sealed class GlidingHand : Hand
{
    public override bool Holds(Player rider, Sight sight, float time) => IsFlying(rider) && NoseBelowSlope(rider, 10) > -8;
}

/// <summary>Has found the button and tries it out; two thirds of the rocks he sees in time.</summary>
public sealed class NewcomersHand : Hand
{
    readonly Random m_dice = new(1);
    readonly HashSet<Sight.Obstacle> m_overlooked = [], m_noticed = [];
    float m_from = 1, m_until = 1;

    public override bool Holds(Player rider, Sight sight, float time)
    {
        if (time > m_until)
        {
            m_from = time + 0.4f + 1.6f * m_dice.NextSingle();
            m_until = m_from + 0.75f * m_dice.NextSingle();
        }
        if (!IsFlying(rider) && sight.Next(rider, 0.45f) is { } obstacle && !m_overlooked.Contains(obstacle) && m_noticed.Add(obstacle))
        {
            if (m_dice.NextSingle() < 0.34f) m_overlooked.Add(obstacle);
            else (m_from, m_until) = (time, time + 0.15f);
        }
        return time >= m_from && time < m_until;
    }
}

/// <summary>Hops over what he sees, and brings the skis down flat. What he does comes late by a moment, as with everybody.</summary>
public sealed class CarefulHand : Hand
{
    /// <summary>Seconds before an obstacle at which a hop is right, and for how long he presses.</summary>
    const float Lead = 0.3f, Tap = 0.1f;

    readonly Random m_dice = new(1);
    readonly HashSet<Sight.Obstacle> m_decided = [];
    readonly Queue<bool> m_nerves = new();
    float m_until;

    /// <summary>Seconds from the eye to the thumb.</summary>
    public float Delay { get; init; }

    /// <summary>Share of the obstacles for which he does nothing.</summary>
    public float Misses { get; init; }

    public bool ShowsTricks { get; init; }

    public override bool Holds(Player rider, Sight sight, float time)
    {
        m_nerves.Enqueue(Decides(rider, sight, time));
        return m_nerves.Count > Delay * Sight.FramesPerSecond && m_nerves.Dequeue();
    }

    bool Decides(Player rider, Sight sight, float time)
    {
        // Quick taps bring him back to his feet.
        if (rider is Player_Tumble) return time % 0.2f < 0.1f;
        if (IsFlying(rider))
        {
            m_until = 0;
            return NoseBelowSlope(rider, rider.Actor!.Velocity.X * 0.3f) > 0;
        }
        if (sight.Next(rider, Lead + Delay) is { } obstacle && m_decided.Add(obstacle) && m_dice.NextSingle() >= Misses) m_until = time + Tap;
        return time < m_until;
    }

    public override Key? Trick(Player rider) => ShowsTricks && rider.Actor is { OnGround: false, HeightAboveGround: > 5 } ? Key.Left : null;
}
