namespace Vornhale.Game;

/// <summary>Keeps the last thousand lines that have been logged since it was created.</summary>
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
        // Locked, as sounds are made on a background thread, which may report faults, too.
        lock (Lines)
        {
            Lines.Add(text);
            LastDate = Time.Clock();
            if (Lines.Count > MaxLogCount) Lines.RemoveRange(0, Lines.Count - MaxLogCount);
        }
    }
}
