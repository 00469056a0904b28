namespace Vornhale.Game;

/// <summary>
/// The extras that were bought for a run. The player sees them as drinks, had before he sets out. Each waits in the save game, however long it takes
/// until somebody rides, and is gone as soon as a rider has it: so no run has any that was not paid for.
/// </summary>
public static class RunBonuses
{
    public enum Kind { Blue = 0, Coin = 1, Score = 2, Max = 3 }

    public const int Count = 4;

    // A property each: whoever unites two save games keeps what was paid for in either.
    static readonly string[] s_keys = ["drink_blue", "drink_coin", "drink_score", "drink_max"];

    /// <summary>Whether an extra was paid for, and not had yet.</summary>
    public static bool Has(Kind kind) => SaveGameManager.GetProperty(s_keys[(int)kind]) > 0;

    public static void Set(Kind kind, bool isOn)
    {
        if (isOn) SaveGameManager.SetProperty(s_keys[(int)kind], 1);
        else SaveGameManager.DeleteProperty(s_keys[(int)kind]);
    }

    /// <summary>Who rides for metres or seconds has nothing from more points, nor from a combo where no stunts count; not every ride begins with flames;
    /// and in a match all set out alike.</summary>
    public static bool IsUseful(Kind kind) => Mission.Instance is not { } mission || (mission is Mission_Singleplayer ride && kind switch
    {
        Kind.Blue => mission.startingBoosters.Exists(static booster => booster is Item_SuperBlueBoost),
        Kind.Score => mission.Units == LeaderboardUnits.Point,
        Kind.Max => ride.AllowStuntPoints,
        _ => true,
    });

    /// <summary>Uses one up for the run that begins. False when there is none, or when it would be wasted there and waits for another run.</summary>
    public static bool Take(Kind kind)
    {
        var works = Works(kind);
        if (works) Set(kind, false);
        return works;
    }

    /// <summary>Whether the run that begins has something from it.</summary>
    public static bool Works(Kind kind) => Has(kind) && IsUseful(kind);

    /// <summary>Whether the run that begins has something from any of them.</summary>
    public static bool AnyWorks => Works(Kind.Blue) || Works(Kind.Coin) || Works(Kind.Score) || Works(Kind.Max);

    public static float ScoreFactor => Works(Kind.Score) ? 1.2f : 1;

    /// <summary>How many more coins each coin brings.</summary>
    public static int MoreCoins => Works(Kind.Coin) ? 1 : 0;
}
