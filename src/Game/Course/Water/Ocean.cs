namespace Vornhale.Game;

/// <summary>The sea of a location. No location has one.</summary>
public sealed class Ocean : Component;
