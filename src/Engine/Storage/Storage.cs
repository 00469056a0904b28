namespace Vornhale.Engine;

/// <summary>Small settings by key. Written as safely as any file of the data folder; a broken file counts as empty.</summary>
public static class Preferences
{
    public static bool Has(string key) => throw new NotImplementedException();

    public static int GetInt(string key, int fallback = 0) => throw new NotImplementedException();

    public static void SetInt(string key, int value) => throw new NotImplementedException();

    public static string GetText(string key, string fallback = "") => throw new NotImplementedException();

    public static void SetText(string key, string value) => throw new NotImplementedException();

    public static void Delete(string key) => throw new NotImplementedException();

    public static void DeleteAll() => throw new NotImplementedException();

    /// <summary>Writes pending changes now; the engine also does so when paused and at the end.</summary>
    public static void Save() => throw new NotImplementedException();
}

/// <summary>Files of the player, by plain name. A file is replaced whole or not at all.</summary>
public static class DataFolder
{
    public static bool Exists(string name) => throw new NotImplementedException();

    /// <summary>Null when there is none or it cannot be read.</summary>
    public static byte[]? Read(string name) => throw new NotImplementedException();

    /// <summary>False when it could not be written; the old file then stands.</summary>
    public static bool Write(string name, ReadOnlySpan<byte> bytes) => throw new NotImplementedException();

    public static bool Delete(string name) => throw new NotImplementedException();

    public static bool Rename(string from, string to) => throw new NotImplementedException();

    public static IReadOnlyList<string> Names => throw new NotImplementedException();
}

/// <summary>Read-only files that come with the game, such as "Config/services.json".</summary>
public static class PackagedFiles
{
    public static byte[]? Read(string path) => throw new NotImplementedException();
}

/// <summary>JSON as tables: objects become <c>Dictionary&lt;string, object?&gt;</c>, arrays <c>List&lt;object?&gt;</c>, every number a double.</summary>
public static class Json
{
    /// <summary>Throws <see cref="FormatException"/> for broken text.</summary>
    public static object? Parse(string text) => throw new NotImplementedException();

    public static string Write(object? value) => throw new NotImplementedException();
}

public static class Gzip
{
    public static byte[] Pack(ReadOnlySpan<byte> bytes) => throw new NotImplementedException();

    /// <summary>Throws <see cref="InvalidDataException"/> for broken or cut-off data.</summary>
    public static byte[] Unpack(ReadOnlySpan<byte> bytes) => throw new NotImplementedException();
}
