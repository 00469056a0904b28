namespace Vornhale.Game;

/// <summary>Pays points to a player who gets here, once each time it is switched on.</summary>
public sealed class Checkpoint : Component
{
    bool m_passed;

    protected override void OnEnabled() => m_passed = false;

    protected override void OnFixedStep()
    {
        if (m_passed || Player.Instance is not { } player || player.Object.Position.X < Object.Position.X) return;
        m_passed = true;
        StuntManager.Instance?.AddScore(2500, "STUNT_CHECKPOINT", 1, false);
    }
}
