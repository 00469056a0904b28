/*
 * Opens no link by itself: Connect refuses and SendData drops its bytes, while MultipeerManager
 * raises events here through the Tell methods when the system reports something.
 */
namespace Vornhale.Game;

/// <summary>Connects to a device nearby, which is not possible on this system.</summary>
public static class MultipeerClient
{
#pragma warning disable CS0067 // Sending to nobody never fails.
    public static event Action<string>? Error, Connecting, Connected, Disconnected, SendDataError;
#pragma warning restore CS0067
    public static event Action<string, byte[]>? DataReceived;

    public static bool Connect(string peer) => false;

    /// <summary>
    /// Data still waiting in the queue would otherwise reach the listeners in the next frame.
    /// </summary>
    public static void Disconnect() => MultipeerManager.ClearClientDataQueue();

    public static string GetState() => "Not connected";

    public static void SendData(byte[] data) { }

    /// <summary>
    /// Only this class can read its event's subscribers, so MultipeerManager gets them here, or
    /// null without any.
    /// </summary>
    internal static Action<string, byte[]>? Listeners => DataReceived;

    internal static void TellError(string message) => Error?.Invoke(message);

    internal static void TellConnecting(string peer) => Connecting?.Invoke(peer);

    internal static void TellConnected(string peer) => Connected?.Invoke(peer);

    internal static void TellDisconnected(string peer) => Disconnected?.Invoke(peer);
}
