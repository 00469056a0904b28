namespace Vornhale.Game;

/// <summary>A player as the server knows them.</summary>
public sealed class OnlinePlayer : IComparable<OnlinePlayer>
{
    /// <summary>The player's account with another service, as the server knows it. The id is not used.</summary>
    public sealed class AccountInfo
    {
        public OnlineAccount? account;
        public string id = "";
        public string name = "";
    }

    public string id = "";
    public string name = "";
    public int rank;

    /// <summary>Name of an item in the set "avatar".</summary>
    public string avatar = "";
    public int stars;
    public int coins;
    public int goldMedals, silverMedals, bronzeMedals;
    public List<AccountInfo> accounts = [];
    public List<string> tags = [];

    /// <summary>Another player's name as it is shown: "Somebody" if they have not chosen one.</summary>
    public static string Shown(string name) => GameManager.IsNameless(name) ? Terms.Translate("PLAYER_SOMEBODY") : name;

    public OnlinePlayer() { }

    public OnlinePlayer(Dictionary<string, object?> table) => FromHashtable(table);

    /// <summary>Reads the player from the server's table. Throws if a tag is not a text.</summary>
    public void FromHashtable(Dictionary<string, object?> table)
    {
        id = HashtableUtils.GetString(table, "player_id", "");
        name = ForeignText.Name(HashtableUtils.GetString(table, "player_name", ""));
        if (name.Length == 0) name = SaveGameManager.DefaultPlayerName;
        rank = HashtableUtils.GetInt(table, "player_rank", 0);
        avatar = HashtableUtils.GetString(table, "player_avatar", "");
        stars = HashtableUtils.GetInt(table, "player_stars", 0);
        coins = HashtableUtils.GetInt(table, "player_coins", 0);
        goldMedals = HashtableUtils.GetInt(table, "player_medals_gold", 0);
        silverMedals = HashtableUtils.GetInt(table, "player_medals_silver", 0);
        bronzeMedals = HashtableUtils.GetInt(table, "player_medals_bronze", 0);
        accounts.Clear();
        foreach (var account in OnlineAccount.Instances)
        {
            var key = "acc_" + account.accountType.ToLowerInvariant();
            if (HashtableUtils.GetString(table, key + "_id", "") is not { Length: > 0 } accountId) continue;
            accounts.Add(new() { account = account, id = accountId, name = ForeignText.Name(HashtableUtils.GetString(table, key + "_name", "")) });
        }
        tags.Clear();
        foreach (var tag in HashtableUtils.GetList<string>(table, "tags"))
            if (!string.IsNullOrEmpty(tag)) tags.Add(tag);
    }

    /// <summary>The player's profile as it is sent to the server: without their id and their accounts.</summary>
    public Dictionary<string, object?> ToHashtable() => new()
    {
        ["player_name"] = name,
        ["player_rank"] = rank,
        ["player_avatar"] = avatar,
        ["player_stars"] = stars,
        ["player_coins"] = coins,
        ["player_medals_gold"] = goldMedals,
        ["player_medals_silver"] = silverMedals,
        ["player_medals_bronze"] = bronzeMedals,
        ["tags"] = tags,
    };

    /// <summary>More stars first, then fewer medals, then by name.</summary>
    public int CompareTo(OnlinePlayer? other)
    {
        if (other is null) return -1;
        var order = other.stars.CompareTo(stars);
        if (order == 0) order = goldMedals.CompareTo(other.goldMedals);
        if (order == 0) order = silverMedals.CompareTo(other.silverMedals);
        if (order == 0) order = bronzeMedals.CompareTo(other.bronzeMedals);
        return order != 0 ? order : string.Compare(name, other.name, StringComparison.InvariantCulture);
    }
}
