using System.Diagnostics;

namespace Vornhale.Benchmarks;

static class StartFigures
{
    /// <summary>From the start of the process to the first frame on the screen, the scene being empty.</summary>
    public static void Run()
    {
        var root = new DirectoryInfo(AppContext.BaseDirectory);
        while (root is not null && !File.Exists(Path.Combine(root.FullName, "Vornhale.slnx"))) root = root.Parent;
        var game = Path.Combine(root?.FullName ?? "", "src/Desktop/bin/Release/net10.0/Vornhale" + (OperatingSystem.IsWindows() ? ".exe" : ""));
        if (!File.Exists(game))
        {
            Console.Error.WriteLine("start.median is left out: build src/Desktop with -c Release first.");
            return;
        }

        using var screen = OpenScreen();
        var times = Figure.Measure(2, 9, () =>
        {
            using var process = Process.Start(new ProcessStartInfo(game, ["--first-frame", "--mute"]) { RedirectStandardOutput = true })!;
            if (process.StandardOutput.ReadLine() != "first frame") throw new InvalidOperationException("The game did not start.");
            process.Kill();
            process.WaitForExit();
        });
        Figure.Print("start.median", times[times.Length / 2], "ms");
        screen?.Kill();
    }

    /// <summary>A virtual screen where there is none, opened before the clock runs.</summary>
    static Process? OpenScreen()
    {
        if (!OperatingSystem.IsLinux() || Environment.GetEnvironmentVariable("DISPLAY") is { Length: > 0 }) return null;
        var screen = Process.Start(new ProcessStartInfo("Xvfb", ["-displayfd", "1", "-screen", "0", "1280x720x24"]) { RedirectStandardOutput = true, RedirectStandardError = true })!;
        Environment.SetEnvironmentVariable("DISPLAY", ":" + screen.StandardOutput.ReadLine());
        return screen;
    }
}
