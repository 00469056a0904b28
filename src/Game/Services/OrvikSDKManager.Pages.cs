namespace Vornhale.Game;

// Web pages, which open in the player's browser.
public sealed partial class OrvikSDKManager
{
    public static void ShowRate() => OpenWebPage(PublisherServices.GetLink("rate"));

    public static void ShowMoreGame() => OpenWebPage(PublisherServices.GetLink("moreGames"));

    public static bool isShowMoreGame() => HasPage("moreGames");

    public static void GetTermsLink() => OpenWebPage(PublisherServices.GetLink("terms"));

    public static void GetPolicyLink() => OpenWebPage(PublisherServices.GetLink("privacy"));

    /// <summary>Whether the publisher's settings name a web page for this link. If they do not, a button for it would lead nowhere.</summary>
    public static bool HasPage(string link) => AddressOf(PublisherServices.GetLink(link)) is not null;

    /// <summary>Accepts web pages only: other kinds of address could start any program.</summary>
    static Uri? AddressOf(string url) =>
        Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp) ? address : null;

    public static void OpenWebPage(string url)
    {
        if (AddressOf(url) is { } address) Runtime.Platform.System.OpenWebPage(address.AbsoluteUri);
    }

    public static void SaveSharePhotoToAlbum(string imageName) { }
}
