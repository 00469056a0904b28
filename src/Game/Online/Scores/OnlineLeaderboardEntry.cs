/*
 * Turns one row of the server's answer into a read-only entry, passing a default for each field
 * the row may lack.
 */
namespace Vornhale.Game;

/// <summary>A player's best score, as the server knows it.</summary>
public sealed class OnlineLeaderboardEntry : ILeaderboardEntry
{
    public OnlineLeaderboardEntry(Dictionary<string, object?> row)
    {
        IconName = GameTools.GetAvatarIconName(HashtableUtils.GetString(row, "player_avatar", ""));
        PlayerId = HashtableUtils.GetString(row, "player_id", "");
        PlayerName = ForeignText.Name(HashtableUtils.GetString(row, "player_name", ""));
        // Checked after ForeignText.Name has run, so a name that comes out of it empty gets the
        // default too, not just a missing one.
        if (PlayerName.Length == 0) PlayerName = SaveGameManager.DefaultPlayerName;
        Score = HashtableUtils.GetInt(row, "score", 0);
        Difficulty = DifficultyUtils.DifficultyFromInt(HashtableUtils.GetInt(row, "difficulty", 0));
    }

    public LeaderboardEntryCategory Category => LeaderboardEntryCategory.Online;

    public string IconName { get; }

    public string PlayerId { get; }

    public string PlayerName { get; }

    public int Score { get; }

    public Difficulty Difficulty { get; }

    /// <summary>
    /// No medal is read from the row, so online entries have none.
    /// </summary>
    public MissionMedal? Medal => null;
}
