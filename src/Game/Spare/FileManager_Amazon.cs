namespace Vornhale.Game;

/// <summary>Keeps its files like any other; the edition for Amazon has it.</summary>
public sealed class FileManager_Amazon : FileManager_Local;
