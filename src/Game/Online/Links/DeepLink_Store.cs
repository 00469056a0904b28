namespace Vornhale.Game;

/// <summary>A link to the store that the game came from. There is no such store, so the link leads nowhere.</summary>
public sealed class DeepLink_Store(string url) : DeepLink(url)
{
    public const string Protocol = "store://";

    public override string Text { get; } = url[Protocol.Length..] switch
    {
        "update" => "STORE_BUTTON_UPDATE",
        "rate" => "STORE_BUTTON_RATE",
        _ => "STORE_BUTTON_OPEN",
    };

    public override bool LeadsSomewhere => false;

    public override void Open() { }
}
