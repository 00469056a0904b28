using System.Net;
using System.Net.Sockets;

namespace Vornhale.Server;

/// <summary>What somebody has done today, so that one guest cannot take the room of all.</summary>
sealed class Today
{
    readonly Dictionary<(string Who, string What), HashSet<string>> m_done = [];
    DateTime m_day;

    /// <summary>Notes one thing more. False when it is one too many; what has been noted may be tried again.</summary>
    public bool Allows(string who, string what, string which, int most)
    {
        if (m_day != DateTime.Today)
        {
            m_day = DateTime.Today;
            m_done.Clear();
        }
        if (!m_done.TryGetValue((who, what), out var done)) m_done[(who, what)] = done = [];
        return done.Contains(which) || done.Count < most && done.Add(which);
    }

    /// <summary>One household: of the long addresses each has more than it could ever use.</summary>
    public static string Household(IPAddress? address)
    {
        if (address is null) return "";
        if (address.IsIPv4MappedToIPv6) address = address.MapToIPv4();
        return address.AddressFamily == AddressFamily.InterNetworkV6 ? Convert.ToHexString(address.GetAddressBytes(), 0, 8) : address.ToString();
    }
}
