namespace Vornhale.Game;

// For whoever looks for a fault: what is kept, and how to bring about what happens seldom.
public sealed partial class OnlineClient
{
    /// <summary>Each kept answer as a line.</summary>
    public IEnumerable<string> DebugCache => m_cache.Select(Describe);

    public IEnumerable<string> DebugStaleCache => m_staleCache.Select(Describe);

    static string Describe(CachedResponse entry) => TrimDebugLogString($"{entry.relativeUrl} {entry.postDataHash} {entry.result} until {entry.expiryTime}");

    /// <summary>The server will not know the player any more.</summary>
    public void DebugResetCookie() => m_cookie = "";

    public void DebugCopyCacheToStaleCache()
    {
        foreach (var entry in m_cache)
        {
            if (FindCacheSettings(entry.relativeUrl) is not { } settings) continue;
            KeepAsFallback(new()
            {
                relativeUrl = entry.relativeUrl, postDataHash = entry.postDataHash, result = entry.result, data = entry.data,
                requestTime = entry.requestTime
            }, settings);
        }
    }

    /// <summary>As if the server had answered nothing sensible.</summary>
    public void DebugForceCacheErrors()
    {
        foreach (var entry in m_cache) entry.result = Result.Unknown;
    }

    public static string TrimDebugLogString(string text) => text.Length > 100 ? text[..100] + "..." : text;
}
