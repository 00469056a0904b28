namespace Vornhale.Game;

// The news.
public sealed partial class OnlineManager
{
    /// <summary>After each load, whatever came of it.</summary>
    public event Action<OnlineClient.Result>? NewsItemsLoaded;

    /// <summary>The newest first; those of the last load that went well.</summary>
    public List<OnlineNewsItem> NewsItems { get; private set; } = [];

    /// <summary>They are the game's own, and no server's.</summary>
    public bool IsOwnPaper { get; private set; }

    /// <param name="clearCache">Ask the server even if the last answer is still fresh.</param>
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
