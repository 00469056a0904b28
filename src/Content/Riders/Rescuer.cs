using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// For good animals, which look round when somebody falls: such a one waits for him, and he may roll onto its back without a jump. One with wings also takes
/// over whoever comes by on a jetpack that will not carry him much further.
/// </summary>
sealed class Rescuer : Component
{
    /// <summary>Metres ahead of him from which it hears him, and how fast it still goes then.</summary>
    const float Earshot = 70, Stroll = 5;

    /// <summary>Of the jetpack's time: nobody is taken off it who has only just paid for it.</summary>
    const float AlmostOver = 0.25f;

    /// <summary>Seconds in which it slows down.</summary>
    const float Startled = 0.4f;

    InteractionTrigger m_touch = null!;
    Actor m_actor = null!;
    Vector3 m_back;
    float m_patience;

    protected override void OnCreated()
    {
        m_touch = Object.GetBelow<InteractionTrigger>(includeInactive: true)!;
        m_back = m_touch.Object.LocalPosition;
        m_actor = Object.Get<Actor>()!;
        if (m_actor is Actor_Skier onPaws) onPaws.groundPhysics.minSpeed.multiplyCallback += HangBack;
    }

    void HangBack(ref float speed) => speed *= 1 - m_patience;

    protected override void OnEnabled() => m_patience = 0;

    protected override void OnFixedStep()
    {
        var rider = Player.Instance;
        var falls = rider is Player_Tumble;
        var reachesOut = falls || (m_actor is Actor_Flyer && rider is Player_SecondChance { TimeToLiveRatio: < AlmostOver });

        // Only now: it would carry off everybody else in the middle of a trick.
        m_touch.mountConfig.instantMount = reachesOut;
        m_touch.Object.LocalPosition = reachesOut ? Vector3.Zero : m_back;

        var isAwaited = falls && Object.Position.X - rider!.Object.Position.X is > 0 and < Earshot;
        m_patience = MathUtils.Clamp01(m_patience + (isAwaited ? 1 : -1) * Time.FixedDelta / Startled);
        if (m_patience > 0) Dawdle();
    }

    /// <summary>By its own will: with a lower top speed its legs would still gallop.</summary>
    void Dawdle()
    {
        var speed = m_actor.Velocity.Length();
        var limit = MathUtils.Lerp(m_actor.basePhysics.maxSpeed, Stroll, m_patience);
        if (speed > limit) m_actor.Velocity *= limit / speed;
    }
}
