namespace Vornhale.Gui;

/// <summary>Sells rides in events, which cost tokens.</summary>
static class EventTickets
{
    const string Zone = "event_tokens";

    /// <summary>Starts an event. The tokens are only paid once it has begun to load. Returns false if the caller has to try again.</summary>
    public static bool Start(Mission mission, int tokens)
    {
        if (MissionManager.Instance is not { IsLoadingMission: false } missions) return false;
        missions.StartTemporaryMission(mission);
        if (!missions.IsLoadingMission) return false;
        SaveGameManager.RemoveTokens(tokens);
        SaveGameManager.Save();
        return true;
    }

    /// <summary>For players without tokens: shows the button for an advert that brings some or, if there is no advert, whatever replaces that button.</summary>
    public static void ShowOffer(GUIButton? advertButton, GUITransition? noAdvert)
    {
        var canWatch = AdManager.CanShowAd(Zone, AdType.Video);
        advertButton?.Object.SetActive(canWatch);
        noAdvert?.SetVisible(!canWatch, snap: true);
    }

    public static void Watch(int tokens) => AdManager.ShowAd(Zone, AdType.Video, wasSeen =>
    {
        if (wasSeen) SaveGameManager.AddTokensToCurrentDevice(tokens);
    });
}
