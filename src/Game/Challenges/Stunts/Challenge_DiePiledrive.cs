namespace Vornhale.Game;

/// <summary>Get caught while stuck.</summary>
public sealed class Challenge_DiePiledrive : Challenge_Count;
