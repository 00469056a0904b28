namespace Vornhale.Content;

// Goods that players can get again and again, for what they bring or do.
static partial class Goods
{
    [Asset("Models/ware")]
    static Model OnTheStage() => new("ware");

    /// <param name="icon">Name of its icon. Some code recognises wares by a part of this name, such as "_coin_pack".</param>
    /// <param name="coins">The price; 0 if it costs tokens or is not for sale.</param>
    /// <param name="brings">Null when the item itself knows what it does.</param>
    /// <param name="look">Another figure to draw the icon from, if the whole thing would be too small to see.</param>
    public static SceneObject Ware<T>(string name, string icon, Func<SceneObject> figure, int coins, int tokens, ShopValueItem[]? brings = null,
        Func<SceneObject>? look = null) where T : Item, new() =>
        New<T>(name, coins, AssetStore.Load<GUIModel>("Stands/ware"), look ?? figure, 30, () => [Fill(AssetStore.Load<Model>("Models/ware")!, figure())],
            item =>
        {
            if (item is Item_Product product) product.BuyMultiTimes = true;
            item.ownValueData!.TokenCost = tokens;
            if (brings is not null) item.ownValueData.Rewards = ToRewards(brings);
        }, icon);

    /// <summary>Rewards in the format of the price table.</summary>
    /// <param name="items">Things that are given one by one.</param>
    /// <param name="worn">Things that one figure wears together.</param>
    internal static string ToRewards(ShopValueItem[] items, ShopValueItem[]? worn = null)
    {
        var rewards = new Dictionary<string, object?> { ["items"] = List(items) };
        if (worn is { Length: > 0 }) rewards["packs"] = new List<object?> { new Dictionary<string, object?> { ["groups"] = List(worn) } };
        return Json.Write(rewards);

        static List<object?> List(ShopValueItem[] parts) =>
            parts.Select(object? (part) => new Dictionary<string, object?> { ["itemid"] = part.itemid, ["count"] = part.count }).ToList();
    }
}
