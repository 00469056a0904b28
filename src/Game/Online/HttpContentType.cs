namespace Vornhale.Game;

/// <summary>Types of content that an answer can have.</summary>
public static class HttpContentType
{
    public const string ApplicationJson = "application/json";
    public const string ApplicationOctetStream = "application/octet-stream";

    /// <summary>Returns the type without what follows the first semicolon.</summary>
    public static string ParseContentTypeHeader(string? text)
    {
        if (string.IsNullOrEmpty(text)) return "";
        var end = text.IndexOf(';');
        return end < 0 ? text : text[..end];
    }
}
