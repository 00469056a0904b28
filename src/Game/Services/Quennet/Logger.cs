namespace Vornhale.Game.Quennet;

/// <summary>The latest lines of the log, whatever their kind.</summary>
public static class Logger
{
    public const int MaxLogCount = LogCapture.MaxLogCount;

    static LogCapture? s_capture;

    static LogCapture Capture => s_capture ??= new LogCapture(plainLinesOnlyInDebug: false);

    public static void Initialise() => _ = Capture;

    public static List<string> Logs => Capture.Lines;

    public static DateTime LastLogDate => Capture.LastDate;
}
