using System.Diagnostics;
using System.Net;
using System.Net.Sockets;

namespace Vornhale.Playthrough;

/// <summary>Whole games beside each other, as at a table.</summary>
public sealed class MatchWindowTests
{
    [Fact]
    public async Task Two_windows_meet_in_the_lobby_and_ride()
    {
        using var turn = await TakeTurn();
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

    /// <summary>
    /// Waits while a test in another copy of the project has its match: two matches on one computer would get mixed up. Nothing else uses this port. It is
    /// taken until the result is disposed.
    /// </summary>
    static async Task<TcpListener> TakeTurn()
    {
        for (var triesLeft = 600; ; triesLeft--)
        {
            var turn = new TcpListener(IPAddress.Loopback, 5131);
            try
            {
                turn.Start();
                return turn;
            }
            catch (SocketException e) when (triesLeft > 0 && e.SocketErrorCode == SocketError.AddressAlreadyInUse) { await Task.Delay(1000); }
        }
    }
}
