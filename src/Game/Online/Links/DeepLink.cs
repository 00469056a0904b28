namespace Vornhale.Game;

/// <summary>A short text that names a place in the game, or a page outside it.</summary>
public abstract class DeepLink(string url)
{
    public const string ResourceImageProtocol = OnlineNewsItem.ResourceImageProtocol;

    /// <summary>The link as it came.</summary>
    public string Url { get; } = url;

    /// <summary>The news that brought it, or null.</summary>
    public OnlineNewsItem? NewsItem { get; private set; }

    /// <summary>The term on its button.</summary>
    public virtual string Text => "NEWS_BUTTON_OPEN";

    /// <summary>What it names exists.</summary>
    public virtual bool IsValid => true;

    /// <summary>Whether it can be opened at this moment.</summary>
    public virtual bool CanOpen => true;

    /// <summary>Whether opening it does something. A button that does nothing is not worth showing.</summary>
    public virtual bool LeadsSomewhere => true;

    public abstract void Open();

    /// <summary>Null for an empty text, and for one of a kind that is not known.</summary>
    public static DeepLink? CreateFromUrl(string? url)
    {
        if (string.IsNullOrEmpty(url)) return null;
        bool Begins(string protocol) => url.StartsWith(protocol, StringComparison.Ordinal);
        if (Begins(DeepLink_Event.Protocol)) return new DeepLink_Event(url);
        if (Begins(DeepLink_Gift.Protocol)) return new DeepLink_Gift(url);
        if (Begins(DeepLink_News.Protocol)) return new DeepLink_News(url);
        if (Begins(DeepLink_Shop.Protocol)) return new DeepLink_Shop(url);
        if (Begins(DeepLink_Store.Protocol)) return new DeepLink_Store(url);
        if (Begins(DeepLink_Support.Protocol)) return new DeepLink_Support(url);
        return Begins("http://") || Begins("https://") ? new DeepLink_URL(url) : null;
    }

    public static DeepLink? CreateFromNewsLink(OnlineNewsItem newsItem, string? url)
    {
        var link = CreateFromUrl(url);
        if (link is not null) link.NewsItem = newsItem;
        return link;
    }

    /// <summary>What a notice carries to bring this link.</summary>
    public static Dictionary<string, object?> GenerateData(string url, bool launchOnly) => new() { ["url"] = url };
}
