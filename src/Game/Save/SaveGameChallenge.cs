namespace Vornhale.Game;

/// <summary>How far a challenge has come.</summary>
public sealed class SaveGameChallenge : SaveGameElement<SaveGameChallenge>
{
    public int value;
    public bool isNew = true;
    public bool isFinalised;

    // What came in each record of earnings but the profile's first, which has the rest.
    Dictionary<int, int> m_parts = [];
    bool m_hasNewParts;

    public void AddTo(int record, int change)
    {
        m_parts[record] = m_parts.GetValueOrDefault(record) + change;
        m_hasNewParts = true;
    }

    /// <summary>Joins two states of a goal that adds up over rides. Of each record the further one holds.</summary>
    public void Join(int first, SaveGameChallenge other, int otherFirst)
    {
        AddTo(first, value - Sum);
        other.AddTo(otherFirst, other.value - other.Sum);
        foreach (var (record, part) in other.m_parts) m_parts[record] = Math.Max(part, m_parts.GetValueOrDefault(record));
        value = other.value = Sum;
        m_parts.Remove(first);
    }

    int Sum => HashtableUtils.ToInt(m_parts.Values.Sum(static part => (double)part));

    public override void CopyFrom(SaveGameChallenge other)
    {
        (value, isNew, isFinalised) = (other.value, other.isNew, other.isFinalised);
        (m_parts, m_hasNewParts) = (new(other.m_parts), true);
    }

    /// <summary>The record that is further wins.</summary>
    public override bool MergeFrom(SaveGameChallenge other)
    {
        var before = (value, isNew, isFinalised);
        if (other.value > value) (value, m_parts, m_hasNewParts) = (other.value, new(other.m_parts), true);
        isNew &= other.isNew;
        isFinalised |= other.isFinalised;
        return before != (value, isNew, isFinalised);
    }

    public override void Save(Dictionary<string, object?> data)
    {
        data["value"] = value;
        data["is_new"] = isNew;
        data["is_finalised"] = isFinalised;

        // A goal is saved in mid-run, and most have not changed.
        if (m_hasNewParts) data["parts"] = m_parts.ToDictionary(static part => part.Key.ToString(), static part => (object?)part.Value);
        m_hasNewParts = false;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        value = HashtableUtils.ToInt(Required<double>(data, "value"));
        isNew = Required<bool>(data, "is_new");
        isFinalised = Required<bool>(data, "is_finalised");
        foreach (var (record, part) in HashtableUtils.GetHashtable(data, "parts")) m_parts[int.Parse(record)] = HashtableUtils.ToInt((double)part!);

        // Stand-ins of older games have told instead what they began with.
        if (data.Remove("before", out var before)) AddTo(Random.Shared.Next(), value - HashtableUtils.ToInt((double)before!));
    }

    public override string ToString() => $"{value}{(isNew ? " (new)" : "")}{(isFinalised ? " *" : "")}";
}
