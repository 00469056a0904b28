namespace Vornhale.Game;

/// <summary>A link to something in the game, or to a web page. It is made from a short text.</summary>
public abstract class DeepLink(string url)
{
    public const string ResourceImageProtocol = OnlineNewsItem.ResourceImageProtocol;

    /// <summary>The text from which the link was made.</summary>
    public string Url { get; } = url;

    /// <summary>The news item that brought the link, or null.</summary>
    public OnlineNewsItem? NewsItem { get; private set; }

    /// <summary>Term for the text on the link's button.</summary>
    public virtual string Text => "NEWS_BUTTON_OPEN";

    /// <summary>Whether to accept the link. It is refused if it names an unknown item, for example.</summary>
    public virtual bool IsValid => true;

    /// <summary>Whether the link can be opened at the moment.</summary>
    public virtual bool CanOpen => true;

    /// <summary>Whether opening the link does anything. If not, no button is shown for it.</summary>
    public virtual bool LeadsSomewhere => true;

    public abstract void Open();

    /// <summary>Makes a link from its text. Returns null if the text is empty, or the kind of link is unknown.</summary>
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

    /// <summary>The data that a notification needs to carry this link.</summary>
    public static Dictionary<string, object?> GenerateData(string url, bool launchOnly) => new() { ["url"] = url };
}
