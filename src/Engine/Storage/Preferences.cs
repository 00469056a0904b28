using System.Text;

namespace Vornhale.Engine;

/// <summary>
/// Small settings by key. Written as safely as any file of the data folder; a broken file counts as empty. One that cannot be read for a moment
/// is left alone, and its settings come back as soon as it can be.
/// </summary>
public static class Preferences
{
    const string FileName = "preferences.json", MeanwhileName = "preferences.meanwhile.json";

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
        var bytes = DataFolder.Read(FileName, out s_isOutOfReach);
        var values = bytes is null ? [] : Parse(bytes);
        if (values is null) Log.Warning("The preferences are damaged; they start anew.");
        values ??= [];

        // What the last game could not put into the file is newer.
        if (DataFolder.Read(MeanwhileName) is not { } newer) return values;
        foreach (var (key, value) in Parse(newer) ?? [])
        {
            values[key] = value;
            s_chosen.Add(key);
        }
        s_isChanged = true;
        return values;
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
        if (!s_isOutOfReach || DataFolder.IsOutOfReach(FileName)) return;
        s_isChanged = true;
        if (DataFolder.Read(FileName, out s_isOutOfReach) is not { } bytes) return;

        // What else was set meanwhile was set by a game that took the player for a stranger.
        foreach (var (key, value) in Parse(bytes) ?? [])
            if (!s_chosen.Contains(key)) Values[key] = value;
        Returned?.Invoke();
    }

    /// <summary>Writes pending changes beside the game; the engine also does so when paused and at the end.</summary>
    public static void Save()
    {
        TakeBack();
        if (!s_isChanged && s_writing is not { HasFailed: true }) return;
        s_isChanged = false;
        var values = new Dictionary<string, object?>(Values);
        if (s_isOutOfReach)
        {
            foreach (var key in values.Keys)
                if (!s_chosen.Contains(key)) values.Remove(key);
            if (values.Count > 0) s_writing = DataFolder.WriteLater(MeanwhileName, () => ToBytes(values));
            return;
        }
        s_writing = DataFolder.Later(FileName, () => Write(ToBytes(values)));
    }

    static byte[] ToBytes(Dictionary<string, object?> values) => Encoding.UTF8.GetBytes(Json.Write(values));

    /// <summary>Whoever holds the file may do so until the game has ended: what is new lies beside it then, for the next start.</summary>
    static bool Write(byte[] bytes)
    {
        if (DataFolder.Write(FileName, bytes)) return !DataFolder.Exists(MeanwhileName) || DataFolder.Delete(MeanwhileName);
        DataFolder.Write(MeanwhileName, bytes);
        return false;
    }
}
