namespace Vornhale.Game;

/// <summary>Lets devices nearby connect to this one. On this system none can.</summary>
public static class MultipeerServer
{
    public static event Action<string>? Error, PeerConnecting, PeerConnected, PeerDisconnected, SendDataError;
    public static event Action<string, byte[]>? DataReceived;

    public static List<string> ConnectedPeers { get; } = [];

    /// <param name="info">What others see of this device.</param>
    public static bool Start(Dictionary<string, object?> info)
    {
        // Throws for an entry that cannot be sent, so that the fault shows on every device and not only where there are neighbours.
        _ = Json.Write(info);
        return false;
    }

    public static void Stop() => MultipeerManager.ClearServerDataQueue();

    public static void DropPeer(string peer) { }

    public static string[] GetConnectedPeers() => [];

    public static void SendDataToAllPeers(byte[] data) { }

    internal static Action<string, byte[]>? Listeners => DataReceived;

    internal static void TellError(string message) => Error?.Invoke(message);

    internal static void TellConnecting(string peer) => PeerConnecting?.Invoke(peer);

    internal static void TellConnected(string peer) => PeerConnected?.Invoke(peer);

    internal static void TellDisconnected(string peer) => PeerDisconnected?.Invoke(peer);

    internal static void TellSendDataError(string message) => SendDataError?.Invoke(message);
}
