/*
 * Works through a queue of gifts with GUIPiece_Reward as the popup. ShowGift queues a reward,
 * gives it and saves the game, while ShowCollection only queues. OnUpdate waits until the popup is
 * gone, then takes the next gift and lets Tell fill and show the popup. Once the queue is empty,
 * the dialog hides, and OnHiding raises FinishedShowingGifts, which GUIScreen_HubGift waits for.
 */
namespace Vornhale.Gui;

/// <summary>
/// Hands over rewards. Each is the player's at once, so that a window closed in between takes nothing from him; then
/// <see cref="GUIPiece_Reward"/> tells of them, one after another.
/// </summary>
public sealed class GUIPiece_Gift : GUIDialog
{
    /// <summary>
    /// Reward is null for items of a collection, and Item is null unless the reward is a
    /// Reward_Item. An empty Reason makes Tell choose the headline.
    /// </summary>
    readonly record struct Gift(Reward? Reward, Item? Item, string Reason, bool WasOwned);

    readonly Queue<Gift> m_queuedGifts = [];

    /// <summary>Nothing is left to tell of.</summary>
    public event Action? FinishedShowingGifts;

    public void ShowGift(Reward reward, string rewardTransactionId, string reason)
    {
        var item = (reward as Reward_Item)?.Item;
        // Ownership must be read before GiveToPlayer, which may unlock the item. If the
        // transaction is already on record, an unlocked item doesn't count as owned before, as it
        // may come from this very reward.
        m_queuedGifts.Enqueue(new Gift(reward, item, reason, item is { Unlocked: true } && !SaveGameManager.HasTransaction(rewardTransactionId)));
        if (rewardTransactionId.Length > 0) SaveGameManager.RemovePendingReward(rewardTransactionId);
        reward.GiveToPlayer(rewardTransactionId);
        // Saved after both steps, so the removal of the pending reward and the reward itself are
        // stored together.
        SaveGameManager.Save();
        Show();
    }

    /// <summary>
    /// The list must not change during the loop, or the enumeration throws. Entries without a
    /// reward are skipped.
    /// </summary>
    public void ShowGiftsForPendingRewards(List<PendingReward> pendingRewards)
    {
        foreach (var pending in pendingRewards)
            if (pending.reward is { } reward) ShowGift(reward, pending.transactionId, pending.reason);
    }

    /// <summary>Shows what a collection has brought; it is the player's already.</summary>
    public void ShowCollection(Item_Collection collection)
    {
        if (IsShowing) return;
        // Missions aren't shown. If there is nothing else, the next update finds the queue empty
        // and hides the dialog, so the event is still raised.
        foreach (var item in collection.Reward.items)
            if (item is not Mission) m_queuedGifts.Enqueue(new Gift(null, item, "", false));
        Show();
    }

    /// <summary>Back speaks to what is being told, never to the gap between two.</summary>
    public override bool OnBack() => true;

    protected override void OnUpdate()
    {
        base.OnUpdate();
        var popup = GUIPiece.Get<GUIPiece_Reward>();
        if (popup is { IsShowing: true } or { IsHiding: true }) return;
        // The null check comes first, so without a popup no gift is taken and the dialog just
        // closes.
        if (popup is null || !m_queuedGifts.TryDequeue(out var gift)) Hide();
        else Tell(popup, gift);
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        // Cleared before the event, so that gifts queued by a listener aren't wiped.
        m_queuedGifts.Clear();
        FinishedShowingGifts?.Invoke();
    }

    static void Tell(GUIPiece_Reward popup, Gift gift)
    {
        // A novice award of 3 reads "Name ×3", and one of 1 just "Name". Coin and token packs fall
        // through to the last arm, as their number is shown as an amount below.
        var name = gift.Reward switch
        {
            Reward_Booster booster => $"{GUIUtils.GetTermTranslation(booster.boosterItem?.DisplayName)} +{booster.boosterCount}",
            MissionStartingMount mount => GUIUtils.GetTermTranslation(mount.selectTitle),
            NoviceAwardData.NoviceReward { item: not (null or Item_CoinPack or Item_TokenPack) } award => GUIUtils.GetTermTranslation(award.item.DisplayName) + (award.num > 1 ? " ×" + award.num : ""),

            // On hard slopes it counts several times.
            Reward_MaxCombo combo => GUIUtils.GetTermTranslation("REWARD_MAX_COMBO", StuntManager.Instance?.MaxCombo ?? combo.maxCombo),
            Reward_Key key => key.title,
            _ => gift.Item is { } item ? GUIUtils.GetTermTranslation(item.DisplayName) : "",
        };
        var headline = gift.Reason.Length > 0 ? gift.Reason : GUIUtils.GetTermTranslation(gift.Reward is MissionStartingMount ? "REWARD_MOUNT" : gift.WasOwned ? "REWARD_OWN" : "REWARD_UNLOCKED");
        popup.changeMessageText(name.Length > 0 ? headline + "\n" + name : headline);
        // Amounts must be set before Show, as the popup places its message by whether coins or
        // tokens are showing.
        switch (gift.Reward)
        {
            case Reward_Coins coins: popup.setCoins(coins.coins); break;
            case Reward_Tokens tokens: popup.setToken(tokens.tokens); break;
            case NoviceAwardData.NoviceReward { item: Item_CoinPack } award: popup.setCoins(award.num); break;
            case NoviceAwardData.NoviceReward { item: Item_TokenPack } award: popup.setToken(award.num); break;
        }
        var icon = gift.Item?.IconName ?? (gift.Reward as Reward_Booster)?.boosterItem?.IconName ?? gift.Reward?.iconName ?? "";
        popup.ShowIcon(SpriteAtlas.Has(icon) ? icon : "star");
        popup.Show();
    }
}
