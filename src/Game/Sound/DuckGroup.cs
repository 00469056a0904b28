namespace Vornhale.Game;

/// <summary>Sounds that grow quiet together.</summary>
public enum DuckGroup { World = 0, UI = 1, Music = 2 }
