namespace Vornhale.Game;

/// <summary>Which share of all players a score beats, from a table: the further up, the more points it takes to pass another hundredth.</summary>
public static class LeadBoardDataManager
{
    const int Band = 100000, Most = 99;

    // Points for one percent in each band; the last goes on for ever.
    static readonly int[] s_pointsForOnePercent = [7000, 8500, 12000, 16000, 20000, 25000, 31000, 37000, 48000, 60000, 100000];

    /// <summary>Whole percents, up to 99.</summary>
    public static int GetPercentage(int score)
    {
        var share = 0.0;
        for (var i = 0; i < s_pointsForOnePercent.Length; i++)
        {
            var points = i == s_pointsForOnePercent.Length - 1 ? score : Math.Min(score, Band);
            if (points <= 0) break;
            share += points / (double)s_pointsForOnePercent[i];
            score -= points;
        }
        return (int)Math.Min(Most, Math.Ceiling(share));
    }
}
