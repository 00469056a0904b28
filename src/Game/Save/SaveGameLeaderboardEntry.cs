/*
 * Carries one run's score with the player's name and icon, the difficulty and the check text, and
 * turns it into key and value pairs for the save game and back. Save and Load have to agree on the
 * keys, and Load passes a default for each in case it is missing. CompareTo decides the place in a
 * sorted list, while merging is left to the leaderboard.
 */
namespace Vornhale.Game;

/// <summary>One run in a mission's list of best runs.</summary>
public sealed class SaveGameLeaderboardEntry : SaveGameElement<SaveGameLeaderboardEntry>, ILeaderboardEntry, IComparable<SaveGameLeaderboardEntry>, IComparable
{
    public SaveGameLeaderboardEntry() { }

    public SaveGameLeaderboardEntry(string iconName, string playerName, int score, Difficulty difficulty, string extraData) =>
        (IconName, PlayerName, Score, Difficulty, ExtraData) = (iconName, playerName, score, difficulty, extraData);

    public LeaderboardEntryCategory Category => LeaderboardEntryCategory.SaveGame;

    public string IconName { get; set; } = "";

    public string PlayerId => "";

    public string PlayerName { get; set; } = "";

    public int Score { get; private set; }

    public Difficulty Difficulty { get; set; } = Difficulty.Easy;

    /// <summary>Details of the run, such as distance and time, with which a server can check the score.</summary>
    public string ExtraData { get; set; } = "";

    public bool IsSubmitted { get; set; }

    public MissionMedal? Medal => null;

    public override void CopyFrom(SaveGameLeaderboardEntry other) =>
        (IconName, PlayerName, Score, Difficulty, ExtraData, IsSubmitted)
        = (other.IconName, other.PlayerName, other.Score, other.Difficulty, other.ExtraData, other.IsSubmitted);

    public override bool MergeFrom(SaveGameLeaderboardEntry other) => throw new NotImplementedException("The leaderboard merges its entries.");

    public override void Save(Dictionary<string, object?> data)
    {
        data["icon_name"] = IconName;
        data["player_name"] = PlayerName;
        data["score"] = Score;
        // Stored as a number, so renumbering the members of Difficulty would change what existing
        // save games mean.
        data["difficulty"] = (int)Difficulty;
        data["extradata"] = ExtraData;
        data["is_submitted"] = IsSubmitted;
    }

    public override void Load(Dictionary<string, object?> data)
    {
        IconName = HashtableUtils.GetString(data, "icon_name", "");
        PlayerName = HashtableUtils.GetString(data, "player_name", "");
        Score = HashtableUtils.GetInt(data, "score", 0);
        var difficulty = (Difficulty)HashtableUtils.GetInt(data, "difficulty", 0);
        // Only Unknown and Hard are kept. Every other number, even one that names no member,
        // becomes Easy.
        Difficulty = difficulty is Difficulty.Unknown or Difficulty.Hard ? difficulty : Difficulty.Easy;
        ExtraData = HashtableUtils.GetString(data, "extradata", "");
        IsSubmitted = HashtableUtils.GetBool(data, "is_submitted", false);
    }

    /// <summary>Higher scores come first.</summary>
    public int CompareTo(SaveGameLeaderboardEntry? other)
    {
        if (other is null) return 1;
        // Both comparisons are turned round: for 500 against 300 it compares 300 with 500, gets a
        // negative number and so puts 500 first. Equal scores are ordered by name, backwards
        // through the alphabet.
        var order = other.Score.CompareTo(Score);
        return order != 0 ? order : string.Compare(other.PlayerName, PlayerName, StringComparison.InvariantCulture);
    }

    /// <summary>
    /// An object of another type becomes null here and gives 1, without an exception.
    /// </summary>
    public int CompareTo(object? obj) => CompareTo(obj as SaveGameLeaderboardEntry);

    public override string ToString() => $"{IconName}, \"{PlayerName}\", {Score}, {Difficulty}, {IsSubmitted}";
}
