/*
 * Holds one event as FromHashtable last read it; that method leaves Mission alone, which is set
 * from outside.
 */
namespace Vornhale.Game;

/// <summary>A mission that is only open for a few days.</summary>
public sealed class OnlineEvent
{
    public string Id { get; private set; } = "";

    public bool IsOpen { get; private set; }

    /// <summary>
    /// Nothing here counts the hours down, so they grow out of date until the next call of
    /// FromHashtable.
    /// </summary>
    public int HoursUntilOpen { get; private set; }

    public int HoursUntilClose { get; private set; }

    public Mission? Mission { get; set; }

    public void FromHashtable(Dictionary<string, object?> row)
    {
        Id = HashtableUtils.GetString(row, "id", "");
        IsOpen = HashtableUtils.GetBool(row, "is_open", false);
        HoursUntilOpen = HashtableUtils.GetInt(row, "hours_until_open", 0);
        HoursUntilClose = HashtableUtils.GetInt(row, "hours_until_close", 0);
    }
}
