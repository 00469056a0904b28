namespace Vornhale.Gui;

/// <summary>Hands over rewards, one after another.</summary>
public sealed class GUIPiece_Gift : GUIPiece
{
    /// <summary>Nothing is left to hand over.</summary>
    public event Action? FinishedShowingGifts;

    public void ShowGift(Reward reward, string rewardTransactionId, string reason) { }

    public void ShowGiftsForPendingRewards(List<PendingReward> pendingRewards) { }

    /// <summary>Shows what a collection has brought; it is the player's already.</summary>
    public void ShowCollection(Item_Collection collection) { }
}
