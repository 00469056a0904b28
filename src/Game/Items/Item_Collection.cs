namespace Vornhale.Game;

/// <summary>Several items, sold as a whole.</summary>
public sealed class Item_Collection : Item_Product
{
    public string promoImageName = "", promoDescription = "";

    /// <summary>Also owned by whoever has all of its parts.</summary>
    public override bool Unlocked => SaveGameManager.GetGiftItemStatus(Name)
        || (Reward.items.Count > 0 && Reward.items.TrueForAll(static part => part.Unlocked));

    /// <summary>Never more than the parts that are still missing cost alone: nobody pays again for what he has.</summary>
    public override int CoinCost
    {
        get
        {
            var missing = 0;
            foreach (var part in Reward.items)
            {
                if (part.Unlocked) continue;

                // What cannot be had alone has no price to compare with.
                if (part.CoinCost < 1) return base.CoinCost;
                missing += part.CoinCost;
            }
            return missing > 0 ? Math.Min(base.CoinCost, missing) : base.CoinCost;
        }
    }

    public override void Init()
    {
        foreach (var part in Reward.items)
            if (!part.collections.Contains(this)) part.collections = [.. part.collections, this];
    }

    public override bool PutsOn(Item other) => Reward.items.Contains(other) || base.PutsOn(other);
}
