using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// Makes a hunter lose its patience with a rider who does nothing. Otherwise his run could go on for minutes, as mounts pick up even riders who are lying on
/// the ground.
/// </summary>
public sealed class Impatience : Component
{
    /// <summary>The modifier that makes the hunter hurry. Its increases are set here.</summary>
    public Modifier_ThreatSpeed? haste;

    /// <summary>Seconds without any input before the hunter hurries. Long enough for riders on beasts, where there is little to do.</summary>
    public float patience = 15;

    /// <summary>How much speed the hunter gains per second once it hurries, and the most that it can gain.</summary>
    public float growth = 4, most = 60;

    /// <summary>
    /// Seconds that a rider may rest once the hunter has overtaken him, metres within which he counts as resting, and how many metres behind him the hunter
    /// then reappears.
    /// </summary>
    const float LongestRest = 6, Resting = 2, Detour = 90;

    float m_idleSeconds, m_restSeconds, m_restPlace;

    protected override void OnFrame()
    {
        // After missing a rider, the hunter does not hurry until he is ahead of it again, or it would only shoot past him once more. Then it hurries at once,
        // as his idle time is kept.
        if (Player.Instance is not { LiftInput: <= 0, IsPerformingTrick: false } player || !IsHunted(player)) m_idleSeconds = 0;
        else if (player.Object.Position.X > Object.Position.X) m_idleSeconds += Time.Delta;
        else m_idleSeconds = MathF.Min(m_idleSeconds, patience);
        haste!.closeSpeedIncrease = haste.farSpeedIncrease = Math.Clamp((m_idleSeconds - patience) * growth, 0, most);
        ComeRound();
    }

    /// <summary>Moves the hunter back behind a rider whom it has overtaken and who does not move. Otherwise, his run might never end.</summary>
    void ComeRound()
    {
        if (Player.Instance is not { } player || player is Player_Dead || Mission.Instance is not { CurrentDistance: > 0 }) return;
        var x = player.Object.Position.X;
        if (x > Object.Position.X || MathF.Abs(x - m_restPlace) > Resting) (m_restPlace, m_restSeconds) = (x, 0);
        m_restSeconds += Time.Delta;
        if (m_restSeconds < LongestRest || PhysicsManager.Instance is not { } physics || !physics.GetGroundHeight(x - Detour, out var ground)) return;
        m_restSeconds = 0;
        Threat.Instance?.Move(new Vector3(x - Detour, ground + 5, Object.Position.Z) - Object.Position);
    }

    /// <summary>Whether the hunter is after this rider. A rider on the jetpack of a second chance does not count, as it flies by itself.</summary>
    static bool IsHunted(Player player) => player is not (Player_Dead or Player_SecondChance) && Mission.Instance is { CurrentDistance: > 0 };
}
