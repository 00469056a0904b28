using System.Globalization;
using System.Net;
using System.Net.Sockets;

namespace Vornhale.Game;

/// <summary>Where this device is on the local network, and how somebody can tell that aloud.</summary>
public static class NetUtilsWiFi
{
    /// <param name="address">One of this device's own.</param>
    /// <param name="IsAtHome">Of a card that shares a way to other networks with its neighbours. Nobody else is on virtual cards, nor at this end of a
    /// tunnel.</param>
    public readonly record struct AddressInfo(IPAddress address, bool IsAtHome = true);

    public const byte PACKETID_TO_SERVER = 0xFA, PACKETID_TO_CLIENT = 0xFB, PACKETID_ADVERTISE_SERVER = 0xF0, PACKETID_SHUTDOWN_SERVER = 0xF1;
    public const int DISCOVERY_MAGIC_ID = 0x1337BEEF;

    static IReadOnlyList<NetworkCard> s_networkInterfaces = [];

    /// <summary>The network cards of this computer; asks the system each time.</summary>
    public static IReadOnlyList<NetworkCard> NetworkInterfaces => s_networkInterfaces = GetNetworkInterfaces();

    public static IReadOnlyList<NetworkCard> GetNetworkInterfaces() => Runtime.Platform.Network.Cards;

    /// <summary>Asks the system anew. Whoever wants to play with this device finds it most likely at the first one.</summary>
    public static List<AddressInfo> LocalAddresses => GetLocalAddresses();

    /// <summary>Null without a network.</summary>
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

    /// <summary>Those at home come first, and among equals the usual addresses of a home.</summary>
    public static void SortAddresses(List<AddressInfo> addresses)
    {
        var sorted = addresses.OrderByDescending(info => info.IsAtHome).ThenByDescending(info => info.address.GetAddressBytes()[0] == 192).ToList();
        addresses.Clear();
        addresses.AddRange(sorted);
    }

    /// <summary>Reaches all neighbours of a card, where the system does not let through what is meant for the whole world.</summary>
    internal static IPAddress? NeighboursOf(IPAddress own)
    {
        foreach (var card in s_networkInterfaces)
            foreach (var entry in card.Addresses)
                if (entry.Own.Equals(own)) return entry.Everybody;
        return null;
    }

    /// <summary>What differs between the computers of a home, as a number that can be called across the table.</summary>
    public static string GenerateGameCode(IPAddress address) =>
        address.AddressFamily == AddressFamily.InterNetwork && address.GetAddressBytes() is var bytes ? (bytes[2] * 256 + bytes[3])
            .ToString(CultureInfo.InvariantCulture) : "";

    /// <summary>Null for what is no code, and without a network.</summary>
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
