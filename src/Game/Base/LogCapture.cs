namespace Vornhale.Game;

/// <summary>Keeps the latest thousand lines of the log, beginning when it is made.</summary>
public sealed class LogCapture
{
    public const int MaxLogCount = 1000;

    readonly bool m_plainLinesOnlyInDebug;

    public LogCapture(bool plainLinesOnlyInDebug)
    {
        m_plainLinesOnlyInDebug = plainLinesOnlyInDebug;
        Log.Line += OnLine;
    }

    public List<string> Lines { get; } = [];

    public DateTime LastDate { get; private set; }

    void OnLine(LogKind kind, string text)
    {
        if (kind == LogKind.Info && m_plainLinesOnlyInDebug && !DebugManager.DebugEnabled) return;
        // Sounds are made in the background and may report a fault from there.
        lock (Lines)
        {
            Lines.Add(text);
            LastDate = Time.Clock();
            if (Lines.Count > MaxLogCount) Lines.RemoveRange(0, Lines.Count - MaxLogCount);
        }
    }
}
