/*
 * Holds a rating together with a mark that it still has to be submitted. Setting a different Value
 * raises the mark; it is lowered through RequiresSubmit, or when another record's or a saved state
 * is taken over.
 */
namespace Vornhale.Game;

/// <summary>How the player likes a mission, and whether the server knows.</summary>
public sealed class SaveGameRating : SaveGameElement<SaveGameRating>
{
    public const int InvalidValue = 0;

    int m_value;

    public int Value
    {
        get => m_value;
        set
        {
            // Setting the same value again must not raise the mark, or a submitted rating would
            // count as unsubmitted.
            if (m_value == value) return;
            m_value = value;
            RequiresSubmit = true;
        }
    }

    public bool RequiresSubmit { get; set; }

    public override void CopyFrom(SaveGameRating other) => (m_value, RequiresSubmit) = (other.m_value, other.RequiresSubmit);

    public override bool MergeFrom(SaveGameRating other)
    {
        if (RequiresSubmit == other.RequiresSubmit) return false;
        if (RequiresSubmit && (other.m_value == InvalidValue || other.m_value == m_value)) return false;
        // The mark comes along with the value, so a rating that is unsubmitted there is
        // unsubmitted here too.
        CopyFrom(other);
        return true;
    }

    public override void Save(Dictionary<string, object?> data)
    {
        data["value"] = m_value;
        data["requires_submit"] = RequiresSubmit;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        m_value = HashtableUtils.GetInt(data, "value", InvalidValue);
        RequiresSubmit = HashtableUtils.GetBool(data, "requires_submit", false);
    }

    public override string ToString() => (m_value == InvalidValue ? "invalid" : m_value.ToString()) + (RequiresSubmit ? " (not yet submitted)" : "");
}
