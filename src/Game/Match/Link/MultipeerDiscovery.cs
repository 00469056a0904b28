/*
 * Starts no search: peers are announced when the system calls MultipeerManager, which raises the
 * events here through the Tell methods.
 */
namespace Vornhale.Game;

/// <summary>Looks for devices nearby. On this system there is nothing to look with.</summary>
public static class MultipeerDiscovery
{
    public static event Action<string, Dictionary<string, object?>>? PeerFound;
    public static event Action<string>? PeerLost, Error;

    public static List<string> DiscoveredPeers { get; } = [];

    public static bool Start() => false;

    public static void Stop() { }

    public static string[]? GetPeers() => null;

    /// <summary>
    /// Runs the subscribers at once, on the thread that calls, whereas received data waits in a
    /// queue for the next frame.
    /// </summary>
    internal static void TellFound(string peer, Dictionary<string, object?> info) => PeerFound?.Invoke(peer, info);

    internal static void TellLost(string peer) => PeerLost?.Invoke(peer);

    internal static void TellError(string message) => Error?.Invoke(message);
}
