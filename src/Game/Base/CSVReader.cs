namespace Vornhale.Game;

/// <summary>
/// Reads a table from a text file. Cells are separated by commas, and the first line holds the names of the columns. "Config/x.txt" comes with the game; a name
/// without a folder is one of the player's own files. A missing table has no rows.
/// </summary>
public sealed class CSVReader
{
    static readonly char[] s_trimCharacters = [' ', '"'];

    readonly StringReader? m_file;
    string[] m_tokens = [];
    int m_tokenIndex;

    public CSVReader(string fileName)
    {
        var bytes = fileName.Contains('/') ? PackagedFiles.Read(fileName) : DataFolder.Read(fileName);
        if (bytes is null) return;
        m_file = new StringReader(StringUtils.FromBytes(bytes));
        m_file.ReadLine();
    }

    public bool NextRow()
    {
        if (m_file?.ReadLine() is not { } line) return false;
        m_tokens = line.Split(',');
        m_tokenIndex = 0;
        return true;
    }

    /// <summary>Reads the next cell. Returns an empty text after the last one.</summary>
    public string ReadString() => m_tokenIndex < m_tokens.Length ? m_tokens[m_tokenIndex++].Trim(s_trimCharacters) : "";

    public int ReadInt() => int.TryParse(ReadString(), out var value) ? value : 0;

    public float ReadFloat() => float.TryParse(ReadString(), out var value) ? value : 0;

    /// <summary>Reads a cell with several texts, separated by plus signs.</summary>
    public string[] ReadStringArray() => ReadString() is { Length: > 0 } cell ? cell.Split('+') : [];

    public T ReadEnum<T>(T defaultValue) where T : struct, Enum =>
        Enum.TryParse<T>(ReadString(), ignoreCase: true, out var value) && Enum.IsDefined(value) ? value : defaultValue;
}
