/*
 * Holds one friend's id and passes it through saving, loading and merging; records with the same
 * id count as equal.
 */
namespace Vornhale.Game;

/// <summary>A friend, known only by their id on the server.</summary>
public sealed class SaveGameFriend : SaveGameElement<SaveGameFriend>, IEquatable<SaveGameFriend>
{
    public string? id;

    public override void CopyFrom(SaveGameFriend other) => id = other.id;

    /// <summary>
    /// The id is the whole record, so merging replaces it with the other one's, and only a
    /// differing id counts as a change.
    /// </summary>
    public override bool MergeFrom(SaveGameFriend other)
    {
        if (id == other.id) return false;
        id = other.id;
        return true;
    }

    public override void Save(Dictionary<string, object?> data) => data["id"] = id;

    public override void Load(Dictionary<string, object?> data) => id = HashtableUtils.GetString(data, "id", "");

    public bool Equals(SaveGameFriend? other) => other is not null && id == other.id;

    public override bool Equals(object? obj) => obj is SaveGameFriend other ? Equals(other) : ReferenceEquals(this, obj);

    /// <summary>
    /// Throws, so a friend cannot be a key in a hash set or dictionary; a list search needs only
    /// Equals.
    /// </summary>
    public override int GetHashCode() => throw new NotImplementedException("There are few friends; search their list.");

    public override string ToString() => id ?? "";
}
