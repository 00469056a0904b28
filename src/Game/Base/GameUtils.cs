namespace Vornhale.Game;

/// <summary>Tolerant reading of numbers.</summary>
public static class GameUtils
{
    public static int StringToInt(string? msg, int catchValue) => int.TryParse(msg, out var value) ? value : catchValue;
}
