/*
 * Records what one transaction does to coins, tokens and an item, under an id that alone
 * identifies it. Copying takes the id and the payload; merging requires equal ids and then
 * replaces the payload. Save and Load turn the record into a table and back, and
 * ToHashtableWithoutPayload writes just the id.
 */
namespace Vornhale.Game;

/// <summary>One entry of the ledger: a change of coins, tokens or an item's count that is made only once.</summary>
public sealed class SaveGameTransaction : SaveGameElement<SaveGameTransaction>, IEquatable<SaveGameTransaction>
{
    public string? id;
    public int coins;
    public int tokens;
    public string itemName = "";
    public int itemCount;
    public int tryCount;

    public override void CopyFrom(SaveGameTransaction other)
    {
        id = other.id;
        TakePayload(other);
    }

    public override bool MergeFrom(SaveGameTransaction other)
    {
        if (id != other.id || (coins, tokens, itemName, itemCount, tryCount) == (other.coins, other.tokens, other.itemName, other.itemCount, other.tryCount))
            return false;
        // The amounts are replaced, not added: 50 coins here and 70 there give 70, not 120, as
        // both records describe the same transaction.
        TakePayload(other);
        return true;
    }

    /// <summary>
    /// CopyFrom and MergeFrom share this. A new amount also has to enter the comparison in
    /// MergeFrom, and Save and Load.
    /// </summary>
    void TakePayload(SaveGameTransaction other) =>
        (coins, tokens, itemName, itemCount, tryCount) = (other.coins, other.tokens, other.itemName, other.itemCount, other.tryCount);

    public override void Save(Dictionary<string, object?> data)
    {
        data["id"] = id;
        data["coins"] = coins;
        data["tokens"] = tokens;
        // Without an item the name is left out, and Load falls back to an empty one. The count is
        // written even then.
        if (!string.IsNullOrEmpty(itemName)) data["item_name"] = itemName;
        data["item_count"] = itemCount;
        // Load reads this exact spelling. Changed in one place only, the number would fall back to
        // 0.
        data["item_tryCount"] = tryCount;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        // Runs before the first assignment, so a table refused for a NaN or infinite amount leaves
        // this record as it was.
        foreach (var amount in (ReadOnlySpan<string>)["coins", "tokens", "item_count"])
            if (data.GetValueOrDefault(amount) is double number && !double.IsFinite(number))
                throw new FormatException("The save game holds a transaction of no sum.");
        id = HashtableUtils.GetString(data, "id", "");
        coins = HashtableUtils.GetInt(data, "coins", 0);
        tokens = HashtableUtils.GetInt(data, "tokens", 0);
        itemName = HashtableUtils.GetString(data, "item_name", "");
        itemCount = HashtableUtils.GetInt(data, "item_count", 0);
        tryCount = HashtableUtils.GetInt(data, "item_tryCount", 0);
    }

    public Dictionary<string, object?> ToHashtableWithoutPayload() => new() { ["id"] = id };

    public bool Equals(SaveGameTransaction? other) => other is not null && id == other.id;

    public override bool Equals(object? obj) => obj is SaveGameTransaction other ? Equals(other) : ReferenceEquals(this, obj);

    public override int GetHashCode() => throw new NotImplementedException("Look transactions up by their id.");

    public override string ToString()
    {
        var text = id ?? "";
        if (coins != 0) text += $", {coins} coins";
        if (tokens != 0) text += $", {tokens} tokens";
        // Count and tries appear only with an item name: id "a" with 5 coins and no item gives "a,
        // 5 coins".
        return string.IsNullOrEmpty(itemName) ? text : $"{text}, {itemName} {itemCount}, {itemName} {tryCount} tryCount";
    }
}
