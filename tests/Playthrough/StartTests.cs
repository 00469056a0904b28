using System.Diagnostics;

namespace Vornhale.Playthrough;

/// <summary>The game as it is started, from outside.</summary>
public sealed class StartTests
{
    [Fact]
    public async Task Without_a_graphics_driver_the_game_says_so_and_does_not_crash()
    {
        if (!OperatingSystem.IsLinux()) return;
        var start = new ProcessStartInfo(Path.Combine(AppContext.BaseDirectory, "Vornhale"), ["--first-frame"]) { RedirectStandardError = true };

        // Mesa pretends to be an old card.
        (start.Environment["__GLX_VENDOR_LIBRARY_NAME"], start.Environment["MESA_GL_VERSION_OVERRIDE"]) = ("mesa", "2.1");
        using var game = Process.Start(start)!;
        var reason = await game.StandardError.ReadToEndAsync().WaitAsync(TimeSpan.FromSeconds(60));
        await game.WaitForExitAsync();
        Assert.Contains("OpenGL 3.3", reason);
        Assert.Equal(3, game.ExitCode);
    }
}
