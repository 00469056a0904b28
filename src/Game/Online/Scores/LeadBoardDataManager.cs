namespace Vornhale.Game;

/// <summary>
/// Estimates from a table what percentage of all players a score beats. The higher the score, the more points it takes to beat another percent.
/// </summary>
public static class LeadBoardDataManager
{
    readonly record struct LeadBoardData(int Point, int Dif);

    const int Most = 99;

    // Where each band of scores ends, and how many points one percent takes in that band. Nobody reaches the end of the last band.
    const string LeadBoardConfig =
        "100000:7000 200000:8500 300000:12000 400000:16000 500000:20000 600000:25000 700000:31000 800000:37000 900000:48000 1000000:60000 999999999:100000";

    static List<LeadBoardData>? s_leadBoardData;

    public static void LoadConfig() =>
        s_leadBoardData = [.. LeadBoardConfig.Split(' ').Select(static row => row.Split(':'))
            .Select(static row => new LeadBoardData(int.Parse(row[0]), int.Parse(row[1])))];

    /// <summary>The percentage of players that this score beats, up to 99.</summary>
    public static int GetPercentage(int score)
    {
        if (s_leadBoardData is null) LoadConfig();
        var (share, begin) = (0.0, 0);
        foreach (var (end, step) in s_leadBoardData!)
        {
            if (score <= begin) break;
            share += (Math.Min(score, end) - begin) / (double)step;
            begin = end;
        }
        return (int)Math.Min(Most, Math.Ceiling(share));
    }
}
