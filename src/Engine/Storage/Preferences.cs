using System.Text;

namespace Vornhale.Engine;

/// <summary>
/// Small settings by key. They are written as safely as any file of the data folder. A broken file counts as empty, and is kept under another name. A file that
/// cannot be read at the moment is left alone, and its settings come back with <see cref="TakeBack"/>.
/// </summary>
public static class Preferences
{
    const string FileName = "preferences.json", MeanwhileName = "preferences.meanwhile.json";

    static Dictionary<string, object?>? s_values;
    static bool s_isChanged;
    static FileWriting? s_writing;

    // Settings that the player has chosen since the game began. They take precedence over a file that can only be read later.
    static readonly HashSet<string> s_chosen = [];

    /// <summary>Raised when a file that could not be read when the game began has been read after all. Handlers may read their settings again.</summary>
    public static event Action? Returned;

    /// <summary>A settings file could not be read when the game began, nor since.</summary>
    public static bool IsOutOfReach { get; private set; }

    /// <summary>
    /// The game takes the player for a new one, and is asking its first questions. None of these answers count as chosen: older ones may be in a file that
    /// cannot be read now.
    /// </summary>
    public static bool IsAskingStranger { get; set; }

    static Dictionary<string, object?> Values => s_values ??= Load();

    static Dictionary<string, object?> Load()
    {
        Runtime.Pausing += Save;
        return ReadFiles();
    }

    /// <summary>
    /// Reads the settings file, then a second one beside it. The second holds what could not be written into the first, so it is newer and takes precedence.
    /// </summary>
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

            // If the file can neither be read nor renamed, the whole disk may have gone away, and may come back.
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

    /// <summary>Reads a text from a data folder before the engine runs. Empty if there is none, or it cannot be read.</summary>
    public static string Glance(string folder, string key)
    {
        try { return Parse(File.ReadAllBytes(Path.Combine(folder, FileName)))?.GetValueOrDefault(key) as string ?? ""; }
        catch (Exception e) when (Disk.IsFault(e)) { return ""; }
    }

    public static bool Has(string key) => Values.ContainsKey(key);

    /// <summary>Reads a number. Whatever the file says, the result is within the limits: the file may come from anywhere.</summary>
    public static int GetInt(string key, int fallback = 0, int min = int.MinValue, int max = int.MaxValue) =>
        Values.GetValueOrDefault(key) is double number ? (int)Math.Clamp(number, min, max) : fallback;

    /// <param name="key">Name of the setting.</param>
    /// <param name="value">The new value.</param>
    /// <param name="isChosen">Whether the player has chosen this: it then stays, even if a file that cannot be read now says something else.</param>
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

    /// <summary>Whether files that could not be read can be read now. Call <see cref="TakeBack"/> at a moment when everything on screen may change.</summary>
    public static bool CanTakeBack => IsOutOfReach && !DataFolder.IsOutOfReach(FileName) && !DataFolder.IsOutOfReach(MeanwhileName);

    /// <summary>
    /// Reads the settings of files that could not be read before. True if that has worked: then settings that were read earlier must be read again.
    /// </summary>
    public static bool TakeBack()
    {
        if (!CanTakeBack) return false;
        var values = ReadFiles();
        if (IsOutOfReach) return false;
        s_isChanged = true;

        // Settings that the player has not chosen are replaced: a game that took the player for a stranger has set them.
        foreach (var (key, value) in values)
            if (!s_chosen.Contains(key)) Values[key] = value;
        Returned?.Invoke();
        return true;
    }

    /// <summary>Writes pending changes in the background; the engine also does so when paused and at the end.</summary>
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

    /// <summary>Adds these settings to those that the second file already holds.</summary>
    static bool WriteBeside(Dictionary<string, object?> newer)
    {
        var bytes = DataFolder.Read(MeanwhileName, out var isOutOfReach);
        if (isOutOfReach) return false;
        var values = (bytes is null ? null : Parse(bytes)) ?? [];
        foreach (var (key, value) in newer) values[key] = value;
        return DataFolder.Write(MeanwhileName, ToBytes(values));
    }

    static byte[] ToBytes(Dictionary<string, object?> values) => Encoding.UTF8.GetBytes(Json.Write(values));

    /// <summary>Writes the settings file, or a second one beside it, for the next start: another program may hold the first until the game has ended.</summary>
    static bool Write(byte[] bytes)
    {
        // Deletes the second file even if it does not exist. If it was the last file that could not be written, DataFolder.CannotWrite would otherwise stay
        // true.
        if (DataFolder.Write(FileName, bytes)) return DataFolder.Delete(MeanwhileName);
        DataFolder.Write(MeanwhileName, bytes);
        return false;
    }
}
