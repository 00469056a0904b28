/*
 * UpdateCaveReverb looks up at intervals whether the player is in a cave and moves m_amount evenly
 * towards 1 or 0, which SetCaveReverbPercent turns into two mixer levels.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>Fades in the mixer's echo while the rider is inside a cave.</summary>
public sealed class CaveReverb : Component
{
    const float LowestMixLevel = -80, LowestDryLevel = -10000;

    public string caveReverbDryLevelParameter = "CaveReverbDryLevel";
    public string caveReverbMixLevelParameter = "CaveReverbMixLevel";
    public float caveReverbEnterDuration = 0.7f, caveReverbExitDuration = 0.4f;

    /// <summary>How much the sound itself is turned down in favour of the echo, from 0 to 1.</summary>
    public float caveReverbDryDuck = 0.04f;
    public float caveReverbCheckPeriod = 0.25f;

    bool m_isInsideCave;
    float m_checkTimer, m_amount;

    /// <summary>
    /// UpdateCaveReverb writes only changes, so the mixer needs this first value.
    /// </summary>
    public void Init() => SetCaveReverbPercent(0);

    /// <summary>
    /// Despite its name, percent runs from 0 to 1. At 1 with a duck of 0.04, the dry level is 0.96
    /// of the way from -10000 to 0, which is -400.
    /// </summary>
    public void SetCaveReverbPercent(float percent)
    {
        Mixer.Set(caveReverbMixLevelParameter, MathUtils.Lerp(LowestMixLevel, 0, percent));
        Mixer.Set(caveReverbDryLevelParameter, MathUtils.Lerp(LowestDryLevel, 0, 1 - caveReverbDryDuck * percent));
    }

    public void UpdateCaveReverb(float deltaTime)
    {
        m_checkTimer = MathF.Max(0, m_checkTimer - deltaTime);
        if (m_checkTimer == 0)
        {
            m_isInsideCave = Player.Instance is { } player && PhysicsManager.Instance is { } physics
                && physics.IsPointInCave(new Vector2(player.Object.Position.X, player.Object.Position.Y));
            m_checkTimer = caveReverbCheckPeriod;
        }
        // The durations are those of a full fade; one that turns round halfway takes half as long.
        var amount = MathUtils.Clamp01(m_amount + (m_isInsideCave ? deltaTime / caveReverbEnterDuration : -deltaTime / caveReverbExitDuration));
        if (amount == m_amount) return;
        m_amount = amount;
        SetCaveReverbPercent(amount);
    }
}
