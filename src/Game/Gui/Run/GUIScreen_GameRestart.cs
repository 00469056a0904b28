namespace Vornhale.Game;

/// <summary>Covers the way from one run to the next.</summary>
public sealed class GUIScreen_GameRestart : GUIScreen
{
    public static event Action? ReadyToRestart;
}
