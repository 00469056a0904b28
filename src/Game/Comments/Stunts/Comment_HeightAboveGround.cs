namespace Vornhale.Game;

/// <summary>On a great height.</summary>
public sealed class Comment_HeightAboveGround : Comment
{
    public float requiredHeight = 200;
    public float checkHeightPeriod = 2;

    protected override void OnEnabled() => CallLater(Check, checkHeightPeriod);

    protected override void OnDisabled() => CancelCalls();

    void Check()
    {
        CallLater(Check, checkHeightPeriod);
        if (Player.Instance is not { } player) return;
        var ground = 0f;
        PhysicsManager.Instance?.GetGroundHeight(player.Object.Position.X, out ground);
        if (player.Object.Position.Y - ground >= requiredHeight) ShowMessagesAndComplete();
    }
}
