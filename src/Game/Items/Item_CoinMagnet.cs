/*
 * A used copy of the booster carries the effect: it spawns the backpack, counts down, and despawns
 * the backpack when time runs out or the mission stops.
 */
using System.Numerics;

namespace Vornhale.Game;

/// <summary>A magnet on the rider's back that attracts coins and tokens for a while.</summary>
public sealed class Item_CoinMagnet : Item_Booster
{
    public float duration = 30;
    public MagnetBackpack? magnetBackpackPrefab;

    float m_timer;
    MagnetBackpack? m_magnetBackpackInstance;

    public override bool CanUse => base.CanUse && Mission.Instance is { CurrentDistance: < 1 };

    /// <summary>
    /// With 12 of 30 seconds left, this is 0.4.
    /// </summary>
    public override float CurrentProgress => m_timer / duration;

    protected override void OnCreated()
    {
        base.OnCreated();
        // Progress would otherwise start at 0, and the base class would end the copy after its
        // first frame.
        m_timer = duration;
    }

    protected override void OnEnabled()
    {
        if (magnetBackpackPrefab is not null)
            m_magnetBackpackInstance = Pool.Spawn(magnetBackpackPrefab, Player.Instance?.Object.Position ?? Vector3.Zero, Quaternion.Identity);
    }

    protected override void OnFrame() => m_timer = Math.Max(0, m_timer - Time.Delta);

    protected override void OnDestroyed()
    {
        Pool.Despawn(m_magnetBackpackInstance);
        base.OnDestroyed();
    }
}
