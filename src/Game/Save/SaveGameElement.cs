namespace Vornhale.Game;

/// <summary>
/// A record of the save game. It keeps the table that it was loaded from and writes into that same table, so that what a newer
/// version of the game has written there survives.
/// </summary>
public abstract class SaveGameElement<T> where T : SaveGameElement<T>, new()
{
    Dictionary<string, object?> m_data = [];

    public abstract void CopyFrom(T other);

    /// <summary>Merges another version of this record into this one. Returns true if something changed.</summary>
    public abstract bool MergeFrom(T other);

    public abstract void Save(Dictionary<string, object?> data);

    public abstract void Load(Dictionary<string, object?> data);

    /// <summary>Copies the record, but not the unknown keys of its table.</summary>
    public T Copy()
    {
        var copy = new T();
        copy.CopyFrom((T)this);
        return copy;
    }

    public bool Merge(T other)
    {
        var changed = MergeFrom(other);
        foreach (var (key, value) in other.m_data) changed |= m_data.TryAdd(key, value);
        return changed;
    }

    public Dictionary<string, object?> ToHashtable()
    {
        Save(m_data);
        return m_data;
    }

    public void FromHashtable(Dictionary<string, object?> data)
    {
        m_data = data;
        Load(data);
    }

    /// <summary>Reads a value that must exist and have the right type. Throws if it does not, as the save game cannot be trusted then.</summary>
    protected static TValue Required<TValue>(Dictionary<string, object?> data, string key) =>
        data.GetValueOrDefault(key) is TValue value ? value : throw new FormatException($"The save game has no valid \"{key}\" in a {typeof(T).Name}.");
}
