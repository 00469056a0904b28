namespace Vornhale.Game;

/// <summary>How far behind the course scenery stands; what is distant is only ornament.</summary>
public enum BackgroundLayer { Near = 0, Far = 1, Distant = 2 }
