namespace Vornhale.Game;

/// <summary>The unit in which a score is shown. The save game stores these names.</summary>
public enum LeaderboardUnits { Point = 0, Second = 1, Metre = 2 }
