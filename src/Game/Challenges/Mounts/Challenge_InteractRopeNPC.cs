namespace Vornhale.Game;

/// <summary>Startle those who sit on ropes.</summary>
public sealed class Challenge_InteractRopeNPC : Challenge_Count;
