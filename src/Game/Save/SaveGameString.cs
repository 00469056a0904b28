/*
 * Keeps one text under a key with the time it was written, so that a merge can choose the later of
 * two copies. MergeFrom decides by timestamp alone, while Equals and CompareTo look at the key
 * alone.
 */
namespace Vornhale.Game;

/// <summary>A text by key, and when it was written.</summary>
public sealed class SaveGameString : SaveGameElement<SaveGameString>, IEquatable<SaveGameString>, IComparable<SaveGameString>, IComparable
{
    public string? key;
    public string? value;

    /// <summary>Seconds since 1970.</summary>
    public int timestamp;

    public override void CopyFrom(SaveGameString other) => (key, value, timestamp) = (other.key, other.value, other.timestamp);

    /// <summary>The later text wins.</summary>
    public override bool MergeFrom(SaveGameString other)
    {
        // The keys are not compared, so the caller has to pair the texts. On a tie the own text
        // stays: 100 against 100 changes nothing, 100 against 101 takes the other.
        if (timestamp >= other.timestamp) return false;
        (value, timestamp) = (other.value, other.timestamp);
        return true;
    }

    public override void Save(Dictionary<string, object?> data)
    {
        data["key"] = key;
        data["value"] = value;
        data["timestamp"] = timestamp;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        key = HashtableUtils.GetString(data, "key", "");
        value = HashtableUtils.GetString(data, "value", "");
        // A text without a time gets 0, and so gives way to one with a positive timestamp.
        timestamp = HashtableUtils.GetInt(data, "timestamp", 0);
    }

    public bool Equals(SaveGameString? other) => other is not null && key == other.key;

    public override bool Equals(object? obj) => obj is SaveGameString other ? Equals(other) : ReferenceEquals(this, obj);

    public override int GetHashCode() => throw new NotImplementedException("Look texts up by their key.");

    /// <summary>
    /// The invariant culture keeps the order independent of the computer's language settings. A
    /// null key sorts before a text.
    /// </summary>
    public int CompareTo(SaveGameString? other) => other is null ? 1 : string.Compare(key, other.key, StringComparison.InvariantCulture);

    public int CompareTo(object? obj) => CompareTo(obj as SaveGameString);

    public override string ToString() => $"{key}: {value} ({timestamp})";
}
