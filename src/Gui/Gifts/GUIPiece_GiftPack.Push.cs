namespace Vornhale.Gui;

// Gifts that offer themselves. The switches for that are off.
public sealed partial class GUIPiece_GiftPack
{
    public sealed class PushItemsData
    {
        public Item? item;

        /// <summary>Whether the gift has had its turn since the game was started. After that, it only comes up at random, like all others.</summary>
        public bool pushed;
    }

    public PushItemsData[] pushItemData = [];

    /// <summary>Shows a gift that can be taken, and runs the action when the gift is closed. If there is no such gift, runs the action at once.</summary>
    public void PushItem(Action? afterAction)
    {
        if (CaculatorPushProduct() is not { } gift)
        {
            m_afterAction = null;
            afterAction?.Invoke();
            return;
        }
        Init(gift);
        m_afterAction = afterAction;
    }

    /// <summary>
    /// Chooses the gift to offer: first each of <see cref="pushItemData"/> once, in their order, then any at random. Gifts that cannot be taken now are left
    /// out. Does not use Rng, so that the same seed still gives the same course.
    /// </summary>
    public Item? CaculatorPushProduct()
    {
        foreach (var entry in pushItemData)
        {
            if (entry is not { pushed: false, item: { } first } || !IsWaiting(first)) continue;
            entry.pushed = true;
            return first;
        }
        var others = GiftManager.Instance.GetCurrentGiftSet()
            .FindAll(static gift => gift.Name is not ("Item_Gift_Daily" or "Item_Gift_Fresh") && IsWaiting(gift));
        return others.Count > 0 ? others[new Random(Guid.NewGuid().GetHashCode()).Next(others.Count)] : null;
    }

    static bool IsWaiting(Item gift) => !SaveGameManager.GetGiftItemStatus(gift.Name)
        || (gift.Name == Item_Product_Gift.Daily && GiftManager.Instance.DailyGift());
}
