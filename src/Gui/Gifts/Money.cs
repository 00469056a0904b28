namespace Vornhale.Gui;

/// <summary>Coins and tokens among other things that are given: their picture, and the term for their word.</summary>
static class Money
{
    public static readonly (string? Icon, string Term) Coins = ("gui_item_coin", "ITEM_CATEGORY_COINS"), Tokens = ("gui_item_token", "ITEM_CATEGORY_TOKENS");

    /// <summary>By the names that the tables of rewards use; null for everything else.</summary>
    public static (string? Icon, string Term)? Find(string name) => name switch { "coin" => Coins, "token" => Tokens, _ => null };
}
