namespace Vornhale.Game;

// For debugging: shows which answers are kept, and causes what seldom happens by itself.
public sealed partial class OnlineClient
{
    /// <summary>One line for each answer that is kept.</summary>
    public IEnumerable<string> DebugCache => m_cache.Select(Describe);

    public IEnumerable<string> DebugStaleCache => m_staleCache.Select(Describe);

    static string Describe(CachedResponse entry) => TrimDebugLogString($"{entry.relativeUrl} {entry.postDataHash} {entry.result} until {entry.expiryTime}");

    /// <summary>Drops the cookie, so that the server no longer knows the player.</summary>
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

    /// <summary>Turns all fresh answers in the cache into errors, as if the server had sent nothing sensible.</summary>
    public void DebugForceCacheErrors()
    {
        foreach (var entry in m_cache) entry.result = Result.Unknown;
    }

    public static string TrimDebugLogString(string text) => text.Length > 100 ? text[..100] + "..." : text;
}
