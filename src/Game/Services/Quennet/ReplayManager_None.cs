namespace Vornhale.Game.Quennet;

/// <summary>Nothing here can record.</summary>
public class ReplayManager_None : ReplayManager;
