namespace Vornhale.Game;

/// <summary>A reward that waits to be revealed.</summary>
public sealed class PendingReward
{
    public Reward? reward;
    public string transactionId = "";
    public string reason = "";
}
