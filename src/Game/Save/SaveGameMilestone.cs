/*
 * Holds the id and finished state that records such as medals and starting mounts share, and
 * merges lists of them. MergeAll walks the other list, looks up each id with Find, and either
 * merges into the record it finds or adds a copy. A merge can turn IsFinalised on but not off.
 */
namespace Vornhale.Game;

/// <summary>Something that is reached once in a mission.</summary>
public abstract class SaveGameMilestone<T> : SaveGameElement<T> where T : SaveGameMilestone<T>, new()
{
    /// <summary>Null only for a record from a damaged file.</summary>
    public string? Id { get; set; } = "";

    public bool IsFinalised { get; set; }

    public override void CopyFrom(T other) => (Id, IsFinalised) = (other.Id, other.IsFinalised);

    public override bool MergeFrom(T other)
    {
        // An unfinished record has nothing to give and a finished one nothing to gain, so only
        // false meeting true is a change.
        if (Id != other.Id || !other.IsFinalised || IsFinalised) return false;
        IsFinalised = true;
        return true;
    }

    public override void Save(Dictionary<string, object?> data)
    {
        data["id"] = Id;
        data["is_finalised"] = IsFinalised;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        Id = data.GetValueOrDefault("id") is null ? null : Required<string>(data, "id");
        IsFinalised = Required<bool>(data, "is_finalised");
    }

    /// <summary>Finds the record with this id. Returns null if there is none.</summary>
    internal static T? Find(List<T> list, string? id)
    {
        foreach (var element in list)
            if (element.Id == id) return element;
        return null;
    }

    internal static bool MergeAll(List<T> list, List<T> otherList)
    {
        var changed = false;
        foreach (var other in otherList)
        {
            if (Find(list, other.Id) is { } own)
            {
                changed |= own.Merge(other);
            }
            else if (!string.IsNullOrEmpty(other.Id))
            {
                // Reached only with an id that is neither null nor empty: a record without one is
                // not carried into this list.
                list.Add(other.Copy());
                changed = true;
            }
        }
        return changed;
    }

    public override string ToString() => $"  {Id}{(IsFinalised ? " *" : "")}";
}
