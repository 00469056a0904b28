namespace Vornhale.Game;

// What the shop asks: whether a thing is sold, what it costs, and how it changes hands.
public abstract partial class Item
{
    public enum SaleState
    {
        ForSale,

        /// <summary>Not sold at the moment, for example because the player owns it, or because it has no price.</summary>
        NotForSale,

        /// <summary>The player needs more stars, a higher rank, or another item first.</summary>
        NeedsStars, NeedsRank, NeedsItem,
    }

    /// <summary>The collections to which the item belongs.</summary>
    public Item_Collection[] collections = [];

    /// <summary>The price before the discount. There is a discount only if this is above 0.</summary>
    public virtual int OrgPrice => valueData?.OrgPrice ?? 0;

    public bool IsDiscounted => OrgPrice > 0;

    /// <summary>Whether the item is sold for tokens, even if it has a price in coins as well.</summary>
    public bool IsPaidWithTokens => TokenCost >= 1;

    public int Price => IsPaidWithTokens ? TokenCost : CoinCost;

    public bool IsAffordable => (IsPaidWithTokens ? SaveGameManager.Tokens : SaveGameManager.Coins) >= Price;

    protected virtual bool CanBeBoughtAgain => false;

    /// <summary>Whether one is enough: a player who has it needs no second one.</summary>
    public virtual bool IsOwnedOnce => !CanBeBoughtAgain;

    /// <summary>
    /// Whether the item is for sale now, and if not, why. The shop's panel and <see cref="Buy"/> both rely on this, so that they never disagree.
    /// </summary>
    public SaleState Sale
    {
        get
        {
            if (!IsAvailable || !isBuyAble || Price < 1 || (Unlocked && !CanBeBoughtAgain) || !ShopValueManager.CanGiveRewards(this))
                return SaleState.NotForSale;
            if (Stars < valueData!.Star) return SaleState.NeedsStars;
            if ((RankManager.Instance?.CurrentRank ?? 1) < requirements.rank) return SaleState.NeedsRank;
            return requirements.item is { Unlocked: false } ? SaleState.NeedsItem : SaleState.ForSale;
        }
    }

    /// <summary>
    /// Whether the player can have this item for free, as they have more stars than its "UnlockStar". The stars are not spent. An item with a discount is never
    /// free.
    /// </summary>
    public bool IsFreeWithStars => valueData is { UnlockStar: > 0 } row && Stars > row.UnlockStar && !IsDiscounted && Sale == SaleState.ForSale;

    /// <summary>Whether the item has become available, or free, since the player had this many stars.</summary>
    public bool HasComeWithStars(int starsBefore) =>
        Sale == SaleState.ForSale && valueData is { } row
        && (row.Star > starsBefore || RankManager.Instance?.StarsUpTo(requirements.rank) > starsBefore || (IsFreeWithStars && row.UnlockStar >= starsBefore));

    static int Stars => ChallengeManager.Instance?.TotalCurrentStars ?? 0;

    /// <summary>
    /// Pays for the item, gives it to the player, puts it on if possible, and saves, all at once, so that nobody can lose the money without getting the item.
    /// Returns false if it is not for sale or too expensive.
    /// </summary>
    public bool Buy()
    {
        if (Sale != SaleState.ForSale || !IsAffordable) return false;
        ChangeHands(Price);
        return true;
    }

    /// <summary>
    /// Gives the player the item without payment, as a reward for their stars, which are not spent. Returns false if the item is not free for them.
    /// </summary>
    public bool TakeForStars()
    {
        if (!IsFreeWithStars) return false;
        ChangeHands(0);
        return true;
    }

    void ChangeHands(int price)
    {
        var hasRewards = valueData!.Rewards.Length > 0;
        if (hasRewards && !IsOwnedOnce)
        {
            if (IsPaidWithTokens) SaveGameManager.RemoveTokens(price);
            else SaveGameManager.RemoveCoins(price);
        }
        else
        {
            if (IsPaidWithTokens) SaveGameManager.TokenBuyItem(price, Name, 1);
            else SaveGameManager.CoinBuyItem(price, Name, 1);
        }
        if (hasRewards) OnPurchase("");
        OnSold();
        ItemManager.Instance?.PutOn(this);
        SaveGameManager.Save();
    }

    /// <summary>Called once the item is paid for and given. Changes made here are saved with it.</summary>
    protected virtual void OnSold() { }

    /// <summary>Whether the other item is put on together with this one.</summary>
    public virtual bool PutsOn(Item other) => other.requirements.item == this;
}
