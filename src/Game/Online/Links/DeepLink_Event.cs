namespace Vornhale.Game;

/// <summary>A link to an event of these days. The cabinet shows them all, so it leads nowhere.</summary>
public sealed class DeepLink_Event(string url) : DeepLink(url)
{
    public const string Protocol = "event://";

    readonly string m_eventId = url[Protocol.Length..];

    public override string Text => "NEWS_BUTTON_OPEN_EVENT";

    public override bool IsValid => MissionManager.Instance?.Events.Exists(row => row.Id == m_eventId) == true;

    public override bool LeadsSomewhere => false;

    public override void Open() { }
}
