namespace Vornhale.Game;

/// <summary>The first screen: the intro, and the game getting ready behind it.</summary>
public sealed class GUIScreen_Launcher : GUIScreen
{
    public static bool LauncherDone { get; private set; }
}
