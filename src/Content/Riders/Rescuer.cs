using System.Numerics;

namespace Vornhale.Content;

/// <summary>
/// Makes an animal good-natured: when the rider falls, it waits for him, and he can roll onto its back without a jump. Animals with wings also take over a
/// rider whose jetpack will not carry him much further.
/// </summary>
sealed class Rescuer : Component
{
    /// <summary>
    /// An animal hears a fallen rider if it is less than <see cref="Earshot"/> metres ahead of him. While it waits, it goes at the speed <see cref="Stroll"/>.
    /// </summary>
    const float Earshot = 70, Stroll = 5;

    /// <summary>
    /// Animals with wings pick the rider up only once less than this share of the jetpack's time is left. Players who have just paid for a jetpack get to use
    /// it.
    /// </summary>
    const float AlmostOver = 0.25f;

    /// <summary>Seconds that the animal takes to slow down.</summary>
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

        // While a rider needs help, the animal takes him along whatever he is doing. If it always did so, it would carry riders off in the middle of a trick.
        m_touch.mountConfig.instantMount = reachesOut;
        m_touch.Object.LocalPosition = reachesOut ? Vector3.Zero : m_back;

        var isAwaited = falls && Object.Position.X - rider!.Object.Position.X is > 0 and < Earshot;
        m_patience = MathUtils.Clamp01(m_patience + (isAwaited ? 1 : -1) * Time.FixedDelta / Startled);
        if (m_patience > 0) Dawdle();
    }

    /// <summary>Slows the animal down by changing its velocity: with only a lower top speed, its legs would still gallop.</summary>
    void Dawdle()
    {
        var speed = m_actor.Velocity.Length();
        var limit = MathUtils.Lerp(m_actor.basePhysics.maxSpeed, Stroll, m_patience);
        if (speed > limit) m_actor.Velocity *= limit / speed;
    }
}
