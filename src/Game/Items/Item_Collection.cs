namespace Vornhale.Game;

/// <summary>Several items, sold as a whole.</summary>
public sealed class Item_Collection : Item_Product
{
    public string promoImageName = "", promoDescription = "";

    /// <summary>Also owned by whoever has all of its parts.</summary>
    public override bool Unlocked => SaveGameManager.GetGiftItemStatus(Name)
        || (Reward.items.Count > 0 && Reward.items.TrueForAll(static part => part.Unlocked));

    /// <summary>What the missing parts cost alone. Null when nothing is missing, or something that cannot be had alone.</summary>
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

    /// <summary>Nobody pays again for what he has.</summary>
    public override int CoinCost => Math.Min(base.CoinCost, MissingCost ?? int.MaxValue);

    /// <summary>What he has is no part of the full price either: if the rest costs no more alone, nothing is reduced. Nor is a suit that is his.</summary>
    public override int OrgPrice => Unlocked ? 0
        : base.OrgPrice < 1 || IsPaidWithTokens || MissingCost is not { } full ? base.OrgPrice : full > CoinCost ? full : 0;

    public override void Init()
    {
        foreach (var part in Reward.items)
            if (!part.collections.Contains(this)) part.collections = [.. part.collections, this];
    }

    public override bool PutsOn(Item other) => Reward.items.Contains(other) || base.PutsOn(other);
}
