namespace Vornhale.Engine;

public enum LogKind { Info, Warning, Error, Exception }

/// <summary>
/// Messages for people who are looking for a fault. All of them raise <see cref="Line"/>. Warnings and errors also go to the console, and so do exceptions,
/// but each only once, as some come back in every frame. If VORNHALE_TRACE is set, everything goes there.
/// </summary>
public static class Log
{
    [SurvivesRestart] static readonly bool s_tellsAll = Environment.GetEnvironmentVariable("VORNHALE_TRACE") is not null;

    /// <summary>A number for the text of each exception that the console has shown.</summary>
    static readonly HashSet<int> s_shown = [];

    public static event Action<LogKind, string>? Line;

    public static void Info(string text) => Write(LogKind.Info, text);

    public static void Warning(string text) => Write(LogKind.Warning, text);

    public static void Error(string text) => Write(LogKind.Error, text);

    /// <summary>Tests set this: a fault then reaches the test instead of the log.</summary>
    public static bool ThrowExceptions { get; set; }

    /// <summary>Writes an exception to the log, so that a fault in one hook does not stop the others.</summary>
    public static void Exception(Exception e)
    {
        if (ThrowExceptions) System.Runtime.ExceptionServices.ExceptionDispatchInfo.Throw(e);
        Write(LogKind.Exception, e.ToString());
    }

    static void Write(LogKind kind, string text)
    {
        try
        {
            if (IsForConsole(kind, text)) Console.Error.WriteLine(kind == LogKind.Info ? text : $"{kind}: {text}");
        }
        // The console may be closed, or lead to a file on a full disk.
        catch (Exception e) when (Disk.IsFault(e)) { }
        Line?.Invoke(kind, text);
    }

    static bool IsForConsole(LogKind kind, string text)
    {
        if (s_tellsAll) return true;
        if (kind != LogKind.Exception) return kind != LogKind.Info;
        lock (s_shown) return s_shown.Add(text.GetHashCode());
    }
}
