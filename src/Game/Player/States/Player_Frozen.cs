/*
 * Counts down the ice in m_freezeTimer, which both the fixed step and the taps shorten. When it
 * runs out, or when fire or damage comes first, BreakOut replaces this body with the mission's
 * default one and raises OnPlayerBreakOut. Enabling the body fills the timer again.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>The rider in a block of ice, until it melts, bursts or is tapped to pieces.</summary>
public sealed class Player_Frozen : Player_Skier
{
    public float freezeTime = 10;
    public float freezeDecayPerTap = 0.1f, delayBetweenTaps = 0.2f;
    public SceneObject? breakOutEffect;
    public float breakOutKickForwardSpeed = 20, breakOutKickUpSpeed = 10;
    public FlamePowerup.Level breakOutIgnitionLevel = FlamePowerup.Level.Yellow;

    /// <summary>The cracks; the cut-off of their material shows how much ice is left.</summary>
    public Renderer? cracksSprite;
    public Sound[] crackSounds = [];
    public ParticleSystem? crackParticles;

    /// <summary>Raised with the body that has come free.</summary>
    public static event Action<Player>? OnPlayerBreakOut;

    float m_freezeTimer, m_tapTimer;
    bool m_tapping;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_freezeTimer = freezeTime;
        m_tapTimer = 0;
        m_tapping = false;
        ShowCracks();
    }

    /// <summary>
    /// The cutoff falls from 1 to 0 as the ice melts: with 7.5 of 10 seconds left it is 0.75.
    /// </summary>
    void ShowCracks() => cracksSprite?.OwnMaterial?.SetFloat("_Cutoff", m_freezeTimer / freezeTime);

    public override float LiftInput
    {
        get => base.LiftInput;
        set
        {
            base.LiftInput = value;
            var wasTapping = m_tapping;
            m_tapping = value == 1;
            // Only the change to exactly 1 counts as a tap, so holding the input does nothing
            // more. At one tap of 0.1 every 0.2 seconds, 10 seconds of ice last about 6.7.
            if (m_tapping && !wasTapping && m_tapTimer <= 0) Tap();
        }
    }

    void Tap()
    {
        m_freezeTimer -= freezeDecayPerTap;
        m_tapTimer = delayBetweenTaps;
        if (m_freezeTimer <= 0)
        {
            BreakOut();
            return;
        }
        SoundManager.Instance?.PlayRandomSound(crackSounds, SoundGroup.World);
        crackParticles?.Play();
    }

    /// <summary>Fire melts the ice.</summary>
    public override bool Ignite(FlamePowerup.Level minLevel)
    {
        // BreakOut passes breakOutIgnitionLevel to the new body, not minLevel.
        base.Ignite(minLevel);
        BreakOut();
        return true;
    }

    public override bool CanMount(InteractionTrigger trigger, bool forceInstantRemount) => false;

    public override bool CanMount(PlayerSkierMountTrigger trigger, bool forceInstantRemount) => false;

    protected override void OnTakeDamage(DamageFlags flags) => BreakOut();

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (IsDisabling) return;
        m_tapTimer = MathF.Max(0, m_tapTimer - Time.FixedDelta);
        m_freezeTimer -= Time.FixedDelta;
        if (m_freezeTimer > 0) ShowCracks();
        else BreakOut();
    }

    public void BreakOut()
    {
        // Several causes can call this in one step; once the body is disabling, later calls do
        // nothing. Without a default body the rider stays frozen.
        if (IsDisabling || !Enabled || Mission.Instance?.GetDefaultPlayerPrefab() is not { } template) return;
        var body = LeapOut(template, Vector3.Zero, breakOutKickForwardSpeed, breakOutKickUpSpeed, breakOutIgnitionLevel);
        body.LiftInput = 1;
        if (breakOutEffect is not null) Pool.Spawn(breakOutEffect, body.Object.Position, body.Object.Rotation);
        OnPlayerBreakOut?.Invoke(body);
    }
}
