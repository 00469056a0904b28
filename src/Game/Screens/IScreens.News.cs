namespace Vornhale.Game;

// What links lead to: the news, a mission or an item.
public partial interface IScreens
{
    void ShowNews() { }

    /// <summary>Shows a mission on the map.</summary>
    void ShowMission(Mission mission) { }

    /// <summary>Shows an item on the shop's stage.</summary>
    void ShowItem(Item item) { }
}
