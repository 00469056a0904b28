namespace Vornhale.Game;

/// <summary>"coin", "token", or the name of an item or mission, and how many.</summary>
public readonly record struct ShopValueItem(string itemid, int count);
