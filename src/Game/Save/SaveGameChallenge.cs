namespace Vornhale.Game;

/// <summary>How far a challenge has come.</summary>
public sealed class SaveGameChallenge : SaveGameElement<SaveGameChallenge>
{
    public int value;
    public bool isNew = true;
    public bool isFinalised;

    /// <summary>In a profile that stands in for another: what it began with.</summary>
    public int before;

    public override void CopyFrom(SaveGameChallenge other) => (value, isNew, isFinalised) = (other.value, other.isNew, other.isFinalised);

    /// <summary>The record that is further wins.</summary>
    public override bool MergeFrom(SaveGameChallenge other)
    {
        var before = (value, isNew, isFinalised);
        value = Math.Max(value, other.value);
        isNew &= other.isNew;
        isFinalised |= other.isFinalised;
        return before != (value, isNew, isFinalised);
    }

    public override void Save(Dictionary<string, object?> data)
    {
        data["value"] = value;
        data["is_new"] = isNew;
        data["is_finalised"] = isFinalised;
        if (before > 0) data["before"] = before;
        else data.Remove("before");
    }

    public override void Load(Dictionary<string, object?> data)
    {
        value = HashtableUtils.ToInt(Required<double>(data, "value"));
        isNew = Required<bool>(data, "is_new");
        isFinalised = Required<bool>(data, "is_finalised");
        before = HashtableUtils.GetInt(data, "before", 0);
    }

    public override string ToString() => $"{value}{(isNew ? " (new)" : "")}{(isFinalised ? " *" : "")}";
}
