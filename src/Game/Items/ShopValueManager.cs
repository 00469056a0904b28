namespace Vornhale.Game;

/// <summary>Holds the table of prices, and gives players what a purchase brings.</summary>
public sealed class ShopValueManager
{
    static ShopValueManager? s_instance;

    public readonly List<ShopValueData> costumeList = [], scarfList = [], equipmentList = [], vehicleList = [], boosterList = [], collectionList = [];
    public readonly List<ShopValueData> produtcList = [], giftList = [], missionList = [], funcList = [], starList = [];

    // An item's row is looked up in the list of the first type that its name contains.
    readonly (string Type, List<ShopValueData> Rows)[] m_types;

    internal ShopValueManager(ExcelDataManager table)
    {
        m_types =
        [
            ("costume", costumeList), ("scarf", scarfList), ("equipment", equipmentList), ("vehicle", vehicleList), ("booster", boosterList),
            ("collection", collectionList), ("pack", produtcList), ("gift", giftList), ("mission", missionList), ("func", funcList),
                ("challengestar", starList),
        ];
        table.LoadShopValueData(this);
    }

    public static ShopValueManager instance => s_instance ??= new ShopValueManager(ExcelDataManager.instance);

    /// <summary>Adds a row to the list of its type. Rows of an unknown type are ignored.</summary>
    public void LoadData(ShopValueData data) => Array.Find(m_types, one => one.Type == data.type).Rows?.Add(data);

    public static ShopValueData? GetDataFromItem(Item item) => GetDataFromItemName(item.Name);

    public static ShopValueData? GetDataFromItemName(string itemName)
    {
        foreach (var (type, rows) in instance.m_types)
            if (itemName.Contains(type, StringComparison.OrdinalIgnoreCase)) return rows.Find(row => row.Name == itemName);
        return null;
    }

    /// <summary>The rewards in the item's row of prices: single things first, then those in packs.</summary>
    public static List<ShopValueItem> GetRewards(Item item)
    {
        var rewards = GetPackedRewards(item);
        return [.. rewards.items, .. rewards.packs.SelectMany(static pack => pack.groups)];
    }

    /// <summary>The rewards in the item's row of prices: single things, and packs of things that belong together.</summary>
    public static ShopValueRewards GetPackedRewards(Item item)
    {
        var rewards = new ShopValueRewards();
        if (item.valueData is not { Rewards.Length: > 0 } row) return rewards;
        try
        {
            if (Json.Parse(row.Rewards) is not Dictionary<string, object?> table) return rewards;
            AddAll(HashtableUtils.GetArrayList(table, "items"), rewards.items);
            foreach (var entry in HashtableUtils.GetArrayList(table, "packs"))
            {
                if (entry is not Dictionary<string, object?> groups) continue;
                var pack = new PackValueItem();
                AddAll(HashtableUtils.GetArrayList(groups, "groups"), pack.groups);
                rewards.packs.Add(pack);
            }
        }
        catch (FormatException e) { Log.Error($"The rewards of {item.Name} cannot be read. {e.Message}"); }
        return rewards;

        static void AddAll(List<object?> entries, List<ShopValueItem> to)
        {
            foreach (var entry in entries)
                if (entry is Dictionary<string, object?> e)
                    to.Add(new ShopValueItem(HashtableUtils.GetString(e, "itemid", ""), HashtableUtils.GetInt(e, "count", 0)));
        }
    }

    public static List<Item> GetItemRewardItems(Item item)
    {
        var items = new List<Item>();
        foreach (var reward in GetRewards(item))
        {
            if (reward.itemid.Contains("Item", StringComparison.Ordinal) && ItemManager.Find(reward.itemid) is { } found)
            {
                found.RewardCount = reward.count;
                items.Add(found);
            }
            else if (reward.itemid.Contains("Mission", StringComparison.Ordinal)
                && MissionManager.Instance?.GetMissionByMissionName(reward.itemid) is { } mission)
            {
                items.Add(mission);
            }
        }
        return items;
    }

    /// <param name="item">What is bought.</param>
    /// <param name="currency">"coin" or "token".</param>
    public static int GetItemRewardCurrency(Item item, string currency)
    {
        foreach (var reward in GetRewards(item))
            if (reward.itemid.Contains(currency, StringComparison.Ordinal)) return reward.count;
        return 0;
    }

    /// <summary>Returns false if the item's row of prices promises rewards that cannot be read or do not exist.</summary>
    public static bool CanGiveRewards(Item item)
    {
        if (item.valueData is not { Rewards.Length: > 0 }) return true;
        var rewards = GetRewards(item);
        return rewards.Count > 0 && rewards.TrueForAll(static reward => reward.count > 0 && (reward.itemid is "coin" or "token"
            || ItemManager.Instance?.GetItem(reward.itemid) is not null || MissionManager.Instance?.GetMissionByMissionName(reward.itemid) is not null));
    }

    /// <summary>
    /// Gives the player what a purchase brings. With a transaction id it is given only once, however often this is called. If there are several rewards, the
    /// first has this id, and the others have a number added to it.
    /// </summary>
    public static void AddItemRewards(Item item, string transactionId = "")
    {
        if (item.valueData is not { } row) return;
        if (row.Rewards.Length == 0)
        {
            SaveGameManager.AddRewardItem(item.Name, 1, transactionId);
            return;
        }
        var rewards = GetRewards(item);
        for (var i = 0; i < rewards.Count; i++)
            AddItem(rewards[i].itemid, rewards[i].count, i == 0 || transactionId.Length == 0 ? transactionId : $"{transactionId}_{i}");
        SaveGameManager.Save();
        SaveGameManager.Synchronise(false);
    }

    public static void AddItem(string itemName, int count, string transactionId = "")
    {
        if (itemName == "token") SaveGameManager.AddTokens(count, transactionId);
        else if (itemName == "coin") SaveGameManager.AddCoins(count, transactionId);
        else SaveGameManager.AddRewardItem(itemName, count, transactionId);
    }
}
