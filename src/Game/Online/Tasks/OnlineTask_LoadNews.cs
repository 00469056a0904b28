namespace Vornhale.Game;

/// <summary>Asks for the news in the player's language.</summary>
public sealed class OnlineTask_LoadNews : OnlineTask
{
    public const string Path = "/news/combined";

    const int MostItems = 50;

    /// <summary>The news, the newest first.</summary>
    public List<OnlineNewsItem> NewsItems { get; private set; } = [];

    /// <summary>Whether the news is from the newspaper that comes with the game, as there is no server or it could not be reached.</summary>
    public bool IsOwnPaper { get; private set; } = OnlineClient.Instance is not { HasServer: true };

    public override OnlineTaskPriority Priority => OnlineTaskPriority.LoadNews;

    public override string Url => $"{Path}?lang={Localisation.LanguageCode}";

    /// <summary>If the server cannot be reached, uses the paper that comes with the game.</summary>
    protected override void DoHandleRequestError()
    {
        if (LastResult is OnlineClient.Result.DNSError or OnlineClient.Result.CouldNotConnect)
        {
            IsOwnPaper = true;
            OnRequestFinished(OnlineClient.Result.OK, AlmanacOfTheGame.News, null);
        }
        else
        {
            base.DoHandleRequestError();
        }
    }

    protected override void Read()
    {
        // The server sends the oldest first.
        var (rows, items) = (AnswerList, new List<OnlineNewsItem>());
        for (var i = rows.Count - 1; i >= 0 && items.Count < MostItems; i--)
            if (new OnlineNewsItem(AsTable(rows[i])) is { IsValid: true } item) items.Add(item);
        NewsItems = items;
    }
}
