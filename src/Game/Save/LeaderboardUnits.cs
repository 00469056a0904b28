namespace Vornhale.Game;

/// <summary>What a score counts. The save game stores these names.</summary>
public enum LeaderboardUnits { Point = 0, Second = 1, Metre = 2 }
