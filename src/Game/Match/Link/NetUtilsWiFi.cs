using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Vornhale.Game;

/// <summary>This device's addresses on the local network, and a code that players can read out to let others find it.</summary>
public static class NetUtilsWiFi
{
    /// <param name="address">One of this device's own addresses.</param>
    /// <param name="IsAtHome">
    /// Whether the address belongs to a network card with a gateway and a hardware address. Most virtual cards and tunnels lack one of them, and have no
    /// neighbours to play with.
    /// </param>
    public readonly record struct AddressInfo(IPAddress address, bool IsAtHome = true);

    public const byte PACKETID_TO_SERVER = 0xFA, PACKETID_TO_CLIENT = 0xFB, PACKETID_ADVERTISE_SERVER = 0xF0, PACKETID_SHUTDOWN_SERVER = 0xF1;
    public const int DISCOVERY_MAGIC_ID = 0x1337BEEF;

    static IReadOnlyList<NetworkCard> s_networkInterfaces = [];

    /// <summary>The network cards of this computer; asks the system each time.</summary>
    public static IReadOnlyList<NetworkCard> NetworkInterfaces => s_networkInterfaces = GetNetworkInterfaces();

    public static IReadOnlyList<NetworkCard> GetNetworkInterfaces() => Runtime.Platform.Network.Cards;

    /// <summary>The addresses of this device. Lists the network cards each time. Other players are most likely to reach it at the first one.</summary>
    public static List<AddressInfo> LocalAddresses => GetLocalAddresses();

    /// <summary>The address at which other players are most likely to reach this device. Null without a network.</summary>
    public static IPAddress? DefaultLocalAddress => LocalAddresses is [var first, ..] ? first.address : null;

    static List<AddressInfo> GetLocalAddresses()
    {
        var addresses = new List<AddressInfo>();
        foreach (var line in WiFiUtils.GetWifiIPs().Split('\n'))
            if (IPAddress.TryParse(line, out var address)) addresses.Add(new AddressInfo(address));
        if (addresses.Count == 0)
        {
            foreach (var card in NetworkInterfaces.Reverse())
                foreach (var (own, _) in card.Addresses)
                    if (IsValidAddress(own)) addresses.Add(new AddressInfo(own, card is { HasGateway: true, HasHardwareAddress: true }));
            foreach (var named in Runtime.Platform.Network.Addresses)
                if (IsValidAddress(named) && !addresses.Exists(known => known.address.Equals(named))) addresses.Add(new AddressInfo(named, false));
        }
        SortAddresses(addresses);
        return addresses;
    }

    public static bool IsValidAddress(IPAddress address) => address.AddressFamily == AddressFamily.InterNetwork
        && !address.Equals(IPAddress.Loopback) && !address.Equals(IPAddress.Broadcast) && !address.Equals(IPAddress.Any)
        && address.GetAddressBytes()[0] != 169;

    /// <summary>Puts addresses on a home network first. Among equals, those that begin with 192 come first, as home networks usually have them.</summary>
    public static void SortAddresses(List<AddressInfo> addresses)
    {
        var sorted = addresses.OrderByDescending(info => info.IsAtHome).ThenByDescending(info => info.address.GetAddressBytes()[0] == 192).ToList();
        addresses.Clear();
        addresses.AddRange(sorted);
    }

    /// <summary>
    /// The broadcast address of the network to which one of this device's addresses belongs. It reaches all neighbours even on systems that do not let through
    /// broadcasts to the whole world.
    /// </summary>
    internal static IPAddress? NeighboursOf(IPAddress own)
    {
        foreach (var card in s_networkInterfaces)
            foreach (var entry in card.Addresses)
                if (entry.Own.Equals(own)) return entry.Everybody;
        return null;
    }

    /// <summary>The part of an address that differs between the computers of a home, as a number that players can call across the table.</summary>
    public static string GenerateGameCode(IPAddress address) =>
        address.AddressFamily == AddressFamily.InterNetwork && address.GetAddressBytes() is var bytes ? (bytes[2] * 256 + bytes[3])
            .ToString(CultureInfo.InvariantCulture) : "";

    /// <summary>Finds the address for a game code. Returns null if the text is not a number, or if there is no network.</summary>
    public static IPAddress? LookupGameCode(string gameCode)
    {
        if (DefaultLocalAddress is not { } own || !int.TryParse(gameCode, CultureInfo.InvariantCulture, out var code)) return null;
        var bytes = own.GetAddressBytes();
        (bytes[2], bytes[3]) = ((byte)(code >> 8), (byte)code);
        return new IPAddress(bytes);
    }

    public static bool IsMulticastSupported => File.Exists("/proc/net/igmp");

    public static byte GetRFCIdForMessageType(NetMessageType messageType) => (byte)messageType;
}
