namespace Vornhale.Game;

/// <summary>Caught: a second chance, or the end.</summary>
public sealed class GUIScreen_GameDead : GUIScreen
{
    public static event Action<Item_Booster>? SecondChanceUsed;

    public static event Action? Finished;
}
