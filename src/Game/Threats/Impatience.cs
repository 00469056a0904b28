using System.Numerics;

namespace Vornhale.Game;

/// <summary>
/// A hunter that loses its patience with whoever does nothing. Mounts pick up even a rider who only lies there, and would carry him on for minutes.
/// </summary>
public sealed class Impatience : Component
{
    /// <summary>The modifier that makes the hunter hurry. Its increases are set here.</summary>
    public Modifier_ThreatSpeed? haste;

    /// <summary>Seconds without any input before it hurries. Even on beasts, where there is little to do, nobody who rides rests for as long.</summary>
    public float patience = 15;

    /// <summary>By how much it becomes faster in each second from then on, and at most.</summary>
    public float growth = 4, most = 60;

    /// <summary>Seconds for which somebody may rest behind it, within so many metres, and how far behind him it comes back.</summary>
    const float LongestRest = 6, Resting = 2, Detour = 90;

    float m_idleSeconds, m_restSeconds, m_restPlace;

    protected override void OnFrame()
    {
        // Whom it has just missed it lets by without haste, or it would only shoot past once more; but he gets no second rest.
        if (Player.Instance is not { LiftInput: <= 0, IsPerformingTrick: false } player || !IsHunted(player)) m_idleSeconds = 0;
        else if (player.Object.Position.X > Object.Position.X) m_idleSeconds += Time.Delta;
        else m_idleSeconds = MathF.Min(m_idleSeconds, patience);
        haste!.closeSpeedIncrease = haste.farSpeedIncrease = Math.Clamp((m_idleSeconds - patience) * growth, 0, most);
        ComeRound();
    }

    /// <summary>Sends the hunter back behind somebody whom it has overtaken and who does not move: it would wait for him for ever.</summary>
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

    /// <summary>Whether the hunter is after this rider. A jetpack flies by itself.</summary>
    static bool IsHunted(Player player) => player is not (Player_Dead or Player_SecondChance) && Mission.Instance is { CurrentDistance: > 0 };
}
