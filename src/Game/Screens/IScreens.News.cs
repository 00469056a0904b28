namespace Vornhale.Game;

// Where links lead.
public partial interface IScreens
{
    void ShowNews() { }

    /// <summary>On the map.</summary>
    void ShowMission(Mission mission) { }

    /// <summary>On its stage in the shop.</summary>
    void ShowItem(Item item) { }
}
