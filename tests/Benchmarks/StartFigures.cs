using System.Diagnostics;

namespace Vornhale.Benchmarks;

static class StartFigures
{
    /// <summary>From the start of the process to the first frame on the screen, the scene being empty; then to the title, and to the first question of a new
    /// player.</summary>
    public static void Run()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (root is not null && !File.Exists(Path.Combine(root.FullName, "Vornhale.slnx"))) root = root.Parent;

        // As ./play has built it, compiled ahead, or as it is while one works on it: whichever is newer.
        var game = new[] { "Ahead", "Release" }.Select(kind =>
            Path.Combine(root?.FullName ?? "", $"src/Desktop/bin/{kind}/net10.0/Vornhale" + (OperatingSystem.IsWindows() ? ".exe" : "")))
            .Where(File.Exists).MaxBy(path => File.GetLastWriteTimeUtc(Path.ChangeExtension(path, ".dll")));
        if (game is null)
        {
            Console.Error.WriteLine("The start is left out: build src/Desktop with -c Release first.");
            return;
        }

        using var screen = OpenScreen();
        try
        {
            Print("start.median", 9, game, "first frame", "--first-frame");
            Print("title.median", 5, game, "Title", "--until", "Title");

            // Newcomers are asked something first.
            Print("question.median", 5, game, "Tutorials", "--until", "Tutorials");
        }
        finally { screen?.Kill(); }
    }

    static void Print(string name, int calls, string game, string sign, params string[] options)
    {
        var data = Path.Combine(Path.GetTempPath(), "vornhale-" + Environment.ProcessId);
        var times = Figure.Measure(2, calls, () =>
        {
            using var process = Process.Start(new ProcessStartInfo(game, [.. options, "--mute", "--data", data]) { RedirectStandardOutput = true })!;
            while (process.StandardOutput.ReadLine() is { } line && line != sign) { }
            if (process.HasExited && process.ExitCode != 0) throw new InvalidOperationException("The game did not start.");
            process.Kill();
            process.WaitForExit();
            if (Directory.Exists(data)) Directory.Delete(data, recursive: true);
        });
        Figure.Print(name, times[times.Length / 2], "ms");
    }

    /// <summary>A virtual screen where there is none, opened before the clock runs.</summary>
    static Process? OpenScreen()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }) return null;
        var screen = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x720x24"])
        {
            RedirectStandardOutput = true,
            RedirectStandardError = true
        })!;
        Environment.SetEnvironmentVariable("DISPLAY", ":" + screen.StandardOutput.ReadLine());
        return screen;
    }
}
