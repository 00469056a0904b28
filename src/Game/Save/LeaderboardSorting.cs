namespace Vornhale.Game;

/// <summary>Whether high or low scores are better. The save game stores these names.</summary>
public enum LeaderboardSorting { Descending = 0, Ascending = 1 }
