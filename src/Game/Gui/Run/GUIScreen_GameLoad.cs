namespace Vornhale.Game;

/// <summary>Covers the start of a run until the course stands.</summary>
public sealed class GUIScreen_GameLoad : GUIScreen
{
    public static event Action? GameLoaded;
}
