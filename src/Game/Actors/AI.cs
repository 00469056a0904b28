namespace Vornhale.Game;

/// <summary>Moves an actor that nobody rides.</summary>
public abstract class AI : Component;
