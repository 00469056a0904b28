namespace Vornhale.Game;

/// <summary>For systems with iCloud. It keeps its files like any other.</summary>
public sealed class FileManager_iCloud : FileManager_Local;
