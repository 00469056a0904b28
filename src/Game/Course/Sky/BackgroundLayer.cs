namespace Vornhale.Game;

/// <summary>How far scenery stands behind the course. Distant scenery is left out while a place is dressed for football.</summary>
public enum BackgroundLayer { Near = 0, Far = 1, Distant = 2 }
