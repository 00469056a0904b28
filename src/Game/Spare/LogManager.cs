namespace Vornhale.Game;

/// <summary>The latest lines of the log, for a view on the screen. Plain lines only while debugging is on.</summary>
public static class LogManager
{
    static LogCapture? s_capture;

    static LogCapture Capture => s_capture ??= new LogCapture(plainLinesOnlyInDebug: true);

    public static void Initialise() => _ = Capture;

    public static List<string> Logs => Capture.Lines;

    public static DateTime LastLogDate => Capture.LastDate;
}
