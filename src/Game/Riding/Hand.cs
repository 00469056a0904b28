using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A simulated player with one button and a key for tricks. It is used to measure rides, and plays the opponents when somebody tries out a match alone. In
/// every frame, it is asked whether it is holding the button.
/// </summary>
public abstract class Hand
{
    const float TypicalGradient = -0.45f;

    /// <summary>Seconds in the air that a backflip and a trick take.</summary>
    protected const float FlipSeconds = 1.7f, TrickSeconds = 0.7f;

    /// <summary>To land on a beast's back, he has to take off this many seconds before he reaches it.</summary>
    protected const float Leap = 0.45f;

    public abstract bool Holds(Player rider, Sight sight, float time);

    /// <summary>The key for a trick, if he wants one.</summary>
    public virtual Key? Trick(Player rider, float time) => null;

    protected static bool IsFlying(Player rider) => rider.Actor is { OnGround: false };

    /// <summary>Whether he is about to touch the sea, where it is too deep to stand.</summary>
    protected static bool TouchesWater(Player rider) => rider.Actor is { HeightAboveWater: < 1.2f, HeightAboveGround: > 1.2f };

    protected static float SecondsToGround(Player rider)
    {
        var (up, gravity) = (rider.Actor!.Velocity.Y - rider.Actor.Velocity.X * TypicalGradient, -Physics.Gravity.Y);
        var height = MathF.Min(rider.Actor.HeightAboveGround, MathF.Max(0, rider.Actor.HeightAboveWater));
        return (up + MathF.Sqrt(up * up + 2 * gravity * height)) / gravity;
    }

    /// <summary>How many degrees the nose points below the slope at this distance ahead.</summary>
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

/// <summary>Rides with care for a while, and then lets go for good. After that, the ride should not go on for long.</summary>
public sealed class LeavingHand : Hand
{
    const float Stays = 40;

    readonly CarefulHand m_first = new() { Delay = 0.28f, Misses = 0.07f };

    public override bool Holds(Player rider, Sight sight, float time) => time < Stays && m_first.Holds(rider, sight, time);
}

/// <summary>In the air, keeps the nose a little above the slope. Pays no attention to anything else.</summary>
public sealed class GlidingHand : Hand
{
    public override bool Holds(Player rider, Sight sight, float time) => IsFlying(rider) && NoseBelowSlope(rider, 10) > -8;
}

/// <summary>Has found the button and tries it out; sees two thirds of the obstacles in time.</summary>
public sealed class NewcomersHand(int person = 1) : Hand
{
    readonly Random m_dice = new(person);
    readonly HashSet<Sight.Obstacle> m_overlooked = [], m_noticed = [];
    SceneObject? m_beast;
    float m_from = 1, m_until = 1;
    bool m_isFlipping;

    /// <summary>Whether he tries to reach the goals on his list, as well as he can.</summary>
    public bool ReadsTheList { get; init; }

    bool IsAskedFor<T>() where T : Challenge =>
        ReadsTheList && Mission.Instance is Mission_Escape ride && ride.ActiveChallenges.Exists(goal => goal is T { IsComplete: false });

    public override Key? Trick(Player rider, float time) =>
        IsFlying(rider) && !rider.IsPerformingTrick && time % 0.4f < 0.2f && SecondsToGround(rider) > TrickSeconds && IsAskedFor<Challenge_Trick>() ? Key.Left
            : null;

    public override bool Holds(Player rider, Sight sight, float time)
    {
        if (IsAskedFor<Challenge_NoInputDistance>()) return false;

        // When he tries a backflip, he often lets go too early or too late.
        if (!IsFlying(rider)) m_isFlipping = false;
        else if (!m_isFlipping && SecondsToGround(rider) > FlipSeconds && IsAskedFor<Challenge_Backflip>())
            (m_isFlipping, m_from, m_until) = (true, time, time + FlipSeconds * (0.6f + 0.6f * m_dice.NextSingle()));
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
        if (!IsFlying(rider) && sight.NextBeast(rider, Leap) is { } beast && beast != m_beast)
        {
            // He does not always think of jumping onto the beast.
            m_beast = beast;
            if (m_dice.NextSingle() < 0.5f) (m_from, m_until) = (time, time + 0.15f);
        }
        return time >= m_from && time < m_until;
    }
}

/// <summary>Hops over what he sees as soon as he would land well, or else at the last moment, and brings the skis down flat.</summary>
public sealed class CarefulHand : Hand
{
    /// <summary>Seconds before an obstacle: from the first number on, a hop can clear it; at the second, it is high time to hop.</summary>
    const float Earliest = 0.55f, Latest = 0.2f;

    /// <summary>Seconds for which he presses to hop, and seconds that the hop lasts.</summary>
    const float Tap = 0.1f, Hop = 0.93f;


    readonly Random m_dice = new(1);
    readonly HashSet<Sight.Obstacle> m_decided = [];
    float m_until;
    bool m_isFlipping;

    /// <summary>Seconds until he knows what he sees.</summary>
    public float Delay { get; init; }

    /// <summary>Share of the obstacles for which he does nothing.</summary>
    public float Misses { get; init; }

    /// <summary>Does a backflip wherever there is time for it, and fills the rest of a flight with tricks.</summary>
    public bool ShowsOff { get; init; }

    /// <summary>Whether he keeps hopping, so that he is never on the ground for long.</summary>
    public bool Hops { get; init; }

    /// <summary>Whether he knows that he has to tap each time he touches the sea. If not, he learns it by being frozen once.</summary>
    public bool KnowsTheSea { get; set; }

    public override bool Holds(Player rider, Sight sight, float time)
    {
        // Quick taps bring him back to his feet after a crash and, if he knows the sea, keep him out of it.
        KnowsTheSea |= rider is Player_Frozen;
        if (rider is Player_Tumble || (KnowsTheSea && TouchesWater(rider))) return time % 0.2f < 0.1f;
        if (IsFlying(rider))
        {
            m_until = 0;
            var below = NoseBelowSlope(rider, rider.Actor!.Velocity.X * 0.3f);
            if (ShowsOff && SecondsToGround(rider) > FlipSeconds) m_isFlipping = true;
            else if (below is > 0 and < 60) m_isFlipping = false;
            return below > 0 || m_isFlipping;
        }
        m_isFlipping = false;
        if (Hops) return time % 0.3f < Tap;
        if (sight.Next(rider, Earliest) is { } obstacle && time > obstacle.SeenAt + Delay && !m_decided.Contains(obstacle)
            && (IsHighTime(rider, obstacle) || LandsWell(rider, sight)))
        {
            m_decided.Add(obstacle);
            if (m_dice.NextSingle() >= Misses) m_until = time + Tap;
        }
        if (sight.NextBeast(rider, Leap) is not null) m_until = time + Tap;
        return time < m_until;
    }

    static bool IsHighTime(Player rider, Sight.Obstacle obstacle) => obstacle.Thing.Position.X - rider.Object.Position.X < rider.Actor!.Velocity.X * Latest;

    static bool LandsWell(Player rider, Sight sight)
    {
        var landing = rider.Object.Position.X + rider.Actor!.Velocity.X * Hop;
        return sight.IsFree(landing - 3, landing + 5);
    }

    public override Key? Trick(Player rider, float time)
    {
        if (!ShowsOff || !IsFlying(rider) || rider.IsPerformingTrick || SecondsToGround(rider) < TrickSeconds) return null;
        return time % 0.2f < 0.1f ? Key.Left : null;
    }
}
