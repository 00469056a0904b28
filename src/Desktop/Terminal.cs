using System.Runtime.InteropServices;

namespace Vornhale.Desktop;

/// <summary>
/// Where the game says why it ends before its window opens. On Windows a game has no console: it borrows that of whoever started it, and if that
/// was no console either, but a click, a box tells the player.
/// </summary>
static class Terminal
{
    const int OfTheStarter = -1, StandardError = -12;
    const uint ErrorSign = 0x10;

    static bool s_hasNone;

    [DllImport("kernel32.dll")] static extern int AttachConsole(int process);
    [DllImport("kernel32.dll")] static extern nint GetStdHandle(int which);
    [DllImport("user32.dll", CharSet = CharSet.Unicode)] static extern int MessageBoxW(nint window, string text, string title, uint kind);

    /// <summary>Before anything is written.</summary>
    public static void Open()
    {
        if (!OperatingSystem.IsWindows()) return;
        s_hasNone = AttachConsole(OfTheStarter) == 0 && GetStdHandle(StandardError) is (0 or -1);

        // What nobody has foreseen is told as well.
        if (s_hasNone) AppDomain.CurrentDomain.UnhandledException += static (_, fault) => Tell(fault.ExceptionObject.ToString()!);
    }

    /// <summary>Tells what went wrong.</summary>
    public static void Tell(string text)
    {
        if (s_hasNone) _ = MessageBoxW(0, text, "Vornhale", ErrorSign);
        else Console.Error.WriteLine(text);
    }
}
