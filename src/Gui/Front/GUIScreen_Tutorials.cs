namespace Vornhale.Gui;

/// <summary>Will show the pages of <see cref="TutorialManager"/>. It has no look yet, so nothing is new to it.</summary>
public sealed class GUIScreen_Tutorials : GUIScreen
{
    public static bool HasNewTutorials => false;

    public static bool HasShownIntro
    {
        get => SaveGameManager.GetProperty("has_shown_intro") == 1;
        set => SaveGameManager.SetProperty("has_shown_intro", value ? 1 : 0);
    }
}
