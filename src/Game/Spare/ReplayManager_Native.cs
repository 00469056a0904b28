namespace Vornhale.Game.Quennet;

/// <summary>The recorder of the platform; a desktop has none.</summary>
public sealed class ReplayManager_Native : ReplayManager_None;
