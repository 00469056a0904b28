namespace Vornhale.Gui;

/// <summary>
/// Hands over rewards. Each is the player's at once, so that a window closed in between takes nothing from him; then
/// <see cref="GUIPiece_Reward"/> tells of them. What came together stands on one page: nobody wants to click his way through his own presents.
/// </summary>
public sealed class GUIPiece_Gift : GUIDialog
{
    readonly record struct Gift(Reward? Reward, Item? Item, string Reason, bool WasOwned);

    /// <summary>So many lines of names fit on a page, below the headline.</summary>
    const int MostNames = 3;

    readonly Queue<Gift> m_queuedGifts = [];

    public bool IsAnythingLeft => m_queuedGifts.Count > 0;

    /// <summary>Nothing is left to tell of.</summary>
    public event Action? FinishedShowingGifts;

    public void ShowGift(Reward reward, string rewardTransactionId, string reason)
    {
        Give(reward, rewardTransactionId, reason);
        Show();
    }

    /// <summary>It is told of with the next that is shown.</summary>
    public void Give(Reward reward, string rewardTransactionId, string reason)
    {
        var item = (reward as Reward_Item)?.Item;
        m_queuedGifts.Enqueue(new Gift(reward, item, reason, item is { Unlocked: true } && !SaveGameManager.HasTransaction(rewardTransactionId)));
        if (rewardTransactionId.Length > 0) SaveGameManager.RemovePendingReward(rewardTransactionId);
        reward.GiveToPlayer(rewardTransactionId);
        SaveGameManager.Save();
    }

    public void ShowGiftsForPendingRewards(List<PendingReward> pendingRewards)
    {
        foreach (var pending in pendingRewards)
            if (pending.reward is { } reward) ShowGift(reward, pending.transactionId, pending.reason);
    }

    /// <summary>Shows what a collection has brought; it is the player's already.</summary>
    public void ShowCollection(Item_Collection collection)
    {
        if (IsShowing) return;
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
        if (popup is null || m_queuedGifts.Count == 0) Hide();
        else TellNext(popup);
    }

    protected override void OnHiding()
    {
        base.OnHiding();
        m_queuedGifts.Clear();
        FinishedShowingGifts?.Invoke();
    }

    void TellNext(GUIPiece_Reward popup)
    {
        var first = m_queuedGifts.Peek();
        List<string> names = [], icons = [], ofMoney = [];
        int coins = 0, tokens = 0, count = 0;
        for (; m_queuedGifts.TryPeek(out var gift); count++)
        {
            var name = NameOf(gift);
            if (name.Length > 0 && !names.Contains(name))
            {
                if (names.Count == MostNames) break;
                names.Add(name);
            }
            var (moreCoins, moreTokens) = AmountOf(gift.Reward);
            (coins, tokens) = (coins + moreCoins, tokens + moreTokens);
            var icon = gift.Item?.IconName ?? (gift.Reward as Reward_Booster)?.boosterItem?.IconName ?? gift.Reward?.iconName ?? "";
            if (!SpriteAtlas.Has(icon)) icon = "star";

            // What has a name is rarer than money, and stands in front of it.
            if (!icons.Contains(icon) && !ofMoney.Contains(icon)) (name.Length > 0 ? icons : ofMoney).Add(icon);
            m_queuedGifts.Dequeue();
        }
        var headline = GUIUtils.GetTermTranslation("REWARD_UNLOCKED");
        if (count == 1) headline = first.Reason.Length > 0 ? first.Reason : first.Reward is MissionStartingMount ? GUIUtils.GetTermTranslation("REWARD_MOUNT") : first.WasOwned ? GUIUtils.GetTermTranslation("REWARD_OWN") : headline;
        popup.changeMessageText(string.Join('\n', names.Prepend(headline)));
        if (coins > 0) popup.setCoins(coins);
        if (tokens > 0) popup.setToken(tokens);
        popup.ShowIcons([.. icons, .. ofMoney]);
        popup.Show();
    }

    static string NameOf(Gift gift) => gift.Reward switch
    {
        Reward_Booster booster => $"{GUIUtils.GetTermTranslation(booster.boosterItem?.DisplayName)} +{booster.boosterCount}",
        MissionStartingMount mount => GUIUtils.GetTermTranslation(mount.selectTitle),
        NoviceAwardData.NoviceReward { item: not (null or Item_CoinPack or Item_TokenPack) } award => GUIUtils.GetTermTranslation(award.item.DisplayName) + (award.num > 1 ? " ×" + award.num : ""),

        // On hard slopes it counts several times.
        Reward_MaxCombo combo => GUIUtils.GetTermTranslation("REWARD_MAX_COMBO", StuntManager.Instance?.MaxCombo ?? combo.maxCombo),
        Reward_Key key => key.title,
        _ => gift.Item is { } item ? GUIUtils.GetTermTranslation(item.DisplayName) : "",
    };

    static (int Coins, int Tokens) AmountOf(Reward? reward) => reward switch
    {
        Reward_Coins coins => (coins.coins, 0),
        Reward_Tokens tokens => (0, tokens.tokens),
        NoviceAwardData.NoviceReward { item: Item_CoinPack } award => (award.num, 0),
        NoviceAwardData.NoviceReward { item: Item_TokenPack } award => (0, award.num),
        _ => default,
    };
}
