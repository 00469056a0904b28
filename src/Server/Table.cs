using System.Text.Json;

namespace Vornhale.Server;

/// <summary>
/// Rows in the memory and in a file, with a copy beside it. Both places agree at every moment: what could not be written is not known either,
/// so that whoever tries again is not told that it has been done.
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

    // As it stands in the file.
    byte[] m_written = "{}"u8.ToArray();

    // Somebody may still want to mend it: it is never written over.
    bool m_isDamaged;

    public Table(DataFiles files, string name)
    {
        (m_files, m_name, m_copy) = (files, name, Path.ChangeExtension(name, ".copy.json"));
        Rows = TryRead(name) ?? TryRead(m_copy) ?? [];
        if (!m_isDamaged) return;

        // From now on it is whole again, if the disk allows.
        try { Save(); }
        catch (Exception e) when (Disk.IsFault(e)) { Console.Error.WriteLine($"{name} cannot be replaced yet: {e.Message}"); }
    }

    public Dictionary<string, T> Rows { get; private set; }

    /// <summary>Returns once the rows are on the disk. If they cannot get there, the last ones hold again, and it throws.</summary>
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
        // Editors like to put it in front.
        if (bytes.StartsWith("\uFEFF"u8)) bytes = bytes[3..];

        // Nothing here is ever written as null. One that was read would fail much later, in the middle of an answer.
        var reader = new Utf8JsonReader(bytes, new JsonReaderOptions { AllowTrailingCommas = true, CommentHandling = JsonCommentHandling.Skip });
        while (reader.Read())
            if (reader.TokenType == JsonTokenType.Null) throw new JsonException($"There is a \"null\" at byte {reader.TokenStartIndex}.");
        return JsonSerializer.Deserialize<Dictionary<string, T>>(bytes, s_readable)!;
    }
}
