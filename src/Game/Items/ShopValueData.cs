namespace Vornhale.Game;

/// <summary>What the table of prices says of an item.</summary>
public sealed class ShopValueData
{
    public string Name = "";
    public string type = "";

    /// <summary>Place in the shop's lists.</summary>
    public int m_sort;
    public int CoinCost;
    public int TokenCost;

    /// <summary>What it cost before; 0 when it is not reduced.</summary>
    public int OrgPrice;

    /// <summary>Of no effect: what an item asks for stands on its template.</summary>
    public int Rank;

    /// <summary>JSON; empty when the item brings only itself.</summary>
    public string Rewards = "";

    /// <summary>Stars that the player needs in all before the item is sold.</summary>
    public int Star;
    public Item.EQuality Quality;

    /// <summary>Of no effect: the icon of the place to which the item belongs.</summary>
    public string Map = "";

    /// <summary>Factor that the worn item gives to scores.</summary>
    public float Buff;
    public float UnlockStar;

    public ShopValueData() { }

    internal ShopValueData(ExcelDataManager.RowInfo row)
    {
        foreach (var (column, value) in row.cellList) Set(column, value);
    }

    /// <summary>Columns that it does not know are left alone.</summary>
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
