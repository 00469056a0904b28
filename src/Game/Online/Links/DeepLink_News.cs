namespace Vornhale.Game;

/// <summary>A link to the news.</summary>
public sealed class DeepLink_News(string url) : DeepLink(url)
{
    public const string Protocol = "news://";

    public override string Text => "TITLE_NEWS";

    public override void Open() => Screens.Current.ShowNews();
}
