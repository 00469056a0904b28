namespace Vornhale.Game;

/// <summary>Several items, sold as a whole.</summary>
public sealed class Item_Collection : Item_Product
{
    public string promoImageName = "", promoDescription = "";

    /// <summary>Whether the player has bought the collection, or owns all of its parts.</summary>
    public override bool Unlocked => SaveGameManager.GetGiftItemStatus(Name)
        || (Reward.items.Count > 0 && Reward.items.TrueForAll(static part => part.Unlocked));

    /// <summary>What the missing parts cost one by one, in coins. Null if none is missing, or if one of them is not sold for coins.</summary>
    int? MissingCost
    {
        get
        {
            var cost = 0;
            foreach (var part in Reward.items)
            {
                if (part.Unlocked) continue;
                if (part.CoinCost < 1) return null;
                cost += part.CoinCost;
            }
            return cost > 0 ? cost : null;
        }
    }

    /// <summary>The collection never costs more than its missing parts do one by one, so that nobody pays twice for the same thing.</summary>
    public override int CoinCost => Math.Min(base.CoinCost, MissingCost ?? int.MaxValue);

    /// <summary>
    /// The price before the reduction, without the parts that the player already has. 0 if buying the collection saves nothing, or if they already own it.
    /// </summary>
    public override int OrgPrice => Unlocked ? 0
        : base.OrgPrice < 1 || IsPaidWithTokens || MissingCost is not { } full ? base.OrgPrice : full > CoinCost ? full : 0;

    public override void Init()
    {
        foreach (var part in Reward.items)
            if (!part.collections.Contains(this)) part.collections = [.. part.collections, this];
    }

    public override bool PutsOn(Item other) => Reward.items.Contains(other) || base.PutsOn(other);
}
