namespace Vornhale.Game;

/// <summary>Reads numbers from texts, with a default for whatever is not a number.</summary>
public static class GameUtils
{
    public static int StringToInt(string? msg, int catchValue) => int.TryParse(msg, out var value) ? value : catchValue;
}
