using System.Net;
using System.Net.Sockets;

namespace Vornhale.Server;

/// <summary>Counts what each guest has done today, so that no single one can take up everybody's room.</summary>
sealed class Today
{
    readonly Dictionary<(string Who, string What), HashSet<string>> m_done = [];
    DateTime m_day;

    /// <summary>Whether a guest may do one more thing of a kind today. If so, it is noted. Whatever has been noted may be repeated.</summary>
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

    /// <summary>
    /// Returns a text that stands for a household. Only the first half of an IPv6 address is used, as each household has more addresses than it could ever use.
    /// </summary>
    public static string Household(IPAddress? address)
    {
        if (address is null) return "";
        if (address.IsIPv4MappedToIPv6) address = address.MapToIPv4();
        return address.AddressFamily == AddressFamily.InterNetworkV6 ? Convert.ToHexString(address.GetAddressBytes(), 0, 8) : address.ToString();
    }
}
