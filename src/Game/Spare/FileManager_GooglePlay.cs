namespace Vornhale.Game;

/// <summary>For systems with Google Play. It keeps its files like any other.</summary>
public sealed class FileManager_GooglePlay : FileManager_Local;
