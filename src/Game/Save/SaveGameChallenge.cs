namespace Vornhale.Game;

/// <summary>The player's progress with a challenge.</summary>
public sealed class SaveGameChallenge : SaveGameElement<SaveGameChallenge>
{
    public int value;
    public bool isNew = true;
    public bool isFinalised;

    // How much of the progress belongs to each record of earnings, by the record's number. What is not listed here belongs to the profile's first record.
    Dictionary<int, int> m_parts = [];
    bool m_hasNewParts;

    public void AddTo(int record, int change)
    {
        m_parts[record] = m_parts.GetValueOrDefault(record) + change;
        m_hasNewParts = true;
    }

    /// <summary>
    /// Joins the progress of two versions of a profile, for goals that add up over several rides. For each record of earnings, the greater progress counts.
    /// </summary>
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

    /// <summary>
    /// Takes over the other version's progress if it is greater. The goal is new only if it is new in both versions, and finalised if it is in either.
    /// </summary>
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

        // The parts are written only if they have changed: goals are saved in mid-run, and most have no new parts.
        if (m_hasNewParts) data["parts"] = m_parts.ToDictionary(static part => part.Key.ToString(), static part => (object?)part.Value);
        m_hasNewParts = false;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        value = HashtableUtils.ToInt(Required<double>(data, "value"));
        isNew = Required<bool>(data, "is_new");
        isFinalised = Required<bool>(data, "is_finalised");
        foreach (var (record, part) in HashtableUtils.GetHashtable(data, "parts")) m_parts[int.Parse(record)] = HashtableUtils.ToInt((double)part!);

        // A stand-in is a profile that was used while the player's own could not be read. Those from older versions of the game have no parts, but hold the
        // value that they began with.
        if (data.Remove("before", out var before)) AddTo(Random.Shared.Next(), value - HashtableUtils.ToInt((double)before!));
    }

    public override string ToString() => $"{value}{(isNew ? " (new)" : "")}{(isFinalised ? " *" : "")}";
}
