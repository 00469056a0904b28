/*
 * Counts down the time that the rider stays stuck, then plays the getting-up animation and swaps
 * him for another body. OnFixedStep runs the two phases one after the other: m_recoverTimer down
 * to GetUp, then m_getUpAnimationTimer down to FinishGettingUp. Presses of the lift input shorten
 * the first phase through Tap, while Ignite skips whatever is left of both. OnEnabled refills the
 * timers for each use.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>The rider stuck head first in soft ground. Taps free him sooner.</summary>
public sealed class Player_Piledrive : Player
{
    public sealed class GetUpSettings
    {
        public Player? playerPrefab;
        public bool getUpOnIgnite = true;
        public float recoverDelay = 3;
        public float recoverKickForwardSpeed = 20, recoverKickUpSpeed = 10;
        public float delayDecayPerTap = 0.1f;
        public float delayBetweenTaps = 0.2f;
        public float animationDuration = 1;
        public float tapAnimBoolDuration = 0.05f;
    }

    public sealed class MaterialEffects
    {
        public SurfaceMaterial? material;
        public SceneObject? getUpEffect, tapEffect;
    }

    public GetUpSettings getUpSettings = new();
    public List<MaterialEffects> materialEffects = [];

    /// <summary>Raised with the stuck body and the one that has got up.</summary>
    public static event Action<Player_Piledrive, Player>? PlayerPiledriveGetUp;

    SurfaceMaterial? m_piledriveMaterial;
    MaterialEffects? m_currentMaterialEffects;
    bool m_hasPlayedInitialVO, m_tapping;
    /// <summary>
    /// m_recoverTimerOnTap is the value that m_recoverTimer had right after the last tap, so their
    /// difference is the time since then.
    /// </summary>
    float m_recoverTimer, m_recoverTimerOnTap, m_getUpAnimationTimer, m_tapAnimationTimer;

    /// <summary>What he is stuck in.</summary>
    public SurfaceMaterial? PiledriveMaterial
    {
        get => m_piledriveMaterial;
        set
        {
            m_piledriveMaterial = value;
            // Looked up here only, so later changes to materialEffects count when the material is
            // set again. With no match this is null and no effect is spawned.
            m_currentMaterialEffects = materialEffects.Find(effects => effects.material == value);
        }
    }

    public override bool AlwaysBreakCombo => true;

    public override bool CanDieByAvalanche() => true;

    protected override void OnEnabled()
    {
        base.OnEnabled();
        m_hasPlayedInitialVO = m_tapping = false;
        // Both start equal, so the first tap counts only after delayBetweenTaps has passed.
        m_recoverTimer = m_recoverTimerOnTap = getUpSettings.recoverDelay;
        m_getUpAnimationTimer = m_tapAnimationTimer = 0;
        SetModelBool("piledrive", true, false);
    }

    public override float LiftInput
    {
        get => base.LiftInput;
        set
        {
            if (m_getUpAnimationTimer > 0) return;
            var wasTapping = m_tapping;
            // Only exactly 1 is a press, and only the change to it counts, so holding the input
            // gives one tap. A press that comes too early is used up: he must let go and press
            // again.
            m_tapping = value == 1;
            if (m_tapping && !wasTapping && m_recoverTimerOnTap - m_recoverTimer >= getUpSettings.delayBetweenTaps) Tap();
        }
    }

    void Tap()
    {
        SendVOEvent(VOEvent.PiledriveTap);
        m_tapAnimationTimer = getUpSettings.tapAnimBoolDuration;
        SetModelBool("piledrive_tap", true, false);
        Spawn(m_currentMaterialEffects?.tapEffect);
        // With the defaults, a tap at 2.8 leaves 2.7, and the next can count from 2.5 on.
        m_recoverTimer -= getUpSettings.delayDecayPerTap;
        m_recoverTimerOnTap = m_recoverTimer;
        if (m_recoverTimer <= 0) GetUp();
    }

    void Spawn(SceneObject? effect)
    {
        if (effect is not null) Pool.Spawn(effect, Object.Position, Object.Rotation);
    }

    public void AddRecoveryTime(float duration)
    {
        // Moving both by the same amount keeps the time since the last tap: 2.8 and 3 become 3.8
        // and 4, still 0.2 apart.
        m_recoverTimer += duration;
        m_recoverTimerOnTap += duration;
    }

    /// <summary>Frees him at once. The flames appear on his new body.</summary>
    public override bool Ignite(FlamePowerup.Level minLevel)
    {
        if (!getUpSettings.getUpOnIgnite) return false;
        FinishGettingUp(minLevel);
        return true;
    }

    public void GetUp()
    {
        SetModelBool("piledrive", false, false);
        Spawn(m_currentMaterialEffects?.getUpEffect);
        // While this is above 0, OnFixedStep leaves m_recoverTimer alone and LiftInput ignores new
        // values.
        m_getUpAnimationTimer = getUpSettings.animationDuration;
        m_tapAnimationTimer = 0;
    }

    protected override void OnFixedStep()
    {
        base.OnFixedStep();
        if (IsDisabling) return;
        if (!m_hasPlayedInitialVO) SendVOEvent(VOEvent.Piledrive);
        m_hasPlayedInitialVO = true;

        var seconds = Time.FixedDelta;
        if (m_getUpAnimationTimer > 0)
        {
            m_getUpAnimationTimer -= seconds;
            if (m_getUpAnimationTimer <= 0) FinishGettingUp(FlamePowerup.Level.None);
        }
        else
        {
            // The time may be up at once, as what he wears can reduce it to nothing.
            m_recoverTimer -= seconds;
            if (m_recoverTimer <= 0) GetUp();
        }
        if (m_tapAnimationTimer <= 0) return;
        m_tapAnimationTimer = MathF.Max(0, m_tapAnimationTimer - seconds);
        if (m_tapAnimationTimer == 0) SetModelBool("piledrive_tap", false, false);
    }

    public void FinishGettingUp(FlamePowerup.Level ignitionLevel)
    {
        // The mission's default prefab is used when the settings name none. With neither, or when
        // this body is already being disabled, no event is raised.
        if (IsDisabling || (getUpSettings.playerPrefab ?? Mission.Instance?.GetDefaultPlayerPrefab()) is not { } template) return;
        var body = LeapOut(template, new Vector3(0, 0.1f, 0), getUpSettings.recoverKickForwardSpeed, getUpSettings.recoverKickUpSpeed, ignitionLevel);
        body.SendVOEvent(VOEvent.PiledriveRecover);
        PlayerPiledriveGetUp?.Invoke(this, body);
    }
}
