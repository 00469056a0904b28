using System.Text.Json;

namespace Vornhale.Server;

/// <summary>The folder in which the server keeps all that it knows. It can be killed at any moment: no file is ever half written.</summary>
sealed class DataFiles : IDisposable
{
    static readonly JsonSerializerOptions s_readable = new() { WriteIndented = true, IncludeFields = true, Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping };

    readonly string m_folder;

    // Two servers in one folder would overwrite what the other knows. The system lets go of it even if this one is killed.
    readonly FileStream m_claim;

    /// <summary>It begins with what comes with the game.</summary>
    public DataFiles(string folder)
    {
        m_folder = Path.GetFullPath(folder);
        Directory.CreateDirectory(m_folder);
        m_claim = new FileStream(Path.Combine(m_folder, "running"), FileMode.OpenOrCreate, FileAccess.ReadWrite, FileShare.None);
        foreach (var file in Directory.GetFiles(Path.Combine(AppContext.BaseDirectory, "Almanac")))
        {
            var copy = Path.Combine(m_folder, Path.GetFileName(file));
            if (!File.Exists(copy)) Write(Path.GetFileName(file), File.ReadAllBytes(file));
        }
    }

    public string Folder => m_folder;

    public void Dispose() => m_claim.Dispose();

    /// <summary>Null when there is none.</summary>
    public byte[]? Read(string name)
    {
        var path = Path.Combine(m_folder, name);
        return File.Exists(path) ? File.ReadAllBytes(path) : null;
    }

    public void Write(string name, ReadOnlySpan<byte> bytes)
    {
        var path = Path.Combine(m_folder, name);
        Directory.CreateDirectory(Path.GetDirectoryName(path)!);
        using (var file = File.Create(path + ".new"))
        {
            file.Write(bytes);
            file.Flush(flushToDisk: true);
        }
        File.Move(path + ".new", path, overwrite: true);
    }

    public Dictionary<string, T> ReadTable<T>(string name) =>
        Read(name) is { } bytes ? JsonSerializer.Deserialize<Dictionary<string, T>>(bytes, s_readable) ?? [] : [];

    public void WriteTable<T>(string name, Dictionary<string, T> table) => Write(name, JsonSerializer.SerializeToUtf8Bytes(table, s_readable));
}
