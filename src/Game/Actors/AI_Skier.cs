namespace Vornhale.Game;

/// <summary>Slides by itself: its physics are all it needs. It is there to be switched off.</summary>
public sealed class AI_Skier : AI;
