namespace Vornhale.Game;

/// <summary>A far object of a location's background layers. Locations list them; no location of this game has any yet.</summary>
public sealed class BackgroundObject : Component;
