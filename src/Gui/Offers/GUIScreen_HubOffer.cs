namespace Vornhale.Gui;

/// <summary>Shows an offer of others, and leaves when it is over.</summary>
public sealed class GUIScreen_HubOffer : GUIScreen
{
    public float offerFinishedCloseDelay = 0.5f;

    public void ShowForZone(string zoneId) { }
}
