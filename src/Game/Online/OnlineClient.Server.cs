using System.Net;

namespace Vornhale.Game;

// Which server the game uses, if any, and what answers if there is none.
public sealed partial class OnlineClient
{
    /// <summary>The server named in the start options. It takes precedence over the one in the settings.</summary>
    public static string? ChosenServer { get; set; }

    /// <summary>The server's address, which begins with "http://" or "https://" and ends with "/api". Empty if there is no server.</summary>
    public string serverAddress = "";

    /// <summary>Text that the subject of the server's certificate must contain. If empty, no certificate is remembered.</summary>
    public string hostingDomain = "";

    public string ActiveServerAddress => serverAddress;

    public bool HasServer => serverAddress.Length > 0;

    /// <summary>Why the server that was named is not used; OK if there is nothing wrong with it.</summary>
    public Result ServerRefusal { get; private set; }

    /// <summary>Whether a server has been named, even if it cannot be used.</summary>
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

    /// <summary>
    /// Brings a server's address into the form that the client uses. Returns an empty address if none was given, or if it was refused, along with the reason.
    /// </summary>
    internal static (string Address, Result Refusal) CheckAddress(string wish)
    {
        wish = wish.Trim();
        if (wish.Length == 0) return ("", Result.OK);

        // Adds "http://" or "https://" if it was left out, as in "192.168.0.5:5180". Outside the house, only https is allowed.
        if (!wish.Contains("://", StringComparison.Ordinal))
            wish = (Uri.TryCreate("http://" + wish, UriKind.Absolute, out var near) && IsNear(near) ? "http://" : "https://") + wish;
        if (!Uri.TryCreate(wish, UriKind.Absolute, out var address) || address.Host.Length == 0) return ("", Result.DNSError);
        if (address.Scheme != Uri.UriSchemeHttps && address.Scheme != Uri.UriSchemeHttp
            || address.UserInfo.Length + address.Query.Length + address.Fragment.Length > 0) return ("", Result.DNSError);
        if (address.Scheme == Uri.UriSchemeHttp && !IsNear(address)) return ("", Result.ServerNotSecure);
        var text = address.GetLeftPart(UriPartial.Path).TrimEnd('/');
        return (text.EndsWith("/api", StringComparison.Ordinal) ? text : text + "/api", Result.OK);
    }

    /// <summary>
    /// Whether the address is that of this computer or of another one in the house. Other computers count only if their address is written in numbers, as a
    /// name could lead anywhere.
    /// </summary>
    static bool IsNear(Uri address) => address.IsLoopback || IPAddress.TryParse(address.Host.Trim('[', ']'), out var ip) && OwnHouse.Contains(ip);

    void AskAlmanac(Request request)
    {
        (request.result, request.data) = AlmanacOfTheGame.Answer(request.relativeUrl) is { } text ? ParseAnswer(text) : (Result.CouldNotConnect, null);
        m_answered.Enqueue(request);
    }
}
