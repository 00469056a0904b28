using System.Text.Json;

namespace Vornhale.Server;

/// <summary>
/// Rows that are kept in memory and in a file, with a copy of the file beside it. If a change cannot be written, it is dropped from memory, too. Otherwise, a
/// game that tries again would be told that its change had already been made.
/// </summary>
sealed class Table<T>
{
    static readonly JsonSerializerOptions s_readable = new()
    {
        WriteIndented = true,
        IncludeFields = true,
        AllowDuplicateProperties = false,
        AllowTrailingCommas = true,
        ReadCommentHandling = JsonCommentHandling.Skip,
        Encoder = System.Text.Encodings.Web.JavaScriptEncoder.UnsafeRelaxedJsonEscaping,
    };

    readonly DataFiles m_files;
    readonly string m_name, m_copy;

    // The rows as they were last read or written.
    byte[] m_written = "{}"u8.ToArray();

    // Whether the file could not be read. It is then set aside and never written over, as somebody may still want to mend it.
    bool m_isDamaged;

    public Table(DataFiles files, string name)
    {
        (m_files, m_name, m_copy) = (files, name, Path.ChangeExtension(name, ".copy.json"));
        Rows = TryRead(name) ?? TryRead(m_copy) ?? [];
        if (!m_isDamaged) return;

        // Sets the damaged file aside and writes a new one at once, if the disk allows.
        try { Save(); }
        catch (Exception e) when (Disk.IsFault(e)) { Console.Error.WriteLine($"{name} cannot be replaced yet: {e.Message}"); }
    }

    public Dictionary<string, T> Rows { get; private set; }

    /// <summary>Writes the rows, and returns once they are on the disk. If that fails, it restores the rows that were written last, and throws.</summary>
    public void Save()
    {
        var bytes = JsonSerializer.SerializeToUtf8Bytes(Rows, s_readable);
        try
        {
            if (m_isDamaged && m_files.Exists(m_name)) Console.Error.WriteLine($"The old {m_name} is kept as \"{m_files.SetAside(m_name)}\".");
            m_isDamaged = false;
            m_files.Write(m_name, bytes);
        }
        catch (Exception e) when (Disk.IsFault(e))
        {
            Rows = Parse(m_written);
            throw;
        }
        m_written = bytes;
        try { m_files.Write(m_copy, bytes); }
        catch (Exception e) when (Disk.IsFault(e)) { Console.Error.WriteLine($"{m_copy} could not be updated: {e.Message}"); }
    }

    Dictionary<string, T>? TryRead(string name)
    {
        try
        {
            if (m_files.Read(name) is not { } bytes) return null;
            var rows = Parse(bytes);
            m_written = bytes;
            if (name == m_copy) Console.Error.WriteLine($"Using {m_copy} instead of {m_name}.");
            return rows;
        }
        catch (Exception e) when (e is JsonException || Disk.IsFault(e))
        {
            Console.Error.WriteLine($"{Path.Combine(m_files.Folder, name)} cannot be read: {e.Message}");
            m_isDamaged |= name == m_name;
            return null;
        }
    }

    static Dictionary<string, T> Parse(ReadOnlySpan<byte> bytes)
    {
        // Editors like to put a byte order mark in front.
        if (bytes.StartsWith("\uFEFF"u8)) bytes = bytes[3..];

        // Refuses any null, as this program never writes one. Otherwise, it would cause an error much later, in the middle of an answer.
        var reader = new Utf8JsonReader(bytes, new JsonReaderOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        while (reader.Read())
            if (reader.TokenType == JsonTokenType.Null) throw new JsonException($"There is a \"null\" at byte {reader.TokenStartIndex}.");
        return JsonSerializer.Deserialize<Dictionary<string, T>>(bytes, s_readable)!;
    }
}
