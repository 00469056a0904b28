namespace Vornhale.Game;

// The news.
public sealed partial class OnlineManager
{
    /// <summary>Raised each time the news has been loaded, or could not be.</summary>
    public event Action<OnlineClient.Result>? NewsItemsLoaded;

    /// <summary>The news from the last successful load, the newest first.</summary>
    public List<OnlineNewsItem> NewsItems { get; private set; } = [];

    /// <summary>Whether the news comes from the game itself, and not from a server.</summary>
    public bool IsOwnPaper { get; private set; }

    /// <param name="clearCache">Whether to ask the server even if its last answer is still fresh.</param>
    public void LoadNews(bool clearCache)
    {
        if (FindTask<OnlineTask_LoadNews>() is not null) return;
        if (clearCache) OnlineClient.Instance?.ClearCacheUrl(OnlineTask_LoadNews.Path, exactMatch: false);
        AddTask(new OnlineTask_LoadNews(), OnNewsFinished);
    }

    void OnNewsFinished(OnlineTask task)
    {
        var news = (OnlineTask_LoadNews)task;
        if (news.LastResult == OnlineClient.Result.OK) (NewsItems, IsOwnPaper) = (news.NewsItems, news.IsOwnPaper);
        NewsItemsLoaded?.Invoke(task.LastResult);
    }
}
