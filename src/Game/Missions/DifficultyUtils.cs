namespace Vornhale.Game;

/// <summary>Difficulties as they were stored.</summary>
public static class DifficultyUtils
{
    public static Difficulty DifficultyFromInt(int value) => value is >= 0 and <= 2 ? (Difficulty)value : Difficulty.Easy;
}
