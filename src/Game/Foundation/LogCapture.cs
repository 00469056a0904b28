namespace Vornhale.Game;

/// <summary>Keeps the latest thousand lines of the log.</summary>
public sealed class LogCapture(bool plainLinesOnlyInDebug)
{
    public const int MaxLogCount = 1000;

    public List<string> Lines { get; } = [];

    public DateTime LastDate { get; private set; }

    public void Start() { }
}
