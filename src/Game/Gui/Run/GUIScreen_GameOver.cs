namespace Vornhale.Game;

/// <summary>The result of a run.</summary>
public sealed class GUIScreen_GameOver : GUIScreen;
