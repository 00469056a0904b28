using System.Net;

namespace Vornhale.Game;

/// <summary>
/// Tells which addresses are in the player's own home network, where a server needs no certificate. The small server also compiles this file, so that it
/// recommends no address that the game refuses.
/// </summary>
public static class OwnHouse
{
    /// <summary>Whether an address is this computer's own, or a private one.</summary>
    public static bool Contains(IPAddress address)
    {
        if (address.IsIPv4MappedToIPv6) address = address.MapToIPv4();
        if (IPAddress.IsLoopback(address)) return true;
        var bytes = address.GetAddressBytes();
        if (bytes.Length == 16) return address.IsIPv6LinkLocal || address.IsIPv6UniqueLocal;
        return bytes[0] == 10 || bytes[0] == 172 && bytes[1] is >= 16 and < 32 || bytes[0] == 192 && bytes[1] == 168 || bytes[0] == 169 && bytes[1] == 254;
    }
}
