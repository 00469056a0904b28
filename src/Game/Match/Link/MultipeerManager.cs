namespace Vornhale.Game;

/// <summary>
/// Passes on data from systems that have their own way to connect to devices nearby. It may arrive on any thread, and reaches the game in the next frame.
/// </summary>
public sealed class MultipeerManager : Component
{
    sealed record PeerData(string Peer, byte[] Data);

    /// <summary>
    /// Meant for systems with their own way to connect to nearby devices: only devices with the same type would see each other. Nothing reads it.
    /// </summary>
    public string serviceType = "quennet-proj";

    static readonly Queue<PeerData> s_serverDataQueue = new(), s_clientDataQueue = new();

    public static string GetLocalPeer() => UUIDUtils.GetUniqueDeviceId();

    protected override void OnFrame()
    {
        Drain(s_serverDataQueue, MultipeerServer.Listeners);
        Drain(s_clientDataQueue, MultipeerClient.Listeners);
    }

    // Passes on the data that has arrived. If nothing subscribes to it, it is dropped.
    static void Drain(Queue<PeerData> queue, Action<string, byte[]>? listeners)
    {
        lock (queue)
            while (queue.TryDequeue(out var next)) listeners?.Invoke(next.Peer, next.Data);
    }

    static void Add(Queue<PeerData> queue, string peer, ReadOnlySpan<byte> data)
    {
        var copy = new PeerData(peer, data.ToArray());
        lock (queue) queue.Enqueue(copy);
    }

    static void Clear(Queue<PeerData> queue)
    {
        lock (queue) queue.Clear();
    }

    public static void ClearServerDataQueue() => Clear(s_serverDataQueue);

    public static void ClearClientDataQueue() => Clear(s_clientDataQueue);

    // ---- called by the system ----

    public static void OnServerDataReceived(string peer, ReadOnlySpan<byte> dataBuf) => Add(s_serverDataQueue, peer, dataBuf);

    public static void OnClientDataReceived(string peer, ReadOnlySpan<byte> dataBuf) => Add(s_clientDataQueue, peer, dataBuf);

    public static void OnDiscoveryError(string message) => MultipeerDiscovery.TellError(message);

    public static void OnDiscoveryPeerFound(string infoJson)
    {
        if (Json.Parse(infoJson) is Dictionary<string, object?> info) MultipeerDiscovery.TellFound(HashtableUtils.GetString(info, "peer", ""), info);
    }

    public static void OnDiscoveryPeerLost(string peer) => MultipeerDiscovery.TellLost(peer);

    public static void OnServerError(string message) => MultipeerServer.TellError(message);

    public static void OnServerPeerConnecting(string peer) => MultipeerServer.TellConnecting(peer);

    public static void OnServerPeerConnected(string peer) => MultipeerServer.TellConnected(peer);

    public static void OnServerPeerDisconnected(string peer) => MultipeerServer.TellDisconnected(peer);

    public static void OnServerSendDataError(string message) => MultipeerServer.TellSendDataError(message);

    public static void OnClientError(string message) => MultipeerClient.TellError(message);

    public static void OnClientConnecting(string peer) => MultipeerClient.TellConnecting(peer);

    public static void OnClientConnected(string peer) => MultipeerClient.TellConnected(peer);

    public static void OnClientDisconnected(string peer) => MultipeerClient.TellDisconnected(peer);
}
