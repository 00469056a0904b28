namespace Vornhale.Game;

/// <summary>A link to the reply to a letter. It leads nowhere, as letters are answered in the news.</summary>
public sealed class DeepLink_Support(string url) : DeepLink(url)
{
    public const string Protocol = "support://";

    public override string Text => "NEWS_BUTTON_REPLY";

    public override bool LeadsSomewhere => false;

    public override void Open() { }
}
