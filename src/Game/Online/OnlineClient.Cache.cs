namespace Vornhale.Game;

// Some answers are kept for a while. A good one is also used if the server fails later.
public sealed partial class OnlineClient
{
    /// <summary>How long answers to one path stay valid, in seconds from the start of the request.</summary>
    public sealed class CacheSettings
    {
        /// <summary>The path without its query.</summary>
        public string relativeUrlPath = "";
        public float cacheDuration = 30;

        /// <summary>Seconds for which a good answer is kept in case the server fails later.</summary>
        public float cacheDurationStale = 1800;
        public float cacheDurationOnError = 15;
    }

    sealed class CachedResponse
    {
        public required string relativeUrl;
        public required string postDataHash;
        public Result result = Result.Unknown;
        public object? data;
        public Dictionary<string, string>? responseHeaders;
        public float requestTime, expiryTime;

        public bool HasKey(string url, string hash) => relativeUrl == url && postDataHash == hash;
    }

    public List<CacheSettings> cacheSettings =
    [
        new() { relativeUrlPath = OnlineTask_LoadNews.Path },
        new() { relativeUrlPath = "/scores/predictrank" },
    ];

    readonly List<CachedResponse> m_cache = [], m_staleCache = [];

    public void ClearCache() => m_cache.Clear();

    public void ClearStaleCache() => m_staleCache.Clear();

    /// <summary>Forgets the fresh answers to exactly this address, or to all addresses that begin with it.</summary>
    public void ClearCacheUrl(string relativeUrl, bool exactMatch) =>
        m_cache.RemoveAll(entry => exactMatch ? entry.relativeUrl == relativeUrl : entry.relativeUrl.StartsWith(relativeUrl, StringComparison.Ordinal));

    CacheSettings? FindCacheSettings(string relativeUrl)
    {
        var query = relativeUrl.IndexOf('?');
        var path = query < 0 ? relativeUrl : relativeUrl[..query];
        return cacheSettings.Find(settings => settings.relativeUrlPath == path);
    }

    bool AnswerFromCache(string relativeUrl, string hash, OnRequestFinishedDelegate onFinished)
    {
        var entry = m_cache.Find(entry => entry.HasKey(relativeUrl, hash));
        if (entry is null) return false;
        if (entry.result != Result.OK) entry = m_staleCache.Find(stale => stale.HasKey(relativeUrl, hash)) ?? entry;
        onFinished(entry.result, entry.data, entry.responseHeaders);
        return true;
    }

    void Remember(Request request)
    {
        // Some answers are not kept. Binary ones are too large. A lost login must be noticed each time, or nothing would log in again.
        if (request.data is byte[] || request.result == Result.NotLoggedIn || FindCacheSettings(request.relativeUrl) is not { } settings) return;
        var (url, hash, isGood) = (request.relativeUrl, request.postDataHash, request.result == Result.OK);
        if (isGood) m_staleCache.RemoveAll(stale => stale.HasKey(url, hash));
        else if (m_cache.Find(entry => entry.HasKey(url, hash)) is { result: Result.OK } good) KeepAsFallback(good, settings);
        m_cache.RemoveAll(entry => entry.HasKey(url, hash));
        m_cache.Add(new()
        {
            relativeUrl = url,
            postDataHash = hash,
            result = request.result,
            data = request.data,
            responseHeaders = request.responseHeaders,
            requestTime = request.startTime,
            expiryTime = request.startTime + (isGood ? settings.cacheDuration : settings.cacheDurationOnError),
        });
    }

    void KeepAsFallback(CachedResponse good, CacheSettings settings)
    {
        m_staleCache.RemoveAll(stale => stale.HasKey(good.relativeUrl, good.postDataHash));
        good.expiryTime = good.requestTime + settings.cacheDurationStale;
        m_staleCache.Add(good);
    }

    /// <summary>The last good answer for this address, if the server has failed.</summary>
    CachedResponse? FindStale(Request request) =>
        request.result is Result.OK or Result.NotLoggedIn ? null : m_staleCache.Find(stale => stale.relativeUrl == request.relativeUrl);

    void AgeCache(float now)
    {
        for (var i = m_cache.Count - 1; i >= 0; i--)
        {
            var entry = m_cache[i];
            if (entry.expiryTime > now) continue;
            m_cache.RemoveAt(i);
            if (entry.result == Result.OK && FindCacheSettings(entry.relativeUrl) is { } settings) KeepAsFallback(entry, settings);
        }
        for (var i = m_staleCache.Count - 1; i >= 0; i--)
            if (m_staleCache[i].expiryTime <= now) m_staleCache.RemoveAt(i);
    }
}
