using System.Runtime.InteropServices;

namespace Vornhale.Desktop;

/// <summary>
/// Says why the game cannot start, or cannot do what its options ask for. On Windows a game has no console: it borrows that of the program that started it. If
/// there is none, as after a click, a message box tells the player.
/// </summary>
static class Terminal
{
    const int OfTheStarter = -1, StandardError = -12;
    const uint ErrorSign = 0x10;

    static bool s_hasNone;

    [DllImport("kernel32.dll")] static extern int AttachConsole(int process);
    [DllImport("kernel32.dll")] static extern nint GetStdHandle(int which);
    [DllImport("user32.dll", CharSet = CharSet.Unicode)] static extern int MessageBoxW(nint window, string text, string title, uint kind);

    /// <summary>Call this before anything is written to the console.</summary>
    public static void Open()
    {
        if (!OperatingSystem.IsWindows()) return;
        s_hasNone = AttachConsole(OfTheStarter) == 0 && GetStdHandle(StandardError) is (0 or -1);

        // Unhandled exceptions are shown, too.
        if (s_hasNone) AppDomain.CurrentDomain.UnhandledException += static (_, fault) => Tell(fault.ExceptionObject.ToString()!);
    }

    /// <summary>Says what went wrong.</summary>
    public static void Tell(string text)
    {
        if (s_hasNone) _ = MessageBoxW(0, text, "Vornhale", ErrorSign);
        else Console.Error.WriteLine(text);
    }
}
