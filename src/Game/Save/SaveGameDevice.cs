namespace Vornhale.Game;

/// <summary>
/// One record of earnings: what runs have brought in between opening the game and closing it. The next time, the game may go on with the same record. The
/// record's coins and tokens are added to those of the ledger's transactions.
/// </summary>
public sealed class SaveGameDevice : SaveGameElement<SaveGameDevice>, IEquatable<SaveGameDevice>
{
    public string? id;

    /// <summary>Number of the record, chosen at random. The first record in the list has the same number in every saved version of a profile.</summary>
    public int instanceId;
    public int coins;
    public int tokens;
    public string? playerName;
    public string? deviceName;
    public string? deviceModel;
    public string? deviceOS;
    public string? deviceStore;

    public override void CopyFrom(SaveGameDevice other)
    {
        (id, instanceId, coins, tokens) = (other.id, other.instanceId, other.coins, other.tokens);
        (playerName, deviceName, deviceModel, deviceOS, deviceStore) =
            (other.playerName, other.deviceName, other.deviceModel, other.deviceOS, other.deviceStore);
    }

    public override bool MergeFrom(SaveGameDevice other) => throw new NotImplementedException("Devices carry money and are merged with the ledger.");

    public override void Save(Dictionary<string, object?> data)
    {
        data["id"] = id;
        data["instance_id"] = instanceId;
        data["coins"] = coins;
        data["tokens"] = tokens;
        data["player_name"] = playerName;
        data["dev_name"] = deviceName;
        data["dev_model"] = deviceModel;
        data["dev_os"] = deviceOS;
        data["dev_store"] = deviceStore;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        id = HashtableUtils.GetString(data, "id", "");
        instanceId = HashtableUtils.GetInt(data, "instance_id", 0);
        coins = HashtableUtils.GetInt(data, "coins", 0);
        tokens = HashtableUtils.GetInt(data, "tokens", 0);
        playerName = HashtableUtils.GetString(data, "player_name", "");
        deviceName = HashtableUtils.GetString(data, "dev_name", "");
        deviceModel = HashtableUtils.GetString(data, "dev_model", "");
        deviceOS = HashtableUtils.GetString(data, "dev_os", "");
        deviceStore = HashtableUtils.GetString(data, "dev_store", "");
    }

    public bool Equals(SaveGameDevice? other) => other is not null && id == other.id && instanceId == other.instanceId;

    public override bool Equals(object? obj) => obj is SaveGameDevice other ? Equals(other) : ReferenceEquals(this, obj);

    public override int GetHashCode() => throw new NotImplementedException("There are few devices; search their list.");

    public override string ToString() =>
        $"{id}-{instanceId}: {coins} coins, {tokens} tokens, {playerName}, {deviceName}, {deviceModel}, {deviceOS}, {deviceStore}";
}
