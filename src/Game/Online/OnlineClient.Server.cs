using System.Net;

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

    /// <summary>Why a server that was wished for is not asked; OK when nothing speaks against it.</summary>
    public Result ServerRefusal { get; private set; }

    /// <summary>The player has named one, whatever came of it.</summary>
    public bool IsServerWanted => HasServer || ServerRefusal != Result.OK;

    void FindServer()
    {
        var wish = serverAddress.Length > 0 ? serverAddress : ChosenServer ?? PublisherServices.ServerAddress;
        (serverAddress, ServerRefusal) = CheckAddress(wish);
        if (ServerRefusal == Result.OK) return;
        var why = ServerRefusal == Result.ServerNotSecure ? "is neither secure (https) nor in your own home"
            : "is not an address like https://example.org";
        Log.Warning($"Playing without a server: \"{wish}\" {why}.");
    }

    /// <summary>The address as it is used, or an empty text, for a reason if there was a wish.</summary>
    internal static (string Address, Result Refusal) CheckAddress(string wish)
    {
        wish = wish.Trim();
        if (wish.Length == 0) return ("", Result.OK);

        // People write "192.168.0.5:5180" as they read it somewhere. Outside the house nothing but https would do.
        if (!wish.Contains("://", StringComparison.Ordinal))
            wish = (Uri.TryCreate("http://" + wish, UriKind.Absolute, out var near) && IsNear(near) ? "http://" : "https://") + wish;
        if (!Uri.TryCreate(wish, UriKind.Absolute, out var address) || address.Host.Length == 0) return ("", Result.DNSError);
        if (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp
            || address.UserInfo.Length + address.Query.Length + address.Fragment.Length > 0) return ("", Result.DNSError);
        if (address.Scheme == Uri.UriSchemeHttp && !IsNear(address)) return ("", Result.ServerNotSecure);
        var text = address.GetLeftPart(UriPartial.Path).TrimEnd('/');
        return (text.EndsWith("/api", StringComparison.Ordinal) ? text : text + "/api", Result.OK);
    }

    /// <summary>Written as numbers: a name could lead anywhere.</summary>
    static bool IsNear(Uri address) => address.IsLoopback || IPAddress.TryParse(address.Host.Trim('[', ']'), out var ip) && OwnHouse.Contains(ip);

    void AskAlmanac(Request request)
    {
        (request.result, request.data) = AlmanacOfTheGame.Answer(request.relativeUrl) is { } text ? ParseAnswer(text) : (Result.CouldNotConnect, null);
        m_answered.Enqueue(request);
    }
}
