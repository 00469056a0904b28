namespace Vornhale.Game;

/// <summary>The run stands still.</summary>
public sealed class GUIScreen_GamePause : GUIScreen;
