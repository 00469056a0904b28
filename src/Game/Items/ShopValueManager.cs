namespace Vornhale.Game;

/// <summary>The table of prices and of what each purchase brings, from "Config/shopvalue.txt".</summary>
public static class ShopValueManager
{
    const string TableFile = "Config/shopvalue.txt";

    // The first that an item's name contains decides where its row is looked for.
    static readonly string[] s_types =
        ["costume", "scarf", "equipment", "vehicle", "booster", "collection", "pack", "gift", "mission", "func", "challengestar"];

    static List<ShopValueData>? s_rows;

    static List<ShopValueData> Rows => s_rows ??= Load();

    static List<ShopValueData> Load()
    {
        var rows = new List<ShopValueData>();
        if (PackagedFiles.Read(TableFile) is { } bytes) Read(StringUtils.FromBytes(bytes), rows);
        else Log.Warning($"{TableFile} is missing; everything is free.");
        return rows;
    }

    /// <summary>The first line is a heading, the second names the columns.</summary>
    internal static void Read(string text, List<ShopValueData> rows)
    {
        var cells = SplitQuoted(text);
        for (var i = 2; i < cells.Count; i++)
        {
            var row = new ShopValueData();
            for (var column = 0; column < Math.Min(cells[i].Count, cells[1].Count); column++) row.Set(cells[1][column], cells[i][column]);
            if (Array.IndexOf(s_types, row.type) >= 0) rows.Add(row);
        }
    }

    /// <summary>Rows of cells. A cell in quotation marks may hold commas; two marks in it stand for one.</summary>
    static List<List<string>> SplitQuoted(string text)
    {
        var rows = new List<List<string>>();
        var row = new List<string>();
        var cell = new System.Text.StringBuilder();
        var isQuoted = false;
        for (var i = 0; i < text.Length; i++)
        {
            var c = text[i];
            if (c == '"' && isQuoted && i + 1 < text.Length && text[i + 1] == '"') cell.Append(text[++i]);
            else if (c == '"') isQuoted = !isQuoted;
            else if (isQuoted || c is not (',' or '\n' or '\r')) cell.Append(c);
            else if (c == ',') EndCell();
            else if (c == '\n') EndRow();
        }
        if (cell.Length > 0 || row.Count > 0) EndRow();
        return rows;

        void EndCell()
        {
            row.Add(cell.ToString());
            cell.Clear();
        }

        void EndRow()
        {
            EndCell();
            rows.Add(row);
            row = [];
        }
    }

    public static ShopValueData? GetDataFromItem(Item item) => GetDataFromItemName(item.Name);

    public static ShopValueData? GetDataFromItemName(string itemName)
    {
        foreach (var type in s_types)
        {
            if (!itemName.Contains(type, StringComparison.OrdinalIgnoreCase)) continue;
            foreach (var row in Rows)
                if (row.type == type && row.Name == itemName) return row;
            return null;
        }
        return null;
    }

    /// <summary>What the purchase brings: single items first, then those of packs.</summary>
    public static List<ShopValueItem> GetRewards(Item item)
    {
        var rewards = GetPackedRewards(item);
        return [.. rewards.items, .. rewards.packs.SelectMany(static pack => pack.groups)];
    }

    /// <summary>Single items, and what belongs together.</summary>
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
                if (entry is Dictionary<string, object?> e) to.Add(new ShopValueItem(HashtableUtils.GetString(e, "itemid", ""), HashtableUtils.GetInt(e, "count", 0)));
        }
    }

    public static List<Item> GetItemRewardItems(Item item)
    {
        var items = new List<Item>();
        foreach (var reward in GetRewards(item))
        {
            if (reward.itemid.Contains("Item", StringComparison.Ordinal) && ItemManager.Instance?.GetItem(reward.itemid) is { } found)
            {
                found.RewardCount = reward.count;
                items.Add(found);
            }
            else if (reward.itemid.Contains("Mission", StringComparison.Ordinal) && MissionManager.Instance?.GetMissionByMissionName(reward.itemid) is { } mission)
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

    /// <summary>False when the table promises something that cannot be read or does not exist.</summary>
    public static bool CanGiveRewards(Item item)
    {
        if (item.valueData is not { Rewards.Length: > 0 }) return true;
        var rewards = GetRewards(item);
        return rewards.Count > 0 && rewards.TrueForAll(static reward => reward.count > 0 && (reward.itemid is "coin" or "token"
            || ItemManager.Instance?.GetItem(reward.itemid) is not null || MissionManager.Instance?.GetMissionByMissionName(reward.itemid) is not null));
    }

    /// <summary>Gives the player what a purchase brings. What has an id is given once, however often it is asked for; the first of several rewards carries the id itself.</summary>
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
