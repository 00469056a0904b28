namespace Vornhale.Engine;

/// <summary>A GET, or a POST when there is a body. Headers are sent as they are, and no cookies are stored.</summary>
public sealed class HttpRequest(string address, byte[]? body = null)
{
    public string Address { get; } = address;

    public byte[]? Body { get; } = body;

    public Dictionary<string, string> Headers { get; } = new(StringComparer.OrdinalIgnoreCase);

    public TimeSpan TimeLimit { get; init; } = TimeSpan.FromSeconds(30);

    /// <summary>Maximum size of an answer, in bytes. A longer one counts as no answer.</summary>
    public int LargestAnswer { get; init; } = 64 * 1024 * 1024;
}

/// <summary>Why there is no answer. A server that refuses has answered: see <see cref="HttpAnswer.Status"/>.</summary>
public enum HttpFailure
{
    None,
    NameNotResolved,

    /// <summary>There is no server, or the answer was not complete within the time limit.</summary>
    CouldNotConnect,
    ConnectionClosed,

    /// <summary>The server's certificate is not trusted, or belongs to another name.</summary>
    NotTrusted,
    NotSecure,
    SendFailed,
    ReceiveFailed,
    Cancelled,
    Other,
}

/// <summary>The certificate by which a server has shown who it is.</summary>
public sealed record ServerCertificate(string Subject, string SerialNumber, string Hash);

public sealed class HttpAnswer
{
    public HttpFailure Failure { get; init; }

    /// <summary>200 and the like; 0 without an answer.</summary>
    public int Status { get; init; }

    public IReadOnlyDictionary<string, string> Headers { get; init; } = new Dictionary<string, string>();

    public byte[] Body { get; init; } = [];

    /// <summary>Null without a secure connection.</summary>
    public ServerCertificate? Certificate { get; init; }
}
