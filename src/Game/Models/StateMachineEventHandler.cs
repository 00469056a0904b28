namespace Vornhale.Game;

/// <summary>Passes on which states a figure's animator goes through.</summary>
public sealed class StateMachineEventHandler : Component;
