using System.Reflection;

namespace Vornhale.Game;

/// <summary>
/// The file keeps this value of the profile under a key. That one line is all a value needs: its type, its name, and after the equals sign
/// what a new player has. It can be a number, a text, a switch, a list of texts or a table of numbers.
/// </summary>
[AttributeUsage(AttributeTargets.Property)]
public sealed class SavedAttribute(string key) : Attribute
{
    public string Key { get; } = key;

    /// <summary>Deleting all progress leaves it as it is.</summary>
    public bool OutlivesReset { get; init; }
}

/// <summary>How one marked value gets into the file, back out of it, and to its beginning.</summary>
abstract class SavedValue(SavedAttribute mark)
{
    static readonly SaveGame s_newPlayer = new();

    public static readonly SavedValue[] All =
        [.. from property in typeof(SaveGame).GetProperties(BindingFlags.Instance | BindingFlags.Public | BindingFlags.NonPublic)
            let mark = property.GetCustomAttribute<SavedAttribute>()
            where mark is not null
            select Find(property, mark)];

    protected readonly string m_key = mark.Key;
    protected readonly bool m_outlivesReset = mark.OutlivesReset;

    /// <summary>What is missing or of another kind counts as a new player's; lists and tables have to be sound.</summary>
    public abstract void Load(SaveGame game, Dictionary<string, object?> data);

    public abstract void Save(SaveGame game, Dictionary<string, object?> data);

    public abstract void Clear(SaveGame game);

    static SavedValue Find(PropertyInfo property, SavedAttribute mark) =>
        property.PropertyType == typeof(int) ? new Single<int>(property, mark, HashtableUtils.GetInt)
        : property.PropertyType == typeof(bool) ? new Single<bool>(property, mark, HashtableUtils.GetBool)
        : property.PropertyType == typeof(string) ? new Single<string>(property, mark, HashtableUtils.GetString)
        : property.PropertyType == typeof(List<string>) ? new Texts(property, mark)
        : property.PropertyType == typeof(Dictionary<string, int>) ? new Numbers(property, mark)
        : throw new NotSupportedException($"The save game cannot keep a {property.PropertyType.Name} such as {property.Name}.");

    sealed class Single<T>(PropertyInfo property, SavedAttribute mark, Func<Dictionary<string, object?>, string, T, T> read) : SavedValue(mark)
    {
        readonly Func<SaveGame, T> m_get = property.GetMethod!.CreateDelegate<Func<SaveGame, T>>();
        readonly Action<SaveGame, T> m_set = property.SetMethod!.CreateDelegate<Action<SaveGame, T>>();

        public override void Load(SaveGame game, Dictionary<string, object?> data) => m_set(game, read(data, m_key, m_get(s_newPlayer)));

        public override void Save(SaveGame game, Dictionary<string, object?> data) => data[m_key] = m_get(game);

        public override void Clear(SaveGame game)
        {
            if (!m_outlivesReset) m_set(game, m_get(s_newPlayer));
        }
    }

    sealed class Texts(PropertyInfo property, SavedAttribute mark) : SavedValue(mark)
    {
        readonly Func<SaveGame, List<string>> m_get = property.GetMethod!.CreateDelegate<Func<SaveGame, List<string>>>();

        public override void Load(SaveGame game, Dictionary<string, object?> data)
        {
            foreach (var value in HashtableUtils.GetArrayList(data, m_key))
            {
                if (value is not string text) throw new FormatException($"The save game's \"{m_key}\" holds something other than text.");
                if (text.Length > 0) m_get(game).Add(text);
            }
        }

        public override void Save(SaveGame game, Dictionary<string, object?> data) => data[m_key] = new List<object?>(m_get(game));

        public override void Clear(SaveGame game) => m_get(game).Clear();
    }

    sealed class Numbers(PropertyInfo property, SavedAttribute mark) : SavedValue(mark)
    {
        readonly Func<SaveGame, Dictionary<string, int>> m_get = property.GetMethod!.CreateDelegate<Func<SaveGame, Dictionary<string, int>>>();

        public override void Load(SaveGame game, Dictionary<string, object?> data)
        {
            foreach (var (name, value) in HashtableUtils.GetHashtable(data, m_key))
                if (value is not null) m_get(game)[name] = value is double number ? HashtableUtils.ToInt(number) : throw new FormatException($"The save game's \"{m_key}\" holds no number for {name}.");
        }

        public override void Save(SaveGame game, Dictionary<string, object?> data)
        {
            var table = new Dictionary<string, object?>();
            foreach (var (name, value) in m_get(game)) table[name] = value;
            data[m_key] = table;
        }

        public override void Clear(SaveGame game) => m_get(game).Clear();
    }
}
