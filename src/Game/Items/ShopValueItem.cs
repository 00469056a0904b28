namespace Vornhale.Game;

/// <summary>An id and a count. The id is "coin", "token", or the name of an item or mission.</summary>
public readonly record struct ShopValueItem(string itemid, int count);
