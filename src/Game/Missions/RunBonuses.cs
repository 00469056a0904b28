namespace Vornhale.Game;

/// <summary>The extras that were bought for this run. The player sees them as drinks, had before he sets out.</summary>
public static class RunBonuses
{
    public enum Kind { Blue = 0, Coin = 1, Score = 2, Max = 3 }

    public const int Count = 4;

    static readonly bool[] s_isOn = new bool[Count];

    public static bool Has(Kind kind) => s_isOn[(int)kind];

    /// <summary>Uses up an extra that works once in a run, however often somebody asks. False when there is none.</summary>
    public static bool Take(Kind kind)
    {
        var has = Has(kind);
        Set(kind, false);
        return has;
    }

    public static void Set(Kind kind, bool isOn) => s_isOn[(int)kind] = isOn;

    public static void Clear() => Array.Clear(s_isOn);

    public static float ScoreFactor => Has(Kind.Score) ? 1.2f : 1;

    /// <summary>How many more coins each coin brings.</summary>
    public static int MoreCoins => Has(Kind.Coin) ? 1 : 0;
}
