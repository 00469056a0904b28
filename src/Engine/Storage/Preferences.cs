using System.Text;

namespace Vornhale.Engine;

/// <summary>
/// Small settings by key. Written as safely as any file of the data folder; a broken file counts as empty, and is kept under another name. One that
/// cannot be read for a moment is left alone, and its settings come back with <see cref="TakeBack"/>.
/// </summary>
public static class Preferences
{
    const string FileName = "preferences.json", MeanwhileName = "preferences.meanwhile.json";

    static Dictionary<string, object?>? s_values;
    static bool s_isChanged;
    static FileWriting? s_writing;

    // What the player has chosen himself since the game began. It wins over a file that can only be read later.
    static readonly HashSet<string> s_chosen = [];

    /// <summary>The file could not be read when the game began, and now it is here: whoever has asked before may ask again.</summary>
    public static event Action? Returned;

    /// <summary>The file could not be read when the game began, and the player goes on with what a stranger has.</summary>
    public static bool IsOutOfReach { get; private set; }

    /// <summary>The game takes the player for a stranger and asks what he has answered long ago: none of that counts as chosen.</summary>
    public static bool IsAskingStranger { get; set; }

    static Dictionary<string, object?> Values => s_values ??= Load();

    static Dictionary<string, object?> Load()
    {
        Runtime.Pausing += Save;
        return ReadFiles();
    }

    /// <summary>What the last game could not put into the file lies beside it, and is newer.</summary>
    static Dictionary<string, object?> ReadFiles()
    {
        IsOutOfReach = false;
        var values = Read(FileName);
        foreach (var (key, value) in Read(MeanwhileName))
        {
            values[key] = value;
            s_isChanged = true;
        }
        return values;
    }

    static Dictionary<string, object?> Read(string name)
    {
        var bytes = DataFolder.Read(name, out var isOutOfReach, out var isDamaged);
        if (bytes is not null && Parse(bytes) is { } values) return values;
        if (bytes is not null || isDamaged)
        {
            Log.Warning($"{name} is damaged: its settings are ignored.");

            // A disk that lets us neither read nor rename has gone as a whole, and may come back.
            isOutOfReach = !DataFolder.SetAside(name, null) && bytes is null;
        }
        IsOutOfReach |= isOutOfReach;
        return [];
    }

    static Dictionary<string, object?>? Parse(byte[] bytes)
    {
        try { return Json.Parse(Encoding.UTF8.GetString(bytes)) as Dictionary<string, object?>; }
        catch (FormatException) { return null; }
    }

    /// <summary>A text out of a data folder, for whoever asks before the engine runs. Empty when it cannot be had.</summary>
    public static string Glance(string folder, string key)
    {
        try { return Parse(File.ReadAllBytes(Path.Combine(folder, FileName)))?.GetValueOrDefault(key) as string ?? ""; }
        catch (Exception e) when (Disk.IsFault(e)) { return ""; }
    }

    public static bool Has(string key) => Values.ContainsKey(key);

    /// <summary>Never outside the limits, whatever the file says: it can come from anywhere.</summary>
    public static int GetInt(string key, int fallback = 0, int min = int.MinValue, int max = int.MaxValue) =>
        Values.GetValueOrDefault(key) is double number ? (int)Math.Clamp(number, min, max) : fallback;

    /// <param name="key">Its key.</param>
    /// <param name="value">Its value.</param>
    /// <param name="isChosen">The player himself wants it so: it stays, even if a file that cannot be read now says something else.</param>
    public static void SetInt(string key, int value, bool isChosen = false) => Set(key, (double)value, isChosen);

    public static string GetText(string key, string fallback = "") => Values.GetValueOrDefault(key) as string ?? fallback;

    /// <inheritdoc cref="SetInt"/>
    public static void SetText(string key, string value, bool isChosen = false) => Set(key, value, isChosen);

    static void Set(string key, object value, bool isChosen)
    {
        if (isChosen && !IsAskingStranger) s_chosen.Add(key);
        if (Values.TryGetValue(key, out var old) && value.Equals(old)) return;
        Values[key] = value;
        s_isChanged = true;
    }

    public static void Delete(string key) => s_isChanged |= Values.Remove(key);

    public static void DeleteAll()
    {
        s_isChanged |= Values.Count > 0;
        Values.Clear();
    }

    /// <summary>What could not be read can be read now: whoever may change everything that is shown calls <see cref="TakeBack"/>.</summary>
    public static bool CanTakeBack => IsOutOfReach && !DataFolder.IsOutOfReach(FileName) && !DataFolder.IsOutOfReach(MeanwhileName);

    /// <summary>Takes the settings of a file that has come back. True if there are any: then whoever has asked before must ask again.</summary>
    public static bool TakeBack()
    {
        if (!CanTakeBack) return false;
        var values = ReadFiles();
        if (IsOutOfReach) return false;
        s_isChanged = true;

        // What else was set meanwhile was set by a game that took the player for a stranger.
        foreach (var (key, value) in values)
            if (!s_chosen.Contains(key)) Values[key] = value;
        Returned?.Invoke();
        return true;
    }

    /// <summary>Writes pending changes beside the game; the engine also does so when paused and at the end.</summary>
    public static void Save()
    {
        if (!s_isChanged && s_writing is not { HasFailed: true }) return;
        s_isChanged = false;
        var values = new Dictionary<string, object?>(Values);
        if (!IsOutOfReach)
        {
            s_writing = DataFolder.Later(FileName, () => Write(ToBytes(values)));
            return;
        }
        foreach (var key in values.Keys)
            if (!s_chosen.Contains(key)) values.Remove(key);
        if (values.Count > 0) s_writing = DataFolder.Later(MeanwhileName, () => WriteBeside(values));
    }

    /// <summary>Adds to what lies there already.</summary>
    static bool WriteBeside(Dictionary<string, object?> newer)
    {
        var bytes = DataFolder.Read(MeanwhileName, out var isOutOfReach);
        if (isOutOfReach) return false;
        var values = (bytes is null ? null : Parse(bytes)) ?? [];
        foreach (var (key, value) in newer) values[key] = value;
        return DataFolder.Write(MeanwhileName, ToBytes(values));
    }

    static byte[] ToBytes(Dictionary<string, object?> values) => Encoding.UTF8.GetBytes(Json.Write(values));

    /// <summary>Whoever holds the file may do so until the game has ended: what is new lies beside it then, for the next start.</summary>
    static bool Write(byte[] bytes)
    {
        // Even if nothing lies there: it may be what could not be written last, and nobody has to be warned of that any more.
        if (DataFolder.Write(FileName, bytes)) return DataFolder.Delete(MeanwhileName);
        DataFolder.Write(MeanwhileName, bytes);
        return false;
    }
}
