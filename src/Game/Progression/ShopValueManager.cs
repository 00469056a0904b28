/*
 * Looks up prices and rewards by item through static methods. GetDataFromItem may give null, so
 * callers check the result before they read a cost.
 */
namespace Vornhale.Game;

/// <summary>The table of prices.</summary>
public static class ShopValueManager
{
    public static ShopValueData? GetDataFromItem(Item item) => null;

    public static List<Item> GetItemRewardItems(Item item) => [];

    public static int GetItemRewardCurrency(Item item, string currency) => 0;

    public static void AddItemRewards(Item item) { }
}
