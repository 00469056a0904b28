namespace Vornhale.Game;

/// <summary>The latest lines of the log, for a view on the screen. Plain lines only while debugging is on.</summary>
public static class LogManager
{
    static readonly LogCapture s_capture = new(plainLinesOnlyInDebug: true);

    public static void Initialise() => s_capture.Start();

    public static List<string> Logs => s_capture.Lines;

    public static DateTime LastLogDate => s_capture.LastDate;
}
