namespace Vornhale.Game;

/// <summary>A costume: what the rider wears, apart from the scarf.</summary>
public sealed class Item_Costume : Item
{
    public string imageName = "";

    /// <summary>Has no effect: the picture is the same on Hard.</summary>
    public string hardImageName = "";

    public string CurrentImageName => imageName;
}
