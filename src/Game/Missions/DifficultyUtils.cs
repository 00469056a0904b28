namespace Vornhale.Game;

/// <summary>Reads difficulties that were stored as numbers.</summary>
public static class DifficultyUtils
{
    public static Difficulty DifficultyFromInt(int value) => value is >= 0 and <= 2 ? (Difficulty)value : Difficulty.Easy;
}
