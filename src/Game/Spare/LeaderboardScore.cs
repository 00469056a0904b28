namespace Vornhale.Game;

/// <summary>One row of an account's own list of scores.</summary>
public sealed class LeaderboardScore
{
    public string rank = "";
    public string name = "";
    public long score;
}
