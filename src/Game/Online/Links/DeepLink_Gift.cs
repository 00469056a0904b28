namespace Vornhale.Game;

/// <summary>A link to a gift. Nobody sends such links, and they would give nothing.</summary>
public sealed class DeepLink_Gift(string url) : DeepLink(url)
{
    public const string Protocol = "gift://";

    public bool HasBeenClaimed { get; private set; }

    public override string Text => HasBeenClaimed ? "NEWS_BUTTON_GIFT_CLAIMED" : "NEWS_BUTTON_GIFT_CLAIM";

    public override bool IsValid => false;

    public override bool CanOpen => !HasBeenClaimed;

    public override bool LeadsSomewhere => false;

    public override void Open() { }

    public static string GenerateURL(string itemName, int itemCount, string transactionId) => $"{Protocol}{transactionId}/{itemName}/{itemCount}";
}
