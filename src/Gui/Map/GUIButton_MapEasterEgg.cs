namespace Vornhale.Gui;

/// <summary>Coins hidden on the map, to be found once.</summary>
public sealed class GUIButton_MapEasterEgg : GUIButton
{
    public string onlineFlag = "easter";
    public string transactionId = "easteregg_1234";
    public int coins = 25;
    public SceneObject? collectEffect;

    public static event Action? Collected;
}
