using System.Text;

namespace Vornhale.Game;

/// <summary>Writes a table to one of the player's own files, in the format of <see cref="CSVReader"/>. The file only appears once it is complete.</summary>
public sealed class CSVWriter : IDisposable
{
    readonly string m_fileName;
    readonly StringBuilder m_text = new();
    bool m_startOfLine = true, m_disposed;

    /// <summary>The progress of writing the file. Null until the writer is disposed.</summary>
    public FileWriting? Writing { get; private set; }

    public CSVWriter(string fileName, params ReadOnlySpan<string> columns)
    {
        m_fileName = fileName;
        foreach (var column in columns) WriteString(column);
        EndRow();
    }

    /// <summary>Writes a cell. Commas and line breaks become spaces, as a cell cannot hold them.</summary>
    public void WriteString(string val)
    {
        if (!m_startOfLine) m_text.Append(',');
        m_startOfLine = false;
        var begin = m_text.Length;
        m_text.Append(val).Replace(',', ' ', begin, val.Length).Replace('\n', ' ', begin, val.Length).Replace('\r', ' ', begin, val.Length);
    }

    public void WriteInt(int val) => WriteString(val.ToString());

    public void WriteFloat(float val) => WriteString(val.ToString());

    public void WriteStringArray(string[] vals) => WriteString(string.Join('+', vals));

    public void EndRow()
    {
        m_text.Append('\n');
        m_startOfLine = true;
    }

    public void Dispose()
    {
        if (m_disposed) return;
        m_disposed = true;
        Writing = DataFolder.WriteLater(m_fileName, () => Encoding.UTF8.GetBytes("\ufeff" + m_text));
    }
}
