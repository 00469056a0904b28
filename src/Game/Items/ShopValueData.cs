namespace Vornhale.Game;

/// <summary>What an item costs and brings: its row in the table of prices, or one of its own.</summary>
public sealed class ShopValueData
{
    public string Name = "";
    public string type = "";

    /// <summary>The item's position in the shop's lists, or the place's position on the map.</summary>
    public int m_sort;
    public int CoinCost;
    public int TokenCost;

    /// <summary>The price before the discount; 0 if there is no discount. -1 means that a gift shows its sender's words in place of a price.</summary>
    public int OrgPrice;

    /// <summary>Has no effect: the rank that an item requires is on its template.</summary>
    public int Rank;

    /// <summary>What the player gets for buying the item, as JSON. Empty if that is only the item itself.</summary>
    public string Rewards = "";

    /// <summary>How many stars the player needs in total before the item is sold.</summary>
    public int Star;
    public Item.EQuality Quality;

    /// <summary>The icon of the place to which the item belongs. Has no effect.</summary>
    public string Map = "";

    /// <summary>Bonus for points while the item is worn: 1.05 adds 5 per cent.</summary>
    public float Buff;
    public float UnlockStar;

    public ShopValueData() { }

    internal ShopValueData(ExcelDataManager.RowInfo row)
    {
        foreach (var (column, value) in row.cellList) Set(column, value);
    }

    /// <summary>Sets the value of a column. Unknown columns are ignored.</summary>
    void Set(string column, string value)
    {
        var number = GameUtils.StringToInt(value, 0);
        switch (column)
        {
            case "KEY": Name = value; break;
            case "TYPE": type = value; break;
            case "SORT_AND": m_sort = number; break;
            case "COIN_AND": CoinCost = number; break;
            case "TOKEN_AND": TokenCost = number; break;
            case "GIFTORG_AND": OrgPrice = number; break;
            case "RANK_AND": Rank = number; break;
            case "REWARDS_AND": Rewards = value; break;
            case "STAR_AND": Star = number; break;
            case "QUALITY_AND": Quality = number is >= 1 and <= 4 ? (Item.EQuality)number : Item.EQuality.None; break;
            case "MAP": Map = GameTools.GetLockMapIconName(value); break;
            case "BUFF": Buff = float.TryParse(value, out var buff) ? buff : 0; break;
            case "UNLOCK_STAR_AND": UnlockStar = number; break;
        }
    }
}
