namespace Vornhale.Game;

/// <summary>What the rider wears.</summary>
public sealed class Item_Costume : Item
{
    public string imageName = "", hardImageName = "";

    public string CurrentImageName => imageName;
}
