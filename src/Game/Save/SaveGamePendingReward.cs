/*
 * Records a reward under the id of its transaction, with an item, a count, a reason and whether it
 * was taken. The id alone decides which records belong together; the rest is payload, which
 * TakePayload moves as a whole for copying and merging. Save leaves out the empty parts of the
 * item and reason, and Load fills in the same empty values.
 */
namespace Vornhale.Game;

/// <summary>A reward that the player has taken or, if <see cref="receive"/> is false, still has to take.</summary>
public sealed class SaveGamePendingReward : SaveGameElement<SaveGamePendingReward>, IEquatable<SaveGamePendingReward>
{
    public string transactionId = "";
    /// <summary>
    /// Must not be null, as Save and ToString read its length. The same holds for reason.
    /// </summary>
    public string itemName = "";
    public int itemCount;
    public string reason = "";
    public bool receive;

    public override void CopyFrom(SaveGamePendingReward other)
    {
        transactionId = other.transactionId;
        TakePayload(other);
    }

    public override bool MergeFrom(SaveGamePendingReward other)
    {
        // An equal payload also gives false, so that true means a real change. Nothing here tells
        // which payload is newer, so the direction of the merge decides.
        if (transactionId != other.transactionId || (itemName, itemCount, reason, receive) == (other.itemName, other.itemCount, other.reason, other.receive))
            return false;
        TakePayload(other);
        return true;
    }

    /// <summary>
    /// A new payload field has to be added here, in the comparison in MergeFrom, and in Save and
    /// Load.
    /// </summary>
    void TakePayload(SaveGamePendingReward other) =>
        (itemName, itemCount, reason, receive) = (other.itemName, other.itemCount, other.reason, other.receive);

    public override void Save(Dictionary<string, object?> data)
    {
        data["transaction_id"] = transactionId;
        if (itemName.Length > 0) data["item_name"] = itemName;
        // Only 0 is left out; a negative count is written.
        if (itemCount != 0) data["item_count"] = itemCount;
        if (reason.Length > 0) data["reason"] = reason;
        data["receive"] = receive;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        transactionId = HashtableUtils.GetString(data, "transaction_id", "");
        itemName = HashtableUtils.GetString(data, "item_name", "");
        itemCount = HashtableUtils.GetInt(data, "item_count", 0);
        reason = HashtableUtils.GetString(data, "reason", "");
        receive = HashtableUtils.GetBool(data, "receive", false);
    }

    /// <summary>
    /// Read back by Load, this gives a record with an empty payload and receive false.
    /// </summary>
    public Dictionary<string, object?> ToHashtableWithoutPayload() => new() { ["transaction_id"] = transactionId };

    public bool Equals(SaveGamePendingReward? other) => other is not null && transactionId == other.transactionId;

    public override bool Equals(object? obj) => obj is SaveGamePendingReward other ? Equals(other) : ReferenceEquals(this, obj);

    public override int GetHashCode() => throw new NotImplementedException("Look rewards up by their transaction.");

    public override string ToString() =>
        transactionId + (itemName.Length > 0 ? $", {itemName} {itemCount}" : "") + (reason.Length > 0 ? $", {reason}" : "") + $", {receive}";
}
