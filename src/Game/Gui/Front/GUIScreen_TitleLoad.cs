namespace Vornhale.Game;

/// <summary>Covers the way to the title.</summary>
public sealed class GUIScreen_TitleLoad : GUIScreen
{
    public static void ShowAndTranisitionToHub() { }
}
