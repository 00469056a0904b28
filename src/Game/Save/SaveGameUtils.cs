/*
 * Carries lists and maps of records between memory, saved tables and other copies. Writing calls
 * ToHashtable on each record; reading goes through FromEntry, which checks the entry and fills a
 * new record. Merging pairs records by equality in lists and by key in maps, merges the pairs and
 * adds copies of the rest. The debug texts share AppendLine, which cuts them off after maxCount
 * lines.
 */
using System.Text;

namespace Vornhale.Game;

/// <summary>Reads, writes and merges whole lists and maps of records.</summary>
public static class SaveGameUtils
{
    public static List<object?> ListToArrayList<T>(List<T> list) where T : SaveGameElement<T>, new()
    {
        var result = new List<object?>(list.Count);
        foreach (var element in list) result.Add(element.ToHashtable());
        return result;
    }

    /// <summary>Reads a list of records. If two are equal, only the first is kept.</summary>
    public static void ListFromArrayList<T>(List<T> list, List<object?> data) where T : SaveGameElement<T>, new()
    {
        // Adds to what the list already holds. If an entry is no table, FromEntry throws, and the
        // records read before it stay in the list.
        foreach (var entry in data)
        {
            var element = FromEntry<T>(entry);
            // Contains goes by the record's own equality, which for missions and transactions
            // means the id.
            if (!list.Contains(element)) list.Add(element);
        }
    }

    static T FromEntry<T>(object? entry) where T : SaveGameElement<T>, new()
    {
        // A null entry fails this test too.
        if (entry is not Dictionary<string, object?> table) throw new FormatException($"The save game holds a {typeof(T).Name} that is no table.");
        var element = new T();
        element.FromHashtable(table);
        return element;
    }

    /// <summary>Merges the other list into the first. Returns how many records were added or changed.</summary>
    public static int MergeList<T>(List<T> list, List<T> otherList) where T : SaveGameElement<T>, new()
    {
        var count = 0;
        foreach (var other in otherList)
        {
            // The search includes records added by this loop. A transaction that occurs twice in
            // the other list is added once and then merged, and can so be counted twice.
            var index = list.IndexOf(other);
            if (index < 0)
            {
                list.Add(other.Copy());
                count++;
            }
            else if (list[index].Merge(other))
            {
                count++;
            }
        }
        return count;
    }

    public static string ListToDebugString<T>(string title, List<T> list, bool expanded, int maxCount)
    {
        var text = new StringBuilder($"[{title}] ({list.Count})");
        // If not expanded, the text is only the title and the count.
        for (var i = 0; expanded && i < list.Count; i++)
            if (!AppendLine(text, i, maxCount, list[i]?.ToString())) break;
        return text.ToString();
    }

    public static Dictionary<string, object?> DictionaryToHashtable<T>(Dictionary<string, T> map) where T : SaveGameElement<T>, new()
    {
        var result = new Dictionary<string, object?>(map.Count);
        foreach (var (key, element) in map) result[key] = element.ToHashtable();
        return result;
    }

    public static void DictionaryFromHashtable<T>(Dictionary<string, T> map, Dictionary<string, object?> data) where T : SaveGameElement<T>, new()
    {
        // An entry replaces the record under the same key; records under other keys stay.
        foreach (var (key, entry) in data) map[key] = FromEntry<T>(entry);
    }

    /// <summary>Merges the other map into the first. Returns how many records changed; added ones do not count.</summary>
    public static int MergeDictionary<T>(Dictionary<string, T> map, Dictionary<string, T> otherMap) where T : SaveGameElement<T>, new()
    {
        var count = 0;
        foreach (var (key, other) in otherMap)
        {
            // Additions are not counted, so a result of 0 does not prove that the map is
            // unchanged.
            if (!map.TryGetValue(key, out var own)) map[key] = other.Copy();
            else if (own.Merge(other)) count++;
        }
        return count;
    }

    public static string DictionaryToDebugString<T>(string title, Dictionary<string, T> map, bool expanded, int maxCount)
    {
        var text = new StringBuilder($"[{title}] ({map.Count})");
        var keys = new List<string>(expanded ? map.Keys : []);
        // A dictionary promises no order, so the keys are sorted to make two debug texts
        // comparable.
        keys.Sort(StringComparer.OrdinalIgnoreCase);
        for (var i = 0; i < keys.Count; i++)
            if (!AppendLine(text, i, maxCount, $"{keys[i]} = {map[keys[i]]}")) break;
        return text.ToString();
    }

    static bool AppendLine(StringBuilder text, int index, int maxCount, string? line)
    {
        // With maxCount 3 and five records, indexes 0 to 2 are written, and index 3 writes the
        // truncation mark and returns false, which ends the caller's loop. Exactly three records
        // get no mark.
        var isLast = index >= maxCount;
        text.Append('\n').Append(isLast ? "... (truncated)" : line);
        return !isLast;
    }
}
