using System.Reflection;

namespace Vornhale.Game;

/// <summary>
/// Saves this field of the profile in the file, under a key. Reading, writing and clearing need no other code: a new player has the field's initial value. It
/// can be a whole number, a switch, a text, a list of texts or a table of whole numbers.
/// </summary>
[AttributeUsage(AttributeTargets.Field)]
public sealed class SavedAttribute(string key, bool outlivesReset = false) : Attribute
{
    public string Key { get; } = key;

    /// <summary>Whether the value stays as it is when all progress is deleted.</summary>
    public bool OutlivesReset { get; } = outlivesReset;
}

/// <summary>Writes a field marked as saved to the file, reads it back, and resets it. None of that counts as a change.</summary>
sealed class SavedValue(FieldInfo field, SavedAttribute mark)
{
    static readonly SaveGame s_newPlayer = new();

    public static readonly List<SavedValue> All = FindAll();

    public bool OutlivesReset => mark.OutlivesReset;

    static List<SavedValue> FindAll()
    {
        var all = new List<SavedValue>();
        foreach (var field in typeof(SaveGame).GetFields(BindingFlags.Instance | BindingFlags.NonPublic))
            if (field.GetCustomAttribute<SavedAttribute>() is { } mark) all.Add(new SavedValue(field, mark));
        return all;
    }

    public void Save(SaveGame game, Dictionary<string, object?> data) => data[mark.Key] = field.GetValue(game) switch
    {
        List<string> texts => new List<object?>(texts),
        Dictionary<string, int> numbers => ToTable(numbers),
        var value => value,
    };

    static Dictionary<string, object?> ToTable(Dictionary<string, int> numbers)
    {
        var table = new Dictionary<string, object?>(numbers.Count);
        foreach (var (name, value) in numbers) table[name] = value;
        return table;
    }

    /// <summary>
    /// Reads the value. If it is missing or cannot be used, it becomes that of a new player. Throws if a list or table holds anything of the wrong type.
    /// </summary>
    public void Load(SaveGame game, Dictionary<string, object?> data)
    {
        Clear(game);
        switch (field.GetValue(game))
        {
            case int number: field.SetValue(game, HashtableUtils.GetInt(data, mark.Key, number)); break;
            case bool flag: field.SetValue(game, HashtableUtils.GetBool(data, mark.Key, flag)); break;
            case string text: field.SetValue(game, HashtableUtils.GetString(data, mark.Key, text)); break;
            case List<string> texts: Load(texts, HashtableUtils.GetArrayList(data, mark.Key)); break;
            case Dictionary<string, int> numbers: Load(numbers, HashtableUtils.GetHashtable(data, mark.Key)); break;
            case var other: throw new NotSupportedException($"The save game cannot keep a {other?.GetType().Name} as \"{mark.Key}\".");
        }
    }

    void Load(List<string> texts, List<object?> data)
    {
        foreach (var value in data)
        {
            if (value is not string text) throw new FormatException($"The save game's \"{mark.Key}\" holds something other than text.");
            if (text.Length > 0) texts.Add(text);
        }
    }

    void Load(Dictionary<string, int> numbers, Dictionary<string, object?> data)
    {
        foreach (var (name, value) in data)
            if (value is not null)
                numbers[name] = value is double number ? HashtableUtils.ToInt(number)
                    : throw new FormatException($"The save game's \"{mark.Key}\" holds no number for {name}.");
    }

    public void Clear(SaveGame game)
    {
        if (field.GetValue(game) is List<string> texts) texts.Clear();
        else if (field.GetValue(game) is Dictionary<string, int> numbers) numbers.Clear();
        else field.SetValue(game, field.GetValue(s_newPlayer));
    }
}
