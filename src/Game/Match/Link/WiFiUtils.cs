namespace Vornhale.Game;

/// <summary>What a system knows of its wireless network. Computers hear broadcasts without a lock.</summary>
public static class WiFiUtils
{
    public static void InitWifiUtils() { }

    public static void AcquireMulticastLock() { }

    public static void ReleaseMulticastLock() { }

    public static string GetSSID() => Runtime.Platform.Network.NetworkName;

    /// <summary>The addresses, one a line; empty where only the network cards tell.</summary>
    public static string GetWifiIPs() => "";
}
