using System.Diagnostics;

namespace Vornhale.Playthrough;

/// <summary>Whole games beside each other, as at a table.</summary>
public sealed class MatchWindowTests
{
    [Fact]
    public async Task Two_windows_meet_in_the_lobby_and_ride()
    {
        var data = Path.Combine(Path.GetTempPath(), "vornhale-match-" + Environment.ProcessId);
        using var game = Process.Start(new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Vornhale"),
            ["--match", "2", "--hands", "--mute", "--data", data, "--until", "Game"])
        { RedirectStandardOutput = true })!;
        try
        {
            Assert.Equal("Game", await game.StandardOutput.ReadLineAsync().WaitAsync(TimeSpan.FromSeconds(300)));
        }
        finally
        {
            game.Kill(entireProcessTree: true);
            await game.WaitForExitAsync();
            if (Directory.Exists(data)) Directory.Delete(data, recursive: true);
        }
    }
}
