namespace Vornhale.Game;

/// <summary>What every device of a match shares.</summary>
public sealed class NetManager : Component
{
    public static void GetNetPopupStrings(NetDisconnectReason disconnectReason, out string title, out string content) => title = content = "";
}
