namespace Vornhale.Gui;

/// <summary>Stars and ranks after a run. There is nothing to show yet.</summary>
public sealed class GUIScreen_Rank : GUIScreen
{
    public static bool CanSkipScreen() => true;

    public static void Show() => GUIScreenManager.SetScreen<GUIScreen_Rank>();
}
