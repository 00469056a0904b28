namespace Vornhale.Gui;

/// <summary>The pictures of coins and tokens, and the terms for their names, as used in lists of gifts.</summary>
static class Money
{
    public static readonly (string? Icon, string Term) Coins = ("gui_item_coin", "ITEM_CATEGORY_COINS"), Tokens = ("gui_item_token", "ITEM_CATEGORY_TOKENS");

    /// <summary>Finds money by the name that the tables of rewards use for it; null for everything else.</summary>
    public static (string? Icon, string Term)? Find(string name) => name switch { "coin" => Coins, "token" => Tokens, _ => null };
}
