namespace Vornhale.Game;

/// <summary>Sounds that are turned down together.</summary>
public enum DuckGroup { World = 0, UI = 1, Music = 2 }
