namespace Vornhale.Game;

/// <summary>Marks an object that belongs to videos.</summary>
public sealed class VedioReward : Component;
