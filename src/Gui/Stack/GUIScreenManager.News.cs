namespace Vornhale.Gui;

// Where links lead.
public sealed partial class GUIScreenManager
{
    void IScreens.ShowNews() => GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubNews>(), "news", preserveScreenStack: true);

    void IScreens.ShowMission(Mission mission)
    {
        if (GUIScreen.Get<GUIScreen_HubMainMissions>() is { } map && GUIScreen_HubScreenTransition.TransitionTo(map, "map")) map.SelectMission(mission);
    }

    void IScreens.ShowItem(Item item)
    {
        if (GUIScreen.Get<GUIScreen_HubShop>() is not { } shop) return;
        shop.SetPruductTabs(false);
        if (GUIScreen_HubScreenTransition.TransitionTo(shop, "shop")) shop.SelectItem(item);
    }
}
