namespace Vornhale.Game;

/// <summary>Reads typed values out of tables. If a value is missing or malformed, most methods return a default instead.</summary>
public static class HashtableUtils
{
    public static Dictionary<string, object?> GetHashtable(Dictionary<string, object?> table, string key) =>
        table.GetValueOrDefault(key) as Dictionary<string, object?> ?? [];

    public static List<object?> GetArrayList(Dictionary<string, object?> table, string key) =>
        table.GetValueOrDefault(key) as List<object?> ?? [];

    /// <summary>Reads a list whose elements are all of one type. Throws if one of them is not, so that the caller can refuse the whole table.</summary>
    public static List<T?> GetList<T>(Dictionary<string, object?> table, string key)
    {
        var source = GetArrayList(table, key);
        var result = new List<T?>(source.Count);
        foreach (var element in source) result.Add((T?)element);
        return result;
    }

    public static string GetString(Dictionary<string, object?> table, string key, string defaultValue) => table.GetValueOrDefault(key) switch
    {
        null => defaultValue,
        string text => text,
        double number => number.ToString("G15"),
        var other => other.ToString() ?? defaultValue,
    };

    public static int GetInt(Dictionary<string, object?> table, string key, int defaultValue) => table.GetValueOrDefault(key) switch
    {
        double number => ToInt(number),
        string text => int.TryParse(text, out var parsed) ? parsed : defaultValue,
        _ => defaultValue,
    };

    /// <summary>Rounds towards zero, and never goes past the limits of an int.</summary>
    public static int ToInt(double number) =>
        double.IsNaN(number) ? 0 : number >= int.MaxValue ? int.MaxValue : number <= int.MinValue ? int.MinValue : (int)number;

    public static float GetFloat(Dictionary<string, object?> table, string key, float defaultValue) => table.GetValueOrDefault(key) switch
    {
        double number => (float)number,
        string text => float.TryParse(text, out var parsed) ? parsed : defaultValue,
        _ => defaultValue,
    };

    public static bool GetBool(Dictionary<string, object?> table, string key, bool defaultValue) => table.GetValueOrDefault(key) switch
    {
        bool value => value,
        string text => bool.TryParse(text, out var parsed) ? parsed : defaultValue,
        _ => defaultValue,
    };

    /// <summary>Reads a date, in UTC; <see cref="DateTime.MinValue"/> if there is none.</summary>
    public static DateTime GetDate(Dictionary<string, object?> table, string key)
    {
        if (table.GetValueOrDefault(key) is not string text) return DateTime.MinValue;
        var dot = text.IndexOf('.');
        if (dot >= 0) text = text[..dot];
        const System.Globalization.DateTimeStyles Utc =
            System.Globalization.DateTimeStyles.AssumeUniversal | System.Globalization.DateTimeStyles.AdjustToUniversal;
        return DateTime.TryParse(text, null, Utc, out var date) ? date : DateTime.MinValue;
    }

    /// <summary>Converts a date to UTC and stores it. The text names no time zone, and <see cref="GetDate"/> takes it for UTC.</summary>
    public static void SetDate(Dictionary<string, object?> table, string key, DateTime date) => table[key] = ToSortable(date);

    public static string ToSortable(DateTime date) => date.ToUniversalTime().ToString("s");

    public static T GetEnum<T>(Dictionary<string, object?> table, string key) where T : struct, Enum =>
        Enum.TryParse<T>(GetString(table, key, ""), ignoreCase: true, out var value) && Enum.IsDefined(value) ? value : Enum.GetValues<T>()[0];
}
