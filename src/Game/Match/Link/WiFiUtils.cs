namespace Vornhale.Game;

/// <summary>What the system knows about its wireless network. The lock for broadcasts does nothing here, as computers receive them without one.</summary>
public static class WiFiUtils
{
    public static void InitWifiUtils() { }

    public static void AcquireMulticastLock() { }

    public static void ReleaseMulticastLock() { }

    public static string GetSSID() => Runtime.Platform.Network.NetworkName;

    /// <summary>The wireless addresses, one per line. Always empty here, so callers have to ask the network cards.</summary>
    public static string GetWifiIPs() => "";
}
