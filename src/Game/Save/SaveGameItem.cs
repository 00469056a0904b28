/*
 * Keeps what the player has seen and used of one item, next to the number owned. The flags and the
 * seen count pass through Save and Load, whereas Count is set to zero by SaveGame.PostLoad and
 * then worked out from the ledger. Merging only ever raises the saved values: a flag is set if
 * either version has it, and the greater seen count wins.
 */
namespace Vornhale.Game;

/// <summary>What the player has done with an item.</summary>
public sealed class SaveGameItem : SaveGameElement<SaveGameItem>
{
    public bool HasBeenViewed { get; set; }

    /// <summary>How many of the item's challenges the player has seen.</summary>
    public int ChallengesViewedCount { get; set; }

    public bool HasBeenUsed { get; set; }

    /// <summary>How many of this item the player owns. Not saved in the file, but counted from the ledger.</summary>
    public int Count { get; set; }

    public bool HasBeenNew { get; set; }

    /// <summary>
    /// Takes Count along, although Save leaves it out, so a copy is complete without another pass
    /// over the ledger.
    /// </summary>
    public override void CopyFrom(SaveGameItem other) =>
        (HasBeenViewed, ChallengesViewedCount, HasBeenUsed, Count, HasBeenNew)
        = (other.HasBeenViewed, other.ChallengesViewedCount, other.HasBeenUsed, other.Count, other.HasBeenNew);

    public override bool MergeFrom(SaveGameItem other)
    {
        // Compared before the assignments below, which would hide the difference. With 2
        // challenges seen here and 5 there, this is true and the count becomes 5.
        var changed = (other.HasBeenUsed && !HasBeenUsed) || (other.HasBeenViewed && !HasBeenViewed) || other.ChallengesViewedCount > ChallengesViewedCount;
        HasBeenUsed |= other.HasBeenUsed;
        HasBeenViewed |= other.HasBeenViewed;
        ChallengesViewedCount = Math.Max(ChallengesViewedCount, other.ChallengesViewedCount);
        HasBeenNew |= other.HasBeenNew;
        return changed;
    }

    public override void Save(Dictionary<string, object?> data)
    {
        data["viewed"] = HasBeenViewed;
        data["chal"] = ChallengesViewedCount;
        data["used"] = HasBeenUsed;
        data["new"] = HasBeenNew;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        HasBeenViewed = HashtableUtils.GetBool(data, "viewed", false);
        ChallengesViewedCount = HashtableUtils.GetInt(data, "chal", 0);
        HasBeenUsed = HashtableUtils.GetBool(data, "used", false);
        HasBeenNew = HashtableUtils.GetBool(data, "new", false);
    }

    public override string ToString() =>
        (Count > 0 ? $"count: {Count} " : "") + (HasBeenViewed ? "" : "[new] ")
        + (ChallengesViewedCount > 0 ? $"({ChallengesViewedCount}) " : "") + (HasBeenUsed ? " <used>" : "") + (HasBeenNew ? "" : "[HasBeenNew] ");
}
