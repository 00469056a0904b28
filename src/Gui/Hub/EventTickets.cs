namespace Vornhale.Gui;

/// <summary>Sells rides in events, which cost tokens.</summary>
static class EventTickets
{
    const string Zone = "event_tokens";

    /// <summary>Starts an event. The tokens are paid once it is on its way, and only then. False: ask again.</summary>
    public static bool Start(Mission mission, int tokens)
    {
        if (MissionManager.Instance is not { IsLoadingMission: false } missions) return false;
        missions.StartTemporaryMission(mission);
        if (!missions.IsLoadingMission) return false;
        SaveGameManager.RemoveTokens(tokens);
        SaveGameManager.Save();
        return true;
    }

    /// <summary>For somebody without tokens: shows the advert that would bring some, or what else there is to say.</summary>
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
