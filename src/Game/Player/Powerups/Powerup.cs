namespace Vornhale.Game;

/// <summary>Something to use against the others in a match. No match is played yet; locations may list them.</summary>
public sealed class Powerup : Component;
