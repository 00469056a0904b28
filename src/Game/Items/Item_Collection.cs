namespace Vornhale.Game;

/// <summary>Several items, sold as a whole.</summary>
public sealed class Item_Collection : Item_Product
{
    public string promoImageName = "", promoDescription = "";

    /// <summary>Whoever has all its parts has the whole.</summary>
    public override bool Unlocked => SaveGameManager.GetGiftItemStatus(Name) || (Reward.items.Count > 0 && Reward.items.TrueForAll(static part => part.Unlocked));

    public override void Init()
    {
        foreach (var part in Reward.items)
            if (!part.collections.Contains(this)) part.collections = [.. part.collections, this];
    }

    public override bool PutsOn(Item other) => Reward.items.Contains(other) || base.PutsOn(other);
}
