namespace Vornhale.Game.Quennet;

/// <summary>The latest lines of the log, whatever their kind.</summary>
public static class Logger
{
    public const int MaxLogCount = LogCapture.MaxLogCount;

    static readonly LogCapture s_capture = new(plainLinesOnlyInDebug: false);

    public static void Initialise() => s_capture.Start();

    public static List<string> Logs => s_capture.Lines;

    public static DateTime LastLogDate => s_capture.LastDate;
}
