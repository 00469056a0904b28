using System.Diagnostics;
using System.Net;

namespace Vornhale.Desktop;

/// <summary>Several games on this computer, each with a window, a folder and an address of its own: a match can be tried without friends.</summary>
static class MatchWindows
{
    /// <summary>Computers have all of these. One system wants them to be added first: ifconfig lo0 alias 127.0.0.2.</summary>
    public static IPAddress AddressOf(int seat) => new([127, 0, 0, (byte)(seat + 1)]);

    /// <summary>The first window opens the others, and takes them along when it goes.</summary>
    public static void Seat(Options options)
    {
        options.data = Path.Combine(options.data ?? Path.Combine(Path.GetTempPath(), "vornhale-match"), "seat " + options.seat);
        if (options.seat > 1 || Environment.ProcessPath is not { } game) return;
        var others = new List<Process>();
        for (var seat = 2; seat <= options.match; seat++)
        {
            var start = new ProcessStartInfo(game)
            {
                ArgumentList = { "--match", options.match.ToString(), "--seat", seat.ToString(), "--data",
                Path.GetDirectoryName(options.data)! }
            };
            if (options.hands) start.ArgumentList.Add("--hands");
            if (options.mute) start.ArgumentList.Add("--mute");
            if (options.server is { } server)
            {
                start.ArgumentList.Add("--server");
                start.ArgumentList.Add(server);
            }
            if (Process.Start(start) is { } other) others.Add(other);
        }
        AppDomain.CurrentDomain.ProcessExit += (_, _) => others.ForEach(Close);
    }

    static void Close(Process other)
    {
        try { other.Kill(); }
        catch (InvalidOperationException)
        {
            // It has gone by itself.
        }
    }
}
