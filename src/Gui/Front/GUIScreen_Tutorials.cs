namespace Vornhale.Gui;

/// <summary>Pages that explain the game. There are none yet.</summary>
public sealed class GUIScreen_Tutorials : GUIScreen
{
    public static bool HasNewTutorials => false;

    public static bool HasShownIntro
    {
        get => SaveGameManager.GetProperty("has_shown_intro") == 1;
        set => SaveGameManager.SetProperty("has_shown_intro", value ? 1 : 0);
    }
}
