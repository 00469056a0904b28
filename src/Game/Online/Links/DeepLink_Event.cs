namespace Vornhale.Game;

/// <summary>A link to a current event. It leads nowhere, as the arcade cabinet shows all events anyway.</summary>
public sealed class DeepLink_Event(string url) : DeepLink(url)
{
    public const string Protocol = "event://";

    readonly string m_eventId = url[Protocol.Length..];

    public override string Text => "NEWS_BUTTON_OPEN_EVENT";

    public override bool IsValid => MissionManager.Instance?.Events.Exists(row => row.Id == m_eventId) == true;

    public override bool LeadsSomewhere => false;

    public override void Open() { }
}
