namespace Vornhale.Game;

/// <summary>Pays points to whoever gets here.</summary>
public sealed class Checkpoint : Component;
