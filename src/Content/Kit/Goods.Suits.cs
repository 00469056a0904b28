namespace Vornhale.Content;

// Suits: a costume, a scarf and whatever goes with them, sold as a set.
static partial class Goods
{
    /// <summary>A suit costs about this share of what its parts cost one by one.</summary>
    const float Whole = 0.75f;

    /// <param name="parts">Paths below "Items/". The suit has the icon of the first.</param>
    public static SceneObject Suit(string name, SuitManager.SuitType suit, params string[] parts)
    {
        var items = Array.ConvertAll(parts, part => AssetStore.Load<Item>("Items/" + part)!);
        var sum = items.Sum(item => item.ownValueData!.CoinCost);
        return Make.Template(name).With<Item_Collection>(whole =>
        {
            // Each suit has its months, in which a poster sings its praises. The price does not change.
            var word = name[(name.LastIndexOf('_') + 1)..].ToLowerInvariant();
            (whole.discount.onlineFlag, whole.promoImageName, whole.promoDescription) =
                ("promo_" + word, "gui_promo_" + word, "PROMO_" + word.ToUpperInvariant());
            (whole.SuitType, whole.iconName, whole.model) = (suit, items[0].iconName, AssetStore.Load<GUIModel>("Stands/costume"));
            whole.previewBundles = [.. items.SelectMany(item => item.previewBundles)];
            whole.statLines = [.. items.SelectMany(item => item.statLines).Distinct()];
            whole.ownValueData = new ShopValueData
            {
                Name = name, CoinCost = (int)(sum * Whole / 50) * 50, OrgPrice = sum, Quality = items.Max(item => item.ownValueData!.Quality), Buff = 1,
                Star = items.Max(item => item.ownValueData!.Star), Rewards = ToRewards(Parts(item => !IsWorn(item)), Parts(IsWorn)),
            };
        });

        ShopValueItem[] Parts(Func<Item, bool> belongs) => [.. items.Where(belongs).Select(item => new ShopValueItem(item.Name, 1))];

        // The figure in the preview wears everything except a vehicle.
        static bool IsWorn(Item item) => !item.Name.StartsWith("Item_Vehicle_", StringComparison.Ordinal);
    }
}
