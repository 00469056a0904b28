using System.Net;
using System.Text;

namespace Vornhale.Game;

// Which server it is, if any, and who answers in its place.
public sealed partial class OnlineClient
{
    /// <summary>From the start options; it rules over the settings.</summary>
    public static string? ChosenServer { get; set; }

    /// <summary>Begins with "http://" or "https://" and ends with "/api"; empty when there is no server.</summary>
    public string serverAddress = "";

    /// <summary>Part of the subject of its certificate. An empty one matches none.</summary>
    public string hostingDomain = "";

    public string ActiveServerAddress => serverAddress;

    public bool HasServer => serverAddress.Length > 0;

    void FindServer()
    {
        var wish = serverAddress.Length > 0 ? serverAddress : ChosenServer ?? PublisherServices.ServerAddress;
        serverAddress = CheckAddress(wish, out var fault);
        if (fault.Length > 0) Log.Warning($"There is no server: \"{wish}\" {fault}.");
    }

    /// <summary>The address as it is used, or an empty text, for a reason if there was a wish.</summary>
    internal static string CheckAddress(string wish, out string fault)
    {
        fault = "";
        wish = wish.Trim();
        if (wish.Length == 0) return "";
        fault = "is no address of a server, like https://example.org/api";
        if (!Uri.TryCreate(wish, UriKind.Absolute, out var address) || address.Host.Length == 0) return "";
        if (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp || address.UserInfo.Length + address.Query.Length + address.Fragment.Length > 0) return "";
        fault = "is neither secure (https) nor in the own house";
        if (address.Scheme == Uri.UriSchemeHttp && !IsNear(address)) return "";
        fault = "";
        var text = address.GetLeftPart(UriPartial.Path).TrimEnd('/');
        return text.EndsWith("/api", StringComparison.Ordinal) ? text : text + "/api";
    }

    /// <summary>This computer, or a private address written as numbers: a name could lead anywhere.</summary>
    static bool IsNear(Uri address)
    {
        if (address.IsLoopback) return true;
        if (!IPAddress.TryParse(address.Host.Trim('[', ']'), out var ip)) return false;
        if (ip.IsIPv4MappedToIPv6) ip = ip.MapToIPv4();
        var bytes = ip.GetAddressBytes();
        if (bytes.Length == 16) return ip.IsIPv6LinkLocal || ip.IsIPv6UniqueLocal;
        return bytes[0] == 10 || bytes[0] == 172 && bytes[1] is >= 16 and < 32 || bytes[0] == 192 && bytes[1] == 168 || bytes[0] == 169 && bytes[1] == 254;
    }

    void AskAlmanac(Request request)
    {
        (request.result, request.data) = AlmanacOfTheGame.Answer(request.relativeUrl) is { } text ? ParseAnswer(text) : (Result.CouldNotConnect, null);
        m_answered.Enqueue(request);
    }
}
