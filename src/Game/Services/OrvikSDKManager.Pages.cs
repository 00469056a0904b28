namespace Vornhale.Game;

// Pages outside the game.
public sealed partial class OrvikSDKManager
{
    public static void ShowRate() => OpenWebPage(PublisherServices.GetLink("rate"));

    public static void ShowMoreGame() => OpenWebPage(PublisherServices.GetLink("moreGames"));

    public static bool isShowMoreGame() => PublisherServices.GetLink("moreGames").Length > 0;

    public static void GetTermsLink() => OpenWebPage(PublisherServices.GetLink("terms"));

    public static void GetPolicyLink() => OpenWebPage(PublisherServices.GetLink("privacy"));

    /// <summary>Pages only: another kind of address could start any program.</summary>
    public static void OpenWebPage(string url)
    {
        if (Uri.TryCreate(url, UriKind.Absolute, out var address) && (address.Scheme == Uri.UriSchemeHttps || address.Scheme == Uri.UriSchemeHttp))
            Runtime.Platform.System.OpenWebPage(address.AbsoluteUri);
    }

    public static void SaveSharePhotoToAlbum(string imageName) { }
}
