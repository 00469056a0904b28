namespace Vornhale.Game;

/// <summary>
/// A hunter that loses its patience with whoever does nothing. Mounts pick up a rider who only lies there, and would carry him on for minutes.
/// </summary>
public sealed class Impatience : Component
{
    /// <summary>What makes it hurry. Its increases are set here.</summary>
    public Modifier_ThreatSpeed? haste;

    /// <summary>Seconds without any input before it hurries.</summary>
    public float patience = 9;

    /// <summary>By how much it becomes faster in each second from then on, and at most.</summary>
    public float growth = 4, most = 40;

    float m_idleSeconds;

    protected override void OnFrame()
    {
        m_idleSeconds = Player.Instance is { } player && IsIdle(player) ? m_idleSeconds + Time.Delta : 0;
        haste!.closeSpeedIncrease = haste.farSpeedIncrease = Math.Clamp((m_idleSeconds - patience) * growth, 0, most);
    }

    /// <summary>Whom it has overtaken, it awaits. In a match everybody flees from it, and only one of them sits here.</summary>
    bool IsIdle(Player player) => player is { LiftInput: <= 0, IsPerformingTrick: false } and not Player_Dead && player.Object.Position.X > Object.Position.X
        && Mission.Instance is { IsMultiplayer: false, CurrentDistance: > 0 };
}
