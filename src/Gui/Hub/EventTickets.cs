namespace Vornhale.Gui;

/// <summary>Events are ridden for tokens.</summary>
static class EventTickets
{
    const string Zone = "event_tokens";

    /// <summary>The tokens go once the mission is on its way, and only then. False: ask again.</summary>
    public static bool Start(Mission mission, int tokens)
    {
        if (MissionManager.Instance is not { IsLoadingMission: false } missions) return false;
        missions.StartTemporaryMission(mission);
        if (!missions.IsLoadingMission) return false;
        SaveGameManager.RemoveTokens(tokens);
        SaveGameManager.Save();
        return true;
    }

    /// <summary>The empty purse shows either an advert that fills it or what else there is to say.</summary>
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
