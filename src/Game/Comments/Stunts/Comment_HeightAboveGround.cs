/*
 * Measures the player's height at intervals instead of in each frame. OnEnabled starts a chain of
 * delayed calls in which Check schedules its own successor, and OnDisabled breaks it.
 */
namespace Vornhale.Game;

/// <summary>A remark on a great height.</summary>
public sealed class Comment_HeightAboveGround : Comment
{
    public float requiredHeight = 200;
    public float checkHeightPeriod = 2;

    Action? m_check;

    protected override void OnEnabled() => CallLater(m_check ??= Check, checkHeightPeriod);

    protected override void OnDisabled() => CancelCalls();

    void Check()
    {
        // Scheduled before anything else, as the early return without a player would otherwise end
        // the chain.
        CallLater(m_check!, checkHeightPeriod);
        if (Player.Instance is not { } player) return;
        // Without a PhysicsManager this stays 0, and the height is the plain Y position.
        var ground = 0f;
        PhysicsManager.Instance?.GetGroundHeight(player.Object.Position.X, out ground);
        if (player.Object.Position.Y - ground >= requiredHeight) ShowMessagesAndComplete();
    }
}
