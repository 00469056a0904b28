namespace Vornhale.Game;

/// <summary>What an answer is made of, as far as the game asks.</summary>
public static class HttpContentType
{
    public const string ApplicationJson = "application/json";
    public const string ApplicationOctetStream = "application/octet-stream";

    /// <summary>Without what follows the first semicolon.</summary>
    public static string ParseContentTypeHeader(string? text)
    {
        if (string.IsNullOrEmpty(text)) return "";
        var end = text.IndexOf(';');
        return end < 0 ? text : text[..end];
    }
}
