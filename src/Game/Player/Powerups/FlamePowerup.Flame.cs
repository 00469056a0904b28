/*
 * Holds the settings and visible effects of one fire level, and links the active level to the
 * actor's physics. Create makes the particles and the trail once, Ignite turns them on at full
 * strength, and Show thins the trail as the fire burns down, then switches everything off at 0.
 * The callbacks look up the active flame each time they are called, so a change of level needs no
 * new subscription.
 */
using System.Numerics;

namespace Vornhale.Game;

// One level of the fire, and how it changes the body's speed and drag.
public sealed partial class FlamePowerup
{
    public sealed class Flame
    {
        public bool available = true;
        public ModifiableFloat duration = 3;
        public float speedIncrease = 5;
        public float minSpeedIncrease;

        /// <summary>On ignition the body is brought up to this share of its top speed.</summary>
        public float minSpeedRatioOnIgnite = 0.65f;
        public float lateralDragScale = 1;
        public bool douseImmediately;
        public ParticleSystem? fireParticlesPrefab;
        public FXTrail? fireTrailPrefab;
        public Sound? igniteSound;

        ParticleSystem? m_fireParticles;
        FXTrail? m_fireTrail;

        public bool IsFlaming { get; private set; }

        internal void Create(SceneObject pivot, Vector3 trailOffset)
        {
            if (!available) return;
            m_fireParticles = TransformUtils.Instantiate(fireParticlesPrefab, pivot);
            m_fireTrail = TransformUtils.Instantiate(fireTrailPrefab, pivot);
            if (m_fireTrail is not null) m_fireTrail.Object.LocalPosition += trailOffset;
        }

        internal void Reset()
        {
            if (!available) return;
            Show(0);
            // Show(0) only stops new particles. Those already emitted must be cleared too, or a
            // reused body would start with old fire.
            m_fireParticles?.Clear();
        }

        internal void Ignite()
        {
            if (m_fireParticles is not null) m_fireParticles.Emission = true;
            m_fireTrail?.Object.SetActive(true);
            IsFlaming = true;
            Show(1);
        }

        /// <summary>Shows the flame at this strength; 0 puts it out.</summary>
        internal void Show(float ratio)
        {
            if (ratio > 0)
            {
                if (m_fireTrail is null) return;
                // The width shrinks slowly at first, then faster: a ratio of 0.5 still leaves 1 -
                // 0.5 * 0.5 = 0.75 of it, at an alpha of 0.65. It is based on the prefab's width,
                // because scaling the current one would compound with each call.
                m_fireTrail.StartWidth = (1 - (1 - ratio) * (1 - ratio)) * fireTrailPrefab!.startWidth;
                m_fireTrail.StartColor = Colour.White.WithAlpha(MathUtils.Lerp(0.3f, 1, ratio));
                return;
            }
            if (m_fireParticles is not null) m_fireParticles.Emission = false;
            m_fireTrail?.Object.SetActive(false);
            IsFlaming = false;
        }
    }

    void Hook()
    {
        if (m_actor is null) return;
        m_actor.basePhysics.maxSpeed.addCallback += AddSpeed;
        if (m_actorSkier is null) return;
        m_actorSkier.groundPhysics.minSpeed.addCallback += AddMinSpeed;
        m_actorSkier.airPhysics.minLateralDrag.multiplyCallback += ScaleLateralDrag;
        m_actorSkier.airPhysics.maxLateralDrag.multiplyCallback += ScaleLateralDrag;
    }

    /// <summary>
    /// Must mirror Hook and run while the fields still hold the old actor, or the callbacks would
    /// stay on a body that this fire has left.
    /// </summary>
    void Unhook()
    {
        if (m_actor is null) return;
        m_actor.basePhysics.maxSpeed.addCallback -= AddSpeed;
        if (m_actorSkier is null) return;
        m_actorSkier.groundPhysics.minSpeed.addCallback -= AddMinSpeed;
        m_actorSkier.airPhysics.minLateralDrag.multiplyCallback -= ScaleLateralDrag;
        m_actorSkier.airPhysics.maxLateralDrag.multiplyCallback -= ScaleLateralDrag;
    }

    void AddSpeed(ref float value) => value += m_activeFlame?.speedIncrease ?? 0;

    void AddMinSpeed(ref float value) => value += m_activeFlame?.minSpeedIncrease ?? 0;

    /// <summary>
    /// This callback multiplies, so its neutral value without a flame is 1, not 0.
    /// </summary>
    void ScaleLateralDrag(ref float value) => value *= m_activeFlame?.lateralDragScale ?? 1;
}
