namespace Vornhale.Game;

// What the shop asks: whether a thing is sold, what it costs, and how it changes hands.
public abstract partial class Item
{
    public enum SaleState
    {
        ForSale,

        /// <summary>Owned, hidden, a gift, or without a price.</summary>
        NotForSale,

        /// <summary>The player lacks stars, a rank, or another item first.</summary>
        NeedsStars, NeedsRank, NeedsItem,
    }

    /// <summary>The collections to which the item belongs.</summary>
    public Item_Collection[] collections = [];

    /// <summary>What it cost before; 0 when it is not reduced.</summary>
    public virtual int OrgPrice => valueData?.OrgPrice ?? 0;

    public bool IsDiscounted => OrgPrice > 0;

    /// <summary>It is sold for tokens, even if it has a price in coins as well.</summary>
    public bool IsPaidWithTokens => TokenCost >= 1;

    public int Price => IsPaidWithTokens ? TokenCost : CoinCost;

    public bool IsAffordable => (IsPaidWithTokens ? SaveGameManager.Tokens : SaveGameManager.Coins) >= Price;

    protected virtual bool CanBeBoughtAgain => false;

    /// <summary>Whoever has it needs no second one.</summary>
    public virtual bool IsOwnedOnce => !CanBeBoughtAgain;

    /// <summary>The one test of whether it is sold now: for the panel, and again for every click.</summary>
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

    /// <summary>The player has more stars than it takes to get this without paying. They stay his.</summary>
    public bool IsFreeWithStars => valueData is { UnlockStar: > 0 } row && Stars > row.UnlockStar && !IsDiscounted && Sale == SaleState.ForSale;

    /// <summary>The stars won since then have put it on sale, or made it free.</summary>
    public bool HasComeWithStars(int starsBefore) =>
        Sale == SaleState.ForSale && valueData is { } row
        && (row.Star > starsBefore || RankManager.Instance?.StarsUpTo(requirements.rank) > starsBefore || (IsFreeWithStars && row.UnlockStar >= starsBefore));

    static int Stars => ChallengeManager.Instance?.TotalCurrentStars ?? 0;

    /// <summary>Pays, gives, puts on and saves at once, so that nobody ever has neither the money nor the thing. False when it is not sold or too
    /// dear.</summary>
    public bool Buy()
    {
        if (Sale != SaleState.ForSale || !IsAffordable) return false;
        ChangeHands(Price);
        return true;
    }

    /// <summary>Takes the item for the player's stars, which stay his. False when he has too few.</summary>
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

    /// <summary>Called once the item is paid and given. What it changes is saved along.</summary>
    protected virtual void OnSold() { }

    /// <summary>Whether the other item is put on together with this one.</summary>
    public virtual bool PutsOn(Item other) => other.requirements.item == this;
}
