using System.Net;
using System.Net.Sockets;

namespace Vornhale.Server;

/// <summary>How often somebody has done something today, so that one guest cannot take the room of all.</summary>
sealed class Today
{
    readonly Dictionary<(string Who, string What), int> m_counts = [];
    DateTime m_day;

    /// <summary>Counts one more. False when it is one too many.</summary>
    public bool Allows(string who, string what, int most)
    {
        if (m_day != DateTime.Today)
        {
            m_day = DateTime.Today;
            m_counts.Clear();
        }
        var count = m_counts.GetValueOrDefault((who, what));
        if (count >= most) return false;
        m_counts[(who, what)] = count + 1;
        return true;
    }

    /// <summary>One household: of the long addresses each has more than it could ever use.</summary>
    public static string Household(IPAddress? address)
    {
        if (address is null) return "";
        if (address.IsIPv4MappedToIPv6) address = address.MapToIPv4();
        return address.AddressFamily == AddressFamily.InterNetworkV6 ? Convert.ToHexString(address.GetAddressBytes(), 0, 8) : address.ToString();
    }
}
