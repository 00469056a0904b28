/*
 * Describes one found host; NetDiscoveryImpl_WiFi looks it up by Address, and each new
 * announcement renews its names and LastSeenTime.
 */
namespace Vornhale.Game;

/// <summary>A host that has been found nearby.</summary>
public sealed class NetDiscoveryServer
{
    public NetCommType CommType { get; set; }

    public string Address { get; set; } = "";

    public string AvatarName { get; set; } = "";

    public string ServerName { get; set; } = "";

    public string GameCode { get; set; } = "";

    public float LastSeenTime { get; set; }
}
