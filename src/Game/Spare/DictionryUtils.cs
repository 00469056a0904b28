/*
 * Helpers that change the given dictionary itself and hand it back, so that calls can be chained;
 * GetValue only reads.
 */
namespace Vornhale.Game;

/// <summary>Reading and filling dictionaries in one breath.</summary>
public static class DictionryUtils
{
    public static Dictionary<K, V> TryAdd<K, V>(Dictionary<K, V> dict, K key, V value) where K : notnull
    {
        // A key that is there already keeps its old value, and no exception is thrown.
        dict.TryAdd(key, value);
        return dict;
    }

    public static Dictionary<K, V> AddOrPeplace<K, V>(this Dictionary<K, V> dict, K key, V value) where K : notnull
    {
        dict[key] = value;
        return dict;
    }

    /// <summary>
    /// The default stands in for a missing key only; a stored null comes back as null.
    /// </summary>
    public static V GetValue<K, V>(this Dictionary<K, V> dict, K key, V defaultValue) where K : notnull =>
        dict.TryGetValue(key, out var value) ? value : defaultValue;

    public static Dictionary<K, V> AddRange<K, V>(this Dictionary<K, V> dict, IEnumerable<KeyValuePair<K, V>> values, bool replaceExisted) where K : notnull
    {
        // Without replaceExisted the first value wins, also among duplicate keys within values.
        foreach (var (key, value) in values)
            if (replaceExisted || !dict.ContainsKey(key)) dict[key] = value;
        return dict;
    }
}
