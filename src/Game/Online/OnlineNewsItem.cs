namespace Vornhale.Game;

/// <summary>A piece of news.</summary>
public sealed class OnlineNewsItem
{
    public const string ResourceImageProtocol = "res://";

    const int LongestTitle = 80, LongestMessage = 2000;

    /// <summary>Reads the item. If it is not meant for this version or store, only its id is set.</summary>
    public OnlineNewsItem(Dictionary<string, object?> table)
    {
        Id = HashtableUtils.GetString(table, "news_id", "");
        if (!AppInfo.Version.StartsWith(HashtableUtils.GetString(table, "ver", ""), StringComparison.Ordinal)) return;
        var stores = HashtableUtils.GetString(table, "platform", "");
        if (stores.Length > 0 && !Array.Exists(stores.Split(','), store => store.Trim() == AppInfo.StoreName)) return;

        IsPersonal = HashtableUtils.GetBool(table, "is_personal", false);
        var date = HashtableUtils.GetDate(table, "posted_date");
        PostedDate = (date == DateTime.MinValue ? date : date.ToLocalTime()).ToString("yyyy-MM-dd");
        IconName = HashtableUtils.GetString(table, "icon", "");
        Title = ForeignText.Line(HashtableUtils.GetString(table, "title", ""), LongestTitle);
        Message = ForeignText.Lines(HashtableUtils.GetString(table, "message", ""), LongestMessage);
        var image = HashtableUtils.GetString(table, "image_url", "");
        if (image.StartsWith(ResourceImageProtocol, StringComparison.Ordinal)) ImageResourceName = image[ResourceImageProtocol.Length..];
        else ImageURL = image;
        if (DeepLink.CreateFromNewsLink(this, HashtableUtils.GetString(table, "link_url", "")) is { IsValid: true } link) Link = link;
        IsValid = true;
    }

    public string Id { get; }

    public bool IsValid { get; }

    /// <summary>Whether the item is meant for this player alone.</summary>
    public bool IsPersonal { get; }

    /// <summary>Year, month and day.</summary>
    public string PostedDate { get; } = "";

    public string IconName { get; } = "";

    public string Title { get; } = "";

    public string Message { get; } = "";

    public string? ImageURL { get; }

    /// <summary>Name of a picture that comes with the game.</summary>
    public string? ImageResourceName { get; }

    public DeepLink? Link { get; }

    public bool Viewed => SaveGameManager.ViewedNewsItemIds.Contains(Id);

    public void MarkViewed() => SaveGameManager.MarkNewsItemViewed(Id);
}
