namespace Vornhale.Gui;

// Opens what links lead to: the news, a mission or an item.
public sealed partial class GUIScreenManager
{
    void IScreens.ShowNews() => GUIScreen_HubScreenTransition.TransitionTo(GUIScreen.Get<GUIScreen_HubNews>(), "news", preserveScreenStack: true);

    void IScreens.ShowMission(Mission mission) => GUIElement_HubItemProgress.GoTo(mission);

    void IScreens.ShowItem(Item item) => GUIElement_HubItemProgress.GoTo(item);
}
