namespace Vornhale.Game;

/// <summary>
/// Extras that the player buys for a run, in the form of drinks. Each is kept in the save game until a run uses it, however long that takes. It is then
/// deleted, so that no run has an extra that was not paid for.
/// </summary>
public static class RunBonuses
{
    public enum Kind { Blue = 0, Coin = 1, Score = 2, Max = 3 }

    public const int Count = 4;

    // One property for each extra, so that joining two save games keeps what was paid for in either.
    static readonly string[] s_keys = ["drink_blue", "drink_coin", "drink_score", "drink_max"];

    /// <summary>Whether an extra was paid for, and not used yet.</summary>
    public static bool Has(Kind kind) => SaveGameManager.GetProperty(s_keys[(int)kind]) > 0;

    public static void Set(Kind kind, bool isOn)
    {
        if (isOn) SaveGameManager.SetProperty(s_keys[(int)kind], 1);
        else SaveGameManager.DeleteProperty(s_keys[(int)kind]);
    }

    /// <summary>
    /// Whether an extra is of any use in this run. Extra points need a run in which points count, a higher combo needs one in which stunts count, and flames
    /// need one that can begin with them. In a match, all players start alike, without extras.
    /// </summary>
    public static bool IsUseful(Kind kind) => Mission.Instance is not { } mission || (mission is Mission_Singleplayer ride && kind switch
    {
        Kind.Blue => mission.startingBoosters.Exists(static booster => booster is Item_SuperBlueBoost),
        Kind.Score => mission.Units == LeaderboardUnits.Point,
        Kind.Max => ride.AllowStuntPoints,
        _ => true,
    });

    /// <summary>
    /// Uses up an extra for the run that is beginning. Returns false if the player has none, or if it would be wasted; it is then kept for another run.
    /// </summary>
    public static bool Take(Kind kind)
    {
        var works = Works(kind);
        if (works) Set(kind, false);
        return works;
    }

    /// <summary>Whether the run that is beginning benefits from this extra.</summary>
    public static bool Works(Kind kind) => Has(kind) && IsUseful(kind);

    /// <summary>Whether the run that is beginning benefits from any extra.</summary>
    public static bool AnyWorks => Works(Kind.Blue) || Works(Kind.Coin) || Works(Kind.Score) || Works(Kind.Max);

    public static float ScoreFactor => Works(Kind.Score) ? 1.2f : 1;

    /// <summary>How many additional coins the player gets for each coin collected.</summary>
    public static int MoreCoins => Works(Kind.Coin) ? 1 : 0;
}
