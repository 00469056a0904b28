using System.Text;

namespace Vornhale.Engine;

/// <summary>
/// Small settings by key. Written as safely as any file of the data folder; a broken file counts as empty. One that cannot be read for a moment
/// is left alone, and its settings come back as soon as it can be.
/// </summary>
public static class Preferences
{
    const string FileName = "preferences.json";

    static Dictionary<string, object?>? s_values;
    static bool s_isChanged, s_isOutOfReach;
    static FileWriting? s_writing;

    // What the player has chosen himself since the game began. It wins over a file that can only be read later.
    static readonly HashSet<string> s_chosen = [];

    /// <summary>The file could not be read when the game began, and now it is here: whoever has asked before may ask again.</summary>
    public static event Action? Returned;

    /// <summary>The game takes the player for a stranger and asks what he has answered long ago: none of that counts as chosen.</summary>
    public static bool IsAskingStranger { get; set; }

    static Dictionary<string, object?> Values => s_values ??= Load();

    static Dictionary<string, object?> Load()
    {
        Runtime.Pausing += Save;
        if (DataFolder.Read(FileName, out s_isOutOfReach) is not { } bytes) return [];
        if (Parse(bytes) is { } values) return values;
        Log.Warning("The preferences are damaged; they start anew.");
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

    /// <summary>Looks whether a file that could not be read has come back.</summary>
    public static void TakeBack()
    {
        if (!s_isOutOfReach || DataFolder.IsOutOfReach(FileName) || DataFolder.Read(FileName, out s_isOutOfReach) is not { } bytes) return;

        // What else was set meanwhile was set by a game that took the player for a stranger.
        foreach (var (key, value) in Parse(bytes) ?? [])
            if (!s_chosen.Contains(key)) Values[key] = value;
        Returned?.Invoke();
    }

    /// <summary>Writes pending changes beside the game; the engine also does so when paused and at the end.</summary>
    public static void Save()
    {
        TakeBack();
        if (s_isOutOfReach) return;
        if (!s_isChanged && s_writing is not { HasFailed: true }) return;
        s_isChanged = false;
        var values = new Dictionary<string, object?>(Values);
        s_writing = DataFolder.WriteLater(FileName, () => Encoding.UTF8.GetBytes(Json.Write(values)));
    }
}
