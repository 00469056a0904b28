namespace Vornhale.Game;

/// <summary>Fall over so many times.</summary>
public sealed class Challenge_Tumble : Challenge_Count;
