namespace Vornhale.Game;

/// <summary>Get caught so many times.</summary>
public sealed class Challenge_Die : Challenge_Count;
