namespace Vornhale.Game;

/// <summary>Does nothing, as physics alone makes its actor slide. It is only there so that it can be switched off like any other driver.</summary>
public sealed class AI_Skier : AI;
