namespace Vornhale.Game;

/// <summary>Where an electric arc comes from. No course has one yet.</summary>
public sealed class ElectricityTrigger : Component;
