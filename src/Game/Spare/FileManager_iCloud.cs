namespace Vornhale.Game;

/// <summary>Keeps its files like any other; the edition for iCloud has it.</summary>
public sealed class FileManager_iCloud : FileManager_Local;
