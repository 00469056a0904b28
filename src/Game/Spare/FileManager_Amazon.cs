namespace Vornhale.Game;

/// <summary>For systems with Amazon. It keeps its files like any other.</summary>
public sealed class FileManager_Amazon : FileManager_Local;
