using System.Diagnostics;
using System.Net;
using System.Net.Sockets;
using Vornhale.Engine;

namespace Vornhale.Desktop;

/// <summary>Several games on this computer, each with a window, a folder and an address of its own: a match can be tried without friends.</summary>
static class MatchWindows
{
    /// <summary>Gives this window its own folder. The first window also opens the others, and closes them when it closes.</summary>
    public static void Seat(Options options)
    {
        options.data = Path.Combine(options.data ?? Path.Combine(Path.GetTempPath(), "vornhale-match"), "seat " + options.seat);
        if (options.seat > 1 || Environment.ProcessPath is not { } game) return;
        var missing = Enumerable.Range(1, options.match).Select(SystemNetwork.AddressOf).Where(static address => !IsHere(address)).ToList();
        if (missing.Count > 0)
            throw new PlatformNotSupportedException("Each window needs an address of its own, which a Mac has to be given first. These commands do that, until it is switched off:\n"
                + string.Concat(missing.Select(static address => $"\n    sudo ifconfig lo0 alias {address}")));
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

    static bool IsHere(IPAddress address)
    {
        using var socket = new Socket(AddressFamily.InterNetwork, SocketType.Dgram, ProtocolType.Udp);
        try { socket.Bind(new IPEndPoint(address, 0)); }
        catch (SocketException) { return false; }
        return true;
    }

    static void Close(Process other)
    {
        try { other.Kill(); }
        catch (InvalidOperationException)
        {
            // The process has already ended.
        }
    }
}
