namespace Vornhale.Game;

/// <summary>What happens to the local save game when another copy arrives.</summary>
public enum SaveGameMergeMode { Normal = 0, Overwrite = 1 }
