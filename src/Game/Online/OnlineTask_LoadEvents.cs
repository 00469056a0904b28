namespace Vornhale.Game;

/// <summary>Asks for the events of these days.</summary>
public sealed class OnlineTask_LoadEvents : OnlineTask;
