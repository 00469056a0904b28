namespace Vornhale.Game;

// Links from notifications wait here until the title or the cabin opens them, one at a time.
public abstract partial class NotificationManager
{
    static readonly List<DeepLink> s_deepLinks = [];
    static string? s_lastOpenedDeepLinkUrl;

    /// <summary>Accepts the link of a notification, but only shortly after the player has come back to the game.</summary>
    public void ProcessExtraData(Dictionary<string, object?> data)
    {
        var url = HashtableUtils.GetString(data, "url", "");
        if (Time.RealNow >= m_checkForNotificationsEndTime || url == s_lastOpenedDeepLinkUrl || s_deepLinks.Exists(waiting => waiting.Url == url)) return;
        if (DeepLink.CreateFromUrl(url) is not { IsValid: true } link) return;
        s_lastOpenedDeepLinkUrl = link.Url;
        s_deepLinks.Add(link);
    }

    public static bool CanOpenDeepLink()
    {
        for (var i = 0; i < s_deepLinks.Count; i++)
            if (s_deepLinks[i].CanOpen) return true;
        return false;
    }

    /// <summary>Opens the next waiting link. Links that cannot be opened when their turn comes are dropped.</summary>
    public static bool OpenNextDeepLink()
    {
        if (Screens.Current.IsBlocked) return false;
        while (s_deepLinks.Count > 0)
        {
            var link = s_deepLinks[0];
            s_deepLinks.RemoveAt(0);
            if (!link.CanOpen) continue;
            AnalyticsManager.SendEvent("open_deep_link", "type", link.GetType().Name);
            link.Open();
            return true;
        }
        return false;
    }

    public static void ClearDeepLinks() => s_deepLinks.Clear();
}
