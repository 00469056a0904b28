namespace Vornhale.Game;

/// <summary>Keeps its files like any other; the edition for Google Play has it.</summary>
public sealed class FileManager_GooglePlay : FileManager_Local;
